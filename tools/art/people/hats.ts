/*
 * Paints headgear over hair that is already on the canvas. Hats that enclose the skull first call
 * `tuck` to erase the hair and ears they would hide, then build up from crown to brim to
 * ornaments, each covering the last. The headband, tiara, horns and circlet leave the hair as it
 * is. Sizes are fixed for one head, and `fitted` moves the result to others.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import { grid, path } from '../kit/path.ts';
import { PART } from './face.ts';
import { hairOf, taper as T } from './person.ts';
import { fitted, type Piece } from './piece.ts';

const H = { part: PART.hat };
/** Hair (and ears) that a hat would cover. */
export const tuck = (c: Canvas, covered: (x: number, y: number) => boolean): void => {
  // Coordinates here are local, before the canvas shift is added, so the loop starts below zero:
  // with a picture lowered by 6, local row -6 is its top row. Only the three listed parts can go,
  // so skin and anything tagged as hat stay even where `covered` is true.
  for (let y = -8; y < 64; y++)
    for (let x = -4; x < 68; x++)
      if (([PART.hair, PART.backHair, PART.ear] as number[]).includes(c.partAt(x, y)) && covered(x, y))
        c.erase(x, y);
};
export const HATS = {
  biretta: fitted((c, r) => {
    // The cut at row 16 has to fall behind the band, which spans about y 14 to 21. A cut below the
    // band would leave a bare strip under the hat.
    tuck(c, (_, y) => y < 16);
    c.blob(path('17,20 15,8 24,4 37,3 49,7 47.5,20 38,17 25,17.5'), r, 2.7, { ...H, volume: 2.4, edge: -1 });
    c.poly(path('17,16 25,14 39,14 47.5,16.5 47.5,21.5 38,19 25,19.5 17,21.5'), r, 2, {
      ...H,
      litEdge: 1.4,
      edge: -1,
    });
    // Each fold is a dark line with a lighter one a pixel to its right.
    c.line(path('24,4 23,14'), r, 1);
    c.line(path('25,4 24,14'), r, 4);
    c.line(path('38,4 39,14'), r, 1);
    c.line(path('39,4 40,14'), r, 3);
    c.ellipse(31, 3, 3, 2.4, r, 4, { ...H, volume: 2, edge: -1 });
  }),
  witch: fitted((c, r) => {
    tuck(c, (_, y) => y < 15);
    c.blob(path('18,12 24,3 33,-3 46,-5 55,1 47,2 45,6 47,13 33,17'), r, 3, { ...H, volume: 3, edge: -1 });
    c.blob(path('18,9 19,15 33,17 46,15 46,9 33,12'), 'violet', 2.6, { ...H, volume: 1.5, edge: -1 });
    // The brim follows the cone and the violet band to cover their lower edges, and the buckle
    // follows the brim.
    c.blob(path('1,18 12,13 20,13 33,16 46,13 56,11 63,14 56,19 42,21 28,21.6 12,21'), r, 3.2, {
      ...H,
      volume: 2.6,
      edge: -1,
      litEdge: 1,
    });
    c.ellipse(26, 13.5, 2.6, 2.6, 'brass', 4, { ...H, volume: 3 });
    c.set(25, 13, 'brass', 6);
    // A spot in the colour of the band makes the buckle look open in the middle.
    c.set(26, 13, 'violet', 2);
  }),
  cap: fitted((c, r) => {
    tuck(c, (_, y) => y < 16);
    c.blob(path('16,20 12,12 19,4 34,2 49,5 54,14 48,21 33,17'), r, 3, { ...H, volume: 3.2, edge: -1 });
    c.poly(path('16,17 33,14 48,17.5 48,22 33,18.5 16,21.5'), 'wood', 3.4, { ...H, litEdge: 1, edge: -1 });
    // `hairOf` serves for a feather too. The last argument replaces its default part, so the
    // feather counts as hat and not as hair.
    hairOf(c, 'ginger', 4, () => 0, PART.hat)(path('45,15 52,8 56,1'), T(3, 5, 1));
    // Covers the root of the feather at 45,15.
    c.ellipse(43, 16, 3, 3, 'brass', 4, { ...H, volume: 3, edge: -1 });
  }),
  hood: fitted((c, r) => {
    const m = c.inside(path('14,44 11,26 17,9 32,2 47,7 54,22 54,40 50,50 44,52'));
    // The opening for the face. Masks from `inside` are looked up in canvas coordinates, while the
    // callbacks below get local ones, hence the added `c.ox` and `c.oy`; without them the opening
    // would drift on a shifted head.
    const hole = c.inside(path('20,40 18,28 21,17 31,12 41,15 44.5,26 44,38 38,48 28,50 22,47'));
    // Hair inside the opening stays. Outside it everything above row 50 goes, even beyond the edge
    // of the cloth.
    tuck(c, (x, y) => !hole.has(x + c.ox, y + c.oy) && y < 50);
    c.form(m, r, 3.2, {
      ...H,
      volume: 3,
      edge: -1,
      litEdge: 0.8,
      round: 6,
      clip: (x, y) => !hole.has(x + c.ox, y + c.oy),
    });
    for (const [x, y, t] of grid('21,17,1.4 31,12,1.6 41,15,1.2 44,26,1')) c.set(x, y, r, t, PART.hat);
  }),
  turban: fitted((c, r) => {
    tuck(c, (_, y) => y < 17);
    c.blob(path('16,20 13,11 19,2 32,-2 46,1 53,11 49,21 33,18'), r, 3.2, { ...H, volume: 3.2, edge: -1 });
    for (const p of [
      path('14,15 28,7 48,3'),
      path('16,20 32,13 52,10'),
      path('18,5 34,4 50,15'),
    ] as Point[][]) {
      c.line(p, r, 1.6);
      // The same fold one pixel higher and much lighter, so 32,13 becomes 32,12: a ridge above its
      // crease.
      c.line(
        p.map(([x, y]) => [x, y - 1] as Point),
        r,
        5,
      );
    }
    c.ellipse(30, 11, 3, 3.4, 'brass', 4, { ...H, volume: 3, edge: -1 });
    c.set(29, 10, 'red', 5);
    c.set(30, 11, 'red', 3);
    c.set(29, 11, 'red', 4);
  }),
  veil: fitted((c, r) => {
    tuck(c, (x, y) => y < 13 || x > 47 || x < 15);
    // The opening reaches y 64 and the cloth only y 62, so the veil hangs open at the bottom
    // instead of closing under the chin.
    const m = c.inside(path('12,62 12,26 17,9 31,2 46,6 54,22 56,62')),
      hole = c.inside(path('17.6,64 17,26 20,15 31,9.6 42,13 46.6,26 47,44 44,64'));
    c.form(m, r, 4, {
      ...H,
      volume: 1.8,
      edge: -1,
      litEdge: 0.8,
      round: 6,
      clip: (x, y) => !hole.has(x + c.ox, y + c.oy),
    });
    for (const x of [50, 53])
      c.line(
        [
          [x - 3, 16],
          [x, 40],
          [x + 1, 62],
        ],
        r,
        -1,
        { shift: true },
      );
  }),
  bandana: fitted((c, r) => {
    tuck(c, (_, y) => y < 12);
    c.blob(path('17,18.6 16,9 24,2.6 36,1.6 47,7 49.6,18 44,17 31,14.6 22,16'), r, 3.2, {
      ...H,
      volume: 2.8,
      edge: -1,
    });
    c.line(path('17,18 25,15 36,14.6 48,18'), r, 1.6);
    for (const [x, y] of path('22,9 30,6 38,8 44,13 31,11')) c.set(x, y, 'white', 5);
    c.strand(path('48,16 54,20 55,29'), T(3.4, 4, 1), r, 3.4, H);
    c.strand(path('48,15 56,14 61,19'), T(3.4, 4, 1), r, 2.8, H);
  }),
  headband: fitted((c, r) => {
    // Three rows, each a pixel lower, with tones 5, 4 and 2 from top to bottom, make a flat band
    // look rounded.
    for (let k = 0; k < 3; k++)
      c.line(
        [
          [17.6, 18 + k],
          [26, 19.6 + k],
          [36, 19 + k],
          [45, 16 + k],
        ],
        r,
        [5, 4, 2][k],
        H,
      );
    c.strand(path('46,17 53,22 54,32'), T(2.6, 3.4, 0.8), r, 3, H);
  }),
  tiara: fitted((c, r) => {
    c.line(path('18,16 26,17.6 35,17.4 44,15'), r, 5, H);
    c.line(path('18,17 26,18.6 35,18.4 44,16'), r, 3, H);
    for (const [x, y] of path('22,13 27.4,11 33,13.6')) {
      // A spike standing on the band: 22,13 gives a foot from 20.4 to 23.8 at y 17.4 and a tip at
      // 22,13.
      c.poly(
        [
          [x - 1.6, 17.4],
          [x, y],
          [x + 1.8, 17.4],
        ],
        r,
        4.6,
        H,
      );
      c.set(x, y, 'white', 6);
    }
    c.set(27, 15, 'teal', 5);
    c.set(27, 16, 'teal', 3);
  }),
  horns: fitted((c, r) => {
    // The roots are wide, 7 pixels, and taper to 0.8 at the tips.
    for (const pts of [path('20,12 12,8 11,-1'), path('44,10 53,7 55,-2')] as Point[][])
      c.strand(pts, T(7, 5, 0.8), r, 3.8, { ...H, round: 1.4 });
  }),
  feather: fitted((c, r) => {
    tuck(c, (_, y) => y < 13);
    c.blob(path('13,17 16,6 27,0 42,1 52,8 53,16 33,13.6'), r, 3, { ...H, volume: 3, edge: -1 });
    c.blob(path('5,19 17,13 33,12.4 50,12 60,16 48,19.6 33,17.6 17,19.6'), r, 3.4, {
      ...H,
      volume: 2.2,
      edge: -1,
      litEdge: 1,
    });
    hairOf(c, 'white', 4, () => 0, PART.hat)(path('44,12 54,5 61,-5'), T(4, 6, 1));
    // A darker shaft along the plume; it must come second or the plume would cover it.
    c.line(path('45,12 54,5 60,-3'), 'white', 2);
  }),
  circlet: fitted((c, r) => {
    c.line(path('18,18 26,20 35,19.6 44,17'), r, 5, H);
    c.line(path('18,19 26,21 35,20.6 44,18'), r, 3, H);
    // The stone goes over both lines of the band, and the white glint over the stone.
    c.ellipse(27.5, 20.5, 2, 2.4, 'red', 4, { ...H, volume: 2 });
    c.set(27, 19, 'white', 6);
  }),
} satisfies Record<string, Piece>;
