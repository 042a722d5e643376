import { AUDIO_MANIFEST, type CueName } from './manifest.ts';

/** The tracks that share the workshop's bars, over which a season's layer fits. */
export const SEASON_LAYER_TRACKS: readonly CueName[] = [
  'bgm_workshop_day',
  'bgm_workshop_eve',
  'bgm_counter_calm',
  'bgm_counter_risk',
];
export const SEASON_STEMS: readonly CueName[] = [
  'bgm_season_stem_spring',
  'bgm_season_stem_summer',
  'bgm_season_stem_autumn',
  'bgm_season_stem_winter',
];

/** Pieces of the same bars at the same tempo: one gives way to another in the middle of a phrase. */
const RELATED: readonly (readonly CueName[])[] = [
  SEASON_LAYER_TRACKS,
  // The same letter in four moods.
  ['bgm_chronicle_turn', 'bgm_chronicle_light', 'bgm_chronicle_loss', 'bgm_chronicle_fall'],
];

/**
 * Where a piece of music stands, in seconds. It keeps its place while nobody plays it:
 * windows may interrupt a piece as often as they like, and it still comes to its end.
 */
export class Playhead {
  private place = 0;
  private since = 0;
  private players = 0;

  get isMoving(): boolean {
    return this.players > 0;
  }

  /** Never before the first bar: a piece may be left while it still waits for its beat. */
  at(time: number): number {
    return this.isMoving ? Math.max(0, this.place + time - this.since) : this.place;
  }

  start(time: number): void {
    this.place = this.at(time);
    this.since = time;
    this.players++;
  }

  stop(time: number): void {
    this.place = this.at(time);
    this.since = time;
    this.players--;
  }
}

/** The places of all pieces; related ones share theirs. */
export class Playheads {
  private readonly heads = new Map<CueName, Playhead>();

  of(cue: CueName): Playhead {
    // A person's figure is known by its first notes: it always begins with them.
    if (AUDIO_MANIFEST.cues[cue].group === 'motif') return new Playhead();
    const piece = RELATED.find((cues) => cues.includes(cue))?.[0] ?? cue;
    const head = this.heads.get(piece) ?? new Playhead();
    this.heads.set(piece, head);
    return head;
  }
}
