/*
 * Paints the strip in which the smith strikes the iron, one picture per row of FRAMES. pose()
 * stacks the figure from back to front on a small canvas; forging() brightens what is near the
 * iron, renders, and adds swish and sparks to the rendered picture; forSheet() spreads the result
 * over the full sheet size. The glow has to come before rendering, since it reads and shifts the
 * tones of the canvas.
 */
import { Canvas, type Point } from '../kit/canvas.ts';
import { drawn, type Letters } from '../kit/drawn.ts';
import { Picture, strip } from '../kit/image.ts';
import { path } from '../kit/path.ts';
import { arm, H, PART, taper, W } from './smith-body.ts';
import { BLOW, sparks, swish } from './smith-sparks.ts';

/** Behind the anvil the page draws him at this size: he is painted for it, pixel by pixel. */
const AT_ANVIL = { w: 43, h: 79 };

const LETTERS: Letters = {
  1: ['silver', 1],
  2: ['silver', 2],
  3: ['silver', 3],
  4: ['silver', 4],
  5: ['silver', 5],
  6: ['silver', 6],
  b: ['skinFair', 2],
  c: ['skinFair', 2],
  d: ['skinFair', 3],
  e: ['skinFair', 4],
  f: ['skinFair', 5],
  k: ['plum', 1],
  t: ['teal', 4],
};
/** Turned to the iron, the eyes on it. */
const LOOKING = `
......344433..........
....3445443432........
...344554434332.......
..34455443443322......
..44554443344322......
.44554eee43343222...de
.4554eeeee4334222..ded
.454eeeeeee433222.deec
.44eeeeeeee43332ddeec.
..411eee111e4332deec..
..eeeeeeeeee433eddc...
..kkeefkkkee432cc.....
..teeeeteeee43........
..eefeeeeeed43........
..effeeeeeed33........
...cceeeeedd3.........
...eeeeeeed32.........
...ebbeeedd...........
....eeeedd............
....deedd.............
`;
/** The blow has landed: the crown shows, the eyes are shut against the sparks. */
const BOWED = `
......3443432.........
....344554344332......
...34455443443332.....
..3445544344433322....
..4455443444334322....
.44554434443343222...d
.45544344433433222..de
.4544eeee43344322..dee
.444eeeeeee4333222deec
..4eeeeeeeee4332ddeec.
..411eee111e433edec...
..eeeeeeeeee43ecc.....
..kkefekkkee43........
..eeeffeeeed4.........
...eccceeed33.........
...eeeeeedd...........
....bbbedd............
.....dddd.............
`;

interface Blow {
  /** shoulders; the trunk hangs between them and the hips */
  right: Point;
  /**
   * Left and right are his own: he faces the viewer, so right has the smaller x.
   */
  left: Point;
  hips: number;
  head: Point;
  bowed?: true;
  elbow: Point;
  hand: Point;
  /** the middle of the hammer's head */
  steel: Point;
  /** how high the tail of his hair flies */
  tail: number;
}
const blow = (text: string, bowed?: true): Blow => {
  // Seven pairs in a fixed order, the third of which is no point but the hip row and the lift of
  // the tail: 47,0 gives hips 47 and tail 0. A pair left out shifts all the later ones.
  const [right, left, [hips, tail], head, elbow, hand, steel] = path(text);
  return { right, left, hips, tail, head, elbow, hand, steel, bowed };
};
/** Lift, reach, a breath at the top, down with the whole body, iron, and the hammer jumps back. */
const FRAMES: readonly Blow[] = [
  blow('14,31 34,30 47,0 14,11 5,39 7,42 16,39'),
  blow('14,27 34,29 46,-1 14,8 4,32 5,23 5,14'),
  blow('15,25 35,29 45,-2 16,6 6,19 8,12 7,5'),
  blow('16,24 35,29 45,-1 17,5 7,18 11,11 9,4.6'),
  blow('15,25 35,29 46,1 16,7 5,21 7,14 11,6.4'),
  blow('14,30 34,30 48,4 14,12 4,34 3,28 8,22'),
  blow('13,35 33,33 50,6 15,16 5,41 7,43 17,39.6', true),
  blow('13,34 33,32 49,2 15,14 4,40 4,38 12,31', true),
];

