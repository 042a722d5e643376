/*
 * Follows a material quote from preview to sale and checks the reasons for refusal. The shop
 * starts with ten units of iron at quality 35.
 */
import { expect, test } from 'vitest';
import { openTestShop } from '../test-counter.ts';

const IRON = 1;

test('a quote sells once, at the price and stock that were shown', () => {
  const session = openTestShop();
  const gold = session.getGold();
  const quote = session.previewMaterialSale(IRON, 35, 4);
  expect(quote).toMatchObject({ ok: true, available: 10 });
  // A price that differs by one gold is refused and leaves everything untouched, so the true quote
  // still works on the next line.
  expect(session.sellMaterials({ ...quote, price: quote.price + 1 }).ok).toBe(false);
  expect(session.sellMaterials(quote)).toMatchObject({ ok: true, price: quote.price });
  // The first sale left 6 units where the quote names 10, so it cannot be used twice.
  expect(session.sellMaterials(quote)).toMatchObject({
    ok: false,
    message: '見積後に在庫か価格が変わった。選び直して見積を確かめよう。',
  });
  expect(session.getGold()).toBe(gold + quote.price);
  expect(session.craft.materialManager.getMaterialQuantity(IRON)).toBe(6);
  expect(session.getMaterialSales()).toMatchObject([{ id: 1, materialId: IRON, quantity: 4 }]);
});

// Each row fails at another point: a fractional count, quality out of range, an unknown material,
// and one unit more than the stock.
test.each([
  [IRON, 35, 0.5, '品質は1〜100、個数は1以上の整数で指定する。'],
  [IRON, 101, 1, '品質は1〜100、個数は1以上の整数で指定する。'],
  [99999, 35, 1, 'その素材は扱えない。素材棚で選び直そう。'],
  [IRON, 35, 11, '指定した品質の在庫が足りない。素材棚で選び直そう。'],
])('material %i of quality %i is not sold %f times', (materialId, quality, quantity, reason) => {
  const session = openTestShop();
  expect(session.previewMaterialSale(materialId, quality, quantity)).toMatchObject({ ok: false, reason });
});
