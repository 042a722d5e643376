import { createHash } from 'node:crypto';
import { gzipSync, unzipSync } from 'node:zlib';

/** What the file holds for a key. Long texts are packed, about five times shorter; then it may come in pieces. */
export type SaveRow = string | readonly Buffer[];
export type SaveRows = Record<string, SaveRow>;

/** The mark of a packed text. No plain value begins like this: those are JSON texts and slot numbers. */
const PACKED = 'deflated:';
/** Between the pieces of a packed text. */
const GAP = ' ';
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
  const rows: [string, string][] = Object.entries(container).filter(
    ([key, row]) => key !== 'checksum' && typeof row === 'string',
  );
  // Only sealed files have packed rows. The damage has met the seal itself.
  if (!sealed && rows.some(([, row]) => isPacked(row))) return null;
  return Object.fromEntries(rows);
}

/** A member as the sealer writes it. A pattern that takes the text letter by letter fails at long ones. */
const MEMBER = /"([^"\\]+)":("[^"\\]*(?:\\.[^"\\]*)*")/g;

/** The rows of a damaged container that are whole. Packed ones carry a checksum of their own. */
export function salvageRows(text: string): Record<string, string> {
  const rows: Record<string, string> = {};
  for (const [, key = '', quoted = ''] of text.matchAll(MEMBER)) {
    try {
      const row: string = JSON.parse(quoted);
      JSON.parse(unpackText(row));
      if (key !== 'checksum') rows[key] = row;
    } catch {
      // This one is damaged; the others are still worth having.
    }
  }
  return rows;
}

/**
 * Writes containers. An autosave changes one of many long rows, so the others are kept as they were last written:
 * encoding them all again would take most of the time.
 */
export class ContainerSealer {
  private members = new Map<string, { row: SaveRow; bytes: Buffer[] }>();

  /** The file's bytes in pieces. Its checksum shows a single changed letter: packed texts have no grammar to fail at. */
  seal(rows: SaveRows): Buffer[] {
    this.members = new Map(
      Object.entries(rows).map(([key, row]) => {
        const known = this.members.get(key);
        if (known?.row === row) return [key, known];
        const name = `,${JSON.stringify(key)}:`;
        const bytes =
          typeof row === 'string'
            ? [Buffer.from(name + JSON.stringify(row))]
            : [Buffer.from(`${name}"`), ...row, Buffer.from('"')];
        return [key, { row, bytes }];
      }),
    );
    const [first, ...others] = [...this.members.values()].flatMap(({ bytes }) => bytes);
    if (!first) return [Buffer.from('{}\n')];
    const hash = createHash('sha1').update(first.subarray(1));
    for (const bytes of others) hash.update(bytes);
    const checksum = hash.update('}').digest('hex');
    return [Buffer.from(`{"checksum":"${checksum}"`), first, ...others, Buffer.from('}\n')];
  }
}

/** The same container with every text as the page first had it. */
export function unpackContainer(text: string, rows: SaveRows): string {
  const isPlain = !CHECKSUM.test(text) && !Object.values(rows).some(isPacked);
  if (isPlain) return text;
  return JSON.stringify(Object.fromEntries(Object.entries(rows).map(([key, row]) => [key, unpackText(row)])));
}

/** Packs one save after another. A piece that stood in the last one is not packed again. */
export class TextPacker {
  private packed = new Map<string, Buffer>();

  pack(text: string | readonly string[]): SaveRow {
    if (typeof text === 'string') {
      return text.length < WORTH_PACKING ? text : [Buffer.from(PACKED), packPiece(text)];
    }
    const former = this.packed;
    this.packed = new Map();
    const pieces = text.map((piece) => {
      const bytes = former.get(piece) ?? packPiece(piece);
      this.packed.set(piece, bytes);
      return bytes;
    });
    return [Buffer.from(PACKED), ...pieces];
  }
}

function packPiece(text: string): Buffer {
  return Buffer.from(gzipSync(text, { level: 1 }).toString('base64') + GAP);
}

export function unpackText(row: SaveRow): string {
  const text = typeof row === 'string' ? row : Buffer.concat(row).toString();
  if (!isPacked(text)) return text;
  const pieces = text.slice(PACKED.length).trimEnd().split(GAP);
  return pieces.map((piece) => unzipSync(Buffer.from(piece, 'base64')).toString('utf8')).join('');
}

export function isPacked(row: SaveRow): boolean {
  return typeof row !== 'string' || row.startsWith(PACKED);
}

function checksum(text: string): string {
  return createHash('sha1').update(text).digest('hex');
}
