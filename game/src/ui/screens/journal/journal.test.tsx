import { renderToStaticMarkup } from 'react-dom/server';
import { expect, it } from 'vitest';
import { GameProvider } from '../../../app/GameProvider.tsx';
import { openTestShop } from '../../../core/counter/test-counter.ts';
import type { VisibleCase } from '../../../core/lives/cases/book/continuing-cases.ts';
import type { ShopNewsRecord } from '../../../core/lives/contracts/ledger-records.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { listCases } from './cases/case-list.ts';
import { contractStateLabel } from './ledger/journal-news.ts';
import { ShopJournal } from './ShopJournal.tsx';

const draw = (game: GameSession): string =>
  renderToStaticMarkup(
    <GameProvider game={game}>
      <ShopJournal />
    </GameProvider>,
  );

function record(game: GameSession, news: Partial<ShopNewsRecord>): void {
  game.shopStory.record({ id: '', day: 1, title: '', text: '', vars: {}, tone: 'info', ...news });
}

it('tells the newest first, each day under one date, and twenty at a time', () => {
  const game = openTestShop();
  record(game, { id: 'late', day: 3, text: '三日目' });
  for (let i = 0; i < 25; i++) record(game, { id: `${i}`, day: 2, text: `第${i}報。` });
  const shown = draw(game);
  expect(shown.match(/第\d+報。|三日目/g)).toEqual([
    '三日目',
    ...Array.from({ length: 19 }, (_, i) => `第${24 - i}報。`),
  ]);
  expect(shown.match(/class="news-day"/g)).toHaveLength(2);
  expect(shown).toContain('以前の報せを読む');
});

it('shows an empty book without a way to older news', () => {
  const shown = draw(openTestShop());
  expect(shown).toContain('この頁は、まだ白い。');
  expect(shown).toContain('机の上に、返事を待つ便りはない。');
  expect(shown).not.toContain('以前の報せを読む');
});

it.each([
  [false, [3, 1, 4]],
  [true, [4, 3, 2, 1]],
])('sorts the letters on the desk by their mark, and all letters by age', (showsAll, ids) => {
  const cases = [
    { id: 1, stage: 'preparing', tracked: false },
    { id: 2, stage: 'closed', tracked: true },
    { id: 3, stage: 'result', tracked: true },
    { id: 4, stage: 'offered', tracked: false },
  ] as VisibleCase[];
  expect(listCases(cases, showsAll).map(({ id }) => id)).toEqual(ids);
});

it('asks for a lent sword until it is back', () => {
  expect(contractStateLabel({ action: 'loan', status: 'awaiting' })).toBe('剣の返却待ち');
  expect(contractStateLabel({ action: 'loan', status: 'returned' })).toBe('返却済み');
  expect(contractStateLabel({ action: 'credit', status: 'awaiting' })).toBe('約束の続き待ち');
});
