import type { Recipe } from '../../../core/rules/database/records.ts';

export interface CodexSection {
  category: string;
  crafted: number;
  total: number;
  /** Those to be shown. */
  recipes: Recipe[];
}

const NO_CATEGORY = 'その他';

/** As many recipes as are asked for, from the first section on. */
export function firstRecipes(sections: readonly CodexSection[], count: number): CodexSection[] {
  let left = count;
  return sections
    .map((section) => {
      const recipes = section.recipes.slice(0, left);
      left -= recipes.length;
      return { ...section, recipes };
    })
    .filter(({ recipes }) => recipes.length > 0);
}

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
