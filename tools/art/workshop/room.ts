/*
 * Paints the fixed backdrop of the workshop, from the walls forward to the light on the floor.
 * Later calls cover earlier ones, so beams hide the seams of the walls, and ceiling and peg rail
 * come after both. Nothing here depends on the frame.
 */
import type { Canvas } from '../kit/canvas.ts';
import { drawn } from '../kit/drawn.ts';
import { path } from '../kit/path.ts';
import { Random } from '../kit/random.ts';
import { beam, boards, floor, masonry, shade } from '../scenes/building.ts';

/**
 * The first row of the floor. Walls, posts and skirting are measured from it, but the window light
 * has fixed rows of its own and would not follow a change.
 */
const FLOOR = 112;

/** Walls, beams and floor: everything that never stands in front of the smith. */
export function room(c: Canvas): void {
  const rnd = new Random('workshop');
  boards(c, 106, 0, 214, FLOOR, 'wood', 2.3, rnd, 11);
  masonry(c, 0, 0, 108, FLOOR, 'stone', 2.8, rnd, { size: 8 });
  masonry(c, 108, 97, 212, FLOOR - 97, 'stone', 2.7, rnd, { size: 7 });
  beam(c, 108, 93, 212, 4);
  // The first post spans 103 to 109 and so covers the seam at 108, where stone meets boards.
  for (const x of [103, 204, 313]) beam(c, x, 0, 6, FLOOR);
  floor(c, FLOOR, 'wood', 3, 'planks');
  // a skirting board and the shadow of the wall
  c.rect(0, FLOOR - 3, 320, 3, 'wood', 2, { litEdge: 1 });
  shade(
    c,
    [
      [0, FLOOR],
      [320, FLOOR],
      [320, FLOOR + 4],
      [0, FLOOR + 4],
    ],
    -0.9,
  );
  ceiling(c);
  pegRail(c);
  // the panes of the window behind the viewer lie on the floor
  for (const [x, y] of path('150,124 172,124 146,138 171,138')) {
    const skew = (y - 124) * 0.35;
    shade(
      c,
      [
        [x - skew, y],
        [x + 18 - skew, y],
        [x + 15 - skew, y + 11],
        [x - 4 - skew, y + 11],
      ],
      0.9,
    );
  }
}

function ceiling(c: Canvas): void {
  c.rect(0, 0, 320, 7, 'wood', 2.4, { edge: -1.4 });
  c.line(path('0,6 320,6'), 'wood', 0.6);
  for (const x of [36, 112, 190, 248, 300]) {
    c.poly(
      [
        [x, 0],
        [x + 13, 0],
        [x + 11, 11],
        [x + 2, 11],
      ],
      'wood',
      3,
      { edge: -1.4, litEdge: 1 },
    );
  }
  // HERBS gets its value further down. That works because it is read when the room is painted,
  // after the module has loaded. Both leaf letters take the bundle's own colour, one light and one
  // dark.
  for (const [x, leaf] of [
    [122, 'green'],
    [131, 'violet'],
    [140, 'brass'],
  ] as const)
    drawn(c, x, 7, HERBS, { s: ['linen', 3], t: ['crimson', 4], a: [leaf, 4], b: [leaf, 2] }, 2);
}
/** They dry under the beam, head down. */
const HERBS = `
...s...
...s...
..sss..
..ttt..
..aab..
.aabab.
.abaab.
aabaabb
abaabab
ab.ab.b
.a.a..b
`;

/** Tools hang beside the door. */
function pegRail(c: Canvas): void {
  beam(c, 163, 70, 40, 3);
  // Handles start at row 73, right under the rail. Each ends one row inside its head: 9 long
  // reaches row 81, where the hammer's head begins.
  const tool = (x: number, length: number) => c.rect(x, 73, 2, length, 'wood', 4, { edge: -1 });
  tool(168, 9);
  c.rect(165, 81, 8, 4, 'darksteel', 4.4, { edge: -1, litEdge: 1 });
  // The two legs mirror each other: the left one bends out to 179 and back in to 181, the right
  // one to 184 and 182.
  for (const x of [180, 183])
    c.line(
      [
        [x, 73],
        [x + (x > 181 ? 1 : -1), 80],
        [x + (x > 181 ? -1 : 1), 89],
      ],
      'steel',
      3.6,
    );
  tool(194, 6);
  c.poly(path('191,78 198,78 196,88 193,88'), 'steel', 4, { edge: -1.4 });
}
