import { type AudioBus, audio } from './bus.ts';
import type { CueName } from './manifest.ts';
import { SEASON_LAYER_TRACKS, SEASON_STEMS } from './playhead.ts';

/** Who may choose the background track: each wins over those before it while it has a choice. */
const PLACES = ['title', 'workshop', 'counter', 'reveal', 'story'] as const;
export type MusicPlace = (typeof PLACES)[number];

export const hasSeasonLayer = (cue: CueName): boolean => SEASON_LAYER_TRACKS.includes(cue);
export const seasonStemCue = (season: number): CueName | null => SEASON_STEMS[season] ?? null;

/**
 * The one owner of the background track. Screens say what they would play and leave when they close,
 * so that one that asks again at every refresh cannot talk over another that lies on top of it.
 */
export class BackgroundMusic {
  private readonly bus: Pick<AudioBus, 'bgm' | 'layer' | 'stopLayer'>;
  private readonly choices = new Map<MusicPlace, CueName>();
  private seasonStem: CueName | null = null;
  private isSettling = false;

  constructor(bus: Pick<AudioBus, 'bgm' | 'layer' | 'stopLayer'>) {
    this.bus = bus;
  }

  choose(place: MusicPlace, cue: CueName): void {
    this.choices.set(place, cue);
    this.settleSoon();
  }

  leave(place: MusicPlace): void {
    this.choices.delete(place);
    this.settleSoon();
  }

  /** 0 spring to 3 winter; null while no game runs. */
  setSeason(season: number | null): void {
    this.seasonStem = season === null ? null : seasonStemCue(season);
    this.settleSoon();
  }

  /** One screen often closes in the same moment as another opens: only the outcome is played. */
  private settleSoon(): void {
    if (this.isSettling) return;
    this.isSettling = true;
    queueMicrotask(() => {
      this.isSettling = false;
      this.settle();
    });
  }

  private settle(): void {
    const cue = PLACES.findLast((place) => this.choices.has(place));
    const track = cue && this.choices.get(cue);
    if (!track) return;
    this.bus.bgm(track);
    if (this.seasonStem && hasSeasonLayer(track)) this.bus.layer('season', this.seasonStem);
    else this.bus.stopLayer('season');
  }
}

export const backgroundMusic = new BackgroundMusic(audio);
