import { START_BAR_SELECTOR } from '../markers.ts';
import { isSideways, keyToDirection } from './direction.ts';
import {
  activateFocused,
  findFocusedControl,
  findReading,
  focusPrimary,
  moveFocus,
  stepThrough,
  switchTab,
} from './focus.ts';
import { setInputMode } from './input-mode.ts';
import {
  isControlFocused,
  isField,
  isInStory,
  isNumberField,
  isRange,
  isReadingStory,
  isStoryBarFocused,
  isTypingTarget,
  isWorldInputMode,
  tabsOfTopLayer,
} from './layers.ts';

const TAB_KEYS: Readonly<Record<string, 'next' | 'previous'>> = {
  pageup: 'previous',
  q: 'previous',
  pagedown: 'next',
  e: 'next',
};

/** With them Firefox opens its search, and no further key would reach the game. */
const SEARCH_KEYS = ['/', "'"];

export function handleKey(event: KeyboardEvent): void {
  if (event.altKey || event.ctrlKey || event.metaKey) return;
  if (SEARCH_KEYS.includes(event.key) && !isTypingTarget(document.activeElement)) event.preventDefault();
  const act = isTypingTarget(document.activeElement) ? wayOutOfField(event) : actionOf(event);
  // Keys that the gamepad sends do not make it a keyboard, and letters in a field steer nothing.
  if (event.isTrusted && (act || !isTypingTarget(document.activeElement))) setInputMode('keyboard');
  if (!act) return;
  event.preventDefault();
  act();
}

/** Letters and the arrows along what is written belong to the field; a number is rather typed anew. */
function wayOutOfField(event: KeyboardEvent): (() => void) | null {
  if (event.key === 'Tab') return tabStep(event);
  const field = document.activeElement;
  if (!isField(field)) return null;
  if (event.key === 'Enter') return isNumberField(field) && !field.form ? activateFocused : null;
  const direction = event.key.length > 1 ? keyToDirection(event.key) : null;
  if (!direction) return null;
  const isAlong = isSideways(direction);
  return isAlong && !isNumberField(field) && field.value !== '' ? null : () => moveFocus(direction);
}

/** From the smith it leads to the buttons of the day. */
function tabStep({ shiftKey }: KeyboardEvent): () => void {
  const bar = document.querySelector<HTMLElement>(START_BAR_SELECTOR);
  const isFromSmith = bar && !shiftKey && isWorldInputMode() && !isControlFocused();
  return () => (isFromSmith ? focusPrimary(bar) : stepThrough(shiftKey));
}

/** Nothing for keys that belong to the focused control or to the screen. */
function actionOf(event: KeyboardEvent): (() => void) | null {
  const { key } = event;
  if (key === 'Tab') return tabStep(event);
  const isLetter = key.length === 1;
  // The letters always walk the smith; the arrows go on from a control that has the focus.
  const walks = isWorldInputMode() && (isLetter || !isControlFocused());
  const reads = isReadingStory();
  const direction = keyToDirection(key);
  if (direction) {
    const isAside = isSideways(direction);
    const isTurned = isRange(document.activeElement) && isAside;
    const turnsPage = (reads && isLetter) || (isAside && isInStory() && !isStoryBarFocused());
    return isTurned || walks || turnsPage ? null : () => moveFocus(direction);
  }
  if (key === 'Enter' || key === 'z' || key === 'Z') {
    const control = findFocusedControl();
    // The browser lets Enter press a control, and only Enter.
    if (control) return key === 'Enter' ? null : activateFocused;
    return walks || reads || findReading() ? null : () => activateFocused(!event.isTrusted);
  }
  const tab = TAB_KEYS[key.toLowerCase()];
  // Where there is only one page, the browser scrolls it.
  if (tab) return tabsOfTopLayer().length > 1 ? () => switchTab(tab === 'next') : null;
  return key === 'Home' && !walks ? () => focusPrimary() : null;
}
