import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import { CATALOGUE } from './catalogue.ts';
import { lengthOf } from './kit/piece.ts';
import type { Task } from './worker.ts';

/** Gives cues to worker threads, the longest first, and shows how far they are. */
export async function onAllCores<Result>(
  names: readonly string[],
  work: Task['work'],
  jobs: number | undefined,
  finished: (name: string, result: Result) => void,
): Promise<void> {
  const length = new Map(names.map((name) => [name, lengthOf(CATALOGUE.get(name)!)]));
  const waiting = [...names].sort((a, b) => length.get(b)! - length.get(a)!);
  const total = [...length.values()].reduce((sum, samples) => sum + samples, 0);
  let done = 0;
  let count = 0;
  const showProgress = () => {
    if (!process.stdout.isTTY) return;
    const filled = Math.round((done / total) * 30);
    process.stdout.write(
      `\r[${'#'.repeat(filled)}${'.'.repeat(30 - filled)}] ${count} / ${names.length} cues`,
    );
  };
  const run = () =>
    new Promise<void>((resolve, reject) => {
      const worker = new Worker(new URL('./worker-boot.mjs', import.meta.url));
      worker.on('message', ({ name, result }: { name: string; result: Result }) => {
        if (name) {
          done += length.get(name)!;
          count++;
          finished(name, result);
          showProgress();
        }
        const next = waiting.shift();
        if (next) worker.postMessage({ name: next, work } satisfies Task);
        else void worker.terminate().then(() => resolve());
      });
      worker.on('error', reject);
    });
  const workers = Math.min(jobs ?? availableParallelism(), names.length);
  await Promise.all(Array.from({ length: workers }, run));
  if (process.stdout.isTTY && names.length) process.stdout.write('\n');
}
