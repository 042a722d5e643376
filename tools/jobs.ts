import { availableParallelism, totalmem } from 'node:os';
import { Worker } from 'node:worker_threads';

/** As many jobs at a time as fit into half of the free memory, at least one: the player also has other things open. */
export function countJobs(firstMb: number, furtherMb: number): number {
  // A Mac counts only what it has no use for at all.
  const free = process.platform === 'darwin' ? totalmem() / 2 : process.availableMemory();
  const further = Math.floor((free / 2e6 - firstMb) / furtherMb);
  return Math.min(availableParallelism(), 1 + Math.max(0, further));
}

/** Gives out tasks, the first ones first, to threads that run a program. It answers each task with one message. */
export async function shareOut<Task, Result>(
  tasks: readonly Task[],
  program: URL,
  threads: number,
  report: (result: Result) => void,
): Promise<void> {
  const waiting = [...tasks];
  const run = () =>
    new Promise<void>((resolve, reject) => {
      const worker = new Worker(new URL('./worker-boot.mjs', import.meta.url), { workerData: program.href });
      const giveNext = () => {
        const task = waiting.shift();
        if (task === undefined) void worker.terminate().then(() => resolve());
        else worker.postMessage(task);
      };
      worker.on('message', (result: Result) => {
        report(result);
        giveNext();
      });
      worker.on('error', reject);
      giveNext();
    });
  await Promise.all(Array.from({ length: Math.min(threads, tasks.length) }, run));
}