function hammer(c: Canvas, hand: Point, steel: Point): void {
  const [dx, dy] = [steel[0] - hand[0], steel[1] - hand[1]];
  const l = Math.hypot(dx, dy);
  const [ux, uy] = [dx / l, dy / l];
  // Measures from the middle of the steel, a along the shaft and b across it. In the first frame
  // the hand at 7,42 and the steel at 16,39 give the direction 0.95, -0.32, so at(3, 5) is about
  // 20.4, 42.8. Hand and steel must differ, or l is zero.
  const at = (a: number, b: number): Point => [steel[0] + ux * a - uy * b, steel[1] + uy * a + ux * b];
  c.strand([[hand[0] - ux * 3, hand[1] - uy * 3], hand, steel], () => 2.2, 'wood', 4, {
    part: PART.tool,
    edge: -1,
  });
  c.poly([at(-3, -5), at(3, -5), at(3, 5), at(-3, 5)], 'steel', 3, {
    part: PART.tool,
    edge: -1,
    litEdge: 1.4,
  });
}
function body(c: Canvas, b: Blow): void {
  const { right, left, hips } = b;
  // the quenching tub stands behind him: his long blue smock hides it between his legs
  c.rect(18, hips, 12, 72 - hips, 'night', (x) => (x === 22 || x === 26 ? 2 : 3), { part: PART.leg });
  c.rect(18, 71, 12, 1, 'night', 4, { part: PART.leg });
  // The hips move and the feet stay: the knee's y counts down from the hips, while the shin ends
  // at row 66. Hips at 47 put the knee at 61, hips at 50 put it at 64.
  for (const [hip, knee, foot] of [path('20,0 15.6,14 17.4,73'), path('28,0 32.4,14 30.4,73')]) {
    const from: Point = [hip[0], hips];
    const bend: Point = [knee[0], hips + knee[1]];
    c.strand([from, bend, [foot[0], 66]], taper(9, 7), 'night', 4, { part: PART.leg });
    c.strand(
      [
        [(bend[0] + foot[0]) / 2, 62],
        [foot[0], 74],
      ],
      taper(7.6, 6.6),
      'darkwood',
      3.2,
      { part: PART.leg },
    );
    c.ellipse(foot[0], 75.6, 5, 3, 'darkwood', 3.6, { part: PART.leg, volume: 2, edge: -1 });
  }
  const neck: Point = [b.head[0] + 8, b.head[1] + 18];
  c.blob(
    [
      [neck[0] - 3, neck[1]],
      [right[0] - 1, right[1] - 3],
      [right[0] - 2, right[1] + 5],
      [16, hips - 6],
      [16, hips + 3],
      [32, hips + 3],
      [32.4, hips - 6],
      [left[0] + 2, left[1] + 5],
      [left[0] + 1, left[1] - 3],
      [neck[0] + 4, neck[1]],
    ],
    'linen',
    3.8,
    { part: PART.body, volume: 2.2, round: 6, edge: -1 },
  );
  c.strand(
    [
      [neck[0] + 1, neck[1] - 5],
      [neck[0] + 1, neck[1] + 4],
    ],
    () => 6,
    'skinFair',
    3,
    { part: PART.skin },
  );
  const middle = (right[0] + left[0]) / 2 - 1;
  const chest = (right[1] + left[1]) / 2;
  c.line(
    [
      [neck[0] - 3, neck[1] + 2],
      [middle - 5, chest + 6],
    ],
    'leather',
    4.4,
    { part: PART.apron },
  );
  c.line(
    [
      [neck[0] + 4, neck[1] + 2],
      [middle + 5, chest + 6],
    ],
    'leather',
    3.2,
    { part: PART.apron },
  );
  c.poly(
    [
      [middle - 6, chest + 5],
      [middle + 6, chest + 5],
      [32, hips - 3],
      [34, hips + 13],
      [24, hips + 15],
      [14, hips + 13],
      [15.6, hips - 3],
    ],
    'leather',
    4,
    { part: PART.apron, volume: 1.6, round: 5, edge: -1, litEdge: 0.6 },
  );
  c.rect(15.6, hips - 2.6, 17, 2.6, 'teal', 2.4, { part: PART.apron, edge: -1 });
}
function tail(c: Canvas, b: Blow): void {
  const [x, y] = [b.head[0] + 15, b.head[1] + 7];
  // Lift acts more strongly towards the tip: at 6 the tip is 5.8 below the root instead of 19, at
  // -2 it hangs 23.4 below.
  const lift = b.tail;
  c.strand(
    [
      [x, y],
      [x + 5, y + 5 - lift * 0.6],
      [x + 7, y + 12 - lift * 1.4],
      [x + 6 + lift * 0.5, y + 19 - lift * 2.2],
    ],
    (t) => (t < 0.5 ? 5 : 5 - (t - 0.5) * 7),
    'silver',
    2.8,
    { part: PART.hair, round: 1.3 },
  );
}

