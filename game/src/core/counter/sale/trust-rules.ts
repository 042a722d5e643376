import type { HaggleBalance, TrustBalance } from '../../rules/balance/counter.ts';
import { clamp } from '../../rules/numbers.ts';
import type { PurchasePreview } from '../purchase/purchase-rules.ts';

/** Prices up to this share of the willingness are not held against the shop. */
const FORGIVEN_RATIO = 1.05;
const GOUGE_STEEPNESS = 40;
/** Quality beyond the buyer's compatibility from which a sale is reckless. */
const RECKLESS_EXCESS = 25;

/** What a price does to trust. Without a preview it counts as fair. */
export function trustForPrice(
  price: number,
  preview: Pick<PurchasePreview, 'willingToPay'> | null,
  balance: TrustBalance,
): number {
  const ratio = preview ? price / Math.max(1, preview.willingToPay) : 0;
  if (ratio <= 1) return balance.fairDealGain;
  if (ratio <= FORGIVEN_RATIO) return 0;
  return 0 - Math.min(balance.gougePenalty, Math.ceil((ratio - FORGIVEN_RATIO) * GOUGE_STEEPNESS));
}

export function isRecklessSale(quality: number, compatibility: number): boolean {
  return quality - compatibility >= RECKLESS_EXCESS;
}

/** What a refused price costs: the bolder, the more. */
export function haggleTrustLoss(
  price: number,
  { withinBudget, willingToPay }: Pick<PurchasePreview, 'withinBudget' | 'willingToPay'>,
  balance: HaggleBalance,
): number {
  let loss = balance.trustLossWithinBudget;
  if (!withinBudget && willingToPay > 0) {
    const overPercent = ((price - willingToPay) / willingToPay) * 100;
    loss = balance.trustLossOverBudget + Math.max(0, overPercent) * balance.trustLossPerOverPercent;
  }
  return clamp(Math.round(loss), 0, balance.trustLossMax);
}
