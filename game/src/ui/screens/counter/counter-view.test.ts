import { expect, it } from 'vitest';
import { offerSword, openTestShop, receiveCustomer } from '../../../core/counter/test-counter.ts';
import type { CustomerWish } from '../../../core/counter/visit/visit-records.ts';
import { firstSword, readCounter, wantedSword } from './counter-view.ts';

it('lays out a sword of the kind that the customer looks for, and another one after a refusal', () => {
  const game = openTestShop({ scenes: [] });
  game.craft.appraisalEyeLevel = 5;
  const customerId = receiveCustomer(game);
  const kind = readCounter(game, customerId).nature.desiredCategory!;
  const other = offerSword(game, { Category: kind === '大剣' ? '短剣' : '大剣' });
  const [one, two] = [offerSword(game, { Category: kind }), offerSword(game, { Category: kind })];
  const view = readCounter(game, customerId);
  const first = firstSword(view)!;
  expect([one, two]).toContain(first);
  expect(wantedSword(view, first)).toBe(first === one ? two : one);
  expect(wantedSword({ ...view, stock: view.stock.filter(({ sword }) => sword.SwordID !== one) }, two)).toBe(
    other,
  );
  // What waits for somebody else is not laid before this customer.
  const promise = { customerId: customerId + 1 } as CustomerWish;
  const promised = view.stock.map((item) => (item.sword.SwordID === first ? { ...item, promise } : item));
  expect(wantedSword({ ...view, stock: promised })).toBe(first === one ? two : one);
});
