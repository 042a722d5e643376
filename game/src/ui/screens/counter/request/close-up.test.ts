/*
 * Checks that a close-up centres its box and keeps a scale of at least 1.
 */
import { expect, it } from 'vitest';
import { closeUp } from './close-up.ts';

const CROP = { x: 160, y: 66, width: 80, height: 40 };

// 552 / 80 is 6.9 and 352 / 40 is 8.8; the smaller, rounded down, gives 6.
it('shows the sword in the middle, in whole dots', () => {
  const { scale, left, top } = closeUp(CROP, { width: 600, height: 400 });
  expect(scale).toBe(6);
  expect([left + CROP.x * scale, top + CROP.y * scale]).toEqual([300, 200]);
});

// Only 2 px of height remain after the margin, so the fit rounds down to 0 and is raised to 1.
it('never shrinks the room', () => {
  expect(closeUp(CROP, { width: 90, height: 50 }).scale).toBe(1);
});
