import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { MONTHS_PER_YEAR } from '../../../core/rules/calendar.ts';
import type { YearRevenue } from '../../../core/session/statistics/statistics-system.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { BarChart } from './BarChart.tsx';
import { growthFactor, scaleBars } from './revenue.ts';

const MONTHS = Array.from({ length: MONTHS_PER_YEAR }, (_, index) => index + 1);

export function YearlyRevenue(): ReactElement {
  const years = useGameView((game) => game.getStatisticsSystem().getRevenueByYear());
  return (
    <Panel variant="parch" corners={false} title="年ごとの売上 — 店の歩み">
      {years.length === 0 ? (
        <EmptyHint>まだ売上がない。</EmptyHint>
      ) : (
        <BarChart
          showsAmounts
          bars={years.map(({ year, revenue }) => ({
            key: year,
            amount: revenue,
            label: <RawText text={translate('{n}年', { n: year })} />,
            title: `${year}年 ${formatGold(revenue)}`,
          }))}
        />
      )}
      {years.length >= 2 && <GrowthLine first={years[0]!} last={years.at(-1)!} />}
    </Panel>
  );
}

function GrowthLine({ first, last }: { first: YearRevenue; last: YearRevenue }): ReactElement {
  const factor = growthFactor(first, last);
  return (
    <p className="revenue-note">
      {`初年 ${formatGold(first.revenue)} → ${last.year}年 ${formatGold(last.revenue)}`}
      {factor && `（${factor}）`}
    </p>
  );
}

export function SeasonalRevenue(): ReactElement {
  const totals = useGameView((game) =>
    MONTHS.map((month) => game.getStatisticsSystem().getRevenueByMonth(month)),
  );
  const hasSales = totals.some((total) => total > 0);
  return (
    <Panel variant="parch" corners={false} title="季節ごとの売れ方 — 全期間の合計">
      {hasSales ? (
        <>
          <BarChart
            bars={MONTHS.map((month) => ({
              key: month,
              amount: totals[month - 1]!,
              label: month,
              title: `${month}月 ${formatGold(totals[month - 1]!)}（全期間の合計）`,
            }))}
          />
          <p className="revenue-note soft">
            {'縦は売上（最大 '}
            {formatGold(scaleBars(totals).ceiling)}
            {'）。横は暦の月。何年ぶんも重ねた合計なので、山は季節の癖を指す。'}
          </p>
        </>
      ) : (
        <EmptyHint>まだ売上がない。</EmptyHint>
      )}
    </Panel>
  );
}
