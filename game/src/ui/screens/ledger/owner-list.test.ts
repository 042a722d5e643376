import { describe, expect, test } from 'vitest';
import type { OwnerRecord } from '../../../core/lives/owners/owner-record.ts';
import { carriesSword, ownerBadge } from './ledger-labels.ts';
import { listOwners } from './owner-list.ts';

const owner = (fields: Partial<OwnerRecord>) =>
  ({ Status: 'Active', Stored: false, CurrentErosion: 0, LifespanDays: 100, ...fields }) as OwnerRecord;

const OWNERS = [
  owner({ RecordID: 1, OwnerName: 'ミナ', CurrentErosion: 40, LifespanDays: 9 }),
  owner({ RecordID: 2, OwnerName: 'アレン', CurrentErosion: 40, LifespanDays: 30, Status: 'Hero' }),
  owner({ RecordID: 3, OwnerName: 'セラ', CurrentErosion: 70, LifespanDays: 9, Status: 'Retired' }),
];

describe('the list of owners', () => {
  test.each([
    ['recent', [3, 2, 1]],
    ['erosion', [3, 1, 2]],
    ['life', [1, 3, 2]],
    ['name', [2, 3, 1]],
  ] as const)('sorted by %s, equals stay as they came', (sort, ids) => {
    expect(listOwners(OWNERS, 'all', sort).map(({ RecordID }) => RecordID)).toEqual(ids);
  });

  test('a filter leaves one status', () => {
    expect(listOwners(OWNERS, 'Hero', 'recent').map(({ RecordID }) => RecordID)).toEqual([2]);
  });
});

test.each([
  [{}, '所有中', true],
  [{ Status: 'Hero' }, '英雄化', true],
  [{ Stored: true }, '携行せず保管', false],
  [{ Stored: true, Status: 'Dead' }, '死亡', false],
  [{ Stored: true, Status: 'Hero', Custody: 'family' }, '遺族が封じて保管', false],
  [{ Custody: 'collection' }, '私蔵されている', false],
] as const)('where the sword of %o is', (fields, label, carries) => {
  expect(ownerBadge(owner(fields)).label).toBe(label);
  expect(carriesSword(owner(fields))).toBe(carries);
});
