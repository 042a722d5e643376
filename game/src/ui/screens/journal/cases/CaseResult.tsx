import type { ReactElement } from 'react';
import { useGame } from '../../../../app/use-game.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';
import { CaseText } from '../../parts/CaseText.tsx';
import { caseText } from '../../parts/case-text.ts';
import type { CaseSectionProps } from './case-action.ts';

const OFFERS = [
  { factor: 0.8, label: '{price} で交渉する' },
  { factor: 1.2, label: '{price} で労に報いる' },
];

/** What came of it, and what the smith pays for it. */
export function CaseResult({ record, act }: CaseSectionProps): ReactElement {
  const { id, outcome, entries, quantity = 0, materialId } = record;
  const lastEntry = entries.at(-1);
  return (
    <>
      <div className="note">
        <h4 className="news__title">
          <CaseText text="届いた結果" />
        </h4>
        <p>
          <CaseText text={outcome ?? lastEntry?.text ?? ''} values={lastEntry?.vars} />
        </p>
      </div>
      {quantity > 0 && materialId !== undefined && <Purchase record={record} act={act} />}
      <PixelButton
        act={quantity > 0 ? 'leave' : 'main'}
        onClick={() => act((game) => game.settleContinuingCase(id, false))}
      >
        <CaseText text={quantity > 0 ? '買わずに相談を終える' : '結果を受け取り、相談を終える'} />
      </PixelButton>
    </>
  );
}

function Purchase({ record, act }: CaseSectionProps): ReactElement {
  const { game } = useGame();
  const { id, materialId = 0, quantity = 0, quality, price = 0, purchaseReply } = record;
  const { rejectedPurchasePrices = [] } = record;
  const gold = game.getGold();
  const asked = price * quantity;
  const material = game.craft.materialManager.getMaterialData(materialId)?.MaterialName ?? '';
  return (
    <>
      <p>
        <RawText text={`${caseText(material)} ×${quantity} · ${caseText('品質')} ${quality} · `} />
        <b className="num">{formatGold(asked)}</b>
      </p>
      <p className="soft">
        <CaseText text="倉庫が満杯なら、空きを作ってから受け取れる。買わずに終えることもできる。" />
      </p>
      <PixelButton disabled={gold < asked} onClick={() => act(() => game.settleContinuingCase(id, true))}>
        この条件で買い取る
      </PixelButton>
      <details>
        <summary>買値を相談する</summary>
        <p className="soft">
          八掛けの提示は断られることがある。成立すれば信頼−4。二割上乗せなら信頼+2。実際の変化は上下限による。
        </p>
        <div className="case-offers">
          {OFFERS.map(({ factor, label }) => {
            const offer = Math.ceil(asked * factor);
            return (
              <PixelButton
                key={factor}
                variant="wood"
                size="sm"
                disabled={gold < offer || rejectedPurchasePrices.includes(offer)}
                onClick={() => act(() => game.settleContinuingCase(id, true, factor))}
              >
                <CaseText text={label} values={{ price: formatGold(offer) }} />
              </PixelButton>
            );
          })}
        </div>
      </details>
      {purchaseReply && (
        <p role="status" className="note">
          <CaseText text={purchaseReply.text} values={purchaseReply.vars} />
        </p>
      )}
    </>
  );
}
