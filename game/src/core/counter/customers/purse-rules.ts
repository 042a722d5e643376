import { type PurseBalance, purseForWealth } from '../../rules/balance/counter.ts';
import { type Band, roughBand } from '../../rules/balance/insight.ts';
import type { AdventurerRecord } from '../../rules/database/records.ts';
import { clamp } from '../../rules/numbers.ts';
import { ADVENTURER_RANKS } from '../../rules/people/ranks.ts';
import type { Rng } from '../../rules/random.ts';

export function meansOfAdventurer(
  { Rank, Level, Fame }: Pick<AdventurerRecord, 'Rank' | 'Level' | 'Fame'>,
  affiliation: string | undefined,
  balance: PurseBalance,
): number {
  const byRank = balance.meansByRank[Math.max(0, ADVENTURER_RANKS.indexOf(Rank))] ?? 0;
  const byFaction = balance.meansByAffiliation[affiliation ?? ''] ?? 0;
  const means = byRank + Level * balance.meansPerLevel + (Fame ?? 0) * balance.meansPerFame + byFaction * 0.5;
  return clamp(means, 0, 100);
}

export function meansOfCivilian(
  customerLevel: number,
  affiliation: string | undefined,
  balance: PurseBalance,
): number {
  const byFaction = balance.meansByAffiliation[affiliation ?? ''] ?? 0;
  return clamp(balance.meansCivilianBase + balance.meansPerCustomerLevel * customerLevel + byFaction, 0, 100);
}

export function purseCap(target: number, balance: PurseBalance): number {
  return Math.round(target * balance.hoardCapFactor);
}

/** Money that comes in fills a purse up to its cap, and never lowers one that holds more. */
export function fillPurse(purse: number, amount: number, cap: number): number {
  return Math.max(purse, Math.min(cap, purse + amount));
}

/** The first purse lies anywhere around what the person's means would give. */
export function firstPurse(means: number, balance: PurseBalance, rng: Rng): number {
  const jitter = balance.seedJitter;
  const factor = 1 - jitter + (rng.nextInt(1000) / 1000) * 2 * jitter;
  return Math.max(0, Math.round(purseForWealth(means, balance) * factor));
}

export interface ReadablePurse {
  purse?: number;
  purseCapacity?: number;
  purseBand?: Band;
}

/**
 * Who has told of the purpose lets the purse be guessed; who has told of the purse shows it. This is asked for
 * everybody on every turn, so the target is worked out only for the few who let it be seen.
 */
export function readablePurse(
  purse: number,
  getTarget: () => number,
  disclosure: number,
  balance: PurseBalance,
): ReadablePurse {
  if (disclosure >= 3) return { purse, purseCapacity: purseCap(getTarget(), balance) };
  if (disclosure < 2) return {};
  return { purseBand: roughBand(clamp(Math.round((purse / Math.max(1, getTarget())) * 50), 0, 100)) };
}
