import type { Plan } from '../catalogue.ts';
import { SR, type Stereo, stereo } from '../kit/dsp.ts';
import type { Score } from '../kit/piece.ts';

/** Writes a cue: music as a score, an effect as sound. */
export type Composer = (plan: Plan, name: string) => Score | Stereo;
export interface CueGroup {
  /** The module that holds the cues: when it or one of its imports changes, they are made anew. */
  source: string;
  cues: Record<string, Composer>;
}

export const GROUPS: readonly CueGroup[] = [];
/** A plain tone for what nobody has written yet. */
export const standIn: Composer = (plan) => {
  const out = stereo(Math.round((plan.bars ? (plan.bars * 240) / plan.bpm : plan.seconds!) * SR));
  for (let i = 0; i < out.l.length; i++) {
    const t = (i / SR) % 4;
    out.l[i] = 0.1 * Math.sin(2 * Math.PI * 146.83 * t) * Math.exp(-3 * t) * Math.min(1, t * 200);
  }
  out.r.set(out.l);
  return out;
};
