/*
 * Builds the painters for facilities, stamps, medals, bars and other large pictures and collects
 * them in one table by name. Typically a drawing is a function that works on a canvas it is given:
 * paint supplies the canvas, runs the drawing and outlines it, and the table entry renders the
 * result. The bars, the plaque, the veil and the war strip go without that outline. Facility
 * drawings serve twice, once whole and once worn out by broken, and loops at the end add them and
 * the museum ranks to the table.
 */
import { Canvas, type Point } from '../kit/canvas.ts';
import { Picture } from '../kit/image.ts';
import { colourAt, RAMP_ID, type RampName, rgbOf } from '../kit/palette.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import type { Painter } from '../painters.ts';
import { boards, masonry } from '../scenes/building.ts';
import { fire } from '../scenes/things.ts';

type Draw = (c: Canvas) => void;
const paint = (size: number, draw: Draw): Canvas => {
  const c = new Canvas(size, size);
  draw(c);
  c.outline();
  return c;
};
/**
 * In the lists used here the first entry is the full silhouette and the facets follow on top of
 * it, so a sliver between two facets shows the base tone and not a hole.
 */
const facets = (c: Canvas, r: RampName, list: readonly (readonly [number, string])[]): void => {
  for (const [tone, points] of list) c.poly(path(points), r, tone);
};

