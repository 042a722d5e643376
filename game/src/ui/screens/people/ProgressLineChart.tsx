import { type PointerEvent, type ReactElement, useId } from 'react';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { ProgressReason, RecordedPoint } from '../../../core/rules/series-recorder.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { caseText } from '../parts/case-text.ts';
import { formatOptionalNumber } from '../parts/texts.ts';
import { CHART, type ChartMetric, layOutChart, nearestPlace } from './chart-geometry.ts';
import { PROGRESS_EVENT_LABELS } from './progress-labels.ts';

export interface ProgressLineChartProps {
  /** From the oldest to the newest. */
  points: readonly RecordedPoint[];
  metric: ChartMetric;
  /** The metric's name. */
  label: string;
  /** Position of the chosen point. */
  index: number;
  select: (index: number) => void;
}

const GRID_LINES = [0, 0.5, 1] as const;
/** A sword or money changed hands. */
const DEALS: readonly ProgressReason[] = ['handover', 'receipt', 'payment'];

export function ProgressLineChart({
  points,
  metric,
  label,
  index,
  select,
}: ProgressLineChartProps): ReactElement {
  const titleId = useId();
  const chart = layOutChart(points, metric);
  if (!chart) {
    const isPurse = metric === 'purse';
    return (
      <p className="progress-chart__empty soft">
        <RawText
          text={caseText(
            isPurse ? 'この期間の所持金は、まだ読み取れていない。' : 'この指標の記録はまだない。',
          )}
        />
      </p>
    );
  }

  const { places, path, ceiling } = chart;
  const from = formatTurnDate(points[0]!.day);
  const to = formatTurnDate(points.at(-1)!.day);
  const known = places.filter(({ y }) => y !== null);
  const chosen = places[index];
  const dots = [...(known.length === 1 ? known : []), ...(chosen && chosen.y !== null ? [chosen] : [])];
  const pick = ({ clientX, currentTarget }: PointerEvent<SVGSVGElement>) => {
    const { left, width } = currentTarget.getBoundingClientRect();
    select(nearestPlace(places, ((clientX - left) / width) * CHART.width));
  };
  return (
    <svg
      viewBox={`0 0 ${CHART.width} ${CHART.height}`}
      role="img"
      aria-labelledby={titleId}
      className="progress-chart"
      onPointerDown={pick}
    >
      <title id={titleId}>
        <RawText
          text={caseText('{metric}の推移。{from}から{to}。数値は下の一覧でも読める。', {
            metric: label,
            from,
            to,
          })}
        />
      </title>
      {GRID_LINES.map((share) => {
        const y = CHART.bottom - share * (CHART.bottom - CHART.top);
        return (
          <g key={share} className="progress-chart__grid">
            <path d={`M${CHART.left} ${y}H${CHART.right}`} />
            <text x={CHART.left - 10} y={y + 4} textAnchor="end">
              <RawText text={formatOptionalNumber(ceiling * share)} />
            </text>
          </g>
        );
      })}
      {chosen && <path className="progress-chart__cursor" d={`M${chosen.x} ${CHART.top}V${CHART.bottom}`} />}
      <path className="progress-chart__line" d={path} />
      {points.map(({ id, reason }, position) =>
        DEALS.includes(reason) ? (
          <path key={id} className="progress-chart__deal" d={`M${places[position]!.x} 115l4 4l-4 4l-4 -4z`}>
            <title>{PROGRESS_EVENT_LABELS[reason]}</title>
          </path>
        ) : null,
      )}
      {dots.map(({ x, y }, dot) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: at most two, and they may lie on one place
        <circle key={dot} cx={x} cy={y!} r={4} />
      ))}
      <text x={CHART.left} y={142}>
        <RawText text={from} />
      </text>
      {from !== to && (
        <text x={CHART.right} y={142} textAnchor="end">
          <RawText text={to} />
        </text>
      )}
    </svg>
  );
}
