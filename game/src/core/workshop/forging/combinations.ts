import { APPEARANCE_KEY_BY_ELEMENT } from '../../rules/balance/forging.ts';
import type { Recipe } from '../../rules/database/records.ts';
import type { MaterialId, Turn } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import { type CombinationPick, CombinationSynthesizer } from '../materials/combination-synthesizer.ts';
import type { MaterialDemand } from '../materials/material-manager.ts';
import type { CraftRecipe } from '../records.ts';
import type { CombinationMark } from './charges.ts';
import { mainMaterialOf } from './combination-leads.ts';

/** Units in one combination, all materials together. */
export const MAX_COMBINATION_UNITS = 5;
/** Kinds of material besides the main one. */
export const MAX_SUB_MATERIAL_KINDS = 2;

export interface CombinationPreview {
  matched: boolean;
  isVariation: boolean;
  recipeKnown: boolean;
  alreadyTried: {
    times: number;
    bestQuality: number;
    /** Missing where another main material led: this blade will be another one. */
    name?: string;
    firstCraftedDay: Turn;
  } | null;
  /** Forging this teaches a recipe. */
  isNewRecipe: boolean;
  resultName: string;
  category: string;
  rarity: string;
  baseValue: number;
  materialCost: number;
  skillRequirement: number;
  forgeDays: number;
  appearanceKey: string;
  mainMaterialName: string;
  /** Both say whether the choice itself is allowed; the store is not asked. */
  canCraft: boolean;
  withinLimits: boolean;
}

export interface CombinationDesign {
  matched: Recipe | null;
  design: CraftRecipe | null;
  combination: CombinationMark;
}

export const combinationOperations = {
  /** The picks that count, each with the quality floor that the store will apply. */
  chosenPicks(this: CraftingFacade, picks: readonly MaterialDemand[]): Required<MaterialDemand>[] {
    return picks
      .filter((pick) => pick.Quantity > 0)
      .map((pick) => ({ ...pick, MinQuality: this.combinationQualityFloor(pick) }));
  },

  combinationQualityFloor(this: CraftingFacade, { MinQuality = 0 }: MaterialDemand): number {
    return Number.isFinite(MinQuality) ? Math.max(0, Math.floor(MinQuality)) : 0;
  },

  validateCombinationSelection(
    this: CraftingFacade,
    picks: readonly MaterialDemand[],
    mainMaterialId?: MaterialId,
  ): boolean {
    const refusal = selectionRefusal(picks, mainMaterialId);
    if (refusal) this.lastError = refusal;
    return refusal === '';
  },

  /** What these picks become. Preview and forge both ask here. */
  designCombination(
    this: CraftingFacade,
    picks: readonly MaterialDemand[],
    mainMaterialId?: MaterialId,
  ): CombinationDesign {
    const matched = this.recipeManager.matchRecipe(picks);
    const units = this.materialManager.planCraft(picks);
    const inputs = picks.map(({ MaterialID, Quantity }, line) => {
      const { ok, avgQuality } = units[line]!;
      const expected = this.materialManager.getMaterialData(MaterialID)?.BaseQuality ?? 1;
      return { MaterialID, Quantity, Quality: ok ? avgQuality : expected };
    });
    const design = this.resolveCraftRecipe(matched, inputs, mainMaterialId);
    const signature = CombinationSynthesizer.signature(picks);
    return { matched, design, combination: { signature, isVariation: matched === null, mainMaterialId } };
  },

  /** The matched recipe's design, else one made up from the materials; null when nobody knows these materials. */
  resolveCraftRecipe(
    this: CraftingFacade,
    matched: Recipe | null,
    inputs: readonly CombinationPick[],
    mainMaterialId?: MaterialId,
  ): CraftRecipe | null {
    if (!matched) {
      const lookup = (id: MaterialId) => this.materialManager.getMaterialData(id);
      return this.combination.synthesize(inputs, lookup, mainMaterialId);
    }
    return { ...matched, AppearanceKey: APPEARANCE_KEY_BY_ELEMENT[matched.Element] ?? '' };
  },

  previewCombination(
    this: CraftingFacade,
    picks: readonly MaterialDemand[],
    mainMaterialId?: MaterialId,
  ): CombinationPreview | null {
    const chosen = this.chosenPicks(picks);
    if (chosen.length === 0) return null;
    const { matched, design, combination } = this.designCombination(chosen, mainMaterialId);
    if (!design) return null;
    const recipeKnown = matched !== null && this.recipeManager.isUnlocked(matched.RecipeID);
    const tried = this.discoveredRecipes.get(combination.signature);
    const withinLimits = selectionRefusal(chosen, mainMaterialId) === '';
    const materialOf = (id: MaterialId) => this.materialManager.getMaterialData(id);
    return {
      matched: matched !== null,
      isVariation: combination.isVariation,
      recipeKnown,
      alreadyTried: tried
        ? {
            times: tried.Times,
            bestQuality: tried.BestQuality,
            name: mainMaterialOf(tried) === mainMaterialId ? tried.Name : undefined,
            firstCraftedDay: tried.FirstCraftedDay,
          }
        : null,
      isNewRecipe: matched !== null && !recipeKnown,
      resultName: design.SwordName,
      category: design.Category,
      rarity: design.Rarity,
      baseValue: design.BasePrice,
      materialCost: chosen.reduce(
        (sum, pick) => sum + (materialOf(pick.MaterialID)?.BasePrice ?? 0) * pick.Quantity,
        0,
      ),
      skillRequirement: design.SkillRequirement,
      forgeDays: this.calculateForgeDays(design.CraftingDifficulty),
      appearanceKey: design.AppearanceKey ?? '',
      mainMaterialName: materialOf(mainMaterialId ?? this.dominantMaterialId(chosen))?.MaterialName ?? '',
      canCraft: withinLimits,
      withinLimits,
    };
  },

  /** The dearest line; of equals the first. 0 for an empty choice. */
  dominantMaterialId(this: CraftingFacade, picks: readonly MaterialDemand[]): MaterialId {
    let dominant = picks[0]?.MaterialID ?? 0;
    let highest = 0;
    for (const { MaterialID, Quantity } of picks) {
      const price = this.materialManager.getMaterialData(MaterialID)?.BasePrice ?? 0;
      const value = price * Math.max(1, Quantity);
      if (value <= highest) continue;
      highest = value;
      dominant = MaterialID;
    }
    return dominant;
  },
};

/** Empty when the choice is allowed. */
function selectionRefusal(picks: readonly MaterialDemand[], mainMaterialId?: MaterialId): string {
  const units = picks.reduce((sum, pick) => sum + Math.max(0, pick.Quantity), 0);
  if (units > MAX_COMBINATION_UNITS) return `素材は合計${MAX_COMBINATION_UNITS}個まで選べます`;
  if (mainMaterialId === undefined) return '';
  const kinds = new Set(picks.map((pick) => pick.MaterialID));
  if (!kinds.has(mainMaterialId)) return 'メイン素材が投入素材に含まれていません';
  return kinds.size - 1 > MAX_SUB_MATERIAL_KINDS
    ? `サブ素材は最大${MAX_SUB_MATERIAL_KINDS}種類まで選べます`
    : '';
}
