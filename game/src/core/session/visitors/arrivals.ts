import type { CounterVisit, ExhibitionVisit } from '../../counter/visit/visit-records.ts';
import { DISPLAY_ATTRACTION_BALANCE } from '../../rules/balance/lives.ts';
import { seededPercentHash } from '../../rules/hashes.ts';
import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../game-session.ts';

export const arrivalOperations = {
  /** Somebody steps up to the counter. Returns -1, and nothing has happened, when that person can't come. */
  registerCustomerArrival(
    this: GameSession,
    customerId: CustomerId,
    { countsTowardQuota = true }: { countsTowardQuota?: boolean } = {},
  ): CustomerId {
    if (customerId <= 0 || this.isCustomerDeceased(customerId) || this.isCustomerBusyWithCase(customerId)) {
      return -1;
    }
    const today = this.getDay();
    this.clearCounterVisit();
    // Not `cancelTradeProposal`: that would also undo what was decided about a relic.
    this.shopStory.cancel(customerId);
    this.settleShopContracts(customerId);
    for (const contract of this.getShopContracts(customerId)) {
      if (contract.status === 'awaiting')
        this.scheduleGuest(customerId, Math.max(2, contract.dueDay - today));
    }
    // Only the hand-over of a relic is left to propose.
    const handOver = this.getTradeProposal(customerId);
    if (handOver) this.shopStory.propose(handOver);

    this.customer.recordVisit(customerId);
    this.lastCustomerVisitDays.set(customerId, today);
    this.haggleRefusals.delete(customerId);
    this.conversationBargaining.clear();
    this.counterCommissionAttempts.delete(customerId);
    const identity = this.materialBuyerIdentity(customerId);
    const visit = `${identity}:${today}:${this.customer.getCustomerVisitCount(customerId)}`;
    this.counterVisit = { customerId, identity, visit };
    this.getCustomerPresentation(customerId);
    this.getArrivalReason(customerId);
    this.counterVisit.exhibition = lookAtDisplay(this, customerId, visit);

    if (countsTowardQuota) this.todayCustomersServed += 1;
    this.recordCustomerProgress(customerId, 'visit');
    return customerId;
  },

  /** The visitor now at the counter. None when the person behind the number changed, died or left on a journey. */
  getCounterCustomerId(this: GameSession): CustomerId | null {
    if (!this.counterVisit) return null;
    const { customerId, identity } = this.counterVisit;
    const isThere =
      this.lastCustomerVisitDays.get(customerId) === this.getDay() &&
      this.materialBuyerIdentity(customerId) === identity &&
      !this.isCustomerDeceased(customerId) &&
      !this.isCustomerBusyWithCase(customerId);
    return isThere ? customerId : null;
  },

  /** What this person's visit has come to. None unless that is who stands at the counter. */
  getVisitOf(this: GameSession, customerId: CustomerId): CounterVisit | null {
    return this.getCounterCustomerId() === customerId ? this.counterVisit : null;
  },

  dismissCounterCustomer(this: GameSession, customerId: CustomerId): void {
    if (this.counterVisit?.customerId === customerId) this.clearCounterVisit();
  },

  /** Nobody stands at the counter any more, so a talk that is still open ends too. */
  clearCounterVisit(this: GameSession): void {
    this.conversation.end();
    this.counterVisit = null;
    this.conversationOpening = null;
    this.conversationHeard = null;
    this.conversationFinishedFor = null;
  },
};

/** What the visitor sees on display, may ask for after the talk, and looks at meanwhile. */
function lookAtDisplay(session: GameSession, customerId: CustomerId, visit: string): ExhibitionVisit {
  if (session.exhibitionItems().length > 0) session.getCustomerNature(customerId);
  const { items } = session.getShopExhibition(customerId);
  for (const { slotId } of items) session.craft.recordSwordView(slotId);

  const saleable = new Set(session.getSaleableItemsFor(customerId));
  const wanted = items
    .filter(({ swordId }) => saleable.has(swordId) && session.exhibitionAsksAbove(swordId, customerId))
    .sort((a, b) => b.interest - a.interest || a.slotId - b.slotId);

  const { requestMinInterest, requestChance } = DISPLAY_ATTRACTION_BALANCE;
  const favorite = wanted[0];
  const asks =
    favorite !== undefined &&
    favorite.interest >= requestMinInterest &&
    seededPercentHash(visit, session.worldSeed) < requestChance;

  const promised = session.getTradeProposal(customerId)?.swordId;
  const category = wanted.length > 0 ? session.getPreferredCategory(customerId) : undefined;
  const browsing = wanted
    .filter(({ swordId }) => promised === undefined || swordId === promised)
    .map(({ swordId }) => ({
      swordId,
      affordable: session.previewPurchase(swordId, customerId)?.withinBudget === true,
      fitting: session.craft.craftingSystem.getSword(swordId)?.Category === category,
    }))
    .sort((a, b) => Number(b.affordable) - Number(a.affordable) || Number(b.fitting) - Number(a.fitting))[0];

  return {
    seenSwordIds: items.map(({ swordId }) => swordId),
    declined: false,
    requestedSwordId: asks ? favorite.swordId : 0,
    browsingSwordId: browsing?.swordId ?? 0,
  };
}
