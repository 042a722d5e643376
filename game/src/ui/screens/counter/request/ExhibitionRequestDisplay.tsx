/*
 * Shows a displayed sword in a close-up of its room, with a rail for name, price and the caller's
 * answers. readShownSword gathers the sword and, if it is still on display, an exhibit that
 * ExhibitionPicture can draw. RoomView keeps the drawing to that component and only decides its
 * size and position: it measures the frame, asks closeUp and sets a length and a shift on the room
 * element. Without an exhibit the rail stands alone, so the answers remain in reach.
 */
import { type ReactElement, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import { displayPlaceForSlot } from '../../../../core/rules/exhibition.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import type { Sword } from '../../../../core/workshop/swords/sword.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { displayCropBox } from '../../../swords/display-crop.ts';
import { placementOf } from '../../../swords/sword-placement.ts';
import { type Exhibit, ExhibitionPicture } from '../../showcase/room/ExhibitionPicture.tsx';
import { EXHIBITION_PLACES, mountKind, placeHeight } from '../../showcase/room/places.ts';
import { closeUp } from './close-up.ts';

export interface ExhibitionRequestDisplayProps {
  swordId: SwordId;
  price: number;
  /** The price is the customer's own offer. */
  bid?: boolean;
  /** The answers, under the price. */
  children?: ReactNode;
}

/**
 * Keeps the sword apart from its exhibit, since the sword can outlast its time on display.
 */
interface ShownSword {
  sword: Sword;
  /** Nothing when the sword was taken off display meanwhile. */
  exhibit: Exhibit | undefined;
}

/**
 * Null is for a sword that the game does not know; one that is merely off display gives a result
 * without an exhibit.
 */
function readShownSword({ craft }: GameSession, swordId: SwordId): ShownSword | null {
  const sword = craft.craftingSystem.getSword(swordId);
  if (!sword) return null;
  const slot = craft.getAllDisplaySlots().find(({ SwordID }) => SwordID === swordId);
  const place = EXHIBITION_PLACES.find(({ id }) => id === slot?.SlotID);
  // Both are needed: the slot holds the mount, the place holds the position in the room. A slot
  // whose id matches no place counts as not on display.
  if (!slot || !place) return { sword, exhibit: undefined };
  return { sword, exhibit: { place, kind: mountKind(place, slot.Mount), locked: false, sword } };
}

/** A sword where it hangs or stands in the shop, with the price in question. */
export function ExhibitionRequestDisplay({
  swordId,
  price,
  bid = false,
  children,
}: ExhibitionRequestDisplayProps): ReactElement {
  // Reads again when swordId changes, because the selector closes over it.
  const shown = useGameView((game) => readShownSword(game, swordId), [swordId]);
  const exhibit = shown?.exhibit;
  return (
    <div className="displayed-sword">
      {exhibit && <RoomView exhibit={exhibit} sword={shown.sword} />}
      <div data-answers className="displayed-sword__rail on-parch">
        {shown && <b>{shown.sword.SwordName}</b>}
        {exhibit && <span className="soft">{displayPlaceForSlot(exhibit.place.id).name}</span>}
        <div className="displayed-sword__price">
          <span className="soft">{bid ? '客の提示額' : '値札'}</span>
          <b className="big num price">{formatGold(price)}</b>
        </div>
        {children}
      </div>
    </div>
  );
}

/**
 * Needs a complete exhibit, so the caller leaves this component out when there is none.
 */
function RoomView({ exhibit, sword }: { exhibit: Exhibit; sword: Sword }): ReactElement {
  const { place, kind } = exhibit;
  const view = useRef<HTMLDivElement>(null);
  const room = useRef<HTMLDivElement>(null);
  // Turns true after the first measurement and stays so; later changes of size move a room that is
  // already visible.
  const [isPlaced, setPlaced] = useState(false);
  const height = placeHeight(place, kind);
  const sheet = placementOf(sword);
  // Position and kind come from the exhibit, bounds and lean from the sword's sheet, which may be
  // absent.
  const crop = displayCropBox(place.x, height, kind, sheet?.bodyBounds, sheet?.leanOffset);
  const { x, y, width: cropWidth, height: cropHeight } = crop;

  // Runs before paint, so the first picture seen is already in place. The numbers in the
  // dependency list spare a new observer when the box is equal.
  useLayoutEffect(() => {
    const frame = view.current!;
    // Shadows the exhibition place from the props; in here the name means this function.
    const place = () => {
      const size = { width: frame.clientWidth, height: frame.clientHeight };
      const { scale, left, top } = closeUp({ x, y, width: cropWidth, height: cropHeight }, size);
      const { style } = room.current!;
      // The scale goes out as a CSS length, so a scale of 5 sets --unit to 5px. closeUp gives
      // whole numbers of at least 1, which keeps the unit in whole pixels.
      style.setProperty('--unit', `${scale}px`);
      // In screen pixels, with the scale already counted in. For a box 80 by 40 centred on 100, 50
      // in a frame of 500 by 400, the scale is 5 and the shift −250px −50px.
      style.translate = `${left}px ${top}px`;
      setPlaced(true);
    };
    place();
    const sizes = new ResizeObserver(place);
    sizes.observe(frame);
    // Stops the old observer on unmount and before the effect runs for another box.
    return () => sizes.disconnect();
  }, [x, y, cropWidth, cropHeight]);

  // The picture is a single image to assistive technology, so its name joins place and sword.
  const label = `${translate(displayPlaceForSlot(place.id).name)}：${translate(sword.SwordName)}`;
  return (
    <div
      ref={view}
      role="img"
      aria-label={label}
      className="displayed-sword__view"
      data-place={place.id}
      data-kind={kind}
    >
      <div ref={room} className="display-room" hidden={!isPlaced}>
        <ExhibitionPicture view={place.view} exhibits={[exhibit]} />
      </div>
    </div>
  );
}

/** The visitor's words about a sword on display. */
export function RequestLine({ speaker, text }: { speaker: string; text: string }): ReactElement {
  // The speaker is a plain child; text comes ready from the caller and goes through RawText.
  return (
    <>
      <b className="talk__speaker">{speaker}</b>
      <p className="talk__line">
        <RawText text={text} />
      </p>
    </>
  );
}
