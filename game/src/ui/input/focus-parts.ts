import { canScroll } from '../kit/more-below.ts';
import { type Direction, isSideways } from './direction.ts';
import { type Box, pickPlace } from './focus-geometry.ts';
import { cutAt, letScroll, type Sight } from './in-sight.ts';

/*
 * A page is made of parts within parts: a window, its columns, a list, a row. Whoever goes on in a direction stays in
 * the smallest part that holds something there, and enters the next one at the edge that he meets.
 */

/** Frames and tabs overlap their neighbours by so much. */
const OVERLAP_PX = 6;
/** Rows that merely touch do not stand beside each other. */
const SAME_EDGE_PX = 2;
/** Nobody who goes up or down means what lies so far aside, as long as there is anything else. */
const FAR_ASIDE_PX = 480;

interface Part {
  element: Element;
  /** What it covers of the page, with or without controls. */
  frame: Box;
  /** Where its controls are. */
  box: Box;
  sights: readonly Sight<HTMLElement>[];
}

/** One side of a box along or across the direction, turned so that going on always means more. */
interface Stretch {
  start: number;
  end: number;
}

function stretchAlong({ x, y, width, height }: Box, direction: Direction): Stretch {
  const [start, end] = isSideways(direction) ? [x, x + width] : [y, y + height];
  return direction === 'right' || direction === 'down' ? { start, end } : { start: -end, end: -start };
}

const stretchAcross = ({ x, y, width, height }: Box, direction: Direction): Stretch =>
  isSideways(direction) ? { start: y, end: y + height } : { start: x, end: x + width };

const gapBetween = (one: Stretch, other: Stretch): number =>
  Math.max(0, other.start - one.end, one.start - other.end);

const isBeside = (one: Stretch, other: Stretch): boolean =>
  Math.min(one.end, other.end) - Math.max(one.start, other.start) > SAME_EDGE_PX;

const isBehind = (one: Stretch, other: Stretch): boolean =>
  other.start >= one.end - Math.min(OVERLAP_PX, (one.end - one.start) / 2) && other.end > one.end;

const middleOf = ({ start, end }: Stretch): number => (start + end) / 2;

function boxAround(boxes: readonly Box[]): Box {
  const x = Math.min(...boxes.map((box) => box.x));
  const y = Math.min(...boxes.map((box) => box.y));
  return {
    x,
    y,
    width: Math.max(...boxes.map((box) => box.x + box.width)) - x,
    height: Math.max(...boxes.map((box) => box.y + box.height)) - y,
  };
}

/** The children of an element that hold any of these controls. */
function partsOf(around: Element, sights: readonly Sight<HTMLElement>[]): Part[] {
  const held = new Map<Element, Sight<HTMLElement>[]>();
  for (const sight of sights) {
    let child: Element = sight.target;
    while (child.parentElement && child.parentElement !== around) child = child.parentElement;
    const beside = held.get(child);
    if (beside) beside.push(sight);
    else held.set(child, [sight]);
  }
  return [...held].map(([child, inside]) => {
    const box = boxAround(inside.map((sight) => sight.box));
    const isControl = child === inside[0]!.target;
    return {
      element: child,
      frame: isControl ? box : frameOf(child, box),
      box: isControl ? box : letScroll(box, child),
      sights: inside,
    };
  });
}

/** An element may have no box of its own. */
function frameOf(element: Element, content: Box): Box {
  const frame = element.getBoundingClientRect();
  return letScroll(frame.width > 0 && frame.height > 0 ? frame : content, element);
}

/** Upwards and downwards into any row; sideways only within the own one. */
function liesAhead(left: Box, from: Box, part: Part, direction: Direction): boolean {
  if (!isBehind(stretchAlong(from, direction), stretchAlong(part.box, direction))) return false;
  return isSideways(direction)
    ? isBeside(stretchAcross(left, direction), stretchAcross(part.frame, direction))
    : isBehind(stretchAlong(left, direction), stretchAlong(part.frame, direction));
}

/** Of the first row or column on the way, what lies closest. */
function pickMet(from: Box, ahead: readonly Part[], direction: Direction): Part {
  const along = (part: Part) => stretchAlong(part.box, direction);
  const across = (part: Part) => stretchAcross(part.box, direction);
  const near = ahead.filter(
    (part) => gapBetween(stretchAcross(from, direction), across(part)) < FAR_ASIDE_PX,
  );
  const parts = near.length > 0 ? near : ahead;
  const nearest = parts.reduce((best, part) => (along(part).start < along(best).start ? part : best));
  const end = along(nearest).end - OVERLAP_PX;
  const way = stretchAcross(from, direction);
  const rank = (part: Part) => [
    gapBetween(way, across(part)),
    along(part).start,
    Math.abs(middleOf(across(part)) - middleOf(way)),
  ];
  return parts
    .filter((part) => part === nearest || along(part).start < end)
    .reduce((best, part) => (isLess(rank(part), rank(best)) ? part : best));
}

function isLess(one: readonly number[], other: readonly number[]): boolean {
  const at = one.findIndex((value, index) => Math.abs(value - other[index]!) > 1);
  return at !== -1 && one[at]! < other[at]!;
}

function enter(from: Box, parts: readonly Part[], direction: Direction): HTMLElement {
  const { element, sights } = pickMet(from, parts, direction);
  return sights.length === 1 ? sights[0]!.target : enter(from, partsOf(element, sights), direction);
}

/** In a scene things stand where they belong, not in rows. */
const isPlacedFreely = (part: Element): boolean => getComputedStyle(part).position === 'absolute';

/** From the inside out: what the first part around the focus holds in that direction. */
export function stepThroughParts(
  focused: Element,
  from: Box,
  sights: readonly Sight<HTMLElement>[],
  direction: Direction,
): HTMLElement | undefined {
  let left = { element: focused, frame: from };
  let start = from;
  // What stands in for a lost control may hold others.
  for (let around: Element | null = focused; around; around = around.parentElement) {
    const { element, frame } = left;
    const others = sights.filter(
      ({ target }) => around!.contains(target) && (around === focused || !element.contains(target)),
    );
    if (around !== focused && isPlacedFreely(element)) {
      const boxes = others.map(({ box }) => box);
      // Of a row of buttons its end may lie too far aside, but not the whole row.
      const next = others[pickPlace(start, boxes, direction)] ?? others[pickPlace(frame, boxes, direction)];
      if (next) return next.target;
    }
    const ahead = partsOf(around, others).filter((part) => liesAhead(frame, start, part, direction));
    if (ahead.length > 0) return enter(start, ahead, direction);
    left = { element: around, frame: around === focused ? from : frameOf(around, frame) };
    start = canScroll(around) ? cutAt(start, around) : letScroll(start, around);
  }
}
