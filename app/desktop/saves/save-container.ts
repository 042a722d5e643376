import { createHash } from 'node:crypto';
import { inflateSync } from 'node:zlib';

/** Save key to text. Long texts are packed by the page, and the shell keeps them so. */
export type SaveRows = Record<string, string>;

/** The page's mark of a packed text. No plain value begins like this: those are JSON texts and slot numbers. */
const PACKED = 'deflated:';
const CHECKSUM = /^\{"checksum":"([0-9a-f]{40})",/;

/** The rows in a container's text, or null when the text is damaged. */
export function parseContainer(text: string): SaveRows | null {
  const sealed = CHECKSUM.exec(text);
  if (sealed && sealed[1] !== checksum(text.slice(sealed[0].length).trimEnd())) return null;
  let container: unknown;
  try {
    container = JSON.parse(text);
  } catch {
    return null;
  }
  if (typeof container !== 'object' || container === null || Array.isArray(container)) return null;
  const { checksum: _, ...rows } = container as SaveRows;
  return rows;
}

/** The text of a container whose checksum shows a single changed letter: packed texts have no grammar to fail at. */
export function sealContainer(rows: SaveRows): string {
  const text = JSON.stringify(rows);
  if (text === '{}') return text;
  return `{"checksum":"${checksum(text.slice(1))}",${text.slice(1)}`;
}

/** The same container with every text as the page first had it. */
export function unpackContainer(text: string, rows: SaveRows): string {
  const isPlain = !CHECKSUM.test(text) && !Object.values(rows).some(isPacked);
  return isPlain ? text : JSON.stringify(Object.fromEntries(Object.entries(rows).map(unpackRow)));
}

function unpackRow([key, value]: [string, string]): [string, string] {
  if (!isPacked(value)) return [key, value];
  return [key, inflateSync(Buffer.from(value.slice(PACKED.length), 'base64')).toString('utf8')];
}

function isPacked(value: unknown): boolean {
  return typeof value === 'string' && value.startsWith(PACKED);
}

function checksum(text: string): string {
  return createHash('sha1').update(text).digest('hex');
}
