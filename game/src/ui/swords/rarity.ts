import type { SwordLook } from './sword-placement.ts';

export type RarityKey = 'common' | 'rare' | 'epic' | 'legendary' | 'cursed';
const RARE_KEYS: readonly string[] = ['rare', 'epic', 'legendary', 'cursed'] satisfies RarityKey[];

/** Case does not matter; what has no frame of its own looks common. */
export function normalizeRarity(rarity: string | undefined): RarityKey {
  const key = rarity?.toLowerCase() ?? '';
  return RARE_KEYS.includes(key) ? (key as RarityKey) : 'common';
}
/** Once appraised, a sword shows what the appraisal found. */
export const displayedRarity = (sword: SwordLook): RarityKey =>
  normalizeRarity((sword.Appraised ? sword.AppraisalResult?.Rarity : undefined) ?? sword.Rarity);
