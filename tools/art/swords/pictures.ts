import { type Canvas, OUTLINE } from '../kit/canvas.ts';
import { Picture, strip } from '../kit/image.ts';
import { RAMP_ID } from '../kit/palette.ts';
import { paintMotes } from './motes.ts';
import { AXIS } from './relief.ts';
import { RARITIES } from './shape.ts';
import { type Design, model } from './sword.ts';

/** Rare blades have light for an outline, on the lit side. */
function rim(c: Canvas, d: Design, pulse: number): void {
  const level = RARITIES.indexOf(d.rarity);
  if (level < 2) return;
  for (let y = 0; y < d.shape.guardY - 4; y++) {
    for (let x = 0; x < 63; x++) {
      const i = y * 64 + x;
      if (c.part[i] !== OUTLINE || !c.ramp[i + 1] || c.part[i + 1] === OUTLINE) continue;
      c.ramp[i] = RAMP_ID[d.style.glow];
      c.tone[i] = (level === 3 ? 4.4 : 3) + pulse * 0.8;
    }
  }
}
function finish(d: Design, c: Canvas, pulse = 0): Picture {
  c.outline();
  rim(c, d, pulse);
  return c.render(new Picture(64, 64));
}

export const stillPicture = (d: Design): Picture => finish(d, model(d).draw(0));
export function turnSheet(d: Design, frames: number): Picture {
  const sword = model(d);
  return strip(Array.from({ length: frames }, (_, i) => finish(d, sword.draw((i / frames) * Math.PI * 2))));
}
export function idleSheet(d: Design, frames: number): Picture {
  const { shape: s, style } = d;
  const level = RARITIES.indexOf(d.rarity);
  const glow = RAMP_ID[style.glow];
  const sword = model(d);
  const front = sword.draw(0);
  return strip(
    Array.from({ length: frames }, (_, i) => {
      const c = front.copy();
      const gleam = s.guardY + 6 - (i / (frames * 0.7)) * (s.guardY - s.top + 14);
      const pulse = Math.sin((i / frames) * Math.PI * 2);
      for (let y = 0; y < s.guardY; y++) {
        for (let x = 0; x < 64; x++) {
          const off = Math.abs(y + (x - AXIS) * 0.8 - gleam);
          if (off < 2.6) c.shift(x, y, off < 1.2 ? 2 : 1);
          if (level >= 2 && c.ramp[y * 64 + x] === glow && style.glow !== style.blade) c.shift(x, y, pulse);
        }
      }
      const p = finish(d, c, pulse);
      const cloud = {
        top: s.top,
        bottom: s.guardY,
        half: s.half,
        count: 1 + level * 2,
        t: i / frames,
        seed: d.seed,
      };
      paintMotes(p, style.motes, style.glow, cloud);
      return p;
    }),
  );
}

/** The rectangle of the sword itself, without halo and motes: x, y, width, height. */
export function bodyBounds(d: Design): [number, number, number, number] {
  const c = model(d).draw(0);
  c.outline();
  let [x0, y0, x1, y1] = [64, 64, -1, -1];
  for (let y = 0; y < 64; y++) {
    for (let x = 0; x < 64; x++) {
      if (!c.has(x, y)) continue;
      x0 = Math.min(x0, x);
      x1 = Math.max(x1, x);
      y0 = Math.min(y0, y);
      y1 = Math.max(y1, y);
    }
  }
  return [x0, y0, x1 - x0 + 1, y1 - y0 + 1];
}
