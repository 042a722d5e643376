/*
 * Draws the exhibition room moved and enlarged around one sword, beside a rail with its name, the
 * price and the answers. readExhibit finds the sword, its slot and its place in the game; the rail
 * appears in any case, the room only when there is a place. RoomView works out the part of the
 * room to show, measures its own frame after layout and writes the result of closeUp straight into
 * the room's style. It does so again whenever the frame changes size.
 */
import { type ReactElement, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { useGameView } from '../../../../app/use-game.ts';
import type { Sword } from '../../../../core/forge/sword.ts';
import { displayMountFor, displayPlaceForSlot } from '../../../../core/rules/exhibition.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import { RawText } from '../../../../i18n/raw-text.ts';
import { translate } from '../../../../i18n/translate.ts';
import type { MountKind } from '../../../assets/exhibition.ts';
import { formatGold } from '../../../kit/numbers.ts';
import { displayCropBox } from '../../../swords/display-crop.ts';
import { SwordIdleArt } from '../../../swords/SwordPicture.tsx';
import { leanOffsetStyle, placementOf, wallOffsetStyle } from '../../../swords/sword-placement.ts';
import { ExhibitionLayer, ExhibitionScenery } from '../../exhibition/ExhibitionLayers.tsx';
import { EXHIBITION_PLACES, type ExhibitionPlace, placeHeight } from '../../exhibition/places.ts';
import { closeUp } from './close-up.ts';

export interface DisplayedSwordProps {
  swordId: SwordId;
  price: number;
  /** The price is the customer's own offer. */
  bid?: boolean;
  /** The answers, under the price. */
  children?: ReactNode;
}

/**
 * What the game knows of the sword at one moment. RoomView takes the same shape with place
 * required, so callers have to check for it first.
 */
interface Exhibit {
  sword: Sword;
  /** Nothing when the sword was taken off display meanwhile. */
  place: ExhibitionPlace | undefined;
  kind: MountKind;
}

/**
 * Null means that the game has no such sword. A sword without a slot still comes back, so its name
 * stays on the rail.
 */
function readExhibit({ craft }: GameSession, swordId: SwordId): Exhibit | null {
  const sword = craft.craftingSystem.getSword(swordId);
  if (!sword) return null;
  const slot = craft.getAllDisplaySlots().find(({ SwordID }) => SwordID === swordId);
  // Without a slot the id searched for is undefined, which leaves place empty.
  const place = EXHIBITION_PLACES.find(({ id }) => id === slot?.SlotID);
  const isHung = slot !== undefined && displayMountFor(slot.SlotID, slot.Mount) === 'wall';
  // The shop view is tested first, so a sword there stands even if its slot has a wall mount.
  // Elsewhere the mount decides between wall and lean.
  return { sword, place, kind: place?.view === 'shop' ? 'stand' : isHung ? 'wall' : 'lean' };
}

/** A sword where it hangs or stands in the shop, with the price in question. */
export function DisplayedSword({ swordId, price, bid = false, children }: DisplayedSwordProps): ReactElement {
  // swordId is a dependency because the selector closes over it.
  const exhibit = useGameView((game) => readExhibit(game, swordId), [swordId]);
  return (
    <div className="displayed-sword">
      {exhibit?.place && <RoomView {...exhibit} place={exhibit.place} />}
      <div className="displayed-sword__rail on-parch">
        {exhibit && <b>{exhibit.sword.SwordName}</b>}
        {exhibit?.place && <span className="soft">{displayPlaceForSlot(exhibit.place.id).name}</span>}
        <div className="displayed-sword__price">
          <span className="soft">{bid ? '客の提示額' : '値札'}</span>
          <b className="big num price">{formatGold(price)}</b>
        </div>
        {children}
      </div>
    </div>
  );
}

function RoomView({ sword, place, kind }: Exhibit & { place: ExhibitionPlace }): ReactElement {
  const view = useRef<HTMLDivElement>(null);
  const room = useRef<HTMLDivElement>(null);
  // Keeps the room hidden until it has a transform. The layout effect sets it before the browser
  // paints, so the room does not flash at its plain size.
  const [isPlaced, setPlaced] = useState(false);
  const height = placeHeight(place, kind);
  const sheet = placementOf(sword);
  // The box is in the room's own units. A sword without a placement sheet passes undefined for its
  // bounds and offset.
  const crop = displayCropBox(place.x, height, kind, sheet?.bodyBounds, sheet?.leanOffset);
  const { x, y, width: cropWidth, height: cropHeight } = crop;

  // Depends on the four numbers and not on the crop object, so a render that yields an equal box
  // keeps the observer.
  useLayoutEffect(() => {
    const frame = view.current!;
    // Within this effect place is the function and hides the exhibition place of the props.
    const place = () => {
      const size = { width: frame.clientWidth, height: frame.clientHeight };
      const { scale, left, top } = closeUp({ x, y, width: cropWidth, height: cropHeight }, size);
      // The scale applies before the shift, so left and top are in screen pixels. A box centred on
      // x 160 at scale 6 in a frame 600 wide gets left −660, and 160 × 6 − 660 is 300, the middle.
      // This counts from the room's upper left corner.
      room.current!.style.transform = `translate(${left}px, ${top}px) scale(${scale})`;
      setPlaced(true);
    };
    place();
    const sizes = new ResizeObserver(place);
    // The frame is watched, not the room, so writing the room's transform does not call for
    // another round.
    sizes.observe(frame);
    return () => sizes.disconnect();
  }, [x, y, cropWidth, cropHeight]);

  // leanOffsetStyle serves both lean and stand and is told which by kind. The offsets are added to
  // the sword's position in room units, before the scale.
  const [dx, dy] = kind === 'wall' ? wallOffsetStyle(sword) : leanOffsetStyle(sword, kind);
  // role="img" presents the whole view as one picture, so this label has to name both the place
  // and the sword.
  const label = `${translate(displayPlaceForSlot(place.id).name)}：${translate(sword.SwordName)}`;
  // The order of the children matters: the sword comes after the plain ExhibitionLayer and before
  // the one marked front.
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
        <div className="display-room__side is-left">
          <ExhibitionScenery view={place.view} />
        </div>
        <div className="display-room__side is-right">
          <ExhibitionScenery view={place.view} />
        </div>
        <ExhibitionScenery view={place.view} />
        <ExhibitionLayer place={place.id} kind={kind} locked={false} />
        <div
          className={`display-room__sword is-${kind}`}
          style={{ left: place.x - 40 + dx, top: height - 36 + dy }}
        >
          <SwordIdleArt sword={sword} />
        </div>
        <ExhibitionLayer place={place.id} kind={kind} locked={false} front />
      </div>
    </div>
  );
}

/** The visitor's words about a sword on display. */
export function RequestLine({ speaker, text }: { speaker: string; text: string }): ReactElement {
  return (
    <>
      <b className="talk__speaker">{speaker}</b>
      <p className="talk__line">
        <RawText text={text} />
      </p>
    </>
  );
}
