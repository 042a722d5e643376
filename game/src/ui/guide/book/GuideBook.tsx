import { type ReactElement, useState } from 'react';
import { SCREEN_CATALOGUE } from '../../../guide/screen-catalogue.ts';
import { Tabs } from '../../kit/Tabs.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { GuidanceTab } from './GuidanceTab.tsx';
import { TopicsTab } from './TopicsTab.tsx';
import { WordsTab } from './WordsTab.tsx';
import './GuideBook.css';

const TABS = [
  { id: 'topics', label: '目的から引く' },
  { id: 'words', label: '印と言葉の読み方' },
  { id: 'guidance', label: '案内の量' },
] as const;
type TabId = (typeof TABS)[number]['id'];

export interface GuideBookProps {
  onClose: () => void;
  /** The question to open the book at. */
  initialTopic?: string;
  /** Goes round the workshop. */
  onTour: () => void;
}

/** Where the player looks things up: questions, signs and words, and how much the guide says by itself. */
export function GuideBook({ onClose, initialTopic, onTour }: GuideBookProps): ReactElement {
  const [tab, setTab] = useState<TabId>('topics');
  const { name, role } = SCREEN_CATALOGUE.guide;
  return (
    <OverlayWindow
      wide
      title={name}
      subtitle={role}
      onClose={onClose}
      tabs={<Tabs tabs={TABS} active={tab} onChange={setTab} />}
    >
      {tab === 'topics' && <TopicsTab initialTopic={initialTopic} />}
      {tab === 'words' && <WordsTab />}
      {tab === 'guidance' && <GuidanceTab onClose={onClose} onTour={onTour} />}
    </OverlayWindow>
  );
}
