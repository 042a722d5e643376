import type { OwnerRecord } from '../../lives/owners/owner-record.ts';
import type { CustomerId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** The customer's records of the shop's swords that are now carried in the field. */
export function activeOwnerRecords(session: GameSession, customerId: CustomerId): OwnerRecord[] {
  return session.craft.observationSystem
    .getOwnersOfCustomer(customerId)
    .filter(
      ({ Status, Stored, Custody }) => (Status === 'Active' || Status === 'Hero') && !Stored && !Custody,
    );
}

/** Whether the customer, or the adventurer behind the number, goes about with a sword. */
export function isArmed(session: GameSession, customerId: CustomerId): boolean {
  const { craft } = session;
  const adventurer = craft.questSystem.getAdventurer(craft.getAdventurerIDByCustomerID(customerId));
  return (adventurer?.EquippedSwordID ?? 0) > 0 || activeOwnerRecords(session, customerId).length > 0;
}
