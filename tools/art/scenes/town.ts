/*
 * Draws buildings and street furniture, from houses, walls and towers to stalls, tents and a
 * wagon. Most of them stand on y as the ground line and grow upwards, while banner, torch and
 * lantern are placed by a point on the object itself. Each painter works from back to front, so
 * the order of its calls decides what covers what. Lit windows and flames go into the EMISSIVE
 * part, and choices such as which windows shine come from a Random whose seed is given or built
 * from the position.
 */
import type { Canvas, Point } from '../kit/canvas.ts';
import { EMISSIVE } from '../kit/light.ts';
import type { RampName } from '../kit/palette.ts';
import { Random } from '../kit/random.ts';
import { boards, masonry } from './building.ts';

/**
 * Shared by house and longHouse, though longHouse does not read `door`.
 */
export interface House {
  x: number;
  /** the ground line */
  y: number;
  w: number;
  /**
   * Height of the wall up to the eaves; the roof comes on top. In house, a w of 40 adds 24.8 rows
   * to the peak.
   */
  h: number;
  roof: RampName;
  wall?: RampName;
  /** lit windows */
  lit?: boolean;
  chimney?: boolean;
  part?: number;
  seed?: string;
  door?: boolean;
  snow?: boolean;
}
/** A half-timbered house with its gable towards the street. */
export function house(c: Canvas, o: House): void {
  const { x, y, w, h } = o;
  const part = o.part ?? 1;
  // Without a seed the position and width decide, so moving a house can change which of its
  // windows are lit.
  const rnd = new Random(o.seed ?? `${x}${w}`);
  const wall = o.wall ?? 'linen';
  const eaves = y - h;
  const peak = eaves - w * 0.62;
  // Drawn before wall and roof, which then cover its foot.
  if (o.chimney) {
    c.rect(x + w * 0.68, peak + 1, w * 0.14, w * 0.4, 'stone', 2.8, { part, edge: -1, litEdge: 1 });
    c.rect(x + w * 0.66, peak, w * 0.18, 2, 'stone', 4, { part });
  }
  const body: Point[] = [
    [x, y],
    [x, eaves],
    [x + w / 2, peak + 2],
    [x + w, eaves],
    [x + w, y],
  ];
  c.poly(body, wall, (px) => (px > x + w * 0.72 ? 3 : 3.6), { part, edge: -1 });
  const timber = (a: Point, b: Point) => {
    c.line([a, b], 'wood', 2, { part });
    c.line(
      [
        [a[0] + 1, a[1]],
        [b[0] + 1, b[1]],
      ],
      'wood',
      1,
      { part },
    );
  };
  // Below 16 columns there is no space for timbers or windows, so a silhouette covers the wall and
  // the function ends early. Door, chimney and snow settings add nothing after this point.
  if (w < 16) {
    // far away: a dark shape, and somebody is still awake
    c.poly(
      [
        [x - 1, y],
        [x - 1, eaves],
        [x + w / 2, peak],
        [x + w + 1, eaves],
        [x + w + 1, y],
      ],
      o.roof,
      1,
      { part },
    );
    c.line(
      [
        [x - 1, eaves],
        [x + w / 2, peak],
      ],
      o.roof,
      3,
      { part },
    );
    if (o.lit)
      c.rect(
        Math.round(x + w * (rnd.next() < 0.5 ? 0.25 : 0.6)),
        Math.round(eaves + h * 0.3),
        2,
        3,
        'flame',
        5,
        { part: EMISSIVE },
      );
    return;
  }
  // About 16 rows to a storey and never fewer than one: h 36 gives 2 storeys of 18 rows. The beam
  // loop runs to `floors` inclusive, so there is one at the eaves and one at the foot.
  const floors = Math.max(1, Math.round(h / 16));
  for (let k = 0; k <= floors; k++)
    timber([x, eaves + (k * h) / floors], [x + w - 1, eaves + (k * h) / floors]);
  // The middle post climbs into the gable, while the outer two stop at the eaves. The factor 0.97
  // keeps the right one inside the wall.
  for (const k of [0, 0.5, 0.97]) timber([x + w * k, k === 0.5 ? peak + 3 : eaves], [x + w * k, y - 1]);
  timber([x + w * 0.22, eaves - w * 0.22], [x + w * 0.5, eaves]);
  timber([x + w * 0.76, eaves - w * 0.22], [x + w * 0.5, eaves]);
  const window = (atX: number, atY: number) => {
    const [px, py] = [Math.round(atX), Math.round(atY)];
    const s = Math.max(3, Math.round(w * 0.13));
    // A number is drawn only when the house is lit; then about three windows in four shine.
    const on = o.lit && rnd.next() < 0.75;
    c.rect(px - 1, py - 1, s + 2, s + 3, 'wood', 2, { part });
    c.rect(px, py, s, s + 1, on ? 'flame' : 'blue', on ? 5 : 1.6, { part: on ? EMISSIVE : part });
    c.line(
      [
        [px + (s >> 1), py],
        [px + (s >> 1), py + s],
      ],
      'wood',
      2,
      { part },
    );
  };
  for (let k = 0; k < floors; k++) {
    const py = eaves + (k * h) / floors + h / floors / 2 - w * 0.08;
    window(x + w * 0.16, py);
    // The right-hand window of the lowest storey gives way to the door.
    if (!(o.door && k === floors - 1)) window(x + w * 0.66, py);
  }
  if (o.door) {
    c.rect(x + w * 0.62, y - 13, w * 0.24, 13, 'wood', 2.4, { part, edge: -1, litEdge: 1 });
    c.set(x + w * 0.8, y - 6, 'brass', 4, part);
  }
  const thick = Math.max(2, w * 0.09);
  const slope = (side: number): Point[] => {
    const edge = side < 0 ? x - 3 : x + w + 3;
    return [
      [x + w / 2, peak - thick],
      [edge, eaves + 2],
      [edge, eaves + 2 + thick],
      [x + w / 2, peak + 1],
    ];
  };
  // The roof comes last, so it covers the upper edge of the wall and the ends of the timbers. It
  // reaches 3 columns past the wall on both sides, and the left slope is the bright one.
  for (const side of [-1, 1]) {
    c.poly(slope(side), o.snow ? 'white' : o.roof, side < 0 ? 4 : 2.4, {
      part,
      edge: -1,
      litEdge: side < 0 ? 0.6 : 0,
    });
  }
}

