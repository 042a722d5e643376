/*
 * Shows the price of a work beside the purse it would leave, and locks the button while gold or
 * fame falls short. It takes no payment itself: the caller's onInvest does the work and the
 * spending.
 */
import type { ReactElement, ReactNode } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { formatGold, formatNumber } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';

export interface InvestmentProps {
  /**
   * Having exactly this much is enough. With 300 gold and a cost of 500 the remainder is shown as
   * minus 200 and the button is locked.
   */
  costGold: number;
  /** Must have been earned, but is not spent. */
  costReputation?: number;
  onInvest: () => void;
  /** The button's words. */
  children: ReactNode;
}

/** What a work costs, what would be left, and the button that begins it. */
export function Investment({
  costGold,
  costReputation = 0,
  onInvest,
  children,
}: InvestmentProps): ReactElement {
  const { craft } = useGame().game;
  const gold = craft.getPlayerGold();
  const lacksGold = gold < costGold;
  // With the default of 0 the fame line is left out.
  const lacksFame = craft.getReputation() < costReputation;
  return (
    <>
      <span className="works-card__cost">
        <b className={lacksGold ? 'bad' : undefined}>{formatGold(costGold)}</b>
        {costReputation > 0 && (
          <span className={lacksFame ? 'bad' : 'muted'}>{`名声 ${costReputation}`}</span>
        )}
        <span className="muted">{`投資後の手元 ${formatGold(gold - costGold)}`}</span>
      </span>
      <PixelButton
        once
        variant="gold"
        size="sm"
        disabled={lacksGold || lacksFame}
        title={lacksGold ? `資金不足（${formatNumber(costGold)}G 必要）` : undefined}
        onClick={onInvest}
      >
        {children}
      </PixelButton>
    </>
  );
}
