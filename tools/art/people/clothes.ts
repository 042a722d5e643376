/*
 * Draws the garments a figure can wear, each as a stack of shapes in which later calls land on top
 * of earlier ones. An outfit starts with the shared torso from shoulders, then adds collars,
 * straps, folds and metalwork at fixed coordinates arranged around x 33. Painters run through
 * fitted and receive a canvas, a colour ramp and a third argument whose skin ramp colours bare
 * areas. Part numbers come from the face module, so clothes and head share one set of layers.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { PART } from './face.ts';
import { fitted, type Piece } from './piece.ts';

const B = { part: PART.body };
/**
 * Width is half the hem, measured from x 33: the default 29 spans 4 to 62 at y 90. The slope
 * points are fractions of it, so a narrower figure keeps its shape. Top moves the neck and slopes
 * only; the hem stays at 90.
 */
export const shoulders = (c: Canvas, r: RampName, top = 49, width = 29, base = 3): void =>
  c.blob(
    [
      [33, top - 1],
      [33 - width * 0.62, top + 4],
      [33 - width * 0.95, top + 10],
      [33 - width, 90],
      [33 + width, 90],
      [33 + width * 0.95, top + 9],
      [33 + width * 0.65, top + 3],
    ],
    r,
    base,
    { ...B, volume: 3, round: 9 },
  );
/**
 * x and y name the upper left of a two by two block. Tones fall from 5 to 1 toward the lower
 * right, so it reads as lit from the upper left.
 */
export const rivet = (c: Canvas, x: number, y: number, r: RampName = 'brass'): void => {
  c.set(x, y, r, 5);
  c.set(x + 1, y, r, 3);
  c.set(x, y + 1, r, 3);
  c.set(x + 1, y + 1, r, 1);
};
/**
 * The brass ellipse goes down first and survives mainly as a lower rim: with y 62 and ry 10 it
 * reaches row 72, while the plate over it ends at 60.6 + 9.4 = 70. The smaller third ellipse needs
 * rx above 2 and ry above 2.6.
 */
