import type { ReactElement, ReactNode } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { AskingButton } from '../../kit/AskingButton.tsx';
import type { ButtonVariant, PixelButtonProps } from '../../kit/PixelButton.tsx';
import { isDear, PriceQuestion } from './PriceQuestion.tsx';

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
  const asks = isForGood || isDear(cost, gold);
  return <AskingButton {...button} once question={asks && <PriceQuestion cost={cost} terms={terms} />} />;
}
