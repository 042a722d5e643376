/*
 * Pins down the pure purchase rules with the default balance. One table changes single traits of a
 * neutral buyer and checks both the amount and the reasons listed; the other checks how the chance
 * falls as the price rises. A change to the default balance can shift the expected numbers.
 */
import { describe, expect, it } from 'vitest';
import { DEFAULT_PURCHASE_BALANCE as BALANCE } from '../../rules/balance/counter.ts';
import { evaluatePurchase, type PurchaseEvaluation, purchaseChance } from './purchase-rules.ts';

/**
 * Intention and trust at 50 are the neutral middle and add nothing. Ambition and ethics at 50 let
 * half of each appeal through: skills of 20 and -40 give 10 - 20 = -10 percent.
 */
const PLAIN: PurchaseEvaluation = {
  appraisedValue: 1000,
  category: '短剣',
  erosion: 0,
  skillAppealToAmbition: 0,
  skillAppealToEthics: 0,
  offeredPrice: 1000,
  intention: 50,
  trust: 50,
  ambition: 50,
  ethics: 50,
};

describe('what a buyer would pay', () => {
  // Trust of 51 is worth half a percent, so 1100 becomes 1105.5 and is cut to 1105, with no reason
  // listed.
  it.each<[string, Partial<PurchaseEvaluation>, number, string[]]>([
    ['the appraised value, when nothing speaks for or against it', {}, 1000, []],
    ['a little more for a little trust, without a word', { appraisedValue: 1100, trust: 51 }, 1105, []],
    ['half as much again at most for intention', { intention: 95 }, 1450, ['購買意欲 45']],
    ['less without trust', { trust: 0 }, 750, ['信頼関係 -25']],
    ['more for the favourite kind', { preferredCategory: '短剣' }, 1200, ['好みの短剣 20']],
    ['less for another kind', { preferredCategory: '大剣' }, 900, ['好みでない種別 -10']],
    [
      'more for taint, if ambitious',
      { erosion: 100, ambition: 100, ethics: 0 },
      1400,
      ['危険な魔力に惹かれる 40'],
    ],
    ['less for taint, if upright', { erosion: 100, ambition: 0, ethics: 100 }, 650, ['穢れを忌避 -35']],
    [
      'by what the skills promise',
      { skillAppealToAmbition: 20, skillAppealToEthics: -40 },
      900,
      ['宿す力を警戒 -10'],
    ],
    ['the same for skills that are hardly felt', { skillAppealToAmbition: 1 }, 1000, []],
    ['by the standing of the faction', { factionPriceFactor: 1.1 }, 1100, ['勢力との縁 10']],
    ['at least one gold', { appraisedValue: 0, trust: 0 }, 1, ['信頼関係 -25']],
  ])('%s', (_, changes, willingToPay, reasons) => {
    const preview = evaluatePurchase({ ...PLAIN, ...changes }, BALANCE);
    expect(preview.willingToPay).toBe(willingToPay);
    expect(preview.reasons.map(({ label, percent }) => `${label} ${percent}`)).toEqual(reasons);
  });
});

// At half the willingness the chance lies midway between 88 and 99: 93.5, rounded to 94.
it.each([
  [0, 99],
  [1, 99],
  [500, 94],
  [1000, 88],
  [1010, 84],
  [1219, 0],
  [1350, 0],
])('a price of %i is accepted by %i in a hundred who would pay 1000', (price, chance) => {
  expect(purchaseChance(price, 1000, BALANCE)).toBe(chance);
});