const FACILITIES: Record<string, Draw> = {
  crystal: (c) => {
    c.poly(path('8,27 24,27 27,31 5,31'), 'brass', 4, { edge: -1, litEdge: 1 });
    facets(c, 'ice', [
      [3, '16,1 25,10 22,22 16,28 10,22 7,10'],
      [5, '16,1 7,10 13,11'],
      [4, '16,1 13,11 20,11'],
      [3, '16,1 20,11 25,10'],
      [4, '7,10 13,11 14,24 10,22'],
      [5, '13,11 20,11 18,25 14,24'],
      [2, '20,11 25,10 22,22 18,25'],
    ]);
    c.line(path('14,12 15,19'), 'white', 6);
  },
  forge: (c) => {
    // The Random is made anew inside the drawing, from the same words each time; a shared one
    // would carry its state from one painting to the next.
    masonry(c, 3, 8, 26, 22, 'stone', 3.2, new Random('icon forge'), { size: 5 });
    c.poly(path('9,1 22,1 27,9 5,9'), 'stone', 3, { edge: -1, litEdge: 1 });
    c.rect(2, 8, 28, 3, 'darksteel', 4, { litEdge: 1, edge: -1 });
    c.ellipse(16, 21, 9, 8, 'crimson', 1);
    c.rect(7, 21, 18, 8, 'crimson', 1);
    fire(c, 16, 28, 8, 15, 2, 8);
    c.rect(5, 28, 22, 3, 'stone', 4.4, { edge: -1 });
  },
  storage: (c) => {
    c.blob(path('3,14 4,7 9,4 23,4 28,7 29,14'), 'wood', 4, { volume: 2, edge: -1 });
    boards(c, 3, 14, 26, 15, 'wood', 3.4, new Random('chest'), 6);
    for (const x of [6, 23]) c.rect(x, 5, 3, 24, 'darksteel', 4, { edge: -1, litEdge: 1 });
    c.rect(3, 13, 26, 3, 'darksteel', 3.6, { edge: -1, litEdge: 1 });
    c.rect(13, 12, 6, 7, 'brass', 4, { edge: -1, litEdge: 1 });
    c.rect(15, 15, 2, 2, 'ink', 1);
  },
  showcase: (c) => {
    c.rect(5, 3, 22, 20, 'night', 3);
    // The tone is a function of x here: 5 left of 16 and 3 from there on, which gives the blade a
    // lit and a shaded half from one shape.
    c.poly(path('15,5 17,5 17.6,15 14.4,15'), 'steel', (x) => (x < 16 ? 5 : 3));
    c.rect(11, 15, 10, 2, 'brass', 4.4);
    c.rect(15, 17, 2, 4, 'crimson', 3.6);
    c.rect(6, 20, 20, 3, 'crimson', 2.4);
    for (const x of [4, 26]) c.rect(x, 2, 2, 21, 'brass', 4, {});
    c.rect(3, 1, 26, 3, 'brass', 4, { edge: -1, litEdge: 1 });
    c.line(path('8,6 12,18'), 'ice', 4);
    c.rect(2, 22, 28, 3, 'brass', 4, { edge: -1, litEdge: 1 });
    c.rect(4, 25, 24, 6, 'wood', 3.4, { edge: -1, litEdge: 1 });
  },
  appraise: (c) => {
    c.poly(path('4,20 28,20 30,30 2,30'), 'night', 4, { edge: -1, litEdge: 1 });
    for (const [x, y] of path('8,26 16,28 24,25')) c.set(x, y, 'brass', 5);
    c.rect(21, 5, 2, 16, 'brass', 4.4);
    c.rect(17, 19, 10, 2, 'brass', 4, { edge: -1 });
    c.ellipse(13, 9, 7.6, 7.6, 'brass', 4, { edge: -1, volume: 1 });
    c.ellipse(13, 9, 5.6, 5.6, 'ice', 4);
    c.ellipse(13, 9.6, 2.6, 2.6, 'violet', 3, { volume: 2 });
    c.line(path('9,6 11,5'), 'white', 6);
  },
  board: (c) => {
    c.rect(2, 3, 28, 26, 'wood', 3.6, { edge: -1.4, litEdge: 1 });
    c.rect(5, 6, 22, 20, 'leather', 3.4, { edge: 0.8 });
    for (const [x, y, w, h] of grid('6,7,9,10 17,8,9,8 8,18,8,7 18,17,8,8')) {
      c.rect(x, y, w, h, 'parchment', 4.6, { edge: -1 });
      // Lines of writing sit on every second row and stop short of the lower edge: a note 10 high
      // gets them at k 3, 5 and 7, one 8 or 7 high at 3 and 5.
      for (let k = 3; k < h - 1; k += 2)
        c.line(
          [
            [x + 1, y + k],
            [x + w - 3, y + k],
          ],
          'wood',
          2,
        );
      c.set(x + (w >> 1), y, 'red', 4);
    }
  },
};
/** Worn out: duller, cracked, with pieces missing. */
function broken(c: Canvas): void {
  for (let y = 0; y < c.h; y++) {
    for (let x = 0; x < c.w; x++) {
      if (!c.has(x, y)) continue;
      const i = y * c.w + x;
      // Two crossed sine waves pick whole patches instead of single pixels. They depend on the
      // position alone, so the same places turn to stone on every run.
      if (Math.sin(x * 0.5 + y * 0.3) + Math.sin(y * 0.6 - x * 0.2) > 0.2) c.ramp[i] = RAMP_ID.stone;
      // Tones fall to 72 percent, 4 to 2.88 for example, but not below 0.6; anything under about
      // 0.83 ends on that floor.
      c.tone[i] = Math.max(0.6, c.tone[i] * 0.72);
    }
  }
  const crack: Point[] = path('20,3 17,9 21,13 15,18 19,23 14,29');
  // The clip keeps the crack on what is already painted. Without it the line would fill empty
  // squares, and the outline would then be drawn around them.
  c.line(crack, 'ink', 0, { clip: (x, y) => c.has(x, y) });
  c.line(path('21,13 26,16'), 'ink', 0, { clip: (x, y) => c.has(x, y) });
  c.line(path('15,18 9,16'), 'ink', 0, { clip: (x, y) => c.has(x, y) });
  for (const [x, y] of path('4,2 5,2 4,3 3,3 27,28 28,28 28,27 27,3 28,4')) c.erase(x, y);
}

