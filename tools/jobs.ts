import { availableParallelism, totalmem } from 'node:os';

/** As many jobs at a time as fit into half of the free memory, at least one: the player also has other things open. */
export function countJobs(firstMb: number, furtherMb: number): number {
  // A Mac counts only what it has no use for at all.
  const free = process.platform === 'darwin' ? totalmem() / 2 : process.availableMemory();
  const further = Math.floor((free / 2e6 - firstMb) / furtherMb);
  return Math.min(availableParallelism(), 1 + Math.max(0, further));
}
