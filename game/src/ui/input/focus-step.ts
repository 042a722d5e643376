import { COMPANION_SELECTOR } from '../markers.ts';
import type { Direction } from './direction.ts';
import { type Box, type Picker, pickInLine, pickNearest, pickPast, pickStep } from './focus-geometry.ts';
import { findInSight, listsAround, type Sight, seenBox } from './in-sight.ts';
import { isTextToScroll } from './layers.ts';

const WAYS_OUT = '.px-btn--ghost, .museum-detail__close';
/** What stands over, under and beside the content. */
const BARS = `.overlay__head, .overlay__tabs, .overlay__footer, .story__bar, .resource-hud, .day-bar, ${COMPANION_SELECTOR}`;
const EXPLAINS = '.term, summary, .link';
const PANEL = '.px-panel, .dialog';
const MAIN_ACTS = '.px-btn--gold, .px-btn--primary, .px-btn--success';
export const isWayOut = (control: Element): boolean => control.matches(WAYS_OUT);

/** Where a direction leads from the focused element, whose box may be that of what it stands in for. */
export function stepAmong(
  focused: Element,
  from: Box,
  targets: readonly HTMLElement[],
  direction: Direction,
): HTMLElement | undefined {
  if (direction === 'left' || direction === 'right') return stepAside(focused, from, targets, direction);
  const companion = focused.closest(COMPANION_SELECTOR);
  const next = companion
    ? stepOutOf(companion, focused, from, targets, direction)
    : stepUpright(focused, from, targets, direction);
  return next && isWayOut(next) ? (findActBeside(next, focused, from, targets) ?? next) : next;
}

/** It grows while it has the focus: the way on starts at its edge, not at a control that now lies over others. */
function stepOutOf(
  companion: Element,
  focused: Element,
  from: Box,
  targets: readonly HTMLElement[],
  direction: Direction,
): HTMLElement | undefined {
  const inside = targets.filter((target) => companion.contains(target));
  const outside = targets.filter((target) => !companion.contains(target));
  return (
    stepUpright(focused, from, inside, direction) ??
    stepUpright(companion, companion.getBoundingClientRect(), outside, direction)
  );
}

const pickSeen = (
  pick: Picker,
  from: Box,
  sights: readonly Sight<HTMLElement>[],
  direction: Direction,
): HTMLElement | undefined =>
  sights[
    pick(
      from,
      sights.map(({ box }) => box),
      direction,
    )
  ]?.target;

/** Along the row first, then to what lies ahead in the content; a bar above or below is no way to the side. */
function stepAside(
  focused: Element,
  from: Box,
  targets: readonly HTMLElement[],
  direction: Direction,
): HTMLElement | undefined {
  const bar = focused.closest(BARS);
  const all = findInSight(targets);
  const near = all.filter(({ target }) => target.closest(BARS) === bar);
  // Whoever goes over to another part means to press something there, not to read.
  const panel = focused.closest(PANEL);
  const acts = near.filter(
    ({ target }) => panel?.contains(target) || !(target.matches(EXPLAINS) || isTextToScroll(target)),
  );
  const next =
    pickSeen(pickInLine, from, acts, direction) ??
    pickSeen(pickStep, from, acts, direction) ??
    pickSeen(pickPast, from, near, direction);
  if (!next) return pickSeen(pickInLine, from, all, direction);
  const isNewRow = !next.parentElement!.contains(focused);
  return isNewRow && isWayOut(next) ? (findActBeside(next, focused, from, targets) ?? next) : next;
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
    const next = inside[pickStep(from, boxes, direction)] ?? inside[pickPast(from, boxes, direction)];
    if (next) return next;
  }
  const inSight = findInSight(targets);
  // Whoever has read on past the focused control leaves from where the list is.
  const list = listsAround(focused).find((around) => seenBox(focused, [around]).height === 0);
  const start = list?.getBoundingClientRect() ?? from;
  const bar = focused.closest(BARS);
  const panel = focused.closest(PANEL);
  const near = inSight.filter(({ target }) => panel?.contains(target) && target.closest(BARS) === bar);
  return (
    pickSeen(pickStep, start, near, direction) ??
    pickSeen(pickPast, start, near, direction) ??
    (bar && pickSeen(pickInLine, start, inSight, direction)) ??
    pickSeen(pickStep, start, inSight, direction)
  );
}

/** Whoever comes to a row of buttons, or to a card, means what can be done there, and goes on to leave. */
function findActBeside(
  wayOut: Element,
  focused: Element,
  from: Box,
  targets: readonly HTMLElement[],
): HTMLElement | undefined {
  const { top, bottom } = wayOut.getBoundingClientRect();
  const card = wayOut.closest(PANEL);
  const acts = targets.filter((target) => {
    const box = target.getBoundingClientRect();
    const isInRow = wayOut.parentElement!.contains(target) && box.top < bottom && top < box.bottom;
    const isOnCard = card && !card.contains(focused) && card.contains(target);
    return (isInRow || isOnCard) && !isWayOut(target) && !target.matches('.px-btn--danger');
  });
  const boxes = acts.map((act) => act.getBoundingClientRect());
  return acts.find((act) => act.matches(MAIN_ACTS)) ?? acts[pickNearest(from, boxes)];
}
