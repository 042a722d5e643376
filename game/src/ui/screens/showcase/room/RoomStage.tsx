import { type ReactElement, useRef } from 'react';
import { useCamera } from '../../../stage/camera.ts';
import { type Point, STAGE } from '../../../stage/stage.ts';
import { type Exhibit, ExhibitionPicture } from './ExhibitionPicture.tsx';
import { PlaceButton } from './PlaceButton.tsx';
import { PriceTag } from './PriceTag.tsx';
import { type ExhibitionView, placeHeight } from './places.ts';

/** All places with their swords lie in it, in units of the stage; the bars hide what is above and below. */
const CORE = { width: 272, height: 146 };
const MIDDLE: Point = { x: STAGE.width / 2, y: STAGE.height / 2 };

export interface RoomStageProps {
  view: ExhibitionView;
  exhibits: readonly Exhibit[];
  /** The place that is being arranged, which the camera looks at. */
  selectedId: number | null;
  hasTags: boolean;
  /** Something lies over the room and leaves this part of the window free. */
  isCovered: boolean;
  frame: HTMLElement | null;
  onOpen: (placeId: number) => void;
}

/** The display room as large as the window, with its places to press. */
export function RoomStage(props: RoomStageProps): ReactElement {
  const { view, exhibits, selectedId, hasTags, isCovered, frame, onOpen } = props;
  const stage = useRef<HTMLDivElement>(null);
  const shown = exhibits.filter(({ place }) => place.view === view);
  const open = shown.filter(({ locked }) => !locked);
  const first = open.find(({ sword }) => !sword) ?? open[0];
  const selected = shown.find(({ place }) => place.id === selectedId);
  const target = selected ? { x: selected.place.x, y: placeHeight(selected.place, selected.kind) } : MIDDLE;
  useCamera(stage, CORE, target, frame);
  return (
    <div ref={stage} className="exhibition-stage" inert={isCovered}>
      <div className="display-room">
        <ExhibitionPicture view={view} exhibits={shown} />
      </div>
      {shown.map((exhibit) => (
        <PlaceButton
          key={exhibit.place.id}
          exhibit={exhibit}
          selected={exhibit === selected}
          isFirst={exhibit === first}
          disabled={isCovered}
          onOpen={() => onOpen(exhibit.place.id)}
        />
      ))}
      {hasTags &&
        shown.map((exhibit) => {
          const { place, sword, locked } = exhibit;
          return sword && !locked && <PriceTag key={place.id} exhibit={exhibit} sword={sword} />;
        })}
    </div>
  );
}
