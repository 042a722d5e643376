import type { AdventurerRecord } from '../database/records.ts';

/** Tells an adventurer from a successor under the same id. */
export function adventurerGeneration(adventurer: Readonly<AdventurerRecord>): number {
  return adventurer.IsUnique ? (adventurer.Generation ?? 1) : (adventurer.RespawnCount ?? 0) + 1;
}
