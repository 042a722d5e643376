import type { OwnerRecord } from '../../lives/owners/owner-record.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** The customer's records of the shop's swords that are now carried in the field. */
export function activeOwnerRecords(session: GameSession, customerId: CustomerId): OwnerRecord[] {
  return session.craft.observationSystem
    .getOwnersOfCustomer(customerId)
    .filter(
      ({ Status, Stored, Custody }) => (Status === 'Active' || Status === 'Hero') && !Stored && !Custody,
    );
}

/** The sword with which the customer, or the adventurer behind the number, goes about; 0 for none. */
function carriedSwordId(session: GameSession, customerId: CustomerId): SwordId {
  const adventurer = session.craft.questSystem.getAdventurer(session.resolveAdventurerId(customerId));
  return adventurer?.EquippedSwordID || (activeOwnerRecords(session, customerId).at(-1)?.SwordID ?? 0);
}

export function isArmed(session: GameSession, customerId: CustomerId): boolean {
  return carriedSwordId(session, customerId) > 0;
}
