import type { ReactElement } from 'react';
import type { ShopNewsRecord } from '../../../../core/lives/contracts/ledger-records.ts';
import { formatTurnDate } from '../../../../core/rules/date-text.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { CaseText } from '../../parts/CaseText.tsx';
import { journalLineText } from '../../parts/journal-text.ts';
import { PersonLink } from './PersonLink.tsx';

export interface NewsArticleProps {
  news: ShopNewsRecord;
  /** Beside the person it tells of: the date stands with it, and no link leads there. */
  isCompact?: boolean;
  /** Whoever has asked for more reads on here. */
  first?: boolean;
}

export function NewsArticle({ news, isCompact = false, first }: NewsArticleProps): ReactElement {
  return (
    <article
      data-first={first || undefined}
      tabIndex={first ? 0 : undefined}
      className={`news is-${news.tone}`}
    >
      <h4 className="news__title">
        <CaseText text={news.title} />
      </h4>
      {isCompact && (
        <span className="soft">
          <RawText text={formatTurnDate(news.day)} />
        </span>
      )}
      <p>
        <RawText text={journalLineText(news)} />
      </p>
      {!isCompact && news.customerId !== undefined && <PersonLink customerId={news.customerId} />}
    </article>
  );
}
