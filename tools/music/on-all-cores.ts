import { Worker } from 'node:worker_threads';
import { countJobs } from '../jobs.ts';
import { showProgress } from '../setup/progress.mjs';
import { CATALOGUE } from './catalogue.ts';
import { lengthOf } from './kit/piece.ts';
import type { Task } from './worker.ts';

const FIRST_JOB_MB = 800;
const FURTHER_JOB_MB = 450;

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
  const progress = showProgress(work === 'make' ? 'Making music and sounds' : 'Measuring music and sounds');
  let done = 0;
  const run = () =>
    new Promise<void>((resolve, reject) => {
      const worker = new Worker(new URL('../worker-boot.mjs', import.meta.url), {
        workerData: new URL('./worker.ts', import.meta.url).href,
      });
      worker.on('message', ({ name, result }: { name: string; result: Result }) => {
        if (name) {
          done += length.get(name)!;
          finished(name, result);
          progress.reach(done / total);
        }
        const next = waiting.shift();
        if (next) worker.postMessage({ name: next, work } satisfies Task);
        else void worker.terminate().then(() => resolve());
      });
      worker.on('error', reject);
    });
  const workers = Math.min(jobs ?? countJobs(FIRST_JOB_MB, FURTHER_JOB_MB), names.length);
  await Promise.all(Array.from({ length: workers }, run));
  progress.end();
}
