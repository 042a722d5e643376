import { createReadStream, type Stats, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { dirname, extname, join, sep } from 'node:path';

const ROOT = dirname(dirname(dirname(import.meta.dirname)));
const PAGE_FOLDER = join(ROOT, 'dist', 'game');
/** Pictures and sound are served from where the tools put them; the build does not copy them. */
const MEDIA_FOLDER = join(ROOT, 'app', 'game');

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** The window runs it as it is written. */
export function windowScript(name: string): string {
  return join(ROOT, 'app', 'desktop', name);
}

export function pageFile(name: string): string {
  return join(PAGE_FOLDER, name);
}

/** Answers an ordinary browser, which knows the page by its address alone. */
export function sendPageFile(request: IncomingMessage, response: ServerResponse): void {
  const path = request.url?.split('?')[0] ?? '/';
  sendFile(path === '/' ? '/index.html' : path, request, response);
}

/** Sends a file of the page, whole or the part that a sound player asks for. */
export function sendFile(path: string, request: IncomingMessage, response: ServerResponse): void {
  const found = findFile(path);
  if (!found) {
    response.writeHead(404).end();
    return;
  }
  const { file, size, mtime } = found;
  const changed = mtime.toUTCString();
  response.setHeader('content-type', TYPES[extname(file)] ?? 'application/octet-stream');
  response.setHeader('accept-ranges', 'bytes');
  response.setHeader('last-modified', changed);
  // Built scripts carry their content's hash in the name; everything else may change under its name.
  const isBuilt = file.startsWith(join(PAGE_FOLDER, 'assets') + sep);
  response.setHeader('cache-control', isBuilt ? 'max-age=31536000, immutable' : 'no-cache');

  if (request.headers['if-modified-since'] === changed && !request.headers.range) {
    response.writeHead(304).end();
    return;
  }
  const range = parseRange(request.headers.range, size);
  if (range === 'unsatisfiable') {
    response.writeHead(416, { 'content-range': `bytes */${size}` }).end();
    return;
  }
  const { start, end } = range ?? { start: 0, end: size - 1 };
  response.setHeader('content-length', end - start + 1);
  if (range) response.setHeader('content-range', `bytes ${start}-${end}/${size}`);
  response.writeHead(range ? 206 : 200);
  if (request.method === 'HEAD' || size === 0) {
    response.end();
    return;
  }
  createReadStream(file, { start, end })
    .on('error', () => response.destroy())
    .pipe(response);
}

function findFile(path: string): (Stats & { file: string }) | null {
  let name: string;
  try {
    name = decodeURIComponent(path);
  } catch {
    return null;
  }
  if (name.includes('\0')) return null;
  for (const folder of [PAGE_FOLDER, MEDIA_FOLDER]) {
    const file = join(folder, name);
    if (!file.startsWith(folder + sep)) continue;
    const stats = statsOf(file);
    if (stats?.isFile()) return Object.assign(stats, { file });
  }
  return null;
}

/** Null also for names that no disk takes: any page in the same browser may ask for such. */
function statsOf(file: string): Stats | null {
  try {
    return statSync(file);
  } catch {
    return null;
  }
}

/** One range of bytes, as browsers ask for sound; several at once are answered with the whole file. */
export function parseRange(
  header: string | undefined,
  size: number,
): { start: number; end: number } | 'unsatisfiable' | null {
  const match = /^bytes=(\d*)-(\d*)$/.exec(header ?? '');
  if (!match || (!match[1] && !match[2])) return null;
  const last = size - 1;
  const start = match[1] ? Number(match[1]) : Math.max(0, size - Number(match[2]));
  const end = match[1] && match[2] ? Math.min(Number(match[2]), last) : last;
  return start > end ? 'unsatisfiable' : { start, end };
}
