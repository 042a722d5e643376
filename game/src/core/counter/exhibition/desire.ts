import type { ExhibitionMotive } from '../../../content/people/person.ts';
import { EXHIBITION_DESIRE_BALANCE } from '../../rules/balance/lives.ts';
import { clamp } from '../../rules/numbers.ts';

export interface DesiredSword {
  power: number;
  /** Of the sword that the visitor carries; 0 for none. */
  carriedPower: number;
  quality: number;
  rarity: string;
  inheritances: number;
  /** Absent when the visitor has no favourite kind. */
  isPreferredKind?: boolean;
}

const COLLECTOR_RARITY: Readonly<Record<string, number>> = {
  Uncommon: 0.25,
  Rare: 0.5,
  Epic: 0.75,
  Legendary: 1,
};

/** A weak sword is soon outdone: at least so much more power counts as twice as strong. */
const LEAST_POWER_STEP = 40;

/** How badly a visitor wants a displayed sword, from 0 to 1. */
export function exhibitionDesire(motive: ExhibitionMotive, sword: DesiredSword): number {
  const quality = clamp(sword.quality / 100, 0, 1);
  if (motive === 'craft') return quality;
  if (motive === 'collection') {
    const history = Math.min(3, sword.inheritances) / 3;
    const rarity = COLLECTOR_RARITY[sword.rarity] ?? 0;
    return clamp(0.4 * quality + 0.5 * rarity + 0.1 * history, 0, 1);
  }
  const { power, carriedPower } = sword;
  const gain =
    carriedPower > 0
      ? (power - carriedPower) / Math.max(LEAST_POWER_STEP, carriedPower)
      : power / EXHIBITION_DESIRE_BALANCE.powerReference;
  return clamp(gain, 0, 1) * (sword.isPreferredKind === false ? 0.8 : 1);
}
