/*
 * Draws headgear on the canvas passed in, with the ramp r for the main material. A test given to
 * tuck picks pixels by position before the hat itself is painted, then crown, brim, folds and
 * trimmings follow from back to front. The closed hoods also cut an opening for the face out of
 * their shapes, and the same opening serves both tuck and the painting, so the two have to stay in
 * step.
 */
import type { Point } from '../kit/canvas.ts';
import { path } from '../kit/path.ts';
import { PART } from './face.ts';
import { tuck } from './hats.ts';
import { taper as T } from './person.ts';
import { fitted, type Piece } from './piece.ts';

const H = { part: PART.hat };
const FUR = { ...H, volume: 3, edge: -1.2 };

/** What people wear against sun, cold, flour and blows. */
export const WORK_HATS = {
  /** Knotted under the chin. */
  kerchief: fitted((c, r) => {
    const cloth = c.inside(path('18,46 15.4,36 15,22 19,9 28,3 38,3 47,10 50.4,22 50,36 45,47 37,53 27,53'));
    // The opening is kept as a set of pixels in canvas coordinates. The callbacks get local ones,
    // which is why c.ox and c.oy are added before each lookup.
    const face = c.inside(
      path('19.6,40 18.6,28 20,19 25,14.6 33,13.4 40,16 43.6,24 43.6,35 40.6,43 34,48.6 27,50 22.6,47'),
    );
    // Row 52 is the lower limit here, close to the knot under the chin, so that what hangs below
    // it is left out of the test.
    tuck(c, (x, y) => !face.has(x + c.ox, y + c.oy) && y < 52);
    c.form(cloth, r, 3.2, {
      ...H,
      volume: 3,
      edge: -1,
      litEdge: 0.6,
      round: 7,
      // Without this clip the cloth would be painted across the face, since its outline encloses
      // the whole head.
      clip: (x, y) => !face.has(x + c.ox, y + c.oy),
    });
    for (const fold of [
      path('31,12 39,7 46,11'),
      path('41,17 47,22 49,30'),
      path('42,43 47,39'),
    ] as Point[][])
      c.line(fold, r, -1, { shift: true });
    c.strand(path('31,51 24,54 19,59'), T(4, 5, 1.6), r, 3.8, H);
    c.strand(path('32,51 38,55 40,61'), T(4, 5, 1.6), r, 3, H);
    // The knot comes after both loose ends because it has to cover the places where they start, at
    // (31, 51) and (32, 51).
    c.ellipse(31, 51.4, 3, 2.6, r, 4, { ...H, volume: 2, edge: -1 });
  }),
  /** A cap with a frill, as innkeepers and old women have it. */
  coif: fitted((c, r) => {
    tuck(c, (_, y) => y < 14);
    c.blob(path('17,18 14,9 20,1 32,-2 45,1 52,11 50,24 46,27 43,18 33,14'), r, 3.6, {
      ...H,
      volume: 3,
      edge: -1,
    });
    for (const fold of [path('24,12 25,5'), path('33,11 35,3'), path('41,14 46,7')] as Point[][])
      c.line(fold, r, -1, { shift: true });
    // The frill is a row of ellipses along the front hem. Their centres lie at most about 5 apart
    // while an ellipse is 6.2 wide and 5.4 high, so they overlap and leave no gaps. It runs from
    // the right temple to the left, and later ellipses lie over earlier ones.
    for (const [x, y] of path(
      '47.6,27 47,22.6 45,18.4 41,15.4 36.4,13.8 31.4,13.6 26.6,14.6 22,16.6 18.4,19.6',
    ))
      c.ellipse(x, y, 3.1, 2.7, r, 4.4, { ...H, volume: 2, edge: -1.4 });
  }),
  /** White linen around face and throat, a dark veil over it. */
  wimple: fitted((c, r) => {
    const veil = c.inside(path('10,66 12,30 16,11 27,2 38,2 49,10 55,28 57,66'));
    const linen = c.inside(path('14,68 16,50 16,30 19,16 27,9 38,9 45,16 48.4,28 49,48 52,68'));
    const face = c.inside(
      path('19.4,40 18.8,28 20.6,20 26,16.4 34,16 40,18.6 43,26 43,35 40,42 34,46 27,46.6 22,44.6'),
    );
    tuck(c, (x, y) => !face.has(x + c.ox, y + c.oy));
    // Veil and linen share these options, so both leave the same opening for the face.
    const o = { ...H, edge: -1, round: 7, clip: (x: number, y: number) => !face.has(x + c.ox, y + c.oy) };
    c.form(veil, r, 3, { ...o, volume: 2.6, litEdge: 0.8 });
    // The linen is painted over the veil, although the veil is worn outside: its smaller outline
    // leaves the veil visible as a border around it. Swapping the two calls would hide the linen.
    c.form(linen, 'linen', 4.4, { ...o, volume: 1.6 });
    for (const fold of [path('23,50 29,53 38,52 44,47'), path('22,55 30,58 42,56')] as Point[][])
      c.line(fold, 'linen', -1, { shift: true });
    for (const fold of [path('51,18 53,38 53,62')] as Point[][]) c.line(fold, r, -1, { shift: true });
  }),
  straw: fitted((c, r) => {
    tuck(c, (_, y) => y < 14);
    c.blob(path('18,13 20,3 28,-1 38,-1 46,3 48,13 33,16'), r, 3.6, { ...H, volume: 2.8, edge: -1 });
    // The band goes on after the crown and before the brim, whose upper edge then covers the lower
    // part of the band.
    c.blob(path('18,8.6 33,11.6 48,8.6 48.4,13 33,16.4 17.6,13'), 'crimson', 3, {
      ...H,
      volume: 1.5,
      edge: -1,
    });
    c.blob(
      path('-1,19 10,13.6 19,12 33,15.4 47,12 57,13.6 65,18 54,21 41,19.4 33,18.6 23,19.6 11,22'),
      r,
      3.8,
      {
        ...H,
        volume: 2,
        edge: -1.4,
        litEdge: 1,
      },
    );
    c.line(path('6,18.6 18,15.6 33,17.4 48,15.4 60,17.6'), r, -1, { shift: true });
    c.line(path('22,4 33,2.6 44,4'), r, -1, { shift: true });
  }),
  /** A hood of rings. */
  mail: fitted((c, r) => {
    const hood = c.inside(path('12,58 15.4,44 15,26 18,10 27,3.4 38,3.4 47,10 50.6,24 51,42 56,58 34,62'));
    const face = c.inside(
      path('20,42 18.8,28 20.4,19 26,15 34,14.6 40,17.6 43.4,25 43.4,36 40,42.6 33,47 25,46.6'),
    );
    tuck(c, (x, y) => !face.has(x + c.ox, y + c.oy) && y < 56);
    const clip = (x: number, y: number) => !face.has(x + c.ox, y + c.oy);
    c.form(hood, r, 3.2, { ...H, volume: 3, edge: -1, litEdge: 0.8, round: 8, clip });
    // Asking for the part keeps the rings on the hood alone, so it has to be painted before they
    // are.
    const rings = (x: number, y: number) => c.partAt(x, y) === PART.hat;
    // Nineteen rows, 3 apart, run from row 5 to row 59. Odd rows start 2 further right, half the
    // spacing of 4, so the rings interlock like bricks.
    for (let row = 0; row < 19; row++)
      for (let x = 12 + (row % 2) * 2; x < 56; x += 4)
        c.line(
          [
            [x, 5 + row * 3],
            [x + 1, 5 + row * 3],
          ],
          r,
          -1.1,
          { shift: true, clip: rings },
        );
  }),
  /** A foot soldier's iron hat. */
  kettle: fitted((c, r) => {
    tuck(c, (_, y) => y < 15);
    c.blob(path('17,15 18,5 26,-1 36,-1.6 46,4 49,15 33,17'), r, 3, { ...H, volume: 4, edge: -1 });
    // A bright line with a dark one a pixel to its right makes the ridge of the iron. The brim
    // comes later and covers the lower ends of both.
    c.line(path('30,-1 28.6,7 28,14'), r, 5);
    c.line(path('31,-1 29.6,7 29,14'), r, 1.6);
    c.blob(path('9,21 13,15.4 22,12.6 33,12 45,12.6 55,16 58,21.6 46,19.6 33,17.6 20,19'), r, 3.4, {
      ...H,
      volume: 3,
      edge: -1.4,
      litEdge: 1.4,
    });
    for (const [x, y] of path('18,16 26,14.6 35,14.4 44,15.6')) c.set(x, y, 'brass', 4);
    // The chin strap gets the part of the brow instead of the hat, so tests for PART.hat do not
    // find it.
    c.line(path('43.6,21 43,33 40,42 33,48.6'), 'leather', 2.6, { part: PART.brow });
  }),
  /** Ear flaps and a rim of fur, from where the wind never stops. */
  fur: fitted((c, r) => {
    tuck(c, (_, y) => y < 17);
    c.blob(path('19,14 21,4 30,-2 35,-4 41,-1 47,5 49,14 33,15'), 'crimson', 3, {
      ...H,
      volume: 3,
      edge: -1,
    });
    c.line(path('33,-3 30,4 29,11'), 'brass', 4, H);
    c.line(path('36,-3 40,4 41,11'), 'brass', 3, H);
    c.ellipse(46.4, 30, 4.6, 8.4, r, 3, FUR);
    // The tufts get darker towards the right: at x = 18.4 the tone is about 3.8, at x = 48.6 about
    // 2.9. They follow the ear flap because the rightmost ones overlap its top.
    for (const [x, y] of path('48.6,19 46,15.6 40.6,13.2 34.6,12.2 28.6,12.6 23,14.4 18.4,17.6'))
      c.ellipse(x, y, 4.9, 4.5, r, 3.8 - (x - 18) * 0.03, FUR);
  }),
  /** A long cloth wound high. */
  wrap: fitted((c, r) => {
    tuck(c, (_, y) => y < 17);
    c.blob(path('17,19 14,9 17,-1 27,-6 41,-6 51,1 53,12 48,21 40,16 30,14.4 22,16'), r, 3.2, {
      ...H,
      volume: 3.2,
      edge: -1,
    });
    for (const fold of [
      path('17,17 27,11 40,10 49,18'),
      path('15,10 26,4 42,3 52,11'),
      path('17,1 29,-2 42,-2 50,2'),
    ] as Point[][]) {
      // A turn of the cloth is a dark line with a bright one a row above it. The bright one has to
      // come second, or the dark line could cover parts of it where the fold slopes.
      c.line(fold, r, 1.4);
      c.line(
        fold.map(([x, y]): Point => [x, y - 1]),
        r,
        5,
      );
    }
    c.ellipse(28, 8, 4.4, 5.4, r, 3.8, { ...H, volume: 3, edge: -1.4 });
  }),
  /** Pulled down over the ears, with a thick cuff. */
  knitted: fitted((c, r) => {
    tuck(c, (_, y) => y < 18);
    c.blob(path('17,17 16,8 22,0 33,-3 44,0 50,9 49,19 33,16'), r, 3.2, { ...H, volume: 3, edge: -1 });
    // The ribs lean towards x = 33 at the top: the one at 23 starts at 26, the one at 43 starts at
    // 40. Their lower ends at row 12 disappear under the cuff.
    for (const x of [23, 29, 36, 43])
      c.line(
        [
          [x + (33 - x) * 0.3, 1],
          [x, 12],
        ],
        r,
        -1,
        { shift: true },
      );
    c.blob(path('15.6,21.6 16,13.6 24,10.6 34,9.6 44,11.4 50.6,15 50,24 45,21 34,17.4 24,18'), r, 3.8, {
      ...H,
      volume: 2.4,
      edge: -1.2,
      litEdge: 0.8,
    });
    // The cuff has short ribs of its own, which have to come after it.
    for (const [x, y] of path('20,14 25,12.4 30,11.6 35,11.6 40,12.6 45,14.6'))
      c.line(
        [
          [x, y],
          [x - 0.6, y + 5],
        ],
        r,
        -0.9,
        { shift: true },
      );
  }),
} satisfies Record<string, Piece>;
