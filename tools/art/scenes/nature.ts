/*
 * Paints the outdoor parts of a scene, from sky and mountains to trees, grass and smoke. paintSky
 * only installs a colour function on the scene, while the others write pixels as they run, so the
 * caller's order matters. Irregular shapes come from a Random built on the caller's seed or from
 * fixed sine waves, which keeps them the same from frame to frame. Where a frame number is taken,
 * the state is computed from it and nothing is kept between calls.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import { EMISSIVE, mix, type Scene } from '../kit/light.ts';
import { type ColourName, type RampName, type RGB, rgbOf } from '../kit/palette.ts';
import { grid, path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';

export interface Sky {
  /** colours from the top to the horizon */
  stops: readonly ColourName[];
  /**
   * The row where the last colour is reached. paintSky divides by it, so it must be above zero.
   */
  horizon: number;
  /** a disc with a wide glow around it */
  sun?: { x: number; y: number; r: number; colour: ColourName; glow?: number };
  /** bands of cloud: seed, height, thickness, colour */
  clouds?: readonly (readonly [seed: number, y: number, thick: number, colour: ColourName])[];
}
/**
 * Three sine waves whose sum stays within 1.72 of zero. No random state is involved, so a pixel
 * gets the same value in every frame.
 */
const smooth = (x: number, y: number): number =>
  Math.sin(x * 0.031 + y) + Math.sin(x * 0.073 + y * 1.7) * 0.5 + Math.sin(x * 0.19 + y * 3.1) * 0.22;
/** Long streaks, two rows high: where two colours of the sky meet, they interlock in these. */
const streak = (x: number, y: number): number => smooth(x * 1.3, (y >> 1) * 2.39) * 0.16;

/**
 * Nothing is painted here: the scene gets a function that works out one pixel as gradient, then
 * sun, then clouds. Pixels inside the sun's disc return early, so clouds never cover it.
 */
export function paintSky(c: Scene, o: Sky): void {
  const colours = o.stops.map(rgbOf);
  const last = colours.length - 1;
  c.sky = (x, y) => {
    // With 4 stops and a horizon of 90, row 40 gives 1.33. A streak adds at most about 0.28, so
    // the pixel takes stop 1 or, at 1.61, stop 2. The clamp keeps rows below the horizon on the
    // last colour.
    let colour: RGB = colours[Math.max(0, Math.min(last, Math.round((y / o.horizon) * last + streak(x, y))))];
    if (o.sun) {
      const { x: sx, y: sy, r, glow = 70 } = o.sun;
      const d = Math.hypot(x - sx, y - sy);
      if (d < r) return rgbOf(o.sun.colour);
      // The glow falls in three steps, not smoothly. With r 10, glow 70 and d 45 the value before
      // the streak is 0.9, which rounds up to 1, so a third of the full 0.6 is mixed in.
      const ring = Math.ceil(Math.max(0, 1 - (d - r) / glow) * 3 - 0.6 + streak(x, y)) / 3;
      colour = mix(colour, rgbOf(o.sun.colour), Math.max(0, ring) * 0.6);
    }
    for (const [seed, cy, thick, name] of o.clouds ?? []) {
      const body = thick * (0.55 + 0.35 * smooth(x, seed));
      // The wave can push `body` slightly below zero. The floor of 0.5 keeps the division finite
      // and the sign of `d` right: negative above the middle, positive below.
      const d = (y - cy - smooth(x * 0.4, seed * 2) * 3) / Math.max(0.5, body);
      if (Math.abs(d) < 1) colour = mix(colour, rgbOf(name), d < 0.35 ? 0.9 : 0.5);
    }
    return colour;
  };
}
export function stars(c: Scene, seed: string, count: number, bottom: number, frame = 0): void {
  const rnd = new Random(seed);
  for (let k = 0; k < count; k++) {
    const x = rnd.int(0, c.w - 1);
    const y = Math.floor(rnd.next() ** 1.4 * bottom);
    const bright = rnd.next();
    // The three draws come before this test, so a covered star does not move the stars after it.
    if (c.has(x, y)) continue;
    const twinkle = (frame + k) % 8 < (bright > 0.8 ? 6 : 8);
    c.set(x, y, 'white', bright > 0.8 && twinkle ? 6 : bright > 0.4 ? 3 : 2, EMISSIVE);
    if (bright < 0.95 || !twinkle) continue;
    for (const [dx, dy] of path('1,0 -1,0 0,1 0,-1')) c.set(x + dx, y + dy, 'blue', 4, EMISSIVE);
  }
}
export function moon(c: Canvas, x: number, y: number, r: number): void {
  c.ellipse(x, y, r, r, 'white', 6, { part: EMISSIVE });
  for (const [dx, dy, s] of grid('-0.3,-0.2,0.24 0.35,0.3,0.2 0.1,-0.5,0.14 -0.2,0.5,0.16')) {
    c.ellipse(x + dx * r, y + dy * r, r * s, r * s, 'silver', 4.4, { part: EMISSIVE });
  }
}

