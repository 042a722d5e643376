import type { RecordedPoint } from '../../../core/rules/series-recorder.ts';
import { formatOptionalNumber } from '../parts/texts.ts';
import type { ChartMetric } from './chart-geometry.ts';
import type { PROGRESS_METRIC_LABELS } from './progress-labels.ts';

export type GrowthMetric = keyof typeof PROGRESS_METRIC_LABELS;

/** Level and power of somebody who is no adventurer are a guess of the smith's. */
export function metricText(point: RecordedPoint, metric: ChartMetric): string {
  const isGuess = point.estimated && (metric === 'level' || metric === 'power');
  return `${isGuess ? '≈ ' : ''}${formatOptionalNumber(point[metric])}`;
}