/** A house seen from its long side: the roof shows its tiles. */
export function longHouse(c: Canvas, o: House): void {
  // The wall is split into four equal bays, and posts, windows and light all follow them. With x 0
  // and w 80, a pixel in column 25 lies in the second bay and takes its light from column 30, the
  // middle of that bay, so brightness changes only at a post.
  const { x, y, w, h } = o;
  const part = o.part ?? 1;
  const rnd = new Random(o.seed ?? `${x}${w}long`);
  const wall = o.wall ?? 'linen';
  const rise = Math.min(26, w * 0.34);
  const eaves = y - h;
  c.rect(x, eaves, w, h, wall, 3.4, { part, edge: -1 });
  // lamplight ends at the timbers
  for (let py = Math.ceil(eaves); py < y; py++)
    for (let px = Math.ceil(x); px < x + w; px++)
      c.litAt(px, py, x + ((Math.floor(((px - x) * 4) / w) + 0.5) * w) / 4, eaves + h * 0.6);
  // Spacing by w - 2 leaves space for the last post, which is 2 wide, to end flush with the wall.
  for (let k = 0; k <= 4; k++) c.rect(x + (k * (w - 2)) / 4, eaves, 2, h, 'wood', 2, { part });
  c.rect(x, eaves + h * 0.5, w, 1.6, 'wood', 2, { part });
  for (let k = 0; k < 4; k++) {
    // About one bay in four stays without a window.
    if (rnd.next() < 0.25) continue;
    const px = Math.round(x + (k + 0.32) * (w / 4));
    const on = o.lit && rnd.next() < 0.7;
    c.rect(px - 1, eaves + 3, 6, 7, 'wood', 2, { part });
    c.rect(px, eaves + 4, 4, 5, on ? 'flame' : 'blue', on ? 5 : 1.6, { part: on ? EMISSIVE : part });
  }
  if (o.chimney) c.rect(x + w * 0.74, eaves - rise - 7, 7, 14, 'stone', 3, { part, edge: -1, litEdge: 1 });
  for (let py = 0; py < rise; py++) {
    const inset = (py / rise) * w * 0.09;
    for (let px = Math.round(x - 4 + inset); px < x + w + 4 - inset; px++) {
      const row = Math.floor(py / 3);
      // Tiles are 3 rows high with a joint every 6 columns, and odd courses shift by 3. Course 0
      // has joints at columns 0, 6 and 12, course 1 at 3, 9 and 15. The lowest row of each course
      // is dark as well.
      const tile = (px + (row % 2) * 3) % 6 === 0 || py % 3 === 0;
      // The two lowest rows keep the roof colour, so a strip of tiles shows under the snow.
      const white = o.snow && py > 1;
      c.set(
        px,
        eaves + 2 - py,
        white ? 'white' : o.roof,
        (white ? 3.6 : 3) - (tile ? (white ? 1 : 2.2) : 0) + (py / rise) * 0.8,
        part,
      );
      // Every roof pixel uses the same light point, so a lamp nearby does not draw a round spot on
      // the tiles.
      c.litAt(px, eaves + 2 - py, x + w / 2, eaves - rise / 2);
    }
  }
}

