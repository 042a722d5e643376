/*
 * Pins how firstFree finds its place: the start is floored and wrapped by the pool length, so 5
 * begins at '三'.
 */
import { expect, it } from 'vitest';
import { firstFree } from './names.ts';

it('gives the first free name, walking round the pool from where the hash points', () => {
  const names = ['一', '二', '三'];
  expect(firstFree(names, 1.5, new Set())).toBe('二');
  expect(firstFree(names, 5, new Set(['三', '一']))).toBe('二');
  expect(firstFree(names, 1, new Set(names))).toBeUndefined();
  expect(firstFree([], 0, new Set())).toBeUndefined();
});
