/*
 * Lets the player put a request together and look through the errands that are already running.
 * The screen holds one draft in its state and hands it down to the columns, which send back
 * partial changes that are merged for the next render. What the draft leads to, such as the fee of
 * the guild, is not stored but read again from the game. The draft's flags pick the layout:
 * onBoard swaps the adventurer list and card for the guild panel, and isDiscovery swaps the
 * ordinary deal for the discovery terms.
 */
import { type ReactElement, useState } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { MaterialId } from '../../../core/rules/ids.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import type { GuildBoardStatus } from '../../../core/world/errands/commissions/guild-board.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { classNames } from '../../kit/class-names.ts';
import { formatGold } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { Tabs } from '../../kit/Tabs.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { AdventurerCard } from './AdventurerCard.tsx';
import { AdventurerPicker } from './AdventurerPicker.tsx';
import { readPickEntries } from './adventurer-entries.ts';
import { DiscoveryTerms } from './DiscoveryTerms.tsx';
import { MaterialPicks } from './MaterialPicks.tsx';
import { RequestDeal } from './RequestDeal.tsx';
import { RunningErrands } from './RunningErrands.tsx';
import { acquaintedAdventurers, firstDraft, type RequestDraft, readTerms } from './request-terms.ts';
import './requests.css';

export type RequestsTab = 'material' | 'active';

export interface MaterialRequestsScreenProps {
  onClose: () => void;
  initialTab?: RequestsTab;
  initialMaterialId?: MaterialId | undefined;
}

/**
 * The running count adds up the same two lists that RunningErrands shows, so 2 expeditions and 3
 * commissions give a 5 on the tab.
 */
const readBook = (game: GameSession) => ({
  isAnyoneKnown: acquaintedAdventurers(game).length > 0,
  board: game.getGuildBoardStatus(),
  running: game.getActiveExpeditions().length + game.getMaterialCommissions().length,
});

export function MaterialRequestsScreen({
  onClose,
  initialTab = 'material',
  initialMaterialId,
}: MaterialRequestsScreenProps): ReactElement {
  const { game } = useGame();
  const [tab, setTab] = useState(initialTab);
  // The initializer runs on the first render alone, so a later change of initialMaterialId does
  // not touch a draft in progress. The state sits above both tabs, which keeps the draft while the
  // player looks at the running errands.
  const [draft, setDraft] = useState(() => firstDraft(game, initialMaterialId));
  const { isAnyoneKnown, board, running } = useGameView(readBook);
  // Merges into the draft of the current render. Two calls in one event would both start from that
  // same draft and the second would undo the first, so fields that change together must come in
  // one call.
  const change = (changes: Partial<RequestDraft>) => setDraft({ ...draft, ...changes });

  return (
    <OverlayWindow
      wide
      title="素材依頼・遠征"
      subtitle="素材を名指しで頼み、危ない地へは遠征に出てもらう"
      help="quests"
      onClose={onClose}
      className="matreq-window"
      footer={<Advice onBoard={draft.onBoard} board={board} isAnyoneKnown={isAnyoneKnown} />}
      tabs={
        <>
          <Tabs
            active={tab}
            onChange={setTab}
            tabs={[
              {
                id: 'material',
                label: <span className={isAnyoneKnown ? undefined : 'is-dim'}>素材を頼む（何を）</span>,
              },
              {
                id: 'active',
                label: (
                  <>
                    <span>進行中</span>
                    <span className="tab__count">{running}</span>
                  </>
                ),
              },
            ]}
          />
          {tab === 'material' && <RequestWay draft={draft} board={board} onChange={change} />}
        </>
      }
    >
      {tab === 'active' ? (
        <RunningErrands />
      ) : (
        <div className="matreq">
          <WhoColumn draft={draft} board={board} onChange={change} />
          <MaterialPicks draft={draft} onChange={change} />
          {!draft.onBoard && <AdventurerCard adventurerId={draft.adventurerId} />}
          {draft.isDiscovery ? (
            <DiscoveryTerms adventurerId={draft.adventurerId} />
          ) : (
            <RequestDeal draft={draft} onChange={change} />
          )}
        </div>
      )}
    </OverlayWindow>
  );
}

interface AdviceProps {
  onBoard: boolean;
  board: GuildBoardStatus;
  isAnyoneKnown: boolean;
}

