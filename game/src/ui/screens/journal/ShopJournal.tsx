import { type ReactElement, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useGameView } from '../../../app/use-game.ts';
import type { ShopNewsRecord } from '../../../core/lives/contracts/ledger-records.ts';
import type { Turn } from '../../../core/rules/ids.ts';
import { ChipFilter } from '../../kit/ChipFilter.tsx';
import { CaseText } from '../parts/CaseText.tsx';
import { ContinuingCaseDesk } from './cases/ContinuingCaseDesk.tsx';
import { Gazette } from './ledger/Gazette.tsx';
import { readNews } from './ledger/journal-news.ts';
import { NewsList } from './ledger/NewsList.tsx';
import { Promises } from './ledger/Promises.tsx';
import { RelicConsultationList } from './relics/RelicConsultationList.tsx';
import './ledger/ledger.css';

const MODES = [
  { id: 'ledger', label: <CaseText text="無料の帳面" /> },
  { id: 'gazette', label: '半月の瓦版' },
] as const;

/** The shop's book of people and swords: letters to answer, news of every blade, and what was promised. */
export function ShopJournal({ initialCaseId }: { initialCaseId?: string }): ReactElement {
  const [mode, setMode] = useState<(typeof MODES)[number]['id']>('ledger');
  const [issueDay, setIssueDay] = useState<Turn | null>(null);
  const news = useGameView((game) => readNews(game));
  const pages = useRef<HTMLDivElement>(null);
  /** The letters above may be long, so that the pages lie out of sight. */
  const open = (chosen: typeof mode) => {
    flushSync(() => setMode(chosen));
    pages.current?.scrollIntoView({ block: 'start' });
  };
  return (
    <div className="journal">
      <div className="journal__bar">
        <ChipFilter label="人と剣・瓦版" options={MODES} value={mode} onChange={open} />
        <p className="soft">
          <CaseText text="報せと約束は無料で読み返せる。" />
        </p>
      </div>
      <ContinuingCaseDesk initialCaseId={initialCaseId === undefined ? undefined : Number(initialCaseId)} />
      <RelicConsultationList />
      <div ref={pages}>
        {mode === 'gazette' ? (
          <Gazette news={news} chosenDay={issueDay} onChoose={setIssueDay} />
        ) : (
          <div className="journal__book">
            <Timeline news={news} />
            <Promises />
          </div>
        )}
      </div>
    </div>
  );
}

function Timeline({ news }: { news: readonly ShopNewsRecord[] }): ReactElement {
  return (
    <section aria-label="工房に届いた報せ" className="timeline">
      <h3 className="journal__heading">
        <span>工房に届いた報せ</span>
        <span className="num">{news.length}</span>
      </h3>
      <NewsList news={news} isDated />
      {news.length === 0 && (
        <div className="empty-hint">
          —
          <br />
          <CaseText text="まだ報せはない。実際に起きたことが、ここに残る。" />
        </div>
      )}
    </section>
  );
}
