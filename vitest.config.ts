import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // one file's clocks and stored values are none of the next one's
    isolate: true,
    // these come as modules for bundlers, which Node.js cannot load by itself
    server: { deps: { inline: [/@ionic\//, /ionicons/, /@stencil\//] } },
  },
});
