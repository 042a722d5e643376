import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { CustomerId } from '../../../core/rules/ids.ts';
import type { RecordedPoint } from '../../../core/rules/series-recorder.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { caseText } from '../parts/case-text.ts';
import { journalLineText } from '../parts/journal-text.ts';
import { type GrowthMetric, metricText } from './metric-text.ts';
import { PROGRESS_EVENT_LABELS, PROGRESS_METRIC_LABELS } from './progress-labels.ts';

export interface ChosenRecordProps {
  points: readonly RecordedPoint[];
  index: number;
  select: (index: number) => void;
  metric: GrowthMetric;
  customerId: CustomerId | undefined;
}

/** One moment of the record, with the ways to those before and after. */
export function ChosenRecord({
  points,
  index,
  select,
  metric,
  customerId,
}: ChosenRecordProps): ReactElement | null {
  const point = points[index];
  if (!point) return null;
  const { day, reason, purse, swordName } = point;
  const last = points.length - 1;
  const moment = `${formatTurnDate(day)} · ${translate(PROGRESS_EVENT_LABELS[reason])}`;
  return (
    <section className="progress__moment" aria-label="選んだ時点の記録">
      <header className="progress__head">
        <b>
          <RawText text={formatTurnDate(day)} />
        </b>
        <span>{PROGRESS_EVENT_LABELS[reason]}</span>
        <span className="soft">{`記録 ${index + 1} / ${points.length}`}</span>
      </header>
      <div className="progress__scrubber" data-quick>
        <PixelButton
          variant="wood"
          size="sm"
          aria-label="前の記録"
          disabled={index === 0}
          onClick={() => select(index - 1)}
        >
          ←
        </PixelButton>
        <input
          type="range"
          className="px-range"
          aria-label="記録を辿る"
          aria-valuetext={moment}
          min={0}
          max={last}
          value={index}
          disabled={last < 1}
          onChange={(event) => select(Number(event.target.value))}
        />
        <PixelButton
          variant="wood"
          size="sm"
          aria-label="次の記録"
          disabled={index >= last}
          onClick={() => select(index + 1)}
        >
          →
        </PixelButton>
      </div>
      <dl className="facts">
        <dt>{PROGRESS_METRIC_LABELS[metric]}</dt>
        <dd>
          <RawText text={metricText(point, metric)} />
        </dd>
        <dt>所持金</dt>
        <dd>
          <RawText text={metricText(point, 'purse')} />
          {purse !== undefined && ' G'}
        </dd>
        <dt>帯びている剣</dt>
        <dd>{swordName || '記録なし'}</dd>
      </dl>
      <DayNews customerId={customerId ?? point.customerId} day={day} />
    </section>
  );
}

function DayNews({
  customerId,
  day,
}: {
  customerId: CustomerId | undefined;
  day: number;
}): ReactElement | null {
  const news = useGameView(
    (game) =>
      customerId === undefined
        ? []
        : game
            .getShopNews(customerId)
            .filter((record) => record.day === day)
            .reverse(),
    [customerId, day],
  );
  if (news.length === 0) return null;
  return (
    <details>
      <summary>
        <RawText text={`${caseText('この半月に届いた報せ')} · ${news.length}`} />
      </summary>
      <ul>
        {news.map((record) => (
          <li key={record.id}>
            <RawText text={journalLineText(record)} />
          </li>
        ))}
      </ul>
    </details>
  );
}
