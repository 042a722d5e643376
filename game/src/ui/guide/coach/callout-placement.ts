import { type Box, type BubblePlace, calloutCandidates, growBox, type Size } from '../placement.ts';

const TARGET_MARGIN = 8;
const EDGE = 12;
/** Drawn around the callout. */
const FRAME = 6;
const SEARCH_STEP = 20;

type Spot = Pick<BubblePlace, 'left' | 'top'>;

function hidesNothing({ left, top }: Spot, callout: Size, obstacles: readonly Box[]): boolean {
  return !obstacles.some(
    ({ x, y, width, height }) =>
      left - FRAME < x + width &&
      x < left + callout.width + FRAME &&
      top - FRAME < y + height &&
      y < top + callout.height + FRAME,
  );
}

/** The nearest spot to the target where nothing is hidden. It is too far off for a pointer. */
function findFreeSpot(target: Box, callout: Size, view: Size, obstacles: readonly Box[]): BubblePlace | null {
  const spots: (Spot & { distance: number })[] = [];
  for (let top = EDGE; top + callout.height + EDGE <= view.height; top += SEARCH_STEP) {
    for (let left = EDGE; left + callout.width + EDGE <= view.width; left += SEARCH_STEP) {
      const across = left + callout.width / 2 - target.x - target.width / 2;
      const upright = top + callout.height / 2 - target.y - target.height / 2;
      spots.push({ left, top, distance: Math.hypot(across, upright) });
    }
  }
  const free = spots
    .sort((a, b) => a.distance - b.distance)
    .find((spot) => hidesNothing(spot, callout, obstacles));
  return free ? { left: free.left, top: free.top, side: 'over', tip: 0 } : null;
}

/** Beside the first target where it hides nothing, else somewhere free; null in a window that is full. */
export function placeCoachCallout(
  targets: readonly Box[],
  callout: Size,
  view: Size,
  obstacles: readonly Box[],
): BubblePlace | null {
  const beside = targets
    .flatMap((target) => calloutCandidates(growBox(target, TARGET_MARGIN), callout, view))
    .find((place) => hidesNothing(place, callout, obstacles));
  return beside ?? (targets[0] ? findFreeSpot(targets[0], callout, view, obstacles) : null);
}
