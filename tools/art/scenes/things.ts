/*
 * Draws small props: things for shelves, fire, sparks, candles, barrels and crates. The shelf
 * things share one signature, stand on the line y and return the width they took, and fillShelf
 * adds that width to its cursor to place the next one. Fire, sparks and candles derive their whole
 * state from the frame number, so frames can be drawn in any order. Their flame pixels carry the
 * EMISSIVE part, unlike the wood, wax and metal around them.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import { EMISSIVE } from '../kit/light.ts';
import type { RampName } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';

const ROUND = { volume: 2, edge: -1 };

/** Each thing stands on the line y and returns its width. */
export type Thing = (c: Canvas, x: number, y: number, room: number, rnd: Random) => number;

export const bottle: Thing = (c, x, y, room, rnd) => {
  const r = rnd.pick(['teal', 'red', 'green', 'violet', 'brass'] as const);
  // The cork sits one row above h, so the upper limit of room - 1 keeps the whole bottle inside
  // `room`. A room of 12 gives heights of 10 or 11.
  const h = rnd.int(Math.min(10, room - 2), Math.min(14, room - 1));
  const q = rnd.int(3, 4);
  c.ellipse(x + q, y - q, q, q, r, 3.4, ROUND);
  c.rect(x + q - 1, y - h, 2, h - q * 2 + 2, r, 4);
  c.rect(x + q - 1, y - h - 1, 2, 1, 'wood', 5);
  c.set(x + q - 2, y - q - 1, 'white', 6);
  return q * 2 + 1;
};
export const books: Thing = (c, x, y, room, rnd) => {
  let w = 0;
  for (let k = rnd.int(3, 6); k > 0; k--) {
    const r = rnd.pick(['crimson', 'blue', 'green', 'leather', 'plum', 'leather', 'teal'] as const);
    const h = rnd.int(Math.max(6, room - 6), room - 1);
    const t = rnd.int(2, 4);
    for (let b = 0; b < h; b++) {
      // The left column is bright and the right one dark, which rounds the spine and parts it from
      // the next book.
      for (let a = 0; a < t; a++) c.set(x + w + a, y - 1 - b, r, a === 0 ? 4 : a === t - 1 ? 2 : 3);
    }
    c.set(x + w, y - h + 2, 'brass', 4);
    c.set(x + w + 1, y - h + 2, 'brass', 3);
    c.set(x + w, y - 3, 'brass', 3);
    w += t;
  }
  return w;
};
const ingots: Thing = (c, x, y, room, rnd) => {
  const r = rnd.pick(['brass', 'steel', 'copper'] as const);
  const at: Point[] = path('0,0 7,0 3.5,4');
  // More than 20 rows of room turn the heap of three into a pyramid of six, 22 wide instead of 15.
  // fillShelf passes at most 16, so its shelves get the small heap.
  if (room > 20) at.push([14, 0], [10.5, 4], [7, 8]);
  for (const [a, b] of at) {
    const top = y - 4 - b;
    const bar: Point[] = [
      [x + a + 1, top],
      [x + a + 6, top],
      [x + a + 7, y - b],
      [x + a, y - b],
    ];
    c.poly(bar, r, (_, py) => (py === top ? 5 : 3), { edge: -1 });
  }
  return room > 20 ? 22 : 15;
};
export const jar: Thing = (c, x, y, _room, rnd) => {
  const r = rnd.pick(['copper', 'linen', 'teal'] as const);
  c.blob(
    [
      [x + 1, y],
      [x, y - 5],
      [x + 2, y - 8],
      [x + 6, y - 8],
      [x + 9, y - 5],
      [x + 7, y],
    ],
    r,
    3.4,
    { volume: 2.4, edge: -1 },
  );
  c.rect(x + 2, y - 10, 4, 2, r, 4, { edge: -1 });
  c.rect(x + 1, y - 5, 6, 1, 'parchment', 4);
  return 10;
};
export const scrolls: Thing = (c, x, y) => {
  for (const [a, b] of path('0,0 4,0 8,0 2,3 6,3')) {
    c.ellipse(x + a + 2, y - 2 - b, 2.1, 2.1, 'parchment', 4, { edge: -2 });
    c.set(x + a + 1, y - 2 - b, 'parchment', 1);
  }
  return 12;
};
export const crystals: Thing = (c, x, y, _room, rnd) => {
  const r = rnd.pick(['ice', 'violet', 'teal'] as const);
  c.poly(
    [
      [x + 1, y],
      [x, y - 6],
      [x + 2, y - 9],
      [x + 4, y - 6],
      [x + 4, y],
    ],
    r,
    (a) => (a < x + 2 ? 5 : 3),
  );
  c.poly(
    [
      [x + 4, y],
      [x + 5, y - 4],
      [x + 6, y - 6],
      [x + 8, y - 3],
      [x + 7, y],
    ],
    r,
    (a) => (a < x + 6 ? 4 : 2),
  );
  return 9;
};
const casket: Thing = (c, x, y) => {
  c.rect(x, y - 7, 11, 7, 'wood', 3, { edge: -1, litEdge: 1 });
  c.rect(x, y - 5, 11, 1, 'darksteel', 4);
  c.rect(x + 5, y - 6, 2, 3, 'brass', 4);
  return 12;
};
/**
 * Books are listed three times, so they are picked three times as often as any other thing while
 * everything fits.
 */
