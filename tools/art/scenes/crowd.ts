import { drawVisitor } from '../figures/visitor.ts';
import type { Visitor } from '../figures/visitor-parts.ts';
import { CLASSES, GUARD } from '../figures/visitors.ts';
import { Canvas } from '../kit/canvas.ts';
import { RAMP_ID } from '../kit/palette.ts';
import { type Person, personCanvas } from '../people/person.ts';

/** Sets a figure into a scene, its feet at (x, y), smaller when it is far away. */
export function stand(
  c: Canvas,
  v: Visitor | Canvas,
  x: number,
  y: number,
  scale = 1,
  o: { darker?: number; part?: number; mirror?: boolean; front?: boolean } = {},
): void {
  const figure = v instanceof Canvas ? v : drawVisitor(v, 0, o.front);
  const w = Math.round(figure.w * scale);
  const h = Math.round(figure.h * scale);
  const small = new Canvas(w, h);
  for (let py = 0; py < h; py++) {
    for (let px = 0; px < w; px++) {
      const from =
        Math.min(figure.h - 1, Math.floor((py + 0.5) / scale)) * figure.w +
        Math.min(figure.w - 1, Math.floor((px + 0.5) / scale));
      const to = py * w + px;
      small.ramp[to] = figure.ramp[from];
      small.tone[to] = figure.tone[from];
    }
  }
  c.stamp(small, Math.round(x - w / 2), Math.round(y - h), {
    darker: o.darker,
    part: o.part ?? 1,
    mirror: o.mirror,
  });
}

/** Somebody the town has not forgotten. */
export function statue(v: Visitor): Canvas {
  const c = drawVisitor(v, 0, true);
  for (let i = 0; i < c.ramp.length; i++) {
    if (c.ramp[i]) c.ramp[i] = RAMP_ID.stone;
  }
  return c;
}

/** People without a name, as 'class,x,y,scale', with a 1 behind it when they look this way. Guards always do.
 *  Scenes are shown long after a named person's death. */
export function townsfolk(c: Canvas, list: string, darker = 0): void {
  for (const [name, ...place] of list.split(' ').map((row) => row.split(','))) {
    const [x, y, scale, front] = place.map(Number);
    const guard = name === 'guard';
    stand(c, guard ? GUARD : CLASSES[name], x, y, scale, {
      darker,
      front: guard || front === 1,
      mirror: x % 2 === 1,
    });
  }
}

/** Somebody from head to below the text box: the clothes go on as they end in the portrait. */
export function bust(person: Person, look: 'normal' | 'blink', tall: number): Canvas {
  const c = new Canvas(64, tall);
  const portrait = personCanvas(person, look);
  c.stamp(portrait, 0, 0);
  for (let i = 64 * 64; i < c.ramp.length; i++) {
    c.ramp[i] = c.ramp[i - 64];
    c.tone[i] = c.tone[i - 64];
    c.part[i] = c.part[i - 64];
  }
  return c;
}
