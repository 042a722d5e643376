import { randomBytes, timingSafeEqual } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { findPageRequest, type PageAnswer } from '../page-requests.ts';
import { pageFile, sendFile } from './files.ts';

/**
 * The page's address never changes, whatever port is free: page storage belongs to the address. The browser reaches
 * it through this server as its proxy, and nothing else at all.
 */
const GAME_ORIGIN = 'http://ulvenmark.localhost';
/** More than the save store takes, so that the store itself refuses what is too long. */
const MAX_BODY_BYTES = 128 * 1024 * 1024;

/** Shown until the window has its cookie: a refusal without a text would show the browser's own. */
const EMPTY_PAGE =
  '<!doctype html><title>Ulvenmark</title><meta name="color-scheme" content="dark"><body style="background:#0b0a12">';

export interface WindowServer {
  port: number;
  pageUrl: string;
  /** Marks the browser that has it as ours. It must reach the browser where no other program can read it. */
  cookie: { name: string; value: string; url: string; httpOnly: true; sameSite: 'Strict' };
  close(): void;
}

export async function startWindowServer(page: {
  entryHtml: string;
  bridgeScript: string;
}): Promise<WindowServer> {
  const secret = randomBytes(32).toString('hex');

  const server = createServer((request, response) => {
    const url = URL.canParse(request.url ?? '') ? new URL(request.url ?? '') : null;
    if (url?.origin !== GAME_ORIGIN) {
      response.writeHead(403).end();
    } else if (!hasCookie(request, secret)) {
      response.writeHead(403, { 'content-type': 'text/html', 'cache-control': 'no-store' }).end(EMPTY_PAGE);
    } else if (url.pathname.startsWith('/bridge/')) {
      answerBridge(url, request, response);
    } else if (url.pathname === '/') {
      response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' });
      response.end(buildPage(page));
    } else {
      sendFile(url.pathname, request, response);
    }
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(0, '127.0.0.1', resolve);
  });
  return {
    port: (server.address() as AddressInfo).port,
    pageUrl: `${GAME_ORIGIN}/`,
    cookie: { name: 'window', value: secret, url: GAME_ORIGIN, httpOnly: true, sameSite: 'Strict' },
    close() {
      server.close();
      server.closeAllConnections();
    },
  };
}

function buildPage({ entryHtml, bridgeScript }: { entryHtml: string; bridgeScript: string }): string {
  const script = readFileSync(bridgeScript, 'utf8');
  return readFileSync(pageFile(entryHtml), 'utf8').replace(
    '<head>',
    () => `<head><script>${script}</script>`,
  );
}

function hasCookie(request: IncomingMessage, secret: string): boolean {
  const value = /(?:^|; )window=([0-9a-f]+)/.exec(request.headers.cookie ?? '')?.[1] ?? '';
  return value.length === secret.length && timingSafeEqual(Buffer.from(value), Buffer.from(secret));
}

function answerBridge(url: URL, request: IncomingMessage, response: ServerResponse): void {
  const name = url.pathname.slice('/bridge/'.length);
  const handler = findPageRequest(name);
  if (!handler || request.method !== 'POST' || request.headers.origin !== GAME_ORIGIN) {
    response.writeHead(403).end();
    return;
  }
  const chunks: Buffer[] = [];
  let length = 0;
  request.on('data', (chunk: Buffer) => {
    length += chunk.length;
    if (length > MAX_BODY_BYTES) request.destroy();
    else chunks.push(chunk);
  });
  request.on('end', () => {
    try {
      const answer = handler(Buffer.concat(chunks).toString('utf8'));
      const call = /^\d+$/.exec(url.searchParams.get('closing') ?? '')?.[0];
      // A closing page reads no answers any more, only this.
      if (call)
        response.setHeader('set-cookie', `closing-${call}=${answer}; Path=/; SameSite=Strict; Max-Age=5`);
      sendAnswer(answer, response);
    } catch (error) {
      console.error(`[bridge] The request "${name}" failed:`, error);
      response.writeHead(500).end();
    }
  });
}

/** Texts travel as they are: a save is long, and packing it into JSON would double the page's wait. */
function sendAnswer(answer: PageAnswer, response: ServerResponse): void {
  response.setHeader('cache-control', 'no-store');
  if (answer === null) response.writeHead(204).end();
  else if (typeof answer === 'string') {
    response.writeHead(200, { 'content-type': 'text/plain; charset=utf-8' }).end(answer);
  } else response.writeHead(200, { 'content-type': 'application/json' }).end(JSON.stringify(answer));
}
