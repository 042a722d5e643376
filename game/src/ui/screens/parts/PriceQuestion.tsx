import type { ReactElement, ReactNode } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { formatGold } from '../../kit/numbers.ts';

/** Of the gold at hand. Nobody spends more by pressing once too often. */
const DEAR_SHARE = 0.2;

export const isDear = (cost: number, gold: number): boolean => cost > gold * DEAR_SHARE;

interface PriceQuestionProps {
  cost: number;
  /** What else to know before paying. */
  terms?: ReactNode;
}

/** What is read before a dear thing is paid for. */
export function PriceQuestion({ cost, terms }: PriceQuestionProps): ReactElement {
  const gold = useGame().game.getGold();
  return (
    <>
      <p className="num price">{formatGold(cost)}</p>
      <p>{terms ?? `投資後の手元 ${formatGold(gold - cost)}`}</p>
    </>
  );
}
