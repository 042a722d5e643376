import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { becomeOnlyInstance } from '../../app/desktop/host/only-instance.mjs';
import { showProgress } from './progress.mjs';
import { needWritableFolder, ROOT } from './run.mjs';

const FOLDER = join(ROOT, '.cache/setup');

/**
 * Lets one program at a time install, make and build things; an impatient second start waits for the first one's
 * results.
 * @param {() => Promise<void>} work
 */
export async function takeTurn(work) {
  // A finished game also starts from a place that it may only read. There is nobody to wait for there.
  if (!canWrite()) return work();
  mkdirSync(FOLDER, { recursive: true });
  let turn = await claim();
  if (typeof turn === 'string') {
    const progress = showProgress('Another start is getting the game ready, which can take some minutes');
    while (typeof turn === 'string') {
      await wait(200);
      turn = await claim();
    }
    progress.end();
  }
  try {
    await work();
  } finally {
    turn?.close();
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

/** Some disks, such as those of cameras, know no sockets. A single start does well there too. */
function claim() {
  return becomeOnlyInstance(FOLDER, () => {}).catch(() => null);
}
