import { countJobs, shareOut } from '../jobs.ts';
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
  const longestFirst = [...names].sort((a, b) => length.get(b)! - length.get(a)!);
  const tasks = longestFirst.map((name): Task => ({ name, work }));
  const total = [...length.values()].reduce((sum, samples) => sum + samples, 0);
  const progress = showProgress(work === 'make' ? 'Making music and sounds' : 'Measuring music and sounds');
  let done = 0;
  await shareOut(
    tasks,
    new URL('./worker.ts', import.meta.url),
    jobs ?? countJobs(FIRST_JOB_MB, FURTHER_JOB_MB),
    ({ name, result }: { name: string; result: Result }) => {
      done += length.get(name)!;
      finished(name, result);
      progress.reach(done / total);
    },
  );
  progress.end();
}
