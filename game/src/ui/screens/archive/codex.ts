import type { Recipe } from '../../../core/rules/database/records.ts';

export interface CodexSection {
  category: string;
  crafted: number;
  total: number;
  /** Those to be shown. */
  recipes: Recipe[];
}

const NO_CATEGORY = 'その他';

/** The recipes by kind of sword, in the order in which the kinds first appear. */
export function listCodexSections(
  recipes: readonly Recipe[],
  isCrafted: (recipe: Recipe) => boolean,
  onlyCrafted: boolean,
): CodexSection[] {
  const groups = new Map<string, Recipe[]>();
  for (const recipe of recipes) {
    const category = recipe.Category || NO_CATEGORY;
    groups.set(category, [...(groups.get(category) ?? []), recipe]);
  }
  return Array.from(groups, ([category, all]) => {
    const crafted = all.filter(isCrafted);
    return {
      category,
      crafted: crafted.length,
      total: all.length,
      recipes: onlyCrafted ? crafted : all,
    };
  }).filter((section) => section.recipes.length > 0);
}
