import type { HTMLAttributes, KeyboardEvent, UIEvent } from 'react';
import { goOnFromRow } from '../input/focus.ts';

/** What makes a tile or a row act like a toggle button, or with null like a plain one; nothing without a handler. */
export function pressProps(
  onClick: (() => void) | undefined,
  isPressed: boolean | null = false,
): HTMLAttributes<HTMLElement> {
  if (!onClick) return {};
  const press = ({ currentTarget, detail }: UIEvent<HTMLElement>) => {
    onClick();
    const isByKey = detail === 0;
    if (isPressed && isByKey) goOnFromRow(currentTarget);
  };
  return {
    role: 'button',
    tabIndex: 0,
    'aria-pressed': isPressed ?? undefined,
    onClick: press,
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      // Keys meant for a button inside the row are its own.
      if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
      event.preventDefault();
      press(event);
    },
  };
}
