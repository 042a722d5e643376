/*
 * Paints the things by the fire and on the floor of the workshop, each exported painter straight
 * on the canvas in stage coordinates. Nothing is sorted by depth, so within a painter the later
 * call covers the earlier one: shadow first, then the body, then lights and small parts. What
 * moves is worked out from the frame alone and comes round again after eight frames. Where chance
 * is used, the generator is made anew from a fixed name in each call, so stones, coals and leaves
 * keep their places from frame to frame.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import { drawn } from '../kit/drawn.ts';
import { EMISSIVE, SHADOW } from '../kit/light.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { masonry, nails, shade } from '../scenes/building.ts';
import { fire, sparks } from '../scenes/things.ts';

/** A soft shadow on the floor under a thing that stands there. */
export const floorShadow = (c: Canvas, cx: number, cy: number, rx: number, ry: number): void =>
  c.ellipse(cx, cy, rx, ry, 'ink', 2.6, { part: SHADOW });

/** What a better forge adds: bellows and pipes, then gilded bands and a rune in the keystone. */
export function forge(c: Canvas, frame: number, stage = 0): void {
  // Hood and breast draw from this one generator in turn. Another size or order for the first wall
  // also changes the stones of the second.
  const rnd = new Random('forge');
  const hood: Point[] = path('36,8 75,8 99,48 12,48');
  const hm = c.inside(hood);
  // The mask counts in coordinates moved by the canvas origin, while the callback gets unmoved
  // ones, so the origin is added before asking.
  masonry(c, 8, 8, 96, 41, 'stone', 3.2, rnd, { size: 7, inside: (x, y) => hm.has(x + c.ox, y + c.oy) });
  shade(c, path('69,8 75,8 99,48 85,48'), -0.8);
  shade(c, path('36,8 40,8 20,48 12,48'), 0.6);
  masonry(c, 7, 52, 97, 61, 'stone', 3.3, rnd, { size: 8 });
  const band = stage >= 2 ? 'brass' : 'darksteel';
  c.rect(5, 47, 100, 6, band, 3.4, { litEdge: 1.4, edge: -1.4 });
  nails(c, 10, 102, 49, 11);
  // The mouth overwrites the middle of the stone breast, so it follows the masonry. Coals, fire
  // and sparks then go into the opening.
  hearthMouth(c);
  coals(c, frame);
  fire(c, 55.5, 94, 25, 34 + stage * 2, frame, 8);
  sparks(c, 55.5, 76, 18, 34, 9, frame, 8);
  if (stage >= 1) bellowsPipe(c);
  if (stage >= 2) keyRune(c, frame);
}

/**
 * Each pixel is judged by its distance d from (55.5, 82), measured in radii of 34 across and 25
 * up. Below row 82 dy stays 0 and only the sideways distance counts, which turns the round arch
 * into straight sides. At (86, 86) dx is 30.5 / 34, so d is about 0.9: a stone of the surround
 * with tone 3.9.
 */
function hearthMouth(c: Canvas): void {
  for (let y = 52; y < 100; y++) {
    for (let x = 14; x < 98; x++) {
      const dx = (x - 55.5) / 34;
      const dy = Math.min(0, y - 82) / 25;
      const d = Math.hypot(dx, dy);
      // The glowing floor below row 88 is decided first, so it runs the full width; above it the
      // outer ring from 0.72 to 0.82 is the darkest.
      if (d < 0.82) c.set(x, y, 'flame', y > 88 ? 1.2 : d > 0.72 ? 0 : 0.6, EMISSIVE);
      else if (d < 1.04) {
        // In the arch a joint falls wherever the scaled angle is near a whole number, about every
        // 14 degrees. Down the straight sides there is no angle to go by, so rows divisible by 8
        // serve instead: 88 and 96.
        const a = Math.atan2(dy, dx) * 4.2;
        const gap = dy < 0 ? Math.abs(a - Math.round(a)) < 0.09 : y % 8 === 0;
        c.set(x, y, 'stone', gap ? 1.8 : d > 0.99 ? 2.4 : d < 0.87 ? 4.6 : 3.9);
      }
    }
  }
  // soot lies on the ledge: before it the anvil stands out
  c.rect(15, 98, 81, 7, 'stone', 1.7, { litEdge: 0.7, edge: -1 });
  shade(c, path('15,105 97,105 99,113 17,113'), -1);
  c.rect(22, 106, 66, 7, 'ink', 2);
  for (let x = 24; x < 86; x += 7)
    c.ellipse(x + 2, 110.4, 3.4, 2.6, 'darkwood', 2.6, { edge: -1, litEdge: 1 });
}
/**
 * The bed has a generator of its own, with two draws for each coal, and the frame touches only the
 * glow. The phase k * 1.7 keeps neighbours from pulsing together. At full glow a coal at x = 55
 * reaches tone 3.6, one at x = 30 only 2.3.
 */
