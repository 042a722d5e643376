import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { canScrollAside } from '../../kit/more-below.ts';
import { formatGold } from '../../kit/numbers.ts';
import { scaleBars } from './revenue.ts';

export interface BarChartProps {
  bars: readonly { key: number; amount: number; label: ReactNode; title: string }[];
  /** Prints the amount above each bar. */
  showsAmounts?: boolean;
}

/** Gold over time. A long history scrolls sideways and starts at its end. */
export function BarChart({ bars, showsAmounts }: BarChartProps): ReactElement {
  const { ceiling, heights } = scaleBars(bars.map(({ amount }) => amount));
  const columns = useRef<HTMLOListElement>(null);
  useEffect(() => {
    const list = columns.current!;
    list.scrollLeft = list.scrollWidth;
    // Then the directions can scroll it as well.
    if (canScrollAside(list)) list.tabIndex = 0;
  }, []);
  return (
    <div className={showsAmounts ? 'bar-chart has-amounts' : 'bar-chart'}>
      <div className="bar-chart__axis soft" aria-hidden="true">
        <span>{formatGold(ceiling)}</span>
        <span>0</span>
      </div>
      <ol ref={columns} className="bar-chart__columns">
        {bars.map(({ key, amount, label, title }, index) => (
          <li key={key} title={title}>
            <div className="bar-chart__plot">
              {showsAmounts && <span className="num">{formatGold(amount)}</span>}
              <i style={{ height: `${heights[index]}%` }} />
            </div>
            <span className="soft">{label}</span>
          </li>
        ))}
      </ol>
    </div>
  );
}
