export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}
export type Size = Pick<Box, 'width' | 'height'>;

/** On which side of its target the callout stands; over the window when no side has room. */
export type CalloutSide = 'below' | 'above' | 'left' | 'right' | 'over';

export interface CalloutPosition {
  left: number;
  top: number;
  side: CalloutSide;
}

interface Candidate extends CalloutPosition {
  /** Square pixels of controls that it would hide. */
  covered: number;
}

const TARGET_MARGIN = 8;
const GAP = 14;
const LEAST_EDGE = 8;
const EDGE = 12;
const OVER_BOTTOM = 24;

function overlap(left: number, top: number, { width, height }: Size, box: Box): number {
  const across = Math.min(left + width, box.x + box.width) - Math.max(left, box.x);
  const upright = Math.min(top + height, box.y + box.height) - Math.max(top, box.y);
  return Math.max(0, across) * Math.max(0, upright);
}

/** The sides of a target on which the callout fits into the window. */
export function calloutCandidates(
  target: Box,
  callout: Size,
  view: Size,
  obstacles: readonly Box[],
): Candidate[] {
  const { width, height } = callout;
  const keepIn = (at: number, size: number, room: number) => Math.min(Math.max(EDGE, at), room - size - EDGE);
  const centredLeft = keepIn(target.x + target.width / 2 - width / 2, width, view.width);
  const centredTop = keepIn(target.y + target.height / 2 - height / 2, height, view.height);
  const below = target.y + target.height + GAP;
  const above = target.y - GAP - height;
  const left = target.x - GAP - width;
  const right = target.x + target.width + GAP;
  const sides: (CalloutPosition & { fits: boolean })[] = [
    { side: 'below', left: centredLeft, top: below, fits: below + height < view.height - LEAST_EDGE },
    { side: 'above', left: centredLeft, top: above, fits: above > LEAST_EDGE },
    { side: 'left', left, top: centredTop, fits: left > LEAST_EDGE },
    { side: 'right', left: right, top: centredTop, fits: right + width < view.width - LEAST_EDGE },
  ];
  return sides
    .filter(({ fits }) => fits)
    .map(({ fits: _, ...place }) => ({
      ...place,
      covered: obstacles.reduce((sum, box) => sum + overlap(place.left, place.top, callout, box), 0),
    }));
}

/** Beside the first target where nothing is hidden, else where the least is. */
export function placeCallout(
  targets: readonly Box[],
  callout: Size,
  view: Size,
  obstacles: readonly Box[],
): CalloutPosition {
  let best: Candidate | null = null;
  for (const { x, y, width, height } of targets) {
    const grown = {
      x: x - TARGET_MARGIN,
      y: y - TARGET_MARGIN,
      width: width + 2 * TARGET_MARGIN,
      height: height + 2 * TARGET_MARGIN,
    };
    for (const candidate of calloutCandidates(grown, callout, view, obstacles)) {
      if (!best || candidate.covered < best.covered) best = candidate;
      if (best.covered === 0) return positionOf(best);
    }
  }
  if (best) return positionOf(best);
  return {
    side: 'over',
    left: Math.max(EDGE, view.width / 2 - callout.width / 2),
    top: Math.max(EDGE, view.height - callout.height - OVER_BOTTOM),
  };
}

const positionOf = ({ left, top, side }: Candidate): CalloutPosition => ({ left, top, side });
