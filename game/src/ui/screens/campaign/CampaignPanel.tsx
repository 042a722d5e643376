import { type ReactElement, useState } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import type { StoryScene } from '../../../content/story/scene.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { type SlotValues, translate } from '../../../i18n/translate.ts';
import { nodeStateIcon } from '../../assets/index.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { firstRows, useGrowingCount } from '../../kit/GrowingList.tsx';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { StoryPlayer } from '../story/StoryPlayer.tsx';
import { groupByChapter } from './chapters.ts';
import './CampaignPanel.css';

const RETURNS_SHOWN = 10;
const ENDINGS = 4;

function readStory(game: GameSession) {
  const { seenScenes, seenEndings } = game.getStoryProgress();
  return {
    status: game.describeCampaign(),
    chapters: groupByChapter(game.getAllStoryScenes()),
    seen: new Set(seenScenes),
    endings: seenEndings.length,
    returns: game.getLegacyReturns(RETURNS_SHOWN).reverse(),
  };
}

export function CampaignPanel({ onClose }: { onClose: () => void }): ReactElement {
  const { game, facts, refresh } = useGame();
  const [vars] = useState<SlotValues>(() => ({ ...game.getStoryVars() }));
  const [played, play] = useState<string | null>(null);
  const { status, chapters, seen, endings, returns } = useGameView(readStory);
  const all = chapters.reduce((sum, { scenes }) => sum + scenes.length, 0);
  const [count, end] = useGrowingCount(all, { screenful: 16 });
  return (
    <OverlayWindow
      wide
      title="物語 — Ulvenmark"
      subtitle={status.chapterTitle}
      help="campaign"
      onClose={onClose}
    >
      <Panel
        variant="arcane"
        className="campaign__status"
        title={<LabelledText label="現在地" value={status.chapterTitle} />}
      >
        <p>
          <LabelledText label="次の節目" value={status.nextMilestone} />
        </p>
        {endings > 0 && (
          <p>
            <LabelledText label="到達した結末" value={`${endings} / ${ENDINGS}`} />
          </p>
        )}
      </Panel>
      <div>
        {firstRows(chapters, 'scenes', count).map(({ heading, scenes }) => (
          <section key={heading} className="chapter">
            <h3 data-first>{heading}</h3>
            <ul className="chapter__scenes">
              {scenes.map((scene) => {
                const isSeen = seen.has(scene.id);
                return (
                  <SceneRow
                    key={scene.id}
                    scene={scene}
                    vars={vars}
                    isUnlocked={isSeen || scene.trigger.kind === 'manual' || facts.dueScenes.has(scene.id)}
                    isSeen={isSeen}
                    onRead={() => play(scene.id)}
                  />
                );
              })}
            </ul>
          </section>
        ))}
        {end}
      </div>
      <Panel title="遺族の持ち込み">
        {returns.length === 0 && <EmptyHint>まだ形見の剣は戻っていない。</EmptyHint>}
        <ul className="rows">
          {returns.map(({ day, swordId, message }) => (
            <li key={`${day}.${swordId}`} className="row">
              <span className="soft campaign__date">
                <RawText text={formatTurnDate(day)} />
              </span>
              <span className="row__main">{message}</span>
            </li>
          ))}
        </ul>
      </Panel>
      {played && (
        <StoryPlayer
          key={played}
          sceneId={played}
          onComplete={() => {
            play(null);
            refresh();
          }}
        />
      )}
    </OverlayWindow>
  );
}

function LabelledText({ label, value }: { label: string; value: string }): ReactElement {
  return <RawText text={translate('{label}：{value}', { label, value })} />;
}

interface SceneRowProps {
  scene: StoryScene;
  vars: SlotValues;
  isUnlocked: boolean;
  isSeen: boolean;
  onRead: () => void;
}

function SceneRow({ scene, vars, isUnlocked, isSeen, onRead }: SceneRowProps): ReactElement {
  const { titleKey, subtitleKey } = scene;
  return (
    <li className={isUnlocked ? 'row' : 'row is-dim'}>
      <div className="row__main">
        <b>{isUnlocked ? <RawText text={translate(titleKey, vars)} /> : '？？？'}</b>
        {subtitleKey && (
          <span className="soft">
            {isUnlocked ? <RawText text={translate(subtitleKey, vars)} /> : '未到達'}
          </span>
        )}
      </div>
      {isUnlocked ? (
        <PixelButton variant={isSeen ? 'ghost' : 'gold'} size="sm" onClick={onRead}>
          {isSeen ? '読み返す' : '読む'}
        </PixelButton>
      ) : (
        <PixelImage src={nodeStateIcon('locked')} size={16} className="campaign__lock" />
      )}
    </li>
  );
}
