import { createHash } from 'node:crypto';
import { mkdirSync, rmSync, statSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

/** A first start that has not answered by then hangs. */
const ANSWER_TIMEOUT_MS = 5000;
/** A socket that is being set up refuses calls for a moment. */
const SET_UP_MS = 50;

/** What a second start learned from the first one: that it raised its window, or nothing. */
export type FirstStart = 'raised' | 'silent';

/** Lets one process at a time use a data folder, so that the save file has one writer. */
export async function becomeOnlyInstance(
  dataFolder: string,
  onSecondStart: () => void,
): Promise<Server | FirstStart> {
  const address = instanceAddress(dataFolder);
  const server = createServer((connection) => {
    connection.on('error', () => {});
    connection.end('raised');
    onSecondStart();
  });
  while (!(await listens(server, address))) {
    const first = await callFirstInstance(address);
    if (first) return first;
    await removeAbandoned(address);
  }
  return server;
}

/**
 * Nobody answers: a crash left the socket file behind. Of several starts at the same moment one looks again and removes
 * it, so that none takes away another's new socket.
 */
async function removeAbandoned(address: string): Promise<void> {
  const turn = `${address}.turn`;
  try {
    mkdirSync(turn);
  } catch {
    await wait(SET_UP_MS);
    // Whoever had the turn may have crashed with it.
    const since = statSync(turn, { throwIfNoEntry: false })?.mtimeMs ?? Date.now();
    if (Date.now() - since > ANSWER_TIMEOUT_MS) rmSync(turn, { recursive: true, force: true });
    return;
  }
  try {
    await wait(SET_UP_MS);
    if (!(await callFirstInstance(address))) rmSync(address, { force: true });
  } finally {
    rmSync(turn, { recursive: true, force: true });
  }
}

/** Windows names its pipes in one space for all users and removes them with their process. */
function instanceAddress(dataFolder: string): string {
  if (process.platform !== 'win32') return join(dataFolder, 'instance');
  return `\\\\.\\pipe\\ulvenmark-${createHash('sha1').update(dataFolder.toLowerCase()).digest('hex')}`;
}

function listens(server: Server, address: string): Promise<boolean> {
  return new Promise((resolve, reject) => {
    const onError = (error: NodeJS.ErrnoException) => {
      if (error.code === 'EADDRINUSE') resolve(false);
      else reject(error);
    };
    server.once('error', onError);
    server.listen(address, () => {
      server.off('error', onError);
      resolve(true);
    });
  });
}

function callFirstInstance(address: string): Promise<FirstStart | null> {
  return new Promise((resolve) => {
    const connection = connect(address);
    const settle = (answer: FirstStart | null) => {
      connection.destroy();
      resolve(answer);
    };
    connection.setTimeout(ANSWER_TIMEOUT_MS, () => settle('silent'));
    connection.once('data', () => settle('raised'));
    connection.once('error', () => settle(null));
  });
}
