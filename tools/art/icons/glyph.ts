/*
 * Turns rows of letters into a small picture by looking up a colour for each letter; a dot or an
 * unknown letter leaves the pixel empty. The length of the first row sets the left margin for all
 * rows.
 */
import { Picture } from '../kit/image.ts';
import { type ColourName, rgbOf } from '../kit/palette.ts';

/** One letter a pixel. */
const KEY: Record<string, ColourName> = {
  k: 'ink0',
  K: 'ink2',
  w: 'white',
  s: 's4',
  S: 's3',
  D: 's2',
  d: 's1',
  l: 'b5',
  y: 'b4',
  Y: 'b3',
  o: 'b2',
  b: 'b1',
  p: 'rose',
  r: 'f2',
  R: 'f1',
  B: 'f0',
  O: 'f3',
  e: 'f4',
  c: 'i4',
  C: 'i3',
  t: 'i2',
  T: 'i1',
  u: 'p4',
  v: 'p3',
  V: 'p2',
  P: 'p1',
  h: 'v4',
  g: 'v3',
  G: 'v2',
  H: 'v1',
  q: 'n5',
  n: 'n4',
  N: 'n3',
  M: 'n2',
  m: 'n1',
  a: 't3',
  A: 't2',
  x: 'w5',
  X: 'w4',
  z: 'w3',
  Z: 'w2',
  f: 'k5',
  F: 'k3',
};
/** A small picture from rows of letters, centred on its square and outlined in ink. */
export function glyph(text: string, size = 16, outline = true): Picture {
  const rows = text.trim().split(/\s+/);
  const p = new Picture(size, size);
  const left = Math.floor((size - rows[0].length) / 2);
  const top = Math.floor((size - rows.length) / 2);
  // Positions outside the rows end up as a dot and so as undefined, which lets the loop ask for
  // neighbours beyond the border.
  const at = (x: number, y: number): ColourName | undefined => KEY[rows[y - top]?.[x - left] ?? '.'];
  for (let y = 0; y < size; y++) {
    for (let x = 0; x < size; x++) {
      const colour = at(x, y);
      // Neighbours are read from the letters, not from the picture, so the ink stays one pixel
      // wide and does not grow from itself.
      if (colour) p.set(x, y, rgbOf(colour));
      else if (outline && (at(x - 1, y) || at(x + 1, y) || at(x, y - 1) || at(x, y + 1)))
        p.set(x, y, rgbOf('ink0'));
    }
  }
  return p;
}
