import type { HTMLAttributes, KeyboardEvent } from 'react';

/** What makes a tile or a row act like a toggle button, or with null like a plain one; nothing without a handler. */
export function pressProps(
  onClick: (() => void) | undefined,
  isPressed: boolean | null = false,
): HTMLAttributes<HTMLElement> {
  if (!onClick) return {};
  return {
    role: 'button',
    tabIndex: 0,
    'aria-pressed': isPressed ?? undefined,
    onClick,
    onKeyDown: (event: KeyboardEvent) => {
      // Keys meant for a button inside the row are its own.
      if (event.target !== event.currentTarget || (event.key !== 'Enter' && event.key !== ' ')) return;
      event.preventDefault();
      onClick();
    },
  };
}
