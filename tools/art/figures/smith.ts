import { Canvas, type Point } from '../kit/canvas.ts';
import { type Picture, strip } from '../kit/image.ts';
import { grid, path } from '../kit/path.ts';

/** The smith on his feet: 48 x 88, the soles on the last row. */
const W = 48;
const H = 88;
const MIDDLE = 23.5;

const taper = (from: number, to: number) => (t: number) => from + (to - from) * t;
const PART = { leg: 1, far: 2, body: 3, apron: 4, arm: 5, skin: 6, hair: 7, head: 8, tool: 9 } as const;

interface Step {
  /** whole body up (negative) or down */
  bob: number;
  /** -1 to 1: where the left and the right leg are in their step */
  left: number;
  right: number;
  /** -1 to 1: swing of the arms */
  arms: number;
}
const STILL: Step = { bob: 0, left: 0, right: 0, arms: 0 };
/** Seen from the front or from behind, a step is a foot that leaves the floor and comes nearer. */
function stepOf(frame: number): Step {
  const a = (frame / 8) * Math.PI * 2;
  return {
    bob: Math.round(-Math.abs(Math.sin(a)) * 1.4 + 0.5),
    left: Math.sin(a),
    right: -Math.sin(a),
    arms: Math.sin(a),
  };
}

function legs(c: Canvas, s: Step, back: boolean): void {
  for (const [side, k] of [
    [-1, s.left],
    [1, s.right],
  ] as const) {
    const x = MIDDLE + side * 4.6;
    // the lifted foot is drawn higher and its knee bends
    const lift = Math.max(0, k) * 5;
    const fore = Math.max(0, -k);
    const foot = H - 3.4 - lift + (back ? 0 : 0);
    const knee: Point = [x + side * 0.6, 68 - lift * 0.5 + fore * 0.4];
    c.strand([[MIDDLE + side * 3.6, 50 + s.bob], knee, [x, foot - 5]], taper(8.6, 6), 'night', 4, {
      part: PART.leg,
      round: 1.1,
    });
    // boots with a turned-down top
    c.strand(
      [
        [x, foot - 13],
        [x, foot - 1],
      ],
      taper(7.6, 6.6),
      'leather',
      3.2,
      { part: PART.leg, round: 1.2 },
    );
    c.rect(x - 4, foot - 15, 8, 3, 'leather', 4.2, { part: PART.leg, edge: -1 });
    if (back) c.ellipse(x, foot + 0.6, 3.6, 2.8, 'leather', 2.6, { part: PART.leg, volume: 1.6, edge: -1 });
    else
      c.ellipse(x + side * 0.6, foot + 0.7, 4.2, 3 + Math.max(0, k) * 0.4, 'leather', 3.6, {
        part: PART.leg,
        volume: 2,
        edge: -1,
      });
  }
}

/** One arm from the shoulder over the elbow to the hand: rolled sleeve, bare forearm, glove. */
function arm(
  c: Canvas,
  shoulder: Point,
  elbow: Point,
  hand: Point,
  o: { part?: number; dark?: number } = {},
): void {
  const part = o.part ?? PART.arm;
  const dark = o.dark ?? 0;
  c.strand(
    [elbow, [(elbow[0] + hand[0]) / 2, (elbow[1] + hand[1]) / 2], hand],
    taper(4.6, 3.8),
    'skinFair',
    4 - dark,
    { part, round: 0.9 },
  );
  c.strand(
    [shoulder, [(shoulder[0] + elbow[0]) / 2, (shoulder[1] + elbow[1]) / 2], elbow],
    taper(7.6, 6.6),
    'linen',
    4.2 - dark,
    { part, round: 1.2 },
  );
  c.ellipse(elbow[0], elbow[1], 3.5, 2.6, 'linen', 4.8 - dark, { part, edge: -1.4 });
  c.ellipse(hand[0], hand[1], 2.7, 2.9, 'wood', 3 - dark, { part, volume: 1.6, edge: -1 });
}

