/*
 * Paints the indoor backdrops, each roughly from the back wall forwards, so that later shapes
 * cover earlier ones. A scene puts colour ramps and tones on the canvas it is given and hands back
 * a Mood, the ambient light and lamps that go with them. Part numbers tie pixels together:
 * litAsOne gives a whole part the light of one point, and EMISSIVE marks pixels that carry their
 * own brightness. The two scenes that take a frame repeat their random draws in the same order, so
 * that nothing jumps between frames.
 */
import { Canvas, ellipsePoints } from '../kit/canvas.ts';
import { drawn } from '../kit/drawn.ts';
import { EMISSIVE, litAsOne, type Mood, type Scene } from '../kit/light.ts';
import type { RampName } from '../kit/palette.ts';
import { rgbOf } from '../kit/palette.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { archPoints, beam, boards, floor, masonry, opening, shade } from '../scenes/building.ts';
import { folk } from '../scenes/folk.ts';
import { sword, upended } from '../scenes/swords.ts';
import { books, fillShelf, scrolls } from '../scenes/things.ts';
import { banner } from '../scenes/town.ts';

type Shared = Parameters<typeof sword>;
/**
 * The shaft darkens from left to right, and one line in three is 0.6 darker as a flute. With w at
 * 10 the tone is 4.0 at k 0, 4.34 at k 1 and 1.66 at k 9. Cap and foot stand out three pixels on
 * both sides, so leave that room around x.
 */
export function column(c: Canvas, x: number, top: number, bottom: number, w: number, part = 1): void {
  for (let y = top; y < bottom; y++) {
    for (let k = 0; k < w; k++) {
      const u = k / w;
      c.set(x + k, y, 'stone', 4.6 - u * 2.6 + (k % 3 === 0 ? -0.6 : 0), part);
    }
  }
  c.rect(x - 3, top, w + 6, 5, 'stone', 4.2, { part, edge: -1, litEdge: 1 });
  c.rect(x - 3, bottom - 6, w + 6, 6, 'stone', 4, { part, edge: -1, litEdge: 1 });
}
/** Light falls in from the upper left in broad, dusty beams. */
function shafts(c: Canvas, xs: readonly number[], top: number, bottom: number, by = 0.8): void {
  // The right edge leans further than the left, so a beam widens on its way down: from row 60 to
  // 180 it grows from 15 pixels to about 32. It tints what is already painted and has to follow
  // the things it falls on.
  for (const x of xs)
    shade(
      c,
      [
        [x, top],
        [x + 15, top],
        [x + 15 + (bottom - top) * 0.5, bottom],
        [x + (bottom - top) * 0.36, bottom],
      ],
      by,
    );
}
/** Panes in slow bands of colour, with a row of golden lozenges. */
const stained = (x: number, y: number): [RampName, number] => {
  // Two sets of diagonals, eight pixels apart, make the lead between the panes. Adding 800, a
  // multiple of 8, keeps the difference positive without moving the lattice.
  if ((x + y) % 8 === 0 || (x - y + 800) % 8 === 0) return ['ink', 1.4];
  // The two diagonal counts add up to the same number for panes that stand above one another, so
  // gold comes as an upright column, once in 28 pixels. At (164, 50) they are 26 and 114, and 140
  // divides by 7: gold. At (160, 50) they are 26 and 113, and 139 gives a teal pane at 4.4.
  const row = Math.floor((x + y) / 8) + Math.floor((x - y + 800) / 8);
  const golden = row % 7 === 0;
  const band = (['violet', 'blue', 'teal', 'blue'] as const)[Math.floor(y / 22) % 4];
  return golden ? ['brass', 4.6] : [band, row % 2 ? 4.4 : 3.4];
};

/** Panes at dusk, which leave the light to what stands before them. */
const dim = (x: number, y: number): [RampName, number] => {
  const row = Math.floor((x + y) / 12) + Math.floor((x - y + 960) / 12);
  return [y < 34 ? 'violet' : 'blue', row % 2 ? 2 : 3];
};

