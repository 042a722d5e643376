/*
 * Shows one delivery as a card: who brought it, what it is and on which terms it can be taken. The
 * delivery's flags pick one of three deals; a discovery and a promised commission show an
 * adjustable price, a gift does not, and all of them end in the same row of answers. The card
 * keeps no state of its own: the offer arrives through props, changes go out through onOffer and
 * the decision through onSettle. The odds are asked of the game again for each offer that is
 * rendered.
 */
import type { ReactElement, ReactNode } from 'react';
import { useGame } from '../../../app/use-game.ts';
import type { CommissionDelivery } from '../../../core/world/errands/commission-book.ts';
import { HUD_ICONS } from '../../assets/index.ts';
import { ItemSlot } from '../../kit/ItemSlot.tsx';
import { materialIcon } from '../../kit/material-icon.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { Panel } from '../../kit/Panel.tsx';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { PixelImage } from '../../kit/PixelImage.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { Stepper } from '../../kit/Stepper.tsx';
import { normalizeRarity } from '../../swords/rarity.ts';
import { isUnderOffer, magicStoneWords, offerStep } from './delivery-offer.ts';

export interface DeliveryCardProps {
  /**
   * Its Discovery and Gift flags choose the deal, and its AgreedReward is the price that offers
   * are measured against.
   */
  delivery: CommissionDelivery;
  offer: number;
  onOffer: (amount: number) => void;
  /** Null sends it away. */
  onSettle: (amount: number | null) => void;
  /** Absent for a deliverer who is no adventurer. */
  onSellTo?: () => void;
}

/**
 * Discovery is tested before Gift, so a delivery with both flags is priced as a discovery,
 * although the header still marks it as a gift.
 */
export function DeliveryCard(props: DeliveryCardProps): ReactElement {
  const { game } = useGame();
  const { delivery } = props;
  const { AdventurerID, AdventurerName, CustomerID, Gift, Discovery } = delivery;
  // A CustomerID above 0 means that the deliverer's regard is kept as a customer's trust;
  // otherwise it is the adventurer's affinity.
  const regard =
    CustomerID > 0 ? game.getCustomerNature(CustomerID).trust : game.getAdventurerAffinity(AdventurerID);
  return (
    <Panel variant="parch" corners={false} className="delivery">
      <header className="delivery__head">
        <b>
          {AdventurerName}
          {Gift && '（手土産）'}
        </b>
        <span className="soft">
          {'評価 '}
          {regard}
        </span>
      </header>
      <DeliveredGoods delivery={delivery} />
      {Discovery ? (
        <DiscoveryDeal {...props} />
      ) : Gift ? (
        <GiftDeal {...props} />
      ) : (
        <PromisedDeal {...props} />
      )}
    </Panel>
  );
}

/**
 * A magic stone is labelled as a single piece, whatever Quantity and Quality hold.
 */
const goodsLabel = ({ MagicStone, MaterialName, Quantity, Quality }: CommissionDelivery): string =>
  MagicStone ? '魔石 ×1' : `「${MaterialName}」×${Quantity}（品質${Quality}）`;

function DeliveredGoods({ delivery }: { delivery: CommissionDelivery }): ReactElement {
  const { game } = useGame();
  const { MaterialID, MaterialName, MagicStone, Discovery, WasUnknown } = delivery;
  const material = game.craft.materialManager.getMaterialData(MaterialID);
  // A discovery counts as unknown unless WasUnknown is exactly false, so a missing flag hides the
  // rarity too. The slot then looks common and the badge is left out, which keeps the card from
  // giving the rarity away.
  const isUnknown = Discovery === true && WasUnknown !== false;
  const rarity = isUnknown ? 'common' : normalizeRarity(material?.Rarity);
  return (
    <div data-first className="delivery__goods">
      <ItemSlot
        rarity={rarity}
        glyph={
          MagicStone ? (
            <PixelImage src={HUD_ICONS.magicStone} size={48} />
          ) : (
            materialIcon(MaterialID, MaterialName)
          )
        }
      />
      <b>{goodsLabel(delivery)}</b>
      {material && !isUnknown && <RarityBadge rarity={rarity} size="sm" pips={false} />}
    </div>
  );
}

/** Found by chance on a search: the price is open. */
function DiscoveryDeal({ delivery, offer, onOffer, onSettle, onSellTo }: DeliveryCardProps): ReactElement {
  const { game } = useGame();
  const { DeliveryID, AgreedReward, WasUnknown, Note } = delivery;
  // Follows the offer: each step of the amount asks for a new chance, and at 0 or less the buy
  // button is disabled.
  const chance = game.previewDiscoveryOfferChance(DeliveryID, offer);
  // Decides the wording only: below the asking price the button proposes, at or above it the
  // button buys.
  const isUnder = isUnderOffer(delivery, offer);
  return (
    <>
      <p className="soft">{WasUnknown === false ? '探索の成果：知っている素材' : '探索の成果：未知の素材'}</p>
      {Note && <p>{Note}</p>}
      <PriceLines
        asked="相手の言い値"
        agreed={AgreedReward}
        offered="こちらの提示額"
        offer={offer}
        least={1}
        isUnder={isUnder}
        onOffer={onOffer}
      />
      <p>{`この額で譲ってくれる見込み ${chance}%`}</p>
      <Answers
        refusal="買い取らない"
        onRefuse={() => onSettle(null)}
        visit="魔剣を売り込む"
        onSellTo={onSellTo}
      >
        <PixelButton once variant="gold" quiet disabled={chance <= 0} onClick={() => onSettle(offer)}>
          {isUnder ? 'この額を提案する' : '言い値で買い取る'}
        </PixelButton>
      </Answers>
    </>
  );
}

