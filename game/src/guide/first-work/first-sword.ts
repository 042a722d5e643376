/*
 * Finds the player's first sword and tells whether it has been on display. The answer joins the
 * live display with a lasting guide mark, so markFirstSwordDisplayed has to run while the sword
 * still hangs there.
 */
import type { GameSession } from '../../core/session/game-session.ts';
import type { Sword } from '../../core/workshop/swords/sword.ts';
import { FIRST_WORK_MARKS } from '../tutorial-marks.ts';

export interface FirstSwordStatus {
  first: Sword | null;
  displayed: boolean;
}

export function firstSwordStatus(game: GameSession): FirstSwordStatus {
  const swords = game.craft.craftingSystem.getAllSwords();
  // The lowest SwordID counts as the first; with no swords the initial null stays.
  const first = swords.reduce<Sword | null>(
    (oldest, sword) => (oldest && oldest.SwordID < sword.SwordID ? oldest : sword),
    null,
  );
  const isOnDisplay = first !== null && game.craft.isSwordDisplayed(first.SwordID) > 0;
  return { first, displayed: game.hasGuideMark(FIRST_WORK_MARKS.displayed) || isOnDisplay };
}

/** The mark stays when the sword is taken down or sold. */
export function markFirstSwordDisplayed(game: GameSession): void {
  if (firstSwordStatus(game).displayed) game.setGuideMark(FIRST_WORK_MARKS.displayed);
}
