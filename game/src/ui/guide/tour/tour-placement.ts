import { type Box, type CalloutPosition, calloutCandidates, type Size } from '../coach/callout-placement.ts';

const SIDES = ['below', 'above', 'right', 'left'] as const;
const EDGE = 12;
const OVER_BOTTOM = 24;

/** The veil covers everything around, so only the room counts, not what the bubble hides. */
export function placeTourBubble(hole: Box, bubble: Size, view: Size): CalloutPosition {
  const places = calloutCandidates(hole, bubble, view, []);
  for (const side of SIDES) {
    const place = places.find((candidate) => candidate.side === side);
    if (place) return { left: place.left, top: place.top, side };
  }
  return {
    side: 'over',
    left: Math.max(EDGE, view.width / 2 - bubble.width / 2),
    top: Math.max(EDGE, view.height - bubble.height - OVER_BOTTOM),
  };
}
