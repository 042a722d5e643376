import { newBytes, toBytes, toCharacters } from './packed-characters.ts';

/*
 * Long saves, packed for a page storage that is nearly full. This takes time: see `quick-pack.ts` for all others.
 * What stood in the text before is named by its distance and length; all numbers are then written by how likely each of
 * their bits is. Writing and reading go through the same functions, so that both expect the same.
 */

/** Codes one bit. The writer takes the given one, the reader returns the one that it finds. */
interface BitCoder {
  code(odds: Uint16Array, place: number, bit: number): number;
}

const EVEN = 2048;
const SHORTEST_COPY = 4;
/** A distance beyond this one takes more room than a copy of few bytes saves. */
const NEAR = 1 << 14;
const SHORTEST_FAR_COPY = 6;
const HASH_BITS = 18;

class BitWriter implements BitCoder {
  private low = 0;
  private high = 0xffffffff;
  private bytes = new Uint8Array(1 << 16);
  private length = 0;

  code(odds: Uint16Array, place: number, bit: number): number {
    const odd = odds[place]!;
    const middle = this.low + ((this.high - this.low) >>> 12) * odd;
    if (bit) this.high = middle;
    else this.low = middle + 1;
    odds[place] = learn(odd, bit);
    while ((this.low ^ this.high) >>> 24 === 0) this.shift();
    return bit;
  }

  finish(): string {
    for (let i = 0; i < 4; i++) this.shift();
    return toCharacters(this.bytes.subarray(0, this.length));
  }

  private shift(): void {
    if (this.length === this.bytes.length) {
      const longer = new Uint8Array(this.length * 2);
      longer.set(this.bytes);
      this.bytes = longer;
    }
    this.bytes[this.length++] = this.low >>> 24;
    this.low = (this.low << 8) >>> 0;
    this.high = ((this.high << 8) | 255) >>> 0;
  }
}

class BitReader implements BitCoder {
  private low = 0;
  private high = 0xffffffff;
  private value = 0;
  private readonly bytes: Uint8Array;
  private next = 0;

  constructor(characters: string) {
    this.bytes = toBytes(characters);
    for (let i = 0; i < 4; i++) this.value = ((this.value << 8) | this.nextByte()) >>> 0;
  }

  code(odds: Uint16Array, place: number): number {
    const odd = odds[place]!;
    const middle = this.low + ((this.high - this.low) >>> 12) * odd;
    const bit = this.value <= middle ? 1 : 0;
    if (bit) this.high = middle;
    else this.low = middle + 1;
    odds[place] = learn(odd, bit);
    while ((this.low ^ this.high) >>> 24 === 0) {
      this.low = (this.low << 8) >>> 0;
      this.high = ((this.high << 8) | 255) >>> 0;
      this.value = ((this.value << 8) | this.nextByte()) >>> 0;
    }
    return bit;
  }

  /** The last bits were too few for a byte of their own. Whoever reads on after them reads damage, perhaps for ever. */
  private nextByte(): number {
    if (this.next > this.bytes.length + 4) throw new Error('The packed text is damaged.');
    return this.bytes[this.next++] ?? 0;
  }
}

function learn(odd: number, bit: number): number {
  return bit ? odd + ((4096 - odd) >> 4) : odd - (odd >> 4);
}

const evenOdds = (count: number) => new Uint16Array(count).fill(EVEN);

/** Numbers from 1 on: how many bits they have, then those bits. */
class NumberModel {
  private readonly sizes = evenOdds(32);
  private readonly bits = evenOdds(32 * 8);
  private readonly even = evenOdds(1);

  code(coder: BitCoder, value: number): number {
    const size = codeTree(coder, this.sizes, 0, 5, 31 - Math.clz32(value));
    let result = 1;
    for (let i = size - 1; i >= 0; i--) {
      const bit = (value >>> i) & 1;
      if (result < 8) result = result * 2 + coder.code(this.bits, size * 8 + result, bit);
      else {
        this.even[0] = EVEN;
        result = result * 2 + coder.code(this.even, 0, bit);
      }
    }
    return result;
  }
}

function codeTree(coder: BitCoder, odds: Uint16Array, base: number, bits: number, value: number): number {
  let node = 1;
  for (let i = bits - 1; i >= 0; i--) node = node * 2 + coder.code(odds, base + node, (value >>> i) & 1);
  return node - (1 << bits);
}

/** What a text is made of: single bytes, and copies of what stood before. */
class TextModel {
  private readonly copies = evenOdds(8);
  private readonly letters = evenOdds(256 * 256);
  private readonly repeats = evenOdds(8);
  private readonly lengths = [new NumberModel(), new NumberModel()];
  private readonly distances = Array.from({ length: 4 }, () => new NumberModel());
  private recent = 0;
  private distance = 0;

