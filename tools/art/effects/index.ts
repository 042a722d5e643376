/*
 * Paints the effect animations in code and offers them as one painter group. Each painter goes
 * through frames, which calls it once for every frame and joins the pictures into a strip; most of
 * them then place single points with dot. Positions are worked out from the frame alone, with no
 * state carried from one frame to the next. Frame sizes and counts have to agree with the entries
 * for the same keys in the catalogue.
 */
import { Canvas, type Point } from '../kit/canvas.ts';
import { Picture, strip } from '../kit/image.ts';
import { colourAt, RAMP_ID, type RampName, rgbOf } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import type { Painter, PainterGroup } from '../painters.ts';
import { fire } from '../scenes/things.ts';

/**
 * The share t starts at 0 and stays below 1: four frames get 0, 0.25, 0.5 and 0.75. A motion that
 * closes at 1 therefore loops without showing its first frame twice.
 */
const frames = (count: number, draw: (frame: number, t: number) => Picture): Picture =>
  strip(Array.from({ length: count }, (_, f) => draw(f, f / count)));
/**
 * Rounds the place and tone and holds alpha within 0 to 255, so painters may pass fractions and
 * overshooting values.
 */
const dot = (p: Picture, x: number, y: number, r: RampName, tone: number, alpha = 255) =>
  p.set(
    Math.round(x),
    Math.round(y),
    colourAt(RAMP_ID[r], Math.round(tone)),
    Math.max(0, Math.min(255, Math.round(alpha))),
  );
/** A coin turning on its edge. */
const coin = () =>
  frames(4, (f) => {
    const c = new Canvas(8, 8);
    // Half the coin's width in each frame: full face, turned, on edge, turned. Frames 1 and 3 are
    // equally wide, and only the shifted mark tells them apart.
    const half = [3.6, 2.4, 0.9, 2.4][f];
    c.ellipse(4, 4, half, 3.7, 'brass', 4, { edge: -1.4, litEdge: 0.8 });
    if (half > 2) c.rect(f === 3 ? 3.4 : 3, 2.6, half > 3 ? 2 : 1, 3, 'brass', 2.6);
    c.set(half > 2 ? 2 + (f % 2) : 4, 2, 'brass', 6);
    return c.render();
  });
const forgeFire = () =>
  frames(3, (f) => {
    const c = new Canvas(24, 24);
    fire(c, 12, 22, 10, 21, f, 3);
    return c.render();
  });
/** Scale that jumps off the hot iron between two blows. The page shows it 26 dots wide on the stage. */
const spark = () =>
  frames(4, (_, t) => {
    const p = new Picture(26, 26);
    for (const [k, [x, y]] of path('2,12 6,11 9,12 13,12 17,12').entries()) {
      // Each spark starts 0.4 of a life after the one before, so they don't jump together. At t
      // 0.75 the spark with k 2 has reached 0.55.
      const life = (t + k * 0.4) % 1;
      const lean = (k % 2 ? 1 : -1) * life * 2.4;
      dot(p, x + lean, y - life * (5 + ((k * 3) % 5)), 'flame', 6 - life * 3);
    }
    // Enlarges 26 dots to 128 by taking the nearest one without blending, which keeps hard edges.
    // The factor isn't whole, so a dot becomes 4 or 5 pixels wide: x 0 to 4 read dot 0, and x 5
    // reads dot 1.
    const out = new Picture(128, 128);
    for (let y = 0; y < 128; y++)
      for (let x = 0; x < 128; x++) {
        const [r, g, b, a] = p.get(Math.floor((x * 26) / 128), Math.floor((y * 26) / 128));
        if (a) out.set(x, y, [r, g, b], a);
      }
    return out;
  });

