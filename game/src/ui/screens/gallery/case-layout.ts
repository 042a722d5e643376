import {
  MUSEUM_CENTRE,
  MUSEUM_FLOOR_FAR,
  MUSEUM_FLOOR_NEAR,
  MUSEUM_REACH,
  museumFloorHalfWidth,
} from '../../stage/museum-floor.ts';
import type { Point } from '../../stage/stage.ts';

export type CaseTier = 'near' | 'mid' | 'far';

/** Where a case stands in the hall, in units of the stage. */
export interface MuseumCaseSpot {
  side: 'L' | 'R';
  tier: CaseTier;
  caseX: number;
  footY: number;
  /** Where the smith stands to open it. */
  standX: number;
  standY: number;
}

const ROWS_TO_THE_FAR_EDGE = 6;
const FURTHEST = 0.9;
const FLOOR_DEPTH = MUSEUM_FLOOR_NEAR.y - MUSEUM_FLOOR_FAR.y;
/** From the floor's edge to a case, and the least from the carpet. */
const FROM_EDGE = 25;
const FROM_CENTRE = 30;

/** In pairs along the walls, from the entrance to the far end. An empty museum still has one case. */
export function layoutMuseumCases(count: number): MuseumCaseSpot[] {
  return Array.from({ length: Math.max(1, count) }, (_, index) => {
    const isLeft = index % 2 === 0;
    const row = Math.floor(index / 2);
    const footY = Math.round(
      MUSEUM_FLOOR_NEAR.y - FLOOR_DEPTH * Math.min(FURTHEST, row / ROWS_TO_THE_FAR_EDGE),
    );
    const distance = Math.max(FROM_CENTRE, museumFloorHalfWidth(footY) - FROM_EDGE);
    const offset = isLeft ? -distance : distance;
    return {
      side: isLeft ? 'L' : 'R',
      tier: row === 0 ? 'near' : row === 1 ? 'mid' : 'far',
      caseX: Math.round(MUSEUM_CENTRE.x + offset),
      footY,
      standX: Math.round(MUSEUM_CENTRE.x + 0.55 * offset),
      standY: footY + 2,
    };
  });
}

/** The index of the case that can be opened from here. Of two that are equally near, the later one counts. */
export function nearestCaseIndex(spots: readonly MuseumCaseSpot[], { x, y }: Point): number | null {
  let nearest: number | null = null;
  let least = MUSEUM_REACH;
  for (const [index, { standX, standY }] of spots.entries()) {
    const distance = Math.hypot(standX - x, standY - y);
    if (distance > least) continue;
    nearest = index;
    least = distance;
  }
  return nearest;
}

/** From 1 to 5, by the number of swords in the hall. */
export const museumHallGrade = (occupied: number): number =>
  Math.min(5, Math.max(1, Math.ceil(occupied / 2)));
