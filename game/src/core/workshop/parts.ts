import type { VariationBalance } from '../rules/balance/forging.ts';
import type { QuestSystem } from '../world/adventurers/quest-system.ts';
import type { CraftingFacade } from './crafting-facade.ts';
import type { MaterialDiscovery, MaterialInsight } from './materials/material-knowledge.ts';
import type { RecipeManager } from './materials/recipe-manager.ts';
import type { CraftingSystem } from './swords/crafting-system.ts';

function getRecipeManager(this: CraftingFacade): RecipeManager {
  return this.recipeManager;
}

function getCraftingSystem(this: CraftingFacade): CraftingSystem {
  return this.craftingSystem;
}

function getQuestSystem(this: CraftingFacade): QuestSystem {
  return this.questSystem;
}

function getMagicStoneCount(this: CraftingFacade): number {
  return this.magicStones.getCount();
}

function drainMaterialDiscoveries(this: CraftingFacade): MaterialDiscovery[] {
  return this.materialKnowledge.drainDiscoveries();
}

function drainMaterialInsights(this: CraftingFacade): MaterialInsight[] {
  return this.materialKnowledge.drainInsights();
}

function setVariationBalance(this: CraftingFacade, changes: Partial<VariationBalance>): void {
  this.combination.setVariationBalance(changes);
}

/** The parts themselves, not copies, and the tuning tables that the facade keeps. */
export const partsOperations = {
  getRecipeManager,
  getCraftingSystem,
  getQuestSystem,
  getMagicStoneCount,
  drainMaterialDiscoveries,
  drainMaterialInsights,
  setVariationBalance,
};
