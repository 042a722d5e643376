import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

export const purchaseBlockOperations = {
  /** Why the customer buys no sword at all, at whatever price. */
  getCustomerPurchaseBlockReason(
    this: GameSession,
    _swordId: SwordId,
    customerId: CustomerId,
  ): string | null {
    return this.isCustomerBusyWithCase(customerId) ? '連続相談の仕事で出かけている' : null;
  },
};
