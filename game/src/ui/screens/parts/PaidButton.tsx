import type { ReactElement, ReactNode } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { AskingButton } from '../../kit/AskingButton.tsx';
import { formatGold } from '../../kit/numbers.ts';
import type { ButtonVariant, PixelButtonProps } from '../../kit/PixelButton.tsx';

/** Of the gold at hand. Nobody spends more by pressing once too often. */
const DEAR_SHARE = 0.2;

export interface PaidButtonProps extends PixelButtonProps {
  cost: number;
  /** What is paid for. */
  subject: ReactNode;
  /** What else to know before paying. */
  terms?: ReactNode;
  /** Asks about a small sum, too. */
  isForGood?: boolean;
  answerVariant?: ButtonVariant;
  onClick: () => void;
}

/** Pays at once, or asks first when that takes much of the gold at hand. */
export function PaidButton({ cost, terms, isForGood, ...button }: PaidButtonProps): ReactElement {
  const gold = useGame().game.getGold();
  const question = (
    <>
      <p className="num price">{formatGold(cost)}</p>
      <p>{terms ?? `投資後の手元 ${formatGold(gold - cost)}`}</p>
    </>
  );
  return <AskingButton {...button} once question={(isForGood || cost > gold * DEAR_SHARE) && question} />;
}
