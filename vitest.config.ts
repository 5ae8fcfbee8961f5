import { defineConfig, type Plugin } from 'vitest/config';

/** A module that lists files must be transformed on every run. Vitest itself only detects untyped globs. */
const uncachedGlobs: Plugin = {
  name: 'uncached-globs',
  configureVitest({ experimental_defineCacheKeyGenerator }) {
    experimental_defineCacheKeyGenerator(({ sourceCode }) =>
      sourceCode.includes('import.meta.glob') ? false : undefined,
    );
  },
};

export default defineConfig({
  plugins: [uncachedGlobs],
  test: {
    include: ['tests/**/*.test.ts'],
    setupFiles: ['tests/setup.ts'],
    globalSetup: ['tests/browserNotice.ts'],
    // Long enough for the largest tests on a busy machine. It only ends those that hang.
    testTimeout: 60_000,
    hookTimeout: 120_000,
    // Most tests load the whole game, and transforming it takes longer than running them.
    experimental: { fsModuleCache: true },
  },
});
