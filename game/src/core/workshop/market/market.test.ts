/*
 * Runs orders, direct purchases, the merchant and supply lines against a test workshop that is
 * opened anew before each test. Two materials are reshaped to known prices and sources: ORE is
 * sold by the market, FIND comes from quests. The expected gold and turn numbers follow from those
 * values and from the balance of the test workshop, so changing either moves them.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { MaterialRecord } from '../../rules/database/records.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import { openTestWorkshop } from '../test-workshop.ts';

const ORE = 1;
const FIND = 2;

let workshop: CraftingFacade;
beforeEach(() => {
  workshop = openTestWorkshop();
  shape(ORE, { BasePrice: 999, Rarity: 'Common', Source: 'Market' });
  shape(FIND, { BasePrice: 100, Rarity: 'Common', Source: 'Quest' });
});

/**
 * Writes onto the record that the manager returns. This works only as long as getMaterialData
 * hands out the stored record itself and not a copy.
 */
function shape(id: number, fields: Partial<MaterialRecord>): void {
  Object.assign(workshop.materialManager.getMaterialData(id)!, fields);
}

describe('an order', () => {
  it.each([
    ['Common', 1, 2],
    ['Rare', 25, 5],
    ['Legendary', 200, 12],
  ] as const)('of %s goods, %i units, takes %i turns', (Rarity, quantity, turns) => {
    shape(ORE, { Rarity });
    expect(workshop.getMaterialOrderDays(ORE, quantity)).toBe(turns);
  });

  it('brings finds of quests only once the trade has been widened, and dear', () => {
    expect(workshop.placeMaterialOrder(FIND, 3)).toBe(-1);
    expect(workshop.getLastError()).toBe('この素材は市場で発注できません');
    expect(workshop.investInMarket().message).toBe('資金不足（40,000G 必要）');
    // The investment takes 40000 and leaves 800; the order then takes 750 and leaves 50.
    workshop.playerGold = 40800;
    expect(workshop.investInMarket()).toMatchObject({ ok: true, level: 1, cost: 40000 });
    // The id is 1 because the refused order above used none up.
    expect(workshop.placeMaterialOrder(FIND, 3)).toBe(1);
    expect(workshop.playerGold).toBe(800 - 750);
    // With no further tier the reason is the end of the network, not the 50 gold that is left.
    expect(workshop.investInMarket().message).toBe('交易網はこれ以上広げられません');
  });

  it('waits at the door of a full store, and says so each turn', () => {
    workshop.materialManager.setCapacity(1);
    workshop.materialManager.addMaterial(FIND, 1, 10);
    workshop.placeMaterialOrder(ORE, 1);
    // The order takes two turns. On the second it finds the store full and is set back to one
    // turn; on the third it fails again, which makes two deferred notices.
    workshop.advanceDay(3);
    expect(workshop.drainDeferredDeliveries()).toHaveLength(2);
    expect(workshop.drainMaterialDeliveries()).toEqual([]);
    // Clearing the only place lets the waiting order in on the next turn, with the default quality
    // of 50.
    workshop.materialManager.consumeMaterial(FIND, 1);
    workshop.advanceDay();
    expect(workshop.drainMaterialDeliveries()).toMatchObject([{ materialId: ORE, quality: 50 }]);
    expect(workshop.getMaterialOrderCount()).toBe(0);
  });

  it('that is cancelled costs a fifth', () => {
    const order = workshop.placeMaterialOrder(ORE, 1);
    // A fifth of 999 is 199.8, rounded to 200, and the refund is the remaining 799. The second
    // cancel below fails because the first removed the order.
    expect(workshop.previewMaterialOrderCancel(order)).toEqual({ refund: 799, forfeit: 200 });
    expect([workshop.cancelMaterialOrder(order), workshop.cancelMaterialOrder(order)]).toEqual([true, false]);
    expect(workshop.playerGold).toBe(10000 - 200);
  });
});

