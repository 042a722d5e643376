import type { MaterialExpeditionBalance } from '../../../rules/balance/errands.ts';
import { LATE_SKILL_BALANCE } from '../../../rules/balance/workshop.ts';
import { clamp, nonNegativeInt } from '../../../rules/numbers.ts';

/* What a run for a material may cost, in whole percents. */

interface Run {
  rarity: string;
  power: number;
  quantity: number;
}

function extraUnits(quantity: number): number {
  return Math.max(0, nonNegativeInt(quantity) - 1);
}

export function runDeathChance(
  { rarity, power, quantity }: Run,
  survivalDelta: number,
  balance: MaterialExpeditionBalance,
): number {
  const base = balance.baseDeathByRarity[rarity] ?? 40;
  const chance =
    base +
    extraUnits(quantity) * balance.deathPerExtraUnit +
    survivalDelta -
    power * balance.deathReliefPerPower;
  return clamp(Math.round(chance), balance.minDeathChance, balance.maxDeathChance);
}

/** `modifier`: the runner's condition less the difficulty of the material. */
export function runSuccessChance(
  { rarity, power, quantity }: Run,
  modifier: number,
  balance: MaterialExpeditionBalance,
): number {
  const base = balance.baseSuccessByRarity[rarity] ?? 50;
  const chance =
    base - extraUnits(quantity) * balance.successPenaltyPerExtraUnit + power * balance.successGainPerPower;
  return clamp(Math.round(chance) + modifier, balance.minSuccessChance, balance.maxSuccessChance);
}

/** What a ground makes of a run's success. */
export function successOnGround(chance: number, haulDelta: number, groundYield: number): number {
  return clamp(Math.round((chance + haulDelta) * groundYield), 3, 99);
}

export interface RunChances {
  deathChance: number;
  successChance: number;
}

/** The chances after extra preparation of a mastery rank. */
export function withPreparation(
  { deathChance, successChance }: RunChances,
  rank: number,
  minDeathChance: number,
): RunChances {
  const ranks = clamp(nonNegativeInt(rank), 0, LATE_SKILL_BALANCE.maxRank);
  const relief = ranks * LATE_SKILL_BALANCE.expeditionDeathReliefPerRank;
  const gain = ranks * LATE_SKILL_BALANCE.expeditionSuccessPerRank;
  return {
    deathChance: Math.max(minDeathChance, deathChance - relief),
    successChance: Math.min(99, successChance + gain),
  };
}

export function preparationCost(goldAtStake: number, rank: number): number {
  if (rank <= 0) return 0;
  const { expeditionCostBaseRate, expeditionCostPerRankRate } = LATE_SKILL_BALANCE;
  // The rates add up to a hair more than they should, which must not cost a coin.
  return Math.ceil(goldAtStake * (expeditionCostBaseRate + rank * expeditionCostPerRankRate) - 1e-6);
}
