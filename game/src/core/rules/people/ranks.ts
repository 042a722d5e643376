/*
 * Turns a count of completed quests into a rank: each threshold reached moves one place up, so 50
 * gives 'Expert'.
 */
import type { AdventurerRank } from '../database/records.ts';

/** From the lowest to the highest. */
export const ADVENTURER_RANKS: readonly AdventurerRank[] = ['Novice', 'Intermediate', 'Expert', 'Master'];

export function rankForQuests(completed: number): AdventurerRank {
  return ADVENTURER_RANKS[[20, 50, 100].filter((needed) => completed >= needed).length]!;
}
