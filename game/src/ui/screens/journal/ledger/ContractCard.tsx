import type { ReactElement } from 'react';
import type { ShopContract } from '../../../../core/lives/contracts/ledger-records.ts';
import { formatTurnDate } from '../../../../core/rules/date-text.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { CaseText } from '../../parts/CaseText.tsx';
import { SALE_TERM_LABELS } from '../../parts/trade-labels.ts';
import { contractStateLabel } from './journal-news.ts';
import { PersonLink } from './PersonLink.tsx';

export function ContractCard({ contract }: { contract: ShopContract }): ReactElement {
  const { customerId, customerName, swordName, action, price, paid, status, day, dueDay, title } = contract;
  return (
    <details className="contract">
      <summary>
        <span className="contract__head">
          <b>{customerName}</b>
          <span>{swordName}</span>
          <span className="soft">{contractStateLabel(contract)}</span>
        </span>
      </summary>
      <p>{SALE_TERM_LABELS[action]}</p>
      <dl className="facts">
        <dt>入金済み</dt>
        <dd className="num">{formatGold(paid)}</dd>
        <dt>未収金</dt>
        <dd className="num">{formatGold(price - paid)}</dd>
      </dl>
      <p className="soft">
        <RawText text={formatTurnDate(day)} />
        {' · '}
        <CaseText text={title} />
      </p>
      {status === 'awaiting' && (
        <p className="note">
          <b>
            <RawText text={formatTurnDate(dueDay)} />
          </b>
          <br />
          {action === 'loan'
            ? '予定日以降の本人の再来店で剣を返してもらう。生還も返却も保証されない。'
            : '予定日以降の本人の再来店で精算する。生還も完済も保証されない。'}
        </p>
      )}
      <PersonLink customerId={customerId} />
    </details>
  );
}
