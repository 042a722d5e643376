import { RARITY_TIER } from '../../../rules/balance/forging.ts';
import { clamp } from '../../../rules/numbers.ts';
import type { Rng } from '../../../rules/random.ts';
import type { CommissionChannel } from '../commission-book.ts';
import type { GroundFamiliarity } from '../ground-rules.ts';
import type { CommissionProfile } from '../runner-profile.ts';

/* The odds of a runner who is sent out to find something new. Chances are whole percents. */

type Runner = Pick<CommissionProfile, 'affinity' | 'power'>;

/** The highest rarity tier that a runner of this power finds. */
export function discoveryReach(power: number): number {
  if (power >= 75) return 2;
  return power >= 40 ? 1 : 0;
}

export function discoveryWeight(rarity: string, familiarity: GroundFamiliarity | undefined): number {
  const nearness = familiarity === 'home' ? 3 : familiarity === 'easy' ? 1 : 0;
  return Math.max(1, 7 - 2 * (RARITY_TIER[rarity] ?? 0) + nearness);
}

export function requestChance({ affinity, power }: Runner, channel: CommissionChannel): number {
  return clamp(Math.round(20 + affinity * 0.38 + power * 0.16 + (channel === 'counter' ? 18 : -8)), 0, 95);
}

/** How likely a runner goes after something that the shop does not know. */
export function unknownChance({ affinity, power }: Runner): number {
  return clamp(Math.round(18 + power * 0.42 + affinity * 0.08), 20, 75);
}

/** One thing that the runner may go after. */
export interface PossibleFind {
  /** Of all the things that the runner may go after. */
  pickChance: number;
  /** Turns before which nobody is back with it. */
  leadDays: number;
  /** That the runner returns with it, once picked. */
  successChance: number;
  isUnknown: boolean;
}

/**
 * The chances, from 0 to 1, that the errand ends with a find and with an unknown one. Each turn the runner may come
 * back; a pick whose lead time has not passed keeps the runner out, so the sum runs over the turns.
 * `emptyChance`: the runner goes after a known material and there is none.
 */
export function findChances(
  finds: readonly PossibleFind[],
  emptyChance: number,
  returnChance: number,
): { find: number; unknownFind: number } {
  const leads = finds.map((find) => find.leadDays);
  const last = Math.max(...leads);
  let stillOut = 1;
  let found = 0;
  let unknownFound = 0;
  for (let turn = Math.min(...leads); turn <= last; turn++) {
    const reachable = finds.filter((find) => find.leadDays <= turn);
    const settled = emptyChance + sumOf(reachable, (find) => find.pickChance);
    const weight = turn === last ? stillOut / settled : stillOut * returnChance;
    const success = (find: PossibleFind) => find.pickChance * find.successChance;
    found += weight * sumOf(reachable, success);
    unknownFound += weight * sumOf(reachable, (find) => (find.isUnknown ? success(find) : 0));
    stillOut *= 1 - returnChance * settled;
  }
  return { find: found, unknownFind: unknownFound };
}

function sumOf<T>(list: readonly T[], value: (item: T) => number): number {
  return list.reduce((sum, item) => sum + value(item), 0);
}

export interface AskingPrice {
  askingPrice: number;
  sellerKnowsValue: boolean;
}

/** What the runner asks for a find. Friends who know its worth ask a little less, others a good deal more. */
export function drawAskingPrice(
  runner: Pick<CommissionProfile, 'affinity' | 'level'>,
  trueValue: number,
  rng: Rng,
): AskingPrice {
  const sellerKnowsValue = rng.nextInt(100) < clamp(16 + runner.level * 4, 20, 85);
  const percent = sellerKnowsValue
    ? runner.affinity >= 70
      ? 80 + rng.nextInt(16)
      : 115 + rng.nextInt(56)
    : 35 + rng.nextInt(36);
  return { askingPrice: Math.max(1, Math.round((trueValue * percent) / 100)), sellerKnowsValue };
}

/** How likely the seller takes an offer; `standing` is their regard for the shop. */
export function offerChance(
  amount: number,
  { askingPrice, sellerKnowsValue }: AskingPrice,
  standing: number,
): number {
  if (amount >= askingPrice) return 100;
  const ratio = amount / Math.max(1, askingPrice);
  const floor = sellerKnowsValue ? 0.55 : 0.25;
  if (ratio <= floor) return 0;
  return clamp(Math.round(((ratio - floor) / (1 - floor)) * 85 + (standing - 50) * 0.12), 1, 95);
}
