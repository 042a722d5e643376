import { newBytes, toBytes, toCharacters } from './packed-characters.ts';

/*
 * Long texts, packed while the player waits. Browsers pack only for those who can wait, and a closing page cannot. What
 * stood in the text before is named by its distance and length, and all else is left as it is.
 */

const SHORTEST_COPY = 5;
const HASH_BITS = 16;
/** After so many bytes without a copy the search takes longer steps: what follows is hardly like what came before. */
const PATIENCE = 64;

export function packQuickly(text: string): string {
  const bytes = new TextEncoder().encode(text);
  // The shortest copy from far away takes a byte more than what it stands for.
  const packed = new Uint8Array(Math.ceil(bytes.length * 1.25) + 16);
  const places = new Int32Array(1 << HASH_BITS).fill(-1);
  let length = 0;
  let written = 0;

  const addNumber = (number: number) => {
    let rest = number;
    for (; rest > 127; rest >>>= 7) packed[length++] = rest | 128;
    packed[length++] = rest;
  };
  const addNewBytes = (end: number) => {
    addNumber(end - written);
    packed.set(bytes.subarray(written, end), length);
    length += end - written;
  };

  addNumber(bytes.length);
  for (let at = 0; at + SHORTEST_COPY <= bytes.length; ) {
    const first = bytes[at]! | (bytes[at + 1]! << 8) | (bytes[at + 2]! << 16) | (bytes[at + 3]! << 24);
    const hash = Math.imul(first, 0x9e3779b1) >>> (32 - HASH_BITS);
    const from = places[hash]!;
    places[hash] = at;
    let copied = 0;
    if (from >= 0) while (at + copied < bytes.length && bytes[from + copied] === bytes[at + copied]) copied++;
    if (copied < SHORTEST_COPY) {
      at += 1 + Math.floor((at - written) / PATIENCE);
      continue;
    }
    addNewBytes(at);
    addNumber(copied);
    addNumber(at - from);
    at += copied;
    written = at;
  }
  addNewBytes(bytes.length);
  return toCharacters(packed.subarray(0, length));
}

/** Throws, or gives another text, when the packed one is damaged. */
export function unpackQuickly(characters: string): string {
  const packed = toBytes(characters);
  let next = 0;
  const readNumber = () => {
    let number = 0;
    for (let shift = 0; shift < 28; shift += 7) {
      const byte = packed[next++] ?? 0;
      number |= (byte & 127) << shift;
      if (byte < 128) break;
    }
    return number;
  };

  const bytes = newBytes(readNumber());
  for (let at = 0; ; ) {
    const added = readNumber();
    bytes.set(packed.subarray(next, next + added), at);
    next += added;
    at += added;
    if (at >= bytes.length) break;
    const end = at + readNumber();
    const distance = readNumber();
    if (end > bytes.length || distance < 1 || distance > at) throw new Error('The packed text is damaged.');
    for (; at < end; at++) bytes[at] = bytes[at - distance]!;
  }
  return new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(bytes);
}
