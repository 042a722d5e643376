/*
 * Checks how recipes are grouped into sections and counted, with and without the filter.
 */
import { expect, test } from 'vitest';
import type { Recipe } from '../../../core/rules/database/records.ts';
import { listCodexSections } from './codex.ts';

/**
 * The cast allows records with just the two fields that matter here.
 */
const RECIPES = [
  { RecipeID: 1, Category: '片手剣' },
  { RecipeID: 2, Category: '' },
  { RecipeID: 3, Category: '短剣' },
  { RecipeID: 4, Category: '片手剣' },
] as Recipe[];
const summary = (crafted: number[], onlyCrafted: boolean) =>
  listCodexSections(RECIPES, ({ RecipeID }) => crafted.includes(RecipeID), onlyCrafted).map(
    (section) =>
      `${section.category} ${section.crafted}/${section.total} ${section.recipes.map((r) => r.RecipeID)}`,
  );

// An empty category goes under その他. The filter drops recipe 1 from the list but leaves the
// section's total at 2, and sections with nothing forged vanish.
test('the codex goes by kind of sword, and can leave out what was never forged', () => {
  expect(summary([4], false)).toEqual(['片手剣 1/2 1,4', 'その他 0/1 2', '短剣 0/1 3']);
  expect(summary([4], true)).toEqual(['片手剣 1/2 4']);
  expect(summary([], true)).toEqual([]);
});
