/*
 * Checks the whole-number scale at which the stage fills a window, and the offset that brings a
 * point of the picture to the middle of a frame.
 */
import { expect, it, test } from 'vitest';
import { aimAt, stageFillScale } from './camera.ts';

/**
 * The part that has to stay visible: at 1280 px width a scale of 5 would need 1360, so 4 remains.
 */
const CORE = { width: 272, height: 146 };

test.each([
  [1280, 720, 4],
  [1366, 768, 5],
  [1440, 900, 5],
  // The sides would be cut off.
  [1280, 960, 4],
  [1920, 1080, 6],
  [300, 100, 1],
])('fills %d x %d px with dots of %d px', (width, height, scale) => {
  expect(stageFillScale({ width, height }, CORE)).toBe(scale);
});

it('looks at a point as far as the picture reaches', () => {
  const frame = { left: 0, top: 0, width: 680, height: 480 };
  // Half the frame minus the scaled point: 340 − 640 and 240 − 360.
  expect(aimAt({ x: 160, y: 90 }, frame, 4)).toEqual({ left: -300, top: -120 });
  // Here 340 − 212 would leave a gap of 128 on the left, so the offset is held at 0.
  expect(aimAt({ x: 53, y: 113 }, frame, 4)).toEqual({ left: 0, top: -212 });
  expect(aimAt({ x: 256, y: 10 }, { ...frame, left: 600 }, 4)).toEqual({ left: 0, top: 0 });
  // A picture smaller than the frame lies in its middle.
  expect(aimAt({ x: 0, y: 0 }, { ...frame, height: 800 }, 2)).toEqual({ left: 20, top: 220 });
});
