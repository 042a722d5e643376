import { expect, it } from 'vitest';
import type { GameSession } from '../../../core/session/game-session.ts';
import { startGame } from '../../../core/session/start-game.ts';
import { LEARNING_ENABLED_MARK } from '../../../guide/marks.ts';
import { FORGE_TABS, firstForgeTab, isTabOffered } from './forge-tabs.ts';

function game(recipes: number, isGuided = false): GameSession {
  const session = startGame({ worldSeed: 1 });
  const { recipeManager } = session.craft;
  for (const { RecipeID } of recipeManager.getAllRecipes().slice(0, recipes)) {
    recipeManager.unlockRecipe(RecipeID);
  }
  if (isGuided) session.setGuideMark(LEARNING_ENABLED_MARK);
  return session;
}

it('opens where the player was sent, else at the recipes once there are some to choose from', () => {
  // Without the guide it takes three recipes to open at the recipe tab.
  expect([1, 2, 3].map((recipes) => firstForgeTab(game(recipes)))).toEqual(['free', 'free', 'recipe']);
  // A guided game without a sword opens at the recipes even with one recipe.
  expect(firstForgeTab(game(1, true))).toBe('recipe');
  expect(firstForgeTab(game(2), 'reforge')).toBe('reforge');
  // The guide keeps this one back.
  expect(firstForgeTab(game(3, true), 'reforge')).toBe('recipe');
  expect(firstForgeTab(game(3, true), 'stock')).toBe('stock');
  // A name that is no tab is ignored, and the usual choice applies.
  expect(firstForgeTab(game(3), 'unknown')).toBe('recipe');
});

it('shows a newcomer only the tabs that hold something', () => {
  const session = game(1, true);
  // A function, so each call reads the session afresh after the forge has been lit or emptied.
  const offered = () => FORGE_TABS.filter((tab) => isTabOffered(session, tab));
  expect(offered()).toEqual(['recipe', 'free']);
  const jobId = session.craft.startForging(1);
  expect(offered()).toEqual(['recipe', 'free', 'running']);
  // The finished sword moves the offer from 'running' to 'stock': no forge is active and no sword
  // in stock awaits appraisal.
  session.finishForgeWithMagicStone(jobId);
  expect(offered()).toEqual(['recipe', 'free', 'stock']);
});
