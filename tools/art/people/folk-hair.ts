/*
 * Paints heads of hair at fixed coordinates made for one head; `fitted` then shifts the whole
 * drawing to the head at hand, without stretching it. Later calls cover earlier ones, so most
 * pieces put down a low-toned mass first and lay strands or curls on top. The part tag matters as
 * much as the colour, because the shadows in `personCanvas` and the erasing in `tuck` go by it.
 */
import type { Point } from '../kit/canvas.ts';
import { path } from '../kit/path.ts';
import { PART } from './face.ts';
import { hairOf, ring, taper as T } from './person.ts';
import { fitted, type Piece } from './piece.ts';

/**
 * Runs from the far temple over the top to the near side, then back along the hairline, so the
 * forehead stays bare. Gaps between the strands laid on it show dark hair instead of skin.
 */
const CAP = path(
  '18.6,21 18.4,11 25,4.6 37,4.2 46.4,11 48.6,23 46.4,32 43.6,26 42.8,18 36,12.6 27,12.4 21.6,15.6',
);
/**
 * Where a piece needs another value, spread this first: in `{ ...LOCK, volume: 3.4 }` the later
 * key wins.
 */
const LOCK = { part: PART.hair, volume: 2.6, edge: -1.3 };

/** Hair that is in nobody's way at work, and hair that cannot be tamed. */
export const FOLK_HAIR = {
  /** Drawn back tightly into a knot at the nape. */
  knot: fitted((c, r) => {
    const s = hairOf(c, r, 3, ring(10, 1.4));
    // The knot comes before the cap, which overlaps its inner edge and so puts it behind the head.
    c.ellipse(51, 33, 5.6, 6, r, 3, { ...LOCK, volume: 3.4 });
    c.line(path('48,31 52,29.6 55,32'), r, 4.6);
    c.blob(CAP, r, 2.6, { part: PART.hair, volume: 2, edge: -1 });
    // From here the lift falls from 0.4 to -0.4 towards the nape, taking the base tone from 3.4
    // down to 2.6.
    s(path('22,15 27,7.6 38,7 47,17'), T(3.4, 4.4, 2), 0.4);
    s(path('27,12.4 34,9 42,12 47.4,23'), T(3.4, 4.4, 2), 0.2);
    s(path('35,12.4 41,14 45,20 47,29'), T(3.4, 4, 2), -0.1);
    s(path('43,21 45.4,26 48.4,32'), T(3, 3.4, 2), -0.4);
  }),
  /** One braid laid around the head. */
  wreath: fitted((c, r) => {
    const s = hairOf(c, r, 3.2, () => 0);
    c.blob(CAP, r, 2.4, { part: PART.hair, volume: 1.6, edge: -1 });
    // The next four strands start together at the parting near 30,8: two fall to the near side,
    // then two to the far side with more lift.
    s(path('30,8 39,12 43.6,19 45.4,31'), T(6, 7, 1));
    s(path('30,9 36,13.6 41,17.4 43.4,23'), T(6, 6, 0.8), 0.2);
    s(path('30,8 23,11 18.4,19 18.6,29'), T(6, 6, 1), 0.5);
    s(path('30,9 26.6,13.6 22.6,17 19.6,22'), T(6, 6, 0.8), 0.7);
    s(path('46,22 48,32 46,41'), T(4, 3, 0.8), -0.4);
    const braid = path('50,25 49.6,18 46.6,11.4 41,6.4 34,4.4 27,5 21,8.6 17,14.6 16,21');
    // The width is constant, as a taper would thin the braid out. It has to follow the strands, or
    // they would run across it.
    c.strand(braid, () => 7.4, r, 3.8, { part: PART.hair, round: 1.8, edge: -1.4 });
    // where one strand goes under the next
    for (const [x, y] of path('49.6,21 48,15.4 44.4,10 39.4,6.6 34,5.4 28.6,5.8 23.4,8 19.4,12 17,17'))
      c.line(
        [
          [x - 2, y - 3],
          [x + 0.4, y],
          [x + 0.6, y + 3],
        ],
        r,
        1,
        { clip: (a, b) => c.partAt(a, b) === PART.hair },
      );
  }),
  /** A cloud of tight curls; the larger part of it is `FOLK_BACK_HAIR.cloud`. */
  cloud: fitted((c, r) => {
    // Tone drops by 0.03 per pixel to the right: 3.69 at x 15, 2.7 at x 48.
    for (const [x, y] of path(
      '48,32 49,26 47.6,20 37,4 28,4 44.6,14.6 42,8 21,8 40,11.6 18,13.6 34.6,10 29,9.8 23.8,12 16,30 15,25.4 16.4,20.6 19.8,16.6',
    ))
      c.ellipse(x, y, 4.7, 4.3, r, 3.6 - (x - 18) * 0.03, LOCK);
  }),
  /** Thick ropes of hair, held by a band. */
  ropes: fitted((c, r) => {
    // Not `hairOf`, which fixes `round` at 1.1. The width ends at 3.4, so a rope stops blunt
    // instead of in a point.
    const rope = (points: Point[], lift = 0) =>
      c.strand(points, T(4.6, 4.8, 3.4), r, 3.2 + lift, { part: PART.hair, round: 1.5, edge: -1.6 });
    c.blob(CAP, r, 2, { part: PART.hair, volume: 1.6 });
    rope(path('40,7 50,13 54,28 53,46'), -0.4);
    rope(path('38,6 47,13 49.6,28 48.6,50'), -0.2);
    rope(path('36,6 43.6,12 45.6,24 45.4,42'));
    rope(path('30,5 20,8 15.6,18 14.6,34'), 0.3);
    // These pairs are not points but two x values, for the lower end and the bend. 23,20 gives
    // 21,15.6 then 19.4,9.6 then 25,4.6.
    for (const [x0, x1] of path('23,20 28,24.6 33,30 38,36'))
      rope(
        [
          [x0 - 2, 15.6],
          [x1 - 0.6, 9.6],
          [x1 + 5, 4.6],
        ],
        0.3,
      );
  }),
  /** Shaved above the ear, the rest thrown over to the other side. */
  shaved: fitted((c, r) => {
    const s = hairOf(c, r, 3.2, ring(11, 1.5));
    // No strand runs down this side, which leaves it flat and dark at tone 1.8.
    c.blob(path('34,10 43,8 48,15 48,26 46,32 43.6,27 42.8,19'), r, 1.8, { part: PART.hair, edge: -1 });
    c.blob(path('18,20 18,9 26,3 38,3 44.6,9 40,13 28,14'), r, 2.4, { part: PART.hair, volume: 1.5 });
    s(path('44,10 36,3 24,3 15.6,12 13.6,27 15.6,40'), T(6, 8, 1), 0.2);
    s(path('43,10 33,6 23,9 18,18 17,33'), T(6, 7, 0.8), 0.5);
    s(path('43.6,11 35,9 27,13 21.6,22'), T(5, 6, 0.8), 0.4);
  }),
  /** Ringlets down to the shoulders. */
  ringlets: fitted((c, r) => {
    const s = hairOf(c, r, 3.2, ring(12, 1.4));
    c.blob(CAP, r, 2.4, { part: PART.hair, volume: 1.4 });
    for (let i = 0; i < 8; i++) {
      // Makes the column sway: its x goes 49.4, 51.8, 49.4. The far side subtracts `turn` and so
      // mirrors it: 16, 13.6, 16.
      const turn = i % 2 ? 1.8 : -0.6;
      c.ellipse(50 + turn, 18 + i * 4.2, 4.8 - i * 0.14, 3.7, r, 2.8, LOCK);
      c.ellipse(46 + turn, 22 + i * 4, 4, 3.4, r, 3.3, LOCK);
      if (i < 7) c.ellipse(15.4 - turn, 17 + i * 4.2, 4.2 - i * 0.1, 3.5, r, 3.9, LOCK);
    }
    // Comes after the ringlets so that the strands cover their upper ends.
    s(path('29,6 38,7.6 45,14 47,24'), T(6, 6.6, 2), 0.1);
    s(path('29,6 21,9 17.4,17 16.6,26'), T(6, 6, 2), 0.6);
    s(path('29,7 34,11.6 40,16 43,22'), T(5, 5, 0.8), 0.3);
    s(path('28.6,7 24.6,12 20.6,18'), T(5, 5, 0.8), 0.6);
  }),
  /** Thin with age; half of it has come loose. */
  wisps: fitted((c, r) => {
    const s = hairOf(c, r, 3.4, ring(11, 1));
    c.blob(CAP, r, 2.8, { part: PART.hair, volume: 1.8 });
    s(path('29,7.6 37,8 44,14 46,25'), T(4, 5, 1.4), 0.2);
    s(path('29,9 35,13 40,16.4 43.4,22'), T(6, 6, 0.8), 0.3);
    s(path('29,9 26,13 22.4,16 19.8,21'), T(6, 6, 0.8), 0.6);
    s(path('29,7.6 21.6,10 18,18 18.4,27'), T(4, 4.4, 1), 0.6);
    s(path('45,22 49.4,32 47.6,45'), T(4, 3, 0.8), -0.2);
    // This strand and the next hang outside the outline of the cap, thin enough to look loose.
    s(path('46,26 52,35 53,43'), T(3, 2, 0.8), 0.2);
    s(path('18.4,22 15,32 16.4,42'), T(3, 2.4, 0.8), 0.4);
  }),
  /** Shaved but for a tail on the crown. */
  topknot: fitted((c, r) => {
    const s = hairOf(c, r, 3, ring(4, 1.2));
    c.blob(path('23.4,15 25,8 32,5 41,7 45.4,14 40,12.4 33,11.6 27,13'), r, 2.6, {
      part: PART.hair,
      volume: 2,
      edge: -1,
    });
    s(path('36,7 41,-1 50,-2 57,7 58,19'), T(5, 7, 1), 0.2);
    s(path('36,7 43,1 51,5 54,15'), T(4, 4, 1), -0.3);
    // Last, to hide the root of the tail at 36,7. Being tagged as hair, the tie is erased with it
    // under a hat.
    c.ellipse(36.4, 5, 3.4, 2.4, 'crimson', 3.6, { part: PART.hair, volume: 2, edge: -1 });
  }),
  /** A ring of hair around a bare crown. */
  tonsure: fitted((c, r) => {
    // There is no cap underneath, so the crown keeps its skin.
    for (const [x, y] of path(
      '46.6,33 47.8,28.6 47,24 44,20.8 40,19 35.4,18 30.4,17.8 25.6,18.4 21.4,20 18.4,23',
    ))
      c.ellipse(x, y, 3.4, 3.1, r, 3.6 - (x - 18) * 0.03, { ...LOCK, edge: -1 });
  }),
} satisfies Record<string, Piece>;

export const FOLK_BACK_HAIR = {
  cloud: fitted((c, r) => {
    // `personCanvas` has `backHair` in none of its shadow lists, so this mass casts no shadow;
    // tagged as `hair` it would.
    c.blob(path('9,30 8,14 17,0 33,-6 49,0 58,14 57,32 48,42 20,42'), r, 2, {
      part: PART.backHair,
      volume: 1.6,
    });
    for (const [x, y] of path(
      '50,38 54.6,32 56.4,25 56,17.6 53,11 48.4,5 42,0 35,-2.4 27,-1.4 20,2 14.4,7.4 11,14 9.8,21 10.8,28 14.4,34',
    ))
      c.ellipse(x, y, 5, 4.7, r, 3.3 - (x - 10) * 0.025, { ...LOCK, part: PART.backHair });
  }),
} satisfies Record<string, Piece>;
