/*
 * Gathers the news of one morning in four separate lists that grow by appending: items to read,
 * timed events, log entries and notes for the guide. The tellers share one sheet and write to it
 * in turn, so the order of their calls becomes the order of each list. Nothing is sorted, played
 * or shown here.
 */
import type { PlayLogDetail } from '../../../app/play-log.ts';
import type { ToastTone } from '../../../app/toasts.ts';
import type { CueName } from '../../../audio/manifest.ts';
import type { MilestoneTrigger } from '../../../guide/milestone-notes.ts';
import type { TimedEvent } from '../../screens/parts/timeline.ts';

export type NewsGroup = 'urgent' | 'discovery' | 'workshop' | 'people' | 'world';

export interface NewsItem {
  text: string;
  tone: ToastTone;
  group: NewsGroup;
  /** In the player's language already. */
  isFinished?: boolean;
  /** Told at once, besides the report. */
  isAlert?: boolean;
}

/** Collects what a morning has to tell, in the order in which it is told. */
export class NewsSheet {
  readonly items: NewsItem[] = [];
  readonly timed: TimedEvent[] = [];
  readonly logged: { kind: string; detail: PlayLogDetail }[] = [];
  readonly guideNotes: MilestoneTrigger[] = [];

  /**
   * Leaves `isFinished` unset, which marks the text as not yet put into the player's language.
   * Composed or translated text belongs in `addFinished`.
   */
  add(text: string, tone: ToastTone = 'info', group: NewsGroup = 'world'): void {
    this.items.push({ text, tone, group });
  }

  addFinished(text: string, tone: ToastTone, group: NewsGroup): void {
    this.items.push({ text, tone, group, isFinished: true });
  }

  /**
   * An alert joins the same list as ordinary items, so it counts towards the report too; the flag
   * alone sets it apart.
   */
  alert(text: string, tone: ToastTone = 'bad', group: NewsGroup = 'urgent'): void {
    this.items.push({ text, tone, group, isAlert: true });
  }

  alertFinished(text: string, tone: ToastTone, group: NewsGroup): void {
    this.items.push({ text, tone, group, isFinished: true, isAlert: true });
  }

  sound(cue: CueName, at = 0): void {
    this.timed.push({ at, sound: cue });
  }

  /**
   * `duckTo` is stored even when it is undefined, so the key is present on each stinger event.
   */
  stinger(cue: CueName, at = 0, duckTo?: number): void {
    this.timed.push({ at, stinger: cue, duckTo });
  }

  toast(text: string, tone: ToastTone, at: number): void {
    this.timed.push({ at, toast: text, tone });
  }

  log(kind: string, detail: PlayLogDetail = {}): void {
    this.logged.push({ kind, detail });
  }

  /** Only when there is something to count. */
  logCount(kind: string, value: number): void {
    if (value > 0) this.log(kind, { value });
  }
}