const bigCrystal = (c: Canvas, lit: boolean): void => {
  const r = lit ? 'ice' : 'blue';
  // Added to the tone of each facet: the broken crystal has the same facets one step darker, so 5
  // becomes 4 and 2 becomes 1.
  const k = lit ? 0 : -1;
  c.poly(path('14,42 34,42 38,47 10,47'), 'brass', lit ? 4 : 2.4, { edge: -1, litEdge: 1 });
  facets(c, r, [
    [3 + k, '24,3 37,16 33,34 24,43 15,34 11,16'],
    [5 + k, '24,3 11,16 19,18'],
    [4 + k, '24,3 19,18 30,18'],
    [3 + k, '24,3 30,18 37,16'],
    [4 + k, '11,16 19,18 21,37 15,34'],
    [5 + k, '19,18 30,18 27,38 21,37'],
    [2 + k, '30,18 37,16 33,34 27,38'],
  ]);
  if (lit) {
    c.line(path('21,20 22,30'), 'white', 6);
    // Sparks beside the crystal, each a white dot with four paler arms. The one at 24,0 sits on
    // the top row, so its upper arm is set at y -1, off the canvas.
    for (const [x, y] of path('5,10 42,12 7,32 43,30 24,0')) {
      c.set(x, y, 'white', 6);
      for (const [dx, dy] of path('1,0 -1,0 0,1 0,-1')) c.set(x + dx, y + dy, 'ice', 3.6);
    }
  } else {
    c.line(path('18,8 23,16 19,23 26,29 22,38'), 'ink', 0);
    c.line(path('23,16 31,15 35,21'), 'ink', 0);
    c.line(path('26,29 33,30'), 'ink', 0);
  }
};
const seal = (c: Canvas, r: RampName, mark: Draw): void => {
  // The rim of the wax: 36 points, one every 10 degrees, at a distance of 19.6 to 22.4 from the
  // centre, which stays within the 48 pixels. The step of 2.3 radians does not fit the circle, so
  // the wobble looks irregular although it is the same each time.
  const pts: Point[] = Array.from({ length: 36 }, (_, i) => {
    const a = (i / 36) * Math.PI * 2;
    const d = 21 + Math.sin(i * 2.3) * 1.4;
    return [24 + Math.cos(a) * d, 24 + Math.sin(a) * d];
  });
  c.poly(pts, r, 3, { volume: 3, round: 5, edge: -1 });
  c.ellipse(24, 24, 15.5, 15.5, r, 2);
  // Slightly smaller than the dark disc before it and moved 0.6 right and down. About a pixel of
  // the dark one is left at the upper left, so the middle looks pressed in.
  c.ellipse(24.6, 24.6, 15, 15, r, 3.4);
  mark(c);
};
/** An eye that has seen through something. */
const eyeMark: Draw = (c) => {
  c.poly(path('11,24 17,18 24,16 31,18 37,24 31,30 24,32 17,30'), 'holy', 4.4, { edge: -1.4 });
  c.ellipse(24, 24, 5, 5, 'violet', 3);
  c.ellipse(24, 24, 2.2, 2.2, 'ink', 0);
  c.set(22, 22, 'white', 6);
};
/** Nothing found yet: an empty crucible in the dark, and a question. */
const unknown = (c: Canvas, r: RampName): void => {
  c.blob(path('7,9 24,4 41,9 44,25 38,40 24,45 10,40 4,25'), 'night', 2.6, { volume: 2.4, edge: -1 });
  c.ellipse(24, 24, 15, 15, 'ink', 2.4);
  c.strand(path('17,20 20,14 27,13 31,18 27,24 24,28'), () => 4.6, r, 4, { round: 1.4 });
  c.ellipse(24, 34, 2.8, 2.8, r, 4, { volume: 2, edge: -1 });
};
const medalRank = (c: Canvas, rank: number): void => {
  // Rank counts from 1 and has to stay within 1 to 5; beyond that there is no metal to paint with.
  const metal = (['copper', 'steel', 'silver', 'brass', 'holy'] as const)[rank - 1];
  // The two ribbon tails start at y 24, under the disc that is painted later, and so seem to come
  // out from behind it.
  for (const side of [-1, 1])
    c.poly(
      [
        [24 + side * 3, 24],
        [24 + side * 17, 24],
        [24 + side * 14, 47],
        [24 + side * 9, 42],
        [24 + side * 4, 46],
      ],
      rank > 3 ? 'crimson' : 'blue',
      side < 0 ? 3.4 : 2.4,
      { edge: -1 },
    );
  if (rank > 2) {
    // Seven leaves on a side, from y 32 up to 5.6. The middle one, k 3, stands 20 from the centre
    // line and the end ones 15.5, which bends the row into a wreath.
    for (let k = 0; k < 7; k++) {
      for (const side of [-1, 1])
        c.ellipse(24 + side * (20 - Math.abs(k - 3) * 1.5), 32 - k * 4.4, 3, 2.3, 'green', 3.6 - k * 0.1, {
          volume: 2.4,
          edge: -1.2,
        });
    }
  }
  c.ellipse(24, 20, 15.6, 15.6, metal, 3.6, { volume: 2.6, round: 4, edge: -1.2, litEdge: 0.8 });
  c.ellipse(24, 20, 11, 11, 'night', 3);
  // the hall itself, with a column for each rank
  c.poly(path('24,11 33,17 15,17'), metal, 4.6, {});
  // Each column has a slot of 3.8 with 0.9 free on either side of its 2 pixels, and the row of
  // slots is centred on 24. Rank 1 gives x 23; rank 5 runs from 15.4 to 32.6, just within the base
  // of 15 to 33. A sixth column would overhang it.
  for (let k = 0; k < rank; k++) c.rect(24 - rank * 1.9 + k * 3.8 + 0.9, 18, 2, 8, metal, 4.6);
  c.rect(15, 26, 18, 2, metal, 4);
  if (rank === 5)
    for (const [x, y] of path('24,1 14,4 34,4'))
      c.poly(
        [
          [x, y - 1],
          [x + 2, y + 3],
          [x - 2, y + 3],
        ],
        'holy',
        5,
      );
};

