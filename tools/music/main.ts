/** Makes all music and sound of the game: `npm run music`. Options: `--report` measures and pictures every cue,
 *  `--only=TEXT` takes cues whose names match, `--force` ignores the cache, `--jobs=N` uses fewer cores. */
import { existsSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { readNotes, writeNotes } from '../notes.ts';
import { CATALOGUE } from './catalogue.ts';
import { filesOf, type MadeCue, pathOf, versionOf } from './make-cue.ts';
import { onAllCores } from './on-all-cores.ts';
import { writeManifests, writeVolumes } from './page-files.ts';
import { writeReport } from './report/report.ts';

const option = (name: string) =>
  process.argv.find((a) => a.startsWith(`--${name}`))?.replace(/^--[a-z]+=?/, '');
const CACHE = '.cache/music/made.json';
interface Made extends MadeCue {
  version: string;
}

const made = readNotes<Made>(CACHE);
const only = new RegExp(option('only') ?? '');
const jobs = Number(option('jobs')) || undefined;
const names = [...CATALOGUE.keys()].filter((name) => only.test(name));
const isMade = (name: string): boolean => {
  const files = Object.values(filesOf(name));
  return made[name]?.version === versionOf(name) && files.every((file) => existsSync(pathOf(file)));
};
const todo = names.filter((name) => option('force') !== undefined || !isMade(name));

await onAllCores<MadeCue>(todo, 'make', jobs, (name, cue) => {
  made[name] = { version: versionOf(name), ...cue };
  writeNotes(CACHE, made);
});

const expected = new Set([...CATALOGUE.keys()].flatMap((name) => Object.values(filesOf(name))));
for (const group of ['bgm', 'motif', 'se', 'stinger']) {
  const folder = `assets/audio/${group}`;
  for (const file of existsSync(pathOf(folder)) ? readdirSync(pathOf(folder)) : []) {
    if (!expected.has(`${folder}/${file}`)) rmSync(join(pathOf(folder), file));
  }
}
// Figures of an older version of a cue would not come out the same in a fresh checkout.
if ([...CATALOGUE.keys()].every(isMade)) {
  const cues = [...CATALOGUE.keys()].map((name) => [name, made[name]] as const);
  writeManifests(Object.fromEntries(cues.map(([name, { cue }]) => [name, cue])));
  writeVolumes(cues.filter(([, { cue }]) => !cue.loop && cue.group !== 'bgm'));
}
if (option('report') !== undefined) await writeReport(names, jobs);
