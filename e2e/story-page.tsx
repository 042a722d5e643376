import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { GameProvider } from '../game/src/app/GameProvider.tsx';
import type { StoryScene } from '../game/src/content/story/scene.ts';
import { startGame } from '../game/src/core/session/start-game.ts';
import { GlobalInputNavigator } from '../game/src/ui/input/GlobalInputNavigator.tsx';
import { StoryPlayer } from '../game/src/ui/screens/story/StoryPlayer.tsx';
import { OverlayWindow } from '../game/src/ui/window/OverlayWindow.tsx';

const SCENE: StoryScene = {
  id: 'promise',
  chapter: 0,
  titleKey: '約束',
  subtitleKey: '',
  background: 'workshop',
  bgm: 'forge',
  trigger: { kind: 'manual' },
  tags: [],
  pages: [
    { textKey: `${'火が、'.repeat(30)}入った。` },
    { textKey: `${'待ち、'.repeat(30)}続けた。`, speakerKey: '鍛冶師' },
  ],
  choices: [
    { id: 'yes', labelKey: '打つと約束する', flag: 'vow' },
    { id: 'no', labelKey: '断る' },
  ],
};

const game = startGame({ worldSeed: 1 });
Object.assign(game, { getStoryScene: () => SCENE });

/** A scene over an open window, as the roster shows it. The button begins it, and what it leaves behind is written below. */
function StoryPage() {
  const [isPlaying, setPlaying] = useState(false);
  const [outcome, setOutcome] = useState('');
  return (
    <OverlayWindow title="名鑑" onClose={() => setOutcome('closed')}>
      <button type="button" onClick={() => setPlaying(true)}>
        読む
      </button>
      <output>{outcome}</output>
      {isPlaying && (
        <StoryPlayer
          sceneId={SCENE.id}
          onComplete={({ choiceId }) => {
            setPlaying(false);
            setOutcome([choiceId ?? 'skipped', ...game.getStoryProgress().flags].join(' '));
          }}
        />
      )}
    </OverlayWindow>
  );
}

createRoot(document.body.appendChild(document.createElement('div'))).render(
  <GameProvider game={game}>
    <GlobalInputNavigator />
    <StoryPage />
  </GameProvider>,
);