const KYOKU =
  '...#.............|...#...#########.|...#.....#.......|...#.....#.......|.#####..####.....|...#.......#.###.|..###..###.#...#.|..##.#.#.#.#.#.#.|..##.#.#.#.#.#.#.|.#.#...#.#.#..#..|.#.#...###.#..##.|...#.......#.#.#.|...#.....##..#.#.|...#.............|...#..##########.';
const IKI =
  '...........#.....|...#.......#.#...|...#.......#..#..|...#..##########.|...#.......#.....|.#####.....#.....|...#...###.#..#..|...#...#.#.#..#..|...#...#.#.#.#...|...#...###..##...|...###......#....|.##.....##..#..#.|......##...#.#.#.|..........#..#.#.|........##....#..';
/** 極域: beyond the scale. A vermilion seal with the two signs one above the other. */
function kiwami(): Picture {
  const c = new Canvas(48, 48);
  c.poly(path('12,1 36,1 38,3 38,45 36,47 12,47 10,45 10,3'), 'brass', 4, { edge: -1.4, litEdge: 1 });
  c.rect(13, 4, 22, 40, 'red', 2.4, { volume: 1, edge: -1 });
  // The signs are bitmaps of 15 rows of 17, split at the bars. With a step of 18 they take rows 7
  // to 21 and 25 to 39, with three rows between them, and columns 16 to 32 inside the red field.
  [KYOKU, IKI].forEach((sign, k) => {
    sign.split('|').forEach((row, y) => {
      [...row].forEach((bit, x) => {
        if (bit === '#') c.set(16 + x, 7 + k * 18 + y, 'holy', 5);
      });
    });
  });
  c.outline();
  return c.render();
}