it('takes no gold for goods that find no room', () => {
  workshop.materialManager.setCapacity(1);
  workshop.materialManager.addMaterial(FIND, 1, 10);
  // ORE would need a place of its own in a store that FIND has filled. The next call fails
  // earlier, on its fractional quantity.
  expect(workshop.buyMaterialFromAdventurer(ORE, 1, 50)).toBe(false);
  expect(workshop.buyMaterialFromAdventurer(ORE, 1.5, 50)).toBe(false);
  expect(workshop.playerGold).toBe(10000);
  // More of the same material at the same quality fits although the store is full. The price is
  // 100 × 2 × 0.7 × 0.76 = 106.4, cut to 106.
  expect(workshop.buyMaterialFromAdventurer(FIND, 2, 10)).toBe(true);
  expect(workshop.playerGold).toBe(10000 - 106);
});

describe('the merchant', () => {
  beforeEach(() => workshop.enableMaterialGating());

  it('brings one material at a time, and more slowly to those who know much', () => {
    // The number of known materials sets the interval between arrivals, so sixteen are made known
    // before the queue is opened.
    for (const { MaterialID } of workshop.materialManager.getAllMaterials().slice(0, 16)) {
      workshop.discoverMaterial(MaterialID);
    }
    const queued = workshop.openMerchantTier(0, '町の鉱石屋');
    expect(workshop.tickSupplyArrivals(3)).toEqual([]);
    // Many intervals have passed by turn 100, yet a single material comes and the count restarts
    // from there. Three turns later is too soon; the fourth brings the next one.
    const [arrival, ...others] = workshop.tickSupplyArrivals(100);
    expect(arrival).toMatchObject({ via: '町の鉱石屋', remaining: queued - 1 });
    expect(others).toEqual([]);
    expect(workshop.isMaterialMarketPurchasable(arrival!.materialId)).toBe(true);
    expect(workshop.tickSupplyArrivals(103)).toEqual([]);
    expect(workshop.tickSupplyArrivals(104)).toHaveLength(1);
  });

  it('comes with better goods when the shop has earned what was promised', () => {
    // Without a promise nothing opens, however much fame and trade there is.
    expect(workshop.tickMerchantTier(500, 100)).toBeNull();
    // The promise is capped at the highest rank; from here on the earned rank is what holds the
    // merchant back.
    workshop.promiseMerchantTier(9);
    expect(workshop.tickMerchantTier(0, 0)?.rank).toBe(0);
    expect(workshop.getMerchantTierHint(0, 0)).toContain('名声20 または 取引5件');
    expect(workshop.tickMerchantTier(0, 5)?.rank).toBe(1);
    // Fame of 500 does not make up for 24 sales here, while 70 with 25 sales opens rank 2.
    expect(workshop.tickMerchantTier(500, 24)).toBeNull();
    expect(workshop.tickMerchantTier(70, 25)?.rank).toBe(2);
  });

  it('takes up what the shop has come to know some other way', () => {
    workshop.openMerchantTier(0);
    // Emptied by hand, so that what is queued next can only come from the two additions below.
    // FIND is missing from the result because quest goods are outside the merchant's range.
    workshop.pendingSupply = [];
    workshop.materialManager.addMaterial(ORE, 1, 50);
    workshop.materialManager.addMaterial(FIND, 1, 50);
    expect(workshop.pendingSupply).toEqual([{ materialId: ORE, source: 'trade', via: '行商人' }]);

    // By now the market has it, so it is no news any more.
    workshop.materialKnowledge.openSource(ORE);
    expect(workshop.tickSupplyArrivals(100)).toEqual([]);
    expect(workshop.pendingSupply).toEqual([]);
  });
});

it('opens a line of supply once, for all but legendary goods', () => {
  workshop.enableMaterialGating();
  const { Category } = workshop.materialManager.getMaterialData(FIND)!;
  const goods = workshop.materialManager.getMaterialsByCategory(Category);
  // The count covers the whole category without its legendary goods, so gating must have left them
  // without a source. A second opening adds nothing.
  expect(workshop.openSupplyLine(Category)).toBe(
    goods.filter((material) => material.Rarity !== 'Legendary').length,
  );
  expect(workshop.openSupplyLine(Category)).toBe(0);
  // FIND passes without any investment, since its category now has a supply line.
  expect(workshop.isMaterialMarketPurchasableIgnoringSource(FIND)).toBe(true);
});
