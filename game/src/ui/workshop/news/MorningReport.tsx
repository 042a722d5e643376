import type { ReactElement } from 'react';
import type { ToastTone } from '../../../app/toasts.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { Turn } from '../../../core/rules/ids.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { useNavigation } from '../../window/navigation-context.ts';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import type { NewsGroup, NewsItem } from './news-sheet.ts';
import './MorningReport.css';

const NEWS_GROUPS: readonly { id: NewsGroup; name: string }[] = [
  { id: 'urgent', name: '見逃せない' },
  { id: 'discovery', name: '知った・見つけた' },
  { id: 'workshop', name: '工房' },
  { id: 'people', name: '人と縁' },
  { id: 'world', name: '世の動き' },
];
const NEWS_TONE_ORDER: Readonly<Record<ToastTone, number>> = {
  bad: 0,
  magic: 1,
  good: 2,
  info: 3,
  unlock: 3,
};
const NEWS_TONE_MARKS: Readonly<Record<ToastTone, string>> = {
  good: '＋',
  bad: '−',
  magic: '★',
  info: '・',
  unlock: '・',
};

export interface MorningReportProps {
  day: Turn;
  news: readonly NewsItem[];
  outlook: string;
  onClose: () => void;
}

export function MorningReport({ day, news, outlook, onClose }: MorningReportProps): ReactElement {
  const navigate = useNavigation();
  const openBooks = () => {
    onClose();
    navigate?.('records', { tab: 'stories' });
  };
  return (
    <OverlayWindow
      narrow
      title="朝の報せ"
      subtitle={
        <>
          <span>{`${formatTurnDate(day)}のはじまり`}</span> <span>{outlook}</span>
        </>
      }
      onClose={onClose}
      className="morning-report"
      footer={
        <>
          {navigate && (
            <PixelButton variant="wood" onClick={openBooks}>
              帳面と瓦版を開く
            </PixelButton>
          )}
          <PixelButton first variant="gold" className="is-main" onClick={onClose}>
            この半月を始める
          </PixelButton>
        </>
      }
    >
      <Panel variant="parch">
        {NEWS_GROUPS.map((group) => (
          <NewsSection
            key={group.id}
            name={group.name}
            items={news.filter((item) => item.group === group.id)}
          />
        ))}
      </Panel>
    </OverlayWindow>
  );
}

function NewsSection({ name, items }: { name: string; items: readonly NewsItem[] }): ReactElement | null {
  if (items.length === 0) return null;
  const gravestFirst = [...items].sort((a, b) => NEWS_TONE_ORDER[a.tone] - NEWS_TONE_ORDER[b.tone]);
  return (
    <section className="news-group">
      <h3 className="news-group__name">
        <b>{name}</b> <span className="news-group__count num">{items.length}</span>
      </h3>
      <ul>
        {gravestFirst.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a morning's news never changes, and two items may be alike
          <li key={index} className={`news-item ${item.tone}`}>
            <span className="news-item__mark">{NEWS_TONE_MARKS[item.tone]}</span>
            <span className="news-item__text">
              {item.isFinished ? <RawText text={item.text} /> : item.text}
            </span>
          </li>
        ))}
      </ul>
    </section>
  );
}
