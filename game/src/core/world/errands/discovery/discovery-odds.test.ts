import { expect, test } from 'vitest';
import { ScriptedRng } from '../../../rules/test-scripted-rng.ts';
import {
  discoveryReach,
  drawAskingPrice,
  findChances,
  offerChance,
  type PossibleFind,
  requestChance,
  unknownChance,
} from './discovery-odds.ts';

function find(pickChance: number, leadDays: number, isUnknown: boolean, successChance = 1): PossibleFind {
  return { pickChance, leadDays, isUnknown, successChance };
}

test('power decides how rare a find can be', () => {
  expect([39, 40, 74, 75, 900].map(discoveryReach)).toEqual([0, 1, 1, 2, 2]);
});

test('a friend at the counter is asked more easily', () => {
  const runner = { affinity: 80, power: 50 };
  expect([requestChance(runner, 'counter'), requestChance(runner, 'board')]).toEqual([76, 50]);
  expect([unknownChance(runner), unknownChance({ affinity: 0, power: 0 })]).toEqual([45, 20]);
});

test('with equal lead times the shares stand as they are', () => {
  const chances = findChances([find(0.4, 3, true, 0.5), find(0.6, 3, false)], 0, 0.1);
  expect(chances.find).toBeCloseTo(0.8);
  expect(chances.unknownFind).toBeCloseTo(0.2);
});

test('without anything known the rest comes back empty-handed', () => {
  const chances = findChances([find(0.4, 3, true)], 0.6, 0.1);
  expect(chances.find).toBeCloseTo(0.4);
});

test('a near find is likelier than its share, since the far one keeps the runner out', () => {
  // Turn 1: a tenth of the runners are back, half of them with the near find. Turn 2 settles the rest.
  const chances = findChances([find(0.5, 1, true), find(0.5, 2, false)], 0, 0.1);
  expect(chances.unknownFind).toBeCloseTo(0.05 + 0.95 * 0.5);
  expect(chances.find).toBeCloseTo(1);
});

test.each([
  ['a friend who knows its worth', 80, [0, 15], 950, true],
  ['anybody else who knows', 50, [0, 55], 1700, true],
  ['one who has no idea', 50, [99, 0], 350, false],
])('%s names a price', (_name, affinity, rolls, askingPrice, sellerKnowsValue) => {
  const rng = new ScriptedRng(...(rolls as number[]));
  expect(drawAskingPrice({ affinity: affinity as number, level: 5 }, 1000, rng)).toEqual({
    askingPrice,
    sellerKnowsValue,
  });
  expect(rng.left).toBe(0);
});

test.each([
  [1000, true, 100],
  [550, true, 0],
  [551, true, 1],
  [775, true, 43],
  [250, false, 0],
  [775, false, 60],
])('an offer of %i for 1000', (amount, sellerKnowsValue, chance) => {
  expect(offerChance(amount, { askingPrice: 1000, sellerKnowsValue }, 50)).toBe(chance);
});