/** A mountain range with lit and dark faces; `snow` whitens everything above that height. The edges between the faces
 *  fall straight, or move sideways by `spur` for each row. */
export function ridge(
  c: Canvas,
  base: number,
  height: number,
  seed: string,
  r: RampName,
  tone: number,
  part: number,
  o: { snow?: number; peaks?: number; from?: number; to?: number; spur?: number } = {},
): void {
  const rnd = new Random(seed);
  const from = o.from ?? -20;
  const to = o.to ?? c.w + 20;
  const n = o.peaks ?? 7;
  const step = (to - from) / n;
  // One more top than `peaks`, so both ends of the span have one. Each shifts by at most 0.3 of a
  // step, so neighbours stay in order and at most 1.6 steps apart. A slope runs 0.95 of a step, so
  // they still meet above the base.
  const tops: Point[] = Array.from({ length: n + 1 }, (_, i) => [
    from + i * step + rnd.range(-0.3, 0.3) * step,
    base - height * rnd.range(0.5, 1),
  ]);
  const mountainAt = (x: number) => {
    let top = base;
    let lit = false;
    let peak = 0;
    for (const [px, py] of tops) {
      const slope = (base - py) / (step * 0.95);
      const y = py + Math.abs(x - px) * slope;
      if (y >= top) continue;
      top = y;
      lit = x < px;
      peak = py;
    }
    return { top, lit, peak };
  };
  for (let x = Math.max(0, from); x < Math.min(c.w, to); x++) {
    const { top, lit, peak } = mountainAt(x);
    const rough = Math.sin(x * 0.9) * 0.7 + Math.sin(x * 0.37) * 1.1;
    for (let y = Math.max(0, Math.floor(top + rough)); y < base; y++) {
      const gully = Math.sin(x * 0.7 + y * 0.5) + Math.sin(x * 0.23 - y * 0.31);
      // Only the face is looked up at the shifted column; the outline stays. With a spur of 0.5, a
      // pixel 20 rows down asks 10 columns to the left, give or take 2.
      const side = o.spur ? mountainAt(x - (y - top) * o.spur + Math.sin(y * 0.45) * 2).lit : lit;
      // Snow reaches 60 per cent of the way from the peak down to `snow`: peak 40 and snow 90 put
      // its edge at 70, frayed by up to 4.8 rows. The last test keeps peaks below `snow` bare.
      const white = o.snow !== undefined && y < peak + (o.snow - peak) * 0.6 + gully * 2.4 && y < o.snow;
      c.set(
        x,
        y,
        white ? 'white' : r,
        (white ? 4 : tone) + (side ? 0.8 : -0.9) + (gully > 1.1 ? -0.6 : 0),
        part,
      );
    }
  }
}
/** Rolling ground; `line` gives its upper edge. */
export function ground(
  c: Canvas,
  line: (x: number) => number,
  r: RampName,
  tone: number,
  seed: string,
  part = 1,
): void {
  const salt = seed.length * 977;
  for (let x = 0; x < c.w; x++) {
    const top = Math.floor(line(x));
    for (let y = Math.max(0, top); y < c.h; y++) {
      // broad dapples that follow the slope
      const v = smooth(x * 2.2 + salt, (y - top) * 0.22 + salt);
      c.set(x, y, r, tone + (y === top ? 0.9 : v > 1.15 ? 0.6 : v < -1.2 ? -0.6 : 0), part);
      c.litAt(x, y, x + streak(x, y) * 40, y);
    }
  }
}

export function pine(
  c: Canvas,
  x: number,
  y: number,
  h: number,
  o: { r?: RampName; tone?: number; part?: number; snow?: boolean } = {},
): void {
  const r = o.r ?? 'green';
  const tone = o.tone ?? 2.4;
  const part = o.part ?? 1;
  c.rect(x - 1, y - h * 0.16, 2, h * 0.16, 'wood', tone, { part });
  const tiers = Math.max(3, Math.round(h / 9));
  for (let k = 0; k < tiers; k++) {
    // Tiers are taller than their spacing, so they overlap: h 45 gives 5 tiers, each 13.5 high and
    // about 7 apart. The row loop stops a tenth of h above the foot, which leaves the trunk
    // visible.
    const top = y - h + (k * h * 0.78) / tiers;
    const bottom = top + (h * 1.5) / tiers;
    const half = h * (0.09 + (0.17 * (k + 1)) / tiers);
    for (let py = Math.floor(top); py < Math.min(bottom, y - h * 0.1); py++) {
      const w = half * ((py - top) / (bottom - top));
      for (let px = Math.round(x - w); px <= x + w; px++) {
        const low = py + 1 >= bottom - 1;
        const t = tone + (px < x - w * 0.3 ? 0.8 : px > x + w * 0.35 ? -0.7 : 0) - (low ? 0.8 : 0);
        const white = o.snow && px < x + w * 0.4 && py - top < (bottom - top) * 0.62;
        c.set(px, py, white ? 'white' : r, white ? t + 1 : t, part);
      }
    }
  }
}
export type Season = 'spring' | 'summer' | 'autumn' | 'winter';
/**
 * Winter is listed because the Record needs every season; tree returns before it would read that
 * entry.
 */
