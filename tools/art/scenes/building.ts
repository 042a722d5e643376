/*
 * Paints the parts of buildings pixel by pixel: walls, floors, arches, openings, timbers and
 * nails. The wall and floor painters choose a material and a tone for each pixel and then give
 * `litAt` a point in the middle of the board or stone, so that a piece takes its light as a whole.
 * Random variation comes from a generator or a seed that the caller supplies, which makes a wall
 * repeatable as long as the draws keep their order. Shapes with slanted or round outlines go
 * through a mask from `inside`, whose bounds include the canvas origin.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import { EMISSIVE } from '../kit/light.ts';
import type { RampName } from '../kit/palette.ts';
import { Random } from '../kit/random.ts';

/** Upright boards with gaps, grain and knots. */
export function boards(
  c: Canvas,
  x0: number,
  y0: number,
  w: number,
  h: number,
  r: RampName,
  base: number,
  rnd: Random,
  width = 8,
  inside: (x: number, y: number) => boolean = () => true,
): void {
  // The step is at the end of the body and equals the board's width, so `width` must be more than
  // 1 or a board of 0 would stop the loop from advancing. The last board is cut to what is left.
  for (let x = x0; x < x0 + w; ) {
    const board = Math.min(x0 + w - x, width + rnd.int(-1, 1));
    const tone = base + rnd.range(-0.35, 0.35);
    // The inner `max` keeps the range valid for a narrow last board. With 1 or 2 columns the grain
    // falls outside the board and is not drawn.
    const grain = rnd.int(2, Math.max(2, board - 2));
    const from = y0 + rnd.range(0, 0.6) * h;
    const to = from + rnd.range(0.15, 0.4) * h;
    const knot = rnd.int(y0, y0 + h);
    for (let y = y0; y < y0 + h; y++) {
      for (let k = 0; k < board; k++) {
        // Skips only the painting. The draws for the board are done by now, so a mask doesn't
        // change the layout.
        if (!inside(x + k, y)) continue;
        let t = tone + (k === 0 ? 0.7 : k === board - 1 ? -1.6 : 0);
        if (k === grain && y > from && y < to) t -= 0.8;
        // Halving the height makes the knot twice as tall as it is wide, stretched along the
        // board.
        if (Math.hypot(k - board / 2, (y - knot) / 2) < 1.2) t -= 1;
        c.set(x + k, y, r, t);
        const length = 44;
        // Long boards take their light in pieces of 44 pixels, counted from the knot, so
        // neighbours change at different heights. With the knot at 100, y 90 is in piece -1 and
        // lit at 78, y 110 in piece 0 and lit at 122.
        const piece = Math.floor((y - knot) / length);
        c.litAt(x + k, y, x + board / 2, knot + (piece + 0.5) * length);
      }
    }
    x += board;
  }
}

/** Courses of stone with light upper and dark lower edges. */
export function masonry(
  c: Canvas,
  x0: number,
  y0: number,
  w: number,
  h: number,
  r: RampName,
  base: number,
  rnd: Random,
  o: { size?: number; inside?: (x: number, y: number) => boolean; warm?: number; part?: number } = {},
): void {
  const size = o.size ?? 7;
  for (let y = y0; y < y0 + h; y += size) {
    // Each course starts up to 9 pixels outside the wall, so the upright joints are staggered.
    // What sticks out is clipped below.
    for (let x = x0 - rnd.int(0, 9); x < x0 + w; ) {
      const stone = rnd.int(size + 2, size * 2 + 2);
      const tone = base + rnd.range(-0.5, 0.5);
      // The number is drawn whatever `warm` is, so changing the share of warm stones leaves the
      // layout alone.
      const warm = rnd.next() < (o.warm ?? 0.1);
      for (let b = 0; b < size; b++) {
        for (let a = 0; a < stone; a++) {
          const px = x + a;
          const py = y + b;
          if (px < x0 || px >= x0 + w || py >= y0 + h || (o.inside && !o.inside(px, py))) continue;
          // The last column and row of each stone are its mortar. At size 7 row 0 is light, row 5
          // dark and row 6 mortar.
          const gap = a === stone - 1 || b === size - 1;
          // Corners take the tone of the mortar, which makes the stones look rounded.
          const corner = (a === 0 || a === stone - 2) && (b === 0 || b === size - 2);
          const t = tone + (b === 0 || a === 0 ? 0.7 : b === size - 2 ? -0.5 : 0);
          c.set(px, py, warm ? 'wood' : r, gap || corner ? base - 1.6 : t, o.part);
          c.litAt(px, py, x + stone / 2, y + size / 2);
        }
      }
      x += stone;
    }
  }
}

