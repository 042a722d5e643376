import { expect, it } from 'vitest';
import { offerSword, openTestShop } from '../../../core/counter/test-counter.ts';
import { readOrders } from './order-list.ts';

it('offers for an order only appraised swords that the smith can part with', () => {
  const game = openTestShop();
  const { craft } = game;
  craft.createOrder({ customerName: '補給部', category: '片手剣', minQuality: 50, rewardGold: 100 });
  const offered = () => readOrders(game)[0]!.swords.map(({ SwordID }) => SwordID);
  const fitting = offerSword(game, { Category: '片手剣' });
  offerSword(game, { Category: '大剣' });
  offerSword(game, { Category: '片手剣', Quality: 40 });
  const unread = offerSword(game, { Category: '片手剣' });
  craft.craftingSystem.getSword(unread)!.Appraised = false;
  const kept = offerSword(game, { Category: '片手剣' });
  expect(offered()).toEqual([fitting, kept]);
  expect(craft.displaySwordInRoom(1, kept)).toBe(true);
  expect(offered()).toEqual([fitting]);
});