function coals(c: Canvas, frame: number): void {
  const rnd = new Random('coals');
  for (let k = 0; k < 46; k++) {
    const x = 29 + rnd.next() * 53;
    const y = 93 + rnd.next() * 4;
    const glow = 0.5 + 0.5 * Math.sin((frame / 8) * 6.283 + k * 1.7);
    c.ellipse(x, y, 2.4, 1.7, 'flame', 1 + glow * 2.6 * (1 - Math.abs(x - 55) / 50), {
      part: EMISSIVE,
      edge: -1,
    });
  }
}
function bellowsPipe(c: Canvas): void {
  c.rect(90, 56, 5, 40, 'copper', 3, { volume: 2, edge: -1 });
  for (const y of [60, 74, 88]) c.rect(89, y, 7, 3, 'brass', 4, { edge: -1 });
  c.poly(path('84,92 96,92 96,97 84,97'), 'copper', 4, { edge: -1 });
}
/**
 * The path is read as a list of single pixels, not as a line. One row lower they fill rows 53 to
 * 56, between the iron band, which ends at row 52, and the crown of the arch.
 */
function keyRune(c: Canvas, frame: number): void {
  const glow = 4 + Math.sin((frame / 8) * Math.PI * 2);
  for (const [x, y] of path('55,52 55,53 55,54 55,55 54,53 56,54 53,54 57,53')) {
    c.set(x, y + 1, 'teal', glow, EMISSIVE);
  }
}

/** The heart of the room: dark iron on a stump, and on it a blade on its way. */
export function anvil(c: Canvas, frame: number): void {
  floorShadow(c, 49, 136.6, 17, 3.2);
  // the stump, with its rings and two hoops
  c.poly(path('38,119 36,128 34,136 38,138 60,138 64,136 62,128 60,119'), 'wood', 2.7, {
    volume: 2.6,
    round: 8,
    edge: -1,
  });
  for (const [x, y] of path('42,124 47,127 55,125')) c.rect(x, y, 1, 10, 'darkwood', 1.6);
  c.ellipse(49, 119, 11.4, 2.8, 'wood', 3.4, { edge: -1 });
  c.ellipse(49, 119, 7, 1.4, 'wood', 2.4);
  c.rect(36, 129, 26.6, 2, 'darksteel', 3.4, { litEdge: 1 });
  // foot, waist, and the long face with its horn
  c.poly(path('39,119 40,116 45,113 45.6,108 53,108 53.6,113 58,116 59,119'), 'darksteel', 2.6, {
    volume: 2.4,
    edge: -1,
  });
  c.poly(path('27,101 33,100 62,100 62,105 55,108.6 43,108.6 37,105.4 31,104'), 'darksteel', 3, {
    edge: -1.4,
  });
  c.line(path('28,101 34,100 61,100'), 'steel', 4);
  c.line(path('33,101 61,101'), 'steel', 2.4);
  c.rect(56, 102, 2, 2, 'ink', 1);
  c.line(path('60,103 60,105'), 'darksteel', 4);
  // white-hot in the middle, cooling towards the tang
  const glow = Math.sin((frame / 8) * Math.PI * 2) * 0.5;
  // Heat falls by 0.2 for each pixel away from x = 41: without the pulse it is 6.3 there, 4.3 at x
  // = 31 and 2.7 at x = 59.
  for (let x = 31; x < 60; x++) {
    const heat = 6.3 - Math.abs(x - 41) * 0.2 + glow;
    c.set(x, 98, 'flame', heat, EMISSIVE);
    // The lower rows start further right and are cooler by 1.3 each, which gives the blade its
    // point on the left.
    if (x > 32) c.set(x, 99, 'flame', heat - 1.3, EMISSIVE);
    if (x > 34 && x < 50) c.set(x, 100, 'flame', heat - 2.6, EMISSIVE);
  }
  c.rect(60, 97, 2, 4, 'darksteel', 4, { edge: -1 });
  c.rect(62, 98, 7, 2, 'leather', 4, { edge: -1 });
}