const SHELF_THINGS = [bottle, books, books, ingots, jar, scrolls, crystals, casket, books];
/** Fills one shelf board from x0 to x1 with whatever fits. */
export function fillShelf(
  c: Canvas,
  x0: number,
  x1: number,
  y: number,
  room: number,
  rnd: Random,
  things: readonly Thing[] = SHELF_THINGS,
): void {
  // Things are told apart by identity, so one that a caller supplies counts as 12 wide.
  const widest = (thing: Thing) => (thing === ingots ? 15 : thing === books ? 14 : 12);
  // The header has no step: x moves only by the width a thing returns plus a gap of 0 to 2, so a
  // Thing must return more than zero for the loop to advance.
  for (let x = x0; x < x1 - 5; ) {
    const fitting = things.filter((thing) => x + widest(thing) <= x1 + 1);
    if (!fitting.length) break;
    x += rnd.pick(fitting)(c, x, y, Math.min(room, 16), rnd) + rnd.int(0, 2);
  }
}

/** Tongues of fire that repeat after `n` frames. */
export function fire(
  c: Canvas,
  cx: number,
  base: number,
  half: number,
  height: number,
  frame: number,
  n: number,
): void {
  // One full turn over n frames. The waves below use whole multiples of t, so frame n looks the
  // same as frame 0.
  const t = (frame / n) * Math.PI * 2;
  for (let x = Math.floor(cx - half); x <= cx + half; x++) {
    const u = (x - cx) / half;
    const lick =
      0.62 +
      0.2 * Math.sin(u * 7 + t) +
      0.16 * Math.sin(u * 13 - t * 2 + 1) +
      0.12 * Math.sin(u * 23 + t * 3);
    // The first column is rounded down and can lie just outside `half`, where 1 - u * u is
    // negative. Raising that to 0.6 would give NaN, so it is cut at zero.
    const h = height * Math.max(0, 1 - u * u) ** 0.6 * lick;
    for (let y = 0; y < h; y++) {
      const sway = Math.round(Math.sin(y * 0.32 - t * 2) * (y / height) * 1.6);
      const k = y / h + Math.abs(u) * 0.45;
      // The flame cools upwards and outwards. Halfway up, the centre has k 0.5 and tone 5; at half
      // the width k is 0.725 and the tone 4.
      c.set(x + sway, base - y, 'flame', k < 0.3 ? 6 : k < 0.52 ? 5 : k < 0.78 ? 4 : k < 1 ? 3 : 2, EMISSIVE);
    }
  }
}
export function sparks(
  c: Canvas,
  cx: number,
  y0: number,
  half: number,
  rise: number,
  count: number,
  frame: number,
  n: number,
): void {
  // The seed depends on cx alone, so every frame draws the same numbers and each spark keeps its
  // own column and phase. Only frame / n moves it, and the remainder by 1 starts it again at the
  // bottom.
  const rnd = new Random(`sparks${cx}`);
  for (let k = 0; k < count; k++) {
    const life = (frame / n + rnd.next()) % 1;
    const x = cx + rnd.range(-half, half) + Math.sin(life * 6 + k) * 2;
    c.set(x, y0 - life * rise, 'flame', life < 0.5 ? 5 : 3, EMISSIVE);
  }
}

