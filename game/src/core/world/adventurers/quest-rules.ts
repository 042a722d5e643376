import { QUEST_SUCCESS_BALANCE } from '../../rules/balance/errands.ts';
import type { AdventurerRecord, Quest, QuestReward } from '../../rules/database/records.ts';
import { clamp, intDiv, truncInt } from '../../rules/numbers.ts';

/** Experience at which each level starts, from level 1 on; the last value only closes the band of level 25. */
const EXPERIENCE_TABLE = [
  0, 100, 250, 450, 700, 1000, 1400, 1900, 2500, 3200, 4000, 5000, 6200, 7600, 9200, 11000, 13000, 15200,
  17600, 20200, 23000, 26000, 29200, 32600, 36200, 40000,
] as const;

export const MAX_LEVEL = EXPERIENCE_TABLE.length - 1;

export function levelThreshold(level: number): number {
  return EXPERIENCE_TABLE[level - 1] ?? 0;
}

/**
 * Moves a record from the scale of the game database (60 × level²) into its level's band of the table. What the
 * record had earned beyond its level stays as progress. Values that already fit are kept.
 */
export function normalizeExperience(record: AdventurerRecord): void {
  const level = clamp(Math.round(record.Level || 1), 1, MAX_LEVEL);
  const low = levelThreshold(level);
  const high = levelThreshold(level + 1);
  const value = Number.isFinite(record.Experience) ? Math.max(0, Math.floor(record.Experience)) : low;
  record.Level = level;
  record.Experience =
    low <= value && value < high
      ? value
      : clamp(low + Math.max(0, value - 60 * level * level), low, high - 1);
}

export function questSuccessRate(
  adventurer: AdventurerRecord,
  quest: Quest,
  effectivePower: number,
  extraBonus: number,
): number {
  const balance = QUEST_SUCCESS_BALANCE;
  const stats = adventurer.Strength + adventurer.Luck + adventurer.Endurance;
  const rate =
    quest.BaseSuccessRate +
    (adventurer.Level - quest.RequiredLevel) * balance.levelDifferencePercent +
    intDiv(stats, balance.statsPerPercent) +
    intDiv(Math.max(0, effectivePower), balance.effectivePowerPerPercent) +
    extraBonus;
  return clamp(rate, balance.minPercent, balance.maxPercent);
}

/** Percent with which a reward drops; a good sword helps with rare ones alone. */
export function rewardDropRate(reward: QuestReward, swordQuality: number): number {
  const bonus = reward.IsRare && swordQuality > 0 ? truncInt(((swordQuality - 1) * 30) / 99) : 0;
  return clamp(reward.DropRate + bonus, 0, 100);
}
