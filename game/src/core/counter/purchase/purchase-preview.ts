/*
 * Works out what a customer would pay for a sword and how likely a price is to be accepted.
 * previewPurchase fills a PurchasePreview through PurchaseSystem.evaluate and then changes that
 * same object in place: first the shop's circumstances, then the display, then the limit of the
 * purse. The order matters, since each raise builds on the amount the step before left and the
 * purse must cap the final sum. The acceptance chance is worked out again at the end, because the
 * one from evaluate knows nothing of the raises. The methods run with a GameSession as `this`.
 */
import type { TradeAction } from '../../../content/conversation/scene.ts';
import type { ExhibitionMotive } from '../../../content/people/person.ts';
import { DISPLAY_ATTRACTION_BALANCE } from '../../rules/balance/lives.ts';
import { desireBoostedWtp } from '../../rules/exhibition.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import { truncInt } from '../../rules/numbers.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { Sword } from '../../workshop/swords/sword.ts';
import type { PurchasePreview } from './purchase-rules.ts';

const TERMS_HAVE_CHANGED = '提示後に条件が変わったため、この金額では取引できない。';

const DESIRE_LABELS: Readonly<Record<ExhibitionMotive, string>> = {
  collection: '収集品としての魅力',
  craft: '鍛えの仕上がりへの評価',
  power: '買い替えの実効力への期待',
};

export const purchasePreviewOperations = {
  /** The kind that the customer has bought most, else the one wished for at first. */
  getPreferredCategory(this: GameSession, customerId: CustomerId): string | undefined {
    // 'Unknown' stands for having no favourite yet. The wish that replaces it comes from the
    // customer's nature and may be undefined, in which case kind plays no part in the valuation.
    const favorite = this.customer.getCustomerFavoriteCategory(customerId);
    return favorite === 'Unknown' ? this.getCustomerNature(customerId).desiredCategory : favorite;
  },

  /** What the customer would pay for the sword today, and how likely the price is accepted. */
  previewPurchase(
    this: GameSession,
    swordId: SwordId,
    customerId: CustomerId,
    offeredPrice?: number,
  ): PurchasePreview | null {
    const sword = this.craft.craftingSystem.getSword(swordId);
    // Null means there is nothing to show, because the sword is missing or not yet appraised. A
    // blocked purchase still gives a preview, with zeros and the reason.
    if (!sword?.Appraised) return null;
    const blockedReason = this.getCustomerPurchaseBlockReason(swordId, customerId);
    if (blockedReason) return { willingToPay: 0, chance: 0, withinBudget: false, reasons: [], blockedReason };

    const terms = this.getTradeTerms(customerId, swordId);
    // Terms at cost or for free fix the price, so an offered price is ignored for them. Otherwise
    // the offer counts, and without one the price of the terms.
    const isFixed = terms.action === 'cost' || terms.price === 0;
    const price = isFixed ? terms.price : (offeredPrice ?? terms.price);
    const preview = evaluateFor(this, sword, customerId, price);
    raiseByCircumstances(this, customerId, preview);
    raiseByExhibition(this, swordId, customerId, preview);

    const limit = spendingLimit(this.getCustomerPurse(customerId), terms.action);
    if (limit < preview.willingToPay) {
      // The shortfall is measured against the willingness before it is cut: 800 wanted with a
      // limit of 600 gives 1 - 600/800 = 0.25, shown as -25. The divisor is at least 1 here, as
      // both the evaluation and each raise keep that floor.
      const missing = 1 - limit / preview.willingToPay;
      preview.willingToPay = Math.max(0, limit);
      preview.reasons.push({ label: '懐の底', percent: truncInt(-missing * 100) });
    }
    preview.withinBudget = price <= preview.willingToPay;
    // chanceFor can grant a chance to a price slightly above the willingness, but nobody pays
    // beyond the limit, so that case is cut to 0 first. This also keeps a willingness of 0, left
    // by an empty purse, from being used as a divisor for a positive price.
    preview.chance = price > limit ? 0 : this.purchase.chanceFor(price, preview.willingToPay);

    // A price that was agreed in front of the display needs no more dice, as long as nothing has changed.
    if (price === this.getAcceptedExhibitionPrice(customerId, swordId)) {
      // The agreement holds while the amount is still within the budget and the customer still
      // asks for this very sword. Otherwise the chance falls to 0 and the sale is blocked.
      const stands = preview.withinBudget && this.getExhibitionRequest(customerId) === swordId;
      preview.chance = stands ? 100 : 0;
      if (!stands) preview.blockedReason = TERMS_HAVE_CHANGED;
    }
    return preview;
  },
};

/** Raises the willingness, rounded down to whole gold after each step. Gives back whether that changed anything. */
function raise(preview: PurchasePreview, factor: number): boolean {
  const before = preview.willingToPay;
  // Rounding can swallow a small raise: 10 at a factor of 1.05 gives 10.5, which becomes 10 again,
  // and the result is false.
  preview.willingToPay = Math.max(1, truncInt(before * factor));
  return preview.willingToPay !== before;
}

