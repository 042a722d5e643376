import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

export const EMPTY_SHELF = '売れる剣がない';

/** What the smith can show this visitor: appraised, for sale, and held for nobody else. */
export function waresFor(session: GameSession, customerId: CustomerId): SwordId[] {
  const { craftingSystem } = session.craft;
  return session.getSaleableItemsFor(customerId).filter((id) => craftingSystem.getSword(id)?.Appraised);
}

/** Whether the purse is enough for any sword on the shelf; undefined when there is none. */
export function canAffordAny(session: GameSession, customerId: CustomerId): boolean | undefined {
  const prices = waresFor(session, customerId).map((id) => session.craft.getCurrentPrice(id));
  return prices.length > 0 ? Math.min(...prices) <= session.getCustomerPurse(customerId) : undefined;
}
