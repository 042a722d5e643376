/*
 * Brings the player from the workshop to a screen, either by a walk through the scene, straight
 * from a menu, or from one screen to another. A closed screen stops the way with a sound and a
 * reason. The counter and the gallery need more than an opened overlay, so both `openPlace` and
 * `navigate` treat them apart. Visits are logged on the way, and the overlay state is changed
 * through `useOverlay`.
 */
import { logMoment } from '../../../app/moment.ts';
import { logScreen } from '../../../app/play-log.ts';
import { useGame, useMenuLocks } from '../../../app/use-game.ts';
import { audio } from '../../../audio/bus.ts';
import type { ScreenId } from '../../../guide/screen-catalogue.ts';
import { focusPrimary } from '../../input/focus.ts';
import { noteFocusArrival } from '../../input/press-guard.ts';
import { START_BAR_SELECTOR } from '../../markers.ts';
import { type OverlayId, screenOf } from '../../screens/overlay-ids.ts';
import type { SmithWalk } from '../../stage/smith-walk.ts';
import type { Navigate } from '../../window/navigation-context.ts';
import type { DayFlow } from '../day/use-day-flow.ts';
import { isPlace, type PlaceId, WALK_TARGETS } from '../diorama/places.ts';
import type { Tour } from '../menu/use-tour.ts';
import type { OverlayState } from './use-overlay.ts';

export interface Routes {
  /** Walks to a place and opens it. */
  openPlace: (id: ScreenId) => void;
  /** Opens a screen on the spot, as a menu does. */
  openMenu: (id: OverlayId) => void;
  /** Goes on with the customer at the counter, or calls the next one. */
  goToCounter: () => void;
  navigate: Navigate;
}

interface Surroundings {
  walk: SmithWalk;
  overlay: OverlayState;
  day: DayFlow;
  tour: Tour;
  enterMuseum: () => void;
}

/** Whoever plays without a mouse is then at the button that is spoken of. */
function focusDayBar(): void {
  const bar = document.querySelector<HTMLElement>(START_BAR_SELECTOR);
  const button = bar && focusPrimary(bar);
  if (button) noteFocusArrival(button);
}

/** All ways that lead from the workshop to its screens. */
export function useRoutes({ walk, overlay, day, tour, enterMuseum }: Surroundings): Routes {
  const { game, pushToast } = useGame();
  const locks = useMenuLocks();

  /** Says why, when a screen is still closed. */
  const isClosed = (id: ScreenId): boolean => {
    const lock = locks[id];
    // No lock at all counts as open.
    if (!lock?.locked) return false;
    audio.se('se_ui_disabled');
    pushToast(lock.reason);
    return true;
  };
  const walkToPlace = (id: PlaceId, then: () => void) => {
    // Logged as the walk begins, not when `then` runs.
    logScreen(id);
    walk.walkTo(WALK_TARGETS[id], then);
  };
  const goToCounter = () =>
    walkToPlace('counter', () => {
      // Asked inside the callback, so the answer fits the moment it runs and not the moment of the
      // click.
      const waiting = game.getCounterCustomerId();
      if (waiting === null) return day.serveNextCustomer();
      logMoment(game, 'counter:resume');
      // The conversation is begun before the counter screen opens over it.
      game.beginConversation(waiting);
      overlay.open('counter');
    });

  const openPlace = (id: ScreenId) => {
    if (isClosed(id)) return;
    if (id === 'counter') {
      // A customer already at the counter goes first, even if the day is not open or nobody else
      // is to come.
      if (game.getCounterCustomerId() !== null) goToCounter();
      else if (!game.isDayOpen()) {
        pushToast('まず「店を開ける」で次の半月を始めよう。');
        focusDayBar();
      } else if (game.getRemainingCustomers() <= 0) {
        pushToast('この半月の来店は終わった。');
        focusDayBar();
      } else goToCounter();
    } else if (id === 'gallery') {
      walkToPlace(id, () => {
        // The museum is no overlay, so the effect in `useOverlay` does not hear it open and the
        // sound is played here.
        audio.se('se_ui_overlay_open');
        enterMuseum();
      });
    } else if (isPlace(id)) {
      walkToPlace(id, () => overlay.open(id));
    } else {
      logScreen(id);
      overlay.open(id);
    }
  };

  return {
    openPlace,
    goToCounter,
    openMenu(id) {
      // An overlay id is not always a screen id; the locks are kept by screen.
      if (isClosed(screenOf(id))) return;
      tour.end();
      logScreen(id);
      overlay.open(id);
    },
    navigate(destination, focus) {
      // The tour ends even when the destination turns out to be closed, unlike in `openMenu`.
      tour.end();
      if (isClosed(destination)) return;
      const isAtCounter = overlay.id === 'counter';
      // Staying at the counter must neither log a suspension nor close the screen.
      if (isAtCounter && destination === 'counter') return;
      if (isAtCounter) logMoment(game, 'counter:suspend');
      if (destination === 'counter' || destination === 'gallery') {
        // These two are reached on foot, so the present screen is cleared away first. Their focus
        // is not passed on.
        overlay.close();
        openPlace(destination);
      } else {
        logScreen(destination);
        overlay.open(destination, focus);
      }
    },
  };
}