/** A hall for swords that are not for sale. */
export function gallery(c: Scene, frame: number): Mood {
  const rnd = new Random('gallery');
  masonry(c, 0, 0, 320, 116, 'stone', 2.6, rnd, { size: 9, warm: 0.03 });
  floor(c, 116, 'stone', 2.7, 'gallery floor', { stone: true, plank: 20 });
  c.poly(path('138,116 182,116 232,180 88,180'), 'crimson', 2.8, { part: 101 });
  litAsOne(c, 101, 160, 130);
  for (const [a, b] of path('139,91 179,227'))
    c.line(
      [
        [a, 116],
        [b, 180],
      ],
      'brass',
      4,
    );
  const niches = [22, 82, 196, 256];
  const blades: Shared[] = [
    ['ice', 'two_hand', 'epic'],
    ['flame', 'one_hand', 'legendary'],
    ['holy', 'one_hand', 'legendary'],
    ['dragon', 'two_hand', 'epic'],
  ];
  // Niche and blade are matched by index, so the two lists must stay equally long; a niche without
  // a blade would throw when undefined is spread.
  niches.forEach((x, i) => {
    // the wall of a niche is lighter than the dark side of any blade
    const back = c.inside(archPoints(x + 5, x + 47, 29, 104));
    // The back wall is the same arch moved five pixels right and down. What the opening shows
    // outside it stays at tone 0 and reads as the thickness of the wall.
    opening(c, x, x + 42, 24, 104, 'stone', (px, py) => ['blue', back.has(px, py) ? 1 : 0], 5);
    c.rect(x - 4, 100, 50, 6, 'stone', 4.4, { litEdge: 1, edge: -1 });
    c.rect(x + 10, 92, 22, 8, 'crimson', 3, { edge: -1, litEdge: 1 });
    c.stamp(upended(sword(...blades[i])), x - 11, 31);
  });
  opening(c, 141, 179, 10, 110, 'stone', (x, y) => (y > 100 ? ['stone', 3] : stained(x, y)), 6);
  for (const x of [4, 70, 128, 184, 244, 304]) column(c, x, 8, 118, 10);
  beam(c, 0, 0, 320, 8, 'stone', 3.4);
  shafts(c, [142, 160], 60, 180, 0.7);
  const dust = new Random('dust');
  for (let k = 0; k < 30; k++) {
    // Each grain takes two draws, first its phase and then its place. It climbs 15 pixels a frame
    // and is back at its start after six: with a phase of 0.5 it stands at row 125, then 110, then
    // 95, then at 170 again. In the last fifth of the climb it stops glowing and takes the light
    // of the hall.
    const life = (frame / 6 + dust.next()) % 1;
    c.set(140 + dust.next() * 80, 170 - life * 90, 'holy', 4, life < 0.8 ? EMISSIVE : 1);
  }
  const pulse = 1 + 0.05 * Math.sin((frame / 6) * Math.PI * 2);
  return {
    ambient: [112, 108, 146],
    lamps: [
      { x: 160, y: 50, rx: 80, ry: 100, colour: [220, 210, 255], power: 0.8 * pulse },
      ...niches.map((x) => ({
        x: x + 21,
        y: 50,
        rx: 28,
        ry: 52,
        colour: [255, 214, 150] as [number, number, number],
        power: 0.9 * pulse,
      })),
    ],
  };
}

