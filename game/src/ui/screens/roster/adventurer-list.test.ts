import { expect, it } from 'vitest';
import type { AdventurerRecord } from '../../../core/rules/database/records.ts';
import {
  type AdventurerEntry,
  type AdventurerFilter,
  type AdventurerSort,
  selectAdventurers,
} from './adventurer-list.ts';

const entry = (adventurer: Partial<AdventurerRecord>, rest: Partial<AdventurerEntry> = {}): AdventurerEntry =>
  ({ adventurer, gradeRank: 0, power: 0, lifeLeft: null, ...rest }) as unknown as AdventurerEntry;

const ENTRIES = [
  entry({ Name: 'さくら', Rank: 'Master', Level: 9, Affiliation: '教会' }, { power: 90, lifeLeft: 40 }),
  entry({ Name: 'あおい', Rank: 'Novice', Level: 2, Fame: 30 }, { power: 10, gradeRank: 1 }),
  entry({ Name: 'かえで', Rank: 'Novice', Level: 4, Affiliation: '教会' }, { power: 20, gradeRank: 1 }),
  entry({ Name: 'いぶき', Rank: 'Expert', Level: 9, Fame: 5, Nickname: '灰の騎士' }, { lifeLeft: 3 }),
];
const ALL: AdventurerFilter = { novicesOnly: false, faction: '', search: '', sort: 'power' };
const select = (filter: Partial<AdventurerFilter>) =>
  selectAdventurers(ENTRIES, { ...ALL, ...filter })
    .map(({ adventurer }) => adventurer.Name[0])
    .join('');

it.each<[AdventurerSort, string]>([
  ['grade', 'かあさい'],
  ['fame', 'あいさか'],
  ['power', 'さかあい'],
  ['life', 'いさあか'],
  ['level', 'さいかあ'],
  ['rank', 'さいかあ'],
  ['name', 'あいかさ'],
])('sorts by %s', (sort, names) => {
  expect(select({ sort })).toBe(names);
});

it.each<[Partial<AdventurerFilter>, string]>([
  [{ novicesOnly: true }, 'かあ'],
  [{ faction: '教会' }, 'さか'],
  [{ faction: '教会', novicesOnly: true }, 'か'],
  [{ search: ' 灰の ' }, 'い'],
  [{ search: '教' }, 'さか'],
  [{ search: '  ' }, 'さかあい'],
  [{ search: '誰か' }, ''],
])('finds by %j', (filter, names) => {
  expect(select(filter)).toBe(names);
});
