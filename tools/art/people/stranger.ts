/*
 * Fills in default features and hands the figure on to person, with wrinkles and brow presets for
 * the tables to share. The wrinkle strokes sit at fixed coordinates, so the head passed to them
 * matters only for its skin.
 */
import type { RampName } from '../kit/palette.ts';
import type { Head } from './face.ts';
import type { Person } from './person.ts';
import type { Piece } from './piece.ts';
import { lines, person, type Recipe } from './recipe.ts';

type Worn = [Piece, RampName];

interface Look extends Partial<Recipe['features']> {
  eye: Recipe['features']['eye'];
  iris: RampName;
  /** Of brows and lashes. */
  hair: RampName;
}

/** Brows and lashes as most people have them. */
export function stranger(
  head: Head,
  { hair, ...face }: Look,
  clothes: Worn,
  worn: Worn[],
  rest: Partial<Recipe> = {},
): Person {
  // The entry's own values come last and beat the defaults; hair is split off to become the brow
  // ramp.
  const features = { lash: 'brown', gap: 4, brow: hair, browTone: 1, blush: false, ...face } as const;
  // Spread last, so a field in rest wins over the arguments.
  return person({ head, features, clothes, worn, ...rest });
}

/** From the nose past the corners of the mouth. */
export const wrinkles =
  (head: Head): Recipe['marks'] =>
  (c) =>
    lines(c, head, [
      [
        [21, 39],
        [23, 43],
      ],
      [
        [38, 39],
        [36, 43],
      ],
    ]);
export const STERN = { browThick: 2, browLen: 7, nose: 'straight' } as const;
export const HEAVY = { browThick: 3, browLen: 7, browY: 3, nose: 'bulb' } as const;
