import {
  type Box,
  type BubblePlace,
  commonBox,
  growBox,
  placeOver,
  placesBeside,
  type Size,
} from '../placement.ts';

const TARGET_MARGIN = 8;

function hiddenArea({ left: x, top: y }: BubblePlace, callout: Size, box: Box): number {
  const { width, height } = commonBox({ x, y, ...callout }, box);
  return width * height;
}

/** Beside the first target where it hides no control, else where it hides the least. */
export function placeCallout(
  targets: readonly Box[],
  callout: Size,
  view: Size,
  obstacles: readonly Box[],
): BubblePlace {
  let best: BubblePlace | undefined;
  let leastHidden = Number.POSITIVE_INFINITY;
  for (const target of targets) {
    for (const place of placesBeside(growBox(target, TARGET_MARGIN), callout, view)) {
      const hidden = obstacles.reduce((sum, box) => sum + hiddenArea(place, callout, box), 0);
      if (hidden === 0) return place;
      if (hidden < leastHidden) {
        best = place;
        leastHidden = hidden;
      }
    }
  }
  return best ?? placeOver(callout, view);
}
