import { type ReactElement, useState } from 'react';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { RecordedPoint } from '../../../core/rules/series-recorder.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { caseText } from '../parts/case-text.ts';
import { formatOptionalNumber } from '../parts/texts.ts';
import type { GrowthMetric } from './metric-text.ts';
import { PROGRESS_EVENT_LABELS, PROGRESS_METRIC_LABELS } from './progress-labels.ts';

export interface ProgressTableProps {
  points: readonly RecordedPoint[];
  metric: GrowthMetric;
}

/** All values in numbers, the newest first. Hundreds of rows, so they are made only when somebody looks. */
export function ProgressTable({ points, metric }: ProgressTableProps): ReactElement {
  const [isOpen, setOpen] = useState(false);
  return (
    <details className="progress__table" onToggle={(event) => setOpen(event.currentTarget.open)}>
      <summary>数値の一覧・記録について</summary>
      <p className="soft">
        <RawText
          text={caseText(
            '過去の値は推測で補わない。人物が代わると記録を分ける。各履歴は直近720件まで保存する。',
          )}
        />
      </p>
      {isOpen && (
        <table>
          <thead>
            <tr>
              <th>時期</th>
              <th>出来事</th>
              <th>{PROGRESS_METRIC_LABELS[metric]}</th>
              <th>所持金</th>
            </tr>
          </thead>
          <tbody>
            {points.toReversed().map((point) => (
              <tr key={point.id}>
                <td>
                  <RawText text={formatTurnDate(point.day)} />
                </td>
                <td>{PROGRESS_EVENT_LABELS[point.reason]}</td>
                <td>
                  <RawText text={formatOptionalNumber(point[metric])} />
                </td>
                <td>
                  <RawText text={formatOptionalNumber(point.purse)} />
                </td>
              </tr>
            ))}
          </tbody>
        </table>
      )}
    </details>
  );
}
