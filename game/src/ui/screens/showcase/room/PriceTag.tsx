/*
 * Shows what a displayed sword costs, or that it is not for sale. Both values come from the game
 * through useGameView, with SwordID as the dependency, because another sword can take the same
 * place.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import { classNames } from '../../../kit/class-names.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { units } from '../../../stage/stage.ts';
import type { Exhibit } from './ExhibitionPicture.tsx';
import { placeHeight } from './places.ts';
import { priceTagOffsetY, tagLengthClass } from './tag-layout.ts';

export interface PriceTagProps {
  exhibit: Exhibit;
  sword: Sword;
}

/** Hangs below a sword on the wall and stands above the others. */
export function PriceTag({ exhibit, sword }: PriceTagProps): ReactElement {
  const { place, kind } = exhibit;
  const { SwordID } = sword;
  const isForSale = useGameView(({ craft }) => craft.isForSale(SwordID), [SwordID]);
  const price = useGameView(({ craft }) => craft.getCurrentPrice(SwordID), [SwordID]);
  // This text also picks the width of the tag: 非売品 has three characters and gets the short one.
  const text = isForSale ? formatGold(price) : '非売品';
  // The offset is added to placeHeight, so a leaning sword's tag starts from the common base
  // height and not from the y of its place.
  return (
    <span
      className={classNames(
        'exhibition-tag',
        `is-${kind}`,
        `is-${tagLengthClass(text)}`,
        !isForSale && 'is-kept',
      )}
      style={{ left: units(place.x), top: units(placeHeight(place, kind) + priceTagOffsetY(sword, kind)) }}
    >
      {text}
    </span>
  );
}
