import { expect, test } from 'vitest';
import { DEFAULT_COMMISSION_BALANCE } from '../../../rules/balance/errands.ts';
import {
  acceptanceChance,
  arrivalChance,
  type CommissionTerms,
  deliveryQuality,
  difficultyOffset,
  fairReward,
  underpayment,
} from './commission-chances.ts';

const IRON = { Rarity: 'Common', BasePrice: 350, BaseQuality: 30 };
/** Level 10 and power 48 against a common material: capability 18, so a base of 35 + 18 + 18 = 71. */
const RUNNER = { affinity: 50, level: 10, power: 48 };

function chance(changes: Partial<CommissionTerms>, runner = RUNNER): number {
  const terms: CommissionTerms = { material: IRON, fairReward: 1000, reward: 1000, channel: 'counter' };
  return acceptanceChance(runner, { ...terms, ...changes }, DEFAULT_COMMISSION_BALANCE);
}

test.each([
  ['the fair reward', {}, 71],
  ['half the fair reward', { reward: 500 }, 18],
  ['twice the fair reward', { reward: 2000 }, 97],
  ['nothing', { reward: 0 }, 0],
  ['the fair reward on the board', { channel: 'board' }, 41],
  ['the home ground', { channel: 'board', familiarity: 'home' }, 63],
  ['a ground far above the runner', { familiarity: 'beyond' }, 1],
  ['good money for such a ground', { familiarity: 'beyond', reward: 2200 }, 46],
  ['a rarer material', { material: { ...IRON, Rarity: 'Rare', BasePrice: 3500, BaseQuality: 60 } }, 35],
] as const)('%s', (_name, changes, expected) => {
  expect(chance(changes)).toBe(expected);
});

test('a friend says yes more often, and nobody who thinks too little of the shop to keep at it', () => {
  const board = (affinity: number) => chance({ channel: 'board' }, { ...RUNNER, affinity });
  expect([90, 15, 14].map(board)).toEqual([61, 24, 0]);
});

test('the price of a material tells how hard it is to get', () => {
  const offsets = [350, 700, 175, 1, 100000].map((BasePrice) => difficultyOffset({ ...IRON, BasePrice }));
  expect(offsets).toEqual([0, 4, -4, -6, 9]);
  expect([0, 1, 3].map((units) => fairReward(99, units, 1.2))).toEqual([118, 118, 356]);
});

test('errands come home sooner the likelier they were taken', () => {
  expect([6, 12, 13, 97].map(arrivalChance)).toEqual([2, 2, 3, 19]);
});

test('who pays less than agreed loses regard, and may be refused', () => {
  const pay = (amount: number) => underpayment(amount, 1000, DEFAULT_COMMISSION_BALANCE);
  expect(pay(800)).toEqual({ chance: 60, affinityLoss: 17 });
  expect(pay(0)).toEqual({ chance: 0, affinityLoss: 28 });
});

test('strong runners bring better goods, within bounds', () => {
  const quality = (level: number, power: number) =>
    deliveryQuality({ level, power }, 40, DEFAULT_COMMISSION_BALANCE);
  expect([quality(1, 8), quality(10, 90), quality(25, 400)]).toEqual([42, 70, 95]);
});
