/*
 * Keeps a callout's place in React state: the effect hands watchPlace a measuring function and the
 * state setter, and passes on what watchPlace returns as its cleanup.
 */
import { type RefObject, useEffect, useState } from 'react';
import type { CoachTarget } from '../../markers.ts';
import type { BubblePlace } from '../placement.ts';
import { COACH_OBSTACLE_SELECTOR, findCoachTargetsInOverlay } from '../targets.ts';
import { watchPlace } from '../watch-place.ts';
import { placeCallout } from './callout-placement.ts';

/** Follows the control that the step leads to; nothing while it is not on screen. */
export function useCalloutPosition(
  targets: readonly CoachTarget[],
  callout: RefObject<HTMLElement | null>,
): BubblePlace | null {
  const [place, setPlace] = useState<BubblePlace | null>(null);
  // A new array with the same names gives the same string, so a re-render does not restart the
  // watch.
  const names = targets.join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the names stand for the targets
  useEffect(() => watchPlace(() => measure(targets, callout.current), setPlace), [names, callout]);
  return place;
}

function measure(targets: readonly CoachTarget[], callout: HTMLElement | null): BubblePlace | null {
  const found = findCoachTargetsInOverlay(targets);
  // Without both a mounted callout and a target that was found there is no place.
  if (!callout || found.length === 0) return null;
  // Elements with no width or no height cover nothing and are dropped.
  const obstacles = [...document.querySelectorAll(COACH_OBSTACLE_SELECTOR)]
    .map((element) => element.getBoundingClientRect())
    .filter(({ width, height }) => width > 0 && height > 0);
  return placeCallout(
    found.map((element) => element.getBoundingClientRect()),
    { width: callout.offsetWidth, height: callout.offsetHeight },
    { width: window.innerWidth, height: window.innerHeight },
    obstacles,
  );
}
