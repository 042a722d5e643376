import { createHash } from 'node:crypto';
import { deflateSync, inflateSync } from 'node:zlib';

/** Save key to text. Long texts are packed, about five times shorter. */
export type SaveRows = Record<string, string>;

/** The mark of a packed text. No plain value begins like this: those are JSON texts and slot numbers. */
const PACKED = 'deflated:';
const WORTH_PACKING = 4000;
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

/** The file of a container. Its checksum shows a single changed letter: packed texts have no grammar to fail at. */
export function sealContainer(rows: SaveRows): Buffer {
  const file = Buffer.from(`${JSON.stringify(rows)}\n`);
  if (Object.keys(rows).length === 0) return file;
  const members = file.subarray(1);
  return Buffer.concat([Buffer.from(`{"checksum":"${checksum(members.subarray(0, -1))}",`), members]);
}

/** The same container with every text as the page first had it. */
export function unpackContainer(text: string, rows: SaveRows): string {
  const isPlain = !CHECKSUM.test(text) && !Object.values(rows).some(isPacked);
  if (isPlain) return text;
  return JSON.stringify(Object.fromEntries(Object.entries(rows).map(([key, row]) => [key, unpackText(row)])));
}

export function packText(text: string): string {
  if (text.length < WORTH_PACKING) return text;
  return PACKED + deflateSync(text, { level: 1 }).toString('base64');
}

export function unpackText(row: string): string {
  if (!isPacked(row)) return row;
  return inflateSync(Buffer.from(row.slice(PACKED.length), 'base64')).toString('utf8');
}

export function isPacked(value: unknown): boolean {
  return typeof value === 'string' && value.startsWith(PACKED);
}

function checksum(text: string | Buffer): string {
  return createHash('sha1').update(text).digest('hex');
}
