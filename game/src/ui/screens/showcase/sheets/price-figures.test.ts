import { expect, test } from 'vitest';
import { changePrice, priceFigures } from './price-figures.ts';

test.each([
  ['', null, 100, 100, false, 60],
  ['0', null, 100, 100, false, 60],
  ['1.5', null, 100, 100, false, 60],
  ['9007199254740992', null, 100, 100, false, 60],
  ['130', 130, 130, 130, false, 90],
  ['131', 131, 131, 131, true, 91],
  ['30', 30, 30, 30, false, -10],
])('reads "%s" as %o', (text, typed, price, percentOfMarket, isHigh, profit) => {
  expect(priceFigures(text, 100, 100, 40)).toEqual({ typed, price, percentOfMarket, isHigh, profit });
});

test('knows no profit without a cost, and no share without a value', () => {
  expect(priceFigures('5', 5, 0, null)).toMatchObject({ percentOfMarket: 0, profit: null });
});

test.each([
  [1, 0.9, 1],
  [5, 1.1, 6],
  [5, 0.9, 5],
])('changes %d by %d to %d', (price, factor, changed) => {
  expect(changePrice(price, factor)).toBe(changed);
});
