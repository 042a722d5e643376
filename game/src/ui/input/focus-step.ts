import { CARD_SELECTOR, COMPANION_SELECTOR, DETAILED_ATTRIBUTE, TAB_SELECTOR } from '../markers.ts';
import type { Direction } from './direction.ts';
import {
  type Box,
  type Picker,
  pickInLine,
  pickNearest,
  pickNextRow,
  pickPast,
  pickStep,
} from './focus-geometry.ts';
import { findInSight, listsAround, type Sight, seenBox } from './in-sight.ts';
import { isTextToScroll } from './layers.ts';

const WAYS_OUT = '.px-btn--ghost, .museum-detail__close';
const TABS = '[role="tablist"]';
const ROWS = `[${DETAILED_ATTRIBUTE}]`;
/** What stands over, under and beside the content. */
const BARS = `${TABS}, .overlay__head, .overlay__tabs, .overlay__footer, .story__bar, .resource-hud, .day-bar, ${COMPANION_SELECTOR}`;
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
  const card = document.querySelector<HTMLElement>(CARD_SELECTOR);
  if (!card) return stepInSight(focused, from, targets, direction);
  const onCard = targets.filter((target) => card.contains(target));
  const around = targets.filter((target) => !card.contains(target) && !liesUnder(target, card));
  if (card.contains(focused)) {
    return (
      stepInSight(focused, from, onCard, direction) ??
      stepInSight(card, edgeOf(card, from, direction), around, direction)
    );
  }
  // It is gone to as a whole, wherever its buttons stand.
  const next = stepInSight(focused, from, onCard.length > 0 ? [...around, card] : around, direction);
  return next === card
    ? (onCard.find((act) => act.matches(MAIN_ACTS)) ?? onCard.find((act) => !isWayOut(act)) ?? onCard[0])
    : next;
}

/** Where somebody who goes straight on from a box inside leaves the card. */
function edgeOf(card: Element, { x, y, width, height }: Box, direction: Direction): Box {
  const edge = card.getBoundingClientRect();
  return direction === 'left' || direction === 'right'
    ? { x: edge[direction], width: 0, y, height }
    : { y: direction === 'up' ? edge.top : edge.bottom, height: 0, x, width };
}

/** So far that its frame would hardly show. */
function liesUnder(target: Element, card: Element): boolean {
  const { x, y, width, height } = target.getBoundingClientRect();
  const over = card.getBoundingClientRect();
  const isOver = (at: number, from: number, to: number) => from <= at && at <= to;
  return isOver(x + width / 2, over.left, over.right) && isOver(y + height / 2, over.top, over.bottom);
}

function stepInSight(
  focused: Element,
  from: Box,
  targets: readonly HTMLElement[],
  direction: Direction,
): HTMLElement | undefined {
  if (direction === 'left' || direction === 'right') {
    return enterAtChosen(stepAside(focused, from, targets, direction), focused, `${TABS}, ${ROWS}`);
  }
  const companion = focused.closest(COMPANION_SELECTOR);
  const next = companion
    ? stepOutOf(companion, focused, from, targets, direction)
    : stepUpright(focused, from, targets, direction);
  return next && isWayOut(next)
    ? (findActBeside(next, focused, from, targets) ?? next)
    : enterAtChosen(next, focused, TABS);
}

/** Whoever comes to a row of tabs starts at the open one, and whoever comes back from the details at their row. */
function enterAtChosen(
  next: HTMLElement | undefined,
  focused: Element,
  groups: string,
): HTMLElement | undefined {
  const group = next?.closest(groups);
  if (!group || group.contains(focused)) return next;
  return group.querySelector<HTMLElement>('[aria-selected="true"], [aria-pressed="true"]') ?? next;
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

/** What the first of these ways finds. */
function pickFirst(
  from: Box,
  direction: Direction,
  ways: readonly (readonly [pick: Picker, among: readonly Sight<HTMLElement>[]])[],
): HTMLElement | undefined {
  for (const [pick, among] of ways) {
    const boxes = among.map(({ box }) => box);
    const next = among[pick(from, boxes, direction)];
    if (next) return next.target;
  }
}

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
  const isBesideUs = (target: Element) => target.parentElement!.contains(focused);
  const staying = acts.filter(({ target }) => !isWayOut(target) || isBesideUs(target));
  return pickFirst(from, direction, [
    [pickInLine, staying],
    [pickStep, staying.filter(({ target }) => panel?.contains(target))],
    [pickStep, staying],
    [pickInLine, acts],
    [pickPast, near],
    [pickInLine, all],
  ]);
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
  // What stands beside a list of rows is about one of them: to the side, not below the last.
  if (focused.closest(ROWS)) return pickFirst(start, direction, [[pickInLine, inSight]]);
  const bar = focused.closest(BARS);
  const panel = focused.closest(PANEL);
  const beside = inSight.filter(({ target }) => target.closest(BARS) === bar);
  const near = beside.filter(({ target }) => panel?.contains(target));
  const acts = beside.filter(({ target }) => !target.matches(EXPLAINS) && !isTextToScroll(target));
  const isTab = focused.matches(TAB_SELECTOR);
  return pickFirst(start, direction, [
    [pickNextRow, near],
    [pickPast, near],
    // From a bar straight on, not to what happens to be higher beside it; else to what it belongs to.
    [pickInLine, bar ? inSight : []],
    [pickStep, bar ? inSight.filter(({ target }) => bar.parentElement!.contains(target)) : []],
    [pickStep, inSight],
    // Whatever a tab shows belongs to it, and whoever comes up to the tabs may have come from anywhere.
    [pickPast, isTab ? inSight : acts],
  ]);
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
