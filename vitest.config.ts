import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // these come as modules for bundlers, which Node.js cannot load by itself
    server: { deps: { inline: [/@ionic\//, /ionicons/, /@stencil\//] } },
  },
});
