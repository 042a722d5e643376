/** Makes every picture of the game: `npm run art`. Options: `--sheets` adds contact sheets of each kind,
 *  `--only=TEXT` paints keys that contain the text, `--force` ignores the cache. */
import { existsSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { countJobs, shareOut } from '../jobs.ts';
import { readNotes, writeNotes } from '../notes.ts';
import { showProgress } from '../setup/progress.mjs';
import { CATALOGUE, fileOf } from './catalogue.ts';
import { writeContactSheets } from './contact-sheets.ts';
import { writeRecipeGeometry, writeSpriteKeys } from './page-files.ts';
import { paintFile, SPRITES, versionOf } from './paint-file.ts';

const option = (name: string) =>
  process.argv.find((a) => a.startsWith(`--${name}`))?.replace(/^--[a-z]+=?/, '');
const MANIFEST = '.cache/art/manifest.json';
const FIRST_JOB_MB = 250;
const FURTHER_JOB_MB = 110;

writeSpriteKeys();
const done = readNotes<string>(MANIFEST);
const only = option('only');
const keys = [...CATALOGUE.keys()].filter((key) => !only || new RegExp(only).test(key));
const versions = new Map(keys.map((key) => [key, versionOf(key)]));
const todo = keys.filter(
  (key) =>
    option('force') !== undefined ||
    done[key] !== versions.get(key) ||
    !existsSync(join(SPRITES, fileOf(key))),
);
for (const key of Object.keys(done)) {
  if (CATALOGUE.has(key)) continue;
  for (const ending of ['png', 'gif', 'json']) rmSync(join(SPRITES, `${key}.${ending}`), { force: true });
  delete done[key];
}

const progress = showProgress('Making pictures');
// the swords' measures follow their pictures
if (todo.some((key) => key.startsWith('swords/swd_'))) writeRecipeGeometry();
const remember = () => writeNotes(MANIFEST, done);
let count = 0;
const finished = (key: string) => {
  done[key] = versions.get(key)!;
  count++;
  if (count % 200 === 0) remember();
  progress.reach(count / todo.length);
};

if (todo.length > 24) {
  const jobs = countJobs(FIRST_JOB_MB, FURTHER_JOB_MB);
  await shareOut(todo, new URL('./worker.ts', import.meta.url), jobs, finished);
} else {
  for (const key of todo) {
    paintFile(key);
    finished(key);
  }
}
remember();
progress.end();
if (option('sheets') !== undefined) writeContactSheets(option('sheets') ?? '');
