import type { Canvas, Point } from '../kit/canvas.ts';
import type { Picture } from '../kit/image.ts';
import { colourAt, RAMP_ID } from '../kit/palette.ts';
import { Random } from '../kit/random.ts';
import { PART } from './smith-body.ts';

/** Where the hammer meets the iron. */
export const BLOW: Point = [17, 45];

/** What flies off the iron, `age` frames after the blow. */
export function sparks(p: Picture, c: Canvas, age: number): void {
  const rnd = new Random('blow');
  const dot = (x: number, y: number, tone: number) => {
    // the flash lies on his apron; what flies on is seen beside him, never on his face
    const [px, py] = [Math.round(x), Math.round(y)];
    const part = c.partAt(px, py);
    if (age ? !c.has(px, py) : part !== PART.tool && part !== PART.head && part !== PART.skin)
      p.set(px, py, colourAt(RAMP_ID.flame, Math.round(tone)));
  };
  for (let k = 0; k < 80; k++) {
    const a = rnd.range(-Math.PI * 0.98, -Math.PI * 0.02);
    const speed = rnd.range(10, 30);
    const life = rnd.range(0.9, 3);
    if (age > life) continue;
    const t = age + 0.45;
    const x = BLOW[0] + Math.cos(a) * speed * t;
    const y = BLOW[1] + Math.sin(a) * speed * t * 0.9 + t * t * 2.2;
    const heat = 6.4 - (age / life) * 2.4;
    dot(x, y, heat);
    // the fresh ones are streaks
    if (age < 2) dot(x - Math.cos(a) * 1.2, y - Math.sin(a) * 1.2, heat - 1.4);
    if (age < 1) dot(x - Math.cos(a) * 2.4, y - Math.sin(a) * 2.4, heat - 2);
  }
  if (age) return;
  // the flash: a star with four long rays
  for (let y = -16; y <= 2; y++) {
    for (let x = -17; x <= 20; x++) {
      const [ax, ay] = [Math.abs(x), Math.abs(y)];
      const heat = 7 - Math.min(ax * 0.36 + ay * 2.6, ax * 2.6 + ay * 0.42, (ax + ay) * 0.95);
      if (heat > 1) dot(BLOW[0] + x, BLOW[1] - 2 + y, heat > 3 ? 6 : 5);
    }
  }
}
/** The path of the steel in the air. */
export function swish(p: Picture): void {
  for (let k = 0; k <= 40; k++) {
    const a = (k / 40) * 1.9;
    const [x, y] = [13 - Math.sin(a) * 12, 15 - Math.cos(a) * 11];
    for (let w = 0; w < 1 + k / 12; w++)
      if (!p.get(Math.round(x + w), Math.round(y))[3])
        p.set(Math.round(x + w), Math.round(y), colourAt(RAMP_ID.silver, k > 26 ? 5 : k > 12 ? 4 : 3));
  }
}
