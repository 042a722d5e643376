import { useState } from 'react';
import { logScreen } from '../../../app/play-log.ts';
import type { PlaceId } from '../diorama/places.ts';

/** The round through the workshop, in which places explain themselves instead of opening. */
export interface Tour {
  isOn: boolean;
  selected: PlaceId | null;
  start: () => void;
  end: () => void;
  select: (id: PlaceId | null) => void;
}

export function useTour(): Tour {
  const [isOn, setOn] = useState(false);
  const [selected, select] = useState<PlaceId | null>(null);
  const turn = (on: boolean) => {
    setOn(on);
    select(null);
  };
  return {
    isOn,
    selected,
    start() {
      turn(true);
      logScreen('tour');
    },
    end: () => turn(false),
    select,
  };
}
