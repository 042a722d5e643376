/*
 * Lists the pending deliveries and settles each one with the game. The amounts the smith is trying
 * out live here, keyed by delivery, and are passed to the cards; nothing reaches the game until a
 * card calls onSettle. The result comes back as a sound and a toast, and a refresh then reads the
 * list again.
 */
import { type ReactElement, useState } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { AdventurerId } from '../../../core/rules/ids.ts';
import type { CommissionDelivery } from '../../../core/world/errands/commission-book.ts';
import { markDeliverySupplied } from '../../../guide/learning-marks.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { DeliveryCard } from './DeliveryCard.tsx';
import './DeliveryPanel.css';

export interface DeliveryPanelProps {
  onClose: () => void;
  /** Calls whoever brought something to the counter. */
  onSellTo: (adventurerId: AdventurerId, name: string) => void;
}

/** What adventurers have brought to the shop, each to be paid, haggled over or refused. */
export function DeliveryPanel({ onClose, onSellTo }: DeliveryPanelProps): ReactElement {
  const { game, pushToast, refresh } = useGame();
  // Holds only amounts that were changed; a delivery without an entry shows its AgreedReward. Each
  // change copies the map, because React would ignore an update with the same object.
  const [offers, setOffers] = useState<ReadonlyMap<number, number>>(new Map());
  const deliveries = game.getPendingCommissionDeliveries();

  /** No amount: what was brought goes away again. */
  const settle = (delivery: CommissionDelivery, amount: number | null) => {
    // An amount of 0 is a real offer here; only null refuses the goods.
    const { ok, received, message, affinityDelta } = game.resolveCommissionDelivery(
      delivery.DeliveryID,
      amount,
    );
    // A failed call stops here: no sound, no learning mark and no refresh.
    if (!ok) return pushToast(message, 'bad');
    if (received) markDeliverySupplied(game, delivery);
    audio.se(received ? 'se_deal_seal' : 'se_deal_decline');
    // Goods obtained by paying too little still arrive, but a negative affinityDelta, say −3,
    // makes the toast 'info' instead of 'good'. Goods not received give 'bad'.
    pushToast(message, received ? (affinityDelta >= 0 ? 'good' : 'info') : 'bad');
    refresh();
  };

  return (
    <OverlayWindow
      wide
      title="素材の持ち込み"
      subtitle="依頼した素材を冒険者が届けに来た"
      help="delivery"
      footer="約束未満の提示は一度限り。断られると素材は持ち帰られる。探索品は言い値から交渉でき、手土産は無料。"
      onClose={onClose}
    >
      {deliveries.length === 0 && <EmptyHint>今は持ち込みがない。素材依頼を貼り出して待とう。</EmptyHint>}
      <div className="deliveries">
        {deliveries.map((delivery) => (
          <DeliveryCard
            key={delivery.DeliveryID}
            delivery={delivery}
            offer={offers.get(delivery.DeliveryID) ?? delivery.AgreedReward}
            onOffer={(amount) => setOffers(new Map(offers).set(delivery.DeliveryID, amount))}
            onSettle={(amount) => settle(delivery, amount)}
            onSellTo={
              delivery.AdventurerID > 0
                ? () => onSellTo(delivery.AdventurerID, delivery.AdventurerName)
                : undefined
            }
          />
        ))}
      </div>
    </OverlayWindow>
  );
}
