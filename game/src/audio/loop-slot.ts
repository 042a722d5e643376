import { AUDIO_MANIFEST, type CueName } from './manifest.ts';
import type { Playhead } from './playhead.ts';
import type { Entry, Sound, SoundPlayer } from './sound-player.ts';

interface Playing {
  cue: CueName;
  head: Playhead;
  sound: Sound;
}

/** One place for looping music. What plays there goes on until the next piece can be heard. */
export class LoopSlot {
  private heard: Playing | null = null;
  private loading: Playing | null = null;
  private readonly player: SoundPlayer;
  /** All slots that sound together, this one among them. */
  private readonly ensemble: readonly LoopSlot[];

  constructor(player: SoundPlayer, ensemble: readonly LoopSlot[]) {
    this.player = player;
    this.ensemble = ensemble;
  }

  /** What was asked for last. */
  get cue(): CueName | null {
    return (this.loading ?? this.heard)?.cue ?? null;
  }

  play(cue: CueName, url: string, head: Playhead, volume: number, fadeMs: number): void {
    this.loading?.sound.end(0);
    this.loading = null;
    if (cue === this.heard?.cue) {
      this.heard.sound.fade(volume, fadeMs);
      return;
    }
    const sound = this.player.loop(url, AUDIO_MANIFEST.cues[cue].loop!, {
      begin: (now) => {
        const entry = this.enter(cue, head, now);
        this.heard?.sound.end(fadeMs, entry.at);
        this.heard = this.loading;
        this.loading = null;
        return entry;
      },
      end: (now) => head.stop(now),
    });
    sound.fade(volume, fadeMs);
    this.loading = { cue, head, sound };
  }

  fade(volume: number, ms: number): void {
    this.heard?.sound.fade(volume, ms);
    this.loading?.sound.fade(volume, ms);
  }

  stop(fadeMs: number): void {
    this.heard?.sound.end(fadeMs);
    this.loading?.sound.end(0);
    this.heard = null;
    this.loading = null;
  }

  /** A piece that stood still comes in on a strong beat of what plays beside or before it at its tempo. */
  private enter(cue: CueName, head: Playhead, now: number): Entry {
    const { bpm } = AUDIO_MANIFEST.cues[cue];
    const leader = this.ensemble
      .map((slot) => slot.heard)
      .find((heard) => heard && AUDIO_MANIFEST.cues[heard.cue].bpm === bpm);
    let at = now;
    if (leader && !head.isMoving) {
      const halfBar = 120 / bpm;
      const early = (head.at(now) - leader.head.at(now)) % halfBar;
      at += early < 0 ? early + halfBar : early;
    }
    head.start(at);
    return { at, from: head.at(at) };
  }
}
