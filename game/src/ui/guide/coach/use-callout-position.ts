import { type RefObject, useEffect, useState } from 'react';
import type { CoachTarget } from '../../markers.ts';
import { COACH_OBSTACLE_SELECTOR, findCoachTargetsInOverlay } from '../targets.ts';
import { type CalloutPosition, placeCallout } from './callout-placement.ts';

const isSame = (a: CalloutPosition | null, b: CalloutPosition | null): boolean =>
  a === b || (a !== null && b !== null && a.left === b.left && a.top === b.top && a.side === b.side);

/** Follows the control that the step leads to; nothing while it is not on screen. */
export function useCalloutPosition(
  targets: readonly CoachTarget[],
  callout: RefObject<HTMLElement | null>,
): CalloutPosition | null {
  const [position, setPosition] = useState<CalloutPosition | null>(null);
  const names = targets.join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the names stand for the targets
  useEffect(() => {
    let frame = requestAnimationFrame(follow);
    function follow() {
      const place = measure(targets, callout.current);
      setPosition((before) => (isSame(before, place) ? before : place));
      frame = requestAnimationFrame(follow);
    }
    return () => cancelAnimationFrame(frame);
  }, [names, callout]);
  return position;
}

function measure(targets: readonly CoachTarget[], callout: HTMLElement | null): CalloutPosition | null {
  const found = findCoachTargetsInOverlay(targets);
  if (!callout || found.length === 0) return null;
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
