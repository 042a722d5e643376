/*
 * Shows one milestone note as a card: the first line of its story in the head, the others as
 * paragraphs, then the how line and the buttons. The card keeps no state. Closing and actions go
 * to the parent's callbacks.
 */
import type { ReactElement } from 'react';
import type { MilestoneNote, NoteAction } from '../../../guide/milestone-notes.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { useEscapeClose } from '../../kit/escape-stack.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import '../guide-card.css';

export interface MilestoneNoteCardProps {
  note: MilestoneNote;
  /**
   * Gets the whole action, so the parent has to handle those with no dest as well.
   */
  onAction: (action: NoteAction) => void;
  onClose: () => void;
}

/** What has just happened for the first time, and where it leads. */
export function MilestoneNoteCard({ note, onAction, onClose }: MilestoneNoteCardProps): ReactElement {
  const { story, how, actions } = note;
  // Translated here with their values; the story needs at least one line, since the head shows
  // first without a check.
  const [first, ...rest] = story.map(({ text, values }) => translate(text, values));
  // Escape takes the same way out as the ✕ button.
  useEscapeClose(onClose);
  return (
    <section
      role="status"
      aria-live="polite"
      aria-label="覚え書き"
      className="guide-card guide-card--beside on-parch"
    >
      <header className="guide-card__head">
        <span className="tag">覚え書き</span>
        <p>
          <RawText text={first!} />
        </p>
        <PixelButton act="leave" size="sm" aria-label="覚え書きを閉じる" onClick={onClose}>
          ✕
        </PixelButton>
      </header>
      {rest.map((text) => (
        <p key={text}>
          <RawText text={text} />
        </p>
      ))}
      <p className="soft">{how}</p>
      <div className="guide-card__actions">
        {actions.map((action, index) => (
          <PixelButton
            key={action.label}
            variant={index === 0 ? 'gold' : 'wood'}
            size="sm"
            onClick={() => onAction(action)}
          >
            {action.label}
          </PixelButton>
        ))}
      </div>
    </section>
  );
}
