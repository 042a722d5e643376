/*
 * Pins what a saved game needs of its dice: the sequence that a seed gives, a state that can be
 * read and put back, and calls with an empty range that leave this state alone.
 */
import { expect, test } from 'vitest';
import { restoreRngState, rngStateOf, SeededRng, SystemRng } from './random.ts';

test('a seed fixes the sequence for good, since saved games go on with it', () => {
  const rng = new SeededRng(1380012617);
  const draws = Array.from({ length: 5 }, () => rng.nextIntBetween(0, 100));
  expect(draws).toEqual([2, 93, 10, 46, 28]);
});

test('a restored state goes on in the middle of a sequence', () => {
  // The seed is kept as an unsigned 32-bit number, so -1 reads back as 4294967295.
  const rng = new SeededRng(-1);
  expect(rng.getState()).toBe(4294967295);
  rng.nextKey();
  const state = rngStateOf(rng);
  const draws = [rng.nextInt(10), rng.nextDouble(), rng.nextKey()];
  const restored = new SeededRng();
  restoreRngState(restored, state, 7);
  expect([restored.nextInt(10), restored.nextDouble(), restored.nextKey()]).toEqual(draws);
});

test('only a missing state falls back to the seed', () => {
  const rng = new SeededRng(5);
  // A saved 0 is a real state, which a plain truth test would replace with the seed 7.
  restoreRngState(rng, 0, 7);
  expect(rng.getState()).toBe(0);
  restoreRngState(rng, undefined, 7);
  expect(rng.getState()).toBe(7);
  expect(rngStateOf(new SystemRng())).toBeUndefined();
});

test('an empty range draws nothing', () => {
  const rng = new SeededRng(3);
  expect([rng.nextInt(0), rng.nextInt(-3), rng.nextIntBetween(5, 5), rng.nextIntBetween(5, 2)]).toEqual([
    0, 0, 5, 5,
  ]);
  expect(rng.getState()).toBe(3);
});