function torso(c: Canvas, dy: number, back: boolean): void {
  const b = (pts: Point[]) => pts.map(([x, y]): Point => [x + MIDDLE, y + dy]);
  c.blob(b(path('-4,24 -11,26 -12,33 -8.6,43 -8.4,53 8.4,53 8.6,43 12,33 11,26 4,24')), 'linen', 4, {
    part: PART.body,
    volume: 2.4,
    round: 7,
    edge: -1,
  });
  if (back) {
    // apron strings cross over the shirt
    c.line(b(path('-8,27 0,37 8,45')), 'leather', 3.4, { part: PART.apron });
    c.line(b(path('8,27 0,37 -8,45')), 'leather', 2.8, { part: PART.apron });
    c.rect(MIDDLE - 9, 45 + dy, 18, 2.6, 'leather', 3.4, { part: PART.apron, edge: -1 });
    c.poly(b(path('-9.4,47 -5.4,47 -6.6,64 -10.4,63')), 'leather', 3.4, { part: PART.apron, edge: -1 });
    c.poly(b(path('5.4,47 9.4,47 10.4,63 6.6,64')), 'leather', 2.6, { part: PART.apron, edge: -1 });
    c.poly(b(path('-2,45 2,45 3.4,53 0.6,49 -3,54')), 'leather', 4.4, { part: PART.apron, edge: -1.4 });
    return;
  }
  c.poly(b(path('-3,24 3,24 0,30')), 'skinFair', 3, { part: PART.skin });
  c.line(b(path('-4,24 -1,30')), 'linen', 5.4);
  c.line(b(path('3,24 0,30')), 'linen', 2.6);
  // the burnt apron
  c.line(b(path('-6,25 -5,33')), 'leather', 4.6, { part: PART.apron });
  c.line(b(path('5,25 4,33')), 'leather', 3.4, { part: PART.apron });
  c.poly(b(path('-6.4,32 6,32 9,42 10.4,66 5,68 0,66.6 -5,68.4 -10.4,66 -9,42')), 'leather', 4, {
    part: PART.apron,
    volume: 1.6,
    round: 5,
    edge: -1,
    litEdge: 0.6,
  });
  c.rect(MIDDLE - 9, 44.6 + dy, 18.4, 2.6, 'wood', 2.6, { part: PART.apron, edge: -1 });
  c.rect(MIDDLE - 1.4, 44.4 + dy, 3, 3, 'brass', 4, { part: PART.apron, edge: -1 });
  for (const [x, y] of path('-5,56 4,61 -2,64')) {
    c.set(MIDDLE + x, y + dy, 'leather', 0);
    c.set(MIDDLE + x + 1, y + dy, 'leather', 1);
    c.set(MIDDLE + x - 1, y + dy, 'leather', 5);
  }
  c.line(b(path('3,50 3,55 7,55 7,50')), 'leather', 2);
}

