import type { CustomerId } from '../../../../core/rules/ids.ts';
import { type CounterVoice, tellTalkEnd } from '../farewell.ts';

/** What the counter's operations act on, and through which the player hears of it. */
export interface VisitHands extends CounterVoice {
  customerId: CustomerId;
}

/** Ends the talk, if one is still open, and tells what it changed. */
export function closeTalk(hands: VisitHands): void {
  const end = hands.game.endConversation();
  if (end) tellTalkEnd(hands, end);
}