/** Boards or flagstones that run towards a point behind the back wall. */
export function floor(
  c: Canvas,
  top: number,
  r: RampName,
  base: number,
  seed: string,
  o: { plank?: number; stone?: boolean; centre?: number } = {},
): void {
  const rnd = new Random(seed);
  const tones = Array.from({ length: 400 }, () => rnd.range(-0.35, 0.35));
  const cuts = Array.from({ length: 400 }, () => rnd.next());
  const plank = o.plank ?? 13;
  const centre = o.centre ?? 160;
  for (let y = top; y < c.h; y++) {
    // 1 at the top edge and 2 after 73 rows. Dividing by it spreads the planks apart towards the
    // viewer.
    const depth = (y - top + 73) / 73;
    const v = (1 - 1 / depth) * 7;
    for (let x = 0; x < c.w; x++) {
      // The added 100 keeps the plank number positive left of the centre, as it is an index into
      // `cuts`. The half puts plank 100 astride the centre: x = `centre` gives u 100.5.
      const u = (x - centre) / depth / plank + 100.5;
      const k = Math.floor(u);
      const f = u - k;
      // Each plank shifts its ends by its own cut, while flagstones share straight rows.
      const row = Math.floor(o.stone ? v * 2.2 : v + cuts[k] * 3);
      const start = (o.stone ? v * 2.2 : v + cuts[k] * 3) - row;
      let t = base + tones[(k * 7 + row * 13) % 400];
      if (f < 0.07 || start < 0.045) t -= 1.3;
      else if (f < 0.16 || start < 0.09) t += 0.5;
      c.set(x, y, r, t);
      // The middle of plank `k` in this row, the reverse of the sum for `u`.
      c.litAt(x, y, centre + (k - 100) * plank * depth, y);
    }
  }
}

/**
 * Moves the tone of what is already there and leaves the material: negative darkens, positive
 * lightens. The mask counts from the canvas origin and `shift` does not, hence the subtraction.
 */
export function shade(c: Canvas, pts: readonly Point[], by: number): void {
  const m = c.inside(pts);
  for (let y = m.y0; y <= m.y1; y++) {
    for (let x = m.x0; x <= m.x1; x++) if (m.has(x, y)) c.shift(x - c.ox, y - c.oy, by);
  }
}

/** The outline of a door or window with a round top. */
export function archPoints(
  left: number,
  right: number,
  top: number,
  bottom: number,
  rise = (right - left) / 2,
): Point[] {
  const middle = (left + right) / 2;
  const half = (right - left) / 2;
  const pts: Point[] = [[left, bottom]];
  // Seventeen points from the left side over the top to the right. For 82, 112, 104 the rise is
  // 15, and the curve passes (82, 119), (97, 104) and (112, 119). A smaller `rise` gives a flatter
  // arch.
  for (let i = 0; i <= 16; i++) {
    const a = Math.PI * (1 - i / 16);
    pts.push([middle + Math.cos(a) * half, top + rise - Math.sin(a) * rise]);
  }
  pts.push([right, bottom]);
  return pts;
}

/** A round-topped opening in a stone frame; `fill` paints what can be seen through it. */
export function opening(
  c: Canvas,
  left: number,
  right: number,
  top: number,
  bottom: number,
  frame: RampName,
  fill: (x: number, y: number) => readonly [RampName, number],
  width = 4,
  part?: number,
): void {
  // The frame is painted as a full shape and the view then covers its middle. Both end at the same
  // bottom, so there is no frame below.
  c.poly(archPoints(left - width, right + width, top - width, bottom), frame, 3.8, {
    edge: -1.4,
    litEdge: 1,
    part,
  });
  const m = c.inside(archPoints(left, right, top, bottom));
  for (let y = m.y0; y <= m.y1; y++) {
    for (let x = m.x0; x <= m.x1; x++) {
      if (!m.has(x, y)) continue;
      const [ramp, tone] = fill(x - c.ox, y - c.oy);
      // `fill` and `set` both work without the origin, so it is taken off the mask's coordinates
      // for both.
      c.set(x - c.ox, y - c.oy, ramp, tone, EMISSIVE);
    }
  }
}

/** A timber with a lit upper edge. */
export const beam = (
  c: Canvas,
  x: number,
  y: number,
  w: number,
  h: number,
  r: RampName = 'wood',
  tone = 3,
): void => c.rect(x, y, w, h, r, tone, { litEdge: 1.1, edge: -1.4 });

/**
 * Heads of 2 by 2 pixels, bright at the upper left and dark at the lower right. `step` must be
 * positive, or the loop would not end.
 */
export function nails(c: Canvas, x0: number, x1: number, y: number, step: number): void {
  for (let x = x0; x < x1; x += step) {
    c.set(x, y, 'brass', 5);
    c.set(x + 1, y, 'brass', 3);
    c.set(x, y + 1, 'brass', 3);
    c.set(x + 1, y + 1, 'brass', 1);
  }
}
