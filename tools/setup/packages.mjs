import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { needWritableFolder, ROOT, run, SetupError } from './run.mjs';

/** Installs the packages that the lock file names, unless exactly these are there. */
export async function installPackages() {
  if (packagesAreInstalled()) return;
  needWritableFolder();
  console.log('Installing packages (about a minute, once) ...');
  const args = ['ci', '--no-audit', '--no-fund', '--loglevel=error'];
  const npm = process.env.npm_execpath;
  const done = npm?.endsWith('.js')
    ? await run(process.execPath, [npm, ...args])
    : await run('npm', args, { shell: process.platform === 'win32' });
  if (!done)
    throw new SetupError('The packages could not be installed: is this computer online? Then start again.');
}

function packagesAreInstalled() {
  const wanted = readPackages('package-lock.json');
  const installed = readPackages('node_modules/.package-lock.json');
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => path === '' || optional || installed[path]?.version === version,
  );
}

/**
 * @param {string} lockFile
 * @returns {Record<string, { version: string, optional?: boolean }>}
 */
function readPackages(lockFile) {
  try {
    return JSON.parse(readFileSync(join(ROOT, lockFile), 'utf8')).packages;
  } catch {
    return {};
  }
}
