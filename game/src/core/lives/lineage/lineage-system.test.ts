import { describe, expect, it } from 'vitest';
import { type LineageRecord, LineageSystem } from './lineage-system.ts';

function heir(values: Partial<LineageRecord>): LineageRecord {
  return {
    customerId: 2,
    adventurerId: 0,
    generation: 2,
    predecessorName: '先代',
    predecessorNickname: '',
    predecessorCustomerId: 1,
    relation: 'child',
    kin: 'father',
    end: 'died',
    endDay: 10,
    bequeathedSwordId: 0,
    predecessorTrust: 40,
    inheritedFlags: [],
    taleUntold: true,
    ...values,
  };
}

function reload(book: LineageSystem): LineageSystem {
  const text = JSON.stringify(book.toState());
  const loaded = new LineageSystem();
  loaded.loadState(JSON.parse(text));
  expect(JSON.stringify(loaded.toState())).toBe(text);
  return loaded;
}

describe('a line', () => {
  it('carries the role of its first customer through every heir', () => {
    const book = new LineageSystem();
    book.set(heir({ customerId: 40, predecessorCustomerId: 1003, roleCustomerId: 1003 }));
    book.set(heir({ customerId: 41, predecessorCustomerId: 40, generation: 3 }));
    book.set(heir({ customerId: 51, predecessorCustomerId: 50 }));
    for (const one of [book, reload(book)]) {
      expect([41, 40, 1003, 51, 50].map((id) => one.roleOf(id))).toEqual([
        1003,
        1003,
        undefined,
        50,
        undefined,
      ]);
      expect(one.history(41).map((record) => record.customerId)).toEqual([40, 41]);
      expect(one.getHeirOf(40)?.customerId).toBe(41);
      expect(one.getHeirOf(41)).toBeNull();
      expect(one.getGenerationCount()).toBe(4);
    }
  });

  it('of adventurers keeps its earlier generations, and never counts as its own heir', () => {
    const book = new LineageSystem();
    const record = heir({ customerId: 7, predecessorCustomerId: 7, adventurerId: 3 });
    book.set(record);
    book.markTaleTold(7);
    book.set({ ...record, generation: 3, predecessorName: '二代目' });
    record.predecessorName = '書き換え';
    expect(book.history(7).map((one) => one.predecessorName)).toEqual(['先代', '二代目']);
    expect(book.hasUntoldTale(7)).toBe(true);
    expect(book.getHeirOf(7)).toBeNull();
    expect(book.getByAdventurer(3)?.generation).toBe(3);
    expect(book.getByAdventurer(0)).toBeNull();
  });
});

describe('a bequest', () => {
  it('goes once, to the first line of the person that ends, also after a load', () => {
    const book = new LineageSystem();
    book.promiseBequest({ customerId: 12, adventurerId: 5, swordId: 70 });
    book.promiseBequest({ customerId: 30, adventurerId: 0, swordId: 71 });
    const loaded = reload(book);
    // Adventurer 12 is not customer 12.
    expect(loaded.takeBequestOfAdventurer(12)).toBe(0);
    expect(loaded.takeBequestOfAdventurer(0)).toBe(0);
    expect(loaded.takeBequestOfAdventurer(5)).toBe(70);
    expect(loaded.takeBequestOfCustomer(12)).toBe(0);
    expect(loaded.takeBequestOfCustomer(30)).toBe(71);
  });

  it('replaces what the same person promised before', () => {
    const book = new LineageSystem();
    book.promiseBequest({ customerId: 12, adventurerId: 5, swordId: 70 });
    book.promiseBequest({ customerId: 12, adventurerId: 5, swordId: 72 });
    expect([book.takeBequestOfCustomer(12), book.takeBequestOfCustomer(12)]).toEqual([72, 0]);
  });
});

it('asks each holder of a buried sword once, and forgets the burial in the shop', () => {
  const book = new LineageSystem();
  book.reopenForHeir(70);
  expect(book.isSettled(70)).toBe(false);
  book.bury(70);
  expect(book.isSettled(70)).toBe(true);
  book.reopenForHeir(70);
  const loaded = reload(book);
  expect([loaded.isBuried(70), loaded.isSettled(70)]).toEqual([true, false]);
  loaded.bury(70);
  expect(loaded.isSettled(70)).toBe(true);
  loaded.unbury(70);
  expect(loaded.isBuried(70)).toBe(false);
});

it('reads the plain rows of older saves', () => {
  const { relation, kin, inheritedFlags, ...old } = heir({});
  const book = new LineageSystem();
  book.loadState({ lineages: [old as LineageRecord] });
  expect(book.get(2)).toMatchObject({ relation: 'successor', kin: 'predecessor', inheritedFlags: [] });
});
