import { availableParallelism } from 'node:os';
import { shareOut } from '../../jobs.ts';
import type { CheckedGame, CheckResult } from './play-checked.ts';

/** Plays the games on all cores and reports each as it ends. */
export const checkShops = (
  games: readonly CheckedGame[],
  report: (result: CheckResult) => void,
): Promise<void> => shareOut(games, new URL('./worker.ts', import.meta.url), availableParallelism(), report);
