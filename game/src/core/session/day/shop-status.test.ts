/*
 * Checks that the menu's forge flag looks at the quality of materials and not just at their
 * number.
 */
import { expect, it } from 'vitest';
import { MATERIAL_DATA, RECIPE_DATA } from '../../rules/database/index.ts';
import { GameSession } from '../game-session.ts';
import { summarizeShopStatus } from './shop-status.ts';

it('calls a known recipe ready only when its units are good enough', () => {
  const session = new GameSession();
  const { recipeManager, materialManager } = session.craft;
  recipeManager.loadRecipesFromJson(RECIPE_DATA);
  materialManager.loadMaterialsFromJson(MATERIAL_DATA);
  // フレイムエッジ: two fire stones of quality 40 and a silver ore of quality 30.
  recipeManager.unlockRecipe(2);
  // The ore is good enough from the start, so the stones alone decide: two of them at 39 fall one
  // point short.
  materialManager.addMaterial(2, 1, 30);
  materialManager.addMaterial(20, 2, 39);
  expect(summarizeShopStatus(session).canForgeNow).toBe(false);
  // These two join the stones of quality 39; the recipe needs only two good ones among the four.
  materialManager.addMaterial(20, 2, 40);
  expect(summarizeShopStatus(session).canForgeNow).toBe(true);
});
