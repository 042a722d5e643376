/*
 * Draws garments for the upper body on the canvas passed in, with the ramp r for the main cloth. A
 * call to shoulders lays the base, in linen where another cloth goes over it, and the later shapes
 * are painted on top, so the order of the calls decides what covers what.
 */
import type { Point } from '../kit/canvas.ts';
import { path } from '../kit/path.ts';
import { shoulders } from './clothes.ts';
import { PART } from './face.ts';
import { fitted, type Piece } from './piece.ts';

const B = { part: PART.body };

/** What is worn at work and on the road. */
export const WORK_CLOTHES = {
  /** Padded and stitched in lozenges, with a high collar. */
  quilted: fitted((c, r) => {
    shoulders(c, r, 49, 26, 3.2);
    // The two slants of one step cross at (x + 8, 58), and steps 8 apart close the lozenges
    // between them. The run from x = -32 to 64 overshoots on both sides, and the clip keeps the
    // stitches on pixels marked as body.
    for (let k = -4; k < 9; k++) {
      const x = k * 8;
      c.line(
        [
          [x, 50],
          [x + 16, 66],
        ],
        r,
        -1,
        { shift: true, clip: (a, b) => c.partAt(a, b) === PART.body },
      );
      c.line(
        [
          [x + 16, 50],
          [x, 66],
        ],
        r,
        -1,
        { shift: true, clip: (a, b) => c.partAt(a, b) === PART.body },
      );
    }
    c.blob(path('24,45 22.6,52 32,56.4 46,52 46,43 40,49 30,50'), r, 3.8, {
      ...B,
      volume: 2.4,
      edge: -1.4,
      litEdge: 0.8,
    });
    c.line(path('33,56 33,66'), 'leather', 2, B);
    for (const y of [58, 62]) c.set(34, y, 'brass', 5, PART.body);
  }, false),
  /** Crossed over the breast. */
  shawl: fitted((c, r) => {
    shoulders(c, 'linen', 49, 24, 3.2);
    c.blob(path('44,46 52,51 61,62 58,80 30,80 31,62 38,54'), r, 3, { ...B, volume: 2.4, edge: -1 });
    c.blob(path('23,48 14,52 5,62 6,80 40,80 44,68 33,58'), r, 3.8, {
      ...B,
      volume: 2.4,
      edge: -1.2,
      litEdge: 0.8,
    });
    for (const fold of [path('20,53 14,66'), path('26,56 28,66'), path('49,54 52,66')] as Point[][])
      c.line(fold, r, -1, { shift: true });
    c.line(path('24,50 34,60 42,68'), r, 5.4);
  }, false),
  /** Laced over a blouse. */
  bodice: fitted((c, r, h) => {
    shoulders(c, 'linen', 49, 25, 3.8);
    // The tone depends on the row: 2.4 above row 51, 3.6 from there down. The skin goes in before
    // the linen edging and the bodice, which then cover its border.
    c.poly(path('25,48 31,57 40,56 45,46 38,44 30,45'), h.skin, (_, y) => (y < 51 ? 2.4 : 3.6), {
      part: PART.neck,
    });
    c.line(path('24,49 31,58 40,57 46,47'), 'linen', 5, B);
    c.poly(path('17,57 24,55 30,61 41,60 46,53 52,55 50,80 18,80'), r, 3.2, { ...B, volume: 1.4, edge: -1 });
    for (const [a, b] of [path('32,62 38,65'), path('38,62 32,65')] as Point[][])
      c.line([a, b], 'linen', 5, B);
    for (const fold of [path('12,54 8,64'), path('55,54 58,64')] as Point[][])
      c.line(fold, 'linen', -1, { shift: true });
  }, false),
} satisfies Record<string, Piece>;
