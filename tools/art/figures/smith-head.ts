/*
 * Paints the smith's head from the front, deep in a bow, from behind and from the side, each at
 * fixed places on the canvas with a vertical offset. Front, back and side draw in rest coordinates
 * inside moved(), which is given the offset for the whole head; the bowed view adds it by hand to
 * its tail and its letter drawing. The order of calls is the depth: what is nearer the viewer is
 * painted later and covers the rest.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import { drawn, type Letters } from '../kit/drawn.ts';
import { path } from '../kit/path.ts';
import { MIDDLE, PART, taper } from './smith-body.ts';

/**
 * bowed works in two ways: as a fraction it bends the outline, and rounded it moves the eyes, nose
 * and mouth, shuts the eyes from 2 on and drops the mouth from 3 on.
 */
export interface HeadPose {
  /** how far the head is lowered: the crown shows, the face shortens */
  bowed?: number;
  blink?: boolean;
  smile?: boolean;
  /** how far the tail of his hair hangs out to the side */
  sway?: number;
}
export function headFront(c: Canvas, dy: number, o: HeadPose = {}): void {
  const bowed = o.bowed ?? 0;
  // The offset is rounded because the features are set pixel by pixel and must keep their places
  // against the outline.
  c.moved(0, Math.round(dy), () => {
    const x = MIDDLE;
    // the tail shows beside the neck
    c.strand(
      [
        [x + 3, 18],
        [x + 7, 23],
        [x + 7.4 + (o.sway ?? 0), 30],
      ],
      taper(4.4, 3.4),
      'silver',
      2.2,
      { part: PART.hair },
    );
    c.poly(
      [
        [x - 3.2, 18],
        [x + 3.2, 18],
        [x + 4, 26],
        [x - 4, 26],
      ],
      'skinFair',
      2.4,
      { part: PART.skin },
    );
    // side is -1 on the left and 1 on the right. The tip of an ear sinks faster than its root:
    // bowed 3 lowers the root by 3 and the tip by 4.8, so the ears droop.
    for (const side of [-1, 1]) {
      const ear: Point[] = [
        [x + side * 6.2, 16.4 + bowed],
        [x + side * 6.2, 12 + bowed],
        [x + side * 13.8, 7.6 + bowed * 1.6],
        [x + side * 10, 13.8 + bowed],
      ];
      c.poly(ear, 'skinFair', side < 0 ? 4.4 : 3.6, { part: PART.head, edge: -1 });
      c.set(x + side * 8 - (side > 0 ? 0 : 1), 12.5 + bowed, 'skinFair', 2.4);
    }
    // a long face with a firm chin
    const chin = 23.4 - bowed * 0.4;
    c.poly(
      [
        [x - 5, 6],
        [x + 5, 6],
        [x + 6.6, 10],
        [x + 6.4, 16.4],
        [x + 5, 20 - bowed * 0.4],
        [x + 2.4, chin],
        [x - 2.4, chin],
        [x - 5, 20 - bowed * 0.4],
        [x - 6.4, 16.4],
        [x - 6.6, 10],
      ],
      'skinFair',
      (px, py) => (px > x + 3.4 || py > 21 ? 3.4 : 4),
      { part: PART.head, volume: 1.2, round: 4, edge: -1, floor: 3 },
    );
    // The face comes before the hair, whose front edge and loose locks fall over it.
    face(c, Math.round(bowed), o);
    // combed back from a high brow; one lock has come loose
    const strand = (pts: Point[], w: (t: number) => number, tone: number) =>
      c.strand(pts, w, 'silver', tone, { part: PART.hair, edge: -1 });
    // The points of the crown stay and the lower ones go down with bowed, so the hair covers more
    // of the brow: the edge at row 6 sinks to 9 at bowed 3.
    c.blob(
      [
        [x - 7.4, 13 + bowed],
        [x - 8, 7],
        [x - 4, 2.6],
        [x + 1, 1.8],
        [x + 6, 3.6],
        [x + 8.2, 8],
        [x + 7.4, 13 + bowed],
        [x + 5.6, 9 + bowed],
        [x + 1, 6 + bowed],
        [x - 3, 6.6 + bowed],
        [x - 5.8, 9.4 + bowed],
      ],
      'silver',
      3.4,
      { part: PART.hair, volume: 2, edge: -1 },
    );
    // These pairs are not points but two offsets from the centre, one near the crown and one lower
    // down. With shift on, the -0.9 changes the tones already there, so the hair has to be painted
    // first.
    for (const [from, to] of path('-3,-6.6 -0.6,-2.4 2,2.6 4,6.4')) {
      c.line(
        [
          [x + from * 0.6, 2.6],
          [x + from, 4.4],
          [x + to, 8 + bowed],
        ],
        'silver',
        -0.9,
        { shift: true },
      );
    }
    strand(
      [
        [x - 3.4, 4.6],
        [x - 6.8, 9 + bowed],
        [x - 6.6, 15 + bowed],
        [x - 5.8, 18 + bowed],
      ],
      taper(2.6, 1.6),
      4.4,
    );
    strand(
      [
        [x + 5.6, 7],
        [x + 7.2, 11 + bowed],
        [x + 6.4, 16 + bowed],
      ],
      taper(2.4, 1.4),
      2.8,
    );
    c.line(
      [
        [x - 4, 4],
        [x - 1, 3],
      ],
      'silver',
      6,
    );
  });
}
/** Eyes that have seen much: low lids, level brows. */
function face(c: Canvas, low: number, o: HeadPose): void {
  const y = 14 + low;
  // Each pair is the left column of an eye and the offset of its outer pixel. That mirrors the
  // eyes: white falls on 19 and 27, the darker teal on 21 and 25.
  for (const [ex, outer] of path('19,0 25,2')) {
    c.line(
      [
        [ex, y - 3],
        [ex + 2, y - 3],
      ],
      'silver',
      1,
    );
    // A shut eye is a single line, and the continue skips the open one; the brow is already drawn.
    // A bowed of 1.5 rounds to 2 and shuts it, 1.4 does not.
    if (o.blink || low > 1) {
      c.line(
        [
          [ex, y],
          [ex + 2, y],
        ],
        'plum',
        2,
      );
      continue;
    }
    c.line(
      [
        [ex, y - 1],
        [ex + 2, y - 1],
      ],
      'plum',
      1,
    );
    c.set(ex + outer, y, 'white', 4);
    c.set(ex + 1, y, 'teal', 3);
    c.set(ex + 2 - outer, y, 'teal', 2);
    c.set(ex + outer, y - 1, 'plum', 2);
  }
  c.set(23, y + 1, 'skinFair', 5);
  c.set(23, y + 2, 'skinFair', 5);
  c.set(24, y + 2, 'skinFair', 3);
  c.set(23, y + 3, 'skinFair', 2.4);
  c.set(24, y + 3, 'skinFair', 2.4);
  // From low 3 on there is no room for a mouth: it would be at row 23, while the chin has risen to
  // about 22.2.
  if (low > 2) return;
  c.line(
    [
      [22, y + 6],
      [24, y + 6],
    ],
    'skinFair',
    1.6,
  );
  if (o.smile) c.set(25, y + 5, 'skinFair', 1.6);
  else c.set(25, y + 6, 'skinFair', 2.4);
}

