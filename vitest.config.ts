import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    // one file's clocks and stored values are none of the next one's
    isolate: true,
    // a screen's first test compiles it, which takes seconds on a busy machine
    testTimeout: 20_000,
    hookTimeout: 20_000,
    // these come as modules for bundlers, which Node.js cannot load by itself
    server: { deps: { inline: [/@ionic\//, /ionicons/, /@stencil\//] } },
  },
});
