/*
 * Checks the purse arithmetic against the default balance, so the expected numbers move whenever
 * that balance is retuned. Means come first, then the filling of a purse, the first purse drawn
 * from a scripted roll, and last what each disclosure level reveals.
 */
import { expect, it } from 'vitest';
import { DEFAULT_PURSE_BALANCE as BALANCE } from '../../rules/balance/counter.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { fillPurse, firstPurse, meansOfAdventurer, meansOfCivilian, readablePurse } from './purse-rules.ts';

it('counts a faction whole for civilians and half for adventurers', () => {
  expect(meansOfCivilian(0, undefined, BALANCE)).toBe(22);
  expect(meansOfCivilian(3, '商人ギルド', BALANCE)).toBe(84);
  expect(meansOfAdventurer({ Rank: 'Expert', Level: 10, Fame: 20 }, '商人ギルド', BALANCE)).toBe(68);
  expect(meansOfAdventurer({ Rank: 'Master', Level: 25, Fame: 90 }, undefined, BALANCE)).toBe(100);
});

it.each([
  [100, 50, 300, 150],
  [280, 50, 300, 300],
  [400, 50, 300, 400],
])('a purse of %i that gets %i and holds %i ends at %i', (purse, amount, cap, filled) => {
  // Row two would reach 330 and stops at the cap of 300; row three already holds more than the cap
  // and keeps its 400.
  expect(fillPurse(purse, amount, cap)).toBe(filled);
});

it('starts a purse between seven and thirteen tenths of what the means give', () => {
  expect(firstPurse(0, BALANCE, new ScriptedRng(0))).toBe(1260);
  expect(firstPurse(0, BALANCE, new ScriptedRng(500))).toBe(1800);
  // The factor is 0.7 + 0.999 × 0.6 = 1.2994, and 1800 times that rounds to 2339.
  expect(firstPurse(0, BALANCE, new ScriptedRng(999))).toBe(2339);
});

it.each([
  [1, {}],
  [2, { purseBand: 'mid' }],
  [3, { purse: 1000, purseCapacity: 3000 }],
])('at disclosure %i the purse reads %j', (disclosure, readable) => {
  expect(readablePurse(1000, () => 1000, disclosure, BALANCE)).toEqual(readable);
});
