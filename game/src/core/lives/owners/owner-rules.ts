import type { ObservationConfig } from '../../rules/balance/lives.ts';
import { clamp, truncInt } from '../../rules/numbers.ts';
import type { OwnerRecord, OwnerSale } from './owner-record.ts';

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

/** A record that no index knows yet. */
export type NewOwner = { -readonly [Field in keyof OwnerRecord]: OwnerRecord[Field] };

function percent(value: number | undefined, absent: number): number {
  return clamp(value ?? absent, 0, 100);
}

export function newOwner(recordId: number, sale: OwnerSale): NewOwner {
  return {
    RecordID: recordId,
    OwnerName: sale.ownerName,
    ...(sale.nickname !== undefined && { Nickname: sale.nickname }),
    ...(sale.affiliation !== undefined && { Affiliation: sale.affiliation }),
    CustomerID: sale.customerId ?? 0,
    AdventurerID: sale.adventurerId ?? 0,
    ...(sale.generation !== undefined && { Generation: sale.generation }),
    SwordID: sale.swordId,
    SalePrice: sale.salePrice,
    SwordQuality: clamp(sale.swordQuality, 1, MAX_SWORD_QUALITY),
    SwordErosion: percent(sale.swordErosion, 0),
    Skills: [...(sale.skills ?? [])],
    Ambition: percent(sale.ambition, 50),
    Ethics: percent(sale.ethics, 50),
    Trust: percent(sale.trust, 50),
    SwordCompatibility: percent(sale.swordCompatibility, 100),
    LifespanDays: Math.max(1, sale.lifespanDays),
    CurrentErosion: 0,
    Status: 'Active',
    Stored: false,
    SoldDay: sale.soldDay,
    OutcomeDay: 0,
  };
}

export function isHolding(record: Pick<OwnerRecord, 'Status'>): boolean {
  return record.Status === 'Active' || record.Status === 'Hero';
}

export function isEndOfLife(record: Pick<OwnerRecord, 'Status'>): boolean {
  return record.Status === 'Dead' || record.Status === 'Berserk';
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
