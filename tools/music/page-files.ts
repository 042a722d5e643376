import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import type { AudioCue } from '../../game/src/audio/manifest.ts';
import { SR } from './kit/dsp.ts';
import { pathOf } from './make-cue.ts';

/** The page compiles this copy in: it is committed, so that a wrong cue name fails without any sound made. */
const COMPILED = 'game/src/audio/manifest.json';

const rows = (entries: [string, unknown][]): string =>
  entries.map(([name, row]) => `    ${JSON.stringify(name)}: ${JSON.stringify(row)}`).join(',\n');

export function writeManifests(cues: Record<string, AudioCue>): void {
  const manifest = `{\n  "sampleRate": ${SR},\n  "cues": {\n${rows(Object.entries(cues))}\n  }\n}\n`;
  // Writing the same text again would look like a change to the build.
  if (!existsSync(COMPILED) || readFileSync(COMPILED, 'utf8') !== manifest) writeFileSync(COMPILED, manifest);
  writeFileSync(pathOf('assets/audio/manifest.json'), manifest);
  const loops = Object.entries(cues).flatMap(([name, { loop }]): [string, unknown][] =>
    loop ? [[name, { ...loop, sampleRate: SR }]] : [],
  );
  writeFileSync(pathOf('assets/audio/loops.json'), `{\n${rows(loops)}\n}\n`);
}
