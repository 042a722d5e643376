/*
 * Runs the workshop's start, its clock, its purse and its news, as functions that work on the
 * facade's own fields. A start loads four tables, then sets gold, skill and day and opens the
 * first recipe. Each later turn lets material orders, forge jobs and observed owners act in a
 * fixed order. What happens meanwhile gathers in pending arrays until a drain method hands it
 * over. The source under which materials arrive is one shared field, swapped for the length of a
 * call.
 */
import type { ObservationEvent } from '../lives/owners/owner-record.ts';
import type { AdventurerRow, MaterialRecord, Quest, Recipe } from '../rules/database/records.ts';
import type { MaterialId, RecipeId, Turn } from '../rules/ids.ts';
import type { CraftingFacade } from './crafting-facade.ts';
import type { MasteryBundle } from './mastery/mastery-nodes.ts';
import type {
  DeferredDelivery,
  ForgeResult,
  LegendBirth,
  MaterialDelivery,
  OutcomeEffect,
} from './records.ts';

/** The smith's oldest design: known from the first day. */
const INITIAL_UNLOCKED_RECIPES: readonly RecipeId[] = [1];

/**
 * Each table may come as a string or as an object, and goes to its loader as it is. Gold and skill
 * fall back to 10000 and 1 only when absent, so a given 0 stays 0.
 */
export interface WorkshopData {
  recipes: string | { Recipes: readonly Recipe[] };
  materials: string | { Materials: readonly MaterialRecord[] };
  adventurers: string | { Adventurers: readonly AdventurerRow[] };
  quests: string | { Quests: readonly Quest[] };
  initialGold?: number;
  initialSkill?: number;
}

