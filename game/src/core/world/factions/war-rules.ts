import { RIVAL_FACTION_PAIRS, type WarBalance } from '../../rules/balance/factions.ts';
import { clamp } from '../../rules/numbers.ts';

export interface FactionPower {
  faction: string;
  power: number;
}

/** Power that a faction gains from a sword sold to one of its members. */
export function powerGainOfSale(
  power: number,
  appraisedValue: number,
  quality: number,
  balance: WarBalance,
): number {
  const factor = Math.max(balance.amplifyQualityFloor, quality / 100);
  const raw = clamp(
    Math.floor((appraisedValue / balance.valuePerPower) * factor),
    0,
    balance.maxAmplifyPerSale,
  );
  return Math.max(0, clampPower(power + raw, balance) - power);
}

export function clampPower(power: number, balance: WarBalance): number {
  return clamp(Math.round(power), balance.minPower, balance.maxPower);
}

/** Percent with which a pair goes to war in one turn; strong neighbours live in tension. */
export function warChance(sumOfPowers: number, balance: WarBalance): number {
  const tension = Math.max(0, sumOfPowers - balance.tensionPowerThreshold);
  return balance.warChancePerDay + Math.round(tension / 40);
}

/**
 * The two factions nearest to war: the strongest rivals, among those who want the coveted sword when there is one.
 * `powers` are sorted, strongest first.
 */
export function pickWarPair(
  powers: readonly FactionPower[],
  covetedBy: string | undefined,
): readonly [string, string] | null {
  const powerOf = new Map(powers.map(({ faction, power }) => [faction, power]));
  const rivals = RIVAL_FACTION_PAIRS.filter(([a, b]) => powerOf.has(a) && powerOf.has(b));
  if (rivals.length === 0) {
    const [first, second] = powers;
    return first && second ? [first.faction, second.faction] : null;
  }
  const coveting = rivals.filter((pair) => pair.some((faction) => faction === covetedBy));
  const candidates = coveting.length > 0 ? coveting : rivals;
  const sum = ([a, b]: readonly [string, string]) => powerOf.get(a)! + powerOf.get(b)!;
  return candidates.reduce((best, pair) => (sum(pair) > sum(best) ? pair : best));
}
