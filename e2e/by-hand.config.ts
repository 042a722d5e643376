import { defineConfig } from 'vitest/config';

/** What measures or makes something instead of checking it runs alone, and only when asked for. */
export default defineConfig({
  test: {
    include: ['e2e/pace.ts', 'e2e/readme-pictures.ts'],
    globalSetup: 'e2e/prepare.ts',
    testTimeout: 600_000,
    hookTimeout: 180_000,
  },
});
