/*
 * Lets the player name a price for a sword that a visitor owns and puts it to the game. The typed
 * text is the one thing the player edits: each render turns it into a fresh quote, which supplies
 * the acceptance chance, and through readOffer into a whole amount of gold or null. The quote of
 * the first render is kept apart as a steady base for the step buttons. A proposal that the game
 * processes ends in onResolved, accepted or not; one that it turns back leaves the panel open.
 */
import { type ReactElement, type ReactNode, useId, useState } from 'react';
import { logMoment } from '../../../../app/moment.ts';
import { useGame } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { ConversationView } from '../../../../core/counter/conversation/talk-view.ts';
import type { BuybackResult } from '../../../../core/counter/offers/sword-buyback.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { spanOrUnderHalfMonth } from '../deal/pricing.ts';
import { TalkHeader } from '../talk/TalkHeader.tsx';
import { offerStep, readOffer, stepOffer } from './buyback-offer.ts';
import './offers.css';

export interface BuybackPanelProps {
  view: ConversationView;
  /** Sends the visitor away. */
  leave: ReactNode;
  onCancel: () => void;
  onResolved: (result: BuybackResult) => void;
}

/** One try to buy a sword back from its owner. */
export function BuybackPanel({ view, leave, onCancel, onResolved }: BuybackPanelProps): ReactElement {
  const { game, pushToast } = useGame();
  const { customerId } = view;
  // Read once, on the first render, so the step size and the fallback estimate stay put while the
  // player types. A change of customerId alone does not read it again; another customer needs a
  // new mount.
  const [first] = useState(() => game.getSwordBuybackQuote(customerId));
  // Kept as text, since a field can be empty or half typed. The fallback of 1 is never seen,
  // because a missing first quote ends in the early return below.
  const [offerText, setOfferText] = useState(`${first?.estimatedValue ?? 1}`);
  const offerField = useId();
  const gold = game.getGold();
  // Asked with the bare number before readOffer has checked it, so an empty field asks with 0.
  const quote = game.getSwordBuybackQuote(customerId, Number(offerText));

  // first stays as it was, but quote is read anew, so this branch can also appear later, when the
  // game stops giving one. The hooks stand above it because React needs the same hooks on each
  // render.
  if (!first || !quote) {
    return (
      <Panel variant="parch" className="talk-panel" title="買い戻しの相談">
        <p>持ち主の手元に、その剣はもうない。</p>
        <div className="talk__foot">
          {leave}
          <PixelButton act="leave" onClick={onCancel}>
            会話に戻る
          </PixelButton>
        </div>
      </Panel>
    );
  }

  const { askingPrice } = quote;
  const offer = readOffer(offerText, gold);
  // Taken from the first asking price: 850 gives steps of 10 and 12000 gives steps of 1000.
  const step = offerStep(first.askingPrice);
  // With 250 gold, a step of 10 takes 245 to 250 and not to 255, since stepOffer keeps the result
  // within the purse.
  const change = (by: number) => setOfferText(stepOffer(offerText, by, first.estimatedValue, gold));
  const propose = () => {
    if (offer === null) return;
    const result = game.proposeSwordBuyback(customerId, offer);
    // A refusal to process is not a declined offer: the text stays, onResolved is not called and
    // the player can change the amount.
    if (!result.ok) {
      for (const note of result.notes) pushToast(note, 'bad');
      return;
    }
    // From here on the try counts, and accepted only picks the sound and the tone of the notes.
    audio.se(result.accepted ? 'se_material_buy' : 'se_deal_decline');
    logMoment(game, 'talk:buyback');
    for (const note of result.notes) pushToast(note, result.accepted ? 'good' : 'info');
    onResolved(result);
  };

  return (
    <Panel variant="parch" className="talk-panel" title="買い戻しの相談">
      <TalkHeader view={view} />
      <div className="offer scroll">
        <b data-first className="big">
          {quote.swordName}
        </b>
        <dl className="facts offer__facts">
          <dt>以前の販売額</dt>
          <dd className="num">{formatGold(quote.soldPrice)}</dd>
          <dt>保有期間</dt>
          <dd>{spanOrUnderHalfMonth(quote.heldDays)}</dd>
          <dt>現在の浸食</dt>
          <dd className="num">{Math.round(quote.erosion)}%</dd>
          <dt>使用後の査定目安</dt>
          <dd className="num">{formatGold(quote.estimatedValue)}</dd>
          <dt>持ち主の希望額</dt>
          <dd className="num">
            <em>
              <b>{formatGold(askingPrice)}</b>
            </em>
          </dd>
        </dl>
        <label htmlFor={offerField}>こちらの提示額</label>
        <div className="offer__row" data-quick>
          <PixelButton variant="wood" disabled={Number(offerText) <= 1} onClick={() => change(-step)}>
            {`−${formatGold(step)}`}
          </PixelButton>
          <input
            id={offerField}
            type="number"
            className="px-input num"
            min={1}
            max={gold}
            step={step}
            value={offerText}
            onChange={(event) => setOfferText(event.target.value)}
          />
          <PixelButton variant="wood" disabled={Number(offerText) >= gold} onClick={() => change(step)}>
            {`＋${formatGold(step)}`}
          </PixelButton>
          <PixelButton
            variant="wood"
            disabled={askingPrice > gold}
            onClick={() => setOfferText(`${askingPrice}`)}
          >
            希望額に合わせる
          </PixelButton>
        </div>
        <p>
          <span className="soft">受けてもらえる確率</span> <b className="num">{quote.acceptanceChance}%</b>
        </p>
        <p className="soft">希望額以上なら必ず成立。低い額では断られる場合があり、交渉は一度きり。</p>
      </div>
      <div className="talk__foot panel-foot">
        {leave}
        <PixelButton act="leave" onClick={onCancel}>
          会話に戻る
        </PixelButton>
        <span data-answers>
          <PixelButton once variant="gold" disabled={offer === null} onClick={propose}>
            この額を提示する
          </PixelButton>
        </span>
      </div>
    </Panel>
  );
}
