/*
 * Checks the reading functions of the shelf: how typed quantities are limited, which materials are
 * listed as stock, and how incoming orders are sorted and priced for cancelling.
 */
import { expect, it } from 'vitest';
import { openErrandShop } from '../../../core/world/errands/test-errand-shop.ts';
import { orderQuantity, readIncoming, readStock } from './shelf-view.ts';

it.each([
  [0, 1],
  [-4, 1],
  [Number.NaN, 1],
  [7.9, 7],
  [150, 99],
])('orders for a typed %d the quantity %d', (typed, quantity) => {
  expect(orderQuantity(typed)).toBe(quantity);
});

it('keeps the material that is being sold on the shelf when its last unit is gone', () => {
  const { session } = openErrandShop();
  const { materialManager } = session.craft;
  // Material 2 is added before material 1, so the expected [1, 2] comes from sorting and not from
  // the order of adding.
  materialManager.addMaterial(2, 1, 40);
  materialManager.addMaterial(1, 3, 50);
  const shown = (selling?: number) => readStock(session, selling).map(({ material }) => material.MaterialID);
  expect(shown()).toEqual([1, 2]);
  session.sellMaterials(session.previewMaterialSale(2, 40, 1));
  expect(shown(2)).toEqual([1, 2]);
  expect(shown()).toEqual([1]);
});

it('lists the goods that arrive first at the top, with what a cancelled order costs', () => {
  const { session } = openErrandShop();
  // The large order is made first and expected last, which shows that the list follows arrival.
  // Refund and forfeit must together make up the 1000 given here.
  for (const quantity of [90, 1]) session.craft.requestCommissionMaterials(1, quantity, 50, 1000);
  const incoming = readIncoming(session);
  expect(incoming.map(({ Quantity }) => Quantity)).toEqual([1, 90]);
  expect(incoming[0]!.refund + incoming[0]!.forfeit).toBe(1000);
});
