import { type ReactElement, useState } from 'react';
import { logMoment } from '../../../app/moment.ts';
import { useGame, useGameView } from '../../../app/use-game.ts';
import type { PeopleThread } from '../../../core/lives/people/threads.ts';
import type { AdventurerId, CustomerId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { ChoiceList } from '../../kit/ChoiceList.tsx';
import { Tabs } from '../../kit/Tabs.tsx';
import type { NavigationFocus } from '../../window/navigation-context.ts';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { byShownName } from '../parts/names.ts';
import { PersonProgressView } from '../people/PersonProgressView.tsx';
import { StoryPlayer } from '../story/StoryPlayer.tsx';
import { AdventurersTab } from './AdventurersTab.tsx';
import { FIRST_ADVENTURER_VIEW } from './adventurer-list.ts';
import { FactionsTab } from './FactionsTab.tsx';
import { PeopleTab } from './PeopleTab.tsx';
import { type HistoryTarget, SwordHistory } from './SwordHistory.tsx';
import './RosterPanel.css';

export interface RosterPanelProps {
  onClose: () => void;
  focus: NavigationFocus;
}

type RosterTab = 'people' | 'adventurers' | 'factions';
type ProgressTarget = { customerId: CustomerId } | { adventurerId: AdventurerId };

const tabOf = (name: string | undefined): RosterTab =>
  name === 'adventurers' || name === 'factions' ? name : 'people';

function readRoster(game: GameSession, faction: string) {
  const { craft } = game;
  const adventurers = craft.questSystem.getAllAdventurers();
  const worldFactions = craft.getWorldFactions().map(({ faction }) => faction);
  const affiliations = adventurers.map(({ Affiliation = '' }) => Affiliation);
  return {
    threads: game.getPeopleThreads(faction, true),
    adventurers: adventurers.length,
    worldFactions: worldFactions.length,
    factions: [...new Set([...affiliations, ...worldFactions])].filter(Boolean).sort(byShownName()),
  };
}

function readFocusedRecord(game: GameSession, { recordId = 0 }: NavigationFocus): HistoryTarget | null {
  const owner = game.craft.observationSystem.getOwnerRecord(recordId);
  return owner && { customerId: owner.CustomerID, recordId };
}

/** Everybody with whom the shop has to do: people, adventurers and factions. */
export function RosterPanel({ onClose, focus }: RosterPanelProps): ReactElement {
  const { game, refresh } = useGame();
  const [tab, setTab] = useState(() => tabOf(focus.tab));
  const [faction, setFaction] = useState(focus.faction ?? '');
  const [adventurerView, setAdventurerView] = useState(FIRST_ADVENTURER_VIEW);
  const [scene, setScene] = useState<string | null>(null);
  const [history, setHistory] = useState(() => readFocusedRecord(game, focus));
  const [progress, setProgress] = useState<ProgressTarget | null>(null);
  const roster = useGameView((current) => readRoster(current, faction), [faction]);

  const readChapter = ({ sceneId, sceneUnread }: PeopleThread) => {
    if (!sceneId) return;
    logMoment(game, sceneUnread ? 'story:character:first-read' : 'story:character:reread');
    setScene(sceneId);
  };
  const factionChoice = (allLabel: string) => (
    <ChoiceList
      label="所属勢力"
      options={[{ id: '', label: allLabel }, ...roster.factions.map((id) => ({ id, label: id }))]}
      value={faction}
      onChange={setFaction}
    />
  );
  const historyName = history && nameOfHistory(game, history, roster.threads);

  return (
    <OverlayWindow
      wide
      title="名鑑"
      subtitle="人物の事情・関係・物語の続き — 縁のできた人・冒険者・勢力"
      help="roster"
      onClose={onClose}
      tabs={
        <Tabs
          active={tab}
          onChange={setTab}
          tabs={[
            {
              id: 'people',
              label: (
                <>
                  縁のある人 <span className="badge-pip">{roster.threads.length}</span>
                </>
              ),
            },
            { id: 'adventurers', label: `冒険者（${roster.adventurers}）` },
            { id: 'factions', label: `勢力（${roster.worldFactions}）` },
          ]}
        />
      }
    >
      {tab === 'people' && (
        <>
          <div className="roster-filters">
            <span className="soft">所属勢力</span>
            {factionChoice('すべての勢力')}
          </div>
          <PeopleTab
            threads={roster.threads}
            faction={faction}
            focusCustomerId={focus.customerId}
            onProgress={(customerId) => setProgress({ customerId })}
            onHistory={(customerId) => setHistory({ customerId })}
            onRead={readChapter}
          />
        </>
      )}
      {tab === 'adventurers' && (
        <AdventurersTab
          view={adventurerView}
          onView={setAdventurerView}
          faction={faction}
          factionChoice={factionChoice('全勢力')}
          onProgress={(adventurerId) => setProgress({ adventurerId })}
        />
      )}
      {tab === 'factions' && (
        <FactionsTab
          onChoose={(chosen) => {
            setFaction(chosen);
            setTab('people');
          }}
        />
      )}
      {history && historyName !== null && (
        <SwordHistory target={history} name={historyName} onClose={() => setHistory(null)} />
      )}
      {progress && <PersonProgressView {...progress} onClose={() => setProgress(null)} />}
      {scene && (
        <StoryPlayer
          sceneId={scene}
          onComplete={() => {
            setScene(null);
            refresh();
          }}
        />
      )}
    </OverlayWindow>
  );
}

/** A sword's record keeps the name of its owner, who may since have left the roster. */
function nameOfHistory(
  game: GameSession,
  { customerId, recordId = 0 }: HistoryTarget,
  threads: readonly PeopleThread[],
): string | null {
  const owner = game.craft.observationSystem.getOwnerRecord(recordId);
  return owner?.OwnerName ?? threads.find((thread) => thread.customerId === customerId)?.name ?? null;
}
