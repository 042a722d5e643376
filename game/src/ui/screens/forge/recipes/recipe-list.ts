/*
 * Turns the recipe book into the list the player sees: two filters narrow it, then one comparison
 * orders it. Category and rarity are ranked by their position in a fixed list, and both rankings
 * have an answer for values that are not in it. The category listing works on the same records and
 * supplies values that the category filter can match exactly.
 */
import { type Recipe, SWORD_CATEGORIES } from '../../../../core/rules/database/records.ts';
import { byShownName } from '../../parts/names.ts';

export const RECIPE_SORTS = ['skill', 'rarity', 'name'] as const;
export type RecipeSort = (typeof RECIPE_SORTS)[number];

export const ALL = 'all';

export interface RecipeView {
  /** A category, or "all". */
  category: string;
  /** A rarity of the database, or "all". */
  rarity: string;
  sort: RecipeSort;
}

const CATEGORIES: readonly string[] = SWORD_CATEGORIES;
const RARITIES: readonly string[] = ['Common', 'Uncommon', 'Rare', 'Epic', 'Legendary'];

/**
 * An unknown rarity gives -1, which is raised to 0, so it ranks together with Common.
 */
const rarityOrder = (rarity: string): number => Math.max(0, RARITIES.indexOf(rarity));

/** Those that occur, in the order of their length; others follow. */
export function recipeCategories(recipes: readonly Pick<Recipe, 'Category'>[]): string[] {
  // A miss gives -1 + 1 = 0, which is falsy and falls through to the length, one past the last
  // known category. The first known one gives 1 - 1 = 0.
  const orderOf = (category: string) => (CATEGORIES.indexOf(category) + 1 || CATEGORIES.length + 1) - 1;
  const byName = byShownName();
  return [...new Set<string>(recipes.map(({ Category }) => Category))].sort(
    (a, b) => orderOf(a) - orderOf(b) || byName(a, b),
  );
}

type Sortable = Pick<Recipe, 'SwordName' | 'Category' | 'Rarity' | 'SkillRequirement'>;

type Comparison = (a: Sortable, b: Sortable) => number;

const COMPARISONS: Readonly<Record<Exclude<RecipeSort, 'name'>, Comparison>> = {
  skill: (a, b) => a.SkillRequirement - b.SkillRequirement || rarityOrder(a.Rarity) - rarityOrder(b.Rarity),
  rarity: (a, b) => rarityOrder(b.Rarity) - rarityOrder(a.Rarity) || a.SkillRequirement - b.SkillRequirement,
};

function comparisonFor(sort: RecipeSort): Comparison {
  if (sort !== 'name') return COMPARISONS[sort];
  const compare = byShownName();
  return (a, b) => compare(a.SwordName, b.SwordName);
}

/** Recipes that tie keep the order of the book. */
export function arrangeRecipes<Entry extends Sortable>(
  recipes: readonly Entry[],
  { category, rarity, sort }: RecipeView,
): Entry[] {
  // Filtering makes a new array, so the sort in place leaves the caller's book untouched.
  return recipes
    .filter(({ Category }) => category === ALL || Category === category)
    .filter(({ Rarity }) => rarity === ALL || Rarity === rarity)
    .sort(comparisonFor(sort));
}
