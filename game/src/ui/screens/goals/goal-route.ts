/*
 * Turns the place a goal points to into a button: a label and the action behind it. goalRoute
 * opens the screen of that place, except where the goal can only move on with the shop's day. Then
 * dayRoute picks the step that the day allows now: open, serve or close.
 */
import type { Objective, ObjectivePlace } from '../../../core/lives/story/objectives.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { SCREEN_CATALOGUE, type ScreenId, TIME_ACTIONS } from '../../../guide/screen-catalogue.ts';

export type GoalDestination = ObjectivePlace | ScreenId;

export interface Route {
  label: string;
  go: () => void;
}
export type GoalRoute = (destination: GoalDestination) => Route;

/** The ways by which a goal sends the player on. */
export interface GoalActions {
  openShop: () => void;
  closeShop: () => void;
  goToCounter: () => void;
  openPlace: (id: ScreenId) => void;
}

/** A smith who waits for the forge and has nothing to sell can only let time pass. */
function isWaitingForForge(game: GameSession, goal: Objective | undefined): boolean {
  // All three must hold: with even one sword in stock, the forge goal leads to the forge as usual.
  return (
    goal?.id === 'forge' &&
    game.craft.getActiveForgeCount() > 0 &&
    game.craft.craftingSystem.getSwordsInStock().length === 0
  );
}

function dayRoute(game: GameSession, actions: GoalActions): Route {
  if (!game.isDayOpen()) return { label: TIME_ACTIONS.openShop.name, go: actions.openShop };
  // Compared with null, not by truth, so that a customer id of 0 would still count as someone at
  // the counter.
  const isServing = game.getCounterCustomerId() !== null;
  // Closing is offered only when nobody is left, neither waiting nor at the counter.
  if (!isServing && game.getRemainingCustomers() === 0) {
    return { label: TIME_ACTIONS.closeShop.name, go: actions.closeShop };
  }
  return { label: isServing ? 'カウンターへ' : TIME_ACTIONS.nextCustomer.name, go: actions.goToCounter };
}

export function goalRoute(
  game: GameSession,
  goal: Objective | undefined,
  actions: GoalActions,
  destination: GoalDestination,
): Route {
  // This test must come first: past it, the destination is used as a key of the screen catalogue,
  // and 'customers' is a place without a screen of its own there.
  if (destination === 'customers' || (destination === 'forge' && isWaitingForForge(game, goal))) {
    return dayRoute(game, actions);
  }
  return { label: SCREEN_CATALOGUE[destination].open, go: () => actions.openPlace(destination) };
}
