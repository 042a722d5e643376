import type { ReactElement } from 'react';
import { useGameFact, useMenuLocks } from '../../../app/use-game.ts';
import { SCREEN_CATALOGUE } from '../../../guide/screen-catalogue.ts';
import { PixelButton } from '../../kit/PixelButton.tsx';
import { readPlaceNotes } from '../diorama/place-notes.ts';
import type { PlaceId } from '../diorama/places.ts';
import './TourCard.css';

export interface TourCardProps {
  selected: PlaceId | null;
  hasLabels: boolean;
  onToggleLabels: () => void;
  /** Ends the tour and opens the place. */
  onOpen: (id: PlaceId) => void;
  onBack: () => void;
  onClose: () => void;
  /** Absent while there is no guide book. */
  onOpenGuide: () => void;
}

/** Lies along the lower edge, so that all places stay in view. */
export function TourCard(props: TourCardProps): ReactElement {
  const { selected, hasLabels, onToggleLabels, onClose, onOpenGuide } = props;
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: keeps clicks from reaching the floor
    <div
      role="dialog"
      aria-label="工房の案内"
      className="tour-card on-parch"
      onClick={(event) => event.stopPropagation()}
    >
      <header className="tour-card__head">
        <b>工房の案内</b>
        {selected && <h3 className="tour-card__name">{SCREEN_CATALOGUE[selected].name}</h3>}
        <span className="tour-card__labels soft">設備名を常に表示</span>
        <PixelButton variant={hasLabels ? 'gold' : 'wood'} size="sm" onClick={onToggleLabels}>
          {hasLabels ? 'オン' : 'オフ'}
        </PixelButton>
        <PixelButton variant="wood" size="sm" onClick={onOpenGuide}>
          {SCREEN_CATALOGUE.guide.open}
        </PixelButton>
        <PixelButton act="leave" size="sm" aria-label="案内を閉じる" onClick={onClose}>
          ✕
        </PixelButton>
      </header>
      {selected ? (
        <TourPlace id={selected} {...props} />
      ) : (
        <p>設備を選ぶと、その場所の説明を読める。右上の入口も、指を載せる（選ぶ）と役割が出る。</p>
      )}
    </div>
  );
}

type TourPlaceProps = { id: PlaceId } & Pick<TourCardProps, 'onOpen' | 'onBack'>;

function TourPlace({ id, onOpen, onBack }: TourPlaceProps): ReactElement {
  const lock = useMenuLocks()[id];
  const { dormant } = useGameFact(readPlaceNotes)[id];
  const { detail, open } = SCREEN_CATALOGUE[id];
  const state = lock?.reason ?? dormant;
  return (
    <div className="tour-card__place">
      <div>
        <p>{detail}</p>
        {state && <p className="soft">{state}</p>}
      </div>
      <PixelButton act="leave" size="sm" onClick={onBack}>
        ほかの設備を見る
      </PixelButton>
      <PixelButton variant="gold" size="sm" onClick={() => onOpen(id)}>
        {open}
      </PixelButton>
    </div>
  );
}