const COIN = `
.aaaaa.
aabbbbb
dbbbbbd
.ddddd.
`;
export function vault(c: Scene): Mood {
  const rnd = new Random('vault');
  masonry(c, 0, 0, 320, 118, 'stone', 2.5, rnd, { size: 10, warm: 0 });
  floor(c, 118, 'stone', 3, 'vault', { stone: true, plank: 22 });
  // the round door stands open behind everything
  c.ellipse(160, 62, 52, 52, 'ink', 0, { part: 103 });
  c.ellipse(160, 62, 50, 50, 'steel', 3, { volume: 1.6, round: 8, part: 103 });
  c.ellipse(160, 62, 42, 42, 'ink', 0, { part: 103 });
  for (let k = 0; k < 12; k++)
    c.ellipse(160 + Math.cos(k * 0.524) * 46, 62 + Math.sin(k * 0.524) * 46, 2.4, 2.4, 'brass', 4, {
      edge: -2,
      part: 103,
    });
  litAsOne(c, 103, 160, 130);
  // a wall of drawers, each lit as one by the gold below them
  const inside = c.inside(ellipsePoints(160, 62, 40, 40));
  for (let y = inside.y0; y <= inside.y1; y++) {
    for (let x = inside.x0; x <= inside.x1; x++) {
      if (!inside.has(x, y)) continue;
      // Drawers are 11 by 9 pixels, counted from (155, 22). Math.floor also rounds down to the
      // left of that corner, so u and v never go below 0: pixel (150, 80) falls in column -1, row
      // 6, at u 6 and v 4, which is part of the knob.
      const [col, row] = [Math.floor((x - 155) / 11), Math.floor((y - 22) / 9)];
      const [u, v] = [x - 155 - col * 11, y - 22 - row * 9];
      // Distance to the gold, measured in drawers rather than pixels, so that one drawer keeps one
      // tone. For column -1, row 6 it is about 1.8, which gives tone 3 and a knob of 5.
      const near = Math.hypot(col * 1.1, 7.4 - row);
      const tone = near < 2.6 ? 3 : near < 5 ? 2 : 1;
      const isGap = u === 0 || v === 0;
      const isKnob = u > 4 && u < 8 && v === 4;
      c.set(x, y, 'wood', isGap ? 0 : isKnob ? tone + 2 : v === 1 ? tone + 1 : tone, EMISSIVE);
    }
  }
  c.blob(
    path('140,97 146,91 152,87 158,83 164,84 170,89 176,93 181,97 172,100 160,101 149,100'),
    'brass',
    2,
    {
      part: EMISSIVE,
    },
  );
  for (const [x, y] of path(
    '157,83 151,86 161,87 167,88 146,90 155,90 172,91 162,92 142,94 150,94 168,95 176,95 157,96 147,97 163,99 172,98 153,99',
  ))
    drawn(c, x - 2, y - 1, COIN, { a: ['brass', 5], b: ['brass', 4], d: ['brass', 1] }, EMISSIVE);
  for (const x of [8, 92, 214, 298]) column(c, x, 6, 122, 13);
  const wares: Shared[] = [
    ['holy', 'greatsword', 'legendary'],
    ['time', 'one_hand', 'legendary'],
    ['water', 'one_hand', 'legendary'],
    ['blood', 'greatsword', 'legendary'],
  ];
  [30, 66, 236, 272].forEach((x, i) => {
    c.stamp(upended(sword(...wares[i])), x - 22, 42);
    c.rect(x - 3, 108, 26, 24, 'stone', 3.4, { edge: -1, litEdge: 1, part: 102 });
    c.rect(x - 5, 104, 30, 5, 'stone', 4.4, { edge: -1, litEdge: 1, part: 102 });
    c.rect(x + 5, 99, 9, 5, 'crimson', 3, { edge: -1, litEdge: 1, part: 102 });
    c.rect(x + 2, 114, 14, 6, 'brass', 4, { edge: -1 });
  });
  // what has been paid, in heaps that run out on the floor
  for (const [x, w, h] of grid('108,62,34 256,72,40')) {
    // The height is h in the middle and runs out to nothing at both ends; with h at 34 and u at
    // 0.5 it is about 19. u must stay within -1 and 1, for just beyond them the cosine is negative
    // and the fractional power gives NaN.
    const slope = (u: number) => h * Math.cos((u * Math.PI) / 2) ** 1.7;
    for (let u = -1; u < 1; u += 1 / w)
      c.rect(x + u * w, 180 - slope(u), 1, slope(u), 'brass', 3, { part: 101 });
    for (let k = 0; k < w * 2.4; k++) {
      const u = rnd.range(-1, 1);
      const up = rnd.next();
      // up places a coin between the foot of the heap and its surface, and higher coins are
      // brighter. The generator has already served the masonry, so a change in the draws made
      // there moves the coins too.
      c.ellipse(x + u * w, 181 - slope(u) * up, 3.6, 1.8, 'brass', 3.6 + up * 1.6, { edge: -2, part: 101 });
    }
  }
  litAsOne(c, 101, 104, 84);
  litAsOne(c, 102, 60, 96);
  // a chest with its lid thrown back
  const chest = new Canvas(50, 44);
  chest.poly(path('4,22 4,10 9,3 41,3 46,10 46,22'), 'wood', 2, { edge: -1 });
  chest.poly(path('8,22 8,11 12,7 38,7 42,11 42,22'), 'darkwood', 2);
  for (const [x, y] of path('10,21 16,19 22,17 28,18 34,19 40,21 13,22 19,21 25,20 31,21 37,22'))
    chest.ellipse(x, y, 4, 2.4, 'brass', 4, { edge: -1.4, part: EMISSIVE });
  chest.rect(3, 23, 44, 18, 'wood', 4, { edge: -1, litEdge: 1 });
  for (const x of [7, 39]) chest.rect(x, 23, 4, 18, 'darksteel', 4, { edge: -1 });
  chest.rect(3, 23, 44, 2, 'darksteel', 5);
  chest.rect(22, 23, 6, 8, 'brass', 4, { edge: -1 });
  chest.rect(24, 26, 2, 3, 'ink', 0);
  // The chest has a canvas of its own so that the outline runs round the finished shape and leaves
  // the vault behind it alone.
  chest.outline();
  c.stamp(chest, 156, 122);
  return {
    ambient: [112, 98, 128],
    lamps: [
      { x: 160, y: 80, rx: 90, ry: 70, colour: [255, 204, 120], power: 1.1 },
      { x: 50, y: 80, rx: 50, ry: 70, colour: [255, 224, 170], power: 0.8 },
      { x: 262, y: 80, rx: 50, ry: 70, colour: [255, 224, 170], power: 0.8 },
    ],
  };
}

