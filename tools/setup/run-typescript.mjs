import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { ROOT } from './run.mjs';

/**
 * Runs one of our own TypeScript programs in this process: a second one would cost the player a quarter second.
 * @param {string} file
 * @returns {Promise<any>} what it exports
 */
export async function runTypeScript(file) {
  const { register } = await import('tsx/esm/api');
  register();
  return import(pathToFileURL(join(ROOT, file)).href);
}
