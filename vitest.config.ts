import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';

const plugins = [react({ jsxImportSource: '#text' })];

/** A busy machine may take ten times as long; only a test that hangs should fail for its time. */
const patience = { testTimeout: 180_000, hookTimeout: 180_000 };

/** Tests of the core that put other modules in place of its own, and so need a process for themselves. */
const REPLACE_MODULES = ['game/src/core/lives/story/**/*.test.ts'];

export default defineConfig({
  test: {
    projects: [
      {
        plugins,
        test: {
          name: 'core',
          include: ['game/src/core/**/*.test.ts'],
          exclude: REPLACE_MODULES,
          // The core has no state outside its objects. Loading it once for all tests makes them four times faster.
          isolate: false,
          ...patience,
        },
      },
      {
        plugins,
        test: {
          name: 'unit',
          include: [
            'game/src/!(core)/**/*.test.{ts,tsx}',
            'game/src/*.test.ts',
            '{app,tools}/**/*.test.{ts,tsx}',
            ...REPLACE_MODULES,
          ],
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
          // A browser on a busy machine may lose a press or a frame. What fails three times is broken.
          retry: 2,
        },
      },
    ],
  },
});
