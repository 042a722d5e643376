/*
 * Decides whether a customer is dead and settles what the dead still have open at the shop.
 * reconcileCustomerDeaths first adds new deaths to session.deceasedCustomers, then goes through
 * proposals, retirements, swords, cases, wishes, relics and errands with one shared test for the
 * dead. Where there is a living heir, cases, open wishes and pending deliveries pass to them;
 * otherwise they are closed. Customers who are adventurers are judged by the adventurer's own end
 * and left out of this settling, because their number goes on to a successor.
 */
import type { CustomerWish } from '../../counter/visit/visit-records.ts';
import type { AdventurerId, CustomerId } from '../../rules/ids.ts';
import { isOpenWish } from '../../rules/open-wish.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { RelicConsultation } from '../contracts/ledger-records.ts';
import { isEndOfLife } from '../owners/owner-rules.ts';
import { undecided } from '../relics/relics.ts';
import { closeWish, passWishOn } from './open-wishes.ts';

/** Asked for one person at a time: an old shop knows thousands of dead, and few of them left anything. */
type Dead = Pick<ReadonlySet<CustomerId>, 'has'>;

interface Heir {
  customerId: CustomerId;
  name: string;
}

const LEFT_BEHIND = '遺された注文書';
const PASSED_ON = '{previous}の注文を{heir}が引き継いだ。取り置きは解き、改めて品を選ぶ。';
const CLOSED = '{previous}の注文を閉じた。取り置きは解き、店の落ち度には数えない。';

export const customerDeathOperations = {
  /** An adventurer who has died is somebody else as soon as the place is taken. */
  isCustomerDeceased(this: GameSession, customerId: CustomerId, adventurerId?: AdventurerId): boolean {
    adventurerId ??= this.resolveAdventurerId(customerId);
    // For an adventurer this end alone decides; the set and the sword owners below are not asked.
    if (adventurerId > 0) return this.getAdventurerEnd(adventurerId) !== null;
    // The second test catches a death that reconcileCustomerDeaths has not yet entered in the set.
    return this.deceasedCustomers.has(customerId) || hasEnded(this, customerId);
  },

  /** Whether the customer who went by this name is dead: whoever takes an adventurer's place has the same number. */
  hasPassedAway(this: GameSession, customerId: CustomerId, name: string): boolean {
    // If an adventurer's number was noted under one name and now answers to another, the person
    // noted is gone, even though the present holder may be alive.
    const isReplaced =
      this.resolveAdventurerId(customerId) > 0 && this.customer.getCustomerName(customerId) !== name;
    return isReplaced || this.isCustomerDeceased(customerId);
  },

  /**
   * Closes what the dead left open at the shop, or hands it to their heirs. Adventurers leave things to whoever takes
   * their place.
   */
  reconcileCustomerDeaths(this: GameSession): void {
    for (const id of this.customer.getAllCustomerIds()) {
      if (this.deceasedCustomers.has(id) || !hasEnded(this, id)) continue;
      if (this.resolveAdventurerId(id) <= 0) this.deceasedCustomers.add(id);
    }
    // With nobody in the set there is nothing to settle. Otherwise the whole pass runs even
    // without a new death, which picks up anything opened for the dead since.
    if (this.deceasedCustomers.size === 0) return;
    const dead: Dead = {
      // The adventurer test is repeated here, so an id in the set that now belongs to an
      // adventurer is not treated as dead.
      has: (id) => this.deceasedCustomers.has(id) && this.resolveAdventurerId(id) <= 0,
    };
    for (const id of this.shopStory.proposers()) if (dead.has(id)) this.shopStory.cancel(id);
    for (const { customerId } of this.lineage.getAllRetirements()) {
      if (dead.has(customerId)) this.lineage.resolveRetirement(customerId);
    }
    endOwnerships(this, dead);
    passCasesOn(this, dead);
    for (const wish of this.customerWishes) {
      if (isOpenWish(wish) && dead.has(wish.customerId)) settleWish(this, wish);
    }
    for (const { swordId, customerId } of this.shopStory.relicReservations()) {
      const relic = this.shopStory.relic(swordId);
      if (relic && dead.has(customerId)) releaseRelic(this, relic, customerId);
    }
    settleErrands(this, dead);
    this.expectNoMore((id) => dead.has(id));
  },
};

