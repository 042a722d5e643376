import { formatTurnDate, formatTurnDateJa } from '../../rules/date-text.ts';
import type { Turn } from '../../rules/ids.ts';
import { formatInt, nonNegativeInt } from '../../rules/numbers.ts';
import type { GameSession } from '../game-session.ts';

export interface LoanInfo {
  outstanding: number;
  /** 0: none. */
  dueDay: Turn;
  daysLeft: number;
  credit: number;
  /** A share: 0.02 is 2 % a turn. */
  dailyRate: number;
  minBorrow: number;
}

export interface LoanOutcome {
  ok: boolean;
  message: string;
}

export interface RepaymentOutcome extends LoanOutcome {
  paid: number;
}

export const loanOperations = {
  getLoanCredit(this: GameSession): number {
    return Math.max(0, this.loanBalance.maxOutstanding - this.loanOutstanding);
  },

  getLoanInfo(this: GameSession): LoanInfo {
    return {
      outstanding: this.loanOutstanding,
      dueDay: this.loanDueDay,
      daysLeft: this.loanDueDay > 0 ? Math.max(0, this.loanDueDay - this.getDay()) : 0,
      credit: this.getLoanCredit(),
      dailyRate: this.loanBalance.dailyInterestRate,
      minBorrow: this.loanBalance.minBorrow,
    };
  },

  takeLoan(this: GameSession, amount: number): LoanOutcome {
    const { minBorrow, termDays, dailyInterestRate } = this.loanBalance;
    const wanted = nonNegativeInt(amount);
    const credit = this.getLoanCredit();
    if (wanted < minBorrow) return { ok: false, message: `融資は ${formatInt(minBorrow)}G 以上から` };
    if (wanted > credit) return { ok: false, message: `融資枠が足りない（あと ${formatInt(credit)}G まで）` };

    this.loanOutstanding += wanted;
    this.craft.adjustPlayerGold(wanted);
    // A later loan does not put off the first one's due turn.
    if (this.loanDueDay === 0) this.loanDueDay = this.getDay() + termDays;
    const date = formatTurnDate(this.loanDueDay);
    const rate = Math.round(dailyInterestRate * 100);
    return { ok: true, message: `${formatInt(wanted)}G を借り入れた（返済期限 ${date}・利息${rate}%）` };
  },

  /** Without an amount everything that is owed, as far as the gold reaches. */
  repayLoan(this: GameSession, amount?: number): RepaymentOutcome {
    if (this.loanOutstanding <= 0) return { ok: false, paid: 0, message: '返済すべき融資はない' };
    const wanted = amount === undefined ? this.loanOutstanding : nonNegativeInt(amount);
    const paid = Math.min(wanted, this.loanOutstanding, this.getGold());
    if (paid <= 0) return { ok: false, paid: 0, message: '返済に充てる資金がない' };

    this.craft.adjustPlayerGold(-paid);
    this.loanOutstanding -= paid;
    if (this.loanOutstanding > 0) {
      const rest = formatInt(this.loanOutstanding);
      return { ok: true, paid, message: `${formatInt(paid)}G を返済した（残高 ${rest}G）` };
    }
    this.loanDueDay = 0;
    return { ok: true, paid, message: `${formatInt(paid)}G を返済し、融資を完済した` };
  },

  /** The turn's interest. A loan past its due turn ends the game. */
  tickLoan(this: GameSession): number {
    if (this.loanOutstanding <= 0) return 0;
    const interest = Math.ceil(this.loanOutstanding * this.loanBalance.dailyInterestRate);
    this.loanOutstanding += interest;
    if (this.loanDueDay > 0 && this.getDay() > this.loanDueDay) {
      const date = formatTurnDateJa(this.loanDueDay);
      const owed = formatInt(this.loanOutstanding);
      this.gameOver = true;
      this.gameOverReason = `融資の返済期限（${date}）を過ぎても ${owed}G を返済できなかった。工房は差し押さえられた。`;
    }
    return interest;
  },

  isGameOver(this: GameSession): boolean {
    return this.gameOver;
  },

  getGameOverReason(this: GameSession): string {
    return this.gameOverReason;
  },
};
