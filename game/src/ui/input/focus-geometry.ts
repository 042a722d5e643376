import { type Direction, isSideways } from './direction.ts';

export type Box = Pick<DOMRectReadOnly, 'x' | 'y' | 'width' | 'height'>;

/** What is hardly further on lies in the same row or column. */
const SAME_LINE_PX = 2;
const SIDEWAYS_WEIGHT = 2.5;
/** Decides only between controls that both lie straight ahead. */
const OFF_CENTRE_WEIGHT = 0.1;
/** In a scene large things reach far to the side: there their middle counts. */
const PLACE_WEIGHT = 1;
/** Steeper than this, a target lies beside rather than ahead. Controls stand in columns more often than in rows. */
const STEEPEST = { upright: 1.6, sideways: 1 } as const;

const offsetBetween = (from: Box, to: Box) => ({
  dx: to.x + to.width / 2 - (from.x + from.width / 2),
  dy: to.y + to.height / 2 - (from.y + from.height / 2),
});

/** How far apart two stretches of a line are: nothing where they overlap, so that a wide control is never passed over. */
const gapBetween = (from: number, size: number, to: number, otherSize: number): number =>
  Math.max(0, to - (from + size), from - (to + otherSize));

interface Step {
  ahead: number;
  /** How far the middles lie aside. */
  aside: number;
  /** How far out of the row or column. */
  gap: number;
  /** Past the edge, not only past the middle. */
  isPast: boolean;
  isSteep: boolean;
}

/** Null when the box does not lie in that direction. */
function measureStep(from: Box, to: Box, direction: Direction): Step | null {
  const { dx, dy } = offsetBetween(from, to);
  const along = isSideways(direction) ? dx : dy;
  const ahead = direction === 'left' || direction === 'up' ? -along : along;
  if (ahead <= SAME_LINE_PX) return null;
  const across = gapBetween(from.x, from.width, to.x, to.width);
  const upright = gapBetween(from.y, from.height, to.y, to.height);
  const [gap, space] = isSideways(direction) ? [upright, across] : [across, upright];
  return {
    ahead,
    aside: Math.abs(isSideways(direction) ? dy : dx),
    gap,
    isPast: space > 0,
    isSteep: gap > (isSideways(direction) ? STEEPEST.sideways : STEEPEST.upright) * ahead,
  };
}

/** Finds the index of the box to go to, the earlier one of equals; -1 when there is none in that direction. */
export type Picker = (from: Box, boxes: readonly Box[], direction: Direction) => number;

const pickWhere =
  (isMeant: (step: Step) => boolean, weight = OFF_CENTRE_WEIGHT): Picker =>
  (from, boxes, direction) =>
    indexOfLeast(
      boxes.map((box) => {
        const step = measureStep(from, box, direction);
        return step && isMeant(step) ? step.ahead + SIDEWAYS_WEIGHT * step.gap + weight * step.aside : null;
      }),
    );

const liesAhead = ({ gap, isPast, isSteep }: Step): boolean => gap === 0 || (isPast && !isSteep);

/** What lies ahead rather than beside. */
export const pickStep = pickWhere(liesAhead);
/** As a step, among things that stand where they belong. */
export const pickPlace = pickWhere(liesAhead, PLACE_WEIGHT);
/** Within the row or the column. */
export const pickInLine = pickWhere(({ gap }) => gap === 0);
/** However far aside. */
export const pickPast = pickWhere(({ isPast }) => isPast);

export const pickNearest = (from: Box, boxes: readonly Box[]): number =>
  indexOfLeast(
    boxes.map((box) => {
      const { dx, dy } = offsetBetween(from, box);
      return Math.hypot(dx, dy);
    }),
  );

function indexOfLeast(scores: readonly (number | null)[]): number {
  let best = -1;
  for (const [index, score] of scores.entries()) {
    if (score !== null && (best === -1 || score < scores[best]!)) best = index;
  }
  return best;
}
