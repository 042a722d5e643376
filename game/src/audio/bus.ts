import { performEffect } from './effects.ts';
import { LoopSlot } from './loop-slot.ts';
import { AUDIO_MANIFEST, type AudioCue, type CueName } from './manifest.ts';
import { Playheads } from './playhead.ts';
import { BufferPlayer, SILENT_PLAYER, type SoundPlayer } from './sound-player.ts';

export type LayerSlot = 'season' | 'motif';

export interface LayerOptions {
  volume?: number;
  /** Factor by which the layer lowers the background track while it plays. */
  bed?: number;
  fadeMs?: number;
}

export interface BusSettings {
  basePath?: string;
  enabled?: boolean;
  master?: number;
  bgm?: number;
  se?: number;
}

export interface StingerOptions {
  volume?: number;
  duckTo?: number;
  duckMs?: number;
  /** null leaves the background track low until somebody restores it. */
  restoreAfterMs?: number | null;
}

interface AudioLayer {
  music: LoopSlot;
  /** Asked for before the player's first input, or silenced with all sound. */
  pending: { cue: CueName; options: LayerOptions } | null;
  fraction: number;
  bed: number;
}

export const LAYER_DEFAULTS: Record<LayerSlot, Required<LayerOptions>> = {
  season: { volume: 1, bed: 1, fadeMs: 2400 },
  motif: { volume: 0.26, bed: 0.55, fadeMs: 700 },
};
export const LAYER_SLOTS: readonly LayerSlot[] = ['season', 'motif'];

const clamp01 = (value: number): number => Math.min(1, Math.max(0, value));

/**
 * All sound of the page: effects, one background track, two loops over it, and stingers that lower the track.
 * Music waits for the player's first input, because browsers refuse it before.
 */
export class AudioBus {
  private readonly player: SoundPlayer;
  private enabled = true;
  private basePath = '';
  private master = 1;
  private bgmVol = 0.7;
  private seVol = 0.9;
  private unlocked = false;

  private readonly track: LoopSlot;
  private readonly playheads = new Playheads();
  private pendingBgm: CueName | null = null;
  private lastMutedBgm: CueName | null = null;
  /** How far the background track is ducked: 1 not at all. */
  private bgmFraction = 1;
  /** The last stinger's timer, which ends its duck. */
  private duckHandle: ReturnType<typeof setTimeout> | null = null;
  private readonly layers: Record<LayerSlot, AudioLayer>;

  constructor(player: SoundPlayer, page: EventTarget | null) {
    this.player = player;
    const ensemble: LoopSlot[] = [];
    const addSlot = (): LoopSlot => {
      const slot = new LoopSlot(player, ensemble);
      ensemble.push(slot);
      return slot;
    };
    this.track = addSlot();
    const idle = (name: LayerSlot): AudioLayer => ({
      music: addSlot(),
      pending: null,
      fraction: LAYER_DEFAULTS[name].volume,
      bed: 1,
    });
    this.layers = { season: idle('season'), motif: idle('motif') };
    // A gamepad presses buttons by clicks alone.
    for (const input of ['pointerdown', 'keydown', 'click']) {
      page?.addEventListener(input, () => this.onUnlock(), { once: true, capture: true });
    }
  }

  configure({ basePath, enabled, master, bgm, se }: BusSettings): void {
    this.basePath = basePath ?? this.basePath;
    this.enabled = enabled ?? this.enabled;
    this.master = clamp01(master ?? this.master);
    this.bgmVol = clamp01(bgm ?? this.bgmVol);
    this.seVol = clamp01(se ?? this.seVol);
    this.fadeTrackToLevel(0);
    this.fadeLayersToLevel(0);
  }

  isEnabled(): boolean {
    return this.enabled;
  }

  setEnabled(enabled: boolean): void {
    if (enabled === this.enabled) return;
    this.enabled = enabled;
    if (!enabled) {
      this.lastMutedBgm = this.track.cue;
      this.stopBgm(200);
      for (const slot of LAYER_SLOTS) {
        const { fraction, bed } = this.layers[slot];
        const { cue } = this.layers[slot].music;
        this.stopLayer(slot, 200);
        if (cue) this.layers[slot].pending = { cue, options: { volume: fraction, bed } };
      }
      return;
    }
    const muted = this.lastMutedBgm;
    this.lastMutedBgm = null;
    if (this.track.cue) this.fadeTrackToLevel(400);
    else if (muted) this.bgm(muted);
    // Layers that started meanwhile have played along in silence.
    this.fadeLayersToLevel(400);
    this.startPendingLayers();
  }

  src(cue: CueName): string | null {
    const entry = this.findCue(cue);
    if (!entry) {
      console.warn('[audio] unknown cue', cue);
      return null;
    }
    return this.urlOf(entry);
  }

  /** Fetches all effects and stingers, the shortest first: they are heard most, and nobody waits for a click. */
  prepareEffects(): void {
    // The runes hum in a loop, but are heard as an effect.
    const effects = Object.values(AUDIO_MANIFEST.cues).filter(({ group, loop }) => group === 'se' || !loop);
    effects.sort((a, b) => a.durationSec - b.durationSec);
    this.player.prepare(effects.map((cue) => this.urlOf(cue)));
  }

  se(cue: CueName, { volume = 1 }: { volume?: number } = {}): void {
    const played = performEffect(cue);
    this.playOnce(cue, this.seVol * volume * played.volume, played.rate);
  }

  /** A piece of music that plays once, beside the background track and the layers. */
  musicLayer(cue: CueName, { volume = 1 }: { volume?: number } = {}): void {
    this.playOnce(cue, this.bgmVol * volume);
  }

