import { type RefObject, useEffect, useRef } from 'react';
import { INPUT_MODE_ATTRIBUTE } from '../markers.ts';

/** Whether the player steers by the focus and so would miss it. */
const showsFocus = (element: Element): boolean =>
  element.matches(':focus-visible') || document.body.getAttribute(INPUT_MODE_ATTRIBUTE) === 'gamepad';

/** Takes the focus into a layer that opens, so that Enter cannot press the button beneath it, and gives it back. */
export function useLayerFocus(isOpen = true): RefObject<HTMLDivElement | null> {
  const layer = useRef<HTMLDivElement>(null);
  useEffect(() => {
    const opened = layer.current;
    if (!isOpen || !opened) return;
    const before = document.activeElement;
    // Something inside may have taken the focus already.
    if (opened.contains(before)) return;
    const opener =
      before instanceof HTMLElement && before !== document.body && showsFocus(before) ? before : null;
    opened.focus({ preventScroll: true });
    return () => {
      const now = document.activeElement;
      if (opener?.isConnected && (!now || now === document.body || opened.contains(now))) {
        opener.focus({ preventScroll: true });
      }
    };
  }, [isOpen]);
  return layer;
}