const CROWN: Letters = {
  1: ['silver', 1],
  2: ['silver', 2],
  3: ['silver', 3],
  4: ['silver', 4],
  5: ['silver', 5],
  6: ['silver', 6],
  c: ['skinFair', 2],
  d: ['skinFair', 3],
  e: ['skinFair', 4],
  k: ['plum', 2],
};
/** Deep in a bow one sees the crown, the parting and two ears. */
export function headBowed(c: Canvas, dy: number): void {
  // The tail takes dy as it is; the letters below take it rounded, since they fill whole pixels.
  // They come second and cover the upper part of the tail.
  c.strand(
    path('29,16 33,24 33.4,33').map(([x, y]): Point => [x, y + dy]),
    taper(4.6, 3),
    'silver',
    2.2,
    {
      part: PART.hair,
    },
  );
  drawn(
    c,
    10,
    4 + Math.round(dy),
    `
..........2333332..........
........334434443332.......
.......34435443544332......
......3443544435443332.....
......4435443443544332.....
.....344354433434453322....
.....345454433434454322....
.....435454432434454332....
.....435454432434454332....
.....435544332343454332....
.dee.435443323234354332.dd.
.deee4354433e3e34354332eeec
..cee435443eeeee334432.eec.
....c43443eeeeeee34432ecc..
.....4344eeeeeeeee3432.....
.....343ekkkeeekkke332.....
......33eeeeeeeeeee32......
.......3.eeeedeeee.2.......
..........eeeddee..........
...........ecccd...........
`,
    CROWN,
    PART.head,
  );
}

