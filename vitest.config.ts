import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';

const plugins = [react({ jsxImportSource: '#text' })];

export default defineConfig({
  test: {
    projects: [
      {
        plugins,
        test: {
          name: 'unit',
          include: ['{game,app,tools}/**/*.test.{ts,tsx}'],
          exclude: ['**/node_modules/**', '.cache/**'],
          // A busy machine may take ten times as long; only a test that hangs should fail for its time.
          testTimeout: 60_000,
        },
      },
      {
        plugins,
        test: {
          name: 'browser',
          include: ['e2e/**/*.test.ts'],
          globalSetup: 'e2e/prepare.ts',
          testTimeout: 60_000,
          hookTimeout: 60_000,
        },
      },
    ],
  },
});
