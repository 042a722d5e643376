import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';

const plugins = [react({ jsxImportSource: '#text' })];

/** A busy machine may take ten times as long; only a test that hangs should fail for its time. */
const patience = { testTimeout: 180_000, hookTimeout: 180_000 };

export default defineConfig({
  test: {
    projects: [
      {
        plugins,
        test: {
          name: 'unit',
          include: ['{game,app,tools}/**/*.test.{ts,tsx}'],
          exclude: ['**/node_modules/**', '.cache/**'],
          ...patience,
        },
      },
      {
        plugins,
        test: {
          name: 'browser',
          include: ['e2e/**/*.test.ts'],
          globalSetup: 'e2e/prepare.ts',
          ...patience,
          // Browsers want the machine for themselves: after the other tests, and few at a time.
          sequence: { groupOrder: 1 },
          maxWorkers: 4,
        },
      },
    ],
  },
});
