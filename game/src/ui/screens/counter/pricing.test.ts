/*
 * Checks the rounding of price steps, the arrow limits, the hunt text and which effects count as
 * harm.
 */
import { expect, it } from 'vitest';
import { changeArrows, huntSurvivalText, priceStep } from './pricing.ts';
import { isHarmfulEffect } from './talk/talk-effects.ts';

// 1% of 5000 is 50 and is raised to 100; 1% of 15000 is 150, which rounds up to 200.
it('steps prices by whole hundreds, one at least', () => {
  expect([priceStep(5000, 0.1), priceStep(5000, 0.01), priceStep(15000, 0.01)]).toEqual([500, 100, 200]);
});

// Sizes from 8 on get two arrows and from 20 on three; 0 counts as a rise.
it('shows the size of a change in arrows', () => {
  expect([-20, -8, 0, 7, 19].map(changeArrows)).toEqual(['▼▼▼', '▼▼', '▲', '▲', '▲▲']);
});

// Left out, survival is 0 and its part is dropped.
it('names the chance to survive a hunt only where a sword changes it', () => {
  expect(huntSurvivalText(12)).toBe('討伐の成否 +12%');
  expect(huntSurvivalText(12, -3)).toBe('討伐の成否 +12%／生還 -3%');
  expect(huntSurvivalText(12, 3)).toBe('討伐の成否 +12%／生還 +3%');
});

// An effect may carry a signed delta or just a direction.
it('takes more infamy and less of anything else for harm', () => {
  expect(isHarmfulEffect({ kind: 'infamy', delta: 2 })).toBe(true);
  expect(isHarmfulEffect({ kind: 'infamy', direction: 'down' })).toBe(false);
  expect(isHarmfulEffect({ kind: 'trust', delta: 2 })).toBe(false);
  expect(isHarmfulEffect({ kind: 'trust', direction: 'down' })).toBe(true);
});
