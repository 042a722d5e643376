import {
  type Box,
  type BubblePlace,
  calloutCandidates,
  growBox,
  placeOver,
  type Size,
} from '../placement.ts';

const TARGET_MARGIN = 8;

/** How much of them the callout would hide, in square px. */
function hiddenArea({ left, top }: BubblePlace, callout: Size, obstacles: readonly Box[]): number {
  const areas = obstacles.map(({ x, y, width, height }) => {
    const across = Math.min(left + callout.width, x + width) - Math.max(left, x);
    const upright = Math.min(top + callout.height, y + height) - Math.max(top, y);
    return Math.max(0, across) * Math.max(0, upright);
  });
  return areas.reduce((sum, area) => sum + area, 0);
}

/** Beside one of the targets, where it hides least. The first of them counts most. */
export function placeCoachCallout(
  targets: readonly Box[],
  callout: Size,
  view: Size,
  obstacles: readonly Box[],
): BubblePlace {
  let best = placeOver(callout, view);
  let least = Number.POSITIVE_INFINITY;
  for (const target of targets) {
    for (const place of calloutCandidates(growBox(target, TARGET_MARGIN), callout, view)) {
      const area = hiddenArea(place, callout, obstacles);
      if (area < least) [best, least] = [place, area];
    }
  }
  return best;
}
