import type { ReactElement, ReactNode } from 'react';

export interface EmptyHintProps {
  /** There is nothing else to read here. */
  first?: boolean;
  children: ReactNode;
}

export function EmptyHint({ first, children }: EmptyHintProps): ReactElement {
  return (
    <div className="empty-hint" data-first={first || undefined}>
      {children}
    </div>
  );
}
