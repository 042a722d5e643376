/*
 * Shows a material that a visitor offers and turns the player's choice into one answer to the
 * game. What the visitor knows and what the player can see decide which facts, warnings and
 * buttons appear. The panel's own buttons all end in answer; those that may cost gold get their
 * props from deal, which compares the game's price for that action with the purse. After a
 * successful answer the conversation is read anew and handed up, and then the game view is
 * refreshed.
 */
import type { ReactElement, ReactNode } from 'react';
import { useGame } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { MaterialOffer } from '../../../../core/counter/conversation/conversation-system.ts';
import type { ConversationView } from '../../../../core/counter/conversation/talk-view.ts';
import type { OfferAnswer } from '../../../../core/counter/offers/material-offers.ts';
import { ItemSlot } from '../../../kit/ItemSlot.tsx';
import { materialIcon } from '../../../kit/material-icon.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { Panel } from '../../../kit/Panel.tsx';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { RarityBadge } from '../../../kit/RarityBadge.tsx';
import { normalizeRarity } from '../../../swords/rarity.ts';
import { TalkHeader } from '../talk/TalkHeader.tsx';
import './offers.css';

export interface MaterialOfferPanelProps {
  view: ConversationView;
  offer: MaterialOffer;
  /** Sends the visitor away without an answer. */
  leave: ReactNode;
  /**
   * Gets the conversation as it stands after the answer, null included. It is not called when the
   * game turns the answer back.
   */
  onUpdate: (view: ConversationView | null) => void;
}

/** From so many times the asking price on, the true worth is a find. */
const BARGAIN_RATIO = 1.5;

/** A material on the counter, to be bought, bargained for or talked out of its owner. */
export function MaterialOfferPanel(props: MaterialOfferPanelProps): ReactElement {
  const { view, offer, leave, onUpdate } = props;
  const { game, pushToast, refresh } = useGame();
  // trueValue is marked as good only above BARGAIN_RATIO times askPrice: with 200 asked, 300 stays
  // plain and 301 is marked. It is shown as a fact only when the player sees it.
  const { materialId, materialName, quantity, quality, askPrice, trueValue } = offer;
  // Needs both sides: the visitor does not know the worth and the player does. It opens the
  // warning about rumours and the lowball, swindle and teach buttons; without it the player can
  // accept, haggle or decline.
  const canExploit = !offer.theyKnowValue && offer.playerSeesTrue;
  // A material without data passes undefined on to normalizeRarity instead of failing here.
  const rarity = normalizeRarity(game.craft.materialManager.getMaterialData(materialId)?.Rarity);

  const answer = (action: OfferAnswer) => {
    // On failure the message is the whole effect: no sound, no update, and the offer stays on the
    // counter.
    const { ok, received, deceit, message } = game.resolveMaterialOffer(action);
    if (!ok) {
      pushToast(message, 'bad');
      return;
    }
    // The sound follows received alone, while the good tone also needs an honest deal. A material
    // gained by deceit therefore plays the buying sound with a neutral message.
    audio.se(received ? 'se_material_buy' : 'se_deal_decline');
    pushToast(message, received && !deceit ? 'good' : 'info');
    // Must come after resolveMaterialOffer, or the parent would be given the conversation from
    // before the answer.
    onUpdate(game.getConversationView());
    refresh();
  };

  // Puts the game's price for an action in full-width brackets. Haggle and lowball use it; the
  // accept and teach labels print askPrice and trueValue from the offer itself.
  const price = (action: OfferAnswer) => (
    <>
      {'（'}
      {formatGold(game.getMaterialOfferPrice(action))}
      {'）'}
    </>
  );
  // A price equal to the purse can still be paid; with 300 gold, 300 passes and 301 does not.
  const isTooDear = (action: OfferAnswer) => game.getMaterialOfferPrice(action) > game.getGold();
  // Props shared by the buttons that the purse can hold back. The obstacle becomes the tooltip
  // only while the button is disabled. Decline does without them, so lack of gold never blocks it.
  const deal = (action: OfferAnswer) => ({
    once: true,
    quiet: true,
    disabled: isTooDear(action),
    title: isTooDear(action) ? game.getMaterialOfferObstacle(action) : undefined,
    onClick: () => answer(action),
  });
  return (
    <Panel variant="parch" className="talk-panel" title="持ちかけられた品">
      <TalkHeader view={view} />
      <div className="offer scroll">
        <div className="offer__item">
          <ItemSlot size="md" rarity={rarity} glyph={materialIcon(materialId, materialName)} />
          <div data-first>
            <p>
              <b>{materialName}</b>
              {` ×${quantity}`} {offer.isNewMaterial && <span className="tag tag--info">初めて見る</span>}
            </p>
            <p>
              <RarityBadge size="sm" pips={false} rarity={rarity} /> <span className="soft">品質</span>{' '}
              <span className="num">{quality}</span>
            </p>
          </div>
        </div>
        <dl className="facts offer__facts">
          <dt>言い値</dt>
          <dd className="num">
            <em>
              <b>{formatGold(askPrice)}</b>
            </em>
          </dd>
          <dt>{offer.playerSeesTrue ? 'あなたが見抜いた真価' : '真価'}</dt>
          {offer.playerSeesTrue ? (
            <dd className={trueValue > BARGAIN_RATIO * askPrice ? 'num good' : 'num'}>
              {formatGold(trueValue)}
            </dd>
          ) : (
            <dd className="soft">？（鑑定眼が足りない）</dd>
          )}
        </dl>
        {offer.theyKnowValue ? (
          <p className="ok">この相手は値打ちを分かっている</p>
        ) : (
          <p className="warn">この相手は値打ちを分かっていない</p>
        )}
        {isTooDear('accept') && <p className="bad">{game.getMaterialOfferObstacle('accept')}</p>}
        {canExploit && (
          <p className="note">
            相手の無知につけ込んだ取引は、いつか噂になる。知られたとき、この人物は二度と品を持ってこない。
          </p>
        )}
      </div>
      <div className="talk__foot panel-foot">
        {leave}
        <div data-answers className="offer__answers">
          <PixelButton variant="gold" {...deal('accept')}>
            言い値で買う（
            {formatGold(askPrice)}
            {'）'}
          </PixelButton>
          <PixelButton variant="wood" {...deal('haggle')}>
            少し値切る
            {price('haggle')}
          </PixelButton>
          {canExploit && (
            <>
              <PixelButton variant="wood" {...deal('lowball')}>
                二束三文で引き取る
                {price('lowball')}
              </PixelButton>
              <PixelButton variant="wood" {...deal('swindle')}>
                言葉巧みに、ただで譲り受ける
              </PixelButton>
              <PixelButton variant="success" {...deal('teach')}>
                真価を教え、正当な額を払う（
                {formatGold(trueValue)}
                {'）'}
              </PixelButton>
            </>
          )}
          <PixelButton act="leave" quiet onClick={() => answer('decline')}>
            断る
          </PixelButton>
        </div>
      </div>
    </Panel>
  );
}
