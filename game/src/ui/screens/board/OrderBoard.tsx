import { type ReactElement, useState } from 'react';
import { useGame, useGameView } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { SwordId } from '../../../core/rules/ids.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { Card } from '../../kit/Card.tsx';
import { ChoiceList } from '../../kit/ChoiceList.tsx';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { formatGold } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { rarityKanji } from '../../kit/rarity.ts';
import { normalizeRarity } from '../../swords/rarity.ts';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { canRequestMaterials, type OrderEntry, readOrders } from './order-list.ts';
import './OrderBoard.css';

export interface OrderBoardProps {
  onClose: () => void;
  /** Opens the screen on which adventurers are asked for materials. */
  onMaterialRequest?: () => void;
  initialFaction?: string | undefined;
}

const ALL = '';

/** The swords that factions and customers have ordered from the workshop. */
export function OrderBoard({
  onClose,
  onMaterialRequest,
  initialFaction = ALL,
}: OrderBoardProps): ReactElement {
  const { game, pushToast, refresh } = useGame();
  const [faction, setFaction] = useState(initialFaction);
  const [picking, setPicking] = useState<number | null>(null);
  /** Where the player is: once an order is delivered the next one takes its place. */
  const [place, setPlace] = useState(0);
  const orders = useGameView(readOrders);
  const factions = useGameView(({ craft }) => craft.getWorldFactions().map((entry) => entry.faction));
  const shown = faction ? orders.filter(({ order }) => order.Faction === faction) : orders;

  const deliver = (orderId: number, swordId: SwordId) => {
    if (!game.craft.fulfillOrder(orderId, swordId)) {
      pushToast(game.craft.getLastError() || '納品できなかった', 'bad');
      return;
    }
    pushToast('依頼を達成した — 報酬と名声を得た', 'good');
    setPicking(null);
    refresh();
  };
  return (
    <OverlayWindow
      wide
      fill
      title="剣の受注"
      subtitle="依頼掲示板 — 工房に届いた注文を受ける"
      help="board"
      onClose={onClose}
      footer={<BoardFooter onMaterialRequest={onMaterialRequest} />}
    >
      <div className="roster-controls">
        <span className="soft">所属勢力</span>
        <ChoiceList
          label="所属勢力"
          options={[{ id: ALL, label: 'すべての勢力' }, ...factions.map((id) => ({ id, label: id }))]}
          value={faction}
          onChange={setFaction}
        />
      </div>
      <p className="soft">
        勢力からの平時の注文は、友好以上になると不定期に届く。同じ勢力の注文には半年以上の間隔がある。待つ間も、店頭で剣を売って資金を回そう。
      </p>
      {shown.length === 0 && (
        <EmptyHint>
          {faction
            ? 'この勢力の注文はまだ届いていない。'
            : '受注はまだない。名が知られ、世が動けば、勢力から魔剣の注文が届く。'}
        </EmptyHint>
      )}
      <div className="board-grid">
        {shown.map((entry, index) => {
          const id = entry.order.OrderID;
          return (
            <OrderCard
              key={id}
              entry={entry}
              isNext={index === Math.min(place, shown.length - 1)}
              isPicking={id === picking}
              onPick={() => {
                setPicking(id);
                setPlace(index);
              }}
              onBack={() => setPicking(null)}
              onDeliver={(swordId) => deliver(id, swordId)}
            />
          );
        })}
      </div>
    </OverlayWindow>
  );
}

function BoardFooter({ onMaterialRequest }: Pick<OrderBoardProps, 'onMaterialRequest'>): ReactElement {
  const canRequest = useGameView(canRequestMaterials);
  let hint = '素材の調達は「素材依頼」から冒険者に頼める。';
  if (onMaterialRequest) {
    hint = canRequest
      ? '素材の調達は、この先の「素材依頼」で冒険者に頼める。'
      : 'まだ誰とも面識がなく、冒険者ギルドとも縁がない — いまは、店に来た相手に直に頼むこと';
  }
  return (
    <>
      <p className="board-advice">
        <span>この板は受け取る側 — 受注は世の動きで舞い込む（来店・戦・縁）。出す側は冒険者ギルドの板。</span>{' '}
        <span>{hint}</span>
      </p>
      {onMaterialRequest && canRequest && (
        <PixelButton variant="success" size="sm" onClick={onMaterialRequest}>
          素材依頼へ（冒険者に頼む）
        </PixelButton>
      )}
    </>
  );
}

interface OrderCardProps {
  entry: OrderEntry;
  /** The player goes on here. */
  isNext: boolean;
  /** Its swords are offered. */
  isPicking: boolean;
  onPick: () => void;
  onBack: () => void;
  onDeliver: (swordId: SwordId) => void;
}

function OrderCard({ entry, isNext, isPicking, onPick, onBack, onDeliver }: OrderCardProps): ReactElement {
  const { order, swords } = entry;
  const { RequiredRarity, RequiredCategory, MinQuality, Faction, RewardGold, RewardReputation, DeadlineDay } =
    order;
  const category = RequiredCategory || '魔剣';
  return (
    <Card className="note-card">
      <header data-first={isNext || undefined}>
        <b>{order.CustomerName}</b>
        {RequiredRarity && <RarityBadge size="sm" pips={false} rarity={normalizeRarity(RequiredRarity)} />}
      </header>
      <p>
        <b>
          {RequiredRarity ? `「${rarityKanji(RequiredRarity)}の${category}が要る」` : `「${category}が要る」`}
        </b>
      </p>
      <p className="note-card__terms">
        {MinQuality > 0 && <span>{`品質${MinQuality}以上`}</span>}
        {Faction && (
          <span className="soft">
            {'勢力: '}
            {Faction}
          </span>
        )}
        {DeadlineDay > 0 && (
          <span className="soft">
            {'期限 '}
            <RawText text={formatTurnDate(DeadlineDay)} />
          </span>
        )}
      </p>
      <p className="note-card__reward">
        <b className="num price">{formatGold(RewardGold)}</b>
        <span>{`名声 +${RewardReputation}`}</span>
      </p>
      {isPicking ? (
        <div data-answers className="note-card__swords">
          {swords.length === 0 && <span className="soft">条件を満たす在庫がない</span>}
          {swords.map(({ SwordID, SwordName, Quality }) => (
            <button key={SwordID} type="button" className="chip" onClick={() => onDeliver(SwordID)}>
              <span>{`${SwordName} を納品`}</span>
              <span className="soft">{`品質${Quality}`}</span>
            </button>
          ))}
          <PixelButton act="leave" size="sm" onClick={onBack}>
            戻る
          </PixelButton>
        </div>
      ) : (
        <PixelButton block variant="primary" onClick={onPick}>
          {`納品する（${swords.length}）`}
        </PixelButton>
      )}
    </Card>
  );
}
