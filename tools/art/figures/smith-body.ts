import type { Canvas, Point } from '../kit/canvas.ts';
import { path } from '../kit/path.ts';

/** The smith on his feet: 48 x 88, the soles on the last row. */
export const W = 48;
export const H = 88;
export const MIDDLE = 23.5;

export const taper = (from: number, to: number) => (t: number) => from + (to - from) * t;
export const PART = {
  leg: 1,
  far: 2,
  body: 3,
  apron: 4,
  arm: 5,
  skin: 6,
  hair: 7,
  head: 8,
  tool: 9,
} as const;

export interface Step {
  /** whole body up (negative) or down */
  bob: number;
  /** -1 to 1: where the left and the right leg are in their step */
  left: number;
  right: number;
  /** -1 to 1: swing of the arms */
  arms: number;
}
export const STILL: Step = { bob: 0, left: 0, right: 0, arms: 0 };
/** Seen from the front or from behind, a step is a foot that leaves the floor and comes nearer. */
export function stepOf(frame: number): Step {
  const a = (frame / 8) * Math.PI * 2;
  return {
    bob: Math.round(-Math.abs(Math.sin(a)) * 1.4 + 0.5),
    left: Math.sin(a),
    right: -Math.sin(a),
    arms: Math.sin(a),
  };
}

export function legs(c: Canvas, s: Step, back: boolean): void {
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
      'darkwood',
      3.2,
      { part: PART.leg, round: 1.2 },
    );
    c.rect(x - 4, foot - 15, 8, 3, 'darkwood', 4.2, { part: PART.leg, edge: -1 });
    if (back) c.ellipse(x, foot + 0.6, 3.6, 2.8, 'darkwood', 2.6, { part: PART.leg, volume: 1.6, edge: -1 });
    else
      c.ellipse(x + side * 0.6, foot + 0.7, 4.2, 3 + Math.max(0, k) * 0.4, 'darkwood', 3.6, {
        part: PART.leg,
        volume: 2,
        edge: -1,
      });
  }
}

/** One arm from the shoulder over the elbow to the hand: rolled sleeve, bare forearm, glove. */
export function arm(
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

export function torso(c: Canvas, dy: number, back: boolean): void {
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
    c.rect(MIDDLE - 9, 45 + dy, 18, 2.6, 'teal', 2.4, { part: PART.apron, edge: -1 });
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
  c.poly(b(path('-6.4,32 6,32 9,42 10.2,60 5,62 0,60.6 -5,62.4 -10.2,60 -9,42')), 'leather', 4, {
    part: PART.apron,
    volume: 1.6,
    round: 5,
    edge: -1,
    litEdge: 0.6,
  });
  c.rect(MIDDLE - 9, 44.6 + dy, 18.4, 2.6, 'teal', 2.4, { part: PART.apron, edge: -1 });
  c.rect(MIDDLE - 1.4, 44.4 + dy, 3, 3, 'brass', 4, { part: PART.apron, edge: -1 });
  for (const [x, y] of path('-5,51 4,57 -3,58')) {
    c.set(MIDDLE + x, y + dy, 'leather', 0);
    c.set(MIDDLE + x + 1, y + dy, 'leather', 1);
    c.set(MIDDLE + x - 1, y + dy, 'leather', 5);
  }
  c.line(b(path('3,50 3,55 7,55 7,50')), 'leather', 2);
}