const bar = (w: number, h: number, r: RampName, frame: boolean): Picture => {
  const c = new Canvas(w, h);
  // A frame leaves a dark opening 2 pixels in from each side; a fill covers the full width and
  // height. The fill's list of tones has eight entries, so a fill may be at most 8 high. Every
  // sixth column is a tone darker, and as 48 is a multiple of 6 the pattern carries on when fills
  // stand side by side.
  if (frame) {
    c.rect(0, 0, w, h, r, 3.6, { litEdge: 1, edge: -1.4 });
    c.rect(2, 2, w - 4, h - 4, 'ink', 1.4);
    for (const x of [1, w - 2]) c.set(x, (h >> 1) - 1, r, 6);
  } else
    for (let y = 0; y < h; y++)
      for (let x = 0; x < w; x++)
        c.set(x, y, r, [4.6, 5.4, 4, 3.4, 3, 2.6, 2, 2][y] + (x % 6 === 5 ? -1 : 0));
  return c.render();
};
/** A torn red banner that can be laid side by side. */
const warStrip = (): Picture => {
  const p = new Picture(64, 16);
  for (let y = 0; y < 16; y++) {
    for (let x = 0; x < 64; x++) {
      // One full wave and three full waves across 64 pixels: both are back at their start at x 64,
      // so the right edge meets the left without a seam. Halved, the sum stays within 0.72 either
      // way, which keeps the rounded steps between 0 and 4.
      const wave = Math.sin((x / 64) * Math.PI * 2) * 1.4 + Math.sin((x / 64) * Math.PI * 6) * 0.6;
      p.set(
        x,
        y,
        colourAt(
          RAMP_ID.crimson,
          Math.round(2.2 - y * 0.06 + wave * 0.5 + (y === 0 ? 1 : 0) - (y === 15 ? 1 : 0)),
        ),
      );
    }
  }
  return p;
};
const veil = (): Picture => {
  const p = new Picture(48, 48);
  for (let y = 0; y < 48; y++) {
    for (let x = 0; x < 48; x++) {
      // The inner sine shifts the outer one from row to row and so bends the bands. The waves do
      // not fit into 48 pixels, so unlike the war strip this one does not join onto itself.
      const swirl = Math.sin(x * 0.22 + Math.sin(y * 0.17) * 2) + Math.sin(y * 0.19 - x * 0.08);
      p.set(x, y, rgbOf(swirl > 0.9 ? 'p2' : swirl > 0 ? 'p1' : 'ink2'), swirl > 0.9 ? 200 : 225);
    }
  }
  return p;
};
const plaque = (): Picture => {
  const c = new Canvas(48, 16);
  c.poly(path('2,0 46,0 48,2 48,14 46,16 2,16 0,14 0,2'), 'brass', 3.4, { edge: -1.4, litEdge: 1.4 });
  c.rect(3, 3, 42, 10, 'brass', 2, { edge: 1 });
  for (const [x, y] of path('1,2 46,2 1,13 46,13')) c.set(x, y, 'brass', 6);
  return c.render();
};

