import type { GameSession } from '../../../core/session/game-session.ts';
import type { SwordOrder } from '../../../core/workshop/records.ts';
import type { Sword } from '../../../core/workshop/swords/sword.ts';

export interface OrderEntry {
  order: SwordOrder;
  /** What could be delivered. */
  swords: Sword[];
}

export function readOrders({ craft }: GameSession): OrderEntry[] {
  const stock = craft.craftingSystem.getSwordsInStock().filter(({ Appraised }) => Appraised);
  return craft.getOpenOrders().map((order) => ({
    order,
    swords: stock.filter(({ SwordID }) => craft.swordMeetsOrder(order.OrderID, SwordID)),
  }));
}

/** Whether there is anybody who could be asked for materials. */
export const canRequestMaterials = (game: GameSession): boolean =>
  game.getCommissionCandidates().length > 0 || game.isCommissionBoardUnlocked();
