import { useEffect } from 'react';
import { followGamepad } from './gamepad.ts';
import { handleKey } from './keyboard.ts';
import { isTypingTarget, isWorldInputMode } from './layers.ts';
import { keepFocus } from './lost-focus.ts';
import { guardPresses } from './press-guard.ts';

/** A clicked button would keep the focus, and the next Enter would press it again instead of opening a place. */
function returnFocusToScene(event: MouseEvent): void {
  if (event.detail === 0) return;
  setTimeout(() => {
    const focused = document.activeElement;
    if (focused instanceof HTMLElement && isWorldInputMode() && !isTypingTarget(focused)) focused.blur();
  });
}

/** Lets the whole game be played without a mouse. Drawn once, for as long as the page is open. */
export function GlobalInputNavigator(): null {
  useEffect(() => {
    window.addEventListener('keydown', handleKey);
    // On the way down: what a place does with the click goes no further.
    window.addEventListener('click', returnFocusToScene, true);
    const stopGuarding = guardPresses();
    const stopGamepad = followGamepad();
    const stopKeepingFocus = keepFocus();
    return () => {
      window.removeEventListener('keydown', handleKey);
      window.removeEventListener('click', returnFocusToScene, true);
      stopGuarding();
      stopGamepad();
      stopKeepingFocus();
    };
  }, []);
  return null;
}
