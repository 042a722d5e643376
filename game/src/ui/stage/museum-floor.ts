import { clamp } from '../../core/rules/numbers.ts';
import type { Floor } from './smith-walk.ts';
import { type Point, type Size, scaledSmith } from './stage.ts';

/** The floor narrows from its near edge to its far one. */
export const MUSEUM_CENTRE: Point = { x: 160, y: 50 };
export const MUSEUM_FLOOR_NEAR = { y: 158, halfWidth: 150 } as const;
export const MUSEUM_FLOOR_FAR = { y: 84, halfWidth: 34 } as const;
export const MUSEUM_START: Point = { x: 160, y: 150 };
/** How near a case must be to be opened. */
export const MUSEUM_REACH = 24;

/** 0 at the near edge, 1 at the far one. */
const depthAt = (y: number): number =>
  clamp((MUSEUM_FLOOR_NEAR.y - y) / (MUSEUM_FLOOR_NEAR.y - MUSEUM_FLOOR_FAR.y), 0, 1);

/** The hall is long: at its far end the smith is hardly half as tall. */
export const museumSmithSize = (y: number): Size => scaledSmith(1 - 0.5 * depthAt(y));

export function museumFloorHalfWidth(y: number): number {
  const depth = depthAt(y);
  return MUSEUM_FLOOR_NEAR.halfWidth + (MUSEUM_FLOOR_FAR.halfWidth - MUSEUM_FLOOR_NEAR.halfWidth) * depth;
}

export function clampToMuseumFloor(x: number, y: number): Point {
  const row = clamp(y, MUSEUM_FLOOR_FAR.y, MUSEUM_FLOOR_NEAR.y);
  const halfWidth = museumFloorHalfWidth(row);
  return { x: clamp(x, MUSEUM_CENTRE.x - halfWidth, MUSEUM_CENTRE.x + halfWidth), y: row };
}

export const MUSEUM_FLOOR: Floor = { start: MUSEUM_START, unitsPerSecond: 100, clamp: clampToMuseumFloor };
