/*
 * Puts a real button over one drawn place, so that the picture can be pressed, focused and read
 * aloud. Its box comes from the same place, kind and SWORD_BOX as the drawn sword but leaves out
 * the offsets of the single sword, so exchanging swords does not move it. A change to SWORD_BOX
 * moves and resizes both.
 */
import type { ReactElement } from 'react';
import { audio } from '../../../../audio/bus.ts';
import { displayPlaceForSlot } from '../../../../core/rules/exhibition.ts';
import { translate } from '../../../../i18n/translate.ts';
import { classNames } from '../../../kit/class-names.ts';
import { units } from '../../../stage/stage.ts';
import { type Exhibit, SWORD_BOX } from './ExhibitionPicture.tsx';
import { placeHeight } from './places.ts';

export interface PlaceButtonProps {
  exhibit: Exhibit;
  selected: boolean;
  /** Here the player begins. */
  isFirst: boolean;
  disabled: boolean;
  onOpen: () => void;
}

/** Lies over a place of the picture. */
export function PlaceButton({
  exhibit,
  selected,
  isFirst,
  disabled,
  onOpen,
}: PlaceButtonProps): ReactElement {
  const { place, kind, locked, sword } = exhibit;
  const { name } = displayPlaceForSlot(place.id);
  const hint = sword ? '値札・入れ替え' : '剣を選んで飾る';
  // Locked is asked first, so a sword in a locked place is not named.
  const content = locked ? '未開放' : (sword?.SwordName ?? '空き');
  // The undefined in data-first drops the attribute. A plain false would be written out as "false"
  // and still match a selector that asks only for the attribute.
  return (
    <button
      type="button"
      data-first={isFirst || undefined}
      title={name}
      aria-label={`${translate(name)}：${translate(content)}`}
      aria-description={locked ? undefined : translate(hint)}
      disabled={locked || disabled}
      className={classNames(
        'exhibition-anchor',
        `is-${kind}`,
        locked && 'is-locked',
        !sword && 'is-empty',
        selected && 'is-selected',
      )}
      style={{
        left: units(place.x - SWORD_BOX.width / 2),
        top: units(placeHeight(place, kind) - SWORD_BOX.height / 2),
        width: units(SWORD_BOX.width),
        height: units(SWORD_BOX.height),
      }}
      onClick={() => {
        // A disabled button gets no click, so locked or covered places stay silent.
        audio.se('se_ui_click');
        onOpen();
      }}
    >
      {!sword && !locked && (
        <span className="exhibition-anchor__free">
          <b>＋</b>
          <span>ここに飾る</span>
        </span>
      )}
      <span className="exhibition-anchor__caption">
        <b>{name}</b>
        <span>{locked ? '未開放' : hint}</span>
      </span>
    </button>
  );
}
