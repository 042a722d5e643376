import { spawn } from 'node:child_process';
import { createServer } from 'node:http';
import { sendPageFile } from './host/files.ts';

/** Fixed, because a browser keeps the saves with the address, port included. */
const PORT = Number(process.env.PORT) || 4760;

/** Serves the page to an ordinary browser, where it plays the same and keeps its saves in page storage. */
export async function serveWebPage(options: { openBrowser: boolean }): Promise<void> {
  const address = `http://localhost:${PORT}/`;
  // The name stands for both, and whoever had the other one could read and change the saves of this address.
  const isListening = (await listens('127.0.0.1')) && (await listens('::1'));
  if (!isListening) {
    console.error(
      `Port ${PORT} is taken, perhaps by the game itself: look at ${address} first. Another port works too but has saves of its own: PORT=${PORT + 1} npm run web`,
    );
    process.exit(1);
  }
  console.log(`The game is at ${address} (Ctrl+C ends it).`);
  if (options.openBrowser) openDefaultBrowser(address);
}

function listens(host: string): Promise<boolean> {
  const server = createServer(sendPageFile);
  return new Promise((resolve) => {
    // A computer that has no such address gives it to nobody else either.
    server.once('error', ({ code }: NodeJS.ErrnoException) =>
      resolve(code === 'EADDRNOTAVAIL' || code === 'EAFNOSUPPORT'),
    );
    server.listen(PORT, host, () => resolve(true));
  });
}

function openDefaultBrowser(address: string): void {
  const opener = { darwin: ['open'], win32: ['cmd', '/c', 'start'] }[process.platform as string] ?? [
    'xdg-open',
  ];
  const [command = '', ...args] = opener;
  spawn(command, [...args, address], { stdio: 'ignore' }).on('error', () => {});
}
