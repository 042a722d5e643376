/*
 * Works out which step of the first work the player is on, from guide marks and a snapshot of
 * facts. Each step becomes a boolean, and the first false one is current. Null means that the
 * first work is not running or that no step is left.
 */
import type { GameSession } from '../../core/session/game-session.ts';
import { FIRST_WORK_MARKS } from '../tutorial-marks.ts';
import { collectFirstWorkFacts, type FirstWorkFacts } from './facts.ts';
import { FIRST_WORK_STEPS, type FirstWorkStep, type FirstWorkStepId } from './steps.ts';

export const firstWorkReadMark = (stepId: FirstWorkStepId): string => `firstWork.read.${stepId}`;

export function isFirstWorkRunning(game: GameSession): boolean {
  const { started, done, declined } = FIRST_WORK_MARKS;
  return game.hasGuideMark(started) && !game.hasGuideMark(done) && !game.hasGuideMark(declined);
}

type IsRead = (stepId: FirstWorkStepId) => boolean;

/** A first sale proves all the work before it. */
export const firstWorkStepStates = (facts: FirstWorkFacts, isRead: IsRead): boolean[] =>
  FIRST_WORK_STEPS.map((step) => (step.read ? isRead(step.id) : facts.sales > 0 || step.done(facts)));

/**
 * Order decides: with states true, false, true the answer is 1, although a later step is already
 * done.
 */
export function firstOpenStepIndex(facts: FirstWorkFacts, isRead: IsRead): number | null {
  const index = firstWorkStepStates(facts, isRead).indexOf(false);
  return index === -1 ? null : index;
}

export interface CurrentFirstWorkStep {
  index: number;
  step: FirstWorkStep;
  facts: FirstWorkFacts;
}

/** Never stored: found anew from what the player has done. */
export function currentFirstWorkStep(
  game: GameSession,
  facts: FirstWorkFacts = collectFirstWorkFacts(game),
): CurrentFirstWorkStep | null {
  if (!isFirstWorkRunning(game)) return null;
  // Read marks come from the game even when the caller passes its own facts.
  const index = firstOpenStepIndex(facts, (stepId) => game.hasGuideMark(firstWorkReadMark(stepId)));
  return index === null ? null : { index, step: FIRST_WORK_STEPS[index]!, facts };
}
