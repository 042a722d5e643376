/*
 * Pins exact hash values, including how seeds and text outside ASCII are folded.
 */
import { expect, test } from 'vitest';
import { fnv1a32, seededPercentHash, sineHash01 } from './hashes.ts';

test('hashes never change, since saved games count on them', () => {
  expect(fnv1a32('')).toBe(2166136261);
  expect(fnv1a32('a')).toBe(0xe40c292c);
  // A code unit is folded whole: 0x811c9dc5 ^ 0x5263 times the prime.
  expect(fnv1a32('剣')).toBe(Math.imul(0x811c9dc5 ^ 0x5263, 16777619) >>> 0);
  // Empty text folds nothing, so the seed itself returns, read as unsigned: -1 becomes 4294967295,
  // which gives 95.
  expect(seededPercentHash('', -1)).toBe(4294967295 % 100);
  expect(seededPercentHash('a', 2166136261)).toBe(0xe40c292c % 100);
  expect(sineHash01(0)).toBe(0);
  expect(sineHash01(1)).toBeCloseTo(
    Math.sin(12.9898) * 43758.5453 - Math.floor(Math.sin(12.9898) * 43758.5453),
    12,
  );
});
