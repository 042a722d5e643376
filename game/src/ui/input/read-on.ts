import { canScrollAside } from '../kit/more-below.ts';
import { type Direction, isSideways } from './direction.ts';
import { listsAround } from './in-sight.ts';
import { topLayer } from './layers.ts';

/** How far one press of a direction moves a text. */
const TEXT_STEP_PX = 72;
/** Below the last control of a list there is always some air. */
const AIR_PX = 40;

/** Whether there was anything left to scroll. */
export function scrollStep(text: Element, direction: Direction): boolean {
  const before = text.scrollTop;
  text.scrollTop += direction === 'up' ? -TEXT_STEP_PX : TEXT_STEP_PX;
  return text.scrollTop !== before;
}

/** A whole width at once, as a page is turned. */
export function turnAside(wide: Element, direction: Direction): boolean {
  if (!canScrollAside(wide)) return false;
  const before = wide.scrollLeft;
  wide.scrollLeft += direction === 'left' ? -wide.clientWidth : wide.clientWidth;
  return wide.scrollLeft !== before;
}

/**
 * What stands behind the last control of a list, or before its first, is scrolled through before the focus leaves the
 * list: nothing in it could take the focus.
 */
export function readOn(focused: Element, next: Element | undefined, direction: Direction): boolean {
  if (isSideways(direction)) return false;
  const layer = topLayer();
  // A list of choices opens within what it lies over.
  for (const list of listsAround(focused).filter((around) => layer.contains(around))) {
    const edges = list.getBoundingClientRect();
    const isBehindUs = direction === 'up' && focused.getBoundingClientRect().bottom <= edges.top;
    if (next && list.contains(next) && !isBehindUs) return false;
    const rest = direction === 'up' ? list.scrollTop : list.scrollHeight - list.clientHeight - list.scrollTop;
    if (scrollStep(list, direction) && rest > AIR_PX) return true;
  }
  return false;
}
