import { expect, it } from 'vitest';
import { DEFAULT_HAGGLE_BALANCE, DEFAULT_TRUST_BALANCE } from '../../rules/balance/counter.ts';
import { haggleTrustLoss, isRecklessSale, trustForPrice } from './trust-rules.ts';

it.each([
  [900, 6],
  [1000, 6],
  [1050, 0],
  [1150, -4],
  [1200, -6],
  [1300, -8],
])('a price of %i, for someone who would pay 1000, moves trust by %i', (price, trust) => {
  expect(trustForPrice(price, { willingToPay: 1000 }, DEFAULT_TRUST_BALANCE)).toBe(trust);
});

it.each([
  [900, 1],
  [1001, 3],
  [1200, 11],
  [1300, 12],
])('a refused price of %i costs %i trust', (price, loss) => {
  const preview = { willingToPay: 1000, withinBudget: price <= 1000 };
  expect(haggleTrustLoss(price, preview, DEFAULT_HAGGLE_BALANCE)).toBe(loss);
});

it('calls a sale reckless from 25 beyond what the buyer can bear', () => {
  expect([isRecklessSale(80, 55), isRecklessSale(79, 55)]).toEqual([true, false]);
});
