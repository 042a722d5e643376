import { Canvas, type Point } from '../kit/canvas.ts';
import type { Picture } from '../kit/image.ts';
import type { RampName } from '../kit/palette.ts';
import {
  type Expression,
  type Features,
  type Head,
  mouthOf,
  PART,
  paintBrows,
  paintFeatures,
  paintHead,
  paintMouth,
  paintNose,
} from './face.ts';

export interface Person {
  head: Head;
  features: Features;
  behind?: (c: Canvas) => void; // hair and hats behind the shoulders
  clothes: (c: Canvas) => void;
  ears?: 'elf' | 'round' | 'none';
  skinMarks?: (c: Canvas, e: Expression) => void; // scars, freckles, soot
  hair: (c: Canvas) => void;
  over?: (c: Canvas, e: Expression) => void; // hats, goggles, things in front
}
/** Width of a strand along its length: root, middle, tip. */
export const taper =
  (a: number, m: number, z = 0.8) =>
  (t: number): number =>
    t < 0.4 ? a + ((m - a) * t) / 0.4 : m + ((z - m) * (t - 0.4)) / 0.6;
/** The ring of shine around a head of hair; every strand catches it on its lit side. */
export const ring =
  (cy: number, amp = 1.2, cx = 30) =>
  (x: number, y: number): number => {
    const d = Math.abs(y - cy - (x - cx) ** 2 * 0.012);
    return d < 1.6 ? amp : d < 3 ? amp * 0.5 : 0;
  };
export const hairOf =
  (
    c: Canvas,
    ramp: RampName,
    base: number,
    shine: (x: number, y: number) => number,
    part: number = PART.hair,
  ) =>
  (pts: Point[], w: (t: number) => number, lift = 0): void =>
    c.strand(pts, w, ramp, base + lift, { part, shine, round: 1.1 });

export const ears = (c: Canvas, h: Head, kind: Person['ears']): void => {
  const y = h.eyeY,
    n = h.near,
    f = h.far;
  if (kind === 'elf') {
    c.blob(
      [
        [n + 1, y + 5],
        [n + 1, y - 2],
        [n + 7, y - 7],
        [n + 17, y - 12],
        [n + 13, y - 3],
        [n + 6, y + 4],
      ],
      h.skin,
      4,
      { part: PART.ear, volume: 2, edge: -1 },
    );
    c.line(
      [
        [n + 4, y + 1],
        [n + 8, y - 3],
        [n + 13, y - 8],
      ],
      h.skin,
      2,
    );
    c.blob(
      [
        [f + 1, y + 4],
        [f, y - 2],
        [f - 4, y - 6],
        [f - 10, y - 9],
        [f - 8, y - 1],
        [f - 3, y + 4],
      ],
      h.skin,
      4,
      { part: PART.ear, volume: 2, edge: -1 },
    );
  } else if (kind === 'round') {
    c.ellipse(n + 1.6, y + 1.5, 3.2, 4.6, h.skin, 4, { part: PART.ear, volume: 1.5, edge: -1 });
    c.line(
      [
        [n + 2, y - 1],
        [n + 3, y + 1],
        [n + 2, y + 3],
      ],
      h.skin,
      2,
    );
  }
};

export const paintPerson = (p: Person, e: Expression): Picture => personCanvas(p, e).render();
/** How far somebody sits lower in the picture, so that a hat or a mane is not cut off. */
function lowered(p: Person, e: Expression): number {
  const room = 9;
  const c = new Canvas();
  c.oy = room;
  p.behind?.(c);
  p.hair(c);
  p.over?.(c, e);
  const top = c.ramp.findIndex((ramp) => ramp > 0) >> 6;
  return Math.max(0, Math.min(6, room + 1 - top));
}
/** A bust as a canvas, for scenes that show somebody close. */
export const personCanvas = (p: Person, e: Expression): Canvas => {
  const c = new Canvas(),
    h = p.head;
  c.oy = lowered(p, e);
  p.behind?.(c);
  c.poly(
    [
      [h.chinX + 2, h.chinY - 6],
      [h.chinX + 2, h.chinY + 8],
      [h.near - 2, h.chinY + 8],
      [h.near - 2, h.chinY - 8],
    ],
    h.skin,
    (x) => (x > h.near - 5 ? 2 : 3),
    { part: PART.neck },
  );
  p.clothes(c);
  ears(c, h, p.ears ?? 'round');
  paintHead(c, h);
  p.skinMarks?.(c, e);
  paintFeatures(c, h, p.features, e);
  p.hair(c);
  c.castShadow([PART.hair, PART.hat], [PART.face], 1, 2);
  c.castShadow([PART.face, PART.hair], [PART.neck], 1, 5);
  c.castShadow([PART.hair, PART.beard, PART.neck], [PART.body], 1, 2);
  // nose and mouth under a beard show again
  const noseY = Math.round(h.eyeY + (h.chinY - h.eyeY) * 0.42);
  if (c.partAt(Math.round(h.chinX) - 1, noseY) === PART.beard) paintNose(c, h, p.features);
  const [mx, my] = mouthOf(h, p.features);
  if (!p.features.noMouth && c.partAt(mx, my) === PART.beard) paintMouth(c, mx, my, 'blood', p.features, e);
  paintBrows(c, h, p.features, e);
  p.over?.(c, e);
  c.outline();
  return c;
};
