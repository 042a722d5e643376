import { swordMaterialCapacityForLevel } from '../../rules/balance/workshop.ts';
import type { Recipe } from '../../rules/database/records.ts';
import type { MaterialId, SwordId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { MaterialDemand } from '../materials/material-manager.ts';
import type { ConsumedMaterial, CraftRecipe, SwordMaterialSummary, TakenStack } from '../records.ts';

export interface TakenMaterials {
  materialQualities: ConsumedMaterial[];
  takenStacks: TakenStack[];
}

/** How a free combination is remembered. */
export interface CombinationMark {
  signature: string;
  /** No recipe is made of these materials. */
  isVariation: boolean;
  /** On which name and look depend, where no recipe fits. Not known of blades from older saves. */
  mainMaterialId?: MaterialId;
}

/** Everything that lies in the fire for one blade. */
export interface ForgeCharge {
  design: CraftRecipe;
  materialQualities: ConsumedMaterial[];
  swordMaterials: SwordMaterialSummary[];
  /** Absent when the blade is forged by the book. */
  combination?: CombinationMark;
}

/** A charge fresh from the store, which could still go back there. */
export type NewCharge = ForgeCharge & TakenMaterials;

export const chargeOperations = {
  /** Null, with the reason in `lastError`, leaves store and stock untouched. */
  chargeWithRecipe(this: CraftingFacade, recipe: Recipe, swordIds: readonly SwordId[]): NewCharge | null {
    if (!this.validateSwordMaterials(swordIds)) return null;
    const taken = this.validateAndConsumeMaterials(recipe);
    return taken && { design: recipe, ...taken, swordMaterials: this.consumeSwordMaterials(swordIds) };
  },

  /** Null, with the reason in `lastError`, leaves store and stock untouched. */
  chargeWithMaterials(
    this: CraftingFacade,
    picks: readonly MaterialDemand[],
    swordIds: readonly SwordId[],
    mainMaterialId?: MaterialId,
  ): NewCharge | null {
    if (!this.validateCombinationSelection(picks, mainMaterialId)) return null;
    if (!this.validateSwordMaterials(swordIds)) return null;
    const taken = this.validateAndConsumeInputs(picks, mainMaterialId);
    return taken && { ...taken, swordMaterials: this.consumeSwordMaterials(swordIds) };
  },

  validateAndConsumeMaterials(this: CraftingFacade, recipe: Recipe): TakenMaterials | null {
    const missing = this.materialManager.findShortfall(recipe.Materials);
    if (missing) {
      this.lastError = `素材不足: ${this.materialManager.getMaterialName(missing.MaterialID)}`;
      return null;
    }
    return takeMaterials(this, recipe.Materials);
  },

  /** The design is settled before anything is taken: a combination that gives no blade costs nothing. */
  validateAndConsumeInputs(
    this: CraftingFacade,
    picks: readonly MaterialDemand[],
    mainMaterialId?: MaterialId,
  ): (TakenMaterials & { design: CraftRecipe; combination: CombinationMark }) | null {
    const missing = this.materialManager.findShortfall(picks);
    if (missing) {
      const floor = missing.MinQuality ? `（品質${missing.MinQuality}以上）` : '';
      this.lastError = `素材不足: ${this.materialManager.getMaterialName(missing.MaterialID)}${floor}`;
      return null;
    }
    const { design, combination } = this.designCombination(picks, mainMaterialId);
    if (!design) {
      this.lastError = '配合に失敗しました';
      return null;
    }
    return { design, combination, ...takeMaterials(this, picks) };
  },

  /** Swords that one forging may melt down. */
  getSwordMaterialCapacity(this: CraftingFacade): number {
    return swordMaterialCapacityForLevel(this.facilities.getLevel('forge'));
  },

  /** Why these swords may not go into the fire; empty when they may. */
  getSwordMaterialRefusal(this: CraftingFacade, swordIds: readonly SwordId[]): string {
    const capacity = this.getSwordMaterialCapacity();
    if (swordIds.length > capacity) {
      return `この炉で一度に打ち込める魔剣は ${capacity} 振りまで（炉を普請すると増える）`;
    }
    for (const swordId of swordIds) {
      const sword = this.craftingSystem.getSword(swordId);
      if (!sword) return `素材魔剣 SwordID ${swordId} が見つかりません`;
      if (sword.Status !== 'InStock') return `素材魔剣 ${sword.SwordName} は在庫中ではありません`;
      if (this.isSwordReserved(swordId))
        return '取り置き中の魔剣は使えません（先に取り置きを解除してください）';
      if (this.isSwordDisplayed(swordId) || this.isSwordInGallery(swordId)) {
        return `素材魔剣 ${sword.SwordName} は展示中です（先に展示を外してください）`;
      }
    }
    return '';
  },

  validateSwordMaterials(this: CraftingFacade, swordIds: readonly SwordId[]): boolean {
    const refusal = this.getSwordMaterialRefusal(swordIds);
    if (refusal) this.lastError = refusal;
    return refusal === '';
  },

  /** Melts the swords down, each once, and keeps what a new blade can inherit. */
  consumeSwordMaterials(this: CraftingFacade, swordIds: readonly SwordId[]): SwordMaterialSummary[] {
    const summaries: SwordMaterialSummary[] = [];
    for (const swordId of new Set(swordIds)) {
      const sword = this.craftingSystem.getSword(swordId);
      if (!sword) continue;
      summaries.push({
        quality: sword.Quality,
        inheritanceCount: sword.InheritanceCount,
        uniqueSkill: sword.AppraisalResult?.UniqueSkill ?? '',
        skills: this.getSwordSkills(sword),
      });
      this.craftingSystem.markAsConsumed(swordId);
    }
    return summaries;
  },
};

/** Only for demands that the store has been found to serve. */
function takeMaterials(workshop: CraftingFacade, demands: readonly MaterialDemand[]): TakenMaterials {
  const materialQualities: ConsumedMaterial[] = [];
  const takenStacks: TakenStack[] = [];
  for (const { MaterialID, Quantity, MinQuality } of demands) {
    const { avgQuality, taken } = workshop.materialManager.consumeForCraft(MaterialID, Quantity, MinQuality);
    const master = workshop.materialManager.getMaterialData(MaterialID);
    const BaseQuality = master?.BaseQuality ?? avgQuality;
    materialQualities.push({ MaterialID, Quality: avgQuality, Quantity, BaseQuality });
    takenStacks.push(...taken);
  }
  return { materialQualities, takenStacks };
}
