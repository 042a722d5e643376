import { type ReactElement, useState } from 'react';
import { Tabs } from '../../kit/Tabs.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { ShopJournal } from '../journal/ShopJournal.tsx';
import { FameTab } from './FameTab.tsx';
import { CraftTab, QuestTab } from './HistoryList.tsx';
import { SalesTab } from './SalesTab.tsx';
import './RecordsPanel.css';

const TABS = [
  { id: 'stories', label: '人と剣・瓦版' },
  { id: 'sales', label: '売上' },
  { id: 'craft', label: '制作履歴' },
  { id: 'quest', label: 'クエスト履歴' },
  { id: 'fame', label: '名声・称号' },
] as const;
type RecordsTab = (typeof TABS)[number]['id'];

export interface RecordsPanelProps {
  onClose: () => void;
  /** Only the journal can be asked for. */
  initialTab?: string;
  /** A consultation to open in the journal. */
  initialCaseId?: string;
}

/** The shop's books: what has been, in figures and in stories. */
export function RecordsPanel({ onClose, initialTab, initialCaseId }: RecordsPanelProps): ReactElement {
  const wantsJournal = initialTab === 'stories' || initialCaseId !== undefined;
  const [tab, setTab] = useState<RecordsTab>(wantsJournal ? 'stories' : 'sales');
  const [asked, setAsked] = useState({ initialTab, initialCaseId });
  if (asked.initialTab !== initialTab || asked.initialCaseId !== initialCaseId) {
    setAsked({ initialTab, initialCaseId });
    if (wantsJournal) setTab('stories');
  }
  return (
    <OverlayWindow
      wide
      title="工房の帳簿"
      subtitle="この工房の歩み — 売上と、これまでの仕事"
      help="records"
      tabs={<Tabs tabs={TABS} active={tab} onChange={setTab} />}
      onClose={onClose}
    >
      {tab === 'stories' && <ShopJournal initialCaseId={initialCaseId} />}
      {tab === 'sales' && <SalesTab />}
      {tab === 'craft' && <CraftTab />}
      {tab === 'quest' && <QuestTab />}
      {tab === 'fame' && <FameTab />}
    </OverlayWindow>
  );
}
