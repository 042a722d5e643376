import { expect, test } from 'vitest';
import type { GameSession } from '../../../core/session/game-session.ts';
import { readCashOutlook } from './cash-outlook.ts';

/** Only what the figures are read from. */
const shop = {
  getGold: () => 500,
  getDailyUpkeep: () => 40,
  getShopContracts: () => [
    { status: 'awaiting', price: 1000, paid: 400 },
    { status: 'awaiting', price: 300, paid: 0 },
    { status: 'paid', price: 9000, paid: 9000 },
    { status: 'unrecoverable', price: 700, paid: 100 },
  ],
  getPendingCommissionDeliveries: () => [
    { AgreedReward: 250 },
    { AgreedReward: 800, Discovery: true },
    { AgreedReward: 30, Gift: true },
  ],
} as unknown as GameSession;

test('counts only open debts, and only material that has arrived for an agreed price', () => {
  expect(readCashOutlook(shop)).toEqual({ atHand: 500, upkeep: 40, owedToShop: 900, dueOnDelivery: 250 });
});
