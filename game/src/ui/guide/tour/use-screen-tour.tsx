import { type ReactElement, useEffect, useState } from 'react';
import { logAction } from '../../../app/play-log.ts';
import { useOptionalGame } from '../../../app/use-game.ts';
import { isFirstWorkRunning } from '../../../guide/first-work/current-step.ts';
import type { TourStep } from '../../../guide/tours/tour-step.ts';
import { type TourId, tourSteps } from '../../../guide/tours/tours.ts';
import { markTourSeen, shouldShowTour } from '../../../guide/tutorial-marks.ts';
import { SpotlightTour } from './SpotlightTour.tsx';

/** The screen stands still by then, and whoever only passes through is not held up. */
const OPENING_DELAY_MS = 260;

/** Explains a screen when it is first opened. The first work has lessons of its own. */
export function useScreenTour(id: TourId, steps: readonly TourStep[]): ReactElement | null {
  const game = useOptionalGame()?.game;
  const [shown, show] = useState<TourId | null>(null);
  const mark = `tour.${id}`;
  const isWanted =
    game !== undefined && steps.length > 0 && !isFirstWorkRunning(game) && shouldShowTour(game, mark);

  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => show(id), OPENING_DELAY_MS);
    return () => {
      clearTimeout(timer);
      show(null);
    };
  }, [isWanted, id]);

  if (!isWanted || shown !== id) return null;
  return (
    <SpotlightTour
      key={id}
      steps={steps}
      onDone={(result) => {
        show(null);
        if (result === 'empty') return;
        markTourSeen(game, mark);
        logAction(`guide:tour:${result}:${id}`);
      }}
    />
  );
}

/** For the screens: they name the tour, and the guide knows its steps. */
export function ScreenTour({ id }: { id: TourId }): ReactElement | null {
  return useScreenTour(id, tourSteps(id));
}
