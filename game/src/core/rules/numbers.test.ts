/*
 * Checks the number helpers against tables, one test for each row. The first table calls its
 * helpers while it is built, so one that throws there stops the file before any test runs;
 * formatInt is called inside its test.
 */
import { expect, test } from 'vitest';
import {
  clamp,
  formatInt,
  intDiv,
  nonNegativeInt,
  roundHalfEven,
  roundToDecimals,
  safeNumber,
  truncInt,
} from './numbers.ts';

test.each([
  ['clamp, crossed bounds', clamp(5, 10, 0), 10],
  ['truncInt', truncInt(-2.7), -2],
  ['truncInt towards zero', truncInt(-0.4), 0],
  ['intDiv', intDiv(-7, 2), -3],
  ['intDiv to zero', intDiv(-1, 2), 0],
  ['half to even, down', roundHalfEven(2.5), 2],
  ['half to even, up', roundHalfEven(3.5), 4],
  ['half to even, negative', roundHalfEven(-2.5), -2],
  ['half to even, to zero', roundHalfEven(-0.5), 0],
  ['decimals lost in binary', roundToDecimals(1.005, 2), 1.01],
  ['decimals, half', roundToDecimals(2.675, 2), 2.68],
  ['decimals, negative half', roundToDecimals(-0.125, 2), -0.13],
  ['decimals, to zero', roundToDecimals(-0.001, 2), 0],
  ['nonNegativeInt', nonNegativeInt(7.9), 7],
  ['nonNegativeInt of a negative', nonNegativeInt(-4), 0],
  ['nonNegativeInt of infinity', nonNegativeInt(Number.POSITIVE_INFINITY), 0],
  ['nonNegativeInt of a text', nonNegativeInt('8'), 0],
  ['safeNumber', safeNumber(() => 1 / 0), 0],
  [
    'safeNumber of a failure',
    safeNumber(() => {
      // safeNumber catches this, while the 1 / 0 above throws nothing and is turned away by the
      // finite check.
      throw new Error();
    }),
    0,
  ],
])('%s', (_name, result, expected) => {
  // toBe tells -0 from 0: Math.trunc(-0.4) is -0, so truncInt passes only with its + 0.
  expect(result).toBe(expected);
});

test.each([
  [999.99, '999'],
  [1000, '1,000'],
  [-1234567, '-1,234,567'],
  [-0.5, '0'],
])('formatInt of %d', (value, text) => {
  expect(formatInt(value)).toBe(text);
});
