/*
 * Leads from people to their portraits and back views: the smith, the cast, strangers by class,
 * and adventurers by number. Most tables are built from CAST and STRANGER_FACES on loading, so
 * somebody added there appears here by themselves. The order of the declarations matters, as the
 * later tables read CLASS_PORTRAITS and CLASS_BACKS while they are being built.
 */
import { CAST } from '../../content/people/cast.ts';
import type { Face } from '../../content/story/scene.ts';
import { STRANGER_FACES } from '../../core/rules/people/appearances.ts';
import { animatedPicture, picture } from './pictures.ts';

export type Expression = 'normal' | 'smile' | 'serious' | 'pained';
/** The smith does not blink: he has no such portrait. */
export type Faces = Readonly<Record<Expression, string> & { blink?: string }>;

/** Sheets of 8 frames, 48 x 88 each. The side view walks to the right. */
export const SMITH_SPRITES = {
  idle: picture('characters/smith_idle.sheet'),
  forge: picture('characters/smith_forge.sheet'),
  bow: picture('characters/smith_bow.sheet'),
  walkFront: picture('characters/smith_walk_front.sheet'),
  walkBack: picture('characters/smith_walk_back.sheet'),
  walkSide: picture('characters/smith_walk_side.sheet'),
} as const;
export type SmithPose = keyof typeof SMITH_SPRITES;

/**
 * `satisfies` checks that all four expressions are present and still keeps the exact type, in
 * which `blink` does not exist.
 */
export const SMITH_FACES = {
  normal: picture('characters/smith_normal'),
  serious: picture('characters/smith_serious'),
  smile: picture('characters/smith_smile'),
  pained: picture('characters/smith_pained'),
} as const satisfies Faces;

/**
 * A new Face needs all five pictures, the blinking one included.
 */
const faces = (name: Face): Faces => ({
  normal: picture(`characters/${name}_normal`),
  smile: picture(`characters/${name}_smile`),
  serious: picture(`characters/${name}_serious`),
  pained: picture(`characters/${name}_pained`),
  blink: picture(`characters/${name}_blink`),
});
/**
 * The smith has his own set because faces() would ask for a blinking picture. The cast is spread
 * last, so a member whose portrait were `master` would replace the entry above.
 */
export const CHARACTER_PORTRAITS: Readonly<Record<string, Faces>> = {
  smith: SMITH_FACES,
  master: faces('master'),
  ...Object.fromEntries(CAST.map(({ portrait }) => [portrait, faces(portrait)])),
};

/** The faces that strangers share. */
export const CLASS_PORTRAITS: Readonly<Record<string, string>> = Object.fromEntries(
  STRANGER_FACES.map((key) => [key, picture(`characters/class_${key}`)]),
);
const CLASS_BACKS: Readonly<Record<string, string>> = Object.fromEntries(
  STRANGER_FACES.map((key) => [key, animatedPicture(`characters/class_${key}_back`)]),
);
/** Nobody knows what these people are: their number tells which of the classes they look like. */
const CLASSES = ['knight', 'mercenary', 'witch', 'adventurer', 'paladin', 'merchant'];
/**
 * The position decides the look, so reordering CLASSES changes how people appear. Faces and backs
 * come from the same list and agree: index 2 is the witch in both.
 */
export const GENERIC_FACES = CLASSES.map((key) => CLASS_PORTRAITS[key]!);
export const GENERIC_BACKS = CLASSES.map((key) => CLASS_BACKS[key]!);

/**
 * A member without `back` contributes an empty list and so gets no entry; looking up that id gives
 * undefined.
 */
export const CUSTOMER_BACKS: Readonly<Record<number, string>> = Object.fromEntries(
  CAST.flatMap(({ id, back }) => (back ? [[id, animatedPicture(back)]] : [])),
);
/**
 * The numbers run from 1 to 24 without a gap; any other gives undefined.
 */
export const ADVENTURER_PORTRAITS: Readonly<Record<number, string>> = {
  1: picture('characters/adventurer_1'),
  2: picture('characters/adventurer_2'),
  3: picture('characters/adventurer_3'),
  4: picture('characters/adventurer_4'),
  5: picture('characters/adventurer_5'),
  6: picture('characters/adventurer_6'),
  7: picture('characters/adventurer_7'),
  8: picture('characters/adventurer_8'),
  9: picture('characters/adventurer_9'),
  10: picture('characters/adventurer_10'),
  11: picture('characters/adventurer_11'),
  12: picture('characters/adventurer_12'),
  13: picture('characters/adventurer_13'),
  14: picture('characters/adventurer_14'),
  15: picture('characters/adventurer_15'),
  16: picture('characters/adventurer_16'),
  17: picture('characters/adventurer_17'),
  18: picture('characters/adventurer_18'),
  19: picture('characters/adventurer_19'),
  20: picture('characters/adventurer_20'),
  21: picture('characters/adventurer_21'),
  22: picture('characters/adventurer_22'),
  23: picture('characters/adventurer_23'),
  24: picture('characters/adventurer_24'),
};

/**
 * The face is a still PNG, the back an animated GIF.
 */
export interface FaceAndBack {
  face: string;
  back: string;
}
/**
 * The cast has no backs of its own here: each member borrows that of the class named by `build`,
 * which must be one of STRANGER_FACES, since the `!` checks nothing at run time. Where a portrait
 * and a class share a key, the cast wins because it is spread last.
 */
export const FACE_AND_BACK: Readonly<Record<string, FaceAndBack>> = {
  ...Object.fromEntries(
    STRANGER_FACES.map((key) => [key, { face: CLASS_PORTRAITS[key]!, back: CLASS_BACKS[key]! }]),
  ),
  ...Object.fromEntries(
    CAST.map(({ portrait, build }) => [
      portrait,
      { face: faces(portrait).normal, back: CLASS_BACKS[build]! },
    ]),
  ),
};
