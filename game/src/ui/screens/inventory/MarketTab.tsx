/*
 * Lists the materials that can be ordered now, narrowed by category and rarity, and places orders
 * for them. MarketTab holds the filters and the quantity chosen for each material, while each
 * MarketOfferRow asks the session for price and arrival at its quantity and sends the order. A
 * material given as focus is marked, and its row is scrolled into view when the tab opens. After
 * an order the row's quantity returns to 1 and the game view is refreshed.
 */
import { type ReactElement, type Ref, useEffect, useRef, useState } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { MaterialRecord } from '../../../core/rules/database/records.ts';
import { formatFutureSpan } from '../../../core/rules/date-text.ts';
import type { MaterialId } from '../../../core/rules/ids.ts';
import { ChipFilter } from '../../kit/ChipFilter.tsx';
import { classNames } from '../../kit/class-names.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { Explained } from '../../kit/Explained.tsx';
import { GrowingList } from '../../kit/GrowingList.tsx';
import { ItemSlot } from '../../kit/ItemSlot.tsx';
import { materialIcon } from '../../kit/material-icon.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { rarityKanji } from '../../kit/rarity.ts';
import { normalizeRarity } from '../../swords/rarity.ts';
import { CountField } from './CountField.tsx';
import {
  MOST_ORDERED,
  marketCategories,
  marketRarities,
  orderQuantity,
  readMarket,
  readOffer,
} from './shelf-view.ts';

const ALL = '';
/**
 * The least step by which the list grows. A focused material further down raises it to its index
 * plus 2: at index 30 the step is 32, so that its row and the one after it fit into the first
 * step. Without a focus, or with one that the filters hide, findIndex gives -1, the sum is 1, and
 * 16 stands.
 */
const ROWS_AT_A_TIME = 16;

export function MarketTab({ focusId }: { focusId: MaterialId | undefined }): ReactElement {
  const [category, setCategory] = useState(ALL);
  const [rarity, setRarity] = useState(ALL);
  // Kept here and not in the rows, so that a quantity outlives its row when a filter hides it. A
  // material without an entry counts as 1.
  const [quantities, setQuantities] = useState<ReadonlyMap<MaterialId, number>>(new Map());
  const market = useGameView(readMarket);
  // Must be called before the early return below, since React needs the same hooks in the same
  // order on each render.
  const focused = useFocusedRow();

  if (market.length === 0) {
    return (
      <EmptyHint>
        まだ卸してくれる相手がいない。素材は自分の足か、人の縁で集めるしかない。
        行商人と縁が結べれば、この棚に品が並ぶ。
      </EmptyHint>
    );
  }
  // Both filters must agree. The chips are built from the whole market and not from this list, so
  // choosing one filter does not take away options of the other.
  const shown = market.filter(
    (material) =>
      (category === ALL || material.Category === category) && (rarity === ALL || material.Rarity === rarity),
  );
  // Copies the map, because React would skip the render if it were given the same, changed map
  // again.
  const setQuantity = (id: MaterialId, quantity: number) =>
    setQuantities(new Map(quantities).set(id, quantity));
  const filter = (id: string, label = id) => ({ id, label });
  return (
    <>
      <div className="shelf-filters">
        <span className="soft">種別</span>
        <ChipFilter
          label="種別"
          options={[filter(ALL, '全て'), ...marketCategories(market).map((id) => filter(id))]}
          value={category}
          onChange={setCategory}
        />
        <span className="soft">レア度</span>
        <ChipFilter
          label="レア度"
          options={[filter(ALL, '全て'), ...marketRarities(market).map((id) => filter(id, rarityKanji(id)))]}
          value={rarity}
          onChange={setRarity}
        />
      </div>
      {shown.length === 0 && (
        <EmptyHint>その絞り込みに合う素材が市場にない。交易網へ出資すると、扱える等級が広がる。</EmptyHint>
      )}
      <GrowingList
        key={`${category} ${rarity}`}
        items={shown}
        step={Math.max(ROWS_AT_A_TIME, shown.findIndex(({ MaterialID }) => MaterialID === focusId) + 2)}
        className="rows"
      >
        {(material) => {
          const { MaterialID: id } = material;
          return (
            <MarketOfferRow
              key={id}
              ref={id === focusId ? focused : undefined}
              material={material}
              quantity={quantities.get(id) ?? 1}
              onQuantity={(quantity) => setQuantity(id, quantity)}
              isFocused={id === focusId}
            />
          );
        }}
      </GrowingList>
    </>
  );
}

