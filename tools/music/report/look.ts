import { mkdirSync, writeFileSync } from 'node:fs';
import { closeSeam } from '../../../game/src/audio/seam.ts';
import { CATALOGUE } from '../catalogue.ts';
import { SR, type Stereo } from '../kit/dsp.ts';
import { loudestMoment, lufs, shortTerm, truePeak } from '../kit/meter.ts';
import { readCue, scoreOf } from '../make-cue.ts';
import { clashes } from './clashes.ts';
import { balance, picture } from './picture.ts';

export const PICTURES = '.cache/music/report';
export interface Look {
  seconds: number;
  lufs: number;
  /** LUFS of the loudest 400 ms, which says more of an effect. */
  loudest: number;
  truePeak: number;
  /** Share of 20-80-200-500-1200-3000-7000-16000 Hz, in dB. */
  bands: number[];
  /** dB; above 0 the loop's seam is a sharper corner than any beside it. */
  seam: number | null;
  /** Difference between the loudest and the softest of a loop's moments, in LU. */
  range: number | null;
  /** Seconds before an effect is heard. */
  silence: number;
  /** dB by which the left side is louder. */
  lean: number;
  clashes: string[];
  faults: string[];
}

/** A cut shows as a corner in the wave at the very sample; a note that begins there does not. */
function seamOf(x: Stereo): number {
  const n = x.l.length;
  const reach = Math.round(0.03 * SR);
  const corner = (i: number, channel: Float32Array) => {
    const at = (k: number) => channel[(i + k + n) % n];
    return Math.abs(at(-2) - 3 * at(-1) + 3 * at(0) - at(1));
  };
  let here = 1e-6;
  let elsewhere = 1e-4;
  for (const channel of [x.l, x.r]) {
    for (let i = -reach; i <= reach; i++) {
      if (Math.abs(i) < 3) here = Math.max(here, corner(i, channel));
      else elsewhere = Math.max(elsewhere, corner(i, channel));
    }
  }
  return 20 * Math.log10(here / elsewhere);
}
function leanOf({ l, r }: Stereo): number {
  const energy = (x: Float32Array) => x.reduce((sum, v) => sum + v * v, 1e-12);
  return 10 * Math.log10(energy(l) / energy(r));
}

export async function lookAt(name: string): Promise<Look> {
  const plan = CATALOGUE.get(name)!;
  const sound = await readCue(name);
  const isLoop = plan.bars !== undefined;
  if (isLoop) for (const channel of [sound.l, sound.r]) closeSeam(channel, channel.length);
  const arc = shortTerm(sound).sort((a, b) => a - b);
  const first = sound.l.findIndex((v, i) => Math.abs(v) + Math.abs(sound.r[i]) > 0.01);
  const score = scoreOf(name);
  const look: Look = {
    seconds: sound.l.length / SR,
    lufs: lufs(sound),
    loudest: loudestMoment(sound),
    truePeak: truePeak(sound, isLoop),
    bands: balance(sound).bands,
    seam: isLoop ? seamOf(sound) : null,
    range: isLoop && arc.length > 8 ? arc[arc.length - 2] - arc[1] : null,
    silence: first / SR,
    lean: leanOf(sound),
    clashes: score ? clashes(score) : [],
    faults: [],
  };
  look.faults = faultsOf(name, look);
  mkdirSync(PICTURES, { recursive: true });
  writeFileSync(`${PICTURES}/${name}.png`, picture(sound, 460, 250));
  return look;
}

/** What a listener would complain about, as far as numbers can tell. */
function faultsOf(name: string, look: Look): string[] {
  const { norm, lufs: wanted = -16 } = CATALOGUE.get(name)!;
  const [bottom, , warm, , high, top] = look.bands;
  const isMusic = !name.startsWith('se_');
  // One instrument alone has the colour that it has.
  const isMix = isMusic && !name.startsWith('motif_');
  const faults: [string, boolean][] = [
    ['loudness', norm.startsWith('loudnorm') && Math.abs(look.lufs - wanted) > 0.7],
    ['peak', look.truePeak > (norm.startsWith('peak') ? -5 : -1.4)],
    ['seam', look.seam !== null && look.seam > 1],
    ['late', !isMusic && look.silence > 0.06],
    ['leans', Math.abs(look.lean) > (isMusic ? 2.5 : 4)],
    ['boomy', bottom > (isMusic ? -7 : -4)],
    ['muddy', isMix && warm > -1.2],
    ['harsh', isMusic ? high > (isMix ? -7 : -4) || top > -14 : top > -0.5],
    ['dull', isMusic && high < (isMix ? -24 : -30)],
    ['level', look.range !== null && norm.startsWith('loudnorm') && look.range < 1.5],
    ['clashes', look.clashes.length > 2],
  ];
  return faults.flatMap(([fault, isSo]) => (isSo ? [fault] : []));
}
