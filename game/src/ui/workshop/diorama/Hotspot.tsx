import type { ReactElement } from 'react';
import { clamp } from '../../../core/rules/numbers.ts';
import { SCREEN_CATALOGUE } from '../../../guide/screen-catalogue.ts';
import { classNames } from '../../kit/class-names.ts';
import { KeyName } from '../../kit/KeyName.tsx';
import { type Point, STAGE, smithSpriteSize } from '../../stage/stage.ts';
import type { PlaceNotes } from './place-notes.ts';
import { type Hotspot as HotspotRow, type PlaceId, WALK_TARGETS } from './places.ts';
import { clampToWalkArea } from './walk-area.ts';

/** Nearer to the edge of the stage the label might be cut. */
const LABEL_MARGIN = 50;

const percent = (share: number): string => `${share * 100}%`;

/** Where the smith's head is while he uses the place. */
function headAt(id: PlaceId): Point {
  const target = WALK_TARGETS[id];
  const { x, y } = clampToWalkArea(target.x, target.y);
  return { x, y: y - smithSpriteSize(y).height };
}

export interface HotspotProps {
  spot: HotspotRow;
  notes: PlaceNotes;
  isNear: boolean;
  isTouring: boolean;
  isSelected: boolean;
  /** One of the places whose names detailed guidance always shows. */
  isKey: boolean;
  onChoose: (id: PlaceId) => void;
}

export function Hotspot({
  spot,
  notes,
  isNear,
  isTouring,
  isSelected,
  isKey,
  onChoose,
}: HotspotProps): ReactElement {
  const { id, label, x, y, width, height, accent, shape, labelBelow } = spot;
  const { tag } = SCREEN_CATALOGUE[id];
  const head = headAt(id);
  return (
    <div
      className={classNames(
        'hotspot',
        labelBelow && 'is-below',
        isNear && 'is-near',
        notes.dormant && 'is-dormant',
        isKey && 'is-key',
        isSelected && 'is-selected',
      )}
      data-place={id}
      style={{
        left: percent(x / STAGE.width),
        top: percent(y / STAGE.height),
        width: percent(width / STAGE.width),
        height: percent(height / STAGE.height),
        ['--accent' as string]: `var(--${accent})`,
        ['--head-x' as string]: clamp(head.x, LABEL_MARGIN, STAGE.width - LABEL_MARGIN) - x,
        ['--head-y' as string]: head.y - y,
        ['--shape' as string]: `polygon(${shape.map(([px, py]) => `${px}% ${py}%`).join(', ')})`,
      }}
    >
      <button
        type="button"
        className="hotspot__hit"
        aria-label={label}
        data-coach={id}
        onClick={(event) => {
          event.stopPropagation();
          onChoose(id);
        }}
      >
        <span className="hotspot__shape" />
        <span className="hotspot__label">
          <b>{label}</b>
          {/* In the tour the card tells all this. */}
          {!isTouring && (
            <>
              {tag && <small>{tag}</small>}
              {notes.dormant && <small>{notes.dormant}</small>}
              {notes.state && <small className="hotspot__note">{notes.state}</small>}
            </>
          )}
          {isNear && (
            <KeyName pad={isTouring ? 'A：説明' : 'A'}>{isTouring ? 'Enter / Z：説明' : 'Enter / Z'}</KeyName>
          )}
        </span>
      </button>
    </div>
  );
}
