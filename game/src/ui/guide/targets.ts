import { topLayer } from '../input/layers.ts';
import { COACH_ATTRIBUTE, type CoachTarget } from '../markers.ts';

/** Left free around the element that a tour lights up, in px. */
export const SPOTLIGHT_PADDING = 6;

const SMALLEST_PX = 4;
/** What only keeps its room has a size, too. */
const isSeen = (element: Element): boolean => {
  const { width, height } = element.getBoundingClientRect();
  const hasSize = width > SMALLEST_PX && height > SMALLEST_PX;
  return hasSize && element.checkVisibility({ visibilityProperty: true });
};

/** The first that can be seen of the first selector that has one. What lies under another window cannot. */
export function findVisibleTarget(selectors: string, within = topLayer()): HTMLElement | null {
  for (const selector of selectors.split(',')) {
    const matches = [...within.querySelectorAll<HTMLElement>(selector)];
    const visible = matches.find(isSeen);
    if (visible) return visible;
  }
  return null;
}

/** What lies around an element and cuts off whatever leaves it, such as a list that scrolls. */
export function framesAround(element: Element): Element[] {
  const frames: Element[] = [];
  for (let around = element.parentElement; around; around = around.parentElement) {
    if (getComputedStyle(around).overflowY !== 'visible') frames.push(around);
  }
  return frames;
}

/** The last named come first: they lie further along the way. */
export function findCoachTargetsInOverlay(targets: readonly CoachTarget[]): HTMLElement[] {
  const layer = topLayer();
  return targets.toReversed().flatMap((target) => {
    const marked = layer.querySelectorAll<HTMLElement>(`.overlay [${COACH_ATTRIBUTE}="${target}"]`);
    return [...marked].find((element) => isSeen(element) && !element.matches(':disabled')) ?? [];
  });
}

/** What the coach covers last in an open window: what is pressed, what a blade needs and what it costs. */
export const COACH_OBSTACLE_SELECTOR = [
  'button',
  'input',
  'textarea',
  'select',
  '.price-read',
  '.forge-needs li',
  `[${COACH_ATTRIBUTE}]`,
]
  .map((control) => `.overlay ${control}`)
  .join(', ');
