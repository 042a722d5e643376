import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { Turn } from '../../../core/rules/ids.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { formatGold } from '../../kit/numbers.ts';

const SHOWN = 60;

export interface HistoryRow {
  /** 0: none. */
  day: Turn;
  main: string;
  value: string;
}

export function HistoryList({ rows, empty }: { rows: readonly HistoryRow[]; empty: string }): ReactElement {
  if (rows.length === 0) return <EmptyHint>{empty}</EmptyHint>;
  return (
    <ol className="history">
      {rows.map(({ day, main, value }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same may have happened twice in a turn
        <li key={index}>
          {day > 0 && <span className="soft">{formatTurnDate(day)}</span>}
          <span className="history__main">{main}</span>
          <b className="num">{value}</b>
        </li>
      ))}
    </ol>
  );
}

export function CraftTab(): ReactElement {
  const history = useGame().game.craft.getCraftingSystem().getCraftingHistory(SHOWN);
  return (
    <HistoryList
      rows={history.map(({ CraftedDay, SwordName, Quality }) => ({
        day: CraftedDay,
        main: SwordName,
        value: `品質 ${Quality}`,
      }))}
      empty="まだ何も打っていない。"
    />
  );
}

export function QuestTab(): ReactElement {
  const history = useGame().game.craft.getQuestSystem().getQuestHistory(SHOWN);
  return (
    <HistoryList
      rows={history.map(({ QuestName, Success, GoldGained }) => ({
        day: 0,
        main: `${QuestName}（${Success ? '成功' : '失敗'}）`,
        value: GoldGained > 0 ? formatGold(GoldGained) : '—',
      }))}
      empty="クエスト履歴はまだない。"
    />
  );
}