/** Battlements, with a lit and a dark side. */
export function castleWall(
  c: Canvas,
  x: number,
  y: number,
  w: number,
  h: number,
  o: { part?: number; tone?: number; seed?: string; r?: RampName } = {},
): void {
  const rnd = new Random(o.seed ?? 'wall');
  const part = o.part ?? 1;
  const r = o.r ?? 'stone';
  masonry(c, x, y - h, w, h, r, o.tone ?? 3, rnd, { size: 6, part, warm: 0.04 });
  // Blocks 6 wide with gaps of 4. A wall 46 wide ends with a complete block, at columns 40 to 45.
  for (let px = x; px < x + w; px += 10)
    c.rect(px, y - h - 5, 6, 6, r, (o.tone ?? 3) + 0.4, { part, edge: -1, litEdge: 0.8 });
}
export function tower(
  c: Canvas,
  x: number,
  y: number,
  w: number,
  h: number,
  o: { part?: number; roof?: RampName; lit?: boolean; tone?: number; r?: RampName } = {},
): void {
  const part = o.part ?? 1;
  const r = o.r ?? 'stone';
  const tone = o.tone ?? 3;
  const rnd = new Random(`tower${x}`);
  masonry(c, x, y - h, w, h, r, tone, rnd, { size: 5, part, warm: 0.04 });
  // Shifts the tones that masonry has just laid, so it has to follow that call. The left quarter
  // gets lighter, the right-hand third darker, and the middle keeps its tone.
  for (let py = y - h; py < y; py++) {
    for (let px = x; px < x + w; px++)
      c.shift(px, py, px < x + w * 0.25 ? 0.5 : px > x + w * 0.65 ? -0.8 : 0);
  }
  c.rect(x - 2, y - h - 3, w + 4, 4, r, tone + 0.8, { part, edge: -1, litEdge: 0.8 });
  if (o.roof) {
    c.poly(
      [
        [x - 3, y - h - 3],
        [x + w / 2, y - h - w * 1.3],
        [x + w + 3, y - h - 3],
      ],
      o.roof,
      (px) => (px < x + w / 2 ? 3.8 : 2.2),
      { part, edge: -1 },
    );
  } else
    for (let px = x - 2; px < x + w + 1; px += 5)
      c.rect(px, y - h - 7, 3, 4, r, tone + 0.6, { part, edge: -1 });
  // The first limit sets the number by height, the second keeps a window from starting too near
  // the foot. With h 60 there are three, and the last one ends 2 rows above the ground.
  for (let k = 0; k < h / 26 && 12 + k * 22 < h; k++) {
    // Here a missing `lit` counts as lit, unlike in house, where it leaves the windows dark.
    const on = o.lit !== false && rnd.next() < 0.7;
    c.rect(x + w / 2 - 2, y - h + 6 + k * 22, 4, 8, r, 0, { part });
    c.rect(x + w / 2 - 1, y - h + 7 + k * 22, 2, 6, on ? 'flame' : 'ink', on ? 5 : 1, {
      part: on ? EMISSIVE : part,
    });
  }
}

