import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import type { AudioCue } from '../../game/src/audio/manifest.ts';
import { SR } from './kit/dsp.ts';
import { volumeFor } from './loudness.ts';
import { type MadeCue, pathOf } from './make-cue.ts';

/** The page compiles these in: they are committed, so that a wrong cue name fails without any sound made. */
const MANIFEST = 'game/src/audio/manifest.json';
const VOLUMES = 'game/src/audio/volumes.json';

/** Writing the same text again would look like a change to the build. */
function writeChanged(file: string, text: string): void {
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) writeFileSync(file, text);
}

const rows = (entries: [string, unknown][]): string =>
  entries.map(([name, row]) => `    ${JSON.stringify(name)}: ${JSON.stringify(row)}`).join(',\n');

export function writeManifests(cues: Record<string, AudioCue>): void {
  const manifest = `{\n  "sampleRate": ${SR},\n  "cues": {\n${rows(Object.entries(cues))}\n  }\n}\n`;
  writeChanged(MANIFEST, manifest);
  writeFileSync(pathOf('assets/audio/manifest.json'), manifest);
  const loops = Object.entries(cues).flatMap(([name, { loop }]): [string, unknown][] =>
    loop ? [[name, { ...loop, sampleRate: SR }]] : [],
  );
  writeFileSync(pathOf('assets/audio/loops.json'), `{\n${rows(loops)}\n}\n`);
}

/** The volume of each effect and stinger. */
export function writeVolumes(cues: readonly (readonly [string, MadeCue])[]): void {
  const volumes = cues.map(([name, { loudest }]) => [name, volumeFor(name, loudest)]);
  writeChanged(VOLUMES, `${JSON.stringify(Object.fromEntries(volumes), null, 2)}\n`);
}
