import { type ReactElement, useEffect, useRef } from 'react';
import type { StoryPage } from '../../../content/story/scene.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';

export interface StoryLogProps {
  /** The pages read so far. */
  pages: readonly StoryPage[];
  /** Gives a text of the scene in the player's language. */
  tell: (key: string) => string;
  onClose: () => void;
}

export function StoryLog({ pages, tell, onClose }: StoryLogProps): ReactElement {
  return (
    <Dialog
      variant="arcane"
      wide
      title="ログ"
      onClose={onClose}
      actions={
        <PixelButton act="leave" size="sm" onClick={onClose}>
          閉じる
        </PixelButton>
      }
    >
      <LogText pages={pages} tell={tell} />
    </Dialog>
  );
}

/** Opens at the latest page, and takes the focus so that the arrow keys scroll it. */
function LogText({ pages, tell }: Pick<StoryLogProps, 'pages' | 'tell'>): ReactElement {
  const text = useRef<HTMLOListElement>(null);
  useEffect(() => {
    text.current?.focus({ preventScroll: true });
    text.current?.scrollTo({ top: text.current.scrollHeight });
  }, []);
  return (
    <ol ref={text} tabIndex={-1} className="story-log__body scroll">
      {pages.map(({ speakerKey, textKey }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pages never change places
        <li key={index} className={speakerKey ? undefined : 'is-narration'}>
          {speakerKey && (
            <b>
              <RawText text={tell(speakerKey)} />
            </b>
          )}
          <p>
            <RawText text={tell(textKey)} />
          </p>
        </li>
      ))}
    </ol>
  );
}