export function banner(
  c: Canvas,
  x: number,
  y: number,
  w: number,
  h: number,
  r: RampName,
  charge: RampName,
  part = 1,
): void {
  c.rect(x - 1, y - 1, w + 2, 2, 'brass', 4, { part });
  c.poly(
    [
      [x, y],
      [x + w, y],
      [x + w, y + h],
      [x + w / 2, y + h - w * 0.4],
      [x, y + h],
    ],
    r,
    3,
    { part, volume: 1.4, edge: -1 },
  );
  // With `shift` the number is a change of tone, not a tone, so the folds keep the shading of the
  // cloth.
  for (let k = 1; k < 3; k++)
    c.line(
      [
        [x + (w * k) / 3, y + 1],
        [x + (w * k) / 3, y + h - 4],
      ],
      r,
      -0.7,
      { shift: true },
    );
  const cx = x + w / 2;
  const cy = y + h * 0.4;
  const s = w * 0.26;
  c.poly(
    [
      [cx, cy - s * 1.5],
      [cx + s, cy],
      [cx, cy + s * 1.5],
      [cx - s, cy],
    ],
    charge,
    4.4,
    { part },
  );
}
export function torch(c: Canvas, x: number, y: number, frame = 0): void {
  c.line(
    [
      [x, y],
      [x, y + 7],
    ],
    'wood',
    3,
  );
  c.line(
    [
      [x + 1, y],
      [x + 1, y + 7],
    ],
    'wood',
    2,
  );
  // Only the three highest flame pixels follow this, so the tip sways over four frames above a
  // steady base.
  const lean = [0, 1, 0, -1][frame % 4];
  for (const [dx, dy, t] of [
    [0, 0, 5],
    [1, 0, 5],
    [-1, -1, 4],
    [0, -1, 6],
    [1, -1, 6],
    [2, -1, 4],
    [0, -2, 5],
    [1, -2, 6],
    [lean, -3, 5],
    [lean, -4, 4],
    [lean + 1, -3, 4],
  ]) {
    c.set(x + dx, y + dy, 'flame', t, EMISSIVE);
  }
}
export function paperLantern(c: Canvas, x: number, y: number, r: RampName, s = 4): void {
  c.line(
    [
      [x, y - s - 3],
      [x, y - s],
    ],
    'ink',
    1,
  );
  c.ellipse(x + 0.5, y, s, s * 1.15, r, 4.4, { part: EMISSIVE });
  c.ellipse(x + 0.2, y, s * 0.5, s * 0.8, r, 5.6, { part: EMISSIVE });
  c.rect(x - s * 0.5, y - s * 1.2 - 1, s, 1.4, 'darksteel', 3);
  c.rect(x - s * 0.5, y + s * 1.1, s, 1.4, 'darksteel', 3);
}
/** A market stall with a striped awning. */
export function stall(
  c: Canvas,
  x: number,
  y: number,
  w: number,
  a: RampName,
  b: RampName,
  seed: string,
  part = 1,
): void {
  // The order runs from back to front: posts, boards, counter, goods, awning. The awning overlaps
  // the top of the posts and hides where they end.
  const rnd = new Random(seed);
  for (const px of [x + 1, x + w - 3]) c.rect(px, y - 42, 2, 42, 'wood', 2.6, { part });
  boards(c, x, y - 12, w, 12, 'wood', 2.8, rnd, 6);
  c.rect(x - 1, y - 14, w + 2, 3, 'wood', 4, { part, litEdge: 0.8, edge: -1 });
  for (let k = 0; k < w / 6; k++)
    c.ellipse(
      x + 4 + k * 6,
      y - 16,
      2.6,
      2.4,
      rnd.pick(['red', 'brass', 'green', 'violet', 'teal'] as const),
      3.6,
      { part, volume: 2, edge: -1 },
    );
  for (let px = 0; px < w + 6; px++) {
    const strip = Math.floor(px / 5) % 2;
    // Each strip of 5 columns hangs down by 0, 1, 2, 1 and 0 rows, so every stripe ends in its own
    // scallop.
    const droop = px % 5 === 2 ? 2 : px % 5 === 0 || px % 5 === 4 ? 0 : 1;
    for (let py = 0; py < 11 + droop; py++)
      c.set(
        x - 3 + px,
        y - 50 + py,
        strip ? a : b,
        (strip ? 3.4 : 4) - (py > 8 ? 0.8 : 0) + (py === 0 ? 0.8 : 0),
        part,
      );
  }
}
export function tent(
  c: Canvas,
  x: number,
  y: number,
  w: number,
  h: number,
  r: RampName,
  o: { part?: number; lit?: boolean } = {},
): void {
  const part = o.part ?? 1;
  const top: Point = [x + w / 2, y - h];
  c.poly([[x, y], top, [x + w, y]], r, (px) => (px < x + w / 2 ? 3.8 : 2.4), { part, edge: -1 });
  for (const k of [0.25, 0.75]) c.line([top, [x + w * k, y]], r, -0.8, { shift: true });
  // Laid over the finished cloth and its folds; the opening reaches 62 per cent of the height.
  c.poly(
    [
      [x + w * 0.4, y],
      [x + w / 2, y - h * 0.62],
      [x + w * 0.6, y],
    ],
    o.lit ? 'flame' : 'ink',
    o.lit ? 4 : 1,
    { part: o.lit ? EMISSIVE : part },
  );
  c.line([[top[0], top[1] - 6], top], 'wood', 3, { part });
  c.poly(
    [
      [top[0] + 1, top[1] - 6],
      [top[0] + 8, top[1] - 4],
      [top[0] + 1, top[1] - 2],
    ],
    'crimson',
    4,
    { part },
  );
}
/** One wheel is off: a block of wood bears that axle. */
export function wagon(c: Canvas, x: number, y: number, s = 1, part = 1): void {
  // Turns design units into canvas points: (0, 0) is the left end on the ground, and negative y
  // goes up. The rect calls take a corner and a size, so they multiply by s themselves.
  const at = (px: number, py: number): Point => [x + px * s, y + py * s];
  c.blob([at(0, -14), at(2, -32), at(16, -37), at(34, -36), at(46, -30), at(47, -14)], 'linen', 3.8, {
    part,
    volume: 2.4,
    round: 8,
    edge: -1,
  });
  for (const k of [10, 23, 36]) c.line([at(k, -36), at(k, -14)], 'linen', -1, { shift: true });
  c.rect(x - s, y - 15 * s, 50 * s, 7 * s, 'wood', 3, { part, edge: -1, litEdge: 1 });
  c.rect(x + 35 * s, y - 8 * s, 9 * s, 8 * s, 'wood', 4, { part, edge: -1, litEdge: 1 });
  const hub = at(9, -6);
  c.ellipse(...hub, 7 * s, 7 * s, 'wood', 2.4, { part, edge: -1 });
  c.ellipse(...hub, 5 * s, 5 * s, 'ink', 1, { part });
  // Each line runs right through the hub, so four of them, 45 degrees apart, make eight spokes.
  for (let a = 0; a < 4; a++) {
    const [dx, dy] = [Math.cos((a * Math.PI) / 4) * 6 * s, Math.sin((a * Math.PI) / 4) * 6 * s];
    c.line(
      [
        [hub[0] - dx, hub[1] - dy],
        [hub[0] + dx, hub[1] + dy],
      ],
      'wood',
      3.6,
      { part },
    );
  }
  c.ellipse(...hub, 1.8 * s, 1.8 * s, 'brass', 4, { part });
}
