/*
 * Checks, on a test shop with one customer, that a deal names a better paying order only while
 * selling the sword would lose it.
 */
import { expect, it } from 'vitest';
import { offerSword, openTestShop, receiveCustomer } from '../../../../core/counter/test-counter.ts';
import { readCounter } from '../counter-view.ts';
import { readDeal } from './deal-view.ts';

it('tells of an order that pays more, and warns before its only sword is sold', () => {
  const game = openTestShop({ scenes: [] });
  // Two orders differ only in their reward; the expectations show that the higher one, 5000, is
  // the one reported.
  const order = { customerName: '補給部', category: '片手剣', minQuality: 50 };
  game.craft.createOrder({ ...order, rewardGold: 4000 });
  game.craft.createOrder({ ...order, rewardGold: 5000 });
  const customerId = receiveCustomer(game);
  const swordId = offerSword(game, { Category: '片手剣' }, 4999);
  const lost = () => readDeal(game, customerId, swordId)!.order?.RewardGold;
  expect(readCounter(game, customerId).stock[0]!.order?.RewardGold).toBe(5000);
  expect(lost()).toBe(5000);
  // At 5000 the sale pays as much as the order, so there is nothing to warn of; the limit lies
  // between 4999 and 5000.
  game.craft.setCustomPrice(swordId, 5000);
  expect(lost()).toBeUndefined();
  game.craft.setCustomPrice(swordId, 4999);
  // A second sword of the same category can still fill the order, so selling the first at 4999
  // loses nothing.
  offerSword(game, { Category: '片手剣' });
  expect(lost()).toBeUndefined();
});
