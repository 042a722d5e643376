import type { ReactElement, ReactNode } from 'react';

/** Short facts side by side, as many in a line as there is room for. */
export function Facts({ children }: { children: ReactNode }): ReactElement {
  return <dl className="forge-facts">{children}</dl>;
}

export interface FactProps {
  label: ReactNode;
  tone?: string;
  children: ReactNode;
}

export function Fact({ label, tone, children }: FactProps): ReactElement {
  return (
    <div>
      <dt>{label}</dt>
      <dd className={tone}>{children}</dd>
    </div>
  );
}
