import type { ReactElement } from 'react';
import { Dialog } from '../../kit/Dialog.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';

export interface ClosingQuestionProps {
  /** How many people would be sent away. */
  waiting: number;
  onConfirm: () => void;
  onClose: () => void;
}

export function ClosingQuestion({ waiting, onConfirm, onClose }: ClosingQuestionProps): ReactElement {
  return (
    <Dialog
      title="まだ客が待っている"
      onClose={onClose}
      actions={
        <>
          <PixelButton variant="ghost" onClick={onClose}>
            まだ閉めない
          </PixelButton>
          <PixelButton variant="primary" onClick={onConfirm}>
            客を帰して閉める
          </PixelButton>
        </>
      }
    >
      <p>{`${waiting}人が待っている。用があって来た客は出直すが、ふらりと寄った客は帰ってしまう。`}</p>
    </Dialog>
  );
}
