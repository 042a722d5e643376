export interface Place {
  left: number;
  top: number;
}
interface Size {
  width: number;
  height: number;
}
const GAP = 8;
const EDGE = 8;

/** Whole pixels, because the letters blur on halves. */
const between = (value: number, room: number): number =>
  Math.round(Math.max(EDGE, Math.min(value, room - EDGE)));

type Edges = Pick<DOMRectReadOnly, 'left' | 'right' | 'top' | 'bottom'>;
export const overlap = (one: Edges, other: Edges): boolean =>
  one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom;

/** Below what it belongs to, or above where that leaves the neighbours in sight, and always within the window. */
function placeNear(
  anchor: DOMRectReadOnly,
  popup: Size,
  page: Size,
  neighbours: readonly Edges[] = [],
): Place {
  const left = between(anchor.left, page.width - popup.width);
  const ways = [anchor.bottom + GAP, anchor.top - GAP - popup.height];
  const isInside = (top: number) => top >= EDGE && top + popup.height + EDGE <= page.height;
  const isFree = (top: number) => {
    const edges = { left, right: left + popup.width, top, bottom: top + popup.height };
    return isInside(top) && !neighbours.some((neighbour) => overlap(edges, neighbour));
  };
  const widest = page.height - anchor.bottom >= anchor.top ? 0 : 1;
  const top = ways.find(isFree) ?? ways.find(isInside) ?? ways[widest]!;
  return { left, top: between(top, page.height - popup.height) };
}

/** Shows an element of the popover kind beside another: nothing on the page can cover or cut it. */
export function openNear(anchor: Element, popup: HTMLElement, neighbours: readonly Element[] = []): void {
  popup.showPopover();
  const page = { width: window.innerWidth, height: window.innerHeight };
  const boxes = neighbours.map((neighbour) => neighbour.getBoundingClientRect());
  const { left, top } = placeNear(anchor.getBoundingClientRect(), popup.getBoundingClientRect(), page, boxes);
  popup.style.left = `${left}px`;
  popup.style.top = `${top}px`;
}

/** Calls back when the player presses or scrolls anything outside. */
export function watchOutside(inside: readonly (Element | null)[], onOutside: () => void): () => void {
  const check = (event: Event) => {
    const target = event.target;
    if (!inside.some((element) => target instanceof Node && element?.contains(target))) onOutside();
  };
  const kinds = ['pointerdown', 'scroll', 'resize'];
  for (const kind of kinds) window.addEventListener(kind, check, true);
  return () => {
    for (const kind of kinds) window.removeEventListener(kind, check, true);
  };
}
