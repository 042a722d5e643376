import type { ReactElement, ReactNode } from 'react';
import { explainTerm } from '../../guide/glossary.ts';
import { Explained } from './Explained.tsx';

export interface GlossaryTermProps {
  k: string;
  /** Shown in place of the term. */
  label?: ReactNode;
}

export function GlossaryTerm({ k, label = k }: GlossaryTermProps): ReactElement {
  const explanation = explainTerm(k);
  if (!explanation) return <>{label}</>;
  return (
    <Explained heading={k} explanation={explanation}>
      {label}
    </Explained>
  );
}
