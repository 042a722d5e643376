/*
 * Keeps what the workshop learns from finished blades. `completeCraft` reports each one here: the
 * recipe history counts it by recipe, the smith gains experience, and a blade from a free
 * combination also enters the discoveries under its signature. The remaining methods answer
 * questions from these maps and from the recipe book without changing anything.
 */
import type { RecipeId, SwordId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { DiscoveredRecipe, RecipeHistoryEntry } from '../records.ts';
import type { Sword } from '../swords/sword.ts';
import type { CombinationMark } from './charges.ts';

export const craftRecordOperations = {
  /** Easy work teaches a master little, but never nothing. */
  gainCraftingExperience(this: CraftingFacade, difficulty: number, skillRequirement: number): void {
    const balance = this.craftXpBalance;
    // A master at the cap gathers nothing, which keeps the stored experience at 0.
    if (this.playerCraftingSkill >= balance.maxSkill) return;
    const overlevel = Math.max(0, this.playerCraftingSkill - skillRequirement);
    const lesson =
      balance.baseGain + difficulty * balance.difficultyBonus - overlevel * balance.overlevelFalloff;
    // The floor applies to the lesson alone and the mastery bonus comes on top, so a heavy
    // overlevel cannot eat the bonus.
    this.craftXp += Math.max(balance.minGain, lesson) + this.mastery.craftXpBonus;
    // One craft can give several levels, and the rest is kept. With 30 XP at skill 1, a base of 8
    // and a factor of 2, the steps cost 10 and then 12, which leaves 8 at skill 3. The XP must be
    // paid before the skill rises, because the price depends on the skill.
    while (this.playerCraftingSkill < balance.maxSkill && this.craftXp >= this.getCraftXpForNextLevel()) {
      this.craftXp -= this.getCraftXpForNextLevel();
      this.playerCraftingSkill += 1;
    }
    if (this.playerCraftingSkill >= balance.maxSkill) this.craftXp = 0;
  },

  // Progress within the current level, not the sum of a lifetime.
  getCraftXp(this: CraftingFacade): number {
    return this.craftXp;
  },

  getCraftXpForNextLevel(this: CraftingFacade): number {
    const { xpPerLevelBase, xpPerLevelFactor } = this.craftXpBalance;
    return xpPerLevelBase + this.playerCraftingSkill * xpPerLevelFactor;
  },

  /** Blades that no recipe knows share the entry of recipe 0. */
  recordCraftedRecipe(this: CraftingFacade, recipeId: RecipeId, swordId: SwordId, quality: number): boolean {
    // A new entry starts at zero crafts, so the updates below treat first and later blades alike.
    // FirstCraftedDay is set only here and stays afterwards.
    const entry: RecipeHistoryEntry = this.recipeHistory.get(recipeId) ?? {
      RecipeID: recipeId,
      TotalCraftCount: 0,
      BestQuality: 0,
      FirstCraftedDay: this.currentDay,
      LastCraftedDay: this.currentDay,
      CraftedSwordIDs: [],
    };
    entry.TotalCraftCount += 1;
    entry.BestQuality = Math.max(entry.BestQuality, quality);
    entry.LastCraftedDay = this.currentDay;
    entry.CraftedSwordIDs.push(swordId);
    this.recipeHistory.set(recipeId, entry);
    return true;
  },

  /** Remembers a free combination by its materials, with the look of its latest blade. */
  recordDiscovery(this: CraftingFacade, combination: CombinationMark, sword: Sword): void {
    const { signature, isVariation, mainMaterialId } = combination;
    // The recipe, the variation mark and the first day come from the first blade with this
    // signature; later blades leave them alone.
    const discovery: DiscoveredRecipe = this.discoveredRecipes.get(signature) ?? {
      Signature: signature,
      Name: '',
      RecipeID: sword.RecipeID,
      IsVariation: isVariation,
      FirstCraftedDay: sword.CraftedDay,
      Times: 0,
      BestQuality: 0,
    };
    discovery.Name = sword.SwordName;
    // Unlike name, rarity and category, this is replaced only when the new blade has one, so an
    // earlier main material is not wiped out. AppearanceKey follows the same rule.
    if (mainMaterialId) discovery.MainMaterialID = mainMaterialId;
    discovery.Times += 1;
    discovery.BestQuality = Math.max(discovery.BestQuality, sword.Quality);
    if (sword.AppearanceKey) discovery.AppearanceKey = sword.AppearanceKey;
    discovery.Rarity = sword.Rarity;
    discovery.Category = sword.Category;
    this.discoveredRecipes.set(signature, discovery);
  },

  hasCraftedRecipe(this: CraftingFacade, recipeId: RecipeId): boolean {
    return this.recipeHistory.has(recipeId);
  },

  getRecipeCraftCount(this: CraftingFacade, recipeId: RecipeId): number {
    return this.recipeHistory.get(recipeId)?.TotalCraftCount ?? 0;
  },

  getRecipeBestQuality(this: CraftingFacade, recipeId: RecipeId): number {
    return this.recipeHistory.get(recipeId)?.BestQuality ?? 0;
  },

  // In the order of first crafting, with recipe 0 among them once a blade without a recipe has
  // been made.
  getCraftedRecipeIDs(this: CraftingFacade): RecipeId[] {
    return [...this.recipeHistory.keys()];
  },

  /** Variations fill no page of the book. */
  getRecipeCompletionRate(this: CraftingFacade): { crafted: number; total: number } {
    const crafted = this.getCraftedRecipeIDs().filter((recipeId) => recipeId > 0).length;
    return { crafted, total: this.recipeManager.getRecipeCount() };
  },

  // The array is new, but its entries are the stored ones, so changing one changes the record.
  getDiscoveredRecipes(this: CraftingFacade): DiscoveredRecipe[] {
    return [...this.discoveredRecipes.values()];
  },

  /** Whether this very blade taught its recipe. Not known any more after a load. */
  wasRecipeDiscoveredBy(this: CraftingFacade, swordId: SwordId): boolean {
    return this.recipeBirths.has(swordId);
  },

  /** Whether the recipe gives its skill to every blade, so that the appraisal has nothing to roll. */
  isSkillCertainFor(this: CraftingFacade, swordId: SwordId): boolean {
    // An unknown sword is looked up as recipe 0.
    const recipeId = this.craftingSystem.getSword(swordId)?.RecipeID ?? 0;
    return Boolean(this.recipeManager.getRecipe(recipeId)?.FixedUniqueSkill);
  },
};
