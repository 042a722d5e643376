/*
 * Holds which screen lies over the workshop and what it should focus on, and gives opening and
 * closing their sounds. `open` and `close` only set the state. The effect then compares the new id
 * with the one before, so the sounds follow what is shown, whoever caused it.
 */
import { useEffect, useRef, useState } from 'react';
import { useGame } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { FORECAST_QUEUE, FORECAST_TURNS } from '../../screens/forecast/forecast-range.ts';
import type { OverlayId } from '../../screens/overlay-ids.ts';
import type { NavigationFocus } from '../../window/navigation-context.ts';

export interface OverlayState {
  /** What lies over the workshop. */
  id: OverlayId | null;
  focus: NavigationFocus;
  open: (id: OverlayId, focus?: NavigationFocus) => void;
  close: () => void;
}

/** Who is foretold has to be somebody. */
function foresee(game: GameSession): void {
  game.getTodayCustomerForecast(FORECAST_QUEUE);
  game.getUpcomingCustomerForecast(FORECAST_TURNS);
}

/** The screen that lies over the workshop. */
export function useOverlay(): OverlayState {
  const { game } = useGame();
  const [{ id, focus }, show] = useState<Pick<OverlayState, 'id' | 'focus'>>({ id: null, focus: {} });
  // A ref, because remembering the last id must not cause another render.
  const before = useRef<OverlayId | null>(null);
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
    open(next, focus = {}) {
      // The forecast is asked for here, in the handler and ahead of the state change, rather than
      // while rendering.
      if (next === 'forecast') foresee(game);
      // Id and focus change together, so the focus of an earlier screen does not linger.
      show({ id: next, focus });
    },
    close: () => show({ id: null, focus: {} }),
  };
}
