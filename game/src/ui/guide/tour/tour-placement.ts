import { type Box, type BubblePlace, calloutCandidates, placeOver, type Size } from '../placement.ts';

const SIDES = ['below', 'above', 'right', 'left'] as const;

/** The veil covers everything around, so only the room counts, not what the bubble hides. */
export function placeTourBubble(hole: Box, bubble: Size, view: Size): BubblePlace {
  const places = calloutCandidates(hole, bubble, view);
  const [first] = SIDES.flatMap((side) => places.find((place) => place.side === side) ?? []);
  return first ?? placeOver(bubble, view);
}
