/** The last pixels may be rounding. */
const ROUNDING_PX = 2;

export const hasMoreBelow = (element: HTMLElement): boolean =>
  element.scrollTop + element.clientHeight < element.scrollHeight - ROUNDING_PX;

export const canScroll = (element: Element): boolean =>
  element.scrollHeight > element.clientHeight + ROUNDING_PX &&
  /auto|scroll/.test(getComputedStyle(element).overflowY);

export const canScrollAside = (element: Element): boolean =>
  element.scrollWidth > element.clientWidth + ROUNDING_PX &&
  /auto|scroll/.test(getComputedStyle(element).overflowX);

/** A panel scrolls as a whole or through a list that fills it. */
export const findScroller = (body: HTMLElement): HTMLElement | undefined =>
  [body, ...body.children].find((element) => element instanceof HTMLElement && canScroll(element)) as
    | HTMLElement
    | undefined;

/** Calls back at once and whenever the content scrolls, grows or changes. */
export function watchContent(content: HTMLElement, onChange: () => void): () => void {
  const sizes = new ResizeObserver(onChange);
  const observeSizes = () => {
    sizes.observe(content);
    for (const child of content.children) sizes.observe(child);
  };
  const changes = new MutationObserver(() => {
    observeSizes();
    onChange();
  });
  observeSizes();
  changes.observe(content, { childList: true, subtree: true });
  // Scrolling does not bubble, but it can be caught on its way down.
  content.addEventListener('scroll', onChange, { capture: true, passive: true });
  onChange();
  return () => {
    sizes.disconnect();
    changes.disconnect();
    content.removeEventListener('scroll', onChange, { capture: true });
  };
}
