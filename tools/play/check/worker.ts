/*
 * Plays each game that the parent thread sends and posts the result back.
 */
import { parentPort } from 'node:worker_threads';
import { type CheckedGame, playChecked } from './play-checked.ts';

parentPort!.on('message', (game: CheckedGame) => parentPort!.postMessage(playChecked(game)));
