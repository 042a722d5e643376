import { expect, test } from 'vitest';
import { growthFactor, scaleBars } from './revenue.ts';

test.each([
  [[], 1, []],
  [[0, 0], 1, [0, 0]],
  [[4000], 4000, [100]],
  [[1000, 3000, 0], 3000, [33, 100, 0]],
])('bars for %j', (values, ceiling, heights) => {
  expect(scaleBars(values)).toEqual({ ceiling, heights });
});

test.each([
  [1000, 2500, '×2.5'],
  [2500, 1000, '÷2.5'],
  [900, 900, '×1.0'],
  [0, 900, null],
])('from %i G to %i G', (first, last, factor) => {
  expect(growthFactor({ year: 1, revenue: first }, { year: 4, revenue: last })).toBe(factor);
});
