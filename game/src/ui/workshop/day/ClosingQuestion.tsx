import type { ReactElement } from 'react';
import { Confirmation } from '../../kit/Confirmation.tsx';

export interface ClosingQuestionProps {
  /** How many people would be sent away. */
  waiting: number;
  onConfirm: () => void;
  onClose: () => void;
}

export function ClosingQuestion({ waiting, onConfirm, onClose }: ClosingQuestionProps): ReactElement {
  return (
    <Confirmation
      title="まだ客が待っている"
      confirm="客を帰して閉める"
      cancel="まだ閉めない"
      variant="primary"
      onConfirm={onConfirm}
      onCancel={onClose}
    >
      <p>{`${waiting}人が待っている。用があって来た客は出直すが、ふらりと寄った客は帰ってしまう。`}</p>
    </Confirmation>
  );
}
