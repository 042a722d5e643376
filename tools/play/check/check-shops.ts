import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import type { CheckedGame, CheckResult } from './play-checked.ts';

/** Plays the games on all cores and reports each as it ends. */
export async function checkShops(
  games: readonly CheckedGame[],
  report: (result: CheckResult) => void,
): Promise<void> {
  const waiting = [...games];
  const run = () =>
    new Promise<void>((resolve, reject) => {
      const worker = new Worker(new URL('../../worker-boot.mjs', import.meta.url), {
        workerData: new URL('./worker.ts', import.meta.url).href,
      });
      const playNext = () => {
        const game = waiting.shift();
        if (game) worker.postMessage(game);
        else void worker.terminate().then(() => resolve());
      };
      worker.on('message', (result: CheckResult) => {
        report(result);
        playNext();
      });
      worker.on('error', reject);
      playNext();
    });
  const workers = Math.min(availableParallelism(), games.length);
  await Promise.all(Array.from({ length: workers }, run));
}
