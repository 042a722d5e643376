/*
 * Pins the borders between the words for a price, and the spread and repeatability of the anchor.
 */
import { expect, it } from 'vitest';
import { bandAnchor, outlookFor, outlookForBand } from './purchase-outlook.ts';

// A third of the band is 100 wide. Above it, a price stays risky up to 1.2 times the top, which is
// 1560.
it.each([
  [1000, 'Sure'],
  [1100, 'Likely'],
  [1200, 'Even'],
  [1300, 'Risky'],
  [1560, 'Risky'],
  [1561, 'Hopeless'],
])('a price of %i against a band from 1000 to 1300 looks %s', (price, outlook) => {
  expect(outlookForBand(price, 1000, 1300)).toBe(outlook);
});

it('reads exact odds with the same words', () => {
  expect([85, 84, 59, 34, 0].map(outlookFor)).toEqual(['Sure', 'Likely', 'Even', 'Risky', 'Hopeless']);
});

it('places the band anew for each customer and sword, but always the same way', () => {
  const anchors = Array.from({ length: 200 }, (_, i) => bandAnchor(1 + (i % 20), 1 + Math.floor(i / 20)));
  expect(new Set(anchors).size).toBeGreaterThan(150);
  expect(Math.min(...anchors)).toBeGreaterThanOrEqual(0.2);
  expect(Math.max(...anchors)).toBeLessThan(0.8);
  // The exact number guards the hash, since a changed factor would move the anchors.
  expect(bandAnchor(1005, 42)).toMatchInlineSnapshot(`0.7525999999999999`);
});
