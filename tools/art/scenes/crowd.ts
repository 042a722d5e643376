import { drawVisitor } from '../figures/visitor.ts';
import { type Visitor, X } from '../figures/visitor-parts.ts';
import { CLASSES, GUARD } from '../figures/visitors.ts';
import { Canvas } from '../kit/canvas.ts';
import { RAMP_ID, type RampName } from '../kit/palette.ts';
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
  if (o.front && !(v instanceof Canvas)) faceOf(small, v, scale);
  c.stamp(small, Math.round(x - w / 2), Math.round(y - h), {
    darker: o.darker,
    part: o.part,
    mirror: o.mirror,
  });
}

/** Set after shrinking: an eye of one pixel must not be left out. */
function faceOf(small: Canvas, v: Visitor, scale: number): void {
  if (v.hat === 'helm') return;
  const skin = v.skin ?? 'skinFair';
  const top = 87 - v.tall;
  const eyes = Math.round((top + 12) * scale);
  const half = v.hat === 'hood' ? 3.2 : 4.6;
  const left = Math.round((X - half) * scale + 0.4);
  const right = Math.round((X + half) * scale - 0.4);
  for (let x = left - 1; x <= right + 1; x++)
    if (small.ramp[(eyes - 1) * small.w + x] === RAMP_ID[skin]) small.set(x, eyes - 1, skin, 3, FACE);
  for (const x of [left, right]) small.set(x, eyes, 'ink', 1, FACE);
  if (v.hair === 'rim') return;
  const mouth = eyes + Math.max(2, Math.round(5 * scale));
  for (let x = left + 1.5; x <= right - 1; x++) small.set(x, mouth, skin, 2, FACE);
}
/** Parts above 1 may have single pixels. */
const FACE = 2;

/** Somebody all of one material: in stone the town has not forgotten them, in ink they stand against a light. */
export function statue(v: Visitor, material: RampName = 'stone'): Canvas {
  const c = drawVisitor(v, 0, true);
  for (let i = 0; i < c.ramp.length; i++) {
    if (c.ramp[i]) c.ramp[i] = RAMP_ID[material];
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
