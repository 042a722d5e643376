/*
 * Checks how the counter's sword list is ordered, filtered and kept selected. All cases share one
 * stock of four swords, put in base order once and only read afterwards, so they do not depend on
 * each other.
 */
import { expect, it } from 'vitest';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import { ALL_STOCK, filterStock, inBaseOrder, type StockSword, selectInTab } from './sword-order.ts';

/**
 * Only SwordID and Category are filled in and the cast hides the rest, so code that reads another
 * field of the sword gets undefined here.
 */
const entry = (SwordID: number, Category: string, price: number, isDisplayed = false): StockSword => ({
  sword: { SwordID, Category } as Sword,
  price,
  isDisplayed,
});
/**
 * Swords 1 and 4 are displayed, which makes the base order 2, 3, 1, 4. Swords 1 and 3 share the
 * price 500, so only the display rule can part them.
 */
const STOCK = inBaseOrder([
  entry(1, '片手剣', 500, true),
  entry(2, '大剣', 900),
  entry(3, '片手剣', 500),
  entry(4, '短剣', 200, true),
]);
const ids = (stock: readonly StockSword[]) => stock.map(({ sword }) => sword.SwordID);

it('lists displayed swords after the others, also among equal prices', () => {
  expect(ids(STOCK)).toEqual([2, 3, 1, 4]);
  expect(ids(filterStock(STOCK, { ...ALL_STOCK, order: 'asc' }))).toEqual([4, 3, 1, 2]);
  expect(ids(filterStock(STOCK, { ...ALL_STOCK, order: 'desc' }))).toEqual([2, 3, 1, 4]);
});

it('keeps the chosen and the reserved sword in sight when another category is picked', () => {
  const daggers = { ...ALL_STOCK, category: '短剣' };
  // Sword 2 is a 大剣 and shows only because it is in the kept list.
  expect(ids(filterStock(STOCK, daggers, [2]))).toEqual([2, 4]);
  // Being kept lifts the category rule, not the tab: with 2 kept, the stock tab still drops the
  // displayed 4.
  expect(ids(filterStock(STOCK, { ...daggers, tab: 'stock' }, [2]))).toEqual([2]);
});

// Each row gives the filter, the sword selected before and the one expected after.
it.each([
  ['moves to the first sword of the tab', { ...ALL_STOCK, tab: 'display' as const }, 2, 1],
  ['stays where it belongs', { ...ALL_STOCK, tab: 'stock' as const }, 3, 3],
  ['respects the category', { ...ALL_STOCK, tab: 'display' as const, category: '短剣' }, 3, 4],
  ['stays when nothing fits', { ...ALL_STOCK, tab: 'display' as const, category: '大剣' }, 2, 2],
])('the selection %s', (_, filter, selected, expected) => {
  expect(selectInTab(STOCK, filter, selected)).toBe(expected);
});
