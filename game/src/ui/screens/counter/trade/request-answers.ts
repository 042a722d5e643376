/*
 * Carries out the player's answer to a request for a displayed sword and writes it to the play
 * log. The game is asked first, and when it refuses, the functions return false before anything is
 * logged. Accepting, declining and withdrawing share one logger, which runs after the game has
 * changed.
 */
import { momentOf } from '../../../../app/moment.ts';
import { logAction, logEvent } from '../../../../app/play-log.ts';
import type { SwordId } from '../../../../core/rules/ids.ts';
import { isLearningEnabled, LEARNING_MARKS } from '../../../../guide/marks.ts';
import type { VisitHands } from './visit-hands.ts';

/** Answers the customer who asks for a displayed sword. False when the request has changed meanwhile. */
export function answerExhibitionRequest(hands: VisitHands, swordId: SwordId, isAccepted: boolean): boolean {
  const { game, customerId } = hands;
  // Declining goes through the call that can bring a counteroffer, which the logger then picks up.
  const isAnswered = isAccepted
    ? game.selectExhibitionRequest(customerId, swordId)
    : game.declineExhibitionRequestWithCounteroffer(customerId, swordId);
  if (!isAnswered) return false;
  // Marked only once an answer has counted; withdrawing one sets no mark.
  if (isLearningEnabled(game)) game.setGuideMark(LEARNING_MARKS.answered);
  logExhibitionAnswer(hands, swordId, isAccepted);
  return true;
}

/** Takes an agreed price back before the sword is handed over. */
export function withdrawAnswer(hands: VisitHands, swordId: SwordId): boolean {
  if (!hands.game.declineSelectedExhibitionRequest(hands.customerId, swordId)) return false;
  logExhibitionAnswer(hands, swordId, false);
  return true;
}

function logExhibitionAnswer({ game, customerId }: VisitHands, swordId: SwordId, isAccepted: boolean): void {
  const moment = momentOf(game);
  const kind = isAccepted ? 'exhibition:request-selected' : 'exhibition:request-declined';
  logAction(kind, 1, { ...moment, outcome: `${swordId}` });
  // Read after the change, so the status is the new one: declining, accepting and then withdrawing
  // log offered, accepted and declined.
  const offer = game.getExhibitionVisit(customerId)?.counteroffer;
  // Without a counteroffer the action above is the whole record.
  if (!offer) return;
  const { price, motive, status } = offer;
  logEvent('exhibition:counteroffer', {
    ...moment,
    value: price,
    outcome: JSON.stringify({ customerId, swordId, motive, status }),
  });
}
