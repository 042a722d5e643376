// A worker thread does not inherit the TypeScript loader of the main thread. It is told what to load.
import { workerData } from 'node:worker_threads';
import { register } from 'tsx/esm/api';

register();
await import(workerData);
