import type { GameSession } from '../../../core/session/game-session.ts';

export interface CashOutlookFigures {
  atHand: number;
  /** Of one turn. */
  upkeep: number;
  owedToShop: number;
  dueOnDelivery: number;
}

const sum = (amounts: readonly number[]): number => amounts.reduce((total, amount) => total + amount, 0);

export function readCashOutlook(game: GameSession): CashOutlookFigures {
  const unpaid = game.getShopContracts().filter(({ status }) => status === 'awaiting');
  // Finds have no agreed price yet, and gifts never get one.
  const ordered = game.getPendingCommissionDeliveries().filter(({ Discovery, Gift }) => !Discovery && !Gift);
  return {
    atHand: game.getGold(),
    upkeep: game.getDailyUpkeep(),
    owedToShop: sum(unpaid.map(({ price, paid }) => price - paid)),
    dueOnDelivery: sum(ordered.map(({ AgreedReward }) => AgreedReward)),
  };
}
