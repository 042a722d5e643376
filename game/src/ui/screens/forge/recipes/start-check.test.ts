/*
 * Runs the start check against a real game with a fixed seed instead of a mock, so that the answer
 * on the screen is compared with what the forge itself does. Before each test the inventory is
 * emptied and refilled with everything but the recipe's first material, which makes that
 * material's quality and quantity the single thing the tests vary.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Recipe } from '../../../../core/rules/database/records.ts';
import { startGame } from '../../../../core/session/start-game.ts';
import type { CraftingFacade } from '../../../../core/workshop/crafting-facade.ts';
import { checkRecipeStart, findRecipeBlocker, recipeNeeds } from './start-check.ts';

let craft: CraftingFacade;
/** Its first material must be of a good quality; of the others there is plenty. */
let recipe: Recipe;
let floor: number;

beforeEach(() => {
  craft = startGame({ worldSeed: 1 }).craft;
  craft.materialManager.clearInventory();
  recipe = craft.recipeManager.getAllRecipes().find(({ Materials }) => Materials[0]!.MinQuality >= 30)!;
  for (const { MaterialID } of recipe.Materials.slice(1)) {
    craft.materialManager.addMaterial(MaterialID, 99, 100);
  }
  floor = recipe.Materials[0]!.MinQuality;
});

const stock = (quality: number) => {
  const { MaterialID, Quantity } = recipe.Materials[0]!;
  craft.materialManager.addMaterial(MaterialID, Quantity, quality);
};

it('counts only units that are good enough, so that a recipe which looks ready can be forged', () => {
  // One point below the floor the full quantity is held, yet none of it counts. That is the case
  // in which the blocker carries its own text about quality.
  stock(floor - 1);
  expect(recipeNeeds(craft, recipe)[0]!.have).toBe(0);
  expect(checkRecipeStart(craft, recipe)).toBe('素材不足');
  expect(craft.startForging(recipe.RecipeID)).toBe(-1);
  const name = craft.materialManager.getMaterialName(recipe.Materials[0]!.MaterialID);
  expect(findRecipeBlocker(craft, recipe)).toMatchObject({ text: `${name}の品質${floor}以上が足りない` });

  stock(floor);
  expect(checkRecipeStart(craft, recipe)).toBe('');
  expect(findRecipeBlocker(craft, recipe)).toBeNull();
  expect(craft.startForging(recipe.RecipeID)).toBeGreaterThan(0);
});

it('names a missing material before full forges', () => {
  // Each round brings exactly one recipe's worth of the first material. When the loop ends the
  // forges are full and that material is used up, so both reasons hold at once and the order of
  // the checks decides.
  while (craft.canStartForging()) {
    stock(floor);
    craft.startForging(recipe.RecipeID);
  }
  expect(findRecipeBlocker(craft, recipe)).toMatchObject({ kind: 'material', have: 0, text: undefined });
  stock(floor);
  expect(findRecipeBlocker(craft, recipe)).toEqual({ kind: 'forgesFull' });
  expect(checkRecipeStart(craft, recipe)).toBe('炉に空きがない');
});
