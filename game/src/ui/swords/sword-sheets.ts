/*
 * Builds the tables of sword pictures and animation sheets while the module loads. One set holds a
 * value for each combination of element, rarity and type, the other goes by recipe number. File
 * names are put together from the keys and passed through `swordPicture`. Idle sheets also carry
 * the bounds of the blade, taken from the tables by type or from the recipe geometry, and the lean
 * offset is worked out from those bounds.
 */
import { swordPicture } from '../assets/pictures.ts';
import { ELEMENT_KEYS, type ElementKey } from './element-keys.ts';
import { RECIPE_GEOMETRY } from './recipe-geometry.ts';
import { RECIPE_SWORD_NAMES } from './recipe-sword-names.ts';

/** Frames of 64 x 64 side by side. A loop always lasts one second, so `fps` equals `frames`. */
export interface SwordSheet {
  sheet: string;
  w: number;
  h: number;
  frames: number;
  fps: number;
}
/** `bodyBounds` is the blade itself, without glow and motes: x, y, width, height in the frame. */
export interface IdleSheet extends SwordSheet {
  leanOffset: readonly [number, number];
  bodyBounds: readonly [number, number, number, number];
}

/**
 * These words are table keys and parts of the file names at once, so renaming one also changes
 * which picture is asked for.
 */
export type ArtRarity = 'common' | 'rare' | 'epic' | 'legendary';
export type TypeKey = 'dagger' | 'one_hand' | 'two_hand' | 'greatsword';

export const RARITY_KEYS: Readonly<Record<string, ArtRarity>> = {
  Common: 'common',
  Rare: 'rare',
  Epic: 'epic',
  Legendary: 'legendary',
};
export const CATEGORY_KEYS: Readonly<Record<string, TypeKey>> = {
  片手剣: 'one_hand',
  両手剣: 'two_hand',
  短剣: 'dagger',
  大剣: 'greatsword',
};

type VariationTable<T> = Readonly<
  Record<ElementKey, Readonly<Record<ArtRarity, Readonly<Record<TypeKey, T>>>>>
>;
/**
 * Calls `make` for all combinations at once, so a later lookup only reads a finished value.
 */
function variations<T>(
  make: (element: ElementKey, rarity: ArtRarity, type: TypeKey) => T,
): VariationTable<T> {
  // The cast promises a value for all of K, but the keys come from a list. A new rarity or type
  // must therefore be entered in `RARITY_KEYS` or `CATEGORY_KEYS` too, or its entry is missing at
  // run time without a type error.
  const byKey = <K extends string, V>(keys: readonly K[], value: (key: K) => V) =>
    Object.fromEntries(keys.map((key) => [key, value(key)])) as Record<K, V>;
  return byKey(ELEMENT_KEYS, (element) =>
    byKey(Object.values(RARITY_KEYS), (rarity) =>
      byKey(Object.values(CATEGORY_KEYS), (type) => make(element, rarity, type)),
    ),
  );
}
const sheet = (file: string, frames: number): SwordSheet => ({
  sheet: swordPicture(file),
  w: 64,
  h: 64,
  frames,
  fps: frames,
});
/** The sword's foot stands 4 pixels above the frame's edge once it is turned over, whatever its length. */
const leanFrom = (bounds: IdleSheet['bodyBounds'], dx = 0): readonly [number, number] => [dx, bounds[1] - 4];

type BodyByType = Readonly<Record<TypeKey, IdleSheet['bodyBounds']>>;
const BODY: BodyByType = {
  dagger: [25, 15, 15, 49],
  one_hand: [23, 2, 19, 62],
  two_hand: [22, 0, 21, 64],
  greatsword: [20, 0, 25, 64],
};
/**
 * An element listed here replaces `BODY` as a whole, so its entry has to give all four types.
 */
const ODD_BODIES: Partial<Record<ElementKey, BodyByType>> = {
  holy: {
    dagger: [24, 15, 17, 49],
    one_hand: [22, 2, 21, 62],
    two_hand: [21, 0, 23, 64],
    greatsword: [19, 0, 27, 64],
  },
  poison: {
    dagger: [27, 20, 11, 44],
    one_hand: [26, 7, 13, 57],
    two_hand: [23, 2, 19, 61],
    greatsword: [21, 0, 23, 62],
  },
};
const idleFrames = (element: ElementKey): number =>
  element === 'poison' ? 8 : element === 'thunder' || element === 'wind' ? 12 : 10;

/** Stills of free combinations, by element, rarity and type. */
export const VARIATION_SWORD_IMAGES = variations((element, rarity, type) =>
  swordPicture(`${element}_${rarity}_${type}`),
);
export const VARIATION_TURN_SHEETS = variations((element, rarity, type) =>
  sheet(`${element}_${rarity}_${type}.turn.sheet`, element === 'earth' || element === 'time' ? 10 : 12),
);
export const VARIATION_IDLE_SHEETS = variations((element, rarity, type): IdleSheet => {
  // A holy dagger gets [24, 15, 17, 49], and its lean offset becomes [0, 11], since 15 - 4 = 11.
  const bodyBounds = (ODD_BODIES[element] ?? BODY)[type];
  // These stand one pixel further right: a rare chaos greatsword leans at [1, -4], a common one at
  // [0, -4].
  const crooked = element === 'chaos' && type === 'greatsword' && rarity !== 'common';
  return {
    ...sheet(`${element}_${rarity}_${type}.sheet`, idleFrames(element)),
    leanOffset: leanFrom(bodyBounds, crooked ? 1 : 0),
    bodyBounds,
  };
});

/**
 * Recipe numbers begin at 1 and the list at 0, so the first name is found under 1. Inserting or
 * moving a name shifts the numbers of those after it.
 */
const byRecipe = <T>(make: (name: string, index: number) => T): Readonly<Record<number, T>> =>
  Object.fromEntries(RECIPE_SWORD_NAMES.map((name, i) => [i + 1, make(name, i)]));
export const RECIPE_SWORD_IMAGES = byRecipe((name) => swordPicture(`${name}_true_64x64`));
export const UNAPPRAISED_SWORD_IMAGES = byRecipe((name) => swordPicture(`${name}_unappraised_64x64`));
export const RECIPE_TURN_SHEETS = byRecipe((name) => sheet(`${name}_true_64x64.turn.sheet`, 12));
export const RECIPE_IDLE_SHEETS = byRecipe((name, i): IdleSheet => {
  // The geometry rows follow the order of the recipe names. A row holds the frame count, the
  // sideways lean shift and then the four bounds; a name without a row would throw while the
  // module loads.
  const [frames, leanX, ...bodyBounds] = RECIPE_GEOMETRY[i]!;
  return {
    ...sheet(`${name}_true_64x64.sheet`, frames),
    leanOffset: leanFrom(bodyBounds, leanX),
    bodyBounds,
  };
});
