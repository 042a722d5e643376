import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { showWhile } from './progress.mjs';
import { needRoom, needWritableFolder, ROOT, run, SetupError } from './run.mjs';

/** Packages, pictures and sounds, with what the package manager keeps for itself. */
const NEEDED_MB = { play: 400, development: 600 };

/**
 * Installs the packages that the lock file names, unless exactly these are there. Who only plays gets none of those for
 * development, which are half of it.
 * @param {{ forPlay?: boolean }} [purpose]
 */
export async function installPackages({ forPlay = false } = {}) {
  const isForPlay = forPlay && !existsSync(join(ROOT, 'node_modules/vitest'));
  if (packagesAreInstalled(isForPlay)) return;
  needWritableFolder();
  needRoom(NEEDED_MB[isForPlay ? 'play' : 'development'], 'node_modules');
  const args = ['ci', '--no-audit', '--no-fund', '--no-progress', '--loglevel=error', '--fetch-retries=1'];
  if (isForPlay) args.push('--omit=dev');
  /** @type {import('node:child_process').StdioOptions} its errors alone are worth reading */
  const stdio = ['ignore', 'ignore', 'inherit'];
  const npm = process.env.npm_execpath;
  const work = npm?.endsWith('.js')
    ? run(process.execPath, [npm, ...args], { stdio })
    : run('npm', args, { stdio, shell: process.platform === 'win32' });
  if (!(await showWhile('Installing packages, once', work)))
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
