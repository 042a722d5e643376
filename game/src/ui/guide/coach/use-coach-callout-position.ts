/*
 * Keeps the place of the coach's callout in React state. The effect gives watchPlace two
 * functions: one reads boxes and sizes from the page, the other turns that reading into a place
 * with placeCoachCallout. When there was nothing to read, the place becomes null.
 */
import { type RefObject, useEffect, useState } from 'react';
import type { CoachTarget } from '../../markers.ts';
import type { Box, BubblePlace, Size } from '../placement.ts';
import { COACH_OBSTACLE_SELECTOR, findCoachTargetsInOverlay } from '../targets.ts';
import { watchPlace } from '../watch-place.ts';
import { placeCoachCallout } from './callout-placement.ts';

/** Follows the control that the step leads to; nothing while that is not on screen. */
export function useCoachCalloutPosition(
  targets: readonly CoachTarget[],
  callout: RefObject<HTMLElement | null>,
): BubblePlace | null {
  const [place, setPlace] = useState<BubblePlace | null>(null);
  // Equal names join to an equal string, so a fresh targets array from each render does not
  // restart the watch.
  const names = targets.join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the names stand for the targets
  useEffect(
    () =>
      watchPlace(
        () => callout.current && measure(targets, callout.current),
        (seen) => setPlace(seen && placeCoachCallout(seen.targets, seen.callout, seen.view, seen.obstacles)),
      ),
    [names, callout],
  );
  return place;
}

interface Surroundings {
  targets: Box[];
  callout: Size;
  view: Size;
  obstacles: Box[];
}

function measure(targets: readonly CoachTarget[], callout: HTMLElement): Surroundings | null {
  const found = findCoachTargetsInOverlay(targets);
  if (found.length === 0) return null;
  // Measured from the window's edge, so it fits view; an obstacle with no size hides no area and
  // need not be filtered out.
  const boxOf = (element: Element): Box => element.getBoundingClientRect();
  return {
    targets: found.map(boxOf),
    callout: { width: callout.offsetWidth, height: callout.offsetHeight },
    view: { width: window.innerWidth, height: window.innerHeight },
    obstacles: [...document.querySelectorAll(COACH_OBSTACLE_SELECTOR)].map(boxOf),
  };
}
