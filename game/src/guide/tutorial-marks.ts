import type { GameSession } from '../core/session/game-session.ts';

export const TUTORIAL_MARKS = {
  /** The player has said whether to use the guide. */
  asked: 'tutorial.asked',
  off: 'tutorial.off',
} as const;

export const FIRST_WORK_MARKS = {
  started: 'firstWork.started',
  declined: 'firstWork.declined',
  done: 'firstWork.done',
  displayed: 'firstWork.displayed',
  priced: 'firstWork.priced',
  talked: 'firstWork.talked',
} as const;

const TOUR_SEEN_PREFIX = 'tutorial.seen.';

export function isTutorialOn(game: GameSession): boolean {
  return !game.hasGuideMark(TUTORIAL_MARKS.off);
}

export function isTutorialUnasked(game: GameSession): boolean {
  return !game.hasGuideMark(TUTORIAL_MARKS.asked);
}

/** Also pauses or resumes the first-work tutorial when that is under way. */
export function setTutorialEnabled(game: GameSession, on: boolean): void {
  game.setGuideMark(TUTORIAL_MARKS.asked);
  game.setGuideMark(TUTORIAL_MARKS.off, !on);
  const isUnderWay = game.hasGuideMark(FIRST_WORK_MARKS.started) && !game.hasGuideMark(FIRST_WORK_MARKS.done);
  if (isUnderWay) game.setGuideMark(FIRST_WORK_MARKS.declined, !on);
}

export function isTourSeen(game: GameSession, tourId: string): boolean {
  return game.hasGuideMark(TOUR_SEEN_PREFIX + tourId);
}

export function markTourSeen(game: GameSession, tourId: string): void {
  game.setGuideMark(TOUR_SEEN_PREFIX + tourId);
}

/** Tours wait until the player has said that they are welcome. */
export function shouldShowTour(game: GameSession, tourId: string): boolean {
  return isTutorialOn(game) && !isTutorialUnasked(game) && !isTourSeen(game, tourId);
}