export function headBack(c: Canvas, dy: number, sway: number): void {
  c.moved(0, Math.round(dy), () => {
    const x = MIDDLE;
    for (const side of [-1, 1]) {
      const ear: Point[] = [
        [x + side * 6, 15.6],
        [x + side * 6, 11.6],
        [x + side * 13.4, 8.4],
        [x + side * 9.6, 13.4],
      ];
      c.poly(ear, 'skinFair', side < 0 ? 4 : 3, { part: PART.head, edge: -1 });
    }
    c.blob(
      [
        [x - 5, 3.4],
        [x + 5, 3.4],
        [x + 8, 9],
        [x + 7.2, 17],
        [x + 4, 21],
        [x - 4, 21],
        [x - 7.2, 17],
        [x - 8, 9],
      ],
      'silver',
      3.4,
      { part: PART.hair, volume: 2.4, edge: -1 },
    );
    // Each streak spreads at row 11 and gathers again towards the tail: k = 4.4 runs through the
    // offsets 2.2, 5.72 and 4.4.
    for (const k of [-4, -1.4, 1.6, 4.4])
      c.line(
        [
          [x + k * 0.5, 4],
          [x + k * 1.3, 11],
          [x + k, 19],
        ],
        'silver',
        -0.9,
        { shift: true },
      );
    c.line(
      [
        [x - 5, 8],
        [x - 2, 7],
        [x + 2, 7],
      ],
      'silver',
      5.6,
    );
    // a long tail, bound with a teal cord
    c.strand(
      [
        [x, 18],
        [x + sway * 0.6, 28],
        [x + sway, 36],
        [x + sway * 1.4, 43],
      ],
      (t) => (t < 0.5 ? 6.4 : 6.4 - (t - 0.5) * 10),
      'silver',
      3.6,
      { part: PART.hair, round: 1.4 },
    );
    // The cord goes on last, over the place where the tail leaves the hair.
    c.rect(x - 3, 19.4, 6, 2.6, 'teal', 3.4, { part: PART.hair, edge: -1 });
  });
}

export function headSide(c: Canvas, bob: number, sway: number): void {
  // bob is passed on as it comes; stepOf() already rounds the one it makes to whole pixels.
  c.moved(0, bob, () => {
    c.strand(
      [
        [17, 14],
        [14, 22],
        [12.4 - sway * 0.5, 31],
        [12 - sway, 40],
      ],
      (t) => (t < 0.4 ? 6 : 6 - (t - 0.4) * 7),
      'silver',
      3,
      { part: PART.hair, round: 1.3 },
    );
    c.rect(14, 19, 5, 2.6, 'teal', 3.4, { part: PART.hair, edge: -1 });
    c.poly(path('20,18 26,18 26,26 20,26'), 'skinFair', 2.4, { part: PART.skin });
    c.blob(path('20,6 28,6 30.8,11 31,14.6 30.6,18 28.6,21.6 24,21.4 19,17'), 'skinFair', 4, {
      part: PART.head,
      volume: 1.4,
      round: 5,
      edge: -1,
      floor: 3,
    });
    c.set(32, 16, 'skinFair', 4);
    c.set(31, 16, 'skinFair', 4);
    c.set(31, 17, 'skinFair', 3);
    // the eye looks ahead
    c.line(path('27,12 30,12'), 'plum', 2);
    c.set(29, 13, 'teal', 1);
    c.set(28, 13, 'teal', 2);
    c.set(28, 14, 'teal', 4);
    c.set(29, 14, 'teal', 4);
    c.set(27, 13, 'white', 5);
    c.line(path('29,19 30,19'), 'skinFair', 1);
    c.blob(path('17,17 14.4,11 16.6,5 22,2.6 28.6,4 31,9 28,8.6 25.4,11 23.4,16 21.6,20'), 'silver', 3.4, {
      part: PART.hair,
      volume: 2,
      edge: -1,
    });
    c.strand(path('26,5 25.6,11 24.6,20'), taper(4, 1.6), 'silver', 4.2, { part: PART.hair });
    c.strand(path('26,4.6 29,6.6 30.4,10.6'), taper(3.4, 1.4), 'silver', 4.4, { part: PART.hair });
    for (const k of [0, 1, 2])
      c.line(
        [
          [23 - k, 4 + k],
          [18 - k, 9 + k * 2],
          [17, 15 + k],
        ],
        'silver',
        -0.7,
        { shift: true },
      );
    c.line(path('19,6 22,5'), 'silver', 6);
    // The ear comes after the hair to lie on top of it, and points back to the left from its root
    // near column 22.
    c.poly(path('22.6,16 21.4,12.4 11.4,7.4 16.4,13.6'), 'skinFair', 4.2, { part: PART.head, edge: -1 });
    c.line(path('15,10 20,13'), 'skinFair', 2.4);
  });
}
