/*
 * Lets the player borrow from the merchants' guild and pay the whole debt back. The loan's terms
 * are read from the game on each render, while the only state held here is the text of the amount
 * field. Field, stepper and button meet in the number worked out from that text. Borrowing and
 * repaying go through the game, and their results are handed to the function from useWorks.
 */
import { type ReactElement, useState } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { formatSpan, formatTurnDate } from '../../../core/rules/date-text.ts';
import type { LoanInfo } from '../../../core/session/day/loans.ts';
import { HUD_ICONS } from '../../assets/index.ts';
import { formatGold } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { Stepper } from '../../kit/Stepper.tsx';
import { useWorks } from './use-works.ts';

/**
 * The step of both the stepper and the field's own arrows, so the two move alike.
 */
const STEP = 1000;
/** Turns before the deadline from which on the line warns. */
const SOON = 5;

/**
 * An open debt shows balance and deadline; without one the line shows the credit left and the
 * warning about unpaid loans.
 */
function loanLine({ outstanding, daysLeft, dueDay, credit, dailyRate }: LoanInfo): string {
  // The rate is a fraction and is shown as a whole percentage: 0.05 reads as 5, and 0.054 does
  // too.
  const rate = Math.round(dailyRate * 100);
  return outstanding > 0
    ? `残高 ${formatGold(outstanding)}・返済期限まで ${formatSpan(daysLeft)}（${formatTurnDate(dueDay)}）・半月あたり利率 ${rate}%`
    : `借入なし・借入枠 残り ${formatGold(credit)}・半月あたり利率 ${rate}%（未返済でゲームオーバー）`;
}

export function GuildLoan(): ReactElement {
  const { game } = useGame();
  const finish = useWorks();
  const loan = game.getLoanInfo();
  // The minimum only fills the field when the component mounts; a later change to it leaves the
  // typed text alone.
  const { minBorrow, credit, outstanding, daysLeft } = loan;
  // Kept as typed: an emptied field must not turn into a zero before the next digit.
  const [text, setText] = useState(`${minBorrow}`);
  // An empty or unreadable field counts as 0, '12.7' as 12 and '-5' as 0. Neither the minimum nor
  // the credit is applied here, so takeLoan receives the number as it stands.
  const amount = Math.max(0, Math.trunc(Number(text)) || 0);
  // Leaving the field writes the number back over the text, so '007' becomes '7' and an emptied
  // field shows 0.
  const setAmount = (next: number) => setText(`${next}`);
  // Five turns left already warns, six does not. Without a debt daysLeft is not consulted.
  const isDueSoon = outstanding > 0 && daysLeft <= SOON;
  return (
    <div className="works-upkeep">
      <PixelImage src={HUD_ICONS.coinstack} size={32} />
      <b>商人ギルドの融資</b>
      <span className={isDueSoon ? 'works-upkeep__state bad' : 'works-upkeep__state soft'}>
        {loanLine(loan)}
      </span>
      <span className="works-upkeep__acts">
        <Stepper label="商人ギルドの融資" value={amount} min={minBorrow} step={STEP} onChange={setAmount}>
          <input
            type="number"
            className="px-input works-upkeep__amount"
            aria-label="借りる"
            min={0}
            step={STEP}
            value={text}
            onChange={(event) => setText(event.target.value)}
            onBlur={() => setAmount(amount)}
          />
        </Stepper>
        <PixelButton
          variant="wood"
          size="sm"
          quiet
          once
          disabled={credit < minBorrow}
          onClick={() => finish(game.takeLoan(amount), 'se_coin_upkeep')}
        >
          借りる
        </PixelButton>
        {outstanding > 0 && (
          <PixelButton once variant="gold" size="sm" onClick={() => finish(game.repayLoan())}>
            まとめて返済
          </PixelButton>
        )}
      </span>
    </div>
  );
}
