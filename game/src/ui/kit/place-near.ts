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

/** Below what it belongs to, or above where there is more room, and always within the window. */
export function placeNear(anchor: DOMRectReadOnly, popup: Size, page: Size): Place {
  const roomBelow = page.height - anchor.bottom;
  const isBelow = popup.height + GAP + EDGE <= roomBelow || roomBelow >= anchor.top;
  const top = isBelow ? anchor.bottom + GAP : anchor.top - GAP - popup.height;
  return {
    left: between(anchor.left, page.width - popup.width),
    top: between(top, page.height - popup.height),
  };
}

/** Shows an element of the popover kind beside another: nothing on the page can cover or cut it. */
export function openNear(anchor: Element, popup: HTMLElement): void {
  popup.showPopover();
  const page = { width: window.innerWidth, height: window.innerHeight };
  const { left, top } = placeNear(anchor.getBoundingClientRect(), popup.getBoundingClientRect(), page);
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
