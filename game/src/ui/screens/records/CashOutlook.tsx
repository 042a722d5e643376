import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { formatGold } from '../../kit/numbers.ts';
import { caseText } from '../parts/case-text.ts';
import { readCashOutlook } from './cash-outlook.ts';

/** Keeps what can be spent now apart from what others owe the shop, and the shop to them. */
export function CashOutlook(): ReactElement {
  const outlook = useGameView(readCashOutlook);
  const figures = [
    { term: '手元の資金', gold: outlook.atHand },
    { term: '半月の維持費', gold: outlook.upkeep },
    { term: '未収金', gold: outlook.owedToShop },
    { term: '素材の受取時に支払う金', gold: outlook.dueOnDelivery },
  ];
  return (
    <section aria-label={caseText('いま使える金と、待っている金')} className="cash-outlook">
      <dl className="cash-outlook__figures">
        {figures.map(({ term, gold }) => (
          <div key={term}>
            <dt>
              <RawText text={caseText(term)} />
            </dt>
            <dd>{formatGold(gold)}</dd>
          </div>
        ))}
      </dl>
      <details>
        <summary>
          <RawText text={caseText('資金と売上の見方')} />
        </summary>
        <p className="soft">
          <RawText
            text={`${caseText('売掛金は未収。手元の資金には含めない。')} ${caseText('売上の帳簿は契約総額。後払いの回収時には売上を二重計上しない。')}`}
          />
        </p>
      </details>
    </section>
  );
}
