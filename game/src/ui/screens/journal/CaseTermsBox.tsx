import type { ReactElement, ReactNode } from 'react';
import { CaseText } from '../parts/CaseText.tsx';

/** The small print of what is being agreed. */
export function CaseTermsBox({ children }: { children: ReactNode }): ReactElement {
  return (
    <details>
      <summary>
        <CaseText text="取り決めの控え" />
      </summary>
      <p className="soft">{children}</p>
    </details>
  );
}
