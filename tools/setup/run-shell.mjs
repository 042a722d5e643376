import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ROOT } from './run.mjs';

/**
 * Runs a built program of the shell in this process: a second one would cost the player a quarter second.
 * @param {string} name
 * @returns {Promise<any>} what it exports
 */
export function runShell(name) {
  return import(pathToFileURL(join(ROOT, 'dist/desktop', `${name}.js`)).href);
}
