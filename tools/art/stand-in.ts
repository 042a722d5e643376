import type { PictureSize } from './catalogue.ts';
import { Canvas } from './kit/canvas.ts';
import { type Picture, strip } from './kit/image.ts';
import type { RampName } from './kit/palette.ts';
import { Random } from './kit/random.ts';

const RAMPS: readonly RampName[] = ['steel', 'brass', 'wood', 'violet', 'teal', 'crimson', 'green', 'blue'];
/** A plain lit shape, for pictures that have no painter yet. */
export function standIn(key: string, size: PictureSize): Picture {
  const ramp = new Random(key).pick(RAMPS);
  return strip(
    Array.from({ length: size.frames }, () => {
      const c = new Canvas(size.width, size.height);
      c.ellipse(size.width / 2, size.height / 2, size.width * 0.44, size.height * 0.44, ramp, 3, {
        volume: 2,
      });
      c.outline();
      return c.render();
    }),
  );
}
