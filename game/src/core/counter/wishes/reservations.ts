import type { AdventurerId, CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** A sword that waits for one person, who is known as a customer or as an adventurer. */
interface Reservation {
  swordId: SwordId;
  customerId?: CustomerId;
  adventurerId?: AdventurerId;
}

function listReservations(session: GameSession): Reservation[] {
  return [
    ...session.customerWishes
      .filter((wish) => wish.status === 'CalledBack' && wish.reservedSwordId > 0)
      .map(({ reservedSwordId, customerId }) => ({ swordId: reservedSwordId, customerId })),
    ...session.requests
      .getActiveRequests()
      .filter((request) => request.Status === 'Invited' && request.ReservedSwordID > 0)
      .map((request) => ({ swordId: request.ReservedSwordID, adventurerId: request.AdventurerID })),
    ...session.shopStory.relicReservations(),
  ];
}

/** Built anew each time: ask once before a loop. */
function getReservedSwordIds(this: GameSession): Set<SwordId> {
  return new Set(listReservations(this).map(({ swordId }) => swordId));
}

function heldFor(session: GameSession, customerId: CustomerId): (held: Reservation) => boolean {
  const behind = session.resolveAdventurerId(customerId);
  return (held) =>
    held.adventurerId === undefined ? held.customerId === customerId : held.adventurerId === behind;
}

/** The sword that the customer has come for; 0 for none. */
function getReservedSwordForCustomer(this: GameSession, customerId: CustomerId): SwordId {
  const relic = this.shopStory.relicForCustomer(customerId);
  if (relic) return relic.swordId;
  const wish = this.customerWishes.find(
    (one) => one.customerId === customerId && one.status === 'CalledBack' && one.reservedSwordId > 0,
  );
  if (wish) return wish.reservedSwordId;
  return this.getInvitedRequestForCustomer(customerId)?.ReservedSwordID ?? 0;
}

/** What this customer may buy: everything for sale that is not held for somebody else. */
function getSaleableItemsFor(this: GameSession, customerId: CustomerId): SwordId[] {
  if (this.isCustomerBusyWithCase(customerId)) return [];
  const isTheirs = heldFor(this, customerId);
  const heldForOthers = new Set(
    listReservations(this).flatMap((held) => (isTheirs(held) ? [] : held.swordId)),
  );
  return this.craft.getSaleableItems().filter((swordId) => !heldForOthers.has(swordId));
}

export const reservationOperations = {
  getReservedSwordIds,
  getReservedSwordForCustomer,
  getSaleableItemsFor,
};
