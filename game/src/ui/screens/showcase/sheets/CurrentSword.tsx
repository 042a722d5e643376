/*
 * Shows the sword of the place being arranged, with its price tag and a way back to the stock. It
 * changes nothing itself: pricing and removing are handed to the caller, and the tag is read from
 * the game, so a new price needs no new props.
 */
import type { ReactElement } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { audio } from '../../../../audio/bus.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { PixelButton } from '../../../kit/PixelButton.tsx';

export interface CurrentSwordProps {
  sword: Sword;
  /** How often visitors looked at it. */
  views: number;
  onPricing: () => void;
  /**
   * PlacementSheet also moves the focus here, since this whole block goes away once the place is
   * empty.
   */
  onRemove: () => void;
}

/** The sword that stands in the place now. */
export function CurrentSword({ sword, views, onPricing, onRemove }: CurrentSwordProps): ReactElement {
  const { SwordID, SwordName, Quality } = sword;
  // A null price means not for sale. Both the style and the text test for null and not for a falsy
  // value, so a price of 0 would still be shown as a price. isCustom only changes the wording of
  // the button.
  const tag = useGameView(
    ({ craft }) => ({
      price: craft.isForSale(SwordID) ? craft.getCurrentPrice(SwordID) : null,
      isCustom: craft.getPriceInfo(SwordID).hasCustomPrice,
    }),
    [SwordID],
  );
  return (
    <div className="exhibition-current">
      <span className="soft">いまの展示</span>
      <b className="exhibition-current__name" title={SwordName}>
        {SwordName}
      </b>
      <span className="soft">
        #{SwordID}
        {' · '}
        品質 {Quality}
        {' · '}
        <RawText text={translate('閲覧 {value} 回', { value: views })} />
      </span>
      <div className="exhibition-current__acts">
        <button
          type="button"
          className={`exhibition-current__tag${tag.price === null ? ' is-kept' : ''}`}
          onClick={() => {
            // This is a plain button and not a PixelButton, so it plays its click itself.
            audio.se('se_ui_click');
            onPricing();
          }}
        >
          <span>{tag.isCustom ? '値札を変える' : '値札を付ける'}</span>
          <b className="num">{tag.price === null ? '非売品' : formatGold(tag.price)}</b>
        </button>
        <PixelButton act="destroy" variant="ghost" size="sm" onClick={onRemove}>
          在庫へ戻す
        </PixelButton>
      </div>
    </div>
  );
}
