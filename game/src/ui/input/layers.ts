import { canScroll } from '../kit/more-below.ts';
import {
  CARD_SELECTOR,
  COMPANION_SELECTOR,
  GAMEPLAY_INPUT_ATTRIBUTE,
  LAYER_SELECTOR,
  TAB_SELECTOR,
} from '../markers.ts';

export const FOCUSABLE_SELECTOR = [
  'button:not(:disabled)',
  'a[href]',
  'input:not(:disabled)',
  'select:not(:disabled)',
  'textarea:not(:disabled)',
  'details > summary:first-of-type',
  '[tabindex]:not([tabindex="-1"])',
].join(', ');

/** What may scroll. Where nothing in it takes the focus, it takes it itself, so that directions can scroll it. */
export const SCROLLER_SELECTOR = '.px-panel__body, .scroll, .overlay__content, .dialog__body';

export function isNavigable(element: Element): boolean {
  for (let closed = findClosed(element); closed; closed = findClosed(closed.parentElement)) {
    if (!closed.querySelector(':scope > summary')?.contains(element)) return false;
  }
  const { width, height } = element.getBoundingClientRect();
  return width > 0 && height > 0 && element.checkVisibility({ visibilityProperty: true });
}

const findClosed = (element: Element | null): Element | null =>
  element?.closest('details:not([open])') ?? null;

/** A layer that lies over another comes later on the page. */
export function topLayer(): HTMLElement {
  return [...document.querySelectorAll<HTMLElement>(LAYER_SELECTOR)].findLast(isNavigable) ?? document.body;
}

export function focusablesOfTopLayer(): HTMLElement[] {
  const layer = topLayer();
  const companions = [...document.querySelectorAll(COMPANION_SELECTOR)].filter(
    (part) => !layer.contains(part),
  );
  return [layer, ...companions]
    .flatMap((part) => [...part.querySelectorAll<HTMLElement>(`${FOCUSABLE_SELECTOR}, ${SCROLLER_SELECTOR}`)])
    .filter(
      (element) => isNavigable(element) && (element.matches(FOCUSABLE_SELECTOR) || isTextToScroll(element)),
    );
}

export const isTextToScroll = (element: Element): boolean =>
  canScroll(element) && !element.querySelector(FOCUSABLE_SELECTOR);

export const tabsOfTopLayer = (): HTMLElement[] =>
  [...topLayer().querySelectorAll<HTMLElement>(TAB_SELECTOR)].filter(
    (tab) => isNavigable(tab) && !tab.matches(':disabled'),
  );

/** Where keys are letters: they then move neither the focus nor the smith. */
export function isTypingTarget(element: Element | null): boolean {
  const field = element?.closest(
    'input:not([type="range"], [type="checkbox"], [type="radio"]), textarea, select, [contenteditable]',
  );
  return Boolean(field) && field?.getAttribute('contenteditable') !== 'false';
}

/** A field of one line has no use for the directions up and down. */
export const isField = (element: Element | null): boolean => element instanceof HTMLInputElement;

export const isRange = (element: Element | null): element is HTMLInputElement =>
  element instanceof HTMLInputElement && element.type === 'range';

/** Directions walk the smith, unless a question has come up over the scene. */
export const isWorldInputMode = (): boolean =>
  document.querySelector(`[${GAMEPLAY_INPUT_ATTRIBUTE}="world"]`) !== null && topLayer() === document.body;

export const isStoryPlayerOpen = (): boolean => document.querySelector('.story-player') !== null;
export const hasStoryChoices = (): boolean => document.querySelector('.story-player__choices') !== null;

/** A card that speaks beside the scene: its buttons are chosen before the smith walks on. */
export const isCardFocused = (): boolean => document.activeElement?.closest(CARD_SELECTOR) != null;
