import { spawn } from 'node:child_process';
import { createServer } from 'node:http';
import { sendPageFile } from './host/files.ts';

/** Fixed, because a browser keeps the saves with the address, port included. */
const PORT = Number(process.env.PORT) || 4760;

/** Serves the page to an ordinary browser, where it plays the same and keeps its saves in page storage. */
export async function serveWebPage(options: { openBrowser: boolean }): Promise<void> {
  const server = createServer(sendPageFile);
  const address = `http://localhost:${PORT}/`;
  const isListening = await new Promise<boolean>((resolve) => {
    server.once('error', () => resolve(false));
    server.listen(PORT, '127.0.0.1', () => resolve(true));
  });
  if (!isListening) {
    console.error(
      `Port ${PORT} is taken, perhaps by the game itself: look at ${address} first. Another port works too but has saves of its own: PORT=${PORT + 1} npm run web`,
    );
    process.exitCode = 1;
    return;
  }
  console.log(`The game is at ${address} (Ctrl+C ends it).`);
  if (options.openBrowser) openDefaultBrowser(address);
}

function openDefaultBrowser(address: string): void {
  const opener = { darwin: ['open'], win32: ['cmd', '/c', 'start'] }[process.platform as string] ?? [
    'xdg-open',
  ];
  const [command = '', ...args] = opener;
  spawn(command, [...args, address], { stdio: 'ignore' }).on('error', () => {});
}
