import type { ReactElement } from 'react';
import type { StoryScene } from '../../../content/story/scene.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { classNames } from '../../kit/class-names.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import type { StoryReading } from './use-story-reading.ts';

/** What is said, and the ways on. */
export function StoryBox({ scene, reading }: { scene: StoryScene; reading: StoryReading }): ReactElement {
  const { page, text, typed, isWhole, isLast, choices, tell, goOn, goBack, finish } = reading;
  const { speakerKey } = scene.pages[page]!;
  const hasChoices = choices.length > 0;
  return (
    <section className="story__box">
      {speakerKey && (
        <b className="story__speaker">
          <RawText text={tell(speakerKey)} />
        </b>
      )}
      <p
        data-first={hasChoices || undefined}
        className={classNames(
          'story__text',
          !speakerKey && 'is-narration',
          isWhole && !hasChoices && 'is-whole',
        )}
      >
        <RawText text={text.slice(0, typed)} />
        {/* Keeps the lines where they will be, so that no word jumps while it is typed. */}
        <span aria-hidden="true" className="story__untyped">
          <RawText text={text.slice(typed)} />
        </span>
      </p>
      {hasChoices ? (
        <div className="story-player__choices">
          {choices.map((choice) => (
            <PixelButton key={choice.id} variant="gold" quiet onClick={() => finish(choice)}>
              <RawText text={tell(choice.labelKey)} />
            </PixelButton>
          ))}
        </div>
      ) : (
        <footer className="story__nav">
          <PixelButton act="leave" size="sm" quiet disabled={page === 0} onClick={goBack}>
            戻る
          </PixelButton>
          <span className="soft">{`${page + 1} / ${scene.pages.length}`}</span>
          <PixelButton first quiet onClick={goOn}>
            {isWhole ? (isLast ? '閉じる' : '次へ') : '全文'}
          </PixelButton>
        </footer>
      )}
    </section>
  );
}
