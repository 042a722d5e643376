import { type MouseEvent, type ReactElement, useEffect, useState, useSyncExternalStore } from 'react';
import { useGame, useGameFact, useMenuLocks } from '../../../app/use-game.ts';
import { formatTurnDate } from '../../../core/rules/date-text.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { isLearningGuided } from '../../../guide/marks.ts';
import { KEY_PLACES } from '../../../guide/screen-catalogue.ts';
import { classNames } from '../../kit/class-names.ts';
import { AnimationActiveContext } from '../../sprites/animation-active.ts';
import type { SmithWalk } from '../../stage/smith-walk.ts';
import { clickedPoint } from '../../stage/stage.ts';
import { usePlaceKeys } from '../../stage/use-place-keys.ts';
import type { Tour } from '../menu/use-tour.ts';
import { CounterCustomerSprite, type CounterFigure } from './CounterCustomerSprite.tsx';
import { Hotspot } from './Hotspot.tsx';
import { readPlaceNotes } from './place-notes.ts';
import { HOTSPOTS, nearestHotspot, type PlaceId } from './places.ts';
import { SceneLayers } from './SceneLayers.tsx';
import { SmithFigure } from './SmithFigure.tsx';
import { isInWalkArea } from './walk-area.ts';
import './Diorama.css';

const DOOR_MS = 720;
const DARKEST = 0.5;

export interface DioramaProps {
  walk: SmithWalk;
  tour: Tour;
  /** Nothing lies over the scene. */
  isWorld: boolean;
  /** The new date crosses it: the keys still walk, but a click may have been meant for what was there before. */
  isSweeping: boolean;
  hasLabels: boolean;
  isDetailed: boolean;
  onOpenPlace: (id: PlaceId) => void;
}

function counterFigure(game: GameSession): CounterFigure | null {
  const customerId = game.getCounterCustomerId();
  if (customerId !== null) {
    return { customerId, appearanceKey: game.getCustomerPresentation(customerId).appearanceKey };
  }
  if (!game.isDayOpen() || game.getRemainingCustomers() === 0) return null;
  return game.getWaitingCustomer() ?? { customerId: 0, appearanceKey: '' };
}

/** Each new customer comes through the door. */
function useDoor(isAnybodyThere: boolean, served: number): boolean {
  const [isOpen, setOpen] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the next customer opens it again
  useEffect(() => {
    setOpen(isAnybodyThere);
    if (!isAnybodyThere) return;
    const timer = setTimeout(() => setOpen(false), DOOR_MS);
    return () => clearTimeout(timer);
  }, [isAnybodyThere, served]);
  return isOpen;
}

export function Diorama(props: DioramaProps): ReactElement {
  const { walk, tour, isWorld, isSweeping, hasLabels, isDetailed, onOpenPlace } = props;
  const { game } = useGame();
  const locks = useMenuLocks();
  const notes = useGameFact(readPlaceNotes);
  const figure = counterFigure(game);
  const served = game.getTodayCustomersServed();
  const today = game.getTodayCustomerCount();
  const isDoorOpen = useDoor(figure !== null, served);

  const isOffered = (id: PlaceId) => tour.isOn || !isLearningGuided(game) || !locks[id]?.intro;
  const near = useSyncExternalStore(walk.subscribe, () =>
    isWorld ? nearestHotspot(walk.getState(), isOffered) : null,
  );
  const choose = (id: PlaceId) => (tour.isOn ? tour.select(id) : onOpenPlace(id));

  usePlaceKeys(walk, {
    isActive: isWorld,
    onUse() {
      if (near) choose(near);
      return near !== null;
    },
    onLeave: tour.end,
  });

  const walkToClick = (event: MouseEvent) => {
    if (!isWorld || isSweeping || (event.target as Element).closest('button')) return;
    const point = clickedPoint(event);
    if (isInWalkArea(point.x, point.y)) walk.walkTo(point);
  };

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys walk too
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div
      className={classNames('stage', hasLabels && 'has-labels', tour.isOn && 'is-touring')}
      onClick={walkToClick}
    >
      <div className="stage__scene">
        <AnimationActiveContext value={isWorld || isSweeping}>
          <SceneLayers
            isDoorOpen={isDoorOpen}
            isCrystalBroken={game.craft.getFacilityLevel('crystal') <= 0}
            isCaseEmpty={game.craft.getDisplayedSwords().length === 0}
          />
          <SmithFigure walk={walk} />
          <CounterCustomerSprite figure={figure} />
        </AnimationActiveContext>
      </div>
      <div
        className="stage__daylight"
        style={{ opacity: game.isDayOpen() && today > 0 ? DARKEST * Math.min(1, served / today) : 0 }}
      />
      {tour.isOn && <div className="stage__veil" />}
      {HOTSPOTS.filter(({ id }) => isOffered(id)).map((spot) => (
        <Hotspot
          key={spot.id}
          spot={spot}
          notes={notes[spot.id]}
          isNear={near === spot.id}
          isTouring={tour.isOn}
          isSelected={tour.selected === spot.id}
          isKey={isDetailed && KEY_PLACES.includes(spot.id)}
          onChoose={choose}
        />
      ))}
      {isSweeping && <div className="day-sweep">{formatTurnDate(game.getDay())}</div>}
    </div>
  );
}
