import { type RefObject, useEffect, useState } from 'react';
import { findStart, type LostFocus, placeOf, returnFocus, takeFocus } from '../input/focus.ts';
import { noteFocusArrival } from '../input/press-guard.ts';
import { INPUT_MODE_ATTRIBUTE } from '../markers.ts';

/** Whether the player steers by the focus and so would miss it. */
export const showsFocus = (element: Element): boolean =>
  element.matches(':focus-visible') || document.body.getAttribute(INPUT_MODE_ATTRIBUTE) === 'gamepad';

function findOpener(): LostFocus | null {
  // Also asked where a screen is drawn as text, without a page.
  if (typeof document === 'undefined') return null;
  const focused = document.activeElement;
  return focused && focused !== document.body && showsFocus(focused) ? placeOf(focused, true) : null;
}

export function enterLayer(opened: HTMLElement): void {
  const first = findStart(opened) ?? opened;
  takeFocus(first);
  noteFocusArrival(first);
}

/** Takes the focus into a layer that opens, so that Enter cannot press the button beneath it, and gives it back. */
export function useLayerFocus(layer: RefObject<HTMLElement | null>): void {
  // Asked before anything inside can take the focus.
  const [opener] = useState(findOpener);
  useEffect(() => {
    const opened = layer.current!;
    if (!opened.contains(document.activeElement)) enterLayer(opened);
    return () => {
      const now = document.activeElement;
      if (opener && (!now || now === document.body || opened.contains(now))) returnFocus(opener);
    };
  }, [layer, opener]);
}
