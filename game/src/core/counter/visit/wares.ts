import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

export const EMPTY_SHELF = '売れる剣がない';

/** What the smith can show this visitor: appraised, for sale, and held for nobody else. */
export function waresFor(session: GameSession, customerId: CustomerId): SwordId[] {
  const { craftingSystem } = session.craft;
  return session.getSaleableItemsFor(customerId).filter((id) => craftingSystem.getSword(id)?.Appraised);
}

/** Why the visitor cannot be handed any sword, whatever the price; empty when there is one. */
export function reasonToHandOverNothing(session: GameSession, customerId: CustomerId): string {
  const [reason = EMPTY_SHELF, ...others] = waresFor(session, customerId).map(
    (id) => session.getCustomerPurchaseBlockReason(id, customerId) ?? '',
  );
  return others.includes('') ? '' : reason;
}

/** Whether the purse is enough for any sword that the visitor would take; undefined when there is none. */
export function canAffordAny(session: GameSession, customerId: CustomerId): boolean | undefined {
  const prices = waresFor(session, customerId)
    .filter((id) => !session.getCustomerPurchaseBlockReason(id, customerId))
    .map((id) => session.craft.getCurrentPrice(id));
  return prices.length > 0 ? Math.min(...prices) <= session.getCustomerPurse(customerId) : undefined;
}