/** Brings the row that the player was sent to into view. */
export function useFocusedRow(): Ref<HTMLDivElement> {
  // Stays null when no row takes the ref, and then the effect does nothing.
  const row = useRef<HTMLDivElement>(null);
  // The empty dependency list makes this run once, after the first render of the calling
  // component. Later renders, such as after an order, leave the player's scroll position alone. A
  // row that is not drawn by then is not scrolled to.
  useEffect(() => {
    row.current?.scrollIntoView({ block: 'nearest' });
  }, []);
  return row;
}

interface MarketOfferRowProps {
  ref: Ref<HTMLDivElement> | undefined;
  material: MaterialRecord;
  quantity: number;
  /**
   * Receives a quantity already forced into 1 to 99 by orderQuantity. The field shows that number
   * and not the typed text, so clearing it gives Number('') = 0 and at once shows 1.
   */
  onQuantity: (quantity: number) => void;
  isFocused: boolean;
}

function MarketOfferRow({
  ref,
  material,
  quantity,
  onQuantity,
  isFocused,
}: MarketOfferRowProps): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const { MaterialID: id, MaterialName: name, BaseQuality, Rarity, Description } = material;
  const rarity = normalizeRarity(Rarity);
  // The quantity is among the dependencies because cost, estimate and arrival are all asked for
  // the whole order, not for one unit.
  const { estimate, arrival, cost } = useGameView(
    (game) => readOffer(game, material, quantity),
    [material, quantity],
  );
  // Only when exact is set is trueCost shown. Otherwise the row shows the range from low to high.
  const { exact, trueCost, low, high } = estimate;

  const placeMarketOrder = () => {
    const { craft } = game;
    // Read before the order is placed, so the message names the span that applied when the player
    // pressed.
    const when = formatFutureSpan(craft.getMaterialOrderDays(id, quantity));
    // A result of 0 or less means that no order was made. The quantity is then kept, so the player
    // can change it and try again.
    if (craft.placeMaterialOrder(id, quantity, BaseQuality) <= 0) {
      pushToast(craft.getLastError() || '発注できなかった', 'bad');
      return;
    }
    // Affects later renders only: the message below still uses the quantity and cost of this
    // press.
    onQuantity(1);
    audio.se('se_material_buy');
    pushToast(`${name} ×${quantity} を発注（${formatGold(cost)}・${when}に入荷）`, 'good');
    refresh();
  };

  return (
    <div
      ref={ref}
      data-first={isFocused || undefined}
      className={classNames('row market-row', isFocused && 'is-focus')}
    >
      <ItemSlot size="sm" rarity={rarity} glyph={materialIcon(id, name)} />
      <div className="row__main">
        <span className="market-row__name">
          <b>{name}</b>
          <RarityBadge size="sm" pips={false} rarity={rarity} />
        </span>
        <span className="soft">{Description}</span>
      </div>
      <div className="market-row__price">
        <b className="num price">
          <Explained
            explanation={
              exact
                ? '精通済み：正当な価値が確定している'
                : '解像度が低く価値を読みきれない。使い込む（精通する）と確定する'
            }
          >
            {exact ? formatGold(trueCost) : `≈ ${formatGold(low)}〜${formatGold(high)}`}
          </Explained>
        </b>
        <span className="soft">{`入荷 ${arrival}`}</span>
      </div>
      <CountField
        label="数量"
        text={`${quantity}`}
        max={MOST_ORDERED}
        onChange={(text) => onQuantity(orderQuantity(Number(text)))}
      />
      <PixelButton
        once
        variant="gold"
        size="sm"
        quiet
        title={`代金は発注した時に払う。入荷 ${arrival}`}
        onClick={placeMarketOrder}
      >
        発注
      </PixelButton>
    </div>
  );
}
