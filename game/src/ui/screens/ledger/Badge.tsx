import type { ReactElement, ReactNode } from 'react';
import type { LedgerBadge } from './ledger-labels.ts';

const TAGS: Readonly<Record<LedgerBadge['tone'], string>> = {
  ok: 'tag tag--good',
  fame: 'tag tag--info',
  bad: 'tag tag--bad',
  warn: 'tag tag--warn',
  muted: 'tag',
};

export function Badge({ tone, children }: { tone: LedgerBadge['tone']; children: ReactNode }): ReactElement {
  return <span className={TAGS[tone]}>{children}</span>;
}
