import type { ReactElement } from 'react';
import { useGame } from '../../../app/use-game.ts';
import type { CustomerWish } from '../../../core/counter/visit/visit-records.ts';
import { RawText } from '../../../i18n/raw-text.ts';
import { translate } from '../../../i18n/translate.ts';

export interface SwordPromiseProps {
  /** The wish of whoever brought a trophy for the sword. */
  promise: CustomerWish | undefined;
}

export function PromiseTag({ promise }: SwordPromiseProps): ReactElement | null {
  if (!promise) return null;
  return (
    <span className="tag tag--warn">
      <RawText text={translate('{name}との約束', { name: promise.customerName })} />
    </span>
  );
}

/** What was promised, which need not be what is forged. */
export function PromiseNote({ promise }: SwordPromiseProps): ReactElement | null {
  const { materialManager } = useGame().game.craft;
  if (!promise) return null;
  const { customerName, trophyId = 0, desiredCategory, minQuality } = promise;
  const terms = {
    name: customerName,
    material: materialManager.getMaterialName(trophyId),
    category: desiredCategory,
    quality: minQuality,
  };
  return (
    <p className="warn">
      <RawText
        text={translate(
          '{name}は「{material}」で打つ約束の剣を待つ（{category}・品質{quality}以上）。',
          terms,
        )}
      />
    </p>
  );
}
