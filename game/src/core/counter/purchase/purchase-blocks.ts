import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import { reasonToBuyNothing } from '../visit/end-of-business.ts';
import { swordsHeldFor } from '../wishes/reservations.ts';
import { wishesMetBy } from '../wishes/wishes.ts';

export const AWAY_ON_CASE = '連続相談の仕事で出かけている';

/** Why the customer will not buy the sword, at whatever price. Without a sword (0): why not any. */
function getCustomerPurchaseBlockReason(
  this: GameSession,
  swordId: SwordId,
  customerId: CustomerId,
): string | null {
  if (this.isCustomerBusyWithCase(customerId)) return AWAY_ON_CASE;
  const held = swordsHeldFor(this, customerId);
  const isHeld = swordId === 0 ? held.length > 0 : held.includes(swordId);
  const reason = reasonToBuyNothing(this, customerId, isHeld);
  if (reason) return reason;
  const isWanted =
    isHeld || this.exhibitionAsksAbove(swordId, customerId) || isOwed(this, swordId, customerId);
  return isWanted ? null : '今の剣より強くない';
}

/** Gifts, what was asked for in writing and what the customer's own story waits for need not be stronger. */
function isOwed(session: GameSession, swordId: SwordId, customerId: CustomerId): boolean {
  const action = session.getTradeProposal(customerId)?.action;
  if (action === 'gift' || action === 'donate') return true;
  if (session.isSwordAwaitedInChronicle(customerId, swordId)) return true;
  const sword = session.craft.craftingSystem.getSword(swordId);
  return sword !== null && wishesMetBy(session, customerId, sword).length > 0;
}

export const purchaseBlockOperations = { getCustomerPurchaseBlockReason };
