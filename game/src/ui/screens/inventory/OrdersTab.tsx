/*
 * Shows the orders on their way, the next to arrive first, each with its progress and a button to
 * cancel it. OrdersTab takes the sorted list from readIncoming, which already joins to each order
 * what cancelling it would cost. IncomingOrderRow shows that cost on its button and again in the
 * message after a cancellation, then refreshes the view so that the list is read anew.
 */
import type { ReactElement, Ref } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { formatSpan } from '../../../core/rules/date-text.ts';
import type { MaterialId } from '../../../core/rules/ids.ts';
import { classNames } from '../../kit/class-names.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { ItemSlot } from '../../kit/ItemSlot.tsx';
import { materialIcon } from '../../kit/material-icon.tsx';
import { formatNumber } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { normalizeRarity } from '../../swords/rarity.ts';
import { useFocusedRow } from './MarketTab.tsx';
import { type IncomingOrder, readIncoming } from './shelf-view.ts';

export function OrdersTab({ focusId }: { focusId: MaterialId | undefined }): ReactElement {
  const orders = useGameView(readIncoming);
  // Called before the early return, to keep the order of hooks the same whether or not there are
  // orders.
  const focused = useFocusedRow();
  if (orders.length === 0) {
    return <EmptyHint>入荷待ちの発注はない。「市場で発注」から素材を取り寄せよう。</EmptyHint>;
  }
  // Several orders may be for the focused material. All of them are marked, but only the first
  // takes the ref, since one ref can hold one row. As the list is sorted by arrival, that is the
  // one due soonest.
  const first = orders.find(({ MaterialID }) => MaterialID === focusId);
  return (
    <div className="rows">
      {orders.map((order) => (
        <IncomingOrderRow
          key={order.OrderID}
          ref={order === first ? focused : undefined}
          order={order}
          isFocused={order.MaterialID === focusId}
        />
      ))}
    </div>
  );
}

interface IncomingOrderRowProps {
  ref: Ref<HTMLDivElement> | undefined;
  order: IncomingOrder;
  isFocused: boolean;
}

function IncomingOrderRow({ ref, order, isFocused }: IncomingOrderRowProps): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const { craft } = game;
  // Progress is a fraction: the bar multiplies it by 100 and rounds, so 0.456 is drawn as 46%.
  const {
    OrderID,
    MaterialID,
    MaterialName,
    Quantity,
    Quality,
    RemainingDays,
    Progress,
    Source,
    forfeit,
    refund,
  } = order;
  // The order carries no rarity that is used here, so it is looked up by material. The optional
  // chaining hands undefined to normalizeRarity if the material has no record.
  const rarity = useGameView(
    ({ craft }) => normalizeRarity(craft.materialManager.getMaterialData(MaterialID)?.Rarity),
    [MaterialID],
  );
  const cancelMarketOrder = () => {
    // When the session refuses, nothing is said and nothing is refreshed.
    if (!craft.cancelMaterialOrder(OrderID, true)) return;
    // The amounts come from the order as it was drawn, so they can still be named after the order
    // itself is gone. With a forfeit of 0 the message speaks only of the repayment.
    pushToast(
      forfeit > 0
        ? `発注を取り消した（${formatNumber(refund)}G を払い戻し・手付 ${formatNumber(forfeit)}G は戻らない）`
        : '発注を取り消した（代金を払い戻し）',
      'info',
    );
    refresh();
  };
  return (
    <div
      ref={ref}
      data-first={isFocused || undefined}
      className={classNames('row incoming-row', isFocused && 'is-focus')}
    >
      <ItemSlot size="sm" rarity={rarity} glyph={materialIcon(MaterialID, MaterialName)} />
      <div className="row__main">
        <span>
          <b>{MaterialName}</b>
          <b className="num">{` ×${Quantity}`}</b>
        </span>
        <span className="soft">{`品質${Quality}`}</span>
      </div>
      <div className="incoming-row__way">
        <span className="incoming-row__when">
          <span>{`あと ${formatSpan(RemainingDays)}`}</span>
          <span className="soft">{Source === 'Commission' ? '冒険者の素材集め依頼' : '市場発注'}</span>
        </span>
        <div className="progress">
          <i style={{ width: `${Math.round(Progress * 100)}%` }} />
        </div>
      </div>
      <PixelButton
        once
        variant="danger"
        size="sm"
        title={forfeit > 0 ? `手付 ${formatNumber(forfeit)}G は戻らない` : undefined}
        onClick={cancelMarketOrder}
      >
        {forfeit > 0 ? `取消（手付 −${formatNumber(forfeit)}G）` : '取消'}
      </PixelButton>
    </div>
  );
}
