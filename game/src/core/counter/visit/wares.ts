import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

export const EMPTY_SHELF = '売れる剣がない';

/** What the smith can show this visitor: appraised, for sale, and held for nobody else. */
export function waresFor(session: GameSession, customerId: CustomerId): SwordId[] {
  const { craftingSystem } = session.craft;
  return session.getSaleableItemsFor(customerId).filter((id) => craftingSystem.getSword(id)?.Appraised);
}
