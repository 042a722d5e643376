import type { ReactElement } from 'react';
import { AskingButton } from '../../kit/AskingButton.tsx';

export interface DeclineButtonProps {
  label: string;
  subject: string;
  question?: string | undefined;
  onDecline: () => void;
}

/** Nobody asks, or offers, a second time. */
export const DeclineButton = ({
  label,
  subject,
  question = 'この返事は取り消せない。',
  onDecline,
}: DeclineButtonProps): ReactElement => (
  <AskingButton
    variant="ghost"
    size="sm"
    subject={subject}
    question={question}
    answerVariant="danger"
    onClick={onDecline}
  >
    {label}
  </AskingButton>
);