export function court(c: Scene): Mood {
  const rnd = new Random('court');
  masonry(c, 0, 0, 320, 112, 'stone', 2.9, rnd, { size: 10, warm: 0 });
  floor(c, 112, 'blue', 3, 'court', { stone: true, plank: 18 });
  for (const x of [52, 108, 188, 244]) opening(c, x, x + 24, 12, 82, 'stone', dim, 3);
  c.poly(path('140,112 180,112 236,180 84,180'), 'crimson', 3.2, { part: 101 });
  litAsOne(c, 101, 160, 150);
  for (const [a, b] of path('141,87 177,231'))
    c.line(
      [
        [a, 112],
        [b, 180],
      ],
      'brass',
      5,
    );
  for (const [k, y] of path('0,108 1,103 2,98'))
    c.rect(124 + k * 6, y, 72 - k * 12, 6, 'stone', 4.4, { edge: -1, litEdge: 1 });
  // the throne is empty: power divided, or a chair too heavy
  c.poly(path('147,99 147,56 153,48 160,43 167,48 173,56 173,99'), 'wood', 3, { edge: -1, litEdge: 1 });
  c.poly(path('151,88 151,58 160,50 169,58 169,88'), 'crimson', 3, { volume: 2, edge: -1 });
  c.rect(151, 85, 18, 5, 'crimson', 4, { edge: -1, litEdge: 1 });
  c.rect(151, 90, 18, 9, 'wood', 2.4, { edge: -1 });
  for (const x of [143, 171]) {
    c.rect(x + 1, 80, 4, 19, 'brass', 3, { edge: -1, litEdge: 1 });
    c.rect(x, 77, 6, 4, 'brass', 4, { edge: -1, litEdge: 1 });
  }
  for (const [x, y] of path('147,55 173,55 160,43'))
    c.ellipse(x, y, 2.6, 2.6, 'brass', 4.4, { volume: 3, edge: -1 });
  // There is no beam along the ceiling here, so the columns start at row 0. They go before the
  // banners, two of which hang across the inner columns.
  for (const x of [14, 88, 218, 292]) column(c, x, 0, 118, 14);
  for (const [x, r] of [
    [34, 'crimson'],
    [272, 'crimson'],
    [84, 'blue'],
    [222, 'blue'],
  ] as const)
    banner(c, x, 18, 15, 48, r, 'brass');
  folk(c, 'guarding', 118, 117, { head: 'helm', left: true, darker: -0.6, wears: { c: 'crimson' } });
  folk(c, 'guarding', 202, 117, { head: 'helm', darker: -0.6, wears: { c: 'crimson' } });
  return {
    ambient: [138, 132, 158],
    lamps: [
      { x: 160, y: 72, rx: 46, ry: 60, colour: [255, 226, 170], power: 1.5 },
      { x: 160, y: 150, rx: 70, ry: 36, colour: [255, 226, 190], power: 0.6 },
    ],
  };
}