const LEAVES: Record<Season, RampName> = {
  spring: 'blossom',
  summer: 'green',
  autumn: 'copper',
  winter: 'white',
};
/** A broad tree: trunk, forked boughs, clumps of leaves. */
export function tree(
  c: Canvas,
  x: number,
  y: number,
  h: number,
  season: Season,
  seed = 'tree',
  part = 1,
): void {
  const rnd = new Random(seed);
  const bough = (x0: number, y0: number, x1: number, y1: number, w: number) =>
    c.strand(
      [
        [x0, y0],
        [(x0 + x1) / 2 + rnd.range(-2, 2), (y0 + y1) / 2],
        [x1, y1],
      ],
      (t) => w * (1 - t * 0.6),
      'wood',
      2.6,
      { part },
    );
  c.poly(
    [
      [x - h * 0.13, y + 1],
      [x - h * 0.05, y - h * 0.14],
      [x + h * 0.06, y - h * 0.14],
      [x + h * 0.15, y + 1],
    ],
    'wood',
    2.4,
    { part },
  );
  bough(x, y, x + 1, y - h * 0.55, h * 0.14);
  const ends: Point[] = path('-0.34,-0.62 -0.14,-0.84 0.12,-0.9 0.34,-0.66 -0.44,-0.44 0.42,-0.46');
  for (const [a, b] of ends) bough(x, y - h * 0.38, x + a * h, y + b * h, h * 0.06);
  if (season === 'winter') {
    // bare twigs, each with a line of snow
    for (const [a, b] of ends) {
      const [tx, ty] = [x + a * h, y + b * h];
      for (const [dx, dy] of path('-0.1,-0.12 0.02,-0.16 0.12,-0.1')) {
        c.line(
          [
            [tx - a * h * 0.3, ty - b * h * 0.2],
            [tx + dx * h, ty + dy * h],
          ],
          'wood',
          2.4,
          { part },
        );
        c.line(
          [
            [tx - a * h * 0.2, ty - b * h * 0.15 - 1],
            [tx + dx * h * 0.8, ty + dy * h * 0.8 - 1],
          ],
          'white',
          4,
          { part, clip: (px, py) => (px + py) % 3 > 0 },
        );
      }
    }
    return;
  }
  const clumps = Math.round(30 + h * 0.5);
  for (let k = 0; k < clumps; k++) {
    const [a, b] = ends[k % ends.length];
    const px = x + a * h * rnd.range(0.3, 1.2);
    const py = y + b * h * rnd.range(0.78, 1.1);
    const s = Math.min(8, h * 0.12) * rnd.range(0.6, 1.1);
    // Tone falls to the right and downwards. With h 100, a clump 30 left and 80 up gets 3.6, and
    // one 30 right and 50 up gets 2.7.
    c.ellipse(px, py, s * 1.2, s, LEAVES[season], 3.2 - (px - x) / h - (py - y + h * 0.7) / h, {
      part,
      volume: 2,
      edge: -1,
    });
  }
}
export function grass(
  c: Canvas,
  y0: number,
  y1: number,
  count: number,
  r: RampName,
  tone: number,
  seed: string,
): void {
  const rnd = new Random(seed);
  for (let k = 0; k < count; k++) {
    const x = rnd.int(0, c.w);
    const y = rnd.int(y0, y1);
    const h = 2 + ((y - y0) / Math.max(1, y1 - y0)) * 4;
    for (const lean of k % 3 ? [-1, 0, 1] : [0, 1])
      c.line(
        [
          [x + lean, y],
          [x + lean * 2, y - h + Math.abs(lean)],
        ],
        r,
        tone + (lean < 0 ? 0.8 : 0),
      );
  }
}
/** Smoke or mist that drifts up in soft puffs. */
export function smoke(
  c: Canvas,
  x: number,
  y: number,
  rise: number,
  drift: number,
  frame: number,
  r: RampName = 'silver',
  part = 1,
): void {
  for (let k = 0; k < 9; k++) {
    const life = (k + (frame % 8) / 8) / 9;
    const s = life < 0.6 ? 1.2 + life * 4 : 3.6 * (1.6 - life);
    const px = x + life * drift + Math.sin(life * 9 + k) * 1.4;
    // The part number rises with age, from `part` up to `part` + 6, so one plume uses seven of
    // them.
    c.ellipse(px, y - life * rise, s, s * 0.8, r, 2.6 - life * 1.2, {
      part: part + Math.min(6, Math.round(life * 6)),
    });
  }
}
