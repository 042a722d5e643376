import type { GameContextValue } from '../../../../app/use-game.ts';
import type { CustomerId } from '../../../../core/rules/ids.ts';
import { FIRST_WORK_MARKS } from '../../../../guide/tutorial-marks.ts';
import type { TimedEvent } from '../../parts/timeline.ts';

/** What the counter's operations act on, and through which the player hears of it. */
export interface VisitHands extends Pick<GameContextValue, 'game' | 'pushToast'> {
  customerId: CustomerId;
  /** The customer's name as the counter shows it. */
  name: string;
  /** Plays on when the counter closes. */
  play: (events: readonly TimedEvent[]) => void;
}

/** Ends the talk, if one is still open, and tells what it changed. */
export function closeTalk({ game, pushToast, play }: VisitHands): void {
  const end = game.endConversation();
  if (!end) return;
  if (game.hasGuideMark(FIRST_WORK_MARKS.started)) game.setGuideMark(FIRST_WORK_MARKS.talked);
  if (end.trustDelta !== 0) pushToast(end.note.split(' / ')[0]!, end.trustDelta > 0 ? 'good' : 'bad');
  if (end.eyeLevelUp === 0) return;
  play([{ at: 0, sound: 'se_eye_levelup' }]);
  pushToast(`人を見る目が肥えた — 鑑定眼 Lv.${end.eyeLevelUp}`, 'magic');
}
