/*
 * Pins down the rounding and the limits of the pricing helpers by worked numbers, mostly at the
 * edges where a result changes.
 */
import { expect, it } from 'vitest';
import { changeArrows, huntSurvivalText, priceStep, sliderRange } from './pricing.ts';

// 1% of 5000 is 50, half a hundred, which rounds up to 100; 1% of 15000 is 150 and becomes 200.
it('steps prices by whole hundreds, one at least', () => {
  expect([priceStep(5000, 0.1), priceStep(5000, 0.01), priceStep(15000, 0.01)]).toEqual([500, 100, 200]);
});

// Three times 200 is only 600, so the floor of 1000 applies; 60000 / 400 is 150, rounded to steps
// of 200.
it.each([
  [200, 1000, 100],
  [20000, 60000, 200],
])('lets the price of a sword worth %d G slide up to %d G in steps of %d G', (value, max, step) => {
  expect(sliderRange(value)).toEqual({ max, step });
});

// Zero gets one arrow up, and −8 already has two because the limit is inclusive.
it('shows the size of a change in arrows', () => {
  expect([-20, -8, 0, 7, 19].map(changeArrows)).toEqual(['▼▼▼', '▼▼', '▲', '▲', '▲▲']);
});

it('names the chance to survive a hunt only where a sword changes it', () => {
  expect(huntSurvivalText(12)).toBe('討伐の成否 +12%');
  expect(huntSurvivalText(12, -3)).toBe('討伐の成否 +12%／生還 -3%');
  expect(huntSurvivalText(12, 3)).toBe('討伐の成否 +12%／生還 +3%');
});
