/*
 * Puts a customer's wish for a displayed sword to the player, who can sell or decline. A
 * counteroffer changes the words, the price, its label and the button; without one the posted
 * price stands. The panel decides nothing itself but passes the choice to onSelect or onDecline.
 */
import type { ReactElement } from 'react';
import type { ExhibitionRequestTalk } from '../../../../core/counter/exhibition/requests.ts';
import { translate } from '../../../../i18n/translate.ts';
import { formatNumber } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { ExhibitionRequestDisplay, RequestLine } from './ExhibitionRequestDisplay.tsx';
import './request.css';

export interface ExhibitionRequestPanelProps {
  request: ExhibitionRequestTalk;
  onSelect: () => void;
  onDecline: () => void;
}

/** The customer wants a sword on display, at its tag or at a price of their own. */
export function ExhibitionRequestPanel(props: ExhibitionRequestPanelProps): ReactElement {
  const { request, onSelect, onDecline } = props;
  const { swordId, swordName, customerName, postedPrice, line: words, counteroffer } = request;
  // Undefined means that the customer takes the tag; the display then falls back to postedPrice.
  const price = counteroffer?.price;
  // The values go in first, and the finished line is then set in quotation marks and translated as
  // a whole.
  const spoken = translate(words, {
    sword: swordName,
    price: price === undefined ? '' : formatNumber(price),
  });
  // Without a bid the key ends in "undefined", so a bid equal to the posted price still mounts a
  // new panel. Selling is barred only when available is exactly false, so a request without a
  // counteroffer stays open.
  return (
    // Another sword or price is another question.
    <Panel key={`${swordId} ${price}`} className="talk-panel">
      <div data-first className="request__line on-parch">
        <RequestLine speaker={customerName} text={translate(`「${spoken}」`)} />
      </div>
      {counteroffer?.available === false && (
        <p role="status" className="bad">
          提示後に条件が変わったため、この金額では取引できない。
        </p>
      )}
      <ExhibitionRequestDisplay
        swordId={swordId}
        price={price ?? postedPrice}
        bid={counteroffer !== undefined}
      >
        <PixelButton variant="gold" disabled={counteroffer?.available === false} onClick={onSelect}>
          {counteroffer ? 'この提示額で売る' : 'この値札で売る'}
        </PixelButton>
        <PixelButton act="leave" onClick={onDecline}>
          売らない
        </PixelButton>
      </ExhibitionRequestDisplay>
    </Panel>
  );
}
