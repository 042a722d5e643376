/*
 * Lists the customers who are expected, those of the current turn first and the later ones after
 * them, in an overlay window. The panel reads both forecasts from the game through one view and
 * hands each visit to a row, which only formats it. With no visits at all, a hint stands above the
 * empty list.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import type { CustomerForecast, ForecastReason } from '../../../core/counter/visit/visit-records.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import { translate } from '../../../i18n/translate.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { Panel } from '../../kit/Panel.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { FORECAST_QUEUE, FORECAST_TURNS } from './forecast-range.ts';
import './ForecastPanel.css';

/**
 * The record type demands a label for every ForecastReason, so a new reason does not compile until
 * it has one. The labels pass through translate when a row is drawn.
 */
const FORECAST_REASON_LABELS: Readonly<Record<ForecastReason, string>> = {
  Today: 'この半月に来店',
  Promise: '再訪の約束',
  VIP: 'VIP予約',
  Destiny: '宿命の客',
};

export function ForecastPanel({ onClose }: { onClose: () => void }): ReactElement {
  // The two results are joined as they come, with neither sorting nor removal of duplicates. The
  // same customer can therefore appear twice, which is why the list key also carries the index.
  const visits = useGameView((game) => [
    ...game.getTodayCustomerForecast(FORECAST_QUEUE),
    ...game.getUpcomingCustomerForecast(FORECAST_TURNS),
  ]);
  return (
    <OverlayWindow
      title="来店予告"
      subtitle="次の客を読み、いま何を打つか決める"
      help="forecast"
      onClose={onClose}
    >
      {visits.length === 0 && (
        <EmptyHint>まだ確かな噂はない。店を開けると、この半月の先頭客が分かる。</EmptyHint>
      )}
      <ol className="forecast">
        {visits.map((visit, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one person may come twice on a day
          <li key={`${visit.day}.${visit.customerId}.${index}`}>
            <ForecastRow visit={visit} />
          </li>
        ))}
      </ol>
    </OverlayWindow>
  );
}

function ForecastRow({ visit }: { visit: CustomerForecast }): ReactElement {
  // An empty nickname or affiliation is left out together with its brackets or dot, while an empty
  // desiredCategory is replaced by まだ読めない. A reason without a label is shown as its raw value.
  const { day, name, nickname, reason, affiliation, desiredCategory, arcStage, arcText } = visit;
  return (
    <Panel variant="parch" corners={false}>
      <div className="forecast__head">
        <b>
          {name}
          {nickname && `《${nickname}》`}
        </b>
        <span className="tag">
          {`${formatTurnDate(day)}・${translate(FORECAST_REASON_LABELS[reason] ?? reason)}`}
        </span>
      </div>
      <p>
        {affiliation && (
          <>
            {affiliation}
            {'・'}
          </>
        )}
        求める剣：
        <b>{desiredCategory || 'まだ読めない'}</b>
      </p>
      <p className="muted">
        <b>{`人物章 ${arcStage}`}</b>
        {' — '}
        {arcText}
      </p>
    </Panel>
  );
}
