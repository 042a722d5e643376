import type { AdventurerId, CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** A sword that waits for one person, who is known as a customer or as an adventurer. */
interface Reservation {
  swordId: SwordId;
  customerId?: CustomerId;
  adventurerId?: AdventurerId;
}

export const reservationOperations = {
  /** Built anew each time: ask once before a loop. */
  getReservedSwordIds(this: GameSession): Set<SwordId> {
    return new Set(listReservations(this).map(({ swordId }) => swordId));
  },

  /** The sword that the customer has come for; 0 for none. */
  getReservedSwordForCustomer(this: GameSession, customerId: CustomerId): SwordId {
    const relic = this.shopStory.relicForCustomer(customerId);
    if (relic) return relic.swordId;
    const wish = this.customerWishes.find(
      (one) =>
        one.customerId === customerId &&
        one.status === 'CalledBack' &&
        isStillHeld(this, one.reservedSwordId),
    );
    if (wish) return wish.reservedSwordId;
    const invited = this.getInvitedRequestForCustomer(customerId)?.ReservedSwordID ?? 0;
    return isStillHeld(this, invited) ? invited : 0;
  },

  /** What this customer may buy: everything for sale that is not held for somebody else. */
  getSaleableItemsFor(this: GameSession, customerId: CustomerId): SwordId[] {
    if (this.isCustomerBusyWithCase(customerId)) return [];
    const isTheirs = heldFor(this, customerId);
    const heldForOthers = new Set(
      listReservations(this).flatMap((held) => (isTheirs(held) ? [] : held.swordId)),
    );
    return this.craft.getSaleableItems().filter((swordId) => !heldForOthers.has(swordId));
  },
};

/** The smith may have kept the sword for the shop since, and then nobody comes for it. */
function isStillHeld({ craft }: GameSession, swordId: SwordId): boolean {
  return swordId > 0 && craft.isForSale(swordId);
}

function listReservations(session: GameSession): Reservation[] {
  return [
    ...session.customerWishes
      .filter((wish) => wish.status === 'CalledBack' && isStillHeld(session, wish.reservedSwordId))
      .map(({ reservedSwordId, customerId }) => ({ swordId: reservedSwordId, customerId })),
    ...session.requests
      .getActiveRequests()
      .filter((request) => request.Status === 'Invited' && isStillHeld(session, request.ReservedSwordID))
      .map((request) => ({ swordId: request.ReservedSwordID, adventurerId: request.AdventurerID })),
    ...session.shopStory.relicReservations(),
  ];
}

function heldFor(session: GameSession, customerId: CustomerId): (held: Reservation) => boolean {
  const behind = session.resolveAdventurerId(customerId);
  return (held) =>
    held.adventurerId === undefined ? held.customerId === customerId : held.adventurerId === behind;
}