/** An iron-bound bucket of water, ready for the cry of the steel. */
export function quench(c: Canvas, frame: number): void {
  floorShadow(c, 70, 129.6, 8.4, 2);
  c.poly(path('63,108 64.4,129 68,130.6 73,130.6 76.6,129 78,108'), 'blue', 2.4, { volume: 3, edge: -1 });
  for (const x of [67, 73]) c.rect(x, 111, 1, 18, 'blue', 1.2);
  // The pairs are a row and an inset, not a point. The bucket narrows downwards, so the lower hoop
  // starts 1 further in and is 12 wide instead of 14.
  for (const [y, inset] of path('114,0 125,1')) {
    c.rect(63.6 + inset, y, 14 - inset * 2, 2, 'steel', 3, { litEdge: 1 });
  }
  c.ellipse(70.5, 108, 7.6, 2.6, 'steel', 3.4, { edge: -1 });
  c.ellipse(70.5, 108.2, 6, 1.7, 'teal', 3);
  const ripple = Math.floor(frame / 2) % 4;
  c.rect(66 + ripple, 107, 4, 1, 'teal', 5);
  // thin steam
  for (let k = 0; k < 2; k++) {
    // The two wisps are half a round apart. Each rises with its life and fades, and is left out at
    // 7/8, so the jump back to the bottom isn't seen.
    const life = ((frame + k * 4) % 8) / 8;
    if (life < 0.8)
      c.rect(68 + k * 4 + Math.round(Math.sin(life * 6 + k)), 106 - life * 5, 1, 2, 'white', 3.4 - life * 2);
  }
}

/** Quiet, so that the anvil on it stands out. */
export function rug(c: Canvas): void {
  const outline: Point[] = path('34,114 97,114 93,139 17,139');
  const m = c.inside(outline);
  for (let y = m.y0; y <= m.y1; y++) {
    for (let x = m.x0; x <= m.x1; x++) {
      if (!m.has(x, y)) continue;
      // v runs from 0 at the far edge to 1 at the near one, u from the left edge to the right.
      // Both edges follow the slant of the outline, so its corners and these numbers must change
      // together.
      const v = (y - 114) / 25;
      const left = 34 - 17 * v;
      const u = (x - left) / (97 - 4 * v - left);
      // This is the distance to the nearest edge. Down the middle, row 115 gives 1 (wood), row 117
      // gives 3 (light crimson), row 119 gives 5 (the brass line) and row 120 gives 6 (the darker
      // field).
      const rim = Math.min(u * 76, (1 - u) * 76, v * 25, (1 - v) * 25);
      if (rim < 2) c.set(x, y, 'wood', 2);
      else if (rim > 4 && rim < 5.4) c.set(x, y, 'brass', 1.6);
      else c.set(x, y, 'crimson', rim < 4 ? 2.4 : 2);
    }
  }
}

/** It sits beside the anvil and keeps an eye on the work. */
const CAT = `
a......a....
ba....ab....
bbaaaabb....
bbbccbbb....
bbbbbbbb....
beebbeeb....
bbebbebb....
bbbppbbb....
.bwwwwb.....
.bbwwbbb....
bbbwwbbbb...
cbbwwbbcb...
bbbwwbbbb...
cbwwwwbcbb..
bwwbbwwbbbbb
`;
export function cat(c: Canvas): void {
  floorShadow(c, 31, 126.6, 7, 1.4);
  drawn(
    c,
    25,
    112,
    CAT,
    {
      a: ['silver', 0],
      b: ['silver', 3],
      c: ['silver', 2],
      e: ['ink', 0],
      p: ['blushing', 2],
      w: ['silver', 4],
    },
    2,
  );
}

export function plant(c: Canvas): void {
  floorShadow(c, 113.5, 133.4, 6, 1.6);
  c.poly(path('109,124 118,124 116.6,134 110.4,134'), 'copper', 2.4, { volume: 2, edge: -1 });
  c.rect(108, 123, 11, 3, 'copper', 3.2, { edge: -1, litEdge: 1 });
  const rnd = new Random('fern');
  // The middle leaf stands 13 high with its tip at row 110. The outermost are 8 high, and their
  // tips at row 118 hang a little below their own bend at 117.4.
  for (let k = 0; k < 11; k++) {
    const lean = (k - 5) / 5;
    const h = 13 - Math.abs(lean) * 5;
    const tip: Point = [113.4 + lean * 6, 123 - h + Math.abs(lean) * 3];
    c.line([[113.4 + lean * 2, 123], [113.4 + lean * 5, 123 - h * 0.7], tip], 'green', rnd.range(2.4, 4.4));
  }
}

export function broom(c: Canvas): void {
  c.line(path('166,100 160,120'), 'wood', 4.6);
  c.line(path('167,100 161,120'), 'wood', 2.4);
  c.poly(path('158,119 163.6,120.6 162,132 154.4,130.4'), 'brass', 2, { edge: -1, litEdge: 1 });
  for (const x of [156, 158, 160])
    c.line(
      [
        [x + 2.4, 121],
        [x, 131],
      ],
      'brass',
      1,
    );
  // The binding comes last, because it covers the upper ends of the bristles.
  c.line(path('158,121 163,122.4'), 'crimson', 3);
}
