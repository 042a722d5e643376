import { useEffect, useRef, useState } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { FORECAST_QUEUE, FORECAST_TURNS } from '../../screens/forecast/forecast-range.ts';
import type { OverlayId } from '../../screens/overlay-ids.ts';
import type { NavigationFocus } from '../../window/navigation-context.ts';

export interface OpenOverlay {
  id: OverlayId;
  focus: NavigationFocus;
  origin?: OverlayId | undefined;
}

export interface OverlayState {
  /** What lies over the workshop, the top one last. */
  screens: readonly OpenOverlay[];
  /** The top one. */
  id: OverlayId | null;
  /** Also names the screen to which the player comes back from it. */
  open: (id: OverlayId, focus?: NavigationFocus, origin?: OverlayId) => void;
  /** Over the screen that is open, which stays as the player leaves it. */
  openAbove: (id: OverlayId, focus?: NavigationFocus) => void;
  close: () => void;
  /** To the screen from which the player came, or to the workshop. */
  goBack: () => void;
}

/** Who is foretold has to be somebody. */
function foresee(game: GameSession): void {
  game.getTodayCustomerForecast(FORECAST_QUEUE);
  game.getUpcomingCustomerForecast(FORECAST_TURNS);
}

/** The screen that lies over the workshop, and what is only looked up from there. */
export function useOverlay(): OverlayState {
  const { game } = useGame();
  const [screens, show] = useState<readonly OpenOverlay[]>([]);
  const before = useRef<OverlayId | null>(null);
  const top = screens.at(-1);
  const id = top?.id ?? null;
  useEffect(() => {
    const last = before.current;
    before.current = id;
    // Going from one screen to another is no opening.
    if (id && !last) audio.se(id === 'ledger' ? 'se_ledger_open' : 'se_ui_overlay_open');
    if (!id && last) audio.se('se_ui_overlay_close');
  }, [id]);
  return {
    screens,
    id,
    open(next, focus = {}, origin) {
      if (next === 'forecast') foresee(game);
      show([{ id: next, focus, origin }]);
    },
    openAbove: (next, focus = {}) => show([...screens, { id: next, focus }]),
    close: () => show([]),
    goBack: () => show(top?.origin ? [{ id: top.origin, focus: top.focus }] : screens.slice(0, -1)),
  };
}
