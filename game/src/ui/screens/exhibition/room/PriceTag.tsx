import type { ReactElement } from 'react';
import type { Sword } from '../../../../core/forge/sword.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { units } from '../../../stage/stage.ts';
import type { Exhibit } from './ExhibitionPicture.tsx';
import { placeHeight } from './places.ts';
import { priceTagOffsetY, tagLengthClass } from './tag-layout.ts';

export interface PriceTagProps {
  exhibit: Exhibit;
  sword: Sword;
  /** Nothing for a sword that is not for sale. */
  price: number | null;
}

/** Hangs below a sword on the wall and stands above the others. */
export function PriceTag({ exhibit, sword, price }: PriceTagProps): ReactElement {
  const { place, kind } = exhibit;
  const text = price === null ? '非売品' : formatGold(price);
  return (
    <span
      className={`exhibition-tag is-${kind} is-${tagLengthClass(text)}${price === null ? ' is-kept' : ''}`}
      style={{ left: units(place.x), top: units(placeHeight(place, kind) + priceTagOffsetY(sword, kind)) }}
    >
      {text}
    </span>
  );
}
