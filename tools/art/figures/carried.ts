/*
 * Paints the things a visitor can have along, as a table from a name to a drawing routine. The
 * blades and the bundle share a builder that works along a slanting axis, the three shafts share
 * one that plants a pole beside the body, and the rest are drawn point by point. Positions hang on
 * the frame's shoulder, waist and top rows, so a thing follows the body it is drawn for. Later
 * shapes cover earlier ones, which makes the order of calls part of the picture.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import type { Frame, Visitor } from './visitor-parts.ts';

/** What a visitor has brought along: drawn under the clothes or on the back. */
type Draw = (c: Canvas, f: Frame, v: Visitor) => void;
/**
 * Both slots are optional, and each entry below fills exactly one: the spear, the staff and the
 * crook use behind, the others onBack.
 */
export interface Burden {
  behind?: Draw;
  onBack?: Draw;
}
const X = 23.5;
const OVER = 3;

/** A sheathed blade across the back, the hilt over the right shoulder. */
const slung =
  (length: number, wide: number, sheath: RampName, hilt: RampName): Draw =>
  (c, f) => {
    const [hx, hy] = [X + 8, f.shoulder - 3];
    const [dx, dy] = [-0.42, 0.91];
    // Turns blade measures into canvas points. Along goes down and to the left from the guard,
    // with negative values up the grip; across is at right angles to it. For the sword, at(28, 0)
    // is 31.5 - 11.76 = 19.74 across and shoulder - 3 + 25.48 = shoulder + 22.48 down.
    const at = (along: number, across: number): Point => [
      hx + dx * along - dy * across,
      hy + dy * along + dx * across,
    ];
    // The sheath keeps four fifths of its width at the far end and closes in a point 3 further on,
    // so a length of 28 reaches 31.
    c.poly(
      [at(0, -wide), at(0, wide), at(length, wide * 0.8), at(length + 3, 0), at(length, -wide * 0.8)],
      sheath,
      3,
      { part: OVER, volume: 2, edge: -1, litEdge: 1 },
    );
    c.line([at(1, 0), at(length, 0)], sheath, 4.4);
    c.poly([at(-1.6, -wide - 3), at(0.6, -wide - 3), at(0.6, wide + 3), at(-1.6, wide + 3)], hilt, 4, {
      part: OVER,
      edge: -1,
    });
    c.poly([at(-10, -1.1), at(-1, -1.1), at(-1, 1.1), at(-10, 1.1)], 'leather', 3.4, {
      part: OVER,
      edge: -1,
    });
    c.ellipse(...at(-11, 0), 1.9, 1.9, hilt, 4, { part: OVER, volume: 2 });
  };
/** A long thing held upright beside the body. */
const upright =
  (ramp: RampName, head: (c: Canvas, x: number, y: number) => void, rise = 8): Draw =>
  (c, f, v) => {
    const x = X + v.broad + 4.6;
    c.line(
      [
        [x, f.top - rise + 8],
        [x, 86],
      ],
      ramp,
      4.4,
      { part: OVER },
    );
    c.line(
      [
        [x + 1, f.top - rise + 8],
        [x + 1, 86],
      ],
      ramp,
      2.4,
      { part: OVER },
    );
    // The head gets a y that is 8 above the upper end of the shaft, so its shapes meet the wood at
    // about y + 8. It comes last to cover the joint.
    head(c, x, f.top - rise);
  };

/**
 * Checking with satisfies keeps the literal keys, which Carried is made from; with a type
 * annotation of string keys, Carried would accept any string.
 */
