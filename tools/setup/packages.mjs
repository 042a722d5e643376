import { existsSync, readFileSync, statfsSync } from 'node:fs';
import { join } from 'node:path';
import { needWritableFolder, ROOT, run, SetupError } from './run.mjs';

/** Packages, pictures and sounds, with what the package manager keeps for itself. */
const NEEDED_MB = 300;

/**
 * Installs the packages that the lock file names, unless exactly these are there. Who only plays gets none of those for
 * development, which are half of it.
 * @param {{ forPlay?: boolean }} [purpose]
 */
export async function installPackages({ forPlay = false } = {}) {
  const isForPlay = forPlay && !existsSync(join(ROOT, 'node_modules/vitest'));
  if (packagesAreInstalled(isForPlay)) return;
  needWritableFolder();
  const { bavail, bsize } = statfsSync(ROOT);
  if (bavail * bsize < NEEDED_MB * 1e6)
    throw new SetupError(`The game needs ${NEEDED_MB} MB of free room in ${ROOT}: there is less.`);
  console.log('Installing packages (about a minute, once) ...');
  const args = ['ci', '--no-audit', '--no-fund', '--loglevel=error', '--fetch-retries=1'];
  if (isForPlay) args.push('--omit=dev');
  const npm = process.env.npm_execpath;
  const done = npm?.endsWith('.js')
    ? await run(process.execPath, [npm, ...args])
    : await run('npm', args, { shell: process.platform === 'win32' });
  if (!done)
    throw new SetupError('The packages could not be installed: is this computer online? Then start again.');
}

/** @param {boolean} isForPlay */
function packagesAreInstalled(isForPlay) {
  const wanted = readPackages('package-lock.json');
  const installed = readPackages('node_modules/.package-lock.json');
  return Object.entries(wanted).every(
    ([path, { version, optional, dev }]) =>
      path === '' || optional || (dev && isForPlay) || installed[path]?.version === version,
  );
}

/**
 * @param {string} lockFile
 * @returns {Record<string, { version: string, optional?: boolean, dev?: boolean }>}
 */
function readPackages(lockFile) {
  try {
    return JSON.parse(readFileSync(join(ROOT, lockFile), 'utf8')).packages;
  } catch {
    return {};
  }
}
