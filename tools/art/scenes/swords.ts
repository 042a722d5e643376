import { Canvas } from '../kit/canvas.ts';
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
