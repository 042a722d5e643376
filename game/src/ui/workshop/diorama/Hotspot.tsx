import type { ReactElement } from 'react';
import { SCREEN_CATALOGUE } from '../../../guide/screen-catalogue.ts';
import { classNames } from '../../kit/class-names.ts';
import { KeyName } from '../../kit/KeyName.tsx';
import { STAGE } from '../../stage/stage.ts';
import type { PlaceNotes } from './place-notes.ts';
import type { Hotspot as HotspotRow, PlaceId } from './places.ts';

const percent = (share: number): string => `${share * 100}%`;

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
      />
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
    </div>
  );
}
