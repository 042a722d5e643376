import { useEffect } from 'react';
import { followGamepad } from './gamepad.ts';
import { handleKey } from './keyboard.ts';
import { isNumberField, isTypingTarget, isWorldInputMode } from './layers.ts';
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

/** Whoever comes to a number means to type another one, not to add digits to it. */
function selectNumber({ target }: FocusEvent): void {
  if (target instanceof HTMLInputElement && isNumberField(target)) target.select();
}

/** Lets the whole game be played without a mouse. Drawn once, for as long as the page is open. */
export function GlobalInputNavigator(): null {
  useEffect(() => {
    window.addEventListener('keydown', handleKey);
    // On the way down: what a place does with the click goes no further.
    window.addEventListener('click', returnFocusToScene, true);
    document.addEventListener('focusin', selectNumber);
    const stopGuarding = guardPresses();
    const stopGamepad = followGamepad();
    const stopKeepingFocus = keepFocus();
    return () => {
      window.removeEventListener('keydown', handleKey);
      window.removeEventListener('click', returnFocusToScene, true);
      document.removeEventListener('focusin', selectNumber);
      stopGuarding();
      stopGamepad();
      stopKeepingFocus();
    };
  }, []);
  return null;
}
