import { clamp } from '../../rules/numbers.ts';

/** The sword as its owner sees it. */
export interface UsedSword {
  /** What the shop sold it for. */
  soldPrice: number;
  heldDays: number;
  /** 0 to 100. */
  erosion: number;
  /** The owner's trust in the shop. */
  trust: number;
}

const MOST_HELD_DAYS = 180;
const SHARE = { fresh: 0.74, perHeldDay: 0.0012, perErosion: 0.0012, least: 0.36 };
/** Nobody parts with a sword for less than this share of the asking price. */
const REFUSED_SHARE = 0.25;

/** A used sword never brings what was paid for it. */
function belowSalePrice(value: number, { soldPrice }: UsedSword): number {
  return Math.min(Math.max(1, soldPrice - 1), Math.max(1, Math.round(value)));
}

export function estimatedValue(sword: UsedSword): number {
  const { fresh, perHeldDay, perErosion, least } = SHARE;
  const wear = Math.min(sword.heldDays, MOST_HELD_DAYS) * perHeldDay + sword.erosion * perErosion;
  return belowSalePrice(sword.soldPrice * clamp(fresh - wear, least, fresh), sword);
}

export function askingPrice(sword: UsedSword): number {
  return belowSalePrice(estimatedValue(sword) * (1.1 - (sword.trust - 50) * 0.001), sword);
}

/** Percent; certain from the asking price on. */
export function acceptanceChance(offered: number, asking: number, trust: number): number {
  if (offered <= 0) return 0;
  if (offered >= asking) return 100;
  const willingness = (offered / asking - REFUSED_SHARE) / (1 - REFUSED_SHARE);
  return Math.round(clamp(willingness * 95 + (trust - 50) * 0.1, 0, 95));
}
