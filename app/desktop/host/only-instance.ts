import { createHash } from 'node:crypto';
import { renameSync, rmSync } from 'node:fs';
import { connect, createServer, type Server } from 'node:net';
import { join } from 'node:path';

/**
 * Lets one process at a time use a data folder, so that the save file has one writer. Returns null when another has
 * it; that one has been asked to raise its window.
 */
export async function becomeOnlyInstance(
  dataFolder: string,
  onSecondStart: () => void,
): Promise<Server | null> {
  const address = instanceAddress(dataFolder);
  const server = createServer((connection) => {
    connection.on('error', () => {});
    connection.end('raised');
    onSecondStart();
  });
  if (await listens(server, address)) return server;
  if (await callFirstInstance(address)) return null;

  // Nobody answers: a crash left the socket file behind. Move it away before the last look, so that of two starts
  // at the same moment neither removes the other's new socket.
  const abandoned = `${address}.${process.pid}`;
  renameSync(address, abandoned);
  if (await callFirstInstance(abandoned)) {
    renameSync(abandoned, address);
    return null;
  }
  rmSync(abandoned, { force: true });
  return (await listens(server, address)) ? server : null;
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

function callFirstInstance(address: string): Promise<boolean> {
  return new Promise((resolve) => {
    const connection = connect(address);
    connection.once('data', () => {
      connection.destroy();
      resolve(true);
    });
    connection.once('error', () => resolve(false));
  });
}
