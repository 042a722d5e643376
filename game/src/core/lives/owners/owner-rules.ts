import type { ObservationConfig } from '../../rules/balance/lives.ts';
import { truncInt } from '../../rules/numbers.ts';
import type { OwnerRecord } from './owner-record.ts';

export const MAX_SWORD_QUALITY = 200;

/** What the owner's life needs to know of a sword's skills, summed over all of them. */
export interface OwnerSkillTotals {
  erosionPerDayDelta: number;
  berserkBias: number;
  heroBias: number;
}

export type OwnerBurden = Pick<OwnerRecord, 'SwordErosion' | 'SwordQuality' | 'SwordCompatibility'>;
export type OwnerCharacter = Pick<OwnerRecord, 'Ambition' | 'Ethics' | 'Trust' | 'CurrentErosion'>;
export type OwnerIdentity = Pick<
  OwnerRecord,
  'RecordID' | 'OwnerName' | 'CustomerID' | 'AdventurerID' | 'Generation'
>;

export function isHolding(record: Pick<OwnerRecord, 'Status'>): boolean {
  return record.Status === 'Active' || record.Status === 'Hero';
}

/** In the field: holding the sword, and not in anybody's custody. */
export function isInField(record: Pick<OwnerRecord, 'Status' | 'Custody'>): boolean {
  return isHolding(record) && !record.Custody;
}

/** Groups the records of one person. A reborn adventurer has a new generation and so is a new person. */
export function personKey(record: OwnerIdentity): string {
  const generation = record.Generation ?? record.OwnerName;
  if (record.AdventurerID > 0) return `adventurer:${record.AdventurerID}:${record.OwnerName}:${generation}`;
  if (record.CustomerID > 0) return `customer:${record.CustomerID}:${generation}`;
  return `record:${record.RecordID}`;
}

/** Erosion of one turn. Calming skills can make it negative. */
export function erosionRate(owner: OwnerBurden, skills: OwnerSkillTotals, config: ObservationConfig): number {
  const load =
    truncInt(owner.SwordErosion / 20) +
    truncInt(owner.SwordQuality / 50) +
    truncInt(Math.max(0, owner.SwordQuality - owner.SwordCompatibility) / 10);
  const rate =
    config.dailyErosionBase +
    Math.ceil(load / Math.max(1, config.erosionLoadDivisor)) +
    skills.erosionPerDayDelta;
  return Math.min(config.maxDailyErosion, rate);
}

/** 0 or more leans to berserk, less to a hero. */
export function corruptionMargin(owner: OwnerCharacter, skills: OwnerSkillTotals): number {
  const berserk = owner.Ambition + truncInt(owner.CurrentErosion / 2) - owner.Ethics + skills.berserkBias;
  const hero = owner.Ethics + truncInt(owner.Trust / 2) - owner.Ambition + skills.heroBias;
  return berserk - hero;
}

/** Percent with which an owner loses the sword in one turn. */
export function lossChance(trust: number, config: ObservationConfig): number {
  return config.lossChancePercentPerDay + truncInt((100 - trust) / 25);
}
