import { meetCustomer } from '../../counter/test-counter.ts';
import type { CustomerNature } from '../../counter/visit/visit-records.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** For tests: somebody who has been at the shop and talked there. */
export function befriend(session: GameSession, traits: Partial<CustomerNature> = {}): CustomerId {
  const customerId = meetCustomer(session, traits);
  return greet(session, customerId);
}

export function greet(session: GameSession, customerId: CustomerId): CustomerId {
  session.customer.recordVisit(customerId);
  // No talk begins without it.
  session.getCustomerNature(customerId);
  session.conversation.memory(customerId).talks = 1;
  return customerId;
}

export function sell(session: GameSession, customerId: CustomerId, swordId: SwordId): void {
  session.registerCustomerArrival(customerId);
  const result = session.sellSwordToCustomerEx(swordId, customerId, { force: true });
  if (!result.sold) throw new Error('The sale was refused.');
}

export function passTurns(session: GameSession, turns = 1): void {
  for (let turn = 0; turn < turns; turn++) {
    session.craft.currentDay += 1;
    session.advanceContinuingCases();
  }
}
