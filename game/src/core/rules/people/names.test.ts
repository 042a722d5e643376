import { expect, it } from 'vitest';
import { countNames, pickName } from './names.ts';

it('gives the name that the fewest bear, walking round the pool from where the hash points', () => {
  const names = ['一', '二', '三'];
  expect(pickName(names, 1.5, new Map())).toBe('二');
  expect(pickName(names, 2, countNames(['三', '一']))).toBe('二');
  expect(pickName(names, 4, countNames([...names, '二']))).toBe('三');
  expect(pickName([], 0, new Map())).toBeUndefined();
});
