/*
 * Frames the window of the material shelf and switches between its three tabs. MaterialShelf holds
 * the open tab and the lot being sold, and passes each tab what it needs. Only the chosen tab is
 * mounted, so what a tab keeps for itself, such as the market's filters and quantities, is gone
 * once the player leaves it.
 */
import { type ReactElement, useState } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import type { MaterialId } from '../../../core/rules/ids.ts';
import { formatGold } from '../../kit/numbers.ts';
import { Tabs } from '../../kit/Tabs.tsx';
import { OverlayWindow } from '../../window/OverlayWindow.tsx';
import { MarketTab } from './MarketTab.tsx';
import { OrdersTab } from './OrdersTab.tsx';
import { StockTab } from './StockTab.tsx';
import { type Lot, type ShelfTab, shelfTabOf } from './shelf-view.ts';
import './shelf.css';

export interface MaterialShelfProps {
  onClose: () => void;
  /**
   * Read only when the window mounts. A later change does not move the player to another tab.
   */
  initialTab?: string | undefined;
  /** Marked on the market and among the goods on their way. */
  focusMaterialId?: MaterialId | undefined;
}

/** The materials in store, what the market offers, and what is on its way. */
export function MaterialShelf({ onClose, initialTab, focusMaterialId }: MaterialShelfProps): ReactElement {
  const [tab, setTab] = useState(() => shelfTabOf(initialTab));
  // Null while no sale is open. It is held here because StockTab needs it both to keep a sold-out
  // material listed and to place the sale form.
  const [selling, setSelling] = useState<Lot | null>(null);
  const { gold, used, capacity, incoming } = useGameView(({ craft }) => ({
    gold: craft.getPlayerGold(),
    used: craft.materialManager.getUsedStackSlots(),
    capacity: craft.materialManager.getCapacity(),
    incoming: craft.getMaterialOrderCount(),
  }));
  // Drops the open sale as well, so that coming back to the stock does not bring up an old form.
  const show = (next: ShelfTab) => {
    setTab(next);
    setSelling(null);
  };
  return (
    <OverlayWindow
      wide
      title="素材棚"
      subtitle={`発注は幾月かけて届く。 倉庫 ${used}/${capacity} 枠（素材×品質ごとに1枠）`}
      help="inventory"
      onClose={onClose}
      footer={
        tab === 'market' && (
          <span>
            <span className="soft">手元</span> <b className="num">{formatGold(gold)}</b>
          </span>
        )
      }
      tabs={
        <Tabs
          active={tab}
          onChange={show}
          tabs={[
            { id: 'stock', label: '在庫' },
            { id: 'market', label: '市場で発注' },
            { id: 'orders', label: `入荷待ち（${incoming}）` },
          ]}
        />
      }
    >
      {tab === 'stock' && <StockTab selling={selling} onSell={setSelling} />}
      {tab === 'market' && <MarketTab focusId={focusMaterialId} />}
      {tab === 'orders' && <OrdersTab focusId={focusMaterialId} />}
    </OverlayWindow>
  );
}
