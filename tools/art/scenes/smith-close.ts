import { Canvas, OUTLINE } from '../kit/canvas.ts';
import { drawn, type Letters } from '../kit/drawn.ts';
import { RAMP_ID } from '../kit/palette.ts';
import { path } from '../kit/path.ts';
import { CAST } from '../people/cast.ts';
import { personCanvas } from '../people/person.ts';

const SKIN: Letters = { a: ['skinFair', 4], b: ['skinFair', 3], c: ['skinFair', 1] };

/** The smith's portrait in a scene: hair and shirt stay white by the fire, and no bright line runs round him. */
function smithPortrait(look: 'normal' | 'blink'): Canvas {
  const c = personCanvas(CAST.smith, look);
  for (let i = 0; i < c.ramp.length; i++) {
    if (c.part[i] === OUTLINE) {
      c.ramp[i] = RAMP_ID.ink;
      c.tone[i] = 2;
    } else if (c.ramp[i] === RAMP_ID.linen || c.ramp[i] === RAMP_ID.silver) {
      const isHair = c.ramp[i] === RAMP_ID.silver;
      c.ramp[i] = RAMP_ID.cotton;
      if (isHair) c.tone[i] = Math.min(4, c.tone[i] - 0.4);
    }
  }
  return c;
}

/** From head to knee, without arms: they do something else in every scene. */
export function smithClose(look: 'normal' | 'blink' = 'normal'): Canvas {
  const c = new Canvas(64, 136);
  c.blob(path('14,54 9,62 14,78 17,90 13,104 10,136 54,136 51,104 47,90 50,78 56,62 50,54'), 'cotton', 4, {
    volume: 2,
    round: 8,
    edge: -1,
  });
  c.poly(path('19,56 45,56 46,74 44,90 51,112 54,136 9,136 12,112 18,90 17,74'), 'leather', 4, {
    volume: 1.4,
    round: 6,
    edge: -1,
    litEdge: 0.8,
  });
  for (const fold of [path('22,94 18,136'), path('33,94 34,136'), path('41,94 47,136')])
    c.line(fold, 'leather', -1, { shift: true });
  c.rect(17, 87, 29, 5, 'blue', 3, { edge: -1, litEdge: 1 });
  c.rect(29, 86, 6, 7, 'brass', 4, { edge: -1 });
  const portrait = smithPortrait(look);
  for (let y = 50; y < 64; y++) for (let x = 0; x < 64; x++) if (x < 10 || x > 55) portrait.erase(x, y);
  c.stamp(portrait, 0, 0);
  return c;
}

/** The left hand in the belt. */
export function restArm(c: Canvas): void {
  c.strand(path('48,84 52,86 57,80'), (t) => 7 + t, 'skinFair', 3.8, { edge: -1.2 });
  c.strand(path('52,61 57,70 57,81'), (t) => 13 - t * 3, 'cotton', 3.8, { edge: -1.2, round: 1.4 });
}

/** Folded arms: one hand lies on the sleeve, the other is under it. */
export function foldArms(c: Canvas): void {
  const sleeve = (pts: string, tone: number) => {
    c.strand(path(pts), (t) => 13 - t * 2, 'cotton', tone, { edge: -1.2, round: 1.4 });
  };
  sleeve('52,61 55,71 51,81', 3.6);
  sleeve('12,61 9,71 13,81', 4.2);
  c.strand(path('51,83 36,84 19,76'), (t) => 9 - t * 2.4, 'skinFair', 3.6, { edge: -1.2 });
  c.strand(path('13,83 28,83 46,75'), (t) => 9 - t * 2, 'skinFair', 4, { edge: -1.2 });
  sleeve('53,66 55,72 52,78', 3.6);
  drawn(c, 9, 68, HAND, SKIN, 1);
}
const HAND = `
..ccc.....
.caaacc...
caaaaaacc.
.cccaaaaac
caaaaaaaab
.cccaaaabb
caaaaaabb.
.cccaabb..
..caabc...
...cc.....
`;