/** What the buyer alone thinks of the sword. */
function evaluateFor(
  session: GameSession,
  sword: Sword,
  customerId: CustomerId,
  price: number,
): PurchasePreview {
  const nature = session.getCustomerNature(customerId);
  const skills = session.craft.skillEffects.aggregate(session.craft.getSwordSkills(sword));
  // A sword without an appraisal result is valued at its final price and counts as free of
  // erosion. Both the preferred and the desired kind are passed on, since they differ once the
  // customer has a favourite from earlier purchases.
  return session.purchase.evaluate({
    appraisedValue: sword.AppraisalResult?.AppraisedValue ?? sword.FinalPrice,
    category: sword.Category,
    erosion: sword.AppraisalResult?.ErosionLevel ?? 0,
    skillAppealToAmbition: skills.appealToAmbition,
    skillAppealToEthics: skills.appealToEthics,
    offeredPrice: price,
    intention: session.customer.calculatePurchaseIntention(customerId),
    trust: nature.trust,
    ambition: nature.ambition,
    ethics: nature.ethics,
    preferredCategory: session.getPreferredCategory(customerId),
    desiredCategory: nature.desiredCategory,
    factionPriceFactor: session.craft.getFactionPriceFactorForCustomer(nature.affiliation),
  });
}

/** What the shop and the times add: mastery, talk, war and fame. */
function raiseByCircumstances(session: GameSession, customerId: CustomerId, preview: PurchasePreview): void {
  const { reasons } = preview;
  // Half of the margin bonus counts here, so 0.2 raises the willingness by 10 percent. Its reason
  // is listed only if the amount really changed; the raises below list theirs even when rounding
  // swallows them.
  const mastery = session.craft.getMasteryBundle().recommendedMarginBonus * 0.5;
  if (mastery > 0 && raise(preview, 1 + mastery)) {
    reasons.push({ label: '商才（話術）', percent: truncInt(mastery * 100) });
  }
  const bargaining = session.conversationBargaining.get(customerId) ?? 0;
  if (bargaining > 0) {
    raise(preview, 1 + bargaining / 100);
    reasons.push({ label: '会話の値付け交渉', percent: bargaining });
  }
  const demand = session.war.getDemandMultiplier();
  // A multiplier of 1 or less is passed over, so weak demand does not lower the willingness. 1.25
  // is listed as 25 percent.
  if (demand > 1) {
    raise(preview, demand);
    reasons.push({ label: '戦時需要', percent: truncInt((demand - 1) * 100) });
  }
  const renown = session.todayRenown;
  if (renown && renown.wtpPercent > 0) {
    raise(preview, 1 + renown.wtpPercent / 100);
    reasons.push({ label: `「${renown.name}の剣を打った店」の評判`, percent: renown.wtpPercent });
  }
}

/** What the shop's display adds, most of all for the very sword that the visitor asks for. */
function raiseByExhibition(
  session: GameSession,
  swordId: SwordId,
  customerId: CustomerId,
  preview: PurchasePreview,
): void {
  const { reasons } = preview;
  const display = session.getShopExhibition(customerId, swordId);
  const isRequested = session.getExhibitionRequest(customerId) === swordId;
  const requestBonus = isRequested ? DISPLAY_ATTRACTION_BALANCE.requestBonusPercent : 0;
  // The display and the request are added up and applied as one factor, which rounds once. With 10
  // from the display and 5 for the request, the factor is 1.15. If the sum is 0, no reasons are
  // listed either.
  const percent = display.totalPercent + requestBonus;
  if (percent !== 0) {
    raise(preview, 1 + percent / 100);
    reasons.push({ label: '展示から感じる工房の技量', percent: display.authorityPercent });
    if (display.affinityPercent !== 0) {
      reasons.push({ label: '好みの剣が並ぶ店', percent: display.affinityPercent });
    }
    if (display.uneasePercent !== 0) {
      reasons.push({ label: '展示の魔力への警戒', percent: display.uneasePercent });
    }
    if (isRequested) reasons.push({ label: '展示品への逆指名', percent: requestBonus });
  }
  if (!isRequested) return;

  const { motive, desire } = session.exhibitionAppreciation(swordId, customerId);
  const before = preview.willingToPay;
  // Desire starts from the amount already raised by the display and takes the purse into account.
  // A result that is not higher is dropped, so desire cannot lower the willingness. Going from
  // 1000 to 1250 is listed as 25 percent.
  const desired = desireBoostedWtp(before, session.getCustomerPurse(customerId), desire);
  if (desired <= before) return;
  preview.willingToPay = desired;
  reasons.push({
    label: DESIRE_LABELS[motive],
    percent: truncInt((desired / Math.max(1, before) - 1) * 100),
  });
}

/**
 * A deferred payment has no limit, and infinity never falls below the willingness, so the cap in
 * previewPurchase is skipped. Credit reaches twice the purse: 300 gold allow 600.
 */
function spendingLimit(purse: number, action: TradeAction): number {
  if (action === 'deferred') return Number.POSITIVE_INFINITY;
  return action === 'credit' ? purse * 2 : purse;
}