export function scriptorium(c: Scene): Mood {
  const rnd = new Random('scriptorium');
  boards(c, 0, 0, 320, 116, 'wood', 2.5, rnd, 12);
  floor(c, 116, 'wood', 2.9, 'scriptorium');
  opening(
    c,
    136,
    184,
    8,
    96,
    'stone',
    (x, y) =>
      x % 8 === 0 || y % 9 === 0 ? ['ink', 1] : y > 74 ? ['green', 3.4] : ['ice', 4 + (y > 50 ? 1 : 0)],
    5,
  );
  for (const [x0, x1] of path('6,62 68,124 196,252 258,314')) {
    c.rect(x0, 6, x1 - x0, 110, 'darkwood', 1.6);
    for (const y of [26, 46, 66, 86, 106]) {
      fillShelf(c, x0 + 3, x1 - 3, y, 16, rnd, [books, books, books, scrolls]);
      shade(
        c,
        [
          [x0, y - 19],
          [x1, y - 19],
          [x1, y - 16],
          [x0, y - 16],
        ],
        -0.8,
      );
      beam(c, x0, y, x1 - x0, 2, 'wood', 4);
    }
    for (const x of [x0 - 2, x1 - 2]) beam(c, x, 3, 4, 114, 'wood', 3.4);
  }
  const ladder = new Canvas(15, 112);
  for (let y = 6; y < 108; y += 9) ladder.rect(3, y, 9, 2, 'wood', 5);
  for (const x of [1, 12]) ladder.rect(x, 0, 2, 111, 'wood', 6);
  ladder.outline();
  c.stamp(ladder, 214, 14, { part: 103 });
  // the desk under the window, wide enough for three opinions
  c.poly(path('122,130 286,130 300,144 108,144'), 'wood', 4.6, { edge: -1, litEdge: 1, part: 101 });
  c.rect(108, 144, 192, 5, 'wood', 3.6, { edge: -1.4, litEdge: 1, part: 101 });
  c.rect(114, 149, 180, 40, 'darkwood', 2.4, { edge: -1, part: 101 });
  for (const x of [122, 180, 238])
    c.rect(x, 153, 48, 30, 'darkwood', 3.2, { edge: -1, litEdge: 1, part: 101 });
  litAsOne(c, 101, 196, 120);
  // the volume that is being written
  c.poly(path('158,142 168,124 202,128 236,124 246,142 202,146'), 'crimson', 3, { edge: -1, part: 102 });
  c.poly(path('162,140 171,124 188,122 202,127 202,144 184,138'), 'parchment', 4.8, { edge: -1, part: 102 });
  c.poly(path('202,144 202,127 216,122 233,124 242,140 220,138'), 'parchment', 4.2, { edge: -1, part: 102 });
  // The lines on both pages sink three pixels towards the spine. The clip leaves out two pixels in
  // eight as gaps between words, and y shifts the gaps from line to line: on row 127 the pixels
  // 177 and 178 stay bare.
  for (const y of [127, 130, 133, 136]) {
    c.line(
      [
        [176 - (y - 127) * 0.5, y],
        [197, y + 3],
      ],
      'ink',
      4,
      { part: 102, clip: (x) => (x + y) % 8 > 1 },
    );
    if (y < 133)
      c.line(
        [
          [207, y + 3],
          [228, y],
        ],
        'ink',
        4,
        { part: 102, clip: (x) => (x + y) % 7 > 1 },
      );
  }
  for (const [i, r] of (['blue', 'green', 'crimson', 'plum'] as const).entries())
    c.rect(256 + (i % 2) * 2, 133 - i * 6, 28 - i * 2, 6, r, 3.6, { edge: -1.2, litEdge: 1, part: 102 });
  c.rect(136, 130, 10, 9, 'ink', 4, { litEdge: 1, edge: -1, part: 102 });
  c.strand(path('141,130 147,116 158,104'), (t) => 2 + t * 4, 'white', 4, { part: 102 });
  litAsOne(c, 102, 196, 112);
  // the sun comes from behind the desk: it ends at the edge of its top
  shafts(c, [130, 156], 40, 148, 0.9);
  return {
    ambient: [112, 108, 140],
    lamps: [
      { x: 160, y: 60, rx: 90, ry: 90, colour: [226, 232, 255], power: 1 },
      { x: 190, y: 126, rx: 60, ry: 30, colour: [255, 214, 150], power: 0.8 },
    ],
  };
}

