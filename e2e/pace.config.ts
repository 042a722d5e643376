import { defineConfig } from 'vitest/config';

/** Measures instead of checking, so it runs alone, and only when asked for. */
export default defineConfig({
  test: {
    include: ['e2e/pace.ts'],
    globalSetup: 'e2e/prepare.ts',
    testTimeout: 600_000,
    hookTimeout: 180_000,
  },
});
