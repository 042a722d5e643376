/*
 * Paints the back of a visitor's head from the inside out: neck, ears, skull, collar, then the
 * hair by its style, and the hat over all of it. Everything hangs from f.top, so the head sinks
 * with the breath as one piece. Many styles begin with the same two steps, cap for the mass of
 * hair and locks for the strands on it, and then add what sets them apart. Long hair takes more of
 * f.sway the further it is from the scalp.
 */
import type { Canvas } from '../kit/canvas.ts';
import { drawn } from '../kit/drawn.ts';
import { path } from '../kit/path.ts';
import { wear } from './visitor-hats.ts';
import { type Frame, PART, type Visitor, X } from './visitor-parts.ts';

/** Hair and hat from behind. */
export function head(c: Canvas, v: Visitor, f: Frame): void {
  const skin = v.skin ?? 'skinFair';
  const { top: t, sway } = f;
  const hat = v.hat ?? 'none';
  const ramp = v.hairRamp;
  const O = { part: PART.hair, volume: 2.4, edge: -1 };
  // a pack rises above the neck
  const hasNeck = v.carried !== 'pack';
  // Runs from 15 to 22 below the crown, past the shoulder line at 20.4, so no gap opens above the
  // coat. The skull comes later and covers its upper end.
  if (hasNeck) c.rect(X - 3, t + 15, 6, 7, skin, 2.6, { part: PART.skin });
  // A bald or rimmed head loses its ears only under a hat. With other hair they are painted first
  // and the hair decides what is left: they reach 9.4 from the middle, so a pixel shows beside a
  // cap of 8.4 and nothing beside the bob's 9.4.
  const bare = v.hair === 'bald' || v.hair === 'rim';
  if (!bare || hat === 'none') {
    for (const side of [-1, 1])
      c.ellipse(X + side * 7.6, t + 11.6, 1.8, 2.8, skin, 3.6, { part: PART.skin, edge: -1 });
  }
  c.ellipse(X, t + 9.6, 7.6, 9, skin, 3.8, { part: PART.skin, volume: 1.6, edge: -1 });
  // the lit ear is a thing of its own, and no snout
  c.line(
    path('-7,9 -7,15').map(([x, y]) => [X + x, t + y] as const),
    skin,
    1.6,
    { part: PART.skin },
  );
  // A collar in the colour of the coat, and wood for fur because body paints the fur round the
  // shoulders in wood. It counts as skin, so the shadow of the hair, which falls on body and over,
  // leaves it out.
  if (hasNeck)
    c.rect(X - 4, t + 19, 8, 3, v.coat === 'fur' ? 'wood' : v.cloth, 2, { part: PART.skin, edge: -1 });
  // Darkens what is already there along four strands that start close together, spread, and draw
  // in again. It needs cap before it, since it has no hair of its own to show except the short
  // highlight at the end.
  const locks = (by = -0.9) => {
    for (const k of [-4.4, -1.6, 1.4, 4.2])
      c.line(
        [
          [X + k * 0.5, t + 2],
          [X + k * 1.3, t + 9],
          [X + k, t + 15],
        ],
        ramp,
        by,
        { shift: true },
      );
    c.line(
      [
        [X - 5, t + 5],
        [X - 1, t + 4],
      ],
      ramp,
      5.4,
    );
  };
  // Here bottom is how far below the crown the hair ends, and wide is half its width at its
  // broadest, 7 below the crown. The corners at the nape are drawn in, so that it rounds off.
  const cap = (bottom: number, wide = 8.4) =>
    c.blob(
      [
        [X - 5, t + 0.6],
        [X + 5, t + 0.6],
        [X + wide, t + 7],
        [X + wide - 0.8, t + bottom - 3],
        [X + 4, t + bottom],
        [X - 4, t + bottom],
        [X - wide + 0.8, t + bottom - 3],
        [X - wide, t + 7],
      ],
      ramp,
      3.4,
      O,
    );
  switch (v.hair) {
    case 'short':
      cap(16);
      locks();
      break;
    case 'bob':
      cap(20, 9.4);
      locks();
      break;
    case 'cloud':
      cap(18, 10);
      // Tufts round the rim come first and the inner ones after, so the inner ones overlap
      // outwards. The tone drops from left to right, from 4.05 at -11 to 2.95 at 11.
      for (const [k, y] of [
        [-11, 12],
        [11, 12],
        [-9.4, 18],
        [9.4, 18],
        [-10, 5],
        [10, 5],
        [-5, 21],
        [5, 21],
        [0, 22],
        [-5.6, 0],
        [5.6, 0],
        [0, -2],
        [-5, 14],
        [5, 14],
        [0, 9],
        [-5.4, 6],
        [5.4, 6],
        [0, 16],
        [0, 3],
      ])
        c.ellipse(X + k + sway * 0.2, t + y, 4.4, 4.2, ramp, 3.5 - k * 0.05, { ...O, edge: -1.3 });
      break;
    case 'wild':
      // The spikes come before the cap, which hides their roots. The middle one ends 10 below the
      // crown and the outer ones 16 below.
      for (const k of [-1, -0.5, 0, 0.5, 1])
        c.strand(
          [
            [X + k * 3, t + 4],
            [X + k * 9, t + 4 + Math.abs(k) * 6],
            [X + k * 11, t + 10 + Math.abs(k) * 6],
          ],
          (u) => 6 - u * 5,
          ramp,
          3.2,
          { part: PART.hair },
        );
      cap(18, 9);
      locks();
      break;
    case 'long':
      // Down to 20 below the crown the outline stays still; the lower points all take the full
      // sway, so the hair swings from the shoulders.
      c.blob(
        [
          [X - 5, t + 0.6],
          [X + 5, t + 0.6],
          [X + 8.6, t + 8],
          [X + 8.8, t + 20],
          [X + 7 + sway, t + 36],
          [X + sway, t + 39],
          [X - 7 + sway, t + 36],
          [X - 8.8, t + 20],
          [X - 8.6, t + 8],
        ],
        ramp,
        3.4,
        { ...O, round: 8 },
      );
      // Stands in for locks, whose strands stop at 15 and do not sway; these run to 35 and follow
      // the hem.
      for (const k of [-5, -2, 1.4, 4.6])
        c.line(
          [
            [X + k * 0.5, t + 3],
            [X + k * 1.2, t + 14],
            [X + k + sway, t + 35],
          ],
          ramp,
          -1,
          { shift: true },
        );
      c.line(
        [
          [X - 6, t + 7],
          [X - 1, t + 6],
          [X + 4, t + 7],
        ],
        ramp,
        5.2,
      );
      break;
    case 'tail':
      cap(16);
      locks();
      // The root is fixed, the middle takes half the sway and the end 1.4 times the sway, like
      // something hung from one point.
      c.strand(
        [
          [X, t + 10],
          [X + 1 + sway * 0.5, t + 20],
          [X + sway * 1.4, t + 32],
        ],
        (u) => 6.6 - u * 4.6,
        ramp,
        3.8,
        { part: PART.hair, round: 1.3 },
      );
      // Follows the tail so that the ribbon covers its thick root.
      c.rect(X - 2.6, t + 10, 5, 2.4, v.trim, 4.4, { part: PART.hair, edge: -1 });
      break;
    case 'bun':
      cap(16);
      locks();
      c.ellipse(X, t + 6, 4.6, 4.2, ramp, 4, { ...O, volume: 3 });
      c.line(
        [
          [X - 5, t + 8],
          [X + 5, t + 4],
        ],
        'brass',
        4.6,
        { part: PART.hair },
      );
      break;
    case 'knot':
      cap(16);
      locks();
      c.ellipse(X, t + 15, 4.4, 3.8, ramp, 3.8, { ...O, volume: 3 });
      break;
    case 'wreath':
      cap(16);
      locks();
      for (const k of [-8, -4.8, -1.6, 1.6, 4.8, 8])
        c.ellipse(X + k, t + 6.6 - Math.abs(k) * 0.24, 2.6, 2.4, ramp, 4, { ...O, edge: -1.6 });
      break;
    case 'braids':
      cap(16);
      locks();
      for (const side of [-1, 1]) {
        // Every other link sits a pixel further out, which gives the plait its zigzag. The sway
        // builds up link by link to 0.6 of its value at the sixth, 32 below the crown, just above
        // the ribbon.
        for (let k = 0; k < 6; k++)
          c.ellipse(X + side * (5.4 + (k % 2)) + sway * k * 0.12, t + 17 + k * 3, 2.7, 2.2, ramp, 3.8, {
            ...O,
            edge: -1.4,
          });
        c.rect(X + side * 5.6 - 2, t + 33, 4, 2, v.trim, 4.4, { part: PART.hair });
      }
      break;
    case 'rim':
      // a bald crown above a full wreath of hair
      c.blob(
        [
          [X - 8.4, t + 7],
          [X - 4, t + 8.6],
          [X, t + 8],
          [X + 4, t + 8.6],
          [X + 8.4, t + 7],
          [X + 8.8, t + 14],
          [X + 5, t + 19],
          [X, t + 20],
          [X - 5, t + 19],
          [X - 8.8, t + 14],
        ],
        ramp,
        3.4,
        O,
      );
      for (const k of [-5, -1.6, 2, 5])
        c.line(
          [
            [X + k, t + 10],
            [X + k * 0.9, t + 18],
          ],
          ramp,
          -1,
          { shift: true },
        );
      c.line(
        [
          [X - 3, t + 3],
          [X, t + 2],
        ],
        skin,
        5,
      );
      break;
    case 'bald':
      // The skull painted above is already the finished head, so a highlight is enough.
      c.line(
        [
          [X - 4, t + 4],
          [X - 1, t + 3],
        ],
        skin,
        5.4,
      );
      break;
    case 'ringlets':
      // The pairs read by path below are no points but a start and a number of turns. With 6,5 the
      // first turn is 6 below the crown, and the fifth, at 4 rows a turn, 22 below. A curl is 5
      // rows tall, so each overlaps the next by one. The sideways shift is rounded to whole
      // pixels: at a sway of 1.3 the second turn stays put and the fifth moves by one.
      cap(16);
      locks();
      // four hang by themselves, and none is as long as the next
      for (const [k, [from, turns]] of path('8,3 6,5 8,4 7,3').entries())
        for (let turn = 0; turn < turns; turn++)
          drawn(
            c,
            X - 10 + k * 5 + Math.round(sway * turn * 0.25),
            t + from + turn * 4,
            CURL,
            { a: [ramp, 5], b: [ramp, 4], c: [ramp, 3], d: [ramp, 1] },
            PART.hair,
          );
      break;
    case 'topknot':
      // No cap here: the sides of the skull stay bare, and only a flat patch of hair lies under
      // the root of the tail.
      c.ellipse(X, t + 3.4, 6, 3.4, ramp, 3.4, O);
      c.strand(
        [
          [X, t],
          [X + 1 + sway * 0.4, t + 6],
          [X + 1 + sway, t + 15],
          [X + sway * 1.4, t + 27],
        ],
        (u) => 7 - u * 4,
        ramp,
        3.8,
        { part: PART.hair, round: 1.3 },
      );
      c.rect(X - 2.6, t - 1, 4, 3, v.trim, 4.4, { part: PART.hair, edge: -1 });
      break;
    case 'none':
      break;
  }
  // Last, so that the hat covers the hair. Without a colour of its own it takes that of the coat.
  if (hat !== 'none') wear(c, hat, v.hatRamp ?? v.cloth, v, f);
}
/** One turn of a ringlet. */
const CURL = `
daabd
aabbc
abbcc
dbccd
.ddd.
`;