/** Light breaks out of the blade and is gone within half a second. */
const revealBurst = () =>
  frames(8, (f, t) => {
    const p = new Picture(64, 64);
    // The reach grows to 32, half the picture, and then shrinks, while the hollow opens from frame
    // 3 on. By the last frame only a thin band between 25 and 26 is left.
    const reach = [12, 22, 29, 32, 32, 31, 29, 26][f];
    const hollow = [0, 0, 0, 9, 15, 20, 24, 25][f];
    for (let y = 0; y < 64; y++) {
      for (let x = 0; x < 64; x++) {
        const d = Math.hypot(x - 31.5, y - 31.5);
        // Turns the angle into sixteenths of a circle. The added 16.25 keeps the value between
        // 8.25 and 24.25, so that the remainder and the floor below never meet a negative number.
        const a = (Math.atan2(y - 31.5, x - 31.5) / (Math.PI * 2)) * 16 + 16.25;
        // eight long rays and eight short ones, each a spindle
        const ray = 1 - Math.abs((a % 1) - 0.5) * 2;
        const long = Math.floor(a) % 2 ? reach : reach * 0.66;
        // The limit rises with the distance, which makes a ray narrow to a tip: at its far end ray
        // must exceed 0.94.
        const width = ray - 0.28 - (d / long) * 0.66;
        if (d < hollow || d > long) continue;
        const core = d < reach * 0.3 && f < 4;
        if (!core && width < 0) continue;
        const heat = core ? 6 : 3.4 + width * 4 - t * 1.6;
        dot(p, x, y, 'holy', Math.max(2.6, heat), 255 * (1 - t * 0.5));
      }
    }
    // Made anew from the same word in each frame. The sparks read as flying outward only if every
    // frame draws the same angles, so the order of the draws matters.
    const rnd = new Random('burst');
    for (let k = 0; k < 22; k++) {
      const a = rnd.range(0, Math.PI * 2);
      const d = rnd.range(0.5, 1) * (6 + f * 4.4);
      const [x, y] = [31.5 + Math.cos(a) * d, 31.5 + Math.sin(a) * d];
      dot(p, x, y, 'holy', 5 - t * 2, 255 * (1 - t * 0.6));
      if (k % 3 === 0 && f < 6)
        for (const [dx, dy] of path('1,0 -1,0 0,1 0,-1')) dot(p, x + dx, y + dy, 'holy', 3.4, 200 * (1 - t));
    }
    return p;
  });

/** Points of light that rise, turn and go out. */
const motes = () =>
  frames(20, (_, t) => {
    const p = new Picture(32, 32);
    const rnd = new Random('motes');
    for (let k = 0; k < 11; k++) {
      // Each mote runs one whole life per loop from its own starting point. It jumps from the top
      // back to the bottom when life wraps, but alpha is 0 at both ends, which hides the jump.
      const life = (t + rnd.next()) % 1;
      const x = rnd.range(4, 28) + Math.sin(life * Math.PI * 2 + k) * 2.6;
      const y = 31 - life * 30;
      const alpha = 255 * Math.sin(life * Math.PI);
      const big = k % 3 === 0;
      const r: RampName = k % 4 === 1 ? 'ice' : 'holy';
      dot(p, x, y, r, big ? 5 : 4, alpha);
      if (big) for (const [dx, dy] of path('1,0 -1,0 0,1 0,-1')) dot(p, x + dx, y + dy, r, 3, alpha * 0.7);
    }
    return p;
  });

/**
 * Nine marks for each sign, read in rows of three; a 1 sets a dot and a 0 leaves it empty.
 */
const SIGNS = [
  '101010101',
  '010101111',
  '111010010',
  '100111001',
  '011110011',
  '010111010',
  '110011110',
  '001111100',
];
/** A ring of signs turns once in four seconds; one after the other lights up. */
const runes = () =>
  frames(48, (f, t) => {
    const p = new Picture(64, 64);
    for (let a = 0; a < 360; a++) {
      const v = (a / 180) * Math.PI;
      if (a % 3) dot(p, 31.5 + Math.cos(v) * 29, 31.5 + Math.sin(v) * 29, 'teal', 3, 150);
      if (a % 2) dot(p, 31.5 + Math.cos(v) * 19, 31.5 + Math.sin(v) * 19, 'teal', 2.4, 130);
    }
    for (let k = 0; k < 12; k++) {
      const a = (k / 12 + t / 12) * Math.PI * 2;
      // Sign k is brightest at frame 4k and fades over 2.4 places to either side. For k 3 at frame
      // 12 the remainder is 6, which gives a glow of 1. The 18 keeps the remainder positive and
      // centres it on 6.
      const glow = Math.max(0, 1 - Math.abs(((f / 4 - k + 18) % 12) - 6) / 2.4);
      const [x, y] = [31.5 + Math.cos(a) * 24, 31.5 + Math.sin(a) * 24];
      // Steps of 5 through the eight signs keep neighbours different: 0, 5, 2, 7 and so on.
      [...SIGNS[(k * 5) % 8]].forEach((bit, i) => {
        if (bit === '1')
          dot(p, x - 1 + (i % 3), y - 1 + Math.floor(i / 3), 'ice', 3 + glow * 3, 170 + glow * 85);
      });
    }
    for (let k = 0; k < 3; k++) {
      // Three points run against the signs. Each moves a third of a turn per loop and ends where
      // its neighbour began, so the loop closes.
      const a = (k / 3 - t / 3) * Math.PI * 2;
      const tip: Point = [31.5 + Math.cos(a) * 17, 31.5 + Math.sin(a) * 17];
      dot(p, ...tip, 'white', 6, 220);
    }
    return p;
  });

