import type { ReactElement } from 'react';
import { getUnsavedProgress } from '../../../app/journeys/continue-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { Dialog } from '../../kit/Dialog.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';

export interface UnsavedProgressDialogProps {
  onConfirm: () => void;
  onClose: () => void;
}

/** All plays share one autosave, so another game takes the place of the latest one. */
export function UnsavedProgressDialog({ onConfirm, onClose }: UnsavedProgressDialogProps): ReactElement {
  const date = formatTurnDate(getUnsavedProgress()?.day ?? 1);
  return (
    <Dialog
      title="スロットに残していない続きがある"
      onClose={onClose}
      actions={
        <>
          <PixelButton variant="ghost" onClick={onClose}>
            やめる
          </PixelButton>
          <PixelButton variant="danger" onClick={onConfirm}>
            続きを手放して始める
          </PixelButton>
        </>
      }
    >
      <p>
        {translate(
          '「続きから」で戻れる工房（{date}）は、どのスロットにも保存していない。ほかの記録で始めると、その続きは消える。',
          { date },
        )}
      </p>
    </Dialog>
  );
}
