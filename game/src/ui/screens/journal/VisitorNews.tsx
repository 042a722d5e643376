import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';
import { useNavigation } from '../../window/navigation-context.ts';
import { NewsArticle } from './ledger/NewsArticle.tsx';
import './ledger/ledger.css';

/** The last that the journal knows of somebody at the counter; nothing for a stranger. */
export function VisitorNews({ customerId }: { customerId: CustomerId }): ReactElement | null {
  const news = useGameView((game) => game.getShopNews(customerId).slice(-2).reverse(), [customerId]);
  const navigate = useNavigation();
  if (news.length === 0) return null;
  return (
    <section aria-label="この人に託した結果" className="visitor-news">
      <h4 className="news__title">この人に託した結果</h4>
      {news.map((entry) => (
        <NewsArticle key={entry.id} news={entry} isCompact />
      ))}
      {navigate && (
        <button type="button" className="link" onClick={() => navigate('records', { tab: 'stories' })}>
          帳面と瓦版を開く
          {' →'}
        </button>
      )}
    </section>
  );
}
