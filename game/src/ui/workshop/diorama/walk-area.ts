import type { Floor } from '../../stage/smith-walk.ts';
import { nearestPointOnSegment, type Point, WALK_AREA, walkAreaRowBounds } from '../../stage/stage.ts';

export function isInWalkArea(x: number, y: number): boolean {
  if (y < WALK_AREA.top || y > WALK_AREA.bottom) return false;
  const { left, right } = walkAreaRowBounds(y);
  return left <= x && x <= right;
}

const { top, bottom, left, right } = WALK_AREA;
/** Clockwise from the back left. */
const CORNERS: readonly Point[] = [
  { x: left.top, y: top },
  { x: right.top, y: top },
  { x: right.bottom, y: bottom },
  { x: left.bottom, y: bottom },
];

/** The nearest point on the floor. */
export function clampToWalkArea(x: number, y: number): Point {
  if (isInWalkArea(x, y)) return { x, y };
  const distance = (point: Point) => Math.hypot(point.x - x, point.y - y);
  return CORNERS.map((corner, index) => {
    const next = CORNERS[(index + 1) % CORNERS.length]!;
    return nearestPointOnSegment(x, y, corner.x, corner.y, next.x, next.y);
  }).reduce((nearest, point) => (distance(point) < distance(nearest) ? point : nearest));
}

export const WORKSHOP_FLOOR: Floor = {
  start: { x: 84, y: 142 },
  unitsPerSecond: 110,
  clamp: clampToWalkArea,
};