/**
 * Accepting settles with 0, which must not be confused with null: 0 takes the gift for nothing,
 * null sends it away. The offer is not used here.
 */
function GiftDeal({ delivery, onSettle, onSellTo }: DeliveryCardProps): ReactElement {
  const { MagicStone, Note } = delivery;
  return (
    <>
      <p>{MagicStone ? magicStoneWords(delivery) : Note}</p>
      {MagicStone && (
        <p className="soft">一個で製作中の一振りを即時完成。暦は進まず、素材倉庫の枠も使わない。</p>
      )}
      <p className="soft">頼んでいない持ち込み — 代金は受け取らないと言っている。</p>
      <Answers
        refusal="受け取らない"
        onRefuse={() => onSettle(null)}
        visit="話す・魔剣を売り込む"
        onSellTo={onSellTo}
      >
        <PixelButton variant="gold" quiet onClick={() => onSettle(0)}>
          ありがたく受け取る
        </PixelButton>
      </Answers>
    </>
  );
}

/** Commissioned at a price: paying less is possible, once, and costs trust. */
function PromisedDeal({ delivery, offer, onOffer, onSettle, onSellTo }: DeliveryCardProps): ReactElement {
  const { game } = useGame();
  const { DeliveryID, AgreedReward } = delivery;
  // With a reward of 100, an offer of 90 is a proposal that may fail, 100 keeps the promise and
  // 110 gets the plain pay-and-take label. An offer of 0 counts as under even if the agreed reward
  // is 0.
  const isUnder = isUnderOffer(delivery, offer);
  // Both figures are shown only for an offer below the promise. The loss of trust is announced
  // before the smith commits, as it applies whether or not the proposal succeeds.
  const { chance, affinityLoss } = game.previewCommissionPayment(DeliveryID, offer);
  return (
    <>
      <PriceLines
        asked="約束した報酬"
        agreed={AgreedReward}
        offered="支払う額"
        offer={offer}
        least={0}
        isUnder={isUnder}
        onOffer={onOffer}
      />
      {isUnder ? (
        <>
          <p>{`この額で譲ってくれる見込み ${chance}%`}</p>
          <p className="bad">{`成功しても失敗しても信頼 −${affinityLoss}（最低0）。`}</p>
        </>
      ) : (
        <p className="soft">約束どおり支払えば確実に受け取れ、信頼が育つ。</p>
      )}
      <Answers
        refusal="受け取らない"
        onRefuse={() => onSettle(null)}
        visit="魔剣を売り込む"
        onSellTo={onSellTo}
      >
        <PixelButton once variant="gold" quiet onClick={() => onSettle(offer)}>
          {isUnder ? 'この額を提案する' : offer === AgreedReward ? '約束どおり払う' : '支払って受け取る'}
        </PixelButton>
      </Answers>
    </>
  );
}

interface PriceLinesProps {
  asked: string;
  agreed: number;
  offered: string;
  offer: number;
  /**
   * The stepper's lower bound: 1 for a discovery, 0 for a commission, which may be offered
   * nothing.
   */
  least: number;
  /**
   * Colours the offered amount as a warning.
   */
  isUnder: boolean;
  onOffer: (amount: number) => void;
}

/**
 * The step comes from the agreed price and not from the current offer, so it stays the same while
 * the amount moves. An agreed price of 250 gives steps of 25; one of 4 rounds to 0 and is raised
 * to 1.
 */
function PriceLines({
  asked,
  agreed,
  offered,
  offer,
  least,
  isUnder,
  onOffer,
}: PriceLinesProps): ReactElement {
  return (
    <dl className="facts delivery__prices">
      <dt>{asked}</dt>
      <dd>
        <b>{formatGold(agreed)}</b>
      </dd>
      <dt>{offered}</dt>
      <dd>
        <Stepper label={offered} value={offer} min={least} step={offerStep(agreed)} onChange={onOffer}>
          <span className={isUnder ? 'bad' : undefined}>{formatGold(offer)}</span>
        </Stepper>
      </dd>
    </dl>
  );
}

interface AnswersProps {
  /**
   * Label of the refusing button, worded by each deal.
   */
  refusal: string;
  onRefuse: () => void;
  visit: string;
  onSellTo?: () => void;
  /** The main answer. */
  children: ReactNode;
}

/**
 * Refusal comes first and the main answer last. The button for offering a sword appears only if
 * onSellTo is given, so a deliverer without it gets two choices instead of three.
 */
function Answers({ refusal, onRefuse, visit, onSellTo, children }: AnswersProps): ReactElement {
  return (
    <footer className="delivery__answers">
      <PixelButton once act="leave" size="sm" onClick={onRefuse}>
        {refusal}
      </PixelButton>
      {onSellTo && (
        <PixelButton variant="wood" size="sm" onClick={onSellTo}>
          {visit}
        </PixelButton>
      )}
      <span data-answers>{children}</span>
    </footer>
  );
}
