/*
 * Draws one page of a scene as three layers: the backdrop, the title card on the opening page, and
 * the portrait of whoever is there. It keeps no state, so what shows follows from the props alone.
 * The background arrives apart from the page because it may carry over from an earlier one. React
 * keys tie the backdrop to its place and the portrait to its expression, so a change in either
 * mounts a new element instead of altering the old one.
 */
import type { ReactElement } from 'react';
import type { StoryBackground, StoryScene } from '../../../content/story/scene.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { BACKDROPS, characterBlinkFrame, characterPortrait, SCENE_BACKDROPS } from '../../assets/index.ts';
import { classNames } from '../../kit/class-names.ts';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { BlinkingPortrait } from '../../sprites/BlinkingPortrait.tsx';

export interface StoryStageProps {
  scene: StoryScene;
  page: number;
  background: StoryBackground;
  tell: (key: string) => string;
}

/** The place, the title on its card, and whoever is there. */
export function StoryStage({ scene, page, background, tell }: StoryStageProps): ReactElement {
  // The page must be a valid index into the scene, since nothing here catches one out of range. A
  // page without an expression counts as 'normal', the only one that gets a blink frame.
  const { portrait, expression = 'normal', slot, speakerKey } = scene.pages[page]!;
  // An expression without a picture falls back to the character's default portrait. With no
  // portrait at all the stage stays empty and is hidden from screen readers.
  const face = portrait && (characterPortrait(portrait, expression) ?? characterPortrait(portrait));
  return (
    <>
      <div key={background} className="scene-backdrop story__back">
        <PixelImage src={SCENE_BACKDROPS[background] ?? BACKDROPS.workshop} />
      </div>
      {scene.titleCard && page === 0 && (
        <div className="story__card" aria-hidden="true">
          <b>
            <RawText text={tell(scene.titleKey)} />
          </b>
          {scene.subtitleKey && (
            <span>
              <RawText text={tell(scene.subtitleKey)} />
            </span>
          )}
        </div>
      )}
      <div className={classNames('story__stage', slot === 'right' && 'is-right')} aria-hidden={!face}>
        {face && (
          <BlinkingPortrait
            key={`${portrait}.${expression}`}
            src={face}
            blink={expression === 'normal' ? characterBlinkFrame(portrait) : undefined}
            alt={speakerKey ?? scene.titleKey}
            className={classNames('story__face', !speakerKey && 'is-quiet')}
          />
        )}
      </div>
    </>
  );
}