/** The world as the eye of appraisal sees it: cold, deep and silent. The middle is left to the blade. */
export function appraisalVoid(c: Scene, frame: number): Mood {
  const t = (frame / 8) * Math.PI * 2;
  // one cold light behind the blade: it breathes, and has no clean edge
  const rings = (['n1', 'ink2', 'ink1'] as const).map(rgbOf);
  const dark = rgbOf('ink0');
  c.sky = (x, y) => {
    const veil =
      Math.sin(x * 0.045 + y * 0.09) * 4 + Math.sin(y * 0.17 - x * 0.07) * 2.6 + Math.sin(x * 0.19 + y * 0.3);
    // The glow is centred on (160, 54) and wider than it is high. The breath adds at most 1.4 and
    // the veil at most 7.6, enough to break up the edges of the rings; the veil does not change
    // with the frame.
    const d = Math.hypot((x - 160) / 1.35, y - 54) + Math.sin(t) * 1.4 + veil;
    // Rings are tried from the inside out: a distance of 50 is past 34 but under 62 and picks
    // ink2. Beyond 96 findIndex gives -1, rings[-1] is undefined, and dark steps in.
    return rings[[34, 62, 96].findIndex((r) => d < r)] ?? dark;
  };
  const rnd = new Random('void');
  for (let k = 0; k < 70; k++) {
    const x = rnd.int(0, 319);
    const y = rnd.int(0, 179);
    const on = (frame + k) % 8 < 6;
    c.set(x, y, 'ice', k % 9 === 0 && on ? 6 : k % 3 === 0 ? 3 : 1, EMISSIVE);
  }
  // a circle of signs lies on the nothing like a floor
  for (const [rx, ry, tone] of grid('118,26,3 106,23,2 84,18,3')) {
    for (let a = 0; a < 720; a++) {
      const r = (a / 360) * Math.PI;
      // Three brighter arcs run round each ring. In eight frames they move by a third of a turn,
      // so each lands where the next one was and the loop closes.
      const lit = Math.sin(r * 3 + t) > 0.3 ? 1 : 0;
      c.set(160 + Math.cos(r) * rx, 148 + Math.sin(r) * ry, 'teal', tone + lit, EMISSIVE);
    }
  }
  for (let k = 0; k < 24; k++) {
    const a = (k / 24) * Math.PI * 2 + t / 24;
    const x = 160 + Math.cos(a) * 95;
    const y = 148 + Math.sin(a) * 20.5;
    // Six bits fill a cell three wide and two high, bit 0 at the upper left. 37 has bits 0, 2 and
    // 5 and sets two corners above and one below. The draw must happen once per sign in each
    // frame, or the signs would change shape.
    const bits = rnd.int(9, 63);
    for (let b = 0; b < 6; b++)
      if (bits & (1 << b))
        c.set(x - 1 + (b % 3), y - 1 + Math.floor(b / 3), 'ice', 4.4 + Math.sin(a * 2 + t), EMISSIVE);
  }
  // shards of older blades drift at the rim
  const shards = grid('34,60,9 58,112,6 20,128,7 286,52,8 262,106,6 304,118,9 96,30,5 226,26,5');
  for (const [i, [x, y, s]] of shards.entries()) {
    // Rounded so that a shard moves by whole pixels, -1, 0 or 1, and its three shapes stay
    // together. The index keeps the shards out of step.
    const bob = Math.round(Math.sin(t + i * 1.3) * 1.4);
    c.poly(
      [
        [x, y - s * 2 + bob],
        [x + s * 0.7, y + bob],
        [x, y + s * 1.6 + bob],
        [x - s * 0.7, y + bob],
      ],
      'blue',
      2,
      { part: EMISSIVE },
    );
    c.poly(
      [
        [x, y - s * 2 + bob],
        [x, y + s * 1.6 + bob],
        [x - s * 0.7, y + bob],
      ],
      'ice',
      3,
      { part: EMISSIVE },
    );
    c.line(
      [
        [x - 1, y - s + bob],
        [x - 1, y + bob],
      ],
      'white',
      5,
      { part: EMISSIVE },
    );
  }
  // Full white ambient and no lamps leave the painted tones as they are.
  return { ambient: [255, 255, 255], lamps: [] };
}
