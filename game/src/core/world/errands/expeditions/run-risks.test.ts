/*
 * Pins the formulas behind the chances and the preparation price with fixed numbers from the
 * default balance, without a session.
 */
import { expect, test } from 'vitest';
import { DEFAULT_MATERIAL_EXPEDITION_BALANCE } from '../../../rules/balance/errands.ts';
import {
  preparationCost,
  runDeathChance,
  runSuccessChance,
  successOnGround,
  withPreparation,
} from './run-risks.ts';

const BALANCE = DEFAULT_MATERIAL_EXPEDITION_BALANCE;

// Four extra units cost the Epic run 6 points of survival and 10 of success. The Mythic row shows
// that such a rarity still gets usable chances.
test.each([
  // rarity, power, quantity, death, success
  ['Epic', 150, 1, 12, 82],
  ['Epic', 150, 5, 18, 72],
  ['Legendary', 0, 1, 55, 10],
  ['Common', 400, 1, 1, 95],
  ['Mythic', 0, 1, 40, 50],
])('%s with power %i, %i units', (rarity, power, quantity, death, success) => {
  const run = { rarity, power, quantity };
  expect(runDeathChance(run, 0, BALANCE)).toBe(death);
  expect(runSuccessChance(run, 0, BALANCE)).toBe(success);
});

test('a poor or far ground lowers the success, though never to nothing', () => {
  expect(successOnGround(82, 12, 1)).toBe(94);
  // 82 × 0.25 is 20.5, rounded to 21; the next case would be -20 and is held at 3.
  expect(successOnGround(82, 0, 0.25)).toBe(21);
  expect(successOnGround(10, -30, 1)).toBe(3);
});

test('preparation saves lives up to its highest rank, for a price without a stray coin', () => {
  const chances = { deathChance: 4, successChance: 92 };
  expect(withPreparation(chances, 2, 1)).toEqual({ deathChance: 2, successChance: 96 });
  // Rank 9 works like rank 5: success would reach 92 + 10 = 102 and stops at 99, while death stops
  // at the given minimum of 1.
  expect(withPreparation(chances, 9, 1)).toEqual({ deathChance: 1, successChance: 99 });
  expect(withPreparation(chances, Number.NaN, 1)).toEqual(chances);
  expect([0, 1, 3, 5].map((rank) => preparationCost(45000, rank))).toEqual([0, 9000, 13500, 18000]);
});
