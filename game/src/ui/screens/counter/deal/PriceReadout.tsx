/*
 * Shows how the customer values the sword: a compact line with the sum and the chance of
 * agreement, and a separate list of the reasons behind it. Both read the same purchase readout,
 * whose separate precision flags decide between numbers and vaguer signs, so the sum may be exact
 * while the chance is still only a word.
 */
import type { ReactElement } from 'react';
import type { PurchaseReadout } from '../../../../core/counter/purchase/purchase-readout.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { Explained } from '../../../kit/Explained.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { caseText } from '../../parts/case-text.ts';
import { conditionClass } from '../../parts/tones.ts';
import { changeArrows } from './pricing.ts';
import { ACCEPTANCE_LABELS } from './readout-words.ts';

/** What the customer would pay for this sword, and whether the price will do: in numbers where the eye reads them. */
export function PriceReadout({ readout }: { readout: PurchaseReadout }): ReactElement {
  const { wtpLow, wtpHigh, wtpExact, preciseWtp, overEstimate, withinEstimate } = readout;
  const { label, tone } = ACCEPTANCE_LABELS[readout.outlook];
  // Being over the estimate is tested first and gives the bad tone even when the sum is exact;
  // otherwise an exact sum or a price within the estimate is good, and the rest is a warning.
  const isWithin = preciseWtp || withinEstimate;
  // An exact sum falls back to the upper bound if no exact value is given.
  return (
    <div className="price-read">
      <span className="soft">
        <Explained explanation="この客がこの一振りに出す額の見立て（剣ごとに変わる。懐そのものの上限は左の「払える上限（懐）」）">
          この剣に出す額
        </Explained>
      </span>
      <b className={`num ${overEstimate ? 'bad' : isWithin ? 'ok' : 'warn'}`}>
        {preciseWtp ? formatGold(wtpExact ?? wtpHigh) : `${formatGold(wtpLow)} 〜 ${formatGold(wtpHigh)}`}
      </b>
      {readout.preciseChance ? (
        <span className={`num ${conditionClass(readout.chance)}`}>{readout.chance}%</span>
      ) : (
        <span className={tone}>{label}</span>
      )}
    </div>
  );
}

/** Why the customer would pay more or less. */
export function PriceReasons({ readout }: { readout: PurchaseReadout }): ReactElement | null {
  const { reasons, preciseReasons } = readout;
  // Returning null spares the panel a heading with nothing beneath it.
  if (reasons.length === 0) return null;
  // With precise reasons 5 reads "+5%", -5 reads "-5%" and 0 reads "+0%" in the good tone.
  // Otherwise arrows replace the figure, though the tone still gives away the direction.
  return (
    <section>
      <h4>値付けの内訳</h4>
      <dl className="facts">
        {reasons.map(({ label, percent }) => (
          <div key={label} className="facts__pair">
            <dt>
              <RawText text={caseText(label)} />
            </dt>
            <dd className={`num ${percent >= 0 ? 'ok' : 'bad'}`}>
              {preciseReasons ? `${percent >= 0 ? '+' : ''}${percent}%` : changeArrows(percent)}
            </dd>
          </div>
        ))}
      </dl>
    </section>
  );
}
