/*
 * Warns that the play held only by the autosave will be lost if another game starts. It looks up
 * the date of that play itself and sets it into the translated sentence, while both answers are
 * left to the caller.
 */
import type { ReactElement } from 'react';
import { getUnsavedProgress } from '../../../app/journeys/continue-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { Confirmation } from '../../kit/Confirmation.tsx';

export interface UnsavedProgressDialogProps {
  onConfirm: () => void;
  onClose: () => void;
}

/** All plays share one autosave, so another game takes the place of the latest one. */
export function UnsavedProgressDialog({ onConfirm, onClose }: UnsavedProgressDialogProps): ReactElement {
  // Day 1 stands in when there is no unsaved progress, so that a date can be formed in any case.
  const date = formatTurnDate(getUnsavedProgress()?.day ?? 1);
  return (
    <Confirmation
      title="スロットに残していない続きがある"
      confirm="続きを手放して始める"
      onConfirm={onConfirm}
      onCancel={onClose}
    >
      <p>
        {translate(
          '「続きから」で戻れる工房（{date}）は、どのスロットにも保存していない。ほかの記録で始めると、その続きは消える。',
          { date },
        )}
      </p>
    </Confirmation>
  );
}