export const coreOperations = {
  // Stops at the first table that fails and puts the loader's own message behind a prefix that
  // names the table. Tables loaded before that stay loaded, while gold, skill, day and
  // `initialized` keep their old values.
  initializeAllSystems(this: CraftingFacade, data: WorkshopData): boolean {
    this.lastError = '';
    if (!this.recipeManager.loadRecipesFromJson(data.recipes)) {
      this.lastError = `レシピ読み込み失敗: ${this.recipeManager.getLastError()}`;
      return false;
    }
    if (!this.materialManager.loadMaterialsFromJson(data.materials)) {
      this.lastError = `材料読み込み失敗: ${this.materialManager.getLastError()}`;
      return false;
    }
    if (!this.questSystem.loadAdventurersFromJson(data.adventurers)) {
      this.lastError = `冒険者読み込み失敗: ${this.questSystem.getLastError()}`;
      return false;
    }
    if (!this.questSystem.loadQuestsFromJson(data.quests)) {
      this.lastError = `クエスト読み込み失敗: ${this.questSystem.getLastError()}`;
      return false;
    }
    this.playerGold = data.initialGold ?? 10000;
    this.playerCraftingSkill = data.initialSkill ?? 1;
    this.currentDay = 1;
    this.initialized = true;
    // Needs the recipes in place, because an id that the recipe manager does not know is passed
    // over without an error.
    this.applyInitialRecipeUnlocks();
    return true;
  },

  applyInitialRecipeUnlocks(this: CraftingFacade): void {
    for (const recipeId of INITIAL_UNLOCKED_RECIPES) {
      if (this.recipeManager.recipeExists(recipeId)) this.recipeManager.unlockRecipe(recipeId);
    }
  },

  isInitialized(this: CraftingFacade): boolean {
    return this.initialized;
  },

  configureGenericSwordNaming(this: CraftingFacade): void {
    const table = this.gameDataLoader.getGenericSwordTable();
    // With no rows the naming set earlier stays in force.
    if (table.length === 0) return;
    // Text that starts with no number gives NaN, which becomes 0; '12' gives 12.
    const numberOf = (text: string) => Number.parseInt(text, 10) || 0;
    this.combination.setGenericNaming(
      (materialName) => this.gameDataLoader.getMaterialType(materialName),
      table.map((row) => ({
        Type: row.Type,
        Name: row.Name,
        MinValue: numberOf(row.MinValue),
        MaxValue: numberOf(row.MaxValue),
      })),
    );
  },

  configureUniqueSkillPool(this: CraftingFacade): void {
    const skills = this.gameDataLoader.getSwordDatabase()?.Skills ?? [];
    if (skills.length > 0) this.appraisalSystem.setUniqueSkillPool(skills);
  },

  // The day rises before anything else, so a turn begun on day 1 is played as day 2. Results are
  // joined turn by turn, which keeps jobs in the order of finishing. Recipes are checked once
  // after the last turn, even when `turns` is 0.
  advanceDay(this: CraftingFacade, turns = 1): ForgeResult[] {
    const finished: ForgeResult[] = [];
    for (let turn = 0; turn < turns; turn += 1) {
      this.currentDay += 1;
      this.tickMaterialOrders();
      finished.push(...this.tickForging());
      const events = this.observationSystem.tick(this.currentDay);
      this.applyWorldFeedback(events);
      // The events have already worked on the world here; the queue keeps them for whoever drains
      // it later.
      this.pendingObservationEvents.push(...events);
      this.expireOrders();
    }
    this.accumulateRecipeUnlocks();
    return finished;
  },

  // `splice(0)` empties the shared array in place and returns what it held, so a second call gives
  // an empty list. The other drains work the same way.
  drainObservationEvents(this: CraftingFacade): ObservationEvent[] {
    return this.pendingObservationEvents.splice(0);
  },

  drainOutcomeEffects(this: CraftingFacade): OutcomeEffect[] {
    return this.pendingOutcomeEffects.splice(0);
  },

  drainMaterialDeliveries(this: CraftingFacade): MaterialDelivery[] {
    return this.pendingMaterialDeliveries.splice(0);
  },

  drainDeferredDeliveries(this: CraftingFacade): DeferredDelivery[] {
    return this.pendingDeferredDeliveries.splice(0);
  },

  drainRecipeUnlocks(this: CraftingFacade): RecipeId[] {
    return this.pendingRecipeUnlocks.splice(0);
  },

  drainLegendBirths(this: CraftingFacade): LegendBirth[] {
    return this.pendingLegendBirths.splice(0);
  },

  getPlayerGold(this: CraftingFacade): number {
    return this.playerGold;
  },

  /** Returns the change that was really applied: gold never falls below 0. */
  adjustPlayerGold(this: CraftingFacade, amount: number): number {
    const before = this.playerGold;
    this.playerGold = Math.max(0, before + amount);
    // With 120 gold and an amount of -200 the purse ends at 0 and the result is -120.
    return this.playerGold - before;
  },

  getCraftingSkill(this: CraftingFacade): number {
    return this.playerCraftingSkill;
  },

  setMasteryBonuses(this: CraftingFacade, bundle: MasteryBundle): void {
    // Copied on the way in and again on the way out, so setting a field on the caller's bundle
    // does not reach the workshop.
    this.mastery = { ...bundle };
  },

  getMasteryBundle(this: CraftingFacade): MasteryBundle {
    return { ...this.mastery };
  },

  getCurrentDay(this: CraftingFacade): Turn {
    return this.currentDay;
  },

  getLastError(this: CraftingFacade): string {
    return this.lastError;
  },

  /** Every material that arrives inside `action` becomes known under `source`. */
  withMaterialSource<T>(this: CraftingFacade, source: string, action: () => T): T {
    // Kept so that calls can nest: the inner source ends and the outer one holds again, even after
    // a throw. The action must do its work before it returns, since a promise would settle under
    // the restored source.
    const previous = this.materialReceiptSource;
    this.materialReceiptSource = source;
    try {
      return action();
    } finally {
      this.materialReceiptSource = previous;
    }
  },

  /** For goods whose name was told with them: the next morning's news leaves them out. False when the store is full. */
  receiveMaterialFrom(
    this: CraftingFacade,
    source: 'talk' | 'gift',
    id: MaterialId,
    quantity: number,
    quality: number,
  ): boolean {
    let isStored = false;
    this.materialKnowledge.takeDiscoveriesOf(() => {
      isStored = this.withMaterialSource(source, () =>
        this.materialManager.addMaterial(id, quantity, quality),
      );
    });
    return isStored;
  },

  /** A design is learned by forging it, so no rule opens one yet. */
  recipeUnlockSatisfied(this: CraftingFacade, _recipe: Recipe): boolean {
    return false;
  },

  checkRecipeUnlocks(this: CraftingFacade): RecipeId[] {
    const opened: RecipeId[] = [];
    for (const recipe of this.recipeManager.getAllRecipes()) {
      // A recipe that is open already is skipped, so it is not announced twice.
      if (this.recipeManager.isUnlocked(recipe.RecipeID) || !this.recipeUnlockSatisfied(recipe)) continue;
      this.recipeManager.unlockRecipe(recipe.RecipeID);
      opened.push(recipe.RecipeID);
    }
    return opened;
  },

  accumulateRecipeUnlocks(this: CraftingFacade): void {
    this.pendingRecipeUnlocks.push(...this.checkRecipeUnlocks());
  },
};
