import { Canvas, type Point } from '../kit/canvas.ts';
import type { Picture } from '../kit/image.ts';
import type { RampName } from '../kit/palette.ts';
import { Random } from '../kit/random.ts';
import { recipeDesign } from './recipe-design.ts';
import { SHAPES } from './shape.ts';

/** Fresh from the fire: black with scale, the grip only bound in cloth. Its length is all that it tells;
 *  the binding and the tag keep one blade apart from the next. */
export function unappraisedPicture(recipeId: number): Picture {
  const { category } = recipeDesign(recipeId);
  const s = SHAPES[category];
  const rnd = new Random(`raw${recipeId}`);
  const c = new Canvas();
  const x = 32.5;
  const half = s.half * 0.96;
  const lean = rnd.range(-0.5, 0.5);
  const blade: Point[] = [
    [x - half, s.guardY],
    [x - half + lean * 0.4, s.top + 8],
    [x + lean, s.top + 1],
    [x + half + lean * 0.4, s.top + 8],
    [x + half, s.guardY],
  ];
  c.poly(blade, 'darksteel', (px) => (px < x - 0.5 ? 4 : 3), { edge: -1 });
  // flakes of scale; where one has come off, the steel shows
  for (let k = 0; k < 6; k++) {
    const fx = x + rnd.range(-half, half - 1);
    const fy = s.top + 8 + ((k + rnd.next()) / 6) * (s.guardY - s.top - 14);
    const bare = k % 3 === 0;
    c.ellipse(fx, fy, bare ? 1 : 1.5, rnd.range(1.6, 3), bare ? 'steel' : 'darksteel', bare ? 3 : 2, {
      clip: (px, py) => c.has(px, py),
    });
  }
  // a rough crosspiece that will be replaced
  const reach = s.guard * 0.62;
  c.rect(x - reach, s.guardY - 0.6, reach * 2, 2.4, 'darksteel', 3.4, { edge: -1, litEdge: 1 });
  const cloth: RampName = rnd.pick(['linen', 'leather', 'stone', 'blue', 'green', 'crimson', 'plum']);
  c.rect(x - 1.8, s.guardY + 2, 3.6, 64 - s.guardY - 3, cloth, 3.4, { edge: -1 });
  const step = rnd.int(3, 4);
  for (let y = s.guardY + 3; y < 62; y += step)
    c.line(
      [
        [x - 2, y],
        [x + 1.6, y + 1.4],
      ],
      cloth,
      -1.2,
      { shift: true },
    );
  // the tag: a name that has not been written yet
  const side = rnd.next() < 0.5 ? -1 : 1;
  const ty = s.guardY + rnd.int(4, 7);
  c.line(
    [
      [x + side * 2, ty - 2],
      [x + side * 5, ty],
    ],
    'linen',
    4,
  );
  c.rect(x + side * 6 - 2, ty, 5, 6, 'parchment', 4.4, { edge: -1.2 });
  c.set(x + side * 6, ty + 1, 'violet', 3);
  c.set(x + side * 6 - 1 + rnd.int(0, 1), ty + 3, 'parchment', 1.6);
  c.outline();
  return c.render();
}
