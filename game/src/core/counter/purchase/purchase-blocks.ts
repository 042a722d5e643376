import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import { reasonToBuyNothing } from '../visit/end-of-business.ts';
import { wishesMetBy } from '../wishes/wishes.ts';

/** Why the customer will not buy the sword, at whatever price. Without a sword (0): why not any. */
function getCustomerPurchaseBlockReason(
  this: GameSession,
  swordId: SwordId,
  customerId: CustomerId,
): string | null {
  if (this.isCustomerBusyWithCase(customerId)) return '連続相談の仕事で出かけている';
  if (this.hasRetired(customerId)) return '剣を置くと決めた人だ。もう一振りは、要らない';
  const reason = reasonToBuyNothing(this, customerId);
  if (reason) return reason;
  const isIdle = !this.exhibitionAsksAbove(swordId, customerId) && !isOwed(this, swordId, customerId);
  return isIdle ? '今の剣より強くない' : null;
}

/** Gifts, relics, promises and what the customer's own story waits for are not measured against the sword in use. */
function isOwed(session: GameSession, swordId: SwordId, customerId: CustomerId): boolean {
  const action = session.getTradeProposal(customerId)?.action;
  if (action === 'gift' || action === 'donate') return true;
  if (session.getReservedSwordForCustomer(customerId) === swordId) return true;
  if (session.isSwordAwaitedInChronicle(customerId, swordId)) return true;
  const sword = session.craft.craftingSystem.getSword(swordId);
  // The blade that was to be forged from a trophy.
  return sword !== null && wishesMetBy(session, customerId, sword).some(({ deedId }) => deedId !== undefined);
}

export const purchaseBlockOperations = { getCustomerPurchaseBlockReason };
