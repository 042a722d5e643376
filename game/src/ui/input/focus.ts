import { GAMEPLAY_INPUT_ATTRIBUTE } from '../markers.ts';
import type { Direction } from './direction.ts';
import { pickNearest, pickStep } from './focus-geometry.ts';
import {
  FOCUSABLE_SELECTOR,
  focusablesOfTopLayer,
  isRange,
  isTextToScroll,
  tabsOfTopLayer,
  topLayer,
} from './layers.ts';

/** How far one press of a direction moves a text that has the focus. */
const TEXT_STEP_PX = 72;

const SELECTED = '[aria-selected="true"], .is-active, .is-selected';
const MAIN_BUTTONS = '.px-btn--primary, .px-btn--gold, .px-btn--magic, .px-btn--success';
const WAYS_OUT = '.px-btn--ghost, .museum-detail__close';

export function focusAndReveal(element: HTMLElement): void {
  if (!element.matches(FOCUSABLE_SELECTOR)) element.tabIndex = -1;
  element.focus({ preventScroll: true });
  element.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}

export function moveFocus(direction: Direction): void {
  const targets = focusablesOfTopLayer();
  const focused = targets.find((target) => target === document.activeElement);
  if (!focused) {
    if (targets[0]) focusAndReveal(targets[0]);
    return;
  }
  if (changeValue(focused, direction) || scrollText(focused, direction)) return;
  const others = targets.filter((target) => target !== focused);
  const next = others[pickStep(focused.getBoundingClientRect(), others.map(boxOf), direction)];
  if (next) focusAndReveal(next);
}

const boxOf = (element: Element): DOMRect => element.getBoundingClientRect();

/** Sliders and native choice lists take the directions that change them. */
function changeValue(control: HTMLElement, direction: Direction): boolean {
  if (isRange(control) && (direction === 'left' || direction === 'right')) {
    if (direction === 'left') control.stepDown();
    else control.stepUp();
    announceValue(control);
    return true;
  }
  if (control instanceof HTMLSelectElement && (direction === 'up' || direction === 'down')) {
    const step = direction === 'up' ? -1 : 1;
    let index = control.selectedIndex + step;
    while (control.options[index]?.matches(':disabled')) index += step;
    if (control.options[index]) {
      control.selectedIndex = index;
      announceValue(control);
    }
    return true;
  }
  return false;
}

function announceValue(control: HTMLElement): void {
  control.dispatchEvent(new Event('input', { bubbles: true }));
  control.dispatchEvent(new Event('change', { bubbles: true }));
}

/** A text that has the focus scrolls to its end before the focus moves on. */
function scrollText(text: HTMLElement, direction: Direction): boolean {
  if (direction === 'left' || direction === 'right' || !isTextToScroll(text)) return false;
  const before = text.scrollTop;
  text.scrollTop += direction === 'up' ? -TEXT_STEP_PX : TEXT_STEP_PX;
  return text.scrollTop !== before;
}

/** What the player most likely wants here: an answer, what is chosen, the main act, and a way out last. */
function findPrimary(targets: readonly HTMLElement[]): HTMLElement | undefined {
  return (
    targets.find((target) => target.closest('.story-player__choices')) ??
    targets.find((target) => target.matches(SELECTED)) ??
    targets.find((target) => target.matches(MAIN_BUTTONS)) ??
    targets.find((target) => !target.matches(WAYS_OUT)) ??
    targets[0]
  );
}

/** Within a part of the screen when one is given. */
export function focusPrimary(part: HTMLElement = document.body): HTMLElement | null {
  const primary = findPrimary(focusablesOfTopLayer().filter((target) => part.contains(target)));
  if (primary) focusAndReveal(primary);
  return primary ?? null;
}

export function switchTab(forward: boolean): void {
  const tabs = tabsOfTopLayer();
  if (tabs.length < 2) return;
  const current = tabs.findIndex((tab) => tab.matches('[aria-selected="true"], .is-active'));
  const next = current === -1 ? 0 : (current + (forward ? 1 : -1) + tabs.length) % tabs.length;
  focusAndReveal(tabs[next]!);
  tabs[next]!.click();
}

export function activateFocused(): void {
  const focused = focusablesOfTopLayer().find((target) => target === document.activeElement);
  const target = focused ?? focusPrimary();
  // What destroys something is pressed only by a player who sees that it has the focus.
  if (!target || (!focused && target.matches('.px-btn--danger'))) return;
  const isField = target instanceof HTMLInputElement && !/^(button|submit|checkbox|radio)$/.test(target.type);
  if (!isField) target.click();
}

/** Moves on to what now stands where the focus was; first within the part of the screen that has remained. */
export function focusReplacement(at: DOMRectReadOnly, lineage: readonly Element[]): void {
  const targets = focusablesOfTopLayer();
  const layer = topLayer();
  // In a scene the directions walk the smith: only a bar that was in use keeps the focus.
  const walksIn = document.querySelector(`[${GAMEPLAY_INPUT_ATTRIBUTE}="world"]`);
  const isInUse = (part: Element) => !walksIn || (part !== walksIn && walksIn.contains(part));
  const remaining = lineage.filter(
    (ancestor) => ancestor.isConnected && layer.contains(ancestor) && isInUse(ancestor),
  );
  const near = remaining
    .map((ancestor) => targets.filter((target) => ancestor.contains(target)))
    .find((found) => found.length > 0);
  // A second press must not undo the first: what leads out or destroys comes last.
  const harmless = near?.filter((target) => !target.matches(`${WAYS_OUT}, .px-btn--danger`)) ?? [];
  const choice = harmless.length > 0 ? harmless : (near ?? []);
  const next = choice[pickNearest(at, choice.map(boxOf))];
  if (next) focusAndReveal(next);
}
