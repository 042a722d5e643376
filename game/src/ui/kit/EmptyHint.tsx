import type { ReactElement, ReactNode } from 'react';

export function EmptyHint({ children }: { children: ReactNode }): ReactElement {
  return <div className="empty-hint">{children}</div>;
}
