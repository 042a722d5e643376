/*
 * Sends rows through packRows, JSON and unpackRows, as a save does, and compares what comes back.
 * Between them the tests cover field order, nested records, absent fields, unusual numbers, rows
 * that were never packed, and the size of the result.
 */
import { expect, test } from 'vitest';
import { packRows, unpackRows } from './packed-rows.ts';

interface Row {
  id: number;
  name: string;
  note?: string;
  lines?: { day: number; text: string }[];
  extra?: unknown;
}

/**
 * The texts try the edges of taking numbers out: "deed:12" is split, but "deed:012" has a leading
 * zero, the 13 digits are more than the nine allowed, and a text that already holds "#" is left
 * whole, since "#" marks the gaps.
 */
const rows: Row[] = [
  { id: 1, name: '業火', lines: [] },
  { name: '業火', id: 2, note: '' },
  {
    id: 3,
    name: '3',
    lines: [
      { day: 4, text: '業火' },
      { day: 5, text: '' },
    ],
    extra: { owner: { level: 2 } },
  },
  { id: 4, name: '#@$[', extra: [['a', 'b'], ['業火']] },
  { id: 5, name: 'mixed', extra: [1, 'a', null, { deep: ['b'] }] },
  { id: 7, name: 'deed:12', note: 'deed:012' },
  { id: 9, name: 'fate:12:Hero', note: '1度目・品質0.05#' },
  { id: 10, name: '42', note: '1度目・品質0.05・007' },
  { id: 8, name: 'deed:1234567890123', note: 'two\nlines 7', extra: ['deed:1', 'deed:2'] },
  { id: 6, name: 'empty', extra: { '[$x': null, flag: false, none: {} } },
];

test('rows of every kind come back as they were, fields in their old order', () => {
  const saved = JSON.stringify(packRows(rows));
  const loaded = unpackRows<Row>(JSON.parse(saved));
  // Compared as texts because toEqual overlooks the order of fields, and the second row has its
  // name before its id.
  expect(JSON.stringify(loaded)).toBe(JSON.stringify(rows));
  expect(JSON.stringify(packRows(loaded))).toBe(saved);
});

test('growing numbers come back, also of records within records of their own shape', () => {
  const family = Array.from({ length: 9 }, (_, i) => ({
    born: 1000 + i,
    child: { born: 2000 + 3 * i, child: null, id: 500 + i },
    id: 700 + 2 * i,
  }));
  // The null child is of another kind than the record children, so this row branches off after
  // born. Its born falls from 1008 to 1, a negative growth.
  const packed = packRows<object>([...family, { born: 1, child: null, id: 2 }]);
  expect(unpackRows(JSON.parse(JSON.stringify(packed)))).toEqual([
    ...family,
    { born: 1, child: null, id: 2 },
  ]);
});

test('a field without a value is an absent field', () => {
  const [row] = unpackRows<Row>(packRows([{ id: 1, name: 'a', note: undefined }]));
  // toEqual would accept a note that is present but undefined; the keys show that it is gone.
  expect(Object.keys(row!)).toEqual(['id', 'name']);
});

test('large, small and growing numbers come back, and values that are no whole numbers', () => {
  // The largest safe integer lies above 2 ** 51, so this whole column is kept as named values with
  // places, and both 7s share one place.
  const numbers = [0, -1, 45, 46, 2115, 2116, -2116, 3_767_829_001, Number.MAX_SAFE_INTEGER, 7, 7];
  const odd = [0.1, null, true, [], 78.99999999999999, -5, [], { a: 1 }, false, 3, 3];
  const mixed = numbers.map((number, i) => ({ number, growing: 5000 + 3 * i, odd: odd[i] }));
  const loaded = unpackRows<{ odd: unknown }>(JSON.parse(JSON.stringify(packRows(mixed))));
  expect(loaded).toEqual(mixed);
  // Both are empty lists that were packed as one value. Each must be its own copy, or a change to
  // one row would show in the other.
  expect(loaded[3]!.odd).not.toBe(loaded[6]!.odd);
});

test('plain rows of older saves load too', () => {
  expect(unpackRows<Row>(rows)).toEqual(rows);
  expect(unpackRows<Row>(undefined)).toEqual([]);
});

test('a long history shrinks to less than a third', () => {
  const history = Array.from({ length: 500 }, (_, id) => ({
    SwordID: id,
    SwordName: ['業火の剣', '氷の剣', '雷の剣'][id % 3],
    Status: 'Sold',
    FinalPrice: 1000 + id,
    Chronicle: [{ Day: id, Type: 'Crafted', Text: '鍛え上げられた' }],
  }));
  // Status is the same in all rows and shrinks to a single number, the three names are stored
  // once, and SwordID grows by 1, which takes one character a row.
  expect(JSON.stringify(packRows(history)).length).toBeLessThan(JSON.stringify(history).length / 3);
});