function hasEnded({ craft, lineage }: GameSession, customerId: CustomerId): boolean {
  const swords = craft.observationSystem.getOwnersOfCustomer(customerId);
  // Having an heir on record counts as being dead, even with no sword at its end.
  return swords.some(isEndOfLife) || lineage.getHeirOf(customerId) !== null;
}

function endOwnerships(session: GameSession, dead: Dead): void {
  const { observationSystem } = session.craft;
  for (const status of ['Active', 'Hero'] as const) {
    for (const owner of observationSystem.getOwnersByStatus(status)) {
      if (dead.has(owner.CustomerID)) observationSystem.endOwner(owner.RecordID, session.getDay());
    }
  }
}

function passCasesOn(session: GameSession, dead: Dead): void {
  for (const customerId of session.continuingCases.getInvolved()) {
    if (!dead.has(customerId)) continue;
    const heir = livingHeirOf(session, customerId);
    // Called without a living heir too; the three heir values are then undefined.
    session.continuingCases.succeedPerson(
      customerId,
      heir?.customerId,
      session.getDay(),
      session.customer.getCustomerName(customerId),
      heir?.name,
      heir && session.casePersonIdentity(heir.customerId),
    );
  }
}

function livingHeirOf(session: GameSession, customerId: CustomerId): Heir | undefined {
  const heirId = session.lineage.getHeirOf(customerId)?.customerId;
  // An heir who has died as well counts as none; the heir's own heir is not looked up.
  if (heirId === undefined || session.isCustomerDeceased(heirId)) return undefined;
  return { customerId: heirId, name: session.customer.getCustomerName(heirId) };
}

function settleWish(session: GameSession, wish: CustomerWish): void {
  // Read before the wish is handed over, because the record below must name the dead customer.
  const previousId = wish.customerId;
  const heir = livingHeirOf(session, previousId);
  const day = session.getDay();
  if (heir) {
    const affiliation = session.customerNatures.get(heir.customerId)?.affiliation;
    passWishOn(wish, heir, day);
    // Nickname and affiliation described the predecessor. For an heir without an affiliation the
    // key is removed, so the old one does not linger.
    delete wish.nickname;
    if (affiliation) wish.affiliation = affiliation;
    else delete wish.affiliation;
  } else {
    closeWish(wish);
  }
  recordLeftBehind(session, `death-wish:${previousId}:${wish.wishId}`, previousId, heir);
}

/** The sword is free again, and the family decides anew. */
function releaseRelic(session: GameSession, relic: RelicConsultation, customerId: CustomerId): void {
  const heir = livingHeirOf(session, customerId);
  const { familyId, ...open } = undecided(relic);
  // If the dead customer was the deciding family, the living heir takes over; with none, familyId
  // is left out below. heirId, by contrast, keeps the old id when nobody can replace it.
  const family = familyId === customerId ? heir?.customerId : familyId;
  session.shopStory.setRelic({
    ...open,
    heirId: relic.heirId === customerId ? (heir?.customerId ?? relic.heirId) : relic.heirId,
    ...(family !== undefined && { familyId: family }),
  });
  const id = `death-relic:${customerId}:${relic.swordId}`;
  // With undefined the closing text is used and the record stays with the dead customer, even if
  // the family passed to an heir.
  recordLeftBehind(session, id, customerId, undefined);
}

function recordLeftBehind(
  session: GameSession,
  id: string,
  customerId: CustomerId,
  heir: Heir | undefined,
): void {
  const previous = session.customer.getCustomerName(customerId);
  session.shopStory.record({
    id,
    day: session.getDay(),
    customerId: heir?.customerId ?? customerId,
    title: LEFT_BEHIND,
    text: heir ? PASSED_ON : CLOSED,
    vars: heir ? { previous, heir: heir.name } : { previous },
    tone: 'info',
  });
}

/** What was found is still delivered when there is an heir to bring it. */
function settleErrands(session: GameSession, dead: Dead): void {
  const book = session.materialCommissions;
  for (const commission of book.getAllCommissions()) {
    // Commissions are dropped even when there is an heir; the handing over below concerns pending
    // deliveries.
    if (dead.has(commission.CustomerID)) session.removeMaterialCommission(commission.CommissionID);
  }
  for (const delivery of book.getPendingDeliveries()) {
    if (!dead.has(delivery.CustomerID)) continue;
    const heir = livingHeirOf(session, delivery.CustomerID);
    if (heir) {
      delivery.CustomerID = heir.customerId;
      delivery.AdventurerName = heir.name;
    } else {
      book.resolveDelivery(delivery.DeliveryID);
    }
  }
}
