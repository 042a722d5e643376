import { type Box, type BubblePlace, placeOver, placesBeside, type Size } from '../placement.ts';

const SIDES = ['below', 'above', 'right', 'left'] as const;

/** The veil covers everything around, so only the room counts, not what the bubble hides. */
export function placeTourBubble(hole: Box, bubble: Size, view: Size): BubblePlace {
  const places = placesBeside(hole, bubble, view);
  const [first] = SIDES.flatMap((side) => places.find((place) => place.side === side) ?? []);
  return first ?? placeOver(bubble, view);
}
