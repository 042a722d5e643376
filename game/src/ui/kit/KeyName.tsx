import type { ReactElement, ReactNode } from 'react';
import './KeyName.css';

export interface KeyNameProps {
  /** What the gamepad calls it. */
  pad: string;
  /** What the keyboard calls it. */
  children: ReactNode;
  className?: string;
}

/** A key to press, by the name that it has on what the player holds. */
export function KeyName({ pad, children, className }: KeyNameProps): ReactElement {
  return (
    <kbd className={className}>
      <span className="key-name__keyboard">{children}</span>
      <span className="key-name__pad">{pad}</span>
    </kbd>
  );
}
