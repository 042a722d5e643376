export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}
export type Size = Pick<Box, 'width' | 'height'>;

/** On which side of its target a bubble stands; over everything when no side has room. */
export type Side = 'below' | 'above' | 'left' | 'right' | 'over';

export interface BubblePlace {
  left: number;
  top: number;
  side: Side;
  /** Where along its edge the pointer sits, in px. */
  tip: number;
}

const GAP = 14;
const LEAST_EDGE = 8;
const EDGE = 12;
const OVER_BOTTOM = 24;
/** Keeps the pointer off the corners. */
const TIP_INSET = 20;

const between = (value: number, least: number, most: number): number =>
  Math.min(Math.max(least, value), most);

export function growBox({ x, y, width, height }: Box, by: number): Box {
  return { x: x - by, y: y - by, width: width + 2 * by, height: height + 2 * by };
}

export function commonBox(a: Box, b: Box): Box {
  const x = Math.max(a.x, b.x);
  const y = Math.max(a.y, b.y);
  return {
    x,
    y,
    width: Math.max(0, Math.min(a.x + a.width, b.x + b.width) - x),
    height: Math.max(0, Math.min(a.y + a.height, b.y + b.height) - y),
  };
}

/** The sides of a target on which a bubble fits into the window: below and above, then left and right. */
export function calloutCandidates(target: Box, bubble: Size, view: Size): BubblePlace[] {
  const { width, height } = bubble;
  const middle = { x: target.x + target.width / 2, y: target.y + target.height / 2 };
  const across = between(middle.x - width / 2, EDGE, view.width - width - EDGE);
  const upright = between(middle.y - height / 2, EDGE, view.height - height - EDGE);
  const tipAcross = between(middle.x - across, TIP_INSET, width - TIP_INSET);
  const tipUpright = between(middle.y - upright, TIP_INSET, height - TIP_INSET);
  const below = target.y + target.height + GAP;
  const above = target.y - GAP - height;
  const left = target.x - GAP - width;
  const right = target.x + target.width + GAP;

  const places: BubblePlace[] = [];
  if (below + height < view.height - LEAST_EDGE) {
    places.push({ side: 'below', left: across, top: below, tip: tipAcross });
  }
  if (above > LEAST_EDGE) places.push({ side: 'above', left: across, top: above, tip: tipAcross });
  if (left > LEAST_EDGE) places.push({ side: 'left', left, top: upright, tip: tipUpright });
  if (right + width < view.width - LEAST_EDGE) {
    places.push({ side: 'right', left: right, top: upright, tip: tipUpright });
  }
  return places;
}

/** In the middle of the lower edge, for a target that fills the window. */
export const placeOver = ({ width, height }: Size, view: Size): BubblePlace => ({
  side: 'over',
  left: Math.max(EDGE, view.width / 2 - width / 2),
  top: Math.max(EDGE, view.height - height - OVER_BOTTOM),
  tip: 0,
});