export const CARRIED = {
  sword: { onBack: slung(28, 1.8, 'leather', 'brass') },
  greatsword: { onBack: slung(38, 3.4, 'darkwood', 'steel') },
  crude: { onBack: slung(36, 4, 'steel', 'darksteel') },
  goldsword: { onBack: slung(32, 2.2, 'blue', 'brass') },
  bundle: {
    onBack: (c, f) => {
      // The empty visitor works because the routine from slung takes only the canvas and the
      // frame. Should slung start to read the visitor, this call has to pass the real one.
      slung(32, 2.6, 'linen', 'linen')(c, f, {} as Visitor);
      // Three cords across the roll. Their step of -0.4 and 0.9 per k nearly matches the slant in
      // slung, so they stay on it: k = 15 ties from X - 2 to X + 4.
      for (const k of [6, 15, 24])
        c.line(
          [
            [X + 4 - k * 0.4, f.shoulder + k * 0.9 - 3],
            [X + 10 - k * 0.4, f.shoulder + k * 0.9],
          ],
          'wood',
          3,
          { part: OVER },
        );
    },
  },
  spear: {
    behind: upright(
      'wood',
      (c, x, y) => {
        c.poly(
          [
            [x - 1.6, y + 8],
            [x + 0.8, y - 1],
            [x + 3, y + 8],
            [x + 0.8, y + 10],
          ],
          'steel',
          4,
          { part: OVER, edge: -1.4 },
        );
        c.line(
          [
            [x - 1, y + 12],
            [x - 3, y + 16],
          ],
          'crimson',
          4,
          { part: OVER },
        );
      },
      6,
    ),
  },
  staff: {
    behind: upright(
      'wood',
      (c, x, y) => {
        c.ellipse(x + 0.8, y + 5, 3.4, 3.6, 'teal', 4, { part: OVER, volume: 3 });
        c.set(x, y + 3, 'white', 6);
        c.line(
          [
            [x - 2, y + 9],
            [x - 3, y + 5],
          ],
          'wood',
          4,
          { part: OVER },
        );
        c.line(
          [
            [x + 4, y + 9],
            [x + 5, y + 5],
          ],
          'wood',
          3,
          { part: OVER },
        );
      },
      4,
    ),
  },
  crook: {
    behind: upright(
      'brass',
      (c, x, y) => {
        c.ellipse(x + 0.8, y + 5, 4, 4.4, 'brass', 4, { part: OVER, edge: -1.4 });
        c.line(
          [
            [x + 0.5, y + 2],
            [x + 0.5, y + 9],
          ],
          'white',
          6,
          { part: OVER },
        );
        c.line(
          [
            [x - 2, y + 5],
            [x + 3, y + 5],
          ],
          'white',
          6,
          { part: OVER },
        );
      },
      5,
    ),
  },
  pack: {
    onBack: (c, f, v) => {
      // Half the width of the pack, which grows with the build: a broad of 9 gives 15, a pack from
      // X - 15 to X + 15.
      const w = v.broad + 6;
      const top = f.shoulder - 9;
      c.blob(
        [
          [X - w, top + 6],
          [X - w + 3, top],
          [X, top - 2],
          [X + w - 3, top],
          [X + w, top + 6],
          [X + w - 0.6, f.waist + 6],
          [X, f.waist + 9],
          [X - w + 0.6, f.waist + 6],
        ],
        'linen',
        3.2,
        { part: OVER, volume: 3, round: 8, edge: -1 },
      );
      c.poly(
        [
          [X - w + 1, top + 8],
          [X + w - 1, top + 8],
          [X + w - 3, top + 16],
          [X, top + 19],
          [X - w + 3, top + 16],
        ],
        'linen',
        4.4,
        { part: OVER, edge: -1.4 },
      );
      c.rect(X - 2, top + 15, 4, 5, 'brass', 4, { part: OVER, edge: -1 });
      c.strand(
        [
          [X - w, f.waist + 9],
          [X, f.waist + 10.6],
          [X + w, f.waist + 9],
        ],
        () => 6,
        'teal',
        3.4,
        { part: OVER, round: 1.4 },
      );
      // The straps come after the teal roll to lie over it. Taking 1 off centres a strap 2 wide:
      // with w = 15 the left one starts at X - 8.5, its middle at X - 7.5.
      for (const k of [-0.5, 0.5]) c.rect(X + w * k - 1, f.waist + 6, 2, 8, 'leather', 3, { part: OVER });
      c.ellipse(X + w - 1, f.waist + 2, 2.8, 3.4, 'copper', 3.6, { part: OVER, volume: 2 });
    },
  },
  harp: {
    onBack: (c, f) => {
      const y = f.shoulder;
      c.poly(
        [
          [X - 9, y + 21],
          [X - 6, y - 6],
          [X - 3, y - 7],
          [X - 5, y + 19],
        ],
        'wood',
        4,
        { part: OVER, edge: -1 },
      );
      c.strand(
        [
          [X - 4, y - 6],
          [X + 3, y - 2],
          [X + 8, y - 8],
          [X + 11, y - 3],
        ],
        () => 3.2,
        'brass',
        4,
        { part: OVER },
      );
      c.strand(
        [
          [X - 7, y + 20],
          [X + 3, y + 12],
          [X + 11, y - 3],
        ],
        () => 3,
        'wood',
        3.4,
        { part: OVER },
      );
      // The lower ends rise by 4 per string to follow the climbing wooden edge, and the last upper
      // end is 2 higher, where the brass curls up. String 3 runs from y - 5 to y + 4.
      for (const k of [0, 1, 2, 3])
        c.line(
          [
            [X - 2 + k * 3, y - 3 - (k === 3 ? 2 : 0)],
            [X - 4 + k * 3.4, y + 16 - k * 4],
          ],
          'white',
          5,
          { part: OVER },
        );
    },
  },
  shield: {
    onBack: (c, f) => {
      const y = f.shoulder + 12;
      c.ellipse(X, y, 11, 12, 'brass', 3, { part: OVER, volume: 2, edge: -1 });
      c.ellipse(X, y, 9.4, 10.4, 'blue', 3.4, { part: OVER, volume: 2.4, edge: -1 });
      c.poly(
        [
          [X, y - 7],
          [X + 2, y - 2],
          [X + 7, y - 1],
          [X + 3, y + 2],
          [X + 4, y + 7],
          [X, y + 4],
          [X - 4, y + 7],
          [X - 3, y + 2],
          [X - 7, y - 1],
          [X - 2, y - 2],
        ],
        'brass',
        4.6,
        { part: OVER },
      );
    },
  },
  charts: {
    onBack: (c, f) => {
      // A slanted frame as in slung, but k climbs to the right from the lower end: at(0, 0) is X -
      // 9, shoulder + 22, and at(32, 0) is X + 10.84, shoulder - 1.68.
      const at = (k: number, across: number): Point => [
        X - 9 + k * 0.62 - across * 0.7,
        f.shoulder + 22 - k * 0.74 - across * 0.6,
      ];
      c.poly([at(0, -3), at(0, 3), at(32, 3), at(32, -3)], 'night', 4.4, { part: OVER, volume: 3, edge: -1 });
      for (const k of [1, 16, 30]) c.line([at(k, -3), at(k, 3)], 'brass', 5, { part: OVER });
      // The remainder spreads the dots over the width: 6, 11, 22 and 26 give -1, 1, 0 and 1.
      for (const k of [6, 11, 22, 26]) c.set(...at(k, (k % 3) - 1), 'white', 6);
    },
  },
  daggers: {
    onBack: (c, f) => {
      for (const side of [-1, 1]) {
        const y = f.waist - 1;
        c.line(
          [
            [X + side * 3, y - 4],
            [X - side * 5, y + 5],
          ],
          'steel',
          side < 0 ? 4.4 : 3,
          { part: OVER },
        );
        c.line(
          [
            [X + side * 3, y - 3],
            [X - side * 5, y + 6],
          ],
          'steel',
          2.4,
          { part: OVER },
        );
        c.line(
          [
            [X + side * 6, y - 7],
            [X + side * 3, y - 4],
          ],
          'wood',
          4,
          { part: OVER },
        );
      }
    },
  },
  hammer: {
    onBack: (c, f) => {
      c.line(
        [
          [X + 9, f.shoulder - 4],
          [X - 6, f.waist + 6],
        ],
        'wood',
        4.4,
        { part: OVER },
      );
      c.line(
        [
          [X + 10, f.shoulder - 4],
          [X - 5, f.waist + 6],
        ],
        'wood',
        2.4,
        { part: OVER },
      );
      // Painted last, because the upper end of the handle runs on inside the head.
      c.poly(
        [
          [X + 4, f.shoulder - 8],
          [X + 15, f.shoulder - 1],
          [X + 12, f.shoulder + 4],
          [X + 1, f.shoulder - 3],
        ],
        'steel',
        3,
        { part: OVER, volume: 2, edge: -1, litEdge: 1 },
      );
    },
  },
  book: {
    onBack: (c, f) => {
      c.rect(X - 6, f.waist - 9, 12, 14, 'violet', 3, { part: OVER, edge: -1, litEdge: 1 });
      c.rect(X - 3.4, f.waist - 6, 7, 8, 'violet', 4.4, { part: OVER, edge: -1 });
      c.ellipse(X + 0.4, f.waist - 2, 2, 2, 'brass', 5, { part: OVER });
      c.line(
        [
          [X - 6, f.waist - 9],
          [X - 10, f.shoulder + 1],
        ],
        'leather',
        4,
        { part: OVER },
      );
      c.line(
        [
          [X + 5, f.waist - 9],
          [X + 10, f.shoulder + 1],
        ],
        'leather',
        3,
        { part: OVER },
      );
    },
  },
} satisfies Record<string, Burden>;
export type Carried = keyof typeof CARRIED;