function pose(frame: number): Canvas {
  const b = FRAMES[frame];
  const c = new Canvas(AT_ANVIL.w, AT_ANVIL.h);
  tail(c, b);
  body(c, b);
  arm(c, b.left, [38, b.left[1] + 8], [36, 42.6]);
  drawn(c, b.head[0], b.head[1], b.bowed ? BOWED : LOOKING, LETTERS, PART.head);
  // The hammer goes before the right arm so that the hand closes over the shaft.
  hammer(c, b.hand, b.steel);
  arm(c, b.right, b.elbow, b.hand);
  c.castShadow([PART.head], [PART.body, PART.apron], 1, 2);
  c.castShadow([PART.arm], [PART.body, PART.apron], 1, 1);
  c.outline();
  return c;
}

/** The page leaves out rows and columns of the sheet: each pixel goes where it will be found again. */
function forSheet(small: Picture): Picture {
  const out = new Picture(W, H);
  for (let y = 0; y < H; y++) {
    for (let x = 0; x < W; x++) {
      // Samples at the middle of each sheet pixel. Going from 43 to 48 columns repeats five: sheet
      // columns 4 and 5 both read column 4, as 4.5 and 5.5 times 43/48 give 4.03 and 4.93. No
      // source pixel is skipped, because the sheet is the larger.
      const [r, g, b, a] = small.get(
        Math.floor(((x + 0.5) * small.w) / W),
        Math.floor(((y + 0.5) * small.h) / H),
      );
      if (a) out.set(x, y, [r, g, b], a);
    }
  }
  return out;
}
function forging(frame: number): Picture {
  const c = pose(frame);
  // Frames since the blow: frame 6, where the steel lands, gives 0, frame 7 gives 1, frame 0 gives
  // 2 and frame 5 gives 7. Both the glow and the sparks run on it.
  const age = (frame + 2) % 8;
  // the iron lights him from below, most of all when it is struck
  const reach = [22, 17, 13, 11, 10, 10, 10, 11][age];
  // The factor 1.1 makes the lit area less high than wide: a reach of 22 goes 20 rows up. Tones
  // under 1 and from 3.9 upwards are left alone, so the darkest and brightest places keep their
  // value.
  for (let y = 0; y < c.h; y++)
    for (let x = 0; x < c.w; x++)
      if (
        Math.hypot(x - BLOW[0], (y - BLOW[1]) * 1.1) < reach &&
        c.tone[y * c.w + x] >= 1 &&
        c.tone[y * c.w + x] < 3.9
      )
        c.shift(x, y, 1);
  const p = c.render();
  if (frame === 5) swish(p);
  sparks(p, c, age);
  return p;
}
/**
 * The eight in forging(), its list of reaches and the swish at frame 5 are tied to the eight rows
 * of FRAMES; adding a row means changing them too.
 */
export const forgingSheet = (): Picture =>
  strip(Array.from({ length: FRAMES.length }, (_, frame) => forSheet(forging(frame))));