function Advice({ onBoard, board, isAnyoneKnown }: AdviceProps): ReactElement {
  // The board comes first because posting there needs no acquaintance; its note applies even when
  // nobody is known yet.
  if (onBoard) {
    // The note is a sentence of its own, and some languages have closed it already.
    const note = translate(board.note).replace(/\.$/, '');
    const text = translate('{note}。誰が取るかは選べない。取ってくれた相手とは、そこで面識ができる。', {
      note,
    });
    return <RawText text={text} />;
  }
  if (isAnyoneKnown) {
    return (
      <p>
        素材を名指しで頼む。報酬を厚くするほど受けてくれやすい。街の外へ出る用である以上、どれも命の危険がある。
      </p>
    );
  }
  // With nobody known, the advice names only the ways still open: the board is mentioned once the
  // guild has unlocked it.
  return (
    <p>
      {board.unlocked
        ? 'まだ誰とも面識がない — 名指しで頼める相手はいない。ギルドの板へ貼るか、店に来た相手に直に頼むこと。'
        : 'まだ誰とも面識がなく、冒険者ギルドとも縁がない — いまは、店に来た相手に直に頼むこと。'}
    </p>
  );
}

interface WhoColumnProps {
  draft: RequestDraft;
  board: GuildBoardStatus;
  onChange: (changes: Partial<RequestDraft>) => void;
}

/** Somebody by name, or whoever takes the paper from the guild's board. */
function RequestWay({ draft, board, onChange }: WhoColumnProps): ReactElement {
  const { onBoard } = draft;
  // Going to the board clears isDiscovery in the same change, because a paper there asks for a
  // named material; otherwise the screen would go on showing the discovery terms. The adventurerId
  // stays in the draft, so going back to a request by name finds the earlier choice still
  // selected.
  const choose = (toBoard: boolean) => {
    audio.se('se_ui_click');
    onChange(toBoard ? { onBoard: true, isDiscovery: false } : { onBoard: false });
  };
  return (
    <div className="segments matreq-way">
      <button
        type="button"
        aria-pressed={!onBoard}
        className={classNames('chip', !onBoard && 'is-active')}
        onClick={() => choose(false)}
      >
        冒険者を指名
      </button>
      <button
        type="button"
        aria-pressed={onBoard}
        disabled={!board.unlocked}
        title={board.unlocked ? board.note : '冒険者ギルドとまだ縁がない'}
        className={classNames('chip', onBoard && 'is-active')}
        onClick={() => choose(true)}
      >
        <span>ギルドの板に貼る</span>
        {board.unlocked && <span className="num">{`（${board.posted}/${board.maxPostings}）`}</span>}
      </button>
    </div>
  );
}

function WhoColumn({ draft, board, onChange }: WhoColumnProps): ReactElement {
  return (
    <div className="matreq-who">
      {draft.onBoard ? (
        <GuildBoard draft={draft} board={board} />
      ) : (
        <AdventurerChoiceColumn draft={draft} onChange={onChange} />
      )}
    </div>
  );
}

/**
 * Choosing somebody changes only adventurerId; the material, the quantity and a reward set by hand
 * stay as they were.
 */
function AdventurerChoiceColumn({ draft, onChange }: Omit<WhoColumnProps, 'board'>): ReactElement {
  const entries = useGameView(readPickEntries);
  return (
    <Panel title="誰に頼む？" className="matreq-list">
      <AdventurerPicker
        entries={entries}
        selectedId={draft.adventurerId}
        onSelect={(adventurerId) => onChange({ adventurerId })}
      />
    </Panel>
  );
}

function GuildBoard({ draft, board }: Pick<WhoColumnProps, 'draft' | 'board'>): ReactElement {
  // The callback closes over the draft, hence the dependency. The guild terms are null for an
  // expedition material even with onBoard set; the panel then shows 0 claimants and leaves out the
  // fee.
  const { guild } = useGameView((game) => readTerms(game, draft), [draft]);
  return (
    <Panel title="冒険者ギルドの板" className="matreq-list">
      <p>相手は指定しない。取りに来るのはギルドの者だけで、誰が取るかは選べない。</p>
      <p>{`縁 ${board.standing}（${board.tierLabel}）／ 手の空いている者 ${guild?.claimants ?? 0}人`}</p>
      {guild && <p>{`取次料 ${formatGold(guild.brokerage)}（貼るときに前払い。剥がしても戻らない）`}</p>}
    </Panel>
  );
}
