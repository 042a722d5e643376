/** Makes every picture of the game: `npm run art`. Options: `--sheets` adds contact sheets of each kind,
 *  `--only=TEXT` paints keys that contain the text, `--force` ignores the cache. */
import { existsSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { Worker } from 'node:worker_threads';
import { countJobs } from '../jobs.ts';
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
const finished = (key: string, count: number) => {
  done[key] = versions.get(key)!;
  if (count % 200 === 0) remember();
  progress.reach(count / todo.length);
};

async function paintOnAllCores(): Promise<void> {
  let next = 0;
  let count = 0;
  const run = () =>
    new Promise<void>((resolve, reject) => {
      const worker = new Worker(new URL('../worker-boot.mjs', import.meta.url), {
        workerData: new URL('./worker.ts', import.meta.url).href,
      });
      const give = () => {
        if (next < todo.length) worker.postMessage(todo[next++]);
        else void worker.terminate().then(() => resolve());
      };
      worker.on('message', (key: string) => {
        if (key) finished(key, ++count);
        give();
      });
      worker.on('error', reject);
    });
  await Promise.all(
    Array.from({ length: Math.min(countJobs(FIRST_JOB_MB, FURTHER_JOB_MB), todo.length) }, run),
  );
}

if (todo.length > 24) await paintOnAllCores();
else
  for (const [i, key] of todo.entries()) {
    paintFile(key);
    finished(key, i + 1);
  }
remember();
progress.end();
if (option('sheets') !== undefined) writeContactSheets(option('sheets') ?? '');
