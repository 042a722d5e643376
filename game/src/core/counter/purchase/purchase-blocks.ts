import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

/** Why the customer buys no sword at all, at whatever price. */
function getCustomerPurchaseBlockReason(
  this: GameSession,
  _swordId: SwordId,
  customerId: CustomerId,
): string | null {
  return this.isCustomerBusyWithCase(customerId) ? '連続相談の仕事で出かけている' : null;
}

export const purchaseBlockOperations = { getCustomerPurchaseBlockReason };
