import type { Direction } from './direction.ts';
import { type Box, pickNearest, pickStep, pickStepAhead } from './focus-geometry.ts';
import { findInSight, listsAround, seenBox } from './in-sight.ts';

const WAYS_OUT = '.px-btn--ghost, .museum-detail__close';
const MAIN_ACTS = '.px-btn--gold, .px-btn--primary, .px-btn--success';
export const isWayOut = (control: Element): boolean => control.matches(WAYS_OUT);

/** Where a direction leads from the focused element, whose box may be that of what it stands in for. */
export function stepAmong(
  focused: Element,
  from: Box,
  targets: readonly HTMLElement[],
  direction: Direction,
): HTMLElement | undefined {
  if (direction === 'left' || direction === 'right') {
    const inSight = findInSight(targets);
    const boxes = inSight.map(({ box }) => box);
    return inSight[pickStep(from, boxes, direction)]?.target;
  }
  const next = stepUpright(focused, from, targets, direction);
  return next && isWayOut(next) ? (findActBeside(next, from, targets) ?? next) : next;
}

/** Through each list to its end, and only then out of it. */
function stepUpright(
  focused: Element,
  from: Box,
  targets: readonly HTMLElement[],
  direction: Direction,
): HTMLElement | undefined {
  for (const list of listsAround(focused)) {
    const inside = targets.filter((target) => list.contains(target));
    const boxes = inside.map((target) => seenBox(target, listsAround(target, list)));
    const next = inside[pickStepAhead(from, boxes, direction)];
    if (next) return next;
  }
  const inSight = findInSight(targets);
  const boxes = inSight.map(({ box }) => box);
  // Whoever has read on past the focused control leaves from where the list is.
  const list = listsAround(focused).find((around) => seenBox(focused, [around]).height === 0);
  return inSight[pickStepAhead(list?.getBoundingClientRect() ?? from, boxes, direction)]?.target;
}

/** Whoever comes down to a row of buttons means what can be done there, and goes aside to leave. */
function findActBeside(wayOut: Element, from: Box, targets: readonly HTMLElement[]): HTMLElement | undefined {
  const { top, bottom } = wayOut.getBoundingClientRect();
  const acts = targets.filter((target) => {
    const box = target.getBoundingClientRect();
    const isInRow = wayOut.parentElement!.contains(target) && box.top < bottom && top < box.bottom;
    return isInRow && !isWayOut(target) && !target.matches('.px-btn--danger');
  });
  const boxes = acts.map((act) => act.getBoundingClientRect());
  return acts.find((act) => act.matches(MAIN_ACTS)) ?? acts[pickNearest(from, boxes)];
}
