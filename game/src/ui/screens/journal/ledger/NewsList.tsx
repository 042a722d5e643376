import { Fragment, type ReactElement, useState } from 'react';
import type { ShopNewsRecord } from '../../../../core/lives/contracts/ledger-records.ts';
import { formatTurnDate } from '../../../../core/rules/date-text.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { NewsArticle } from './NewsArticle.tsx';

const PAGE = 20;

export interface NewsListProps {
  news: readonly ShopNewsRecord[];
  /** Puts the date above the first news of each day. */
  isDated?: boolean;
}

/** The newest news, and older ones on demand. */
export function NewsList({ news, isDated = false }: NewsListProps): ReactElement {
  const [count, setCount] = useState(PAGE);
  return (
    <>
      {news.slice(0, count).map((entry, index) => (
        <Fragment key={entry.id}>
          {isDated && entry.day !== news[index - 1]?.day && (
            <p className="news-day">
              <RawText text={formatTurnDate(entry.day)} />
            </p>
          )}
          <NewsArticle news={entry} first={index > 0 && index === count - PAGE} />
        </Fragment>
      ))}
      {count < news.length && (
        <PixelButton
          key={count}
          variant="wood"
          size="sm"
          className="journal__more"
          onClick={() => setCount(count + PAGE)}
        >
          以前の報せを読む
          {' ↓'}
        </PixelButton>
      )}
    </>
  );
}
