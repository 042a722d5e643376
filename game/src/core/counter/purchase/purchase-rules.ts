import type { PurchaseBalance } from '../../rules/balance/counter.ts';
import { clamp, truncInt } from '../../rules/numbers.ts';

export interface PurchaseEvaluation {
  appraisedValue: number;
  category: string;
  /** 0 to 100. */
  erosion: number;
  /** What the sword's skills add for the ambitious and the upright, in percent. */
  skillAppealToAmbition: number;
  skillAppealToEthics: number;
  offeredPrice: number;
  intention: number;
  trust: number;
  ambition: number;
  ethics: number;
  preferredCategory?: string;
  /** Whoever wishes for a kind and has bought others until now does not dislike it. */
  desiredCategory?: string;
  factionPriceFactor?: number;
}

export interface PurchaseReason {
  label: string;
  percent: number;
}

export interface PurchasePreview {
  willingToPay: number;
  /** Percent. */
  chance: number;
  withinBudget: boolean;
  /** In the order applied. */
  reasons: PurchaseReason[];
  blockedReason?: string;
}

const CHANCE_OF_A_GIFT = 99;

/** The chance that somebody who would pay `willingToPay` accepts the price. */
export function purchaseChance(price: number, willingToPay: number, balance: PurchaseBalance): number {
  const atWillingness = balance.floorChanceAtOrBelowWtp;
  if (price <= 0) return CHANCE_OF_A_GIFT;
  if (price <= willingToPay) {
    const discount = (willingToPay - price) / willingToPay;
    const chance = Math.round(atWillingness + discount * (CHANCE_OF_A_GIFT - atWillingness));
    return clamp(chance, atWillingness, CHANCE_OF_A_GIFT);
  }
  const overPercent = ((price - willingToPay) / willingToPay) * 100;
  if (overPercent >= balance.hardRefuseOverPercent) return 0;
  return clamp(Math.round(atWillingness - overPercent * balance.overWtpFalloffPerPercent), 0, atWillingness);
}

/** What a buyer would pay for a sword, before the shop's own standing and the buyer's purse come in. */
export function evaluatePurchase(input: PurchaseEvaluation, balance: PurchaseBalance): PurchasePreview {
  const reasons: PurchaseReason[] = [];
  let value = Math.max(1, input.appraisedValue) * balance.baseValueFactor;
  const feel = (percent: number, drawn: string, repelled = drawn): void => {
    value *= 1 + percent / 100;
    reasons.push({ label: percent >= 0 ? drawn : repelled, percent: truncInt(percent) });
  };

  // Less than one percent counts, but is not worth a word.
  const intention = ((input.intention - 50) / 50) * balance.intentionWeight * 100;
  if (Math.abs(intention) >= 1) feel(intention, '購買意欲');
  else value *= 1 + intention / 100;
  const trust = ((input.trust - 50) / 50) * balance.trustWeight * 100;
  if (Math.abs(trust) >= 1) feel(trust, '信頼関係');
  else value *= 1 + trust / 100;

  if (input.preferredCategory) {
    const isPreferred = input.preferredCategory === input.category;
    const another = input.desiredCategory === input.category ? '買い慣れない種別' : '好みでない種別';
    if (isPreferred) feel(balance.preferredCategoryBonus * 100, `好みの${input.category}`);
    else feel(-balance.nonPreferredCategoryPenalty * 100, another);
  }

  // Of erosion and skills, less than one percent does not count at all.
  const lure = (input.ambition / 100) * balance.erosionAmbitionAppeal;
  const dread = (input.ethics / 100) * balance.erosionEthicsAversion;
  const taint = (clamp(input.erosion, 0, 100) / 100) * (lure - dread) * 100;
  if (Math.abs(taint) >= 1) feel(taint, '危険な魔力に惹かれる', '穢れを忌避');
  const skills =
    (input.ambition / 100) * input.skillAppealToAmbition + (input.ethics / 100) * input.skillAppealToEthics;
  if (Math.abs(skills) >= 1) feel(skills, '宿す力に魅了', '宿す力を警戒');

  const factionFactor = input.factionPriceFactor ?? 1;
  if (factionFactor !== 1) {
    value *= factionFactor;
    reasons.push({ label: '勢力との縁', percent: truncInt((factionFactor - 1) * 100) });
  }

  const willingToPay = Math.max(1, truncInt(value));
  return {
    willingToPay,
    chance: purchaseChance(input.offeredPrice, willingToPay, balance),
    withinBudget: input.offeredPrice <= willingToPay,
    reasons,
  };
}
