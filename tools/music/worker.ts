import { parentPort } from 'node:worker_threads';
import { makeCue } from './make-cue.ts';
import { lookAt } from './report/look.ts';

export interface Task {
  name: string;
  work: 'make' | 'look';
}
const WORK = { make: makeCue, look: lookAt };

parentPort!.on('message', async ({ name, work }: Task) => {
  parentPort!.postMessage({ name, result: await WORK[work](name) });
});
