import { RARITY_ORDER } from '../../rules/balance/forging.ts';
import { DEFAULT_FORGE_MAINTENANCE_BALANCE } from '../../rules/balance/workshop.ts';
import { MATERIAL_DATA } from '../../rules/database/index.ts';
import type { MaterialRecord } from '../../rules/database/records.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import { CombinationSynthesizer } from '../materials/combination-synthesizer.ts';
import type { CraftingFacadeState } from './state.ts';

/** What older versions did not write, and what it means that it is missing. */
function additions() {
  return {
    craftXp: 0,
    discoveredRecipes: [],
    // From before the merchant: everything was on sale.
    merchantRarityRank: RARITY_ORDER.length - 1,
    pendingSupply: [],
    lastSupplyArrivalDay: 0,
    supplyLines: [],
    currentBehavior: null,
    materialOrders: [],
    nextMaterialOrderId: 1,
    marketInvestmentLevel: 0,
    masterForgeLevel: 0,
    forgeCondition: DEFAULT_FORGE_MAINTENANCE_BALANCE.maxCondition,
    pendingMaterialDeliveries: [],
    pendingRecipeUnlocks: [],
    pendingLegendBirths: [],
    factionEvents: [],
    casualtyTotal: 0,
    memorial: [],
    worldFigures: [],
    legendarySwordIds: [],
  } satisfies Partial<CraftingFacadeState>;
}

type AddedKey = keyof ReturnType<typeof additions> | 'merchantPromisedRank';

/** A workshop as any version has saved it. */
export type OlderWorkshopState = Omit<CraftingFacadeState, AddedKey> &
  Partial<Pick<CraftingFacadeState, AddedKey>>;

export function completeWorkshopState(saved: OlderWorkshopState): CraftingFacadeState {
  const state = { ...additions(), ...saved };
  return { ...state, merchantPromisedRank: saved.merchantPromisedRank ?? state.merchantRarityRank };
}

/** A material that has lost its name or its number gets back what the game knows of it. */
export function completeMaterials(materials: readonly MaterialRecord[]): MaterialRecord[] {
  return materials.map((material) => {
    if (material.MaterialID && typeof material.MaterialName === 'string') return material;
    const known = MATERIAL_DATA.Materials.find(
      ({ MaterialID, MaterialName }) =>
        MaterialID === material.MaterialID || MaterialName === material.MaterialName,
    );
    return { ...known, ...material, MaterialName: known?.MaterialName ?? '' };
  });
}

/** Jobs from before tending, and from before swords were melted for more than one skill, lack some fields. */
export function completeForgeJobs(workshop: CraftingFacade): void {
  for (const job of workshop.forgeJobs.values()) {
    const recipe = workshop.recipeManager.getRecipe(job.recipeId);
    job.craftingDifficulty ??= recipe?.CraftingDifficulty ?? 1;
    job.skillRequirement ??= recipe?.SkillRequirement ?? 1;
    job.effort ??= 'steady';
    job.tendBonus ??= 0;
    job.mishaps ??= 0;
    for (const sword of job.swordMaterials) sword.skills ??= [sword.uniqueSkill];
  }
}

/** Jobs by the book once carried a signature, which made each of them look like a discovery. */
export function dropBookSignatures(workshop: CraftingFacade): void {
  for (const job of workshop.forgeJobs.values()) {
    if (job.fromCombination || job.isVariation || !job.signature) continue;
    const recipe = workshop.recipeManager.getRecipe(job.recipeId);
    if (!recipe || !workshop.recipeManager.isUnlocked(job.recipeId)) continue;
    if (job.signature === CombinationSynthesizer.signature(recipe.Materials)) delete job.signature;
  }
}

/** A recipe's own skill used to be forgotten by its swords. They get it back, and are worth more for it. */
export function restoreFixedSkills(workshop: CraftingFacade): void {
  for (const sword of workshop.craftingSystem.getAllSwords()) {
    const skill =
      sword.FixedUniqueSkill || workshop.recipeManager.getRecipe(sword.RecipeID)?.FixedUniqueSkill;
    if (!skill) continue;
    sword.FixedUniqueSkill = skill;
    const appraisal = sword.AppraisalResult;
    if (!sword.Appraised || !appraisal) continue;
    if (sword.InheritedSkills.includes(skill) || appraisal.UniqueSkill === skill) continue;
    workshop.appraisalSystem.appraise(sword, appraisal.AppraisedDay, {
      refresh: true,
      preserveSkill: appraisal.UniqueSkill,
    });
    workshop.applySkillValue(sword);
  }
}

/** Only swords of the stock hang in the shop, each in one place. The private gallery comes first. */
export function repairSwordPlaces(workshop: CraftingFacade): void {
  const placed = new Set([0]);
  for (const place of workshop.gallerySlots.values()) {
    const sword = workshop.craftingSystem.getSword(place.SwordID);
    if (sword?.Status !== 'InStock' || placed.has(place.SwordID)) {
      Object.assign(place, { SwordID: 0, PlacedDay: 0 });
    }
    placed.add(place.SwordID);
  }
  for (const slot of workshop.displaySlots.values()) {
    const sword = workshop.craftingSystem.getSword(slot.SwordID);
    if (sword?.Status !== 'InStock' || !sword.Appraised || placed.has(slot.SwordID)) {
      Object.assign(slot, { SwordID: 0, ViewCount: 0, DisplayedDay: 0 });
    }
    placed.add(slot.SwordID);
  }
}
