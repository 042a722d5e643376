import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { needWritableFolder, ROOT } from './run.mjs';

const HOLDER = join(ROOT, '.cache/setup/holder');

/**
 * Lets one program at a time make and build things; an impatient second start waits for the first one's results.
 * @param {() => Promise<void>} work
 */
export async function takeTurn(work) {
  // A finished game also starts from a place that it may only read. There is nobody to wait for there.
  if (!canWrite()) return work();
  mkdirSync(join(HOLDER, '..'), { recursive: true });
  for (let waited = false; !claim(); waited = true) {
    if (!waited) console.log('Another start is getting the game ready: waiting for it ...');
    await wait(200);
  }
  try {
    await work();
  } finally {
    rmSync(HOLDER, { force: true });
  }
}

function canWrite() {
  try {
    needWritableFolder();
    return true;
  } catch {
    return false;
  }
}

function claim() {
  try {
    writeFileSync(HOLDER, String(process.pid), { flag: 'wx' });
    return true;
  } catch {
    if (!holderLives()) rmSync(HOLDER, { force: true });
    return false;
  }
}

function holderLives() {
  try {
    const holder = Number(readFileSync(HOLDER, 'utf8'));
    // An empty file is one that is being written right now.
    return holder === 0 || process.kill(holder, 0);
  } catch (error) {
    return /** @type {NodeJS.ErrnoException} */ (error).code === 'EPERM';
  }
}
