import type { Canvas, Point } from '../kit/canvas.ts';
import { EMISSIVE } from '../kit/light.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { archPoints, beam, boards, shade } from '../scenes/building.ts';
import { fillShelf } from '../scenes/things.ts';

/** `open` runs from 0 (shut) to 1. */
export function door(c: Canvas, open = 0): void {
  c.poly(archPoints(108, 160, 28, 114), 'stone', 3.7, { edge: -1.4, litEdge: 1 });
  for (const y of [58, 70, 82, 94, 106]) {
    c.line(
      [
        [108, y],
        [112, y],
      ],
      'stone',
      2,
    );
    c.line(
      [
        [156, y],
        [159, y],
      ],
      'stone',
      1.6,
    );
  }
  for (let k = 1; k < 8; k++) {
    const a = (k / 8) * Math.PI;
    c.line(
      [
        [134 - Math.cos(a) * 22, 54 - Math.sin(a) * 22],
        [134 - Math.cos(a) * 26, 54 - Math.sin(a) * 26],
      ],
      'stone',
      1.8,
    );
  }
  const way = c.inside(archPoints(112, 156, 32, 114));
  street(c, way);
  const rnd = new Random('door');
  const width = Math.round(44 * (1 - open * 0.72));
  boards(c, 112, 32, width, 82, 'wood', 4.2, rnd, Math.max(3, Math.round(7 * (1 - open * 0.6))), (x, y) =>
    way.has(x, y),
  );
  if (open)
    shade(
      c,
      [
        [112, 32],
        [112 + width, 32],
        [112 + width, 114],
        [112, 114],
      ],
      -0.7,
    );
  for (const y of [58, 96]) {
    c.rect(113, y, Math.round(30 * (1 - open * 0.7)), 3, 'darksteel', 3.8, { litEdge: 1, edge: -1 });
    for (const x of [116, 125, 134]) if (x < 112 + width - 8) c.set(x, y + 1, 'brass', 4);
  }
  if (open < 0.3) {
    // a small barred window lets the day in
    c.rect(127, 42, 14, 12, 'darksteel', 3.4, { edge: -1 });
    for (let y = 44; y < 52; y++)
      for (let x = 129; x < 139; x++) c.set(x, y, y < 48 ? 'ice' : 'green', y < 48 ? 4 : 3.4, EMISSIVE);
    for (const x of [132, 135])
      c.line(
        [
          [x, 43],
          [x, 53],
        ],
        'darksteel',
        3,
      );
  }
  const knob = 112 + width - 6;
  c.ellipse(knob, 80, 2.8, 3, 'brass', 3.4, { volume: 2 });
  c.ellipse(knob, 80.4, 1.3, 1.4, 'wood', 2);
  // the bell over the door
  c.line(path('148,36 152,33'), 'darksteel', 4);
  c.poly(path('145,41 146,37 149,37 150,41'), 'brass', 4, { edge: -1 });
  c.set(147, 42, 'brass', 2);
}
/** What the open door shows: the road, a hedge, the mountains. */
function street(c: Canvas, way: { has(x: number, y: number): boolean }): void {
  for (let y = 32; y < 114; y++) {
    for (let x = 112; x < 156; x++) {
      if (!way.has(x, y)) continue;
      const ridge = 62 - Math.abs(((x * 1.7) % 26) - 13) * 0.7;
      const hedge = 84 + Math.sin(x * 0.9) * 1.6;
      if (y > 92) c.set(x, y, 'linen', 2.8 + ((x * 5 + y * 3) % 11 === 0 ? -1 : 0), EMISSIVE);
      else if (y > hedge) c.set(x, y, 'green', 3 + ((x + y) % 3 === 0 ? 0.7 : 0), EMISSIVE);
      else if (y > ridge) c.set(x, y, 'blue', 3.4, EMISSIVE);
      else c.set(x, y, 'ice', y < 46 ? 4 : 5, EMISSIVE);
    }
  }
}

