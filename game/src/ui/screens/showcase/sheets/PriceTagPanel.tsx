import { type ReactElement, useId, useState } from 'react';
import { logAction } from '../../../../app/play-log.ts';
import { useGame, useGameView } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import { firstSwordStatus } from '../../../../guide/first-work/first-sword.ts';
import { FIRST_WORK_MARKS } from '../../../../guide/tutorial-marks.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { classNames } from '../../../kit/class-names.ts';
import { EmptyHint } from '../../../kit/EmptyHint.tsx';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { SwordIdleArt } from '../../../swords/SwordPicture.tsx';
import { changePrice, isPrice, priceFigures } from './price-figures.ts';

interface Listing {
  sword: Sword;
  price: number;
  isForSale: boolean;
  isCustom: boolean;
  materialCost: number | null;
}

function readListing({ craft }: GameSession, swordId: SwordId): Listing | null {
  const sword = craft.craftingSystem.getSword(swordId);
  if (!sword?.Appraised || sword.Status !== 'InStock' || !craft.isSwordDisplayed(swordId)) return null;
  return {
    sword,
    price: craft.getCurrentPrice(swordId),
    isForSale: craft.isForSale(swordId),
    isCustom: craft.getPriceInfo(swordId).hasCustomPrice,
    materialCost: craft.getSwordMaterialCost(swordId),
  };
}

const LISTINGS = [
  { forSale: true, label: '売り物', text: '値札の額で売る' },
  { forSale: false, label: '非売品', text: '看板として残し、売らない' },
] as const;

/** Whether a displayed sword is for sale, and at what price. */
export function PriceTagPanel({ swordId }: { swordId: SwordId }): ReactElement {
  const { game, refresh } = useGame();
  const [reply, setReply] = useState('');
  const listing = useGameView((session) => readListing(session, swordId), [swordId]);
  if (!listing) return <EmptyHint>展示できる剣がない。炉で一振り打とう。</EmptyHint>;
  const { sword, price, isForSale } = listing;
  const moment = () => ({ t: game.getDay(), sec: game.getPlayTimeSeconds(), outcome: `${swordId}` });

  const placePrice = (value: number) => {
    if (!isPrice(value)) return setReply('値札は1G以上の整数にしよう。');
    if (!game.craft.setCustomPrice(swordId, value)) return;
    if (firstSwordStatus(game).first?.SwordID === swordId) game.setGuideMark(FIRST_WORK_MARKS.priced);
    audio.se('se_price_tune');
    setReply('値札を付け替えた。まだ売買は成立していない。');
    logAction('exhibition:price', 1, { ...moment(), value });
    refresh();
  };
  const setListing = (forSale: boolean) => {
    if (forSale === isForSale || !game.craft.setForSale(swordId, forSale)) return;
    audio.se('se_ui_tab');
    setReply(
      forSale
        ? '売り物にした。値札の額で購入相談を受ける。'
        : '非売品にした。売り物に戻すまで、客はこの剣を買えない。',
    );
    logAction(forSale ? 'exhibition:forSale' : 'exhibition:notForSale', 1, moment());
    refresh();
  };

  return (
    <div className="exhibition-shop">
      <div className="exhibition-shop__sword">
        <SwordIdleArt sword={sword} />
        <div>
          <b>{sword.SwordName}</b>
          <p className="soft">
            #{swordId}
            {' · '}
            品質 {sword.Quality}
          </p>
        </div>
      </div>
      <div role="radiogroup" aria-label="展示品の売り方" className="exhibition-shop__listing">
        {LISTINGS.map(({ forSale, label, text }) => (
          <label key={label} className={classNames('chip', forSale === isForSale && 'is-active')}>
            <input
              type="radio"
              name="exhibition-listing"
              checked={forSale === isForSale}
              onChange={() => setListing(forSale)}
            />
            <b>{label}</b>
            <span>{text}</span>
          </label>
        ))}
      </div>
      <p className={isForSale ? undefined : 'warn'}>
        {isForSale ? (
          <RawText
            text={translate('いまは売り物。値札 {price} で購入相談を受ける。', { price: formatGold(price) })}
          />
        ) : (
          'いまは非売品。客は買えない。値札は残してあり、売り物に戻すと使う。'
        )}
      </p>
      <PriceForm listing={listing} onPlace={placePrice} />
      {reply && (
        <p role="status" className="good">
          {reply}
        </p>
      )}
    </div>
  );
}

interface PriceFormProps {
  listing: Listing;
  onPlace: (price: number) => void;
}

/** Typed prices change the figures at once, and the tag when they are confirmed. */
function PriceForm({ listing, onPlace }: PriceFormProps): ReactElement {
  const { sword, price: tagged, isCustom, materialCost } = listing;
  const field = useId();
  // What was typed for another price is outdated.
  const [draft, setDraft] = useState<{ tagged: number; text: string } | null>(null);
  const text = draft?.tagged === tagged ? draft.text : tagged > 0 ? `${tagged}` : '';
  const setText = (typed: string) => setDraft({ tagged, text: typed });
  const marketValue = sword.FinalPrice;
  const figures = priceFigures(text, tagged, marketValue, materialCost);
  const { typed, price, percentOfMarket, isHigh, profit } = figures;
  return (
    <>
      <form
        noValidate
        className="exhibition-shop__price"
        onSubmit={(event) => {
          event.preventDefault();
          onPlace(Number(text));
        }}
      >
        <label htmlFor={field}>値札</label>
        <input
          id={field}
          data-first
          type="number"
          inputMode="numeric"
          min={1}
          step={1}
          value={text}
          className="px-input num"
          onChange={(event) => setText(event.target.value)}
        />
        <PixelButton
          variant="gold"
          size="sm"
          quiet
          disabled={typed === null || (typed === tagged && isCustom)}
          onClick={() => onPlace(Number(text))}
        >
          値札を決める
        </PixelButton>
      </form>
      <p role="status" className="soft exhibition-shop__draft">
        {typed !== null && typed !== tagged && '値札の変更は「値札を決める」で確定する。'}
      </p>
      <div className="exhibition-shop__tuning">
        <PixelButton variant="wood" size="sm" onClick={() => setText(`${changePrice(price, 0.9)}`)}>
          −10%
        </PixelButton>
        <PixelButton variant="wood" size="sm" onClick={() => setText(`${changePrice(price, 1.1)}`)}>
          ＋10%
        </PixelButton>
        <PixelButton variant="wood" size="sm" onClick={() => setText(`${marketValue}`)}>
          市場価値にする
        </PixelButton>
      </div>
      <dl className="facts exhibition-shop__worth">
        <dt>市場価値（鑑定額）</dt>
        <dd className="num">{formatGold(marketValue)}</dd>
        <dt>使った素材の合計</dt>
        <dd className="num">{materialCost === null ? '記録なし' : formatGold(materialCost)}</dd>
        <dt>値札は市場価値の</dt>
        <dd className={classNames('num', isHigh && 'warn')}>{percentOfMarket}%</dd>
        {profit !== null && (
          <>
            <dt>素材を引いた差額</dt>
            <dd className={classNames('num', profit < 0 && 'bad')}>{formatGold(profit)}</dd>
          </>
        )}
      </dl>
    </>
  );
}
