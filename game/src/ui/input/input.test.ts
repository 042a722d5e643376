import { expect, it } from 'vitest';
import { pickInLine, pickStep } from './focus-geometry.ts';
import {
  followDirections,
  type HeldDirections,
  pressedDirections,
  scrollDistance,
} from './gamepad-reading.ts';

const box = (x: number, y: number, width = 20) => ({ x, y, width, height: 10 });
const pad = (axes: number[], ...pressed: number[]) => ({
  axes,
  buttons: Array.from({ length: 17 }, (_, index) => ({ pressed: pressed.includes(index) })),
});

it('goes to what lies ahead rather than beside', () => {
  const from = box(100, 100);
  expect(pickStep(from, [box(200, 110), box(100, 160)], 'down')).toBe(1);
  expect(pickStep(from, [box(200, 110)], 'down')).toBe(-1);
  expect(pickStep(from, [box(100, 102)], 'down')).toBe(-1);
  expect(pickStep(from, [box(100, 102.5)], 'down')).toBe(0);
  expect(pickStep(from, [box(100, 160), box(100, 160)], 'down')).toBe(0);
  expect(pickStep(from, [box(100, 160)], 'up')).toBe(-1);
  // A wide control lies straight ahead of all that stands above it, and one in the same row does not.
  expect(pickStep(from, [box(60, 200), box(0, 140, 900)], 'down')).toBe(1);
  expect(pickStep(from, [box(124, 104), box(150, 160)], 'down')).toBe(1);
  // Nothing far above or below lies to the side.
  expect(pickStep(from, [box(200, 300)], 'right')).toBe(-1);
  expect(pickInLine(from, [box(140, 50), box(900, 105)], 'right')).toBe(1);
});

it('reads directions from the cross and from a stick that is well out', () => {
  expect(pressedDirections(pad([0.54, -0.55]))).toEqual(['up']);
  expect(pressedDirections(pad([1, 0], 12))).toEqual(['up', 'right']);
});

it('repeats a held direction after 330 ms and then every 115 ms', () => {
  let held: HeldDirections = new Map();
  const actions: [number, string][] = [];
  for (const now of [1000, 1320, 1330, 1440, 1446, 1500]) {
    const change = followDirections(held, now, now < 1500 ? ['down'] : []);
    held = change.held;
    if (change.pressed.length) actions.push([now, 'press']);
    if (change.repeated.length) actions.push([now, 'repeat']);
    if (change.released.length) actions.push([now, 'release']);
  }
  expect(actions).toEqual([
    [1000, 'press'],
    [1330, 'repeat'],
    [1446, 'repeat'],
    [1500, 'release'],
  ]);
  expect(held.size).toBe(0);
});

it('scrolls by how far the right stick is out, and no further after a slow frame', () => {
  expect(scrollDistance(pad([0, 0, 0, 1]), 16)).toBe(12);
  expect(scrollDistance(pad([0, 0, 0, -1]), 400)).toBe(-37.5);
  expect(scrollDistance(pad([0, 0, 0, 0.3]), 16)).toBe(0);
});