/** Three seals spring one after the other, then light stands in the way. */
const unlock = () =>
  frames(6, (f, t) => {
    const p = new Picture(64, 96);
    // The column of light is 3 dots to each side in frame 4 and 6 in frame 5. Its alpha starts
    // above 255 in frame 4 and relies on the limit in dot.
    if (f > 3)
      for (let y = 0; y < 96; y++)
        for (let x = -(f - 3) * 3; x <= (f - 3) * 3; x++)
          dot(p, 32 + x, y, 'holy', Math.abs(x) < (f - 3) * 2 ? 6 : 4, 255 * (1.7 - t));
    for (const [k, cy] of [22, 48, 74].entries()) {
      // Each seal breaks 1.4 frames after the one above, so they are first seen broken in frames
      // 1, 2 and 3. From 3 on, a seal is no longer drawn.
      const gone = f - k * 1.4;
      for (let y = -22; y <= 22; y++) {
        for (let x = -22; x <= 22; x++) {
          const d = Math.hypot(x, y);
          if (gone <= 0) {
            // whole: a disc with a sword on it
            const sign = (x === 0 && Math.abs(y) < 6) || (y === 2 && Math.abs(x) < 4);
            if (d < 9.4) dot(p, 32 + x, cy + y, sign ? 'white' : 'teal', sign ? 6 : d > 7.6 ? 5 : 2);
          } else if (gone < 3) {
            // broken: a ring flies apart in four pieces
            const r = 9 + gone * 4;
            // Dots near the diagonals are left out, which splits the ring into four arcs, and the
            // gaps widen as gone grows.
            if (Math.abs(d - r) < 1.4 && Math.abs(Math.abs(x) - Math.abs(y)) > gone * 3)
              dot(p, 32 + x, cy + y, 'ice', 6 - gone, 255 * (1 - gone / 3.2));
          }
        }
      }
    }
    return p;
  });
/** The sword takes its place: a ring closes round it. */
const enshrine = () =>
  frames(4, (f, t) => {
    const p = new Picture(48, 48);
    // The ring closes through radii of 22, 17, 12 and 7.
    const r = 22 - f * 5;
    for (let a = 0; a < 200; a++) {
      const v = (a / 200) * Math.PI * 2;
      dot(p, 23.5 + Math.cos(v) * r, 23.5 + Math.sin(v) * r, 'holy', 3, 255);
      dot(p, 23.5 + Math.cos(v) * (r - 1), 23.5 + Math.sin(v) * (r - 1), 'holy', 4, 255 * (1 - t * 0.4));
    }
    for (let k = 0; k < 8; k++) {
      const v = (k / 8) * Math.PI * 2 + f * 0.3;
      // The rays outside the ring shorten with it, from four dots in the first frame to one in the
      // last.
      for (let d = r + 1; d < r + 5 - f; d++)
        p.set(Math.round(23.5 + Math.cos(v) * d), Math.round(23.5 + Math.sin(v) * d), rgbOf('b5'), 230);
    }
    return p;
  });

/**
 * The keys are those of the catalogue, with .sheet included.
 */
const painters: Record<string, Painter> = {
  'icons/coin.sheet': coin,
  'fx/forge_fire.sheet': forgeFire,
  'fx/spark.sheet': spark,
  'fx/reveal_burst.sheet': revealBurst,
  'fx/motes.sheet': motes,
  'fx/runes.sheet': runes,
  'fx/museum_unlock.sheet': unlock,
  'fx/museum_enshrine.sheet': enshrine,
};
export const EFFECTS: PainterGroup = { source: 'effects/index.ts', painters };
