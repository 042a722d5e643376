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
  /** -1 to 1: how far behind or in front of him a leg is */
  legs: readonly [number, number];
  /** 0 to 1: how high its foot is on the way forward */
  lifts: readonly [number, number];
}
export function stepOf(frame: number): Step {
  const a = (frame / 8) * Math.PI * 2;
  return {
    bob: Math.round(Math.abs(Math.sin(a)) * 1.2 - 0.6),
    legs: [Math.sin(a), -Math.sin(a)],
    lifts: [Math.max(0, Math.cos(a)), Math.max(0, -Math.cos(a))],
  };
}

interface Leg {
  hip: Point;
  knee: Point;
  /** the middle of the sole */
  foot: Point;
  size: number;
  dark: number;
  /** where the toes point: -1 to the left, 1 to the right */
  turned: number;
}
/** Trousers, a boot with a turned-down top, and the foot. */
function leg(c: Canvas, l: Leg, back: boolean): void {
  const { size, dark } = l;
  const ankle: Point = [l.foot[0], l.foot[1] - 5 * size];
  const shin = (k: number): Point => [
    l.knee[0] + (ankle[0] - l.knee[0]) * k,
    l.knee[1] + (ankle[1] - l.knee[1]) * k,
  ];
  c.strand([l.hip, l.knee, ankle], taper(8.8, 6.4), 'night', 4 - dark, { part: PART.leg, round: 1.1 });
  c.strand([shin(0.2), ankle], taper(7.6 * size, 6 * size), 'darkwood', 3.3 - dark, {
    part: PART.leg,
    round: 1.2,
  });
  c.strand([shin(0.1), shin(0.24)], () => 8.4 * size, 'darkwood', 4.2 - dark, { part: PART.leg, round: 0.6 });
  const [x, y] = l.foot;
  if (back) {
    c.ellipse(x, y - 2.4, 3.6 * size, 2.8 * size, 'darkwood', 2.8 - dark, {
      part: PART.leg,
      volume: 1.6,
      edge: -1,
    });
    return;
  }
  c.ellipse(x + l.turned * 1.6, y - 2.6, (4 + Math.abs(l.turned)) * size, 3 * size, 'darkwood', 3.6 - dark, {
    part: PART.leg,
    volume: 2,
    edge: -1,
  });
}
/** At rest the weight is on one leg; the other stands out a little, its toes turned. */
export function standing(c: Canvas): void {
  leg(c, { hip: [28, 50], knee: [29.6, 66], foot: [31, 87], size: 1, dark: 0.4, turned: 1 }, false);
  leg(c, { hip: [19.6, 50], knee: [18.6, 67], foot: [18.4, 87], size: 1, dark: 0, turned: -0.3 }, false);
}
/** Towards the viewer or away: the foot in front is lower and larger, the rear one small and dark. */
export function striding(c: Canvas, s: Step, back: boolean): void {
  const near = back ? -1 : 1;
  const order = s.legs[0] * near < s.legs[1] * near ? [0, 1] : [1, 0];
  for (const i of order) {
    const side = i ? 1 : -1;
    const ahead = s.legs[i] * near;
    const lift = s.lifts[i];
    leg(
      c,
      {
        hip: [MIDDLE + side * 4, 50 + s.bob],
        knee: [MIDDLE + side * 4.6, 67 + ahead * 1.4 - lift * 3.4],
        foot: [MIDDLE + side * (4.2 - ahead * 0.8), 85 + ahead * 2 - lift * 4],
        size: 1 + ahead * 0.12,
        dark: ahead < -0.2 ? 0.9 : 0,
        turned: 0,
      },
      back,
    );
  }
}

/** Rolled sleeve, bare forearm, bare hand. */
export function arm(
  c: Canvas,
  shoulder: Point,
  elbow: Point,
  hand: Point,
  o: { part?: number; dark?: number } = {},
): void {
  const part = o.part ?? PART.arm;
  const dark = o.dark ?? 0;
  const along = (k: number): Point => [
    shoulder[0] + (elbow[0] - shoulder[0]) * k,
    shoulder[1] + (elbow[1] - shoulder[1]) * k,
  ];
  c.strand([along(0.7), elbow, hand], taper(5.2, 3.8), 'skinFair', 4 - dark, { part, round: 1 });
  c.strand([shoulder, along(0.45), along(0.86)], taper(7.8, 6.6), 'linen', 4.1 - dark, { part, round: 1.2 });
  c.ellipse(hand[0], hand[1] + 0.6, 2.5, 3, 'skinFair', 4 - dark, { part, edge: -1 });
}

/** `low` lowers the shoulders and leaves the hips where they are: a breath, or a bow. `swing` moves the apron's hem. */
export function torso(c: Canvas, dy: number, back: boolean, o: { low?: number; swing?: number } = {}): void {
  const low = o.low ?? 0;
  const swing = o.swing ?? 0;
  const b = (pts: Point[]) =>
    pts.map(
      ([x, y]): Point => [
        x + MIDDLE + (y > 54 ? swing : 0),
        y + dy + low * Math.max(0, Math.min(1, (47 - y) / 16)),
      ],
    );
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
