import type { YearRevenue } from '../../../core/session/statistics/statistics-system.ts';

export interface BarScale {
  /** The value at the top of the axis. */
  ceiling: number;
  /** The heights, in percent of the chart. */
  heights: number[];
}

export function scaleBars(values: readonly number[]): BarScale {
  const ceiling = Math.max(1, ...values);
  return { ceiling, heights: values.map((value) => Math.round((value / ceiling) * 100)) };
}

/** How the last year compares to the first: "×2.5" or "÷2.5". Null when the first year sold nothing. */
export function growthFactor(first: YearRevenue, last: YearRevenue): string | null {
  if (first.revenue <= 0) return null;
  const ratio = last.revenue / first.revenue;
  return ratio >= 1 ? `×${ratio.toFixed(1)}` : `÷${(1 / ratio).toFixed(1)}`;
}
