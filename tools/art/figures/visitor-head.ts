import type { Canvas, Point } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { type Frame, type Hat, PART, type Visitor, X } from './visitor-parts.ts';

/** Hair and hat from behind, or with a face too far away for eyes. */
export function head(c: Canvas, v: Visitor, f: Frame, front = false): void {
  const skin = v.skin ?? 'skinFair';
  const { top: t, sway } = f;
  const hat = v.hat ?? 'none';
  const ramp = v.hairRamp;
  const O = { part: PART.hair, volume: 2.4, edge: -1 };
  c.rect(X - 3, t + 15, 6, 7, skin, 2.6, { part: PART.skin });
  const bare = v.hair === 'bald' || v.hair === 'rim';
  if (!bare || hat === 'none') {
    for (const side of [-1, 1])
      c.ellipse(X + side * 7.6, t + 11.6, 1.8, 2.8, skin, 3.6, { part: PART.skin, edge: -1 });
  }
  c.ellipse(X, t + 9.6, 7.6, 9, skin, 3.8, { part: PART.skin, volume: 1.6, edge: -1 });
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
    case 'wild':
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
    case 'braids':
      cap(16);
      locks();
      for (const side of [-1, 1]) {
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
      c.line(
        [
          [X - 4, t + 4],
          [X - 1, t + 3],
        ],
        skin,
        5.4,
      );
      break;
    case 'none':
      break;
  }
  if (front) face(c, v, f);
  if (hat !== 'none') wear(c, hat, v.hatRamp ?? v.cloth, v, f);
  if (front && (hat === 'hood' || hat === 'helm')) {
    // what can be seen inside
    c.ellipse(X, f.top + 11.6, 5, 6, hat === 'helm' ? 'darksteel' : skin, 2.4, { part: PART.skin, edge: -1 });
    if (hat === 'helm') c.rect(X - 4, f.top + 10, 8, 2, 'ink', 0, { part: PART.skin });
  }
}
function face(c: Canvas, v: Visitor, f: Frame): void {
  const t = f.top;
  c.ellipse(X, t + 11, 6, 7.6, v.skin ?? 'skinFair', (x) => (x > X + 2 ? 3 : 4), {
    part: PART.skin,
    edge: -1,
  });
  if (v.hair === 'bald' || v.hair === 'none') return;
  if (v.hair === 'rim') {
    c.blob(
      [
        [X - 6, t + 12],
        [X, t + 14],
        [X + 6, t + 12],
        [X + 4, t + 20],
        [X, t + 23],
        [X - 4, t + 20],
      ],
      v.hairRamp,
      4,
      { part: PART.hair, edge: -1 },
    );
    return;
  }
  c.blob(
    [
      [X - 7, t + 9],
      [X - 6, t + 2],
      [X, t + 0.4],
      [X + 6, t + 2],
      [X + 7, t + 9],
      [X + 4, t + 6],
      [X - 1, t + 5],
      [X - 4, t + 6.6],
    ],
    v.hairRamp,
    3.6,
    { part: PART.hair, edge: -1 },
  );
}

function wear(c: Canvas, hat: Hat, r: RampName, v: Visitor, f: Frame): void {
  const { top: t, sway } = f;
  const O = { part: PART.hat, volume: 2.6, edge: -1 };
  const at = (pts: Point[]) => pts.map(([x, y]): Point => [X + x, t + y]);
  switch (hat) {
    case 'witch':
      c.blob(at(path('-7.6,7 -5,-2 0,-9 7,-11.5 12,-8 7,-7 6.4,-1 7.8,7')), r, 3, O);
      c.blob(at(path('-7.8,4.6 0,7 7.8,4.6 8,8 0,10 -8,8')), v.trim, 3, { ...O, volume: 1 });
      c.ellipse(X, t + 9, 17, 4.4, r, 3.2, { ...O, litEdge: 0.8 });
      c.ellipse(X, t + 6.4, 8, 2.6, v.trim, 2.6, { part: PART.hat });
      break;
    case 'hood':
      c.blob(at(path('0,-2 7,0 10.4,8 9.8,17 12,24 0,27 -12,24 -9.8,17 -10.4,8 -7,0')), r, 3.2, {
        ...O,
        round: 8,
        litEdge: 0.5,
      });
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
      c.strand(
        [
          [X + 5, t + 4],
          [X + 11, t - 2],
          [X + 15 + sway * 0.5, t - 7],
        ],
        (u) => 3.4 - u * 2.6,
        'white',
        4,
        { part: PART.hat },
      );
      break;
    case 'cap':
      c.blob(at(path('-8,9 -8.4,2 0,-2 8.4,2 8,9 0,10')), r, 3, O);
      c.line(at(path('-8,8 8,8')), v.trim, 4);
      break;
    case 'helm':
      c.blob(at(path('-8.8,14 -9,5 -4,-1 4,-1 9,5 8.8,14 7,19 -7,19')), r, 3, { ...O, volume: 3.6 });
      c.line(at(path('0,-1 0,18')), r, 5);
      c.line(at(path('1,-1 1,18')), r, 1.4);
      c.line(at(path('-8,13 8,13')), r, 1.6);
      c.strand(
        [
          [X, t],
          [X + 2 + sway, t + 6],
          [X + 1 + sway * 1.6, t + 22],
        ],
        (u) => 4.6 - u * 2.4,
        v.trim,
        3.4,
        { part: PART.hat },
      );
      break;
    case 'horns':
      c.blob(at(path('-8.8,14 -9,5 -4,-1 4,-1 9,5 8.8,14 7,19 -7,19')), r, 3, { ...O, volume: 3.6 });
      for (const side of [-1, 1])
        c.strand(
          [
            [X + side * 7, t + 5],
            [X + side * 12, t + 1],
            [X + side * 12, t - 5],
          ],
          (u) => 4.4 - u * 3.6,
          'parchment',
          4,
          { part: PART.hat },
        );
      c.line(at(path('0,0 0,18')), r, 1.4);
      break;
    case 'veil':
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
    case 'tiara':
      c.line(at(path('-8,5 0,7 8,5')), 'brass', 5, { part: PART.hat });
      c.line(at(path('-8,6 0,8 8,6')), 'brass', 3, { part: PART.hat });
      break;
    case 'scarf':
      c.blob(at(path('-8.4,10 -8.6,3 0,-1.4 8.6,3 8.4,10 0,12')), r, 3.4, O);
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
    case 'none':
      break;
  }
}