  isCopy(coder: BitCoder, is: number): number {
    const answer = coder.code(this.copies, this.recent, is);
    this.recent = ((this.recent << 1) | answer) & 7;
    return answer;
  }

  letter(coder: BitCoder, before: number, letter: number): number {
    return codeTree(coder, this.letters, before * 256, 8, letter);
  }

  copy(coder: BitCoder, length: number, distance: number): { length: number; distance: number } {
    const isRepeat = coder.code(this.repeats, this.recent, distance === this.distance ? 1 : 0);
    const long = this.lengths[isRepeat]!.code(coder, length);
    if (!isRepeat) this.distance = this.distances[Math.min(3, long >> 2)]!.code(coder, distance);
    return { length: long, distance: this.distance };
  }

  get lastDistance(): number {
    return this.distance;
  }
}

/** Finds what stood before, by its first bytes. */
class Memory {
  private readonly short = new Int32Array(1 << HASH_BITS).fill(-1);
  private readonly long = new Int32Array(1 << HASH_BITS).fill(-1);
  private readonly bytes: Uint8Array;

  constructor(bytes: Uint8Array) {
    this.bytes = bytes;
  }

  /** Where the bytes of the last visit stood before, by four and by eight of them; -1 for new ones. */
  near = -1;
  far = -1;

  visit(at: number): void {
    const { bytes } = this;
    const first = bytes[at]! | (bytes[at + 1]! << 8) | (bytes[at + 2]! << 16) | (bytes[at + 3]! << 24);
    const more = bytes[at + 4]! | (bytes[at + 5]! << 8) | (bytes[at + 6]! << 16) | (bytes[at + 7]! << 24);
    const a = Math.imul(first, 0x9e3779b1) >>> (32 - HASH_BITS);
    const b = Math.imul(Math.imul(first, 0x9e3779b1) ^ more, 0x85ebca6b) >>> (32 - HASH_BITS);
    this.near = this.short[a]!;
    this.far = this.long[b]!;
    this.short[a] = at;
    this.long[b] = at;
  }
}

/** Packs a text. One that is much like a known text needs little room beside it. */
export function pack(text: string, known = ''): string {
  const encoder = new TextEncoder();
  const before = encoder.encode(known);
  const added = encoder.encode(text);
  const bytes = new Uint8Array(before.length + added.length);
  bytes.set(before);
  bytes.set(added, before.length);

  const writer = new BitWriter();
  const model = new TextModel();
  const memory = new Memory(bytes);
  new NumberModel().code(writer, added.length + 1);
  const lengthOf = (from: number, at: number) => {
    let length = 0;
    while (at + length < bytes.length && bytes[from + length] === bytes[at + length]) length++;
    return length;
  };
  let at = 0;
  for (; at < before.length; at++) memory.visit(at);
  while (at < bytes.length) {
    memory.visit(at);
    let from = at - model.lastDistance;
    let length = from < at && from >= 0 ? lengthOf(from, at) : 0;
    const consider = (place: number) => {
      const found = place < 0 ? 0 : lengthOf(place, at);
      if (found <= length + 2 || (found < SHORTEST_FAR_COPY && at - place > NEAR)) return;
      from = place;
      length = found;
    };
    consider(memory.near);
    consider(memory.far);
    const isCopy = length >= (at - from === model.lastDistance ? 2 : SHORTEST_COPY);
    model.isCopy(writer, isCopy ? 1 : 0);
    if (!isCopy) {
      model.letter(writer, bytes[at - 1] ?? 0, bytes[at]!);
      at++;
      continue;
    }
    model.copy(writer, length, at - from);
    const end = at + length;
    for (at++; at < end; at++) memory.visit(at);
  }
  return writer.finish();
}

export function unpack(packed: string, known = ''): string {
  const reader = new BitReader(packed);
  const model = new TextModel();
  const before = new TextEncoder().encode(known);
  const length = new NumberModel().code(reader, 0) - 1;
  const bytes = newBytes(before.length + length);
  bytes.set(before);
  let at = before.length;
  while (at < bytes.length) {
    if (!model.isCopy(reader, 0)) {
      bytes[at] = model.letter(reader, bytes[at - 1] ?? 0, 0);
      at++;
      continue;
    }
    const copy = model.copy(reader, 0, -1);
    const end = Math.min(at + copy.length, bytes.length);
    for (; at < end; at++) bytes[at] = bytes[at - copy.distance]!;
  }
  return new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(bytes.subarray(before.length));
}