export const LARGE_ICONS: Record<string, Painter> = {
  'icons/crystal_lit': () => paint(48, (c) => bigCrystal(c, true)).render(),
  'icons/crystal_broken': () => paint(48, (c) => bigCrystal(c, false)).render(),
  'icons/undiscovered': () => paint(48, (c) => unknown(c, 'brass')).render(),
  'icons/appraisal_undiscovered': () => paint(48, (c) => unknown(c, 'violet')).render(),
  'icons/insight_stamp': () => paint(48, (c) => seal(c, 'violet', eyeMark)).render(),
  'icons/museum_stamp': () =>
    paint(48, (c) =>
      seal(c, 'red', () => {
        // This drawing ignores its argument and uses the c of the enclosing call, which is the
        // same canvas that seal hands on.
        c.poly(path('24,12 35,19 13,19'), 'holy', 5);
        for (const x of [15, 20, 25, 30]) c.rect(x, 20, 3, 11, 'holy', 4.4);
        c.rect(13, 32, 22, 3, 'holy', 4.4);
      }),
    ).render(),
  'icons/museum_kiwami': kiwami,
  'icons/unknown_veil': veil,
  'icons/museum_plaque': plaque,
  'icons/war_strip': warStrip,
  'icons/meter_frame': () => bar(48, 8, 'silver', true),
  'icons/meter_fill': () => bar(48, 8, 'violet', false),
  'icons/power_frame': () => bar(48, 8, 'wood', true),
  'icons/power_frame_gold': () => bar(48, 8, 'brass', true),
  'icons/power_fill': () => bar(48, 8, 'blue', false),
  'icons/power_fill_war': () => bar(48, 8, 'flame', false),
  'icons/gallery_rack': () =>
    paint(48, (c) => {
      boards(c, 2, 3, 44, 42, 'wood', 3, new Random('rack'), 9);
      c.rect(1, 2, 46, 4, 'wood', 4.4, { edge: -1, litEdge: 1 });
      c.rect(1, 42, 46, 4, 'wood', 4, { edge: -1, litEdge: 1 });
      for (const x of [12, 32]) {
        c.rect(x, 12, 4, 26, 'brass', 3.4, { edge: -1, litEdge: 1 });
        for (const y of [14, 24, 34])
          c.line(
            [
              [x + 4, y],
              [x + 6, y - 2],
            ],
            'brass',
            5,
          );
      }
    }).render(),
  'icons/upgraded_stamp': () =>
    paint(32, (c) => {
      c.ellipse(16, 16, 14, 14, 'green', 3, { volume: 2.6, round: 4, edge: -1 });
      c.ellipse(16, 16, 10, 10, 'green', 2);
      c.poly(path('16,6 24,15 19,15 19,25 13,25 13,15 8,15'), 'holy', 4.6, { edge: -1.4 });
    }).render(),
  'icons/market': () =>
    paint(32, (c) => {
      for (const x of [5, 25]) c.rect(x, 11, 2, 19, 'wood', 3.4);
      boards(c, 3, 21, 26, 9, 'wood', 3.4, new Random('market'), 6);
      c.rect(2, 19, 28, 3, 'wood', 4.6, { edge: -1, litEdge: 1 });
      for (const [x, r] of [
        [7, 'red'],
        [13, 'brass'],
        [19, 'green'],
        [25, 'violet'],
      ] as const)
        c.ellipse(x, 17.4, 2.6, 2.4, r, 4, { volume: 2.4, edge: -1 });
      // The awning, in stripes 5 wide that start with red. Each stripe hangs lowest in its middle:
      // for x 5 to 9 the last painted rows are 10, 11, 12, 11 and 10. The shade starts below y 9,
      // whatever the column.
      for (let x = 1; x < 31; x++)
        for (let y = 2; y < 11 + (x % 5 === 2 ? 2 : x % 5 === 1 || x % 5 === 3 ? 1 : 0); y++)
          c.set(x, y, Math.floor(x / 5) % 2 ? 'white' : 'red', y === 2 ? 5 : y > 9 ? 2.6 : 3.8);
    }).render(),
  'icons/master_forge': () =>
    paint(32, (c) => {
      c.poly(path('2,14 8,12 30,12 30,18 23,20 11,20 6,18'), 'darksteel', 4, { edge: -1.4, litEdge: 1.4 });
      c.poly(path('11,20 22,20 24,29 9,29'), 'darksteel', 3, { edge: -1 });
      c.poly(path('10,10 8,1 13,5 17,0 21,5 26,1 24,10'), 'brass', 4.4, { edge: -1.4, litEdge: 1 });
      for (const [x, r] of [
        [13, 'red'],
        [17, 'ice'],
        [21, 'red'],
      ] as const)
        c.set(x, 8, r, 4.6);
    }).render(),
};
for (const [name, draw] of Object.entries(FACILITIES)) {
  LARGE_ICONS[`icons/facility_${name}`] = () => paint(32, draw).render();
  LARGE_ICONS[`icons/facility_${name}_broken`] = () => {
    const c = new Canvas(32, 32);
    draw(c);
    // The damage comes before the outline, which is why paint is not used here: the ink then
    // follows the bitten corners and is not dulled along with the rest.
    broken(c);
    c.outline();
    return c.render();
  };
}
// With let, each painter keeps the rank of its own turn, even though it runs long after the loop
// has ended.
for (let rank = 1; rank <= 5; rank++)
  LARGE_ICONS[`icons/museum_rank_${rank}`] = () => paint(48, (c) => medalRank(c, rank)).render();