export function candle(c: Canvas, x: number, y: number, h: number, frame: number, dish = true): void {
  if (dish) c.ellipse(x + 1, y, 5, 1.6, 'brass', 3, { edge: -1 });
  c.rect(x - 1, y - h, 4, h, 'parchment', 4, { edge: -1 });
  // Walks the wax four pixels to a row and ties each one to the light at the wick, so the candle
  // is lit evenly from top to foot.
  for (let k = 0; k < h * 4; k++) c.litAt(x - 1 + (k % 4), y - h + (k >> 2), x, y - h);
  const lean = [0, 0, 1, 0, 0, -1, 0, 0][frame % 8];
  for (const [dx, dy, t] of [
    [0, 1, 5],
    [1, 1, 4],
    [0, 2, 6],
    [1, 2, 5],
    [lean, 3, 5],
    [lean, 4, 3],
  ]) {
    c.set(x + dx, y - h - dy, 'flame', t, EMISSIVE);
  }
}

export function barrel(
  c: Canvas,
  x: number,
  y: number,
  w: number,
  h: number,
  water: RampName | undefined,
  r: RampName = 'wood',
): void {
  const top = y - h;
  const bulge = w * 0.07;
  c.blob(
    [
      [x + 1, top + 1],
      [x - bulge, y - h / 2],
      [x + 1.5, y - 2],
      [x + w / 2, y],
      [x + w - 1.5, y - 2],
      [x + w + bulge, y - h / 2],
      [x + w - 1, top + 1],
    ],
    r,
    3,
    { volume: 4, edge: -1 },
  );
  for (const k of [0.28, 0.52, 0.76])
    c.line(
      [
        [x + w * k, top + 2],
        [x + w * k, y - 2],
      ],
      r,
      -0.8,
      { shift: true },
    );
  for (const k of [0.22, 0.74])
    c.line(
      [
        [x, top + h * k],
        [x + w * 0.3, top + h * k + 1],
        [x + w * 0.7, top + h * k + 1],
        [x + w - 1, top + h * k],
      ],
      'darksteel',
      4,
    );
  c.ellipse(x + w / 2, top + 1, w / 2, w * 0.15, r, 4.4, { edge: -1 });
  // Smaller than the ellipse before it, so a rim of wood stays visible. Without water the inside
  // is dark and gets no glint.
  c.ellipse(x + w / 2, top + 1.3, w / 2 - 1.6, w * 0.1, water ?? 'ink', water ? 3 : 1);
  if (water)
    c.line(
      [
        [x + w * 0.28, top + 1],
        [x + w * 0.5, top + 1],
      ],
      water,
      5,
    );
}
export function crate(c: Canvas, x: number, y: number, w: number, h: number, r: RampName = 'wood'): void {
  c.rect(x, y - h, w, h, r, 3, { edge: -1, litEdge: 1 });
  for (let k = 1; k < 3; k++)
    c.line(
      [
        [x + 1, y - h + (h * k) / 3],
        [x + w - 2, y - h + (h * k) / 3],
      ],
      r,
      1.4,
    );
  c.line(
    [
      [x + 2, y - 1],
      [x + w - 3, y - h + 1],
    ],
    r,
    4.4,
  );
  // The dark line runs one column to the right of the light one, so the pair reads as a raised
  // brace.
  c.line(
    [
      [x + 3, y - 1],
      [x + w - 2, y - h + 1],
    ],
    r,
    1.8,
  );
}
