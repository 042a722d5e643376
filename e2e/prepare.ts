import { join } from 'node:path';
import { build } from 'vite';
import { prepareGame } from '../tools/setup/prepare.mjs';
import { ROOT } from '../tools/setup/run.mjs';
import { whenChanged } from '../tools/setup/sources.mjs';
import { takeTurn } from '../tools/setup/turn.mjs';

const STEER = 'e2e/steer-layout.tsx';
const STORY = 'e2e/story-page.tsx';

/** Browser tests play the built game, as a player gets it, and steer through pages of their own. */
export async function setup(): Promise<void> {
  await prepareGame();
  await takeTurn(() =>
    whenChanged({
      name: 'controls',
      sources: [
        'game/src',
        'app/game',
        STEER,
        STORY,
        'e2e/prepare.ts',
        'vite.config.ts',
        'package-lock.json',
      ],
      result: '.cache/controls/steer.js',
      work: buildControls,
    }),
  );
}

async function buildControls(): Promise<void> {
  await build({
    configFile: join(ROOT, 'vite.config.ts'),
    logLevel: 'error',
    build: {
      outDir: join(ROOT, '.cache/controls'),
      minify: false,
      rollupOptions: {
        input: { kit: join(ROOT, 'app/game/kit.html'), steer: join(ROOT, STEER), story: join(ROOT, STORY) },
        output: { entryFileNames: '[name].js' },
      },
    },
  });
}
