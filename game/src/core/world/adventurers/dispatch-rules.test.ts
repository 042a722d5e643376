/*
 * Pins the rounding and the limits of the dispatch formulas with the default training balance.
 */
import { expect, it } from 'vitest';
import { DEFAULT_TRAINING_BALANCE as balance } from '../../rules/balance/errands.ts';
import { conditionBonus, dispatchDeathChance, questFatigue } from './dispatch-rules.ts';

it('helps the rested and holds back the drained', () => {
  // Condition 69 rounds to negative zero, which toEqual tells apart from 0; the "+ 0" in
  // conditionBonus removes the sign.
  expect([100, 70, 69, 0].map((condition) => conditionBonus(condition, balance))).toEqual([10, 0, 0, -23]);
});

// Difficulty 0 counts as 1, and the last two rows run into the lower and upper limits.
it.each([
  { difficulty: 10, power: 100, delta: 0, chance: 16 },
  { difficulty: 0, power: 0, delta: 0, chance: 2 },
  { difficulty: 3, power: 400, delta: 0, chance: 1 },
  { difficulty: 10, power: 0, delta: 90, chance: 60 },
])('death at difficulty $difficulty with power $power: $chance %', (row) => {
  expect(dispatchDeathChance(row.difficulty, row.power, row.delta, balance)).toBe(row.chance);
});

// Endurance 25 gives two steps of relief. The injury adds 20 to the 28, and the last row meets the
// floor of 4.
it.each([
  { difficulty: 4, success: false, endurance: 25, condition: 40, fatigue: 48, injured: true },
  { difficulty: 4, success: true, endurance: 25, condition: 40, fatigue: 28, injured: false },
  { difficulty: 4, success: false, endurance: 25, condition: 54, fatigue: 28, injured: false },
  { difficulty: 1, success: true, endurance: 400, condition: 90, fatigue: 4, injured: false },
])('a quest of difficulty $difficulty (success $success) costs $fatigue', ({ fatigue, injured, ...row }) => {
  expect(questFatigue(row, row, balance)).toEqual({ fatigue, injured });
});