  bgm(cue: CueName, { volume = 1, fadeMs = 600 }: { volume?: number; fadeMs?: number } = {}): void {
    if (cue === this.track.cue) return;
    if (!this.unlocked) {
      this.pendingBgm = cue;
      // The press that lets it sound often leaves the title: it must not first wait for a long file.
      const entry = this.findCue(cue);
      if (entry?.loop) this.player.prepareLoop(this.urlOf(entry), entry.loop);
      return;
    }
    const url = this.src(cue);
    if (url === null) return;
    // A duck ends with the track that it lowered.
    this.bgmFraction = 1;
    this.clearDuckTimer();
    const level = this.audible(this.bedLevel() * clamp01(volume));
    this.track.play(cue, url, this.playheads.of(cue), level, fadeMs);
  }

  stopBgm(fadeMs = 400): void {
    this.track.stop(fadeMs);
  }

  layer(slot: LayerSlot, cue: CueName, options: LayerOptions = {}): void {
    const layer = this.layers[slot];
    if (cue === layer.music.cue) return;
    if (!this.unlocked) {
      layer.pending = { cue, options };
      return;
    }
    const url = this.src(cue);
    if (url === null) return;
    const { volume, bed, fadeMs } = { ...LAYER_DEFAULTS[slot], ...options };
    layer.fraction = volume;
    this.setSlotBed(slot, bed, fadeMs);
    const level = this.audible(this.layerLevel(layer));
    layer.music.play(cue, url, this.playheads.of(cue), level, fadeMs);
    layer.pending = null;
  }

  stopLayer(slot: LayerSlot, fadeMs = LAYER_DEFAULTS[slot].fadeMs): void {
    const layer = this.layers[slot];
    layer.pending = null;
    this.setSlotBed(slot, 1, fadeMs);
    layer.music.stop(fadeMs);
  }

  layerCue(slot: LayerSlot): CueName | null {
    return this.layers[slot].music.cue ?? this.layers[slot].pending?.cue ?? null;
  }

  duckBgm(fraction = 0.08, fadeMs = 180): void {
    this.bgmFraction = clamp01(fraction);
    this.clearDuckTimer();
    this.fadeTrackToLevel(fadeMs);
  }

  restoreBgm(fadeMs = 500): void {
    this.duckBgm(1, fadeMs);
  }

  /** An event's own music: the background track makes room for it and comes back. */
  stinger(
    cue: CueName,
    { volume = 1, duckTo = 0.3, duckMs = 140, restoreAfterMs }: StingerOptions = {},
  ): void {
    if (!this.enabled) return;
    if (this.track.cue) {
      this.duckBgm(duckTo, duckMs);
      const delay =
        restoreAfterMs === undefined
          ? Math.max(400, 0.7 * (this.findCue(cue)?.durationSec ?? 2) * 1000)
          : restoreAfterMs;
      if (delay !== null) this.duckHandle = setTimeout(() => this.restoreBgm(500), delay);
    }
    this.se(cue, { volume });
  }

  private onUnlock(): void {
    this.unlocked = true;
    const cue = this.pendingBgm;
    this.pendingBgm = null;
    if (cue) this.bgm(cue);
    this.startPendingLayers();
  }

  private startPendingLayers(): void {
    for (const slot of LAYER_SLOTS) {
      const { pending } = this.layers[slot];
      this.layers[slot].pending = null;
      if (pending) this.layer(slot, pending.cue, pending.options);
    }
  }

  private playOnce(cue: CueName, volume: number, rate = 1): void {
    // Until the first input the browser would refuse, and then play all that was asked for at once.
    if (!this.enabled || !this.unlocked) return;
    const url = this.src(cue);
    if (url !== null) this.player.once(url, clamp01(this.master * volume), rate);
  }

  /** The layers' beds multiply: a layer that stops gives back only what it took. */
  private bedHold(): number {
    return this.layers.season.bed * this.layers.motif.bed;
  }

  private bedLevel(): number {
    return clamp01(this.master * this.bgmVol * this.bedHold() * this.bgmFraction);
  }

  private layerLevel(layer: AudioLayer): number {
    return clamp01(this.master * this.bgmVol * layer.fraction);
  }

  private audible(level: number): number {
    return this.enabled ? level : 0;
  }

  private setSlotBed(slot: LayerSlot, bed: number, fadeMs: number): void {
    const factor = clamp01(bed);
    if (factor === this.layers[slot].bed) return;
    this.layers[slot].bed = factor;
    this.fadeTrackToLevel(fadeMs);
  }

  private fadeTrackToLevel(fadeMs: number): void {
    this.track.fade(this.audible(this.bedLevel()), fadeMs);
  }

  private fadeLayersToLevel(fadeMs: number): void {
    for (const slot of LAYER_SLOTS) {
      const layer = this.layers[slot];
      layer.music.fade(this.audible(this.layerLevel(layer)), fadeMs);
    }
  }

  private clearDuckTimer(): void {
    if (this.duckHandle !== null) clearTimeout(this.duckHandle);
    this.duckHandle = null;
  }

  private urlOf({ files }: AudioCue): string {
    return this.basePath + (this.player.playsOgg ? files.ogg : files.mp3);
  }

  /** Tables name cues by type; a name put together at run time may still be wrong. */
  private findCue(cue: CueName): AudioCue | undefined {
    return AUDIO_MANIFEST.cues[cue];
  }
}

const hasPage = typeof document !== 'undefined' && typeof AudioContext !== 'undefined';
/** The page's one bus. */
export const audio = new AudioBus(
  hasPage ? new BufferPlayer() : SILENT_PLAYER,
  typeof document === 'undefined' ? null : document,
);
