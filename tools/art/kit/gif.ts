import type { Picture } from './image.ts';

/** Looping animated picture. Each frame shows for `1000 / frames.length` ms, rounded so that a loop lasts
 *  exactly one second. The art uses fewer colours than a GIF can hold, so nothing is lost. */
export function encodeGif(frames: readonly Picture[]): Buffer {
  const { w, h } = frames[0];
  const colours = new Map<number, number>([[-1, 0]]);
  const indexed = frames.map((f) => {
    const out = new Uint8Array(w * h);
    for (let i = 0; i < w * h; i++) {
      const [r, g, b, a] = f.data.subarray(i * 4, i * 4 + 4);
      const key = a < 128 ? -1 : (r << 16) | (g << 8) | b;
      if (!colours.has(key)) colours.set(key, colours.size);
      out[i] = colours.get(key)!;
    }
    return out;
  });
  let bits = 2;
  while (1 << bits < colours.size) bits++;
  if (bits > 8) throw new Error(`A GIF holds 256 colours, not ${colours.size}.`);

  const bytes: number[] = [];
  const word = (v: number) => bytes.push(v & 255, v >> 8);
  bytes.push(...Buffer.from('GIF89a'));
  word(w);
  word(h);
  bytes.push(0x80 | 0x70 | (bits - 1), 0, 0);
  const table = [...colours.keys()];
  for (let i = 0; i < 1 << bits; i++) {
    const c = Math.max(0, table[i] ?? 0);
    bytes.push(c >> 16, (c >> 8) & 255, c & 255);
  }
  bytes.push(0x21, 0xff, 11, ...Buffer.from('NETSCAPE2.0'), 3, 1, 0, 0, 0);
  indexed.forEach((pixels, i) => {
    const centiseconds = Math.round(((i + 1) * 100) / frames.length) - Math.round((i * 100) / frames.length);
    bytes.push(0x21, 0xf9, 4, (2 << 2) | 1);
    word(centiseconds);
    bytes.push(0, 0, 0x2c);
    word(0);
    word(0);
    word(w);
    word(h);
    bytes.push(0, bits);
    const packed = lzw(pixels, bits);
    for (let at = 0; at < packed.length; at += 255) {
      const block = packed.slice(at, at + 255);
      bytes.push(block.length, ...block);
    }
    bytes.push(0);
  });
  bytes.push(0x3b);
  return Buffer.from(bytes);
}

function lzw(pixels: Uint8Array, bits: number): number[] {
  const clear = 1 << bits;
  const out: number[] = [];
  let held = 0;
  let heldBits = 0;
  let size = bits + 1;
  let next = clear + 2;
  let codes = new Map<number, number>();
  const emit = (code: number) => {
    held |= code << heldBits;
    heldBits += size;
    while (heldBits >= 8) {
      out.push(held & 255);
      held >>= 8;
      heldBits -= 8;
    }
  };
  emit(clear);
  let prefix = pixels[0];
  for (let i = 1; i < pixels.length; i++) {
    const key = (prefix << 8) | pixels[i];
    const known = codes.get(key);
    if (known !== undefined) {
      prefix = known;
      continue;
    }
    emit(prefix);
    prefix = pixels[i];
    if (next === 4096) {
      emit(clear);
      codes = new Map();
      size = bits + 1;
      next = clear + 2;
      continue;
    }
    codes.set(key, next++);
    if (next > 1 << size && size < 12) size++;
  }
  emit(prefix);
  emit(clear + 1);
  if (heldBits) out.push(held & 255);
  return out;
}