export function lantern(c: Canvas, frame: number): void {
  // it hangs beside the notice board, clear of the board's frame
  c.line(path('162,22 170,22'), 'darksteel', 4);
  c.line(path('163,23 166,23'), 'darksteel', 2);
  c.line(path('167,22 167,25'), 'darksteel', 3);
  c.poly(path('163,28 167.5,24.6 172,28'), 'brass', 4, { edge: -1 });
  c.rect(164, 28, 7, 9, 'flame', 4, { part: EMISSIVE });
  c.rect(165, 30, 5, 7, 'flame', 5, { part: EMISSIVE });
  const lean = [0, 0, 1, 1, 0, -1, -1, 0][frame];
  c.rect(167 + (lean > 0 ? 1 : 0) - (lean < 0 ? 1 : 0), 31, 1, 2, 'flame', 6, { part: EMISSIVE });
  c.rect(166, 33, 3, 3, 'flame', 6, { part: EMISSIVE });
  for (const x of [163, 171]) c.rect(x, 28, 1, 9, 'brass', 3);
  c.rect(162, 37, 11, 2, 'brass', 3, { edge: -1 });
}

export function board(c: Canvas, frame: number): void {
  beam(c, 172, 15, 30, 48, 'wood', 3.4);
  c.rect(175, 18, 24, 42, 'leather', 3, { edge: 1, litEdge: -1 });
  for (let k = 0; k < 60; k++) c.shift(175 + ((k * 17) % 24), 18 + ((k * 29) % 42), -0.6);
  const note = (x: number, y: number, w: number, h: number, seal: 'red' | 'blue' | 'brass', lifted = 0) => {
    c.rect(x, y, w, h, 'parchment', 4.2, { edge: -1.4 });
    for (let line = 3; line < h - 2; line += 2)
      c.line(
        [
          [x + 1, y + line],
          [x + w - 3, y + line],
        ],
        'parchment',
        2,
      );
    c.set(x + (w >> 1), y, seal, 4);
    c.set(x + (w >> 1), y + 1, seal, 2);
    // one corner curls in the draught
    for (let k = 0; k < lifted; k++)
      c.line(
        [
          [x + w - 2 - k, y + h - 1],
          [x + w - 1, y + h - 2 - k],
        ],
        'parchment',
        6,
      );
  };
  note(176, 20, 10, 13, 'red');
  note(188, 19, 10, 10, 'blue');
  note(177, 36, 9, 11, 'brass', [0, 1, 2, 3, 2, 1, 0, 0][frame]);
  note(188, 32, 9, 14, 'red');
  note(180, 49, 14, 9, 'blue', [0, 0, 0, 1, 2, 1, 0, 0][frame]);
}

/** The known world, with pins where the swords have gone. */
export function map(c: Canvas, frame: number): void {
  beam(c, 211, 17, 46, 4, 'wood', 4);
  for (const x of [210, 256]) c.ellipse(x + 0.5, 19, 2.4, 2.6, 'brass', 4, { volume: 2, edge: -1 });
  for (const x of [222, 246])
    c.line(
      [
        [x, 13],
        [x + (x < 230 ? 2 : -2), 17],
      ],
      'linen',
      3,
    );
  c.rect(214, 20, 40, 62, 'wood', 6, { edge: -1.4 });
  c.rect(216, 22, 36, 58, 'wood', 3);
  c.rect(217, 23, 34, 56, 'wood', 5.4);
  const land = (x: number, y: number) =>
    Math.sin(x * 0.21 + 1) * 5 +
    Math.sin(y * 0.16 + x * 0.05) * 6 +
    Math.sin((x - y) * 0.12) * 4 -
    Math.abs(x - 234) * 0.28;
  for (let y = 23; y < 79; y++) {
    for (let x = 217; x < 251; x++) {
      const v = land(x, y);
      if (v > 0.4) c.set(x, y, v > 5.4 ? 'wood' : 'green', v > 5.4 ? 3.6 : 3.6);
      else if (v > -0.9) c.set(x, y, 'wood', 2);
      else if ((x * 3 + y * 7) % 23 === 0) c.set(x, y, 'wood', 4.4);
    }
  }
  c.line(path('224,70 230,60 237,57 240,44 233,34'), 'red', 2, { clip: (x, y) => (x + y) % 3 > 0 });
  const pins: readonly (readonly [number, number, 'red' | 'teal' | 'brass'])[] = [
    [224, 69, 'red'],
    [238, 56, 'teal'],
    [232, 33, 'brass'],
    [245, 39, 'red'],
  ];
  for (const [i, [x, y, r]] of pins.entries()) {
    c.set(x, y, r, 4);
    c.set(x + 1, y, r, 2);
    c.set(x, y - 1, r, frame === i * 2 ? 6 : 5);
  }
  beam(c, 212, 81, 44, 3, 'wood', 3.6);
  // a shelf with rolled charts below
  beam(c, 210, 101, 46, 3, 'wood', 3.8);
  for (const [x, y] of path('214,98 219,98 224,98 216.5,94.6 221.5,94.6')) {
    c.ellipse(x + 2, y, 2.5, 2.5, 'parchment', 4, { edge: -2 });
    c.set(x + 1, y - 0.5, 'parchment', 1);
  }
  c.ellipse(241, 94, 5.6, 5.6, 'blue', 3, { volume: 3, edge: -1 });
  c.line(path('237,92 241,90 243,93 240,96'), 'green', 4);
  c.line(path('235,89 246,99'), 'brass', 4);
  c.rect(238, 99, 7, 2, 'brass', 4);
}

