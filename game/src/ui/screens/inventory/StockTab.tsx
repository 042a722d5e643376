/*
 * Lists the materials in store, with a button for each quality that opens a sale form inside the
 * material's row. The lot being sold belongs to the parent: a press goes up through onSell and
 * comes back as the selling prop, which decides the row that shows the form. StockTab also
 * remembers the pressed button, so that closing the form can give the keyboard focus a sensible
 * place.
 */
import { type ReactElement, useRef } from 'react';
import { useGameView } from '../../../app/use-game.ts';
import { classNames } from '../../kit/class-names.ts';
import { EmptyHint } from '../../kit/EmptyHint.tsx';
import { GrowingList } from '../../kit/GrowingList.tsx';
import { ItemSlot } from '../../kit/ItemSlot.tsx';
import { materialIcon } from '../../kit/material-icon.tsx';
import { RarityBadge } from '../../kit/RarityBadge.tsx';
import { normalizeRarity } from '../../swords/rarity.ts';
import { joinTranslated } from '../parts/texts.ts';
import { SurplusMaterialSale } from './SurplusMaterialSale.tsx';
import { type Lot, readStock, type StockEntry } from './shelf-view.ts';

export interface StockTabProps {
  /** The units whose sale is open. */
  selling: Lot | null;
  /**
   * Null closes the sale.
   */
  onSell: (lot: Lot | null) => void;
}

export function StockTab({ selling, onSell }: StockTabProps): ReactElement {
  // The material being sold is passed along so that its row, and the result shown in it, outlive
  // the sale of its last unit. Once the sale is closed, a material without stacks drops out of the
  // list.
  const stock = useGameView((game) => readStock(game, selling?.materialId), [selling?.materialId]);
  // Its element has a tabIndex of -1, which lets close focus it from code without adding a stop
  // for the Tab key.
  const grid = useRef<HTMLDivElement>(null);
  const opener = useRef<HTMLElement>(null);

  // The button is stored before the parent is told, because close later needs the one that was
  // pressed last.
  const open = (lot: Lot, button: HTMLElement) => {
    opener.current = button;
    onSell(lot);
  };
  const close = () => {
    // The focus waits for the next frame, so that React can first take away the form and whatever
    // went with it. Asked earlier, isConnected could still be true for a button about to vanish.
    onSell(null);
    // The last units of a kind take their button along, and the last material the whole list.
    requestAnimationFrame(() => {
      // From nearest to farthest: the pressed button, the list, then the selected tab, which
      // remains even when the list has given way to the hint.
      const places = [
        opener.current,
        grid.current,
        document.querySelector<HTMLElement>('.overlay [role="tab"][aria-selected="true"]'),
      ];
      // A ref may be null, and a stored button may have left the page. Both fail this test, and
      // the next place is tried.
      places.find((place) => place?.isConnected)?.focus();
    });
  };

  // Not reached while a sold-out material is still being sold, since readStock keeps that entry.
  if (stock.length === 0) {
    return <EmptyHint>素材がない。冒険者に頼むか、市場で発注しよう。届くまでには幾月かかる。</EmptyHint>;
  }
  return (
    <div ref={grid} tabIndex={-1}>
      <GrowingList items={stock} screenful={16} step={20} className="stock-grid">
        {(entry) => (
          <StockMaterialRow
            key={entry.material.MaterialID}
            entry={entry}
            selling={selling?.materialId === entry.material.MaterialID ? selling.quality : null}
            onSell={open}
            onClose={close}
          />
        )}
      </GrowingList>
    </div>
  );
}

interface StockMaterialRowProps {
  entry: StockEntry;
  /** The quality that is being sold. */
  selling: number | null;
  /**
   * Takes the button too, so that the focus can return to it.
   */
  onSell: (lot: Lot, button: HTMLElement) => void;
  onClose: () => void;
}

function StockMaterialRow({ entry, selling, onSell, onClose }: StockMaterialRowProps): ReactElement {
  const { material, stacks } = entry;
  const { MaterialID: materialId, MaterialName: name, Rarity, Description } = material;
  const rarity = normalizeRarity(Rarity);
  // Adds up all qualities: stacks of 3 and 5 show 8 held. For a sold-out material the sum starts
  // and stays at 0.
  const total = stacks.reduce((sum, { Quantity }) => sum + Quantity, 0);
  return (
    <article className={classNames('row stock-row', selling !== null && 'is-selected')}>
      <ItemSlot size="sm" rarity={rarity} glyph={materialIcon(materialId, name)} title={Description} />
      <div className="row__main">
        <span className="stock-row__facts">
          <b>{name}</b>
          <RarityBadge size="sm" pips={false} rarity={rarity} />
          <span>{`所持 ${total}`}</span>
          {stacks.length > 1 && <span className="soft">{`倉庫${stacks.length}枠`}</span>}
        </span>
        <div
          className="stock-row__lots"
          title={joinTranslated(stacks.map(({ Quality, Quantity }) => `品質${Quality}×${Quantity}`))}
        >
          {stacks.map(({ Quality: quality, Quantity }) => (
            <button
              key={quality}
              type="button"
              data-quality={quality}
              aria-label={`${name}の品質${quality}を売る`}
              aria-pressed={quality === selling}
              className="chip"
              onClick={(event) => onSell({ materialId, quality }, event.currentTarget)}
            >
              <span>{`品質${quality}`}</span>
              <b className="num">{`×${Quantity}`}</b>
              <span className="stock-row__sell">売る</span>
            </button>
          ))}
        </div>
      </div>
      {selling !== null && (
        <SurplusMaterialSale
          key={selling}
          materialId={materialId}
          initialQuality={selling}
          onClose={onClose}
        />
      )}
    </article>
  );
}
