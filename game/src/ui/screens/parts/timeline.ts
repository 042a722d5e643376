import { useEffect, useRef } from 'react';
import type { ToastTone } from '../../../app/toasts.ts';
import { audio } from '../../../audio/bus.ts';
import type { CueName } from '../../../audio/manifest.ts';

/** Something to hear or read so many milliseconds from now. */
export type TimedEvent = { at: number } & (
  | { sound: CueName }
  /** Music of its own, for which the background track makes room. */
  | { stinger: CueName; duckTo?: number }
  /** An answer belongs to the press that the list follows, and comes before older news. */
  | { toast: string; tone: ToastTone; isAnswer?: boolean }
);

/** Plays a timed list, each event in its time; what is still to come when the screen closes is dropped. */
export function useTimedList<Event extends { at: number }>(
  happen: (event: Event) => void,
): (events: readonly Event[]) => void {
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    const waiting = timers.current;
    return () => {
      for (const timer of waiting) clearTimeout(timer);
      waiting.clear();
    };
  }, []);

  return (events) => {
    for (const event of events) {
      if (event.at === 0) {
        happen(event);
        continue;
      }
      const timer = setTimeout(() => {
        timers.current.delete(timer);
        happen(event);
      }, event.at);
      timers.current.add(timer);
    }
  };
}

export function useTimeline(
  pushToast: (text: string, tone: ToastTone, press?: Event) => void,
): (events: readonly TimedEvent[]) => void {
  const play = useTimedList<TimedEvent & { press: Event | undefined }>((event) => {
    if ('sound' in event) audio.se(event.sound);
    else if ('stinger' in event) audio.stinger(event.stinger, { duckTo: event.duckTo });
    else pushToast(event.toast, event.tone, event.isAnswer ? event.press : undefined);
  });
  return (events) => play(events.map((event) => ({ ...event, press: window.event })));
}
