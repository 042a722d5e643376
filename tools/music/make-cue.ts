import { createHash } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import { OggVorbisDecoder } from '@wasm-audio-decoders/ogg-vorbis';
import type { AudioCue } from '../../game/src/audio/manifest.ts';
import { CATALOGUE } from './catalogue.ts';
import { type Composer, GROUPS } from './cues/index.ts';
import { SR, type Stereo } from './kit/dsp.ts';
import { mp3, ogg } from './kit/encode.ts';
import { level } from './kit/master.ts';
import { loudestMoment, lufs, truePeak } from './kit/meter.ts';
import { lengthOf, play, type Score } from './kit/piece.ts';

/** The folder from which the page's addresses are counted. */
const PAGE = 'app/game';
const round = (value: number, digits: number): number => Math.round(value * 10 ** digits) / 10 ** digits;

const composers = new Map<string, { source: string; compose: Composer }>();
for (const [source, cues] of Object.entries(GROUPS)) {
  for (const [name, compose] of Object.entries(cues))
    composers.set(name, { source: `cues/${source}`, compose });
}

const write = (name: string): Score | Stereo => composers.get(name)!.compose(CATALOGUE.get(name)!, name);

/** The notes of a cue; effects have none. */
export function scoreOf(name: string): Score | null {
  const written = write(name);
  return 'tracks' in written ? written : null;
}

export function soundOf(name: string): Stereo {
  const plan = CATALOGUE.get(name)!;
  const written = write(name);
  const sound = 'tracks' in written ? play(name, plan, written) : written;
  if (sound.l.length !== lengthOf(plan)) throw new Error(`${name} has ${sound.l.length / SR} s.`);
  return sound;
}

export function filesOf(name: string): AudioCue['files'] {
  const path = `assets/audio/${name.split('_')[0]}/${name}`;
  return { ogg: `${path}.ogg`, mp3: `${path}.mp3` };
}
export const pathOf = (file: string): string => join(PAGE, file);

/** The sound as the player hears it: the delivered file, decoded again. */
export async function readCue(name: string): Promise<Stereo> {
  const decoder = new OggVorbisDecoder();
  await decoder.ready;
  const { channelData } = await decoder.decodeFile(readFileSync(pathOf(filesOf(name).ogg)));
  decoder.free();
  return { l: channelData[0], r: channelData[1] };
}

export interface MadeCue {
  cue: AudioCue;
  /** Loudness of the loudest 400 ms, by which the game chooses the volume. */
  loudest: number;
}

export async function makeCue(name: string): Promise<MadeCue> {
  const plan = CATALOGUE.get(name)!;
  const isLoop = plan.bars !== undefined;
  const sound = soundOf(name);
  const masterLufs = level(sound, plan.norm, isLoop, plan.lufs);
  const files = filesOf(name);
  mkdirSync(dirname(pathOf(files.ogg)), { recursive: true });
  writeFileSync(pathOf(files.ogg), await ogg(sound));
  writeFileSync(pathOf(files.mp3), await mp3(sound));
  const delivered = await readCue(name);
  const samples = delivered.l.length;
  if (samples !== lengthOf(plan)) throw new Error(`${name} came out ${samples} samples long.`);
  const cue: AudioCue = {
    group: name.split('_')[0],
    files,
    bpm: plan.bpm,
    key: plan.key,
    durationSec: round(samples / SR, 3),
    loop: isLoop ? { start: 0, end: samples } : null,
    norm: plan.norm,
    masterLufs: round(masterLufs, 1),
    lufs: round(lufs(delivered), 1),
    tpDb: round(truePeak(delivered, isLoop), 1),
  };
  return { cue, loudest: round(loudestMoment(delivered), 1) };
}

const hashes = new Map<string, string>();
/** Changes with the cue's plan, its module and all that this imports: then the cue is made anew. */
export function versionOf(name: string): string {
  const source = resolve('tools/music', composers.get(name)!.source);
  const known = hashes.get(source) ?? hashOf([source, import.meta.filename]);
  hashes.set(source, known);
  return createHash('sha1')
    .update(known + JSON.stringify(CATALOGUE.get(name)))
    .digest('hex')
    .slice(0, 12);
}

function hashOf(sources: string[]): string {
  const files = new Set<string>();
  const visit = (file: string) => {
    // Not the lists of all cues: else each cue would depend on every other.
    if (files.has(file) || /cues\/index|catalogue/.test(file)) return;
    files.add(file);
    const imports = readFileSync(file, 'utf8').matchAll(
      /^(?:import (?!type)|export |\} )[^;]*?from '(\.[^']+)'/gm,
    );
    for (const [, from] of imports) visit(resolve(dirname(file), from));
  };
  for (const source of sources) visit(source);
  const hash = createHash('sha1');
  for (const file of [...files].sort()) hash.update(readFileSync(file));
  return hash.digest('hex');
}
