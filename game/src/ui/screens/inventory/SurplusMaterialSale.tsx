/*
 * Sells a chosen number of units of one material and quality, then shows what was paid and what is
 * left. Each change of quality or quantity asks the session for a new quote, and sell hands that
 * very quote back to be carried out. A refused sale leaves the form open with the message. A
 * successful one replaces the inputs with the result, and the form then sells nothing more until
 * it is mounted again.
 */
import { type ReactElement, useRef, useState } from 'react';
import { momentOf } from '../../../app/moment.ts';
import { logAction } from '../../../app/play-log.ts';
import { useGame, useGameView } from '../../../app/use-game.ts';
import type { MaterialId } from '../../../core/rules/ids.ts';
import { ChoiceList } from '../../kit/ChoiceList.tsx';
import { useEscapeClose } from '../../kit/escape-stack.ts';
import { formatGold } from '../../kit/numbers.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { CountField } from './CountField.tsx';

export interface SurplusMaterialSaleProps {
  materialId: MaterialId;
  initialQuality: number;
  onClose: () => void;
}

/** Sells units of one quality, once. What came of it stays to be read. */
export function SurplusMaterialSale({
  materialId,
  initialQuality,
  onClose,
}: SurplusMaterialSaleProps): ReactElement {
  const { game, pushToast, refresh } = useGame();
  // The prop gives only the first value. StockTab uses the quality as key, so pressing another
  // quality there mounts a new form.
  const [quality, setQuality] = useState(initialQuality);
  // Held as typed text, so that the field can be empty while the player types. Number('') gives 0
  // for the quote.
  const [quantity, setQuantity] = useState('1');
  const [result, setResult] = useState<{ price: number; remaining: number } | null>(null);
  const [feedback, setFeedback] = useState('');
  // A ref changes at once, while state set in a handler is seen only in the next render.
  const isSelling = useRef(false);
  useEscapeClose(onClose);

  const stacks = useGameView(
    ({ craft }) => craft.materialManager.getMaterialStacks(materialId),
    [materialId],
  );
  // Asked again after each refresh too, so once a sale is done it no longer describes what was
  // sold. The result state does.
  const quote = useGameView(
    (game) => game.previewMaterialSale(materialId, quality, Number(quantity)),
    [materialId, quality, quantity],
  );
  const { ok, available, price, reason } = quote;
  // When none of the chosen quality is available, a line with 0 units is put in front, so that the
  // list still has an option for the selected value.
  const lots = available > 0 ? stacks : [{ Quality: quality, Quantity: 0 }, ...stacks];

  // Goes back to one unit, since the number typed for the old quality may exceed the stock of the
  // new one.
  const changeQuality = (next: number) => {
    setQuality(next);
    setQuantity('1');
    setFeedback('');
  };
  const changeQuantity = (text: string) => {
    setQuantity(text);
    setFeedback('');
  };
  const sell = () => {
    // A second press may come before the page has drawn the first one's result.
    if (isSelling.current || result || !ok) return;
    isSelling.current = true;
    // Failures are logged as well, so this comes before the branch on the outcome.
    const sale = game.sellMaterials(quote);
    logAction(sale.ok ? 'material:sold' : 'material:sale-failed', 1, {
      ...momentOf(game),
      outcome: sale.ok ? 'paid' : 'stale-or-unavailable',
      value: sale.price,
    });
    setFeedback(sale.message);
    // Opens the lock again, so the player can retry. After a success it stays shut.
    if (!sale.ok) {
      isSelling.current = false;
      return;
    }
    // Worked out from the quote made before the sale: with 5 available and 2 sold, 3 remain.
    // Stored, because the refresh below makes a new quote from the reduced stock.
    setResult({ price: sale.price, remaining: available - quote.quantity });
    pushToast(sale.message, 'good');
    refresh();
  };

  // Null for a quote that is not ok, which is shown as a dash instead of a number.
  const remaining = ok ? available - quote.quantity : null;
  return (
    <section aria-label="余剰素材の売却" className="material-sale">
      {!result && (
        <div className="material-sale__lot">
          <ChoiceList
            label="素材と品質"
            value={quality}
            options={lots.map(({ Quality, Quantity }) => ({
              id: Quality,
              label: `品質${Quality} · 在庫${Quantity}個`,
            }))}
            onChange={changeQuality}
          />
          <CountField
            label="売る個数"
            lessLabel="売る個数を1個減らす"
            moreLabel="売る個数を1個増やす"
            text={quantity}
            max={available}
            onChange={changeQuantity}
            autoFocus
          />
        </div>
      )}
      <dl className="facts">
        <dt>今回の入金</dt>
        <dd className="num price">
          <b>{formatGold(result ? result.price : price)}</b>
        </dd>
        <dt>売却後の同品質在庫</dt>
        <dd className="num">{(result ? result.remaining : remaining) ?? '—'}</dd>
      </dl>
      <div className="material-sale__acts">
        <PixelButton variant="wood" size="sm" onClick={onClose}>
          {result ? '閉じる' : 'やめる'}
        </PixelButton>
        {!result && (
          <PixelButton variant="gold" size="sm" disabled={!ok} onClick={sell}>
            売る
          </PixelButton>
        )}
      </div>
      {!result && reason && (
        <p role="status" className="warn">
          {reason}
        </p>
      )}
      {feedback && (
        <p role="status" className={result ? 'good' : 'bad'}>
          {feedback}
        </p>
      )}
    </section>
  );
}
