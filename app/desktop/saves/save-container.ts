import { createHash } from 'node:crypto';
import { deflateSync, inflateSync } from 'node:zlib';

/** Save key to text, as the page sees it or, inside the file, with long texts packed. */
export type SaveRows = Record<string, string>;

/** Shorter texts stay readable in the file and reach the page with the list of keys. */
const LONG_TEXT = 4096;
/** No plain value begins like this: they are JSON texts and slot numbers. */
const PACKED = /^deflated:([0-9a-f]{16}):/;

/** The container in a save file's text, or null when the text is damaged. */
export function parseContainer(text: string): SaveRows | null {
  let container: unknown;
  try {
    container = JSON.parse(text);
  } catch {
    return null;
  }
  if (typeof container !== 'object' || container === null || Array.isArray(container)) return null;
  const rows: SaveRows = {};
  for (const [key, value] of Object.entries(container)) {
    if (typeof value !== 'string') continue;
    if (isDamaged(value)) return null;
    rows[key] = value;
  }
  return rows;
}

/** Whether a value is too long to be sent along unasked. */
export function isLong(value: string): boolean {
  return value.length >= LONG_TEXT || isPacked(value);
}

export function isPacked(value: string): boolean {
  return PACKED.test(value);
}

export function packText(text: string): string {
  if (text.length < LONG_TEXT) return text;
  const data = deflateSync(text, { level: 1 }).toString('base64');
  return `deflated:${checksum(data)}:${data}`;
}

export function unpackText(value: string): string {
  const mark = PACKED.exec(value)?.[0];
  if (!mark) return value;
  return inflateSync(Buffer.from(value.slice(mark.length), 'base64')).toString('utf8');
}

function isDamaged(value: string): boolean {
  const match = PACKED.exec(value);
  return match !== null && match[1] !== checksum(value.slice(match[0].length));
}

function checksum(data: string): string {
  return createHash('sha1').update(data).digest('hex').slice(0, 16);
}
