import type { ReactElement, ReactNode } from 'react';
import { classNames } from './class-names.ts';
import type { PanelVariant } from './Panel.tsx';
import './Panel.css';

export interface CardProps {
  variant?: PanelVariant;
  className?: string;
  /** The player was sent here. */
  first?: boolean;
  children: ReactNode;
}

/** A panel that never scrolls by itself, and so is cheap enough to stand in a list of hundreds. */
export function Card({ variant = 'parch', className, first, children }: CardProps): ReactElement {
  return (
    <article
      data-first={first || undefined}
      className={classNames('px-panel card', `px-panel--${variant}`, className)}
    >
      {children}
    </article>
  );
}