/** Full of books; the lower boards fill with the shop's records. */
export function shelf(c: Canvas, frame: number): void {
  const rnd = new Random('shelf');
  c.rect(272, 10, 46, 115, 'darkwood', 1.4);
  for (const y of [31, 52, 73, 94, 116]) {
    fillShelf(c, 276, 313, y, 16, rnd);
    shade(
      c,
      [
        [275, y - 19],
        [314, y - 19],
        [314, y - 16],
        [275, y - 16],
      ],
      -1,
    );
    beam(c, 274, y, 42, 3, 'wood', 4);
  }
  for (const x of [270, 314]) beam(c, x, 8, 4, 118, 'wood', 3.4);
  beam(c, 268, 7, 52, 4, 'wood', 4);
  beam(c, 270, 119, 48, 8, 'wood', 3);
  // now and then a title catches the light
  const glint: Point = path('299,26 306,47 296,68 304,89')[frame >> 1] as unknown as Point;
  if (frame % 2 === 0) c.set(glint[0], glint[1], 'brass', 6);
}

export function crystal(c: Canvas, frame: number, broken = false): void {
  for (let y = 8; y < 27; y++) c.set(273 + (y % 2), y, 'darksteel', y % 4 < 2 ? 4 : 3);
  c.poly(path('266,29 270,26 277,26 281,29'), 'brass', 4, { edge: -1 });
  const bob = broken ? 0 : Math.round(Math.sin((frame / 8) * Math.PI * 2) * 0.6);
  const glow = broken ? -1.6 : Math.sin((frame / 8) * Math.PI * 2 + 2) * 0.4;
  const r = broken ? 'blue' : 'ice';
  const part = broken ? 1 : EMISSIVE;
  const facet = (tone: number, pts: Point[]) =>
    c.poly(
      pts.map(([x, y]) => [x, y + bob] as Point),
      r,
      tone + glow,
      { part },
    );
  facet(2.4, path('273.5,30 284,44 280,64 273.5,80 267,64 263,44'));
  facet(4.6, path('273.5,30 263,44 269,46'));
  facet(4, path('273.5,30 269,46 278,46'));
  facet(3, path('273.5,30 278,46 284,44'));
  facet(3.6, path('263,44 269,46 271,68 267,64'));
  facet(4.9, path('269,46 278,46 275,70 271,68'));
  facet(2.4, path('278,46 284,44 280,64 275,70'));
  facet(2, path('271,68 275,70 273.5,80'));
  if (broken) {
    c.line(path('266,42 270,50 268,56 275,62 273,70'), 'ink', 1);
    c.line(path('270,50 277,48 282,52'), 'ink', 1);
    c.poly(path('279,56 284,50 284,60'), 'ink', 0);
    for (const [x, y] of path('264,82 270,84 279,83'))
      c.poly(
        [
          [x, y],
          [x + 2, y - 3],
          [x + 4, y],
        ],
        'blue',
        3,
      );
    return;
  }
  c.line(
    [
      [269, 47 + bob],
      [271, 60 + bob],
    ],
    'white',
    6,
    { part },
  );
  c.set(268, 40 + bob, 'white', 6, part);
  // the image of a far place drifts inside
  for (let k = 0; k < 4; k++) {
    const life = ((frame + k * 2) % 8) / 8;
    c.set(270 + ((k * 3) % 8), 66 - life * 22 + bob, 'white', life < 0.7 ? 5 : 3, part);
  }
}
