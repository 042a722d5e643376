import { type ReactElement, useEffect, useId } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { backgroundMusic } from '../../../audio/background-music.ts';
import { audio } from '../../../audio/bus.ts';
import type { CueName } from '../../../audio/manifest.ts';
import type { StoryScene } from '../../../content/story/scene.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { classNames } from '../../kit/class-names.ts';
import { Layer } from '../../kit/Layer.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { customerMotif } from '../parts/customer-motifs.ts';
import { StoryBox } from './StoryBox.tsx';
import { StoryLog } from './StoryLog.tsx';
import { StoryStage } from './StoryStage.tsx';
import { pageSetting } from './story-pages.ts';
import { storyMusicCue } from './story-sounds.ts';
import { useStoryKeys } from './use-story-keys.ts';
import { type StoryOutcome, useStoryReading } from './use-story-reading.ts';
import './StoryPlayer.css';

export interface StoryPlayerProps {
  sceneId: string;
  onComplete: (outcome: StoryOutcome) => void;
}

/** Plays a scene of the story over whatever is open. A scene that does not exist is over at once. */
export function StoryPlayer({ sceneId, onComplete }: StoryPlayerProps): ReactElement | null {
  const scene = useGame().game.getStoryScene(sceneId);
  const isEmpty = !scene?.pages.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: told once for each scene
  useEffect(() => {
    if (isEmpty) onComplete({ sceneId });
  }, [isEmpty, sceneId]);
  return isEmpty ? null : <OpenScene key={sceneId} scene={scene} onComplete={onComplete} />;
}

interface OpenSceneProps {
  scene: StoryScene;
  onComplete: StoryPlayerProps['onComplete'];
}

function OpenScene({ scene, onComplete }: OpenSceneProps): ReactElement {
  const reading = useStoryReading(scene, onComplete);
  const { page, choices, isAuto, isLogOpen, tell, finish, goOn, toggleAuto, toggleLog } = reading;
  const { background, mood } = pageSetting(scene, page);
  const { fx } = scene.pages[page]!;
  const hasChoices = choices.length > 0;
  const titleId = useId();

  useStoryKeys({
    goOn,
    goBack: hasChoices ? undefined : reading.goBack,
    goForward: hasChoices ? undefined : goOn,
    toggleLog,
    toggleAuto,
  });
  useStoryMusic(scene, storyMusicCue(scene, mood));

  return (
    <Layer
      marker="story-player"
      aria-labelledby={titleId}
      className={classNames('on-arcane', fx && !reading.isStill && `story-fx--${fx}`)}
      onClose={() => finish()}
      // Whoever reads clicks anywhere.
      onClick={(event) => {
        if (!(event.target as Element).closest('button')) goOn();
      }}
      // A button pressed by the mouse must not keep the next Enter for itself.
      onMouseDown={(event) => (event.target as Element).closest('button') && event.preventDefault()}
    >
      <StoryStage scene={scene} page={page} background={background} tell={tell} />
      <header className="story__bar">
        <h2 id={titleId} className="story__title">
          <b>
            <RawText text={tell(scene.titleKey)} />
          </b>
          {scene.subtitleKey && (
            <span className="soft">
              <RawText text={` — ${tell(scene.subtitleKey)}`} />
            </span>
          )}
        </h2>
        <PixelButton variant="ghost" size="sm" title="自動送り" onClick={toggleAuto}>
          {isAuto ? 'オート▶' : 'オート'}
        </PixelButton>
        <PixelButton variant="ghost" size="sm" title="ログ" onClick={toggleLog}>
          ログ
        </PixelButton>
        <PixelButton act="leave" size="sm" once title="スキップ" onClick={() => finish()}>
          スキップ
        </PixelButton>
      </header>
      <StoryBox scene={scene} reading={reading} />
      {isLogOpen && <StoryLog pages={scene.pages.slice(0, page + 1)} tell={tell} onClose={toggleLog} />}
    </Layer>
  );
}

/** The scene's track, and over it the figure of the person whom the scene is about. */
function useStoryMusic({ trigger }: StoryScene, track: CueName): void {
  useEffect(() => backgroundMusic.choose('story', track), [track]);
  const motif = 'customerId' in trigger ? customerMotif(trigger.customerId) : undefined;
  useEffect(() => {
    if (motif) audio.layer('motif', motif, { volume: 0.22, bed: 0.62 });
    else audio.stopLayer('motif');
    return () => {
      audio.stopLayer('motif');
      backgroundMusic.leave('story');
    };
  }, [motif]);
}
