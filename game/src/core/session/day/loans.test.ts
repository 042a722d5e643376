import { expect, test } from 'vitest';
import { GameSession } from '../game-session.ts';

function openBooks(gold: number, day = 1): GameSession {
  const session = new GameSession();
  session.craft.playerGold = gold;
  session.craft.currentDay = day;
  return session;
}

test.each([
  { amount: 999.9, message: '融資は 1,000G 以上から' },
  { amount: Number.NaN, message: '融資は 1,000G 以上から' },
  { amount: 50001, message: '融資枠が足りない（あと 50,000G まで）' },
])('a loan of $amount is refused and changes nothing', ({ amount, message }) => {
  const session = openBooks(10);
  expect(session.takeLoan(amount)).toEqual({ ok: false, message });
  expect([session.getGold(), session.getLoanInfo().dueDay]).toEqual([10, 0]);
});

test('a loan is due after its term, a second one no later, and repaying clears the date', () => {
  const session = openBooks(0, 10);
  expect(session.takeLoan(2000)).toEqual({
    ok: true,
    message: '2,000G を借り入れた（返済期限 2年 8月 後半・利息2%）',
  });
  session.craft.currentDay = 12;
  session.takeLoan(48000);
  expect(session.getLoanInfo()).toMatchObject({ outstanding: 50000, dueDay: 40, daysLeft: 28, credit: 0 });

  expect(session.repayLoan(Number.NaN)).toMatchObject({ ok: false, paid: 0 });
  expect(session.repayLoan(20000)).toEqual({
    ok: true,
    paid: 20000,
    message: '20,000G を返済した（残高 30,000G）',
  });
  expect(session.repayLoan(99999)).toEqual({
    ok: true,
    paid: 30000,
    message: '30,000G を返済し、融資を完済した',
  });
  expect([session.getGold(), session.getLoanInfo().dueDay]).toEqual([0, 0]);
  expect(session.repayLoan()).toEqual({ ok: false, paid: 0, message: '返済すべき融資はない' });
});

test('a loan that is not repaid in time ends the game one turn after its due turn', () => {
  const session = openBooks(0, 10);
  session.takeLoan(1001);
  expect(session.tickLoan()).toBe(21);
  session.craft.currentDay = 40;
  session.tickLoan();
  expect(session.isGameOver()).toBe(false);
  session.craft.currentDay = 41;
  session.tickLoan();
  expect(session.getGameOverReason()).toBe(
    '融資の返済期限（2年 8月 後半）を過ぎても 1,064G を返済できなかった。工房は差し押さえられた。',
  );
});
