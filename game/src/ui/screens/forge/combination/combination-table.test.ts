/*
 * Checks the pure table functions with tables written as short text, which `lay` parses and `read`
 * writes back. The expected results rest on limits of 5 units in all and 2 kinds of sub material,
 * so changing either constant means reworking the rows.
 */
import { expect, it } from 'vitest';
import {
  type CombinationTable,
  combinationInputs,
  loadMaterialPreset,
  setMaterialFloor,
  stepMaterialQuantity,
  toggleMaterialRole,
} from './combination-table.ts';

/** Written as "1m2 4s1": material 1 as the main one with 2 units, material 4 as another with 1. */
const lay = (text: string): CombinationTable =>
  [...text.matchAll(/(\d+)(m|s)(\d+)/g)].map(([, id, role, units]) => ({
    materialId: Number(id),
    role: role === 'm' ? 'main' : 'sub',
    units: Number(units),
    floor: 0,
  }));
/**
 * Leaves out the floor, so comparisons through this text say nothing about it.
 */
const read = (table: CombinationTable): string =>
  table.map(({ materialId, role, units }) => `${materialId}${role[0]}${units}`).join(' ');

// Columns are the table before, the material, the role pressed, the table after and the refusal.
// In the third row the old main leaves with its 3 units, so the newcomer fits beside the 2 sub
// units. With "2s5" there is no main to displace, and a sixth unit is refused.
it.each([
  ['', 7, 'main', '7m1', undefined],
  ['7m3', 7, 'main', '', undefined],
  // Another main material takes its place, also on a full table.
  ['1m3 2s2', 7, 'main', '2s2 7m1', undefined],
  ['1m3 2s2', 2, 'main', '2m2', undefined],
  ['2s5', 7, 'main', '2s5', '素材は合計5個まで'],
  ['1m5', 1, 'sub', '1s5', undefined],
  ['1m4 2s1', 7, 'sub', '1m4 2s1', '素材は合計5個まで'],
  ['1m1 2s1 3s1', 7, 'sub', '1m1 2s1 3s1', 'サブ素材は最大2種類まで'],
  ['1m1 2s1 3s1', 1, 'sub', '1m1 2s1 3s1', 'サブ素材は最大2種類まで'],
] as const)('with "%s" on the table, pressing %d as %s leaves "%s"', (before, id, role, after, refusal) => {
  const move = toggleMaterialRole(lay(before), id, role);
  expect(read(move.table)).toBe(after);
  expect(move.refusal).toBe(refusal);
});

// The fourth column is the number of units good enough to use. In the first row the cap is the
// smaller of 9 and 2 + 5 - 4 = 3, so the step to 3 succeeds. Stepping down from 1 removes the
// entry, and a material not on the table is ignored without a refusal.
it.each([
  ['1m2 2s2', 1, 1, 9, '1m3 2s2', undefined],
  ['1m3 2s2', 1, 1, 9, '1m3 2s2', '素材は合計5個まで'],
  ['1m2', 1, 1, 2, '1m2', '素材は合計5個まで'],
  ['1m1 2s2', 1, -1, 9, '2s2', undefined],
  ['2s2', 1, 1, 9, '2s2', undefined],
])('with "%s", changing %d by %d of %d leaves "%s"', (before, id, delta, available, after, refusal) => {
  const move = stepMaterialQuantity(lay(before), id, delta, available);
  expect(read(move.table)).toBe(after);
  expect(move.refusal).toBe(refusal);
});

it('keeps no more units than the better quality offers', () => {
  // The functions return new tables, so all three checks start from the same 4 units.
  const table = lay('1m4');
  expect(read(setMaterialFloor(table, 1, 60, 2).table)).toBe('1m2');
  expect(read(setMaterialFloor(table, 1, 80, 0).table)).toBe('');
  // The floor is 0 already, so the move changes nothing and makes no sound.
  expect(setMaterialFloor(table, 1, 0, 4).sound).toBeUndefined();
});

it('lays out what is at hand of a list, and makes nothing else the main material', () => {
  const need = (materialId: number, wanted: number, have: number) => ({
    materialId,
    name: '',
    need: wanted,
    have,
  });
  // The units left shrink along the list: 3 are laid out, then 1 because only 1 is at hand, then 1
  // of the 4 wanted because the limit of 5 is reached.
  expect(read(loadMaterialPreset([need(1, 3, 9), need(2, 2, 1), need(3, 4, 9)]))).toBe('1m3 2s1 3s1');
  // The first material is out of stock and skipped. The second stays a sub material, since the
  // role follows the place in the list.
  expect(read(loadMaterialPreset([need(1, 3, 0), need(2, 2, 9)]))).toBe('2s2');
});

it('hands the main material to the forge first, then the others by number', () => {
  // The main material was written last, which shows that the order does not come from the table.
  const ids = combinationInputs(lay('9s1 4s1 7m2')).map(({ MaterialID }) => MaterialID);
  expect(ids).toEqual([7, 4, 9]);
});
