/*
 * Draws one side of the room as a stack of pictures: the scenery, then covers or the back parts of
 * the fixtures, then the swords, then the front parts. The exhibits are walked once for each of
 * these layers, so every front part comes after all swords in the markup and not just after its
 * own. Nothing is filtered by view here; RoomStage passes only the exhibits that belong to the
 * side shown.
 */
import type { ReactElement } from 'react';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import {
  EXHIBITION_COVERS,
  EXHIBITION_FIXTURES,
  EXHIBITION_SCENERY,
  type MountKind,
} from '../../../assets/exhibition.ts';
import { units } from '../../../stage/stage.ts';
import { SwordIdleArt } from '../../../swords/SwordPicture.tsx';
import { leanOffsetStyle, wallOffsetStyle } from '../../../swords/sword-placement.ts';
import { type ExhibitionPlace, type ExhibitionView, placeHeight } from './places.ts';
import './ExhibitionPicture.css';

/** A place as it is to be drawn. */
export interface Exhibit {
  place: ExhibitionPlace;
  /**
   * Follows from the place and the chosen mount, see mountKind; it picks the fixture, the height
   * and the offsets.
   */
  kind: MountKind;
  locked: boolean;
  /**
   * Null when the place is empty or its sword can't be shown any more.
   */
  sword: Sword | null;
}

/** A sword is drawn in the middle of a box of this size. */
export const SWORD_BOX = { width: 80, height: 72 } as const;

/**
 * Without a source nothing is drawn, so callers may pass a missing picture on. The empty alt hides
 * it from screen readers; PlaceButton does the naming.
 */
const Layer = ({ src }: { src: string | undefined }): ReactElement | null =>
  src ? <img src={src} alt="" draggable={false} className="pix" /> : null;

function DisplayedBlade({ exhibit, sword }: { exhibit: Exhibit; sword: Sword }): ReactElement {
  const { place, kind } = exhibit;
  const [dx, dy] = kind === 'wall' ? wallOffsetStyle(sword) : leanOffsetStyle(sword, kind);
  const left = place.x - SWORD_BOX.width / 2 + dx;
  // The place gives the middle, the style wants the corner. Place 1 on the wall, at 160 and 66,
  // starts at left 120 and top 30; leaning, its top is 108 - 36 = 72. The offsets of the sword
  // come on top.
  const top = placeHeight(place, kind) - SWORD_BOX.height / 2 + dy;
  return (
    <div className={`display-room__sword is-${kind}`} style={{ left: units(left), top: units(top) }}>
      <SwordIdleArt sword={sword} />
    </div>
  );
}

export interface ExhibitionPictureProps {
  view: ExhibitionView;
  exhibits: readonly Exhibit[];
}

/** One side of the display room. */
export function ExhibitionPicture({ view, exhibits }: ExhibitionPictureProps): ReactElement {
  const fixture = ({ place, kind }: Exhibit) => EXHIBITION_FIXTURES[place.id]?.[kind];
  return (
    <>
      <div className="display-room__side">
        <Layer src={EXHIBITION_SCENERY[view]} />
      </div>
      <div className="display-room__side is-right">
        <Layer src={EXHIBITION_SCENERY[view]} />
      </div>
      <Layer src={EXHIBITION_SCENERY[view]} />
      {exhibits.map((exhibit) => {
        const { place, locked } = exhibit;
        // A locked place shows its cover instead of the back part, and gets no front part below.
        return <Layer key={place.id} src={locked ? EXHIBITION_COVERS[place.id] : fixture(exhibit)?.back} />;
      })}
      {exhibits.map((exhibit) => {
        const { place, sword } = exhibit;
        return sword && <DisplayedBlade key={place.id} exhibit={exhibit} sword={sword} />;
      })}
      {exhibits.map((exhibit) => (
        <Layer key={exhibit.place.id} src={exhibit.locked ? undefined : fixture(exhibit)?.front} />
      ))}
    </>
  );
}
