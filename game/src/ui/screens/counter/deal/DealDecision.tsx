/*
 * Draws the foot of the trade panel: the figures that follow from the chosen price, the price
 * control, and the buttons that end the trade. Everything shown comes from the deal view, and the
 * buttons only report back through callbacks, so no sale, gift or farewell is carried out here. A
 * blocked reason in the readout governs both halves: it disables selling and takes the place of
 * the trust warning.
 */
import type { ReactElement } from 'react';
import type { SaleObjection } from '../../../../core/counter/sale/trust.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { GlossaryTerm } from '../../../kit/GlossaryTerm.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { caseText } from '../../parts/case-text.ts';
import { withPlusSign } from '../../parts/texts.ts';
import type { DealView } from './deal-view.ts';
import { PriceTuning } from './PriceTuning.tsx';
import { SALE_RISK_LABELS } from './readout-words.ts';

export interface DealDecisionProps {
  deal: DealView;
  /**
   * Stays available even when the sale is blocked, so the trade can still be ended.
   */
  onSeeOff: () => void;
  /**
   * Can only be reached when the deal carries a donation and its permission is ok.
   */
  onDonate: () => void;
  onSell: () => void;
}

/** The price, what it would bring, and the buttons that end the trade: side by side, since every sale needs them. */
export function DealDecision({ deal, onSeeOff, onDonate, onSell }: DealDecisionProps): ReactElement {
  // A proposal changes only the wording of the sell button; the same callback runs with or without
  // it.
  const { donation, proposal } = deal;
  const blocked = deal.readout?.blockedReason;
  // Serves as the tooltip while the gift is permitted; otherwise the reason for the refusal takes
  // its place.
  const giftTerms = donation
    ? `代金を取らずに渡す — ${donation.faction}との縁 +${donation.standing}`
    : undefined;
  // The marker on the actions falls back to undefined and not false, because React leaves out an
  // undefined data attribute but writes false as the text "false", which would still match a
  // selector on the attribute's presence.
  return (
    <div className="deal__foot panel-foot">
      <PriceFigures deal={deal} />
      {/* Where nothing can be sold, whoever has read which sword it is goes on from here. */}
      <div data-answers={blocked !== undefined || undefined} className="deal-actions">
        <PixelButton once act="leave" onClick={onSeeOff}>
          客を見送る
        </PixelButton>
        {donation && (
          <PixelButton
            once
            act="destroy"
            variant="magic"
            quiet
            disabled={!donation.permission.ok}
            title={donation.permission.ok ? giftTerms : donation.permission.reason}
            onClick={onDonate}
          >
            <RawText text={caseText('献上する（縁 +{standing}）', { standing: donation.standing })} />
          </PixelButton>
        )}
        {/* Where the price cannot be fitted first. */}
        <span data-answers>
          <PixelButton
            once
            variant="gold"
            quiet
            coach="counter-sell"
            disabled={blocked !== undefined}
            title={blocked ?? '客が応じれば売れる。断られても、辛抱が残っていれば言い直せる'}
            onClick={onSell}
          >
            {proposal ? 'この条件で引き渡す' : 'この値で売る'}
          </PixelButton>
        </span>
      </div>
    </div>
  );
}

/**
 * Keyed by every objection, so a new kind fails to compile until it has a text. The delta
 * placeholder receives the trust change, which is negative whenever one of these is shown.
 */
const OBJECTIONS: Readonly<Record<SaleObjection, string>> = {
  price: 'この値は客の見立てより高い。売れれば信頼 {delta}、断られても信頼が下がる。',
  strength: 'この剣は、この客の手に余る。売れば信頼 {delta}。',
};

/** The price and what it would bring. */
function PriceFigures({ deal }: { deal: DealView }): ReactElement {
  // The objection is shown only when nothing blocks the sale and trust would fall. The excess of
  // quality over capacity needs a known risk as well as a value. A trust change of 0 counts as
  // good and reads "+0", and one retry or none turns the count to the bad tone.
  const { terms, risk, trustChange, objection, retriesLeft, readout } = deal;
  // The levy and the net sum are based on what is paid now, not on the price. With a price of
  // 1000, 800 paid and a levy of 80, the line shows 80 levied, 720 net and 200 outstanding; the
  // outstanding part vanishes when the price is paid in full.
  const { price, paid, paidLevy } = terms;
  return (
    <>
      <p className="deal-line" aria-live="polite">
        <span>
          <span className="soft">
            <GlossaryTerm k="上納" />
          </span>{' '}
          <b className="num">{formatGold(paidLevy)}</b>
        </span>
        <span>
          <span className="soft">手取り</span> <b className="num">{formatGold(paid - paidLevy)}</b>
        </span>
        {price > paid && (
          <span>
            <span className="soft">未収金</span> <b className="num">{formatGold(price - paid)}</b>
          </span>
        )}
      </p>
      {deal.isForKeeping && <p>封じて保管する取引。この剣の手柄・英雄化・暴走は起きない。</p>}
      {readout?.blockedReason && (
        <p role="status" className="bad">
          <RawText text={caseText(readout.blockedReason)} />
        </p>
      )}
      {!readout?.blockedReason && objection && trustChange < 0 && (
        <p className="warn">
          <RawText text={translate(OBJECTIONS[objection], { delta: trustChange })} />
        </p>
      )}
      <p className="deal-line deal-outcome">
        {risk && (
          <span>
            <span className="soft">販売リスク</span>{' '}
            <b className={SALE_RISK_LABELS[risk.tendency].tone}>{SALE_RISK_LABELS[risk.tendency].label}</b>
            {risk.known && risk.excess !== undefined && (
              <span className="soft">
                {' 品質−器 '}
                {withPlusSign(risk.excess)}
              </span>
            )}
          </span>
        )}
        <span>
          <span className="soft">取引後の信頼</span>{' '}
          <b className={trustChange >= 0 ? 'num ok' : 'num bad'}>
            {trustChange >= 0 ? '+' : ''}
            {trustChange}
          </b>
        </span>
        <span>
          <span className="soft">言い直せる回数</span>{' '}
          <b className={retriesLeft <= 1 ? 'bad' : 'warn'}>
            <RawText text={translate('あと {n} 度', { n: retriesLeft })} />
          </b>
        </span>
      </p>
      <PriceTuning deal={deal} />
    </>
  );
}
