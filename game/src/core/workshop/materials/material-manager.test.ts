/*
 * Exercises the store from intake to saving, with a new manager and a master of two materials for
 * each test. Units go in by quality and come out through crafts, returns or sales, and the stacks
 * left behind are compared along with the results. Refusals are checked through `getLastError`,
 * whose exact texts are part of what is tested.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { MaterialRecord } from '../../rules/database/records.ts';
import { MaterialManager } from './material-manager.ts';

const IRON = 1;
const OAK = 2;

function material(id: number, name: string): MaterialRecord {
  return {
    MaterialID: id,
    MaterialName: name,
    Description: '',
    Category: '金属',
    Rarity: 'Common',
    BaseQuality: 50,
    BasePrice: 100,
    Source: 'Market',
    StackSize: 99,
  };
}

let store: MaterialManager;
beforeEach(() => {
  store = new MaterialManager();
  store.loadMaterialsFromJson({ Materials: [material(IRON, '鉄'), material(OAK, '樫')] });
});

describe('taking in', () => {
  it('refuses a new stack in a full store, but fills up a stack it holds', () => {
    store.setCapacity(2);
    store.addMaterial(IRON, 1, 40);
    store.addMaterial(IRON, 1, 60);
    // Qualities 40 and 60 fill both slots, so quality 50 would need a third. Four more units at 60
    // need no slot and make that stack 5.
    expect(store.canAddMaterial(IRON, 1, 50)).toBe(false);
    expect(store.addMaterial(IRON, 1, 50)).toBe(false);
    expect(store.getLastError()).toBe('在庫が一杯です（容量 2 枠）。整理してから追加してください');
    expect(store.addMaterial(IRON, 4, 60)).toBe(true);
    expect(store.getMaterialStacks(IRON)).toEqual([
      { Quality: 60, Quantity: 5 },
      { Quality: 40, Quantity: 1 },
    ]);
  });

  it('takes its own units back above the capacity, at their own quality', () => {
    store.addMaterial(IRON, 2, 40);
    store.addMaterial(IRON, 2, 80);
    // Takes both units at 40 and one at 80, leaving one stack. Returning them brings back two
    // stacks although the capacity is by then 1.
    const { taken } = store.consumeForCraft(IRON, 3);
    store.setCapacity(1);
    for (const stack of taken) {
      expect(store.returnMaterial(stack.MaterialID, stack.Quantity, stack.Quality)).toBe(true);
    }
    expect(store.getMaterialStacks(IRON)).toEqual([
      { Quality: 80, Quantity: 2 },
      { Quality: 40, Quantity: 2 },
    ]);
  });

  it.each([
    [-5, 1],
    [0, 1],
    [130, 100],
  ])('holds quality %i as %i and reports it so', (given, held) => {
    const received: number[][] = [];
    // The listener must hear the clamped quality, not the one passed in.
    store.setReceivedListener((...args) => received.push(args));
    store.addMaterial(IRON, 2, given);
    expect(received).toEqual([[IRON, 2, held]]);
    expect(store.getBestQuality(IRON)).toBe(held);
  });
});

describe('giving out', () => {
  it('uses the poorest units first and takes all or nothing', () => {
    store.addMaterial(IRON, 3, 80);
    store.addMaterial(IRON, 3, 40);
    // Only the three units at 80 meet the floor of 50, so a request for four fails and must leave
    // the stock whole for the next calls.
    expect(store.peekCraftQuality(IRON, 4, 50)).toBeNull();
    expect(store.consumeForCraft(IRON, 4, 50).ok).toBe(false);
    expect(store.getLastError()).toBe('在庫不足: 鉄 (必要:4 / 条件内在庫:3)');
    // Three units at 40 and one at 80 make 200 over 4, which is 50.
    expect(store.peekCraftQuality(IRON, 4)).toBe(50);
    expect(store.consumeForCraft(IRON, 4)).toEqual({
      ok: true,
      avgQuality: 50,
      taken: [
        { MaterialID: IRON, Quality: 40, Quantity: 3 },
        { MaterialID: IRON, Quality: 80, Quantity: 1 },
      ],
    });
    expect(store.getInventoryStacks()).toEqual([{ MaterialID: IRON, Quality: 80, Quantity: 2 }]);
  });

  it('asks nothing of a request for nothing', () => {
    expect(store.consumeForCraft(OAK, 0)).toEqual({ ok: true, avgQuality: 0, taken: [] });
    // No oak was ever stocked, and a material without stacks is never enough, even for zero units.
    expect(store.hasEnoughMaterial(OAK, 0)).toBe(false);
  });

  it('does not promise one unit to two lines of a craft', () => {
    store.addMaterial(IRON, 3, 40);
    store.addMaterial(IRON, 1, 80);
    const first = { MaterialID: IRON, Quantity: 2 };
    const second = { MaterialID: IRON, Quantity: 1, MinQuality: 60 };
    const third = { MaterialID: IRON, Quantity: 2 };
    // The first line reserves two units at 40 and the second the one at 80. That leaves a single
    // unit at 40, so the third line, asking for two, is the one that falls short.
    expect(store.findShortfall([first, second])).toBeNull();
    expect(store.findShortfall([first, second, third])).toBe(third);
    // Planning only reserves on paper; all four units are still in stock.
    expect(store.getMaterialQuantity(IRON)).toBe(4);
  });

  it('sells from one exact stack', () => {
    store.addMaterial(IRON, 2, 40);
    expect(store.consumeExactStack(IRON, 50.5, 1)).toBe(false);
    expect(store.getLastError()).toBe('品質は1〜100、個数は1以上の整数で指定する。');
    expect(store.consumeExactStack(IRON, 40, 3)).toBe(false);
    expect(store.getLastError()).toBe('指定した品質の在庫が足りない。素材棚で選び直そう。');
    expect(store.consumeExactStack(IRON, 40, 2)).toBe(true);
    // Selling the last unit removes the stack, not just its count.
    expect(store.getInventoryStacks()).toEqual([]);
  });
});

it('reports the stock with its value', () => {
  store.addMaterial(OAK, 1, 42);
  store.addMaterial(IRON, 1, 41);
  store.addMaterial(IRON, 1, 42);
  // The mean of 41 and 42 is 41.5, truncated to 41.
  expect(store.getMaterialQuality(IRON)).toBe(41);
  // Iron comes first by its lower ID although oak was stocked first.
  expect(store.getInventoryInfo()).toBe(
    [
      '=== 材料在庫 ===',
      '- 鉄: 2個 [品質42×1, 品質41×1] [200G相当]',
      '- 樫: 1個 [品質42×1] [100G相当]',
      '',
      '使用スタック枠: 3/60',
      '総在庫価値: 300G',
    ].join('\n'),
  );
});

it('says why a master cannot be read, and keeps the old one', () => {
  expect(store.loadMaterialsFromJson('{')).toBe(false);
  expect(store.getLastError()).toMatch(/^JSON読み込みエラー: ./);
  expect(store.loadMaterialsFromJson('{}')).toBe(false);
  expect(store.getLastError()).toBe('JSONのパースに失敗しました');
  // Both failed loads return before the master is cleared, so the old names remain.
  expect(store.getMaterialName(IRON)).toBe('鉄');
  expect(store.getMaterialName(99)).toBe('不明な材料(ID:99)');
});

it('loads what it saved, and merges stacks that meet at one quality', () => {
  store.addMaterial(OAK, 2, 30);
  store.addMaterial(IRON, 1, 100);
  const text = JSON.stringify(store.toState());
  const state = JSON.parse(text);
  const loaded = new MaterialManager();
  loaded.loadState(state);
  // Comparing text also checks the order: oak was stocked first and must still come first.
  expect(JSON.stringify(loaded.toState())).toBe(text);
  // Quality 120 is clamped to 100 on loading and joins the stack already there, 1 + 2 units.
  state.inventory.push({ MaterialID: IRON, Quality: 120, Quantity: 2 });
  loaded.loadState(state);
  expect(loaded.getMaterialStacks(IRON)).toEqual([{ Quality: 100, Quantity: 3 }]);
});
