import { clamp } from '../../core/rules/numbers.ts';
import { canScroll } from '../kit/more-below.ts';
import type { Box } from './focus-geometry.ts';

type KnownLists = Map<Element, readonly Element[]>;

/** Whatever scrolls around an element, from the inside out. Neighbours share what is known. */
export function listsAround(element: Element, known: KnownLists = new Map()): readonly Element[] {
  const part = element.parentElement;
  if (!part || part === document.body) return [];
  let lists = known.get(part);
  if (!lists) {
    const further = listsAround(part, known);
    lists = canScroll(part) ? [part, ...further] : further;
    known.set(part, lists);
  }
  return lists;
}

/** What the edges of a list leave of a box. Beyond them it lies on the nearest edge, without a size. */
export function cutAt(box: Box, list: Element): Box {
  const edges = list.getBoundingClientRect();
  const x = clamp(box.x, edges.left, edges.right);
  const y = clamp(box.y, edges.top, edges.bottom);
  return {
    x,
    y,
    width: clamp(box.x + box.width, edges.left, edges.right) - x,
    height: clamp(box.y + box.height, edges.top, edges.bottom) - y,
  };
}

/**
 * A bar that stays at the top of its list while that scrolls lies over what stands far below it. This is where it, or
 * something in it, would be without that: before all the rest.
 */
export function letScroll({ x, y, width, height }: Box, bar: Element): Box {
  const { position, top } = getComputedStyle(bar);
  const [list] = position === 'sticky' && top !== 'auto' ? listsAround(bar) : [];
  return { x, y: y - (list?.scrollTop ?? 0), width, height };
}

/** Where an element is seen past the lists around it. */
const seenBox = (element: Element, lists: readonly Element[]): Box =>
  lists.reduce(cutAt, element.getBoundingClientRect());

export interface Sight<Target> {
  target: Target;
  box: Box;
}

/**
 * What can be gone to from a place: everything in the lists around it. Of other lists what is in sight, or all where
 * nothing is.
 */
export function findInSight<Target extends Element>(
  place: Element,
  targets: readonly Target[],
): Sight<Target>[] {
  const known: KnownLists = new Map();
  const all = targets.map((target) => {
    const lists = listsAround(target, known).filter((list) => !list.contains(place));
    const box = seenBox(target, lists);
    return { target, box, lists, isSeen: box.width > 0 && box.height > 0 };
  });
  const showing = new Set(all.filter(({ isSeen }) => isSeen).flatMap(({ lists }) => lists));
  return all.filter(({ isSeen, lists }) => isSeen || !lists.some((list) => showing.has(list)));
}
