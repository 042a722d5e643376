import { Canvas } from '../kit/canvas.ts';
import type { RampName } from '../kit/palette.ts';
import { model, sharedDesign } from '../swords/sword.ts';

/** A finished sword, point up. */
export function sword(...design: Parameters<typeof sharedDesign>): Canvas {
  const c = model(sharedDesign(...design)).draw(0);
  c.outline();
  return c;
}
/** The same picture turned over: a sword that stands on its point. */
export function upended(s: Canvas): Canvas {
  const out = new Canvas(s.w, s.h);
  for (let i = 0; i < s.ramp.length; i++) {
    const to = s.ramp.length - 1 - i;
    out.ramp[to] = s.ramp[i];
    out.tone[to] = s.tone[i];
    out.part[to] = s.part[i];
  }
  return out;
}

/** A sword that somebody has left standing in the ground, its point at (x, y). */
export function plantedSword(
  c: Canvas,
  x: number,
  y: number,
  h: number,
  grip: RampName,
  { metal = 'brass', soil = 'green' }: { metal?: RampName; soil?: RampName } = {},
): void {
  const w = Math.max(1, h * 0.05);
  c.ellipse(x + h * 0.1, y, h * 0.26, h * 0.06, soil, 1.6);
  c.poly(
    [
      [x - w, y - h * 0.62],
      [x + w, y - h * 0.62],
      [x + w * 0.8, y],
      [x - w * 0.8, y],
    ],
    'steel',
    (px) => (px < x ? 5 : 3),
  );
  c.rect(x - h * 0.17, y - h * 0.66, h * 0.34, Math.max(1, h * 0.06), metal, 4, { edge: -1 });
  c.rect(x - w * 0.7, y - h * 0.9, w * 1.5, h * 0.24, grip, 3);
  c.ellipse(x, y - h * 0.93, h * 0.05, h * 0.05, metal, 4.4, { volume: 2 });
}
