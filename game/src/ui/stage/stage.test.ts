/*
 * Pins the stage geometry with worked numbers: window scaling, the sprite's size by depth, the
 * edges of both floors and the nearest point on a segment. Inputs beyond the ranges show where
 * values are held.
 */
import { expect, it } from 'vitest';
import { clampToMuseumFloor } from './museum-floor.ts';
import {
  nearestPointOnSegment,
  smithSpriteSize,
  stageCoverScale,
  stageScale,
  walkAreaRowBounds,
} from './stage.ts';

it('scales the stage to the window', () => {
  // A width of 0 gives the factor 0, which falls back to 1.
  expect([stageScale(640, 180), stageScale(640, 360), stageScale(0, 100)]).toEqual([1, 2, 1]);
  expect([stageCoverScale(330, 180), stageCoverScale(320, 180), stageCoverScale(0, 0)]).toEqual([2, 1, 1]);
});

it('draws the smith smaller at the back of the floor', () => {
  // Row 50 lies behind the floor, so depth stays 0 and 48 x 0.82 rounds to 39.
  expect([smithSpriteSize(50), smithSpriteSize(162), smithSpriteSize(200)]).toEqual([
    { width: 39, height: 72 },
    { width: 48, height: 88 },
    { width: 48, height: 88 },
  ]);
});

it('keeps the smith on the floors', () => {
  expect(walkAreaRowBounds(137)).toEqual({ left: 43, right: 258 });
  expect(clampToMuseumFloor(0, 200)).toEqual({ x: 10, y: 158 });
  expect(clampToMuseumFloor(160, 0)).toEqual({ x: 160, y: 84 });
});

it('finds the nearest point of a line, also of one without length', () => {
  expect(nearestPointOnSegment(5, 9, 0, 0, 10, 0)).toEqual({ x: 5, y: 0 });
  expect(nearestPointOnSegment(-4, 2, 0, 0, 10, 0)).toEqual({ x: 0, y: 0 });
  expect(nearestPointOnSegment(5, 9, 3, 3, 3, 3)).toEqual({ x: 3, y: 3 });
});
