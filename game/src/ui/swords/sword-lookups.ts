/*
 * Finds the art that belongs to a sword. The recipe lookups go by recipe number, and the appraised
 * flag picks the table or withholds the result. The variation lookups share one function that
 * walks a nested table by element, rarity and type. Both kinds answer undefined where there is no
 * art, so a caller can try the recipe first and fall back on the variation with `??`.
 */
import type { ElementKey } from './element-keys.ts';
import {
  type ArtRarity,
  CATEGORY_KEYS,
  type IdleSheet,
  RARITY_KEYS,
  RECIPE_IDLE_SHEETS,
  RECIPE_SWORD_IMAGES,
  RECIPE_TURN_SHEETS,
  type SwordSheet,
  type TypeKey,
  UNAPPRAISED_SWORD_IMAGES,
  VARIATION_IDLE_SHEETS,
  VARIATION_SWORD_IMAGES,
  VARIATION_TURN_SHEETS,
} from './sword-sheets.ts';

/** Nothing for an id without a recipe. */
export const recipeSwordImage = (recipeId: number, appraised: boolean): string | undefined =>
  (appraised ? RECIPE_SWORD_IMAGES : UNAPPRAISED_SWORD_IMAGES)[recipeId];
/** Only an appraised sword shows itself from all sides. */
export const recipeTurnSheet = (recipeId: number, appraised: boolean): SwordSheet | undefined =>
  appraised ? RECIPE_TURN_SHEETS[recipeId] : undefined;
export const recipeIdleSheet = (recipeId: number, appraised: boolean): IdleSheet | undefined =>
  appraised ? RECIPE_IDLE_SHEETS[recipeId] : undefined;

/**
 * The three exports below take these as separate arguments, so this order is also the order their
 * callers must keep.
 */
type Look = readonly [appearanceKey: string | undefined, rarity?: string, category?: string];
/** Looks without an element of their own have no picture; unknown rarities and categories take the plainest one. */
function variation<T>(
  table: Readonly<Record<ElementKey, Readonly<Record<ArtRarity, Readonly<Record<TypeKey, T>>>>>>,
  [appearanceKey, rarity, category]: Look,
): T | undefined {
  // A plain index would also find inherited names such as `toString`. The check for an own key is
  // what makes the cast below hold.
  if (!appearanceKey || !Object.hasOwn(table, appearanceKey)) return undefined;
  // The names used by the game are turned into art keys first: 'Epic' reads the 'epic' level, and
  // a missing rarity looks up '' and ends at 'common'.
  const level = table[appearanceKey as ElementKey][RARITY_KEYS[rarity ?? ''] ?? 'common'];
  return level[CATEGORY_KEYS[category ?? ''] ?? 'one_hand'];
}
export const variationSwordImage = (...look: Look): string | undefined =>
  variation(VARIATION_SWORD_IMAGES, look);
export const variationTurnSheet = (...look: Look): SwordSheet | undefined =>
  variation(VARIATION_TURN_SHEETS, look);
export const variationIdleSheet = (...look: Look): IdleSheet | undefined =>
  variation(VARIATION_IDLE_SHEETS, look);
