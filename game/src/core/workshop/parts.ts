/*
 * Hands out three parts of the workshop facade and passes small requests on to others. The methods
 * reach everything through `this`, so they have to be called on a facade; the object itself holds
 * no state.
 */
import type { VariationBalance } from '../rules/balance/forging.ts';
import type { QuestSystem } from '../world/adventurers/quest-system.ts';
import type { CraftingFacade } from './crafting-facade.ts';
import type { MaterialDiscovery, MaterialInsight } from './materials/material-knowledge.ts';
import type { RecipeManager } from './materials/recipe-manager.ts';
import type { CraftingSystem } from './swords/crafting-system.ts';

/** The parts themselves, not copies, and the tuning tables that the facade keeps. */
export const partsOperations = {
  getRecipeManager(this: CraftingFacade): RecipeManager {
    return this.recipeManager;
  },

  getCraftingSystem(this: CraftingFacade): CraftingSystem {
    return this.craftingSystem;
  },

  getQuestSystem(this: CraftingFacade): QuestSystem {
    return this.questSystem;
  },

  getMagicStoneCount(this: CraftingFacade): number {
    return this.magicStones.getCount();
  },

  drainMaterialDiscoveries(this: CraftingFacade): MaterialDiscovery[] {
    return this.materialKnowledge.drainDiscoveries();
  },

  drainMaterialInsights(this: CraftingFacade): MaterialInsight[] {
    return this.materialKnowledge.drainInsights();
  },

  // The type is partial, so a caller may name just the values it wants to change.
  setVariationBalance(this: CraftingFacade, changes: Partial<VariationBalance>): void {
    this.combination.setVariationBalance(changes);
  },
};
