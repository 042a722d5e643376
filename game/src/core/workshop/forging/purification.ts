/*
 * Sells the removal of erosion from an appraised sword in stock, with the workshop facade as
 * `this`. The preview does all checks and sums, and the purchase runs that same preview first, so
 * the price shown is the price paid. A refused purchase changes neither gold nor sword.
 */
import { LATE_SKILL_BALANCE } from '../../rules/balance/workshop.ts';
import type { SwordId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { Sword } from '../swords/sword.ts';

export interface PurificationPreview {
  ok: boolean;
  reason: string;
  cost: number;
  before: number;
  after: number;
  removed: number;
}

export interface PurificationResult {
  ok: boolean;
  message: string;
  cost: number;
  before: number;
  after: number;
}

export const purificationOperations = {
  previewPurification(this: CraftingFacade, swordId: SwordId): PurificationPreview {
    const sword = this.craftingSystem.getSword(swordId);
    const refusal = purificationRefusal(this, sword);
    if (!sword || refusal) return { ok: false, reason: refusal, cost: 0, before: 0, after: 0, removed: 0 };
    const { purificationPerRank, purificationGoldPerPoint, purificationValueRate } = LATE_SKILL_BALANCE;
    const before = this.appraisalSystem.erosionFor(sword);
    // Rank sets the most points one purchase removes: at 5 a rank, rank 2 takes erosion 20 down to
    // 10, but erosion 4 loses just 4 and is charged for 4.
    const removed = Math.min(before, this.mastery.purificationLevel * purificationPerRank);
    const value = Math.max(0, sword.AppraisalResult?.AppraisedValue ?? 0);
    const cost = Math.ceil(removed * (purificationGoldPerPoint + value * purificationValueRate));
    let reason = '';
    if (removed === 0) reason = 'この剣に清める浸食はない。';
    else if (this.playerGold < cost) reason = '浄化の資金が足りない。';
    return { ok: reason === '', reason, cost, before, after: before - removed, removed };
  },

  purifySword(this: CraftingFacade, swordId: SwordId): PurificationResult {
    const { ok, reason, cost, before, after, removed } = this.previewPurification(swordId);
    if (!ok) return { ok, message: reason, cost: 0, before, after: before };
    this.adjustPlayerGold(-cost);
    const sword = this.craftingSystem.getSword(swordId)!;
    const earlier = sword.PurifiedErosion ?? 0;
    // The total grows with each purchase, because erosionFor takes it into account. A broken
    // earlier value counts as 0.
    sword.PurifiedErosion = (Number.isFinite(earlier) ? clamp(earlier, 0, 100) : 0) + removed;
    // The stored appraisal must follow, or it would differ from what erosionFor now gives.
    sword.AppraisalResult!.ErosionLevel = after;
    const message = `教会で剣を清めた（浸食 ${before} → ${after}・費用 ${cost}G）`;
    this.craftingSystem.addChronicle(swordId, { Day: this.currentDay, Type: 'Purified', Text: message });
    return { ok: true, message, cost, before, after };
  },
};

/** Empty when the church would take the sword in. */
function purificationRefusal(workshop: CraftingFacade, sword: Sword | null): string {
  // A null sword ends here too, as its Status reads as undefined. The checks below can then rely
  // on a sword.
  if (sword?.Status !== 'InStock' || !sword.Appraised || !sword.AppraisalResult) {
    return '浄化できるのは鑑定済みの在庫の剣だけ。';
  }
  const refusal = workshop.getSwordMaterialRefusal([sword.SwordID]);
  if (refusal) return refusal;
  if (workshop.mastery.purificationLevel < 1) return '研鑽で「清めの技法」を会得すると利用できる。';
  return workshop.getFactionStanding('教会') < LATE_SKILL_BALANCE.purificationStanding
    ? '有料浄化には教会との盟友の縁が必要。'
    : '';
}
