import { useEffect, useRef, useState } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { FORECAST_QUEUE, FORECAST_TURNS } from '../../screens/forecast/forecast-range.ts';
import type { OverlayId } from '../../screens/overlay-ids.ts';
import type { NavigationFocus } from '../../window/navigation-context.ts';

export interface OverlayState {
  id: OverlayId | null;
  focus: NavigationFocus;
  /** Also names the screen to which the player comes back from it. */
  open: (id: OverlayId, focus?: NavigationFocus, origin?: OverlayId) => void;
  close: () => void;
  /** To the screen from which the player came, or to the workshop. */
  goBack: () => void;
}

interface Shown extends Pick<OverlayState, 'id' | 'focus'> {
  origin?: OverlayId | undefined;
}

const CLOSED: Shown = { id: null, focus: {} };

/** Who is foretold has to be somebody. */
function foresee(game: GameSession): void {
  game.getTodayCustomerForecast(FORECAST_QUEUE);
  game.getUpcomingCustomerForecast(FORECAST_TURNS);
}

/** The one screen that lies over the workshop. */
export function useOverlay(): OverlayState {
  const { game } = useGame();
  const [shown, show] = useState(CLOSED);
  const before = useRef<OverlayId | null>(null);
  const { id, focus, origin } = shown;
  useEffect(() => {
    const last = before.current;
    before.current = id;
    // Going from one screen to another is no opening.
    if (id && !last) audio.se(id === 'ledger' ? 'se_ledger_open' : 'se_ui_overlay_open');
    if (!id && last) audio.se('se_ui_overlay_close');
  }, [id]);
  return {
    id,
    focus,
    open(next, nextFocus = {}, nextOrigin) {
      if (next === 'forecast') foresee(game);
      show({ id: next, focus: nextFocus, origin: nextOrigin });
    },
    close: () => show(CLOSED),
    goBack: () => show(origin ? { id: origin, focus } : CLOSED),
  };
}
