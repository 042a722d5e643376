/*
 * Pins down the step size, the check of typed offers and the limits of a stepped offer.
 */
import { expect, it } from 'vitest';
import { offerStep, readOffer, stepOffer } from './buyback-offer.ts';

// The exponent is at least 1, so even a price of 1 steps by 10.
it('steps offers by a size that fits the asking price', () => {
  expect([1, 850, 1000, 12000].map(offerStep)).toEqual([10, 10, 100, 1000]);
});

// The purse itself, 500, still counts as an offer.
it('takes only whole gold that the smith has for an offer', () => {
  expect(['500', '501', '0', '', '3.5', 'abc'].map((text) => readOffer(text, 500))).toEqual([
    500,
    null,
    null,
    null,
    null,
    null,
  ]);
});

// 40 − 100 is raised to 1, 450 + 100 is cut to 500, and a blank starts from the estimate of 300.
it('keeps a stepped offer between one gold and the whole purse', () => {
  expect(stepOffer('40', -100, 300, 500)).toBe('1');
  expect(stepOffer('450', 100, 300, 500)).toBe('500');
  expect(stepOffer('', 100, 300, 500)).toBe('400');
});
