import data from './manifest.json' with { type: 'json' };

export type CueName = keyof typeof data.cues;

export interface LoopPoints {
  /** Samples at the manifest's `sampleRate`. */
  start: number;
  end: number;
}

export interface AudioCue {
  group: string;
  files: { ogg: string; mp3: string };
  bpm: number;
  key: string;
  durationSec: number;
  loop: LoopPoints | null;
  /** How the delivered file was levelled. */
  norm: string;
  /** LUFS of the mix before it was levelled, and of the delivered file; -70 for sounds under 0.4 s. */
  masterLufs: number;
  lufs: number;
  /** True peak of the delivered file in dBTP. */
  tpDb: number;
}

/** Every sound of the game, measured on its file by `npm run music`. */
export const AUDIO_MANIFEST: { sampleRate: number; cues: Record<CueName, AudioCue> } = data;
