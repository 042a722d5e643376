/*
 * Paints the file named by each message, then returns its key.
 */
import { parentPort } from 'node:worker_threads';
import { paintFile } from './paint-file.ts';

parentPort!.on('message', (key: string) => {
  paintFile(key);
  parentPort!.postMessage(key);
});
