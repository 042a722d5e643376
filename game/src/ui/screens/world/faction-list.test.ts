/*
 * Checks how the faction list is filtered and ordered, and how powers turn into gauge percentages,
 * using plain faction records instead of a game.
 */
import { expect, it } from 'vitest';
import type { WorldFaction } from '../../../core/world/factions/factions.ts';
import { arrangeFactions, powerFill, powerMark } from './faction-list.ts';

const faction = (name: string, standing: number, contacted = true): WorldFaction => ({
  faction: name,
  standing,
  contacted,
  tier: { name: '中立', min: 0, priceFactor: 1, ordersAvailable: true, visitWeight: 1 },
});
/**
 * さ and か tie at 5, so the name has to decide between them; あ comes last by standing but first by
 * name; た is the one known from hearsay.
 */
const FACTIONS = [faction('さ', 5), faction('か', 5), faction('あ', -30), faction('た', 0, false)];

it.each([
  [{}, 'かさたあ'],
  [{ sort: 'name' }, 'あかさた'],
  [{ contactedOnly: true }, 'かさあ'],
  [{ faction: 'た' }, 'た'],
  [{ faction: 'た', contactedOnly: true }, ''],
] as const)('shows for %o the factions %s', (choice, names) => {
  // Each case overrides only some defaults. The last one shows that both filters must hold: た is
  // chosen but not contacted, so nothing remains.
  const view = { faction: '', sort: 'standing', contactedOnly: false, ...choice } as const;
  expect(
    arrangeFactions(FACTIONS, view)
      .map((entry) => entry.faction)
      .join(''),
  ).toBe(names);
});

it('fills the gauge a little even without power, and never over its end', () => {
  // Zero tells the two apart: the fill keeps its minimum of 4, while the mark goes down to 0.
  expect([0, 100, 400, 1000].map(powerFill)).toEqual([4, 25, 100, 100]);
  expect([0, 100, 1000].map(powerMark)).toEqual([0, 25, 100]);
});
