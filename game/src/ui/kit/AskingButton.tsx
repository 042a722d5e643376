import { type ReactElement, type ReactNode, useState } from 'react';
import { Confirmation } from './Confirmation.tsx';
import { type ButtonVariant, PixelButton, type PixelButtonProps } from './PixelButton.tsx';

export interface AskingButtonProps extends PixelButtonProps {
  /** What it is about. */
  subject: ReactNode;
  /** What is lost or spent. Where it is nothing to speak of, the button acts without asking. */
  question: ReactNode;
  /** The look of the answer, where it weighs more than the button. */
  answerVariant?: ButtonVariant;
  onClick: () => void;
}

/** Asks before it acts, where there is something to ask. */
export function AskingButton({
  subject,
  question,
  answerVariant,
  onClick,
  ...button
}: AskingButtonProps): ReactElement {
  const [isAsking, setAsking] = useState(false);
  return (
    <>
      <PixelButton {...button} onClick={question ? () => setAsking(true) : onClick} />
      {isAsking && (
        <Confirmation
          title={subject}
          confirm={button.children}
          variant={answerVariant ?? button.variant}
          onConfirm={() => {
            setAsking(false);
            onClick();
          }}
          onCancel={() => setAsking(false)}
        >
          {question}
        </Confirmation>
      )}
    </>
  );
}
