import type { Recipe } from '../../rules/database/records.ts';
import type { MaterialId, RecipeId } from '../../rules/ids.ts';
import { type PackedRows, packRows, unpackRows } from '../../rules/packed-rows.ts';

export interface RecipeManagerState {
  recipes: PackedRows | Recipe[];
  initialized: boolean;
  /** In order of unlocking. */
  unlocked?: RecipeId[];
}

/** The recipe book: every design there is, and which of them the smith has learned. */
export class RecipeManager {
  private readonly recipes = new Map<RecipeId, Recipe>();
  private unlocked = new Set<RecipeId>();
  private initialized = false;
  private lastError = '';

  /** What the smith has learned stays learned when the book is loaded again. */
  loadRecipesFromJson(source: string | { readonly Recipes: readonly Recipe[] }): boolean {
    this.lastError = '';
    let data: { Recipes?: (Recipe | null)[] } | null;
    try {
      data = JSON.parse(typeof source === 'string' ? source : JSON.stringify(source));
    } catch (error) {
      this.lastError = `JSON読み込みエラー: ${(error as Error).message}`;
      return false;
    }
    if (!data?.Recipes) {
      this.lastError = 'JSONのパースに失敗しました';
      return false;
    }
    this.recipes.clear();
    for (const recipe of data.Recipes) {
      if (!recipe) continue;
      recipe.Materials ??= [];
      this.recipes.set(recipe.RecipeID, recipe);
    }
    this.initialized = true;
    return true;
  }

  addRecipe(recipe: Recipe | null): boolean {
    this.lastError = recipe ? '' : 'レシピがnullです';
    if (recipe) this.recipes.set(recipe.RecipeID, recipe);
    return recipe !== null;
  }

  getRecipe(id: RecipeId): Recipe | null {
    return this.recipes.get(id) ?? null;
  }

  recipeExists(id: RecipeId): boolean {
    return this.recipes.has(id);
  }

  getAllRecipes(): Recipe[] {
    return [...this.recipes.values()];
  }

  searchRecipesByName(text: string): Recipe[] {
    return this.getAllRecipes().filter((recipe) => text && recipe.SwordName.includes(text));
  }

  getRecipesByCategory(category: string): Recipe[] {
    return this.getAllRecipes().filter((recipe) => category && recipe.Category === category);
  }

  getRecipesByRarity(rarity: string): Recipe[] {
    return this.getAllRecipes().filter((recipe) => rarity && recipe.Rarity === rarity);
  }

  getRecipesByDifficulty(low: number, high: number): Recipe[] {
    return this.getAllRecipes().filter(
      (recipe) => low <= recipe.CraftingDifficulty && recipe.CraftingDifficulty <= high,
    );
  }

  getRecipesBySkillRequirement(skill: number): Recipe[] {
    return this.getAllRecipes().filter((recipe) => recipe.SkillRequirement <= skill);
  }

  getAllCategories(): string[] {
    const categories = new Set<string>(this.getAllRecipes().map((recipe) => recipe.Category));
    categories.delete('');
    return [...categories].sort();
  }

  /** True only when the recipe was locked until now. */
  unlockRecipe(id: RecipeId): boolean {
    if (!this.recipes.has(id) || this.unlocked.has(id)) return false;
    this.unlocked.add(id);
    return true;
  }

  isUnlocked(id: RecipeId): boolean {
    return this.unlocked.has(id);
  }

  getUnlockedRecipes(): Recipe[] {
    return this.getAllRecipes().filter((recipe) => this.unlocked.has(recipe.RecipeID));
  }

  getLockedRecipes(): Recipe[] {
    return this.getAllRecipes().filter((recipe) => !this.unlocked.has(recipe.RecipeID));
  }

  getUnlockedCount(): number {
    return this.unlocked.size;
  }

  getRecipeCount(): number {
    return this.recipes.size;
  }

  /**
   * The recipe made of exactly these units and nothing else, whatever their quality. Of several, the one with more
   * kinds of material wins, then the dearer one, then the first in the book.
   */
  matchRecipe(picks: readonly { MaterialID: MaterialId; Quantity: number }[]): Recipe | null {
    const picked = new Map<MaterialId, number>();
    let units = 0;
    for (const pick of picks) {
      const quantity = Math.max(0, pick.Quantity);
      picked.set(pick.MaterialID, (picked.get(pick.MaterialID) ?? 0) + quantity);
      units += quantity;
    }
    let best: Recipe | null = null;
    for (const recipe of this.recipes.values()) {
      if (!isMadeOf(recipe, picked, units)) continue;
      const kinds = recipe.Materials.length - (best?.Materials.length ?? 0);
      if (!best || kinds > 0 || (kinds === 0 && recipe.BasePrice > best.BasePrice)) best = recipe;
    }
    return best;
  }

  getRecipeInfo(id: RecipeId): string {
    const recipe = this.recipes.get(id);
    if (!recipe) return `RecipeID ${id} が見つかりません`;
    const lines = [
      `【${recipe.SwordName}】`,
      `カテゴリ: ${recipe.Category}`,
      `レア度: ${recipe.Rarity}`,
      `説明: ${recipe.Description}`,
      `難易度: ${recipe.CraftingDifficulty}/10`,
      `必要スキル: Lv.${recipe.SkillRequirement}`,
      `基礎品質: ${recipe.BaseQuality}`,
      `基本価格: ${recipe.BasePrice}G`,
      '',
      '【必要素材】',
      ...recipe.Materials.map((material) => {
        const name = material.MaterialName || `素材ID:${material.MaterialID}`;
        const floor = material.MinQuality > 0 ? ` (品質${material.MinQuality}以上)` : '';
        return `- ${name} x${material.Quantity}${floor}`;
      }),
    ];
    return `${lines.join('\n')}\n`;
  }

  clearAllRecipes(): void {
    this.recipes.clear();
    this.unlocked.clear();
    this.initialized = false;
  }

  isInitialized(): boolean {
    return this.initialized;
  }

  getLastError(): string {
    return this.lastError;
  }

  clearLastError(): void {
    this.lastError = '';
  }

  toState(): RecipeManagerState {
    return {
      recipes: packRows(this.getAllRecipes()),
      initialized: this.initialized,
      unlocked: [...this.unlocked],
    };
  }

  loadState(state: RecipeManagerState): void {
    this.recipes.clear();
    for (const recipe of unpackRows<Recipe>(state.recipes)) this.recipes.set(recipe.RecipeID, recipe);
    this.initialized = state.initialized;
    this.unlocked = new Set(state.unlocked);
  }
}

function isMadeOf(recipe: Recipe, picked: ReadonlyMap<MaterialId, number>, units: number): boolean {
  const needed = recipe.Materials.reduce((sum, material) => sum + Math.max(1, material.Quantity), 0);
  return (
    needed > 0 &&
    needed === units &&
    recipe.Materials.every((material) => (picked.get(material.MaterialID) ?? 0) >= material.Quantity)
  );
}
