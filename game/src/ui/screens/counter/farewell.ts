/*
 * Turns the results of a finished visit into toasts, a sound and log entries. `tellFarewell` goes
 * through the talk, the wish and the invitation in that order, each of which may be missing, and
 * leaves the talk to `tellTalkEnd`. That one can also be called alone when only a conversation has
 * ended.
 */
import { logMoment } from '../../../app/moment.ts';
import type { GameContextValue } from '../../../app/use-game.ts';
import type { ConversationEnd } from '../../../core/counter/conversation/talk.ts';
import type { Farewell } from '../../../core/counter/visit/leaving.ts';
import { FIRST_WORK_MARKS } from '../../../guide/tutorial-marks.ts';
import type { TimedEvent } from '../parts/timeline.ts';

/** Through which the player hears what a visit has changed. */
export interface CounterVoice extends Pick<GameContextValue, 'game' | 'pushToast'> {
  /** Plays on when the counter closes. */
  play: (events: readonly TimedEvent[]) => void;
}

export function tellTalkEnd({ game, pushToast, play }: CounterVoice, end: ConversationEnd): void {
  // Marks the talk only for a player who has begun the first work of the guide; otherwise no mark
  // is set.
  if (game.hasGuideMark(FIRST_WORK_MARKS.started)) game.setGuideMark(FIRST_WORK_MARKS.talked);
  // Only the part of the note before the first ' / ' is shown, and nothing at all when trust did
  // not change.
  if (end.trustDelta !== 0) pushToast(end.note.split(' / ')[0]!, end.trustDelta > 0 ? 'good' : 'bad');
  // Holds the level reached, not the number of levels gained; 0 means no rise, so sound and toast
  // are skipped.
  if (end.eyeLevelUp === 0) return;
  play([{ at: 0, sound: 'se_eye_levelup' }]);
  pushToast(`人を見る目が肥えた — 鑑定眼 Lv.${end.eyeLevelUp}`, 'magic');
}

export function tellFarewell(voice: CounterVoice, { talk, wish, invitation }: Farewell): void {
  const { game, pushToast } = voice;
  // Told first, so that toasts about the talk come before those about the wish and the invitation.
  if (talk) tellTalkEnd(voice, talk);
  if (wish) {
    logMoment(game, 'wish:created');
    pushToast(
      `${wish.customerName} は「${wish.desiredCategory}」を求めて要望書を残した（後日、打てたら連絡できる）`,
    );
  }
  if (!invitation) return;
  const { adventurerName, isKept } = invitation;
  // A broken invitation is told as well, since both outcomes change the smith's standing.
  if (isKept) pushToast(`${adventurerName} の願いに応えた（評価が上がった）`, 'good');
  else pushToast(`${adventurerName} は望む剣を得られず去っていった…（評価が下がった）`, 'bad');
}
