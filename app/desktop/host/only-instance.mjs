import { createHash } from 'node:crypto';
import { chmodSync, mkdirSync, rmSync, statSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

/** A first start that has not answered by then hangs. */
const ANSWER_TIMEOUT_MS = 5000;
/** A socket that is being set up refuses calls for a moment. */
const SET_UP_MS = 50;
/** The system cuts a longer socket name without a word, and the socket then lies where nobody finds it. */
const LONGEST_ADDRESS = 100;

/**
 * What a second start learned from the first one: that it raised its window, or nothing.
 * @typedef {'raised' | 'silent'} FirstStart
 */

/**
 * Lets one process at a time use a folder, until it closes the server or ends, however it ends. Plain JavaScript,
 * because the set-up programs take turns before any package is there.
 * @param {string} folder
 * @param {() => void} onSecondStart
 * @returns {Promise<import('node:net').Server | FirstStart>}
 */
export async function becomeOnlyInstance(folder, onSecondStart) {
  const address = instanceAddress(folder);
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
 * @param {string} address
 */
async function removeAbandoned(address) {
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

/**
 * Windows names its pipes in one space for all users and removes them with their process.
 * @param {string} folder
 */
function instanceAddress(folder) {
  const name = createHash('sha1').update(folder.toLowerCase()).digest('hex');
  if (process.platform === 'win32') return `\\\\.\\pipe\\ulvenmark-${name}`;
  const address = join(folder, 'instance');
  if (Buffer.byteLength(address) <= LONGEST_ADDRESS) return address;
  const ownFolder = join(tmpdir(), `ulvenmark-${process.getuid?.()}`);
  mkdirSync(ownFolder, { recursive: true, mode: 0o700 });
  // Fails on a folder that another user has put there.
  chmodSync(ownFolder, 0o700);
  return join(ownFolder, name);
}

/**
 * @param {import('node:net').Server} server
 * @param {string} address
 * @returns {Promise<boolean>}
 */
function listens(server, address) {
  return new Promise((resolve, reject) => {
    const onError = (/** @type {NodeJS.ErrnoException} */ error) => {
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

/**
 * @param {string} address
 * @returns {Promise<FirstStart | null>}
 */
function callFirstInstance(address) {
  return new Promise((resolve) => {
    const connection = connect(address);
    const settle = (/** @type {FirstStart | null} */ answer) => {
      connection.destroy();
      resolve(answer);
    };
    connection.setTimeout(ANSWER_TIMEOUT_MS, () => settle('silent'));
    connection.once('data', () => settle('raised'));
    connection.once('error', () => settle(null));
  });
}
