/*
 * Asks for the final yes before a displayed sword is sold, showing the levy and what is left of
 * the price. The caller supplies the amounts and any obstacle; the buttons only report back
 * through onSell and onDecline.
 */
import type { ReactElement } from 'react';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { ExhibitionRequestDisplay } from './ExhibitionRequestDisplay.tsx';
import './request.css';

export interface ExhibitionSaleConfirmProps {
  swordId: SwordId;
  swordName: string;
  /**
   * The full price before the levy, shown on the rail as the tag or the bid.
   */
  price: number;
  /**
   * An amount of gold, not a rate: a price of 5000 with a levy of 500 leaves 4500.
   */
  levy: number;
  /** The price is the customer's own offer. */
  bid: boolean;
  /** Why the customer cannot buy now. */
  blocked: string | undefined;
  /**
   * Out of reach while blocked holds a reason; onDecline stays open even then.
   */
  onSell: () => void;
  onDecline: () => void;
}

/** The last question before a sword on display is handed over. */
export function ExhibitionSaleConfirm(props: ExhibitionSaleConfirmProps): ReactElement {
  const { swordId, swordName, price, levy, bid, blocked, onSell, onDecline } = props;
  // The changed key makes React mount a new panel, so no state inside carries over to the next
  // question.
  return (
    // Another sword or price is another question.
    <Panel key={`${swordId} ${price}`} className="talk-panel">
      <p data-first className="request__line on-parch big">
        <b>{swordName}</b>
        {' — '}
        この魔剣を引き渡しますか？
      </p>
      <ExhibitionRequestDisplay swordId={swordId} price={price} bid={bid}>
        {blocked && (
          <p role="status" className="bad">
            {blocked}
          </p>
        )}
        <dl className="facts">
          <dt>上納</dt>
          <dd className="num">{formatGold(levy)}</dd>
          <dt>手取り</dt>
          <dd className="num">{formatGold(price - levy)}</dd>
        </dl>
        <PixelButton
          variant="gold"
          quiet
          coach="counter-sell"
          disabled={blocked !== undefined}
          onClick={onSell}
        >
          引き渡す
        </PixelButton>
        <PixelButton act="leave" onClick={onDecline}>
          売らない
        </PixelButton>
      </ExhibitionRequestDisplay>
    </Panel>
  );
}
