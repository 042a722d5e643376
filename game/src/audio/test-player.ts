import { AudioBus } from './bus.ts';
import type { Entry, LoopEvents, SoundPlayer } from './sound-player.ts';

export interface Heard {
  cue: string;
  volume: number;
  fadeMs: number;
  ended: boolean;
  rate: number;
  /** When a loop began, and at which second of it; null while it loads. */
  entry: Entry | null;
}

/** A bus whose sounds are written down. Time passes, and files are there, when the test says so. */
export function makeBus() {
  const heard: Heard[] = [];
  const loading = new Map<Heard, LoopEvents>();
  const prepared: string[] = [];
  let now = 0;
  const cueOf = (url: string) => url.replace(/.*\/|\.ogg/g, '');
  const add = (url: string, volume: number, rate = 1): Heard => {
    const sound = { cue: cueOf(url), volume, rate, fadeMs: 0, ended: false, entry: null };
    heard.push(sound);
    return sound;
  };
  const player: SoundPlayer = {
    playsOgg: true,
    prepare: (urls) => void prepared.push(...urls.map(cueOf)),
    prepareLoop: (url) => void prepared.push(cueOf(url)),
    once: (url, volume, rate) => void add(url, volume, rate),
    loop(url, _points, events) {
      const sound = add(url, 0);
      loading.set(sound, events);
      return {
        fade: (volume, fadeMs) => void Object.assign(sound, { volume, fadeMs }),
        end(fadeMs, at = now) {
          Object.assign(sound, { volume: 0, fadeMs, ended: true });
          if (!loading.delete(sound)) events.end(at);
        },
      };
    },
  };
  const page = new EventTarget();
  const bus = new AudioBus(player, page);
  return {
    bus,
    heard,
    prepared,
    press: (input = 'pointerdown') => page.dispatchEvent(new Event(input)),
    /** All files that were asked for are there. */
    load() {
      for (const [sound, events] of loading) {
        loading.delete(sound);
        sound.entry = events.begin(now);
      }
    },
    wait(seconds: number) {
      now += seconds;
    },
    /** The volume at which a sound was last heard. */
    level: (cue: string) => heard.findLast((sound) => sound.cue === cue)?.volume,
  };
}