const pauldron = (c: Canvas, x: number, y: number, rx: number, ry: number, r: RampName): void => {
  c.ellipse(x, y, rx, ry, 'brass', 3, { ...B, volume: 3, edge: -1 });
  c.ellipse(x, y - 1.4, rx - 0.2, ry - 0.6, r, 2.8, { ...B, volume: 4, edge: -1 });
  c.ellipse(x - 0.4, y - 3.6, rx - 2, ry - 2.6, r, 3.2, { ...B, volume: 4.4, edge: -1.6 });
};
/** The ramp colours the cloth (or the plates, for armour). */
export const CLOTHES = {
  apron: fitted((c, r, _h) => {
    shoulders(c, r, 49, 28, 3.4);
    c.poly(path('29,46 41,45 34,55'), _h.skin, (_, y) => (y < 50 ? 2 : 3), { part: PART.neck });
    c.poly(path('29,46 34,55 28,55 24,49'), r, 5, { ...B, edge: -1.6 });
    c.poly(path('41,44 45,48 41,54 34,55'), r, 4, { ...B, edge: -1.6 });
    c.poly(path('18,55.5 33,58 46,54 52,90 12,90'), 'leather', 4, { ...B, edge: -1, litEdge: 1 });
    // Each pair gives the ends of a strap's left edge. The inner loop repeats that line one column
    // further right with tones 5, 4 and 2, so the first strap starts at columns 16, 17 and 18.
    for (const [a, b] of [path('16,50 19,56'), path('45,48 44,55')] as Point[][])
      for (let k = 0; k < 3; k++)
        c.line(
          [
            [a[0] + k, a[1]],
            [b[0] + k, b[1]],
          ],
          'leather',
          [5, 4, 2][k],
          B,
        );
    rivet(c, 19, 57);
    rivet(c, 44, 56);
  }, false),
  plate: fitted((c, r) => {
    // The torso is always blue here; r colours the shoulder plates and the collar.
    shoulders(c, 'blue', 50, 28, 2.6);
    c.line(path('27,58 30,66'), 'blue', 1);
    c.line(path('40,57 39,66'), 'blue', 1);
    pauldron(c, 9, 62, 12, 10, r);
    pauldron(c, 56, 60, 12, 11, r);
    c.blob(path('24,46 23,54 33,59 46,54 46,44 42,49 33,53 27,50'), r, 3.4, {
      ...B,
      volume: 3.4,
      edge: -1.4,
      litEdge: 1,
    });
    c.line(path('24,54 33,58 45,54'), 'brass', 4, B);
    rivet(c, 32, 56);
  }, false),
  robe: fitted((c, r) => {
    shoulders(c, r, 51, 28, 2.6);
    // Folds lean away from the centre: 16 ends at column 13 and 52 at 55.
    for (const x of [16, 21, 46, 52])
      c.line(
        [
          [x, 54],
          [x + (x < 33 ? -3 : 3), 66],
        ],
        r,
        -1,
        { shift: true },
      );
    c.blob(path('27,49 26,54 33,57 43,53 43,46 33,52'), 'white', 4, { ...B, volume: 1.5, edge: -1.4 });
  }, false),
  cloak: fitted((c, r) => {
    shoulders(c, r, 49, 26, 3);
    c.blob(path('24,46 19,54 31,60 34,57'), r, 4, { ...B, volume: 1, edge: -1, litEdge: 1 });
    c.blob(path('44,44 51,53 36,60 33,57'), r, 3.4, { ...B, volume: 1, edge: -1, litEdge: 1 });
    // The clasp covers the spot where both collar halves meet, so it has to follow them.
    c.ellipse(33.5, 57.5, 2.6, 2.4, 'brass', 3, { volume: 3 });
    c.set(33, 57, 'teal', 5);
    c.set(33, 58, 'teal', 3);
  }, false),
  fur: fitted((c, r) => {
    shoulders(c, r, 47, 31, 2.6);
    for (let i = 0; i < 9; i++) {
      // Runs from 0 to 1 over the nine tufts. Their centres are 7.25 columns apart and each is
      // 11.2 wide, so neighbours overlap. The sine lifts the row from y 56 at the ends to 52 in
      // the middle.
      const a = i / 8;
      c.ellipse(3 + a * 58, 56 - Math.sin(a * 3.14) * 4, 5.6, 5.4, 'wood', 4, { ...B, volume: 3, edge: -1 });
    }
  }, false),
  tunic: fitted((c, r) => {
    shoulders(c, r, 50, 25, 3.2);
    c.poly(path('28,48 33,58 41,47 39,46 33,54 29,46'), 'linen', 4, { ...B, edge: -1 });
    c.line(path('13,56 30,70'), 'leather', 4, B);
    c.line(path('13,57 29,71'), 'leather', 3, B);
    c.line(path('13,58 28,72'), 'leather', 1, B);
  }, false),
  scarf: fitted((c, r) => {
    shoulders(c, 'linen', 48, 21, 3.4);
    c.blob(path('22,53 33,55 44,53 47,90 19,90'), 'leather', 4.4, { ...B, volume: 1, edge: -1 });
    c.blob(path('22,46 21,51 33,55 45,50 45,44 33,50'), r, 3.6, { ...B, volume: 2.6, edge: -1 });
  }, false),
  /** A high-necked dress with a brooch. */
  gown: fitted((c, r) => {
    shoulders(c, r, 50, 23, 3);
    c.blob(path('27,44 25,53 32,57 42,53 42,43 36,47'), r, 3.4, { ...B, volume: 2, edge: -1, litEdge: 1 });
    c.line(path('26,47 32,49 41,46'), 'silver', 4, B);
    for (const x of [20, 27, 41, 47])
      c.line(
        [
          [x, 56],
          [x + (x < 33 ? -2 : 2), 66],
        ],
        r,
        -1,
        { shift: true },
      );
    c.ellipse(32, 56.5, 2.4, 2.8, 'silver', 4, { ...B, volume: 2, edge: -1 });
    c.set(31, 56, 'red', 5);
    c.set(32, 57, 'red', 3);
    c.set(31, 57, 'red', 4);
  }, false),
  /** A coat with wide lapels over a frilled shirt. */
  coat: fitted((c, r) => {
    shoulders(c, r, 50, 28, 3);
    // Shirt, frills and lapels must keep this order, because the lapels cover the side edges of
    // the shirt.
    c.poly(path('29,47 41,46 38,66 30,66'), 'white', 4, { ...B, edge: -1 });
    for (const y of [51, 55, 59]) c.ellipse(34, y, 3.4, 2.2, 'white', 4.4, { ...B, volume: 2, edge: -1.4 });
    c.poly(path('28,47 23,50 25,58 31,66 31,56'), r, 4.2, { ...B, edge: -1, litEdge: 1 });
    c.poly(path('41,45 47,49 45,58 38,66 38,55'), r, 3.4, { ...B, edge: -1, litEdge: 1 });
    c.line(path('25,57 30,65'), 'brass', 4, B);
    c.line(path('45,57 39,65'), 'brass', 3, B);
    rivet(c, 22, 60);
    rivet(c, 47, 60);
  }, false),
  /** Overlapping scales with a raised neck guard. */
  scale: fitted((c, r) => {
    shoulders(c, r, 50, 28, 2);
    // Rows are laid from y 66 up to 55.2, each overlapping the tops of the one below. Odd rows
    // shift by 2.7, half the spacing, to stagger the scales.
    for (let row = 0; row < 4; row++)
      for (let i = 0; i < 12; i++)
        c.ellipse(4 + i * 5.4 + (row % 2) * 2.7, 66 - row * 3.6, 3.1, 3.4, r, 3.6 - i * 0.12, {
          ...B,
          volume: 2.2,
          edge: -1.4,
          // Scale centres run as far as x 66.1, past the torso, so only pixels already marked as
          // body are accepted. That needs shoulders painted first. The shoulder plates are body
          // too, and the scales would cover them if they came earlier.
          clip: (x, y) => c.partAt(x, y) === PART.body,
        });
    pauldron(c, 9, 61, 12, 9, r);
    pauldron(c, 56, 60, 12, 10, r);
    // These pairs are not points: the first number is a column, the second the direction in which
    // the spike leans. 60,1 puts the tip at (65, 47).
    for (const [x, k] of path('4,-1 60,1'))
      c.poly(
        [
          [x, 55],
          [x + k * 5, 47],
          [x + k * 3 + 3, 56],
        ],
        'parchment',
        4,
        { ...B, edge: -1 },
      );
    c.blob(path('25,46 24,53 33,57 45,53 45,45 35,51'), 'darksteel', 3.6, {
      ...B,
      volume: 3,
      edge: -1.2,
      litEdge: 1,
    });
  }, false),
  /** Bare arms and leather straps. */
  bare: fitted((c, r, h) => {
    shoulders(c, h.skin, 48, 30, 3.8);
    c.line(path('24,54 32,58 44,54'), h.skin, 2, B);
    c.line(path('33,58 33,66'), h.skin, 2, B);
    for (let k = 0; k < 4; k++) {
      c.line(
        [
          [17 + k, 50],
          [41 + k, 66],
        ],
        r,
        [5, 4, 3, 1][k],
        B,
      );
      // This strap steps left while its tones rise, the other steps right while they fall, so both
      // have their light edge on the left.
      c.line(
        [
          [50 - k, 50],
          [30 - k, 66],
        ],
        r,
        [2, 3, 4, 5][k],
        B,
      );
    }
    // The middles of the two straps cross near (35, 61), and the ring painted last hides the
    // crossing.
    c.ellipse(34.5, 61, 3, 3, 'darksteel', 4, { ...B, volume: 3, edge: -1 });
  }, false),
  /** A cloak against sand and sun, thrown over one shoulder. */
  wrap: fitted((c, r) => {
    shoulders(c, 'linen', 49, 27, 3.2);
    c.blob(path('22,45 18,51 24,57 36,59 48,54 47,45 38,50 28,50'), r, 3.6, { ...B, volume: 2.6, edge: -1 });
    c.blob(path('20,52 40,56 62,66 62,80 2,80 4,62'), r, 3.2, { ...B, volume: 2, edge: -1, litEdge: 0.6 });
    for (const [a, b] of [path('22,55 9,66'), path('28,57 20,66'), path('36,58 40,66')] as Point[][])
      c.line([a, b], r, -1, { shift: true });
  }, false),
  /** Holy or scholarly: wide collar with a hem and a pendant. */
  vestment: fitted((c, r) => {
    shoulders(c, r, 50, 24, 3.4);
    for (const x of [17, 23, 43, 49])
      c.line(
        [
          [x, 55],
          [x + (x < 33 ? -3 : 3), 66],
        ],
        r,
        -1,
        { shift: true },
      );
    c.blob(path('23,49 18,55 26,61 33,62 42,60 49,54 44,48 33,55'), r, 4.2, {
      ...B,
      volume: 1.4,
      edge: -1.2,
      litEdge: 0.8,
    });
    // Retraces the lower edge of the collar as a hem, so a change to one outline has to be
    // repeated in the other.
    c.line(path('19,56 26,61 33,62 42,60 48,55'), 'brass', 4.4, B);
    c.ellipse(33, 59.6, 2, 2.4, 'brass', 4, { ...B, volume: 2 });
    c.set(32, 59, 'teal', 5);
    c.set(33, 60, 'teal', 3);
  }, false),
  /** Straps of a load too big for its bearer. */
  pack: fitted((c, r) => {
    shoulders(c, r, 51, 21, 3.4);
    c.poly(path('28,49 33,57 40,48 38,47 33,53 29,47'), 'linen', 4.4, { ...B, edge: -1 });
    for (const [a, b] of [path('20,52 24,66'), path('44,51 42,66')] as Point[][])
      for (let k = 0; k < 4; k++)
        c.line(
          [
            [a[0] + k, a[1]],
            [b[0] + k, b[1]],
          ],
          'leather',
          [5, 4, 3, 1][k],
          B,
        );
  }, false),
} satisfies Record<string, Piece>;

/** A load that towers over its bearer, with the bed rolled on top. */
export const PACK = fitted((c) => {
  // The load is filed under back hair, the lowest part number, and takes no ramp: its colours do
  // not depend on the garment.
  c.blob(path('2,66 3,40 10,30 22,27 46,26 58,32 62,44 62,70'), 'linen', 3, {
    part: PART.backHair,
    volume: 3,
    edge: -1,
  });
  c.strand(path('1,33 30,23 61,31'), () => 8, 'teal', 3, { part: PART.backHair, round: 1.6 });
  // Painted after the bedroll so that the straps run across it.
  for (const x of [13, 50]) c.rect(x, 24, 3, 12, 'leather', 4, { part: PART.backHair, edge: -1 });
}, false);
