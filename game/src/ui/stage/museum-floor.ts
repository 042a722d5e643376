/*
 * Bounds walking in the museum to a trapezium that narrows with distance. The clamp first brings a
 * point into the rows between far and near edge, then sideways into the width of that row.
 * MUSEUM_FLOOR hands this clamp, with start and speed, to whatever walks the floor.
 */
import { clamp } from '../../core/rules/numbers.ts';
import type { Floor } from './smith-walk.ts';
import type { Point } from './stage.ts';

/** The floor narrows from its near edge to its far one. */
export const MUSEUM_CENTRE: Point = { x: 160, y: 50 };
export const MUSEUM_FLOOR_NEAR = { y: 158, halfWidth: 150 } as const;
export const MUSEUM_FLOOR_FAR = { y: 84, halfWidth: 34 } as const;
export const MUSEUM_START: Point = { x: 160, y: 150 };
/** How near a case must be to be opened. */
export const MUSEUM_REACH = 24;

export function museumFloorHalfWidth(y: number): number {
  // Halfway back, at y 121, depth is 0.5 and the half width 92, so x may run from 68 to 252.
  const depth = clamp((MUSEUM_FLOOR_NEAR.y - y) / (MUSEUM_FLOOR_NEAR.y - MUSEUM_FLOOR_FAR.y), 0, 1);
  return MUSEUM_FLOOR_NEAR.halfWidth + (MUSEUM_FLOOR_FAR.halfWidth - MUSEUM_FLOOR_NEAR.halfWidth) * depth;
}

export function clampToMuseumFloor(x: number, y: number): Point {
  const row = clamp(y, MUSEUM_FLOOR_FAR.y, MUSEUM_FLOOR_NEAR.y);
  const halfWidth = museumFloorHalfWidth(row);
  return { x: clamp(x, MUSEUM_CENTRE.x - halfWidth, MUSEUM_CENTRE.x + halfWidth), y: row };
}

export const MUSEUM_FLOOR: Floor = { start: MUSEUM_START, unitsPerSecond: 100, clamp: clampToMuseumFloor };
