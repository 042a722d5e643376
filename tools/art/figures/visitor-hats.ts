/*
 * Paints one hat over a head that is already drawn, in the colours it is handed and those of the
 * visitor. Points are given relative to the crown of the head, x from the middle and y downwards,
 * so a negative y rises above the skull and the hat follows the breathing through f.top. Within a
 * case the later shapes cover the earlier ones, which is how brims, bands and cuffs hide the edges
 * beneath them. Loose cloth takes f.sway towards its free end, while the part that sits on the
 * head stays still.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { type Frame, type Hat, PART, type Visitor, X } from './visitor-parts.ts';

/** A hat from behind. */
export function wear(c: Canvas, hat: Hat, r: RampName, v: Visitor, f: Frame): void {
  const { top: t, sway } = f;
  // Shared by the solid pieces; a case spreads it and changes what differs, such as a flatter
  // volume for a band. The part matters beyond this function: drawVisitor uses it to let the hat
  // throw a shadow on the shoulders.
  const O = { part: PART.hat, volume: 2.6, edge: -1 };
  const at = (pts: Point[]) => pts.map(([x, y]): Point => [X + x, t + y]);
  switch (hat) {
    case 'witch':
      c.blob(at(path('-7.6,7 -5,-2 0,-9 7,-11.5 12,-8 7,-7 6.4,-1 7.8,7')), r, 3, O);
      c.blob(at(path('-7.8,4.6 0,7 7.8,4.6 8,8 0,10 -8,8')), v.trim, 3, { ...O, volume: 1 });
      // The brim spans 4.6 to 13.4 below the crown and so covers the lower edge of cone and band.
      // The band is therefore laid on once more after it, from 3.8 to 9.
      c.ellipse(X, t + 9, 17, 4.4, r, 3.2, { ...O, litEdge: 0.8 });
      c.ellipse(X, t + 6.4, 8, 2.6, v.trim, 2.6, { part: PART.hat });
      break;
    case 'hood':
      // One shape for head and shoulders: it ends 27 below the crown, past the shoulder line at
      // 20.4.
      c.blob(at(path('0,-2 7,0 10.4,8 9.8,17 12,24 0,27 -12,24 -9.8,17 -10.4,8 -7,0')), r, 3.2, {
        ...O,
        round: 8,
        litEdge: 0.5,
      });
      // With shift the number is a step from the tone already there, so a fold keeps the shading
      // of the cloth and has to come after it.
      c.line(at(path('0,-1 1,9 0,22')), r, -1, { shift: true });
      c.line(at(path('-6,14 -8,23')), r, -0.8, { shift: true });
      break;
    case 'biretta':
      c.poly(at(path('-8,8 -8.6,0 -4,-3 4,-3 8.6,0 8,8')), r, 3, O);
      c.line(at(path('0,-3 0,7')), r, 1.4);
      c.ellipse(X, t - 3, 2.2, 2, r, 4, O);
      break;
    case 'beret':
      c.blob(at(path('-9,7 -10,1 -3,-3 7,-2 12,3 9,8 0,9')), r, 3, O);
      // The quill thins from 3.4 to 0.8, and only its tip moves, by half the sway. Without a
      // feather colour it is flame.
      c.strand(
        [
          [X + 5, t + 4],
          [X + 11, t - 2],
          [X + 15 + sway * 0.5, t - 7],
        ],
        (u) => 3.4 - u * 2.6,
        v.feather ?? 'flame',
        4,
        { part: PART.hat },
      );
      break;
    case 'cap':
      c.blob(at(path('-8,9 -8.4,2 0,-2 8.4,2 8,9 0,10')), r, 3, O);
      c.line(at(path('-8,8 8,8')), v.trim, 4);
      break;
    case 'horns':
      // No cap goes under the horns, so the hair drawn before stays visible between them.
      for (const side of [-1, 1])
        c.strand(
          [
            [X + side * 5, t + 5],
            [X + side * 9, t + 5],
            [X + side * 11.6, t + 1],
            [X + side * 11, t - 6],
          ],
          (u) => 5.4 - u * 4,
          r,
          4,
          { part: PART.hat },
        );
      break;
    case 'veil':
      // The sway grows on the way down: none at the top, 0.4 of it at 24, all of it at the hem. At
      // a sway of 1.3 that is 0, 0.52 and 1.3 pixels.
      c.blob(
        at([
          [0, -1.4],
          [7, 1],
          [10, 9],
          [10.6 + sway * 0.4, 24],
          [9 + sway, 37],
          [0 + sway, 40],
          [-9 + sway, 37],
          [-10.6 + sway * 0.4, 24],
          [-10, 9],
          [-7, 1],
        ]),
        r,
        4,
        { ...O, volume: 1.8, round: 8 },
      );
      // The lower ends take the same sway as the hem, or the folds would slide across the cloth.
      for (const k of [-5, 0, 5])
        c.line(
          at([
            [k * 0.7, 6],
            [k * 1.3 + sway, 37],
          ]),
          r,
          -0.9,
          { shift: true },
        );
      c.line(at(path('-8.6,6 0,4 8.6,6')), v.trim, 4.4, { part: PART.hat });
      break;
    case 'scarf':
      c.blob(at(path('-8.4,10 -8.6,3 0,-1.4 8.6,3 8.4,10 0,12')), r, 3.4, O);
      // Two ends from one fixed knot: the second hangs further out and 3 pixels shorter, at 21
      // instead of 24.
      for (const k of [0, 1])
        c.strand(
          [
            [X + 1, t + 10],
            [X + 4 + k * 3 + sway, t + 16],
            [X + 3 + k * 5 + sway * 1.5, t + 24 - k * 3],
          ],
          (u) => 3.6 - u * 2,
          r,
          3.8,
          { part: PART.hat },
        );
      break;
    case 'turban':
      c.blob(at(path('-9.4,9 -9,1 0,-3.4 9,1 9.4,9 0,11.4')), r, 3.6, O);
      // Three windings that flatten downwards: the middle lies 3 below the left end in the first,
      // 1.64 in the second and 0.28 in the third.
      for (const k of [0, 3.4, 6.8])
        c.line(
          at([
            [-9, 2 + k],
            [0, 5 + k * 0.6],
            [9, 0 + k],
          ]),
          r,
          1.8,
        );
      c.strand(
        [
          [X + 5, t + 9],
          [X + 8 + sway, t + 18],
          [X + 6 + sway, t + 28],
        ],
        (u) => 5 - u * 2,
        r,
        3.6,
        { part: PART.hat },
      );
      break;
    case 'kettle':
      c.blob(at(path('-8,6 -7.6,-1 0,-5 7.6,-1 8,6')), r, 3, { ...O, volume: 3.8 });
      // A light line with a dark one a pixel to its right reads as a raised ridge.
      c.line(at(path('0,-5 0,5')), r, 5);
      c.line(at(path('1,-5 1,5')), r, 1.4);
      c.ellipse(X, t + 6.6, 13, 3.6, r, 3.4, { ...O, litEdge: 1.2 });
      c.line(at(path('-8,5 0,6 8,5')), 'brass', 4, { part: PART.hat });
      break;
    case 'straw':
      c.blob(at(path('-7.6,6 -7,-2 0,-5 7,-2 7.6,6')), r, 3.6, O);
      c.blob(at(path('-7.8,3 0,5 7.8,3 8,6 0,8 -8,6')), 'crimson', 3, { ...O, volume: 1 });
      c.ellipse(X, t + 7.6, 17.4, 4, r, 3.8, { ...O, litEdge: 0.8 });
      // Puts the ribbon back where the brim has just covered it, as with the witch's band.
      c.ellipse(X, t + 5.2, 8, 2, 'crimson', 2.6, { part: PART.hat });
      c.line(at(path('-12,8.4 0,10 12,8.4')), r, -1, { shift: true });
      break;
    case 'fur':
      c.blob(at(path('-8,8 -7,-1 0,-7 7,-1 8,8')), 'crimson', 3, O);
      c.line(at(path('0,-6 0,5')), 'brass', 4, { part: PART.hat });
      // The tufts at the sides sit about a pixel higher than the middle one, and the tone falls
      // from 4 on the left to 3.2 on the right, so the light comes from the left.
      for (const k of [-8, -4, 0, 4, 8])
        c.ellipse(X + k, t + 7.4 - Math.abs(k) * 0.12, 3.6, 4, r, 3.6 - k * 0.05, { ...O, volume: 3 });
      c.ellipse(X - 8.6, t + 13, 2.6, 5, r, 3.6, O);
      c.ellipse(X + 8.6, t + 13, 2.6, 5, r, 3, O);
      break;
    case 'knitted':
      c.blob(at(path('-8.6,8 -8,-1 0,-5 8,-1 8.6,8')), r, 3.2, O);
      for (const k of [-5, -1.6, 1.8, 5])
        c.line(
          at([
            [k * 0.6, -3],
            [k, 6],
          ]),
          r,
          -1,
          { shift: true },
        );
      // The cuff starts at 5 and the ribs run down to 6, so it has to come last to hide their
      // ends.
      c.blob(at(path('-9.4,5 0,6.4 9.4,5 9.6,10.6 0,12.4 -9.6,10.6')), r, 3.8, { ...O, litEdge: 0.8 });
      break;
    case 'coif':
      c.blob(at(path('-9,11 -10.4,2 -5,-4 5,-4 10.4,2 9,11 0,14')), r, 4, { ...O, volume: 3 });
      for (const k of [-5, 0, 5])
        c.line(
          at([
            [k * 1.2, 1],
            [k * 0.7, 10],
          ]),
          r,
          -1,
          { shift: true },
        );
      // The frills are 5.2 wide but at most 3.6 apart, so they overlap; the stronger edge keeps
      // them distinct in a single colour.
      for (const k of [-7, -3.6, 0, 3.6, 7])
        c.ellipse(X + k, t + 13.6 - Math.abs(k) * 0.3, 2.6, 2.2, r, 4.2, { ...O, edge: -1.4 });
      break;
    case 'kerchief':
      c.blob(at(path('-8.6,10 -9,3 0,-1.6 9,3 8.6,10 9.6,17 4,24 0,29 -4,24 -9.6,17')), r, 3.4, O);
      for (const k of [-1, 1])
        c.line(
          at([
            [k * 4, 6],
            [k * 5, 14],
            [k * 2, 24],
          ]),
          r,
          -1,
          { shift: true },
        );
      break;
    // head does not call wear for this value; the case is here so that the switch names every Hat.
    case 'none':
      break;
  }
}
