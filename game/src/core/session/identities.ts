import type { AdventurerId, CustomerId } from '../rules/ids.ts';
import { DELIVERY_CUSTOMER_BASE, INVITED_CUSTOMER_BASE } from '../rules/people/person-ids.ts';
import type { GameSession } from './game-session.ts';

export const identityOperations = {
  isInvitedAdventurerCustomer(this: GameSession, customerId: CustomerId): boolean {
    return customerId >= INVITED_CUSTOMER_BASE;
  },

  /** -1 unless the customer is an invited adventurer. */
  adventurerIdFromCustomer(this: GameSession, customerId: CustomerId): AdventurerId {
    return customerId >= INVITED_CUSTOMER_BASE ? (customerId as number) - INVITED_CUSTOMER_BASE : -1;
  },

  /** The adventurer behind a customer's number, whichever way the visit came about; 0 or less for nobody. */
  resolveAdventurerId(this: GameSession, customerId: CustomerId): AdventurerId {
    const invited = this.adventurerIdFromCustomer(customerId);
    if (invited > 0) return invited;
    if (customerId >= DELIVERY_CUSTOMER_BASE) return (customerId as number) - DELIVERY_CUSTOMER_BASE;
    return this.craft.personLinkManager.getAdventurerIDFromCustomer(customerId);
  },

  /** Every customer number under which the shop may remember an adventurer. */
  personMemoryIds(this: GameSession, adventurerId: AdventurerId): CustomerId[] {
    if (adventurerId <= 0) return [];
    const number = adventurerId as number;
    const linked = this.craft.personLinkManager.getCustomerIDFromAdventurer(adventurerId);
    const ids = [INVITED_CUSTOMER_BASE + number, DELIVERY_CUSTOMER_BASE + number];
    if (linked > 0) ids.push(linked as number);
    return [...new Set(ids)];
  },

  /** A text that changes when another person takes over the number: an heir, or a newcomer with a dead man's record. */
  materialBuyerIdentity(this: GameSession, customerId: CustomerId): string {
    const adventurerId = this.resolveAdventurerId(customerId);
    const adventurer = adventurerId > 0 ? this.craft.questSystem.getAdventurer(adventurerId) : null;
    if (adventurer) {
      return `a:${adventurerId}:${adventurer.Generation ?? 1}:${adventurer.RespawnCount ?? 0}:${adventurer.Name}`;
    }
    return `c:${customerId}:${this.customer.getCustomerName(customerId)}`;
  },
};
