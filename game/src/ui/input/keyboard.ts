import { keyToDirection } from './direction.ts';
import { focusPrimary, moveFocus, switchTab } from './focus.ts';
import { setInputMode } from './input-mode.ts';
import { hasStoryChoices, isRange, isStoryPlayerOpen, isTypingTarget, isWorldInputMode } from './layers.ts';

const TAB_KEYS: Readonly<Record<string, 'next' | 'previous'>> = {
  pageup: 'previous',
  q: 'previous',
  pagedown: 'next',
  e: 'next',
};

export function handleKey(event: KeyboardEvent): void {
  if (event.altKey || event.ctrlKey || event.metaKey || isTypingTarget(document.activeElement)) return;
  // Keys that the gamepad sends do not make it a keyboard.
  if (event.isTrusted) setInputMode('keyboard');
  const act = actionOf(event.key);
  if (!act) return;
  event.preventDefault();
  act();
}

/** Nothing for keys that belong to the focused control or to the screen. */
function actionOf(key: string): (() => void) | null {
  const direction = keyToDirection(key);
  if (direction) {
    const isTaken =
      isRange(document.activeElement) || isWorldInputMode() || (isStoryPlayerOpen() && !hasStoryChoices());
    return isTaken ? null : () => moveFocus(direction);
  }
  const tab = TAB_KEYS[key.toLowerCase()];
  if (tab) return () => switchTab(tab === 'next');
  return key === 'Home' && !isWorldInputMode() ? () => focusPrimary() : null;
}
