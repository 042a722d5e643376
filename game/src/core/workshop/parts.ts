import type { ObservationSystem } from '../lives/owners/observation-system.ts';
import { copyBalance, mergeBalance } from '../rules/balance/balance-table.ts';
import type {
  CraftXpBalance,
  ForgeTendBalance,
  LegendBalance,
  RarityVarianceBalance,
  ReforgeBalance,
  VariationBalance,
} from '../rules/balance/forging.ts';
import type { ForgeEffortBalance, ForgeMaintenanceBalance } from '../rules/balance/workshop.ts';
import type { Rarity } from '../rules/database/records.ts';
import type { PersonLinkManager } from '../world/adventurers/person-links.ts';
import type { QuestSystem } from '../world/adventurers/quest-system.ts';
import type { AppraisalSystem } from './appraisal/appraisal-system.ts';
import type { QualitySystem } from './appraisal/quality-system.ts';
import type { SkillEffectTable } from './appraisal/skill-effects.ts';
import type { CraftingFacade } from './crafting-facade.ts';
import type { FacilitySystem } from './facilities/facility-system.ts';
import type { MagicStoneSystem } from './forging/magic-stones.ts';
import type { GameDataLoader } from './game-data-loader.ts';
import type {
  MaterialDiscovery,
  MaterialInsight,
  MaterialKnowledgeSystem,
} from './materials/material-knowledge.ts';
import type { MaterialManager } from './materials/material-manager.ts';
import type { RecipeManager } from './materials/recipe-manager.ts';
import type { CraftingSystem } from './swords/crafting-system.ts';

function getRecipeManager(this: CraftingFacade): RecipeManager {
  return this.recipeManager;
}

function getMaterialManager(this: CraftingFacade): MaterialManager {
  return this.materialManager;
}

function getQualitySystem(this: CraftingFacade): QualitySystem {
  return this.qualitySystem;
}

function getCraftingSystem(this: CraftingFacade): CraftingSystem {
  return this.craftingSystem;
}

function getQuestSystem(this: CraftingFacade): QuestSystem {
  return this.questSystem;
}

function getPersonLinkManager(this: CraftingFacade): PersonLinkManager {
  return this.personLinkManager;
}

function getAppraisalSystem(this: CraftingFacade): AppraisalSystem {
  return this.appraisalSystem;
}

function getSkillEffects(this: CraftingFacade): SkillEffectTable {
  return this.skillEffects;
}

function getObservationSystem(this: CraftingFacade): ObservationSystem {
  return this.observationSystem;
}

function getGameDataLoader(this: CraftingFacade): GameDataLoader {
  return this.gameDataLoader;
}

function getMaterialKnowledgeSystem(this: CraftingFacade): MaterialKnowledgeSystem {
  return this.materialKnowledge;
}

function getFacilitySystem(this: CraftingFacade): FacilitySystem {
  return this.facilities;
}

function getMagicStoneSystem(this: CraftingFacade): MagicStoneSystem {
  return this.magicStones;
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

function setForgeMaintenanceBalance(this: CraftingFacade, changes: Partial<ForgeMaintenanceBalance>): void {
  this.forgeMaintenanceBalance = mergeBalance(this.forgeMaintenanceBalance, changes);
  this.forgeCondition = Math.min(this.forgeCondition, this.forgeMaintenanceBalance.maxCondition);
}

function setRecipeUnlockBalance(
  this: CraftingFacade,
  { rarityFameRequirement = {} }: { rarityFameRequirement?: Partial<Record<Rarity, number>> },
): void {
  const current = this.recipeUnlockBalance.rarityFameRequirement;
  this.recipeUnlockBalance = { rarityFameRequirement: { ...current, ...rarityFameRequirement } };
}

function setLegendBalance(this: CraftingFacade, changes: Partial<LegendBalance>): void {
  this.legendBalance = mergeBalance(this.legendBalance, changes);
}

function setReforgeBalance(this: CraftingFacade, changes: Partial<ReforgeBalance>): void {
  this.reforgeBalance = mergeBalance(this.reforgeBalance, changes);
}

function getReforgeBalance(this: CraftingFacade): ReforgeBalance {
  return copyBalance(this.reforgeBalance);
}

function setCraftXpBalance(this: CraftingFacade, changes: Partial<CraftXpBalance>): void {
  this.craftXpBalance = mergeBalance(this.craftXpBalance, changes);
}

function setForgeTendBalance(this: CraftingFacade, changes: Partial<ForgeTendBalance>): void {
  this.forgeTendBalance = mergeBalance(this.forgeTendBalance, changes);
}

function setForgeEffortBalance(this: CraftingFacade, changes: Partial<ForgeEffortBalance>): void {
  this.forgeEffortBalance = mergeBalance(this.forgeEffortBalance, changes);
}

function setRarityVarianceBalance(this: CraftingFacade, changes: Partial<RarityVarianceBalance>): void {
  this.rarityVarianceBalance = mergeBalance(this.rarityVarianceBalance, changes);
}

function getRarityVarianceBalance(this: CraftingFacade): RarityVarianceBalance {
  return copyBalance(this.rarityVarianceBalance);
}

function setVariationBalance(this: CraftingFacade, changes: Partial<VariationBalance>): void {
  this.combination.setVariationBalance(changes);
}

/** The parts themselves, not copies, and the tuning tables that the facade keeps. */
export const partsOperations = {
  getRecipeManager,
  getMaterialManager,
  getQualitySystem,
  getCraftingSystem,
  getQuestSystem,
  getPersonLinkManager,
  getAppraisalSystem,
  getSkillEffects,
  getObservationSystem,
  getGameDataLoader,
  getMaterialKnowledgeSystem,
  getFacilitySystem,
  getMagicStoneSystem,
  getMagicStoneCount,
  drainMaterialDiscoveries,
  drainMaterialInsights,
  setForgeMaintenanceBalance,
  setRecipeUnlockBalance,
  setLegendBalance,
  setReforgeBalance,
  getReforgeBalance,
  setCraftXpBalance,
  setForgeTendBalance,
  setForgeEffortBalance,
  setRarityVarianceBalance,
  getRarityVarianceBalance,
  setVariationBalance,
};