interface HeadPose {
  /** how far the head is lowered: the crown shows, the face shortens */
  bowed?: number;
  blink?: boolean;
  smile?: boolean;
}
function headFront(c: Canvas, dy: number, o: HeadPose = {}): void {
  const bowed = o.bowed ?? 0;
  c.moved(0, Math.round(dy), () => {
    const x = MIDDLE;
    // the tail shows beside the neck
    c.strand(
      [
        [x + 3, 18],
        [x + 7, 23],
        [x + 7.4, 29],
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
    face(c, Math.round(bowed), o);
    // combed back from a high brow; one lock has come loose
    const strand = (pts: Point[], w: (t: number) => number, tone: number) =>
      c.strand(pts, w, 'silver', tone, { part: PART.hair, edge: -1 });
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
  for (const [ex, outer] of path('19,0 25,2')) {
    c.line(
      [
        [ex, y - 3],
        [ex + 2, y - 3],
      ],
      'silver',
      1,
    );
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

function headBack(c: Canvas, dy: number, sway: number): void {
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
    c.rect(x - 3, 19.4, 6, 2.6, 'teal', 3.4, { part: PART.hair, edge: -1 });
  });
}

function finish(c: Canvas): void {
  c.castShadow([PART.head, PART.hair], [PART.body, PART.skin, PART.apron], 0, 2);
  c.castShadow([PART.apron], [PART.leg], 0, 2);
  c.castShadow([PART.arm], [PART.body, PART.apron], 1, 1);
  c.outline();
}
type Draw = (c: Canvas, frame: number) => void;
const sheet = (draw: Draw): Picture =>
  strip(Array.from({ length: 8 }, (_, frame) => pose(draw, frame).render()));
function pose(draw: Draw, frame: number): Canvas {
  const c = new Canvas(W, H);
  draw(c, frame);
  finish(c);
  return c;
}

/** Hands folded over the apron; he breathes, and once a loop he blinks. */
function idle(c: Canvas, frame: number): void {
  const breath = [0, 0, 0, 1, 1, 1, 1, 0][frame];
  legs(c, STILL, false);
  torso(c, breath, false);
  arm(c, [12, 29 + breath], [10, 39 + breath], [19, 46.6 + breath]);
  arm(c, [35, 29 + breath], [37, 39 + breath], [27, 47.2 + breath]);
  headFront(c, breath, { blink: frame === 5 });
}
function walkFront(c: Canvas, frame: number): void {
  const s = stepOf(frame);
  legs(c, s, false);
  torso(c, s.bob, false);
  for (const side of [-1, 1]) {
    const k = s.arms * side;
    arm(
      c,
      [MIDDLE + side * 11.6, 29 + s.bob],
      [MIDDLE + side * 13.8, 39 + s.bob - Math.max(0, k)],
      [MIDDLE + side * (12.8 - Math.max(0, k) * 2), 49 + s.bob - Math.max(0, k) * 4],
    );
  }
  headFront(c, s.bob);
}
function walkBack(c: Canvas, frame: number): void {
  const s = stepOf(frame);
  legs(c, s, true);
  for (const side of [-1, 1]) {
    const k = -s.arms * side;
    arm(
      c,
      [MIDDLE + side * 11.6, 29 + s.bob],
      [MIDDLE + side * 13.8, 39 + s.bob - Math.max(0, k)],
      [MIDDLE + side * (12.8 - Math.max(0, k) * 2), 49 + s.bob - Math.max(0, k) * 4],
      { dark: 0.3 },
    );
  }
  torso(c, s.bob, true);
  headBack(c, s.bob, Math.sin((frame / 8) * Math.PI * 2 - 0.8) * 2);
}

/** Elbow, hand and hammer head: up, a breath at the top, down on the iron, and the bounce. */
const HAMMER = grid(
  '12,37,13,44,20,49 9,35,8,41,14,42 6,29,7,23,12,18 7,26,9,16,15,9 7,26,9.4,15,16,8 7,28,10,22,18,20 12,38,14,47,21,51 12,37.4,13.6,45.6,20.6,50',
);
function forge(c: Canvas, frame: number): void {
  const [ex, ey, hx, hy, tx, ty] = HAMMER[frame];
  const down = frame === 6 || frame === 7 || frame === 0 ? 1 : 0;
  legs(c, STILL, false);
  torso(c, down, false);
  // the other hand holds the work with tongs
  arm(c, [35, 29 + down], [36, 39 + down], [30, 47 + down]);
  c.line(
    [
      [30, 47 + down],
      [25, 51],
      [22, 52],
    ],
    'darksteel',
    4,
    { part: PART.tool },
  );
  headFront(c, down, { bowed: 1, blink: frame === 6 });
  const raised = hy < 30;
  const hammer = () => {
    c.line(
      [
        [hx, hy],
        [tx, ty],
      ],
      'wood',
      4.4,
      { part: PART.tool },
    );
    c.line(
      [
        [hx, hy + 1],
        [tx, ty + 1],
      ],
      'wood',
      2.4,
      { part: PART.tool },
    );
    const [dx, dy] = [tx - hx, ty - hy];
    const l = Math.hypot(dx, dy);
    const [ux, uy] = [dx / l, dy / l];
    const corner = (a: number, b: number): Point => [tx + ux * a - uy * b, ty + uy * a + ux * b];
    c.poly([corner(-2.8, -4), corner(2.8, -4), corner(2.8, 5), corner(-2.8, 5)], 'steel', 3, {
      part: PART.tool,
      volume: 1.6,
      edge: -1,
      litEdge: 1,
    });
  };
  if (!raised) hammer();
  arm(c, [12, 29 + down], [ex, ey], [hx, hy]);
  if (raised) hammer();
}

/** Thanks for a sale: down, a moment of rest, up again. */
function bow(c: Canvas, frame: number): void {
  const depth = [0, 1, 2.4, 3.4, 3.4, 3.4, 2, 0.6][frame];
  const low = Math.round(depth * 1.4);
  legs(c, STILL, false);
  torso(c, Math.round(depth * 0.6), false);
  arm(c, [12, 29 + low * 0.8], [11.6, 39 + low * 0.5], [20, 45.6]);
  arm(c, [35, 29 + low * 0.8], [36, 40 + low * 0.4], [36.4, 50]);
  headFront(c, low, { bowed: depth, smile: depth < 1 });
}

/** In profile, walking to the right: both legs swing from the hip. */
function walkSide(c: Canvas, frame: number): void {
  const a = (frame / 8) * Math.PI * 2;
  const bob = Math.round(Math.abs(Math.cos(a)) * 1.5 - 0.6);
  const leg = (phase: number, dark: number) => {
    const swing = Math.sin(a + phase);
    const lifted = Math.max(0, Math.cos(a + phase));
    const hip: Point = [23, 50 + bob];
    const knee: Point = [23 + swing * 5.4 + lifted * 3.4, 67 - lifted * 1.6 + bob * 0.4];
    const ankle: Point = [23 + swing * 9.6 - lifted * 2.2, 80.6 - lifted * 4.6];
    const toe = lifted * 0.5 * (swing < 0 ? 1 : -0.6);
    c.strand([hip, knee, ankle], taper(8.6, 5.6), 'night', 4 - dark, { part: PART.leg, round: 1 });
    const shin: Point = [(knee[0] + ankle[0] * 2) / 3, (knee[1] + ankle[1] * 2) / 3];
    c.strand([shin, ankle], taper(7.4, 6.2), 'leather', 3.2 - dark, { part: PART.leg, round: 1 });
    c.blob(
      [
        [ankle[0] - 3.4, ankle[1]],
        [ankle[0] + 2, ankle[1] - 1],
        [ankle[0] + 7, ankle[1] + 3 + toe * 3],
        [ankle[0] + 6, ankle[1] + 5.6 + toe * 2],
        [ankle[0] - 3.4, ankle[1] + 5.4 - toe],
      ],
      'leather',
      3.6 - dark,
      { part: PART.leg, volume: 1.6, edge: -1 },
    );
  };
  const sideArm = (phase: number, dark: number, part: number) => {
    const swing = Math.sin(a + phase);
    const shoulder: Point = [23, 30 + bob];
    const elbow: Point = [22 + swing * 4.6, 40 + bob];
    const hand: Point = [24.6 + swing * 9, 48.4 + bob - Math.abs(swing) * 1.4];
    arm(c, shoulder, elbow, hand, { dark, part });
  };
  sideArm(0, 1, PART.far);
  leg(Math.PI, 1);
  leg(0, 0);
  const at = (pts: Point[]) => pts.map(([x, y]): Point => [x, y + bob]);
  c.blob(at(path('19,25 26,25 30,32 29,42 28.6,53 17.4,53 17,42 16.4,31')), 'linen', 4, {
    part: PART.body,
    volume: 2.4,
    round: 6,
    edge: -1,
  });
  const swirl = Math.sin(a) * 1.4;
  c.poly(
    at([
      [26, 32],
      [30.4, 33],
      [30.4, 44],
      [32 + swirl, 64],
      [23 + swirl, 66],
      [21, 46],
      [25, 43],
    ]),
    'leather',
    3.8,
    { part: PART.apron, volume: 1.6, edge: -1, litEdge: 0.6 },
  );
  c.rect(16.6, 44.6 + bob, 13.4, 2.6, 'wood', 2.6, { part: PART.apron, edge: -1 });
  c.line(at(path('24,26 27,33')), 'leather', 4.4, { part: PART.apron });
  c.poly(
    at([
      [16, 45],
      [18, 45],
      [15 - swirl, 53],
      [13.6 - swirl, 50],
    ]),
    'leather',
    3,
    { part: PART.apron },
  );
  sideArm(Math.PI, 0, PART.arm);
  headSide(c, bob, Math.sin(a - 0.9) * 2);
}
function headSide(c: Canvas, bob: number, sway: number): void {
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
    c.set(32, 16, 'skinFair', 4.6);
    c.set(31, 16, 'skinFair', 4.6);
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
    c.poly(path('22.6,16 21.4,12.4 11.4,7.4 16.4,13.6'), 'skinFair', 4.2, { part: PART.head, edge: -1 });
    c.line(path('15,10 20,13'), 'skinFair', 2.4);
  });
}

const POSES = { idle, forge, bow, walk_front: walkFront, walk_back: walkBack, walk_side: walkSide };
export const SMITH_POSES: Record<string, () => Picture> = Object.fromEntries(
  Object.entries(POSES).map(([name, draw]) => [name, () => sheet(draw)]),
);
/** The smith as a figure for scenes. */
export const smithFrom = (name: keyof typeof POSES, frame: number): Canvas => pose(POSES[name], frame);
