import type { Recipe } from '../../../game/src/core/rules/database/records.ts';
import type { CraftingFacade } from '../../../game/src/core/workshop/crafting-facade.ts';
import type { MaterialDemand } from '../../../game/src/core/workshop/materials/material-manager.ts';
import type { ForgeEffort } from '../../../game/src/core/workshop/records.ts';
import type { Habits } from './habits.ts';

const STUDY_UNITS = 2;
const REFORGES_A_TURN = 2;

/** Orders what the next blades need, lights every free forge, and improves what lies in stock. */
export function workAtForge(workshop: CraftingFacade, habits: Habits): void {
  if (habits.repairsForge && workshop.getForgeConditionQualityPenalty() < 0) workshop.repairForge();
  restock(workshop, habits);
  if (workshop.getSaleableItems().length < habits.unsoldSwords) {
    while (workshop.canStartForging() && startNextBlade(workshop, habits)) {
      // Each round lights one forge.
    }
  }
  reforgeStock(workshop, habits);
}

function startNextBlade(workshop: CraftingFacade, habits: Habits): boolean {
  const effort: ForgeEffort =
    workshop.isForgeTendingUnlocked() && workshop.getForgeMishapChance() <= habits.bearableMishap
      ? 'allout'
      : 'steady';
  const lead = workshop.getCombinationLeads(24).find(({ ready }) => ready);
  const picks =
    lead?.materials.map(({ materialId, need }) => ({ MaterialID: materialId, Quantity: need })) ??
    studyPicks(workshop);
  if (picks && workshop.startForgingFromMaterials(picks, [], undefined, effort) >= 0) return true;
  const ready = recipesByPrice(workshop).filter(({ Materials }) => holds(workshop, Materials));
  const next = habits.mindsDemand ? leastOffered(workshop, ready) : ready[0];
  return next !== undefined && workshop.startForging(next.RecipeID, [], effort) >= 0;
}

/** Two materials that the smith does not know well enough yet to have ideas about them. */
function studyPicks(workshop: CraftingFacade): MaterialDemand[] | null {
  const unfamiliar = workshop
    .getKnownMaterials()
    .filter(({ MaterialID: id }) => workshop.getMaterialKnowledgeTier(id) < 2)
    .filter(({ MaterialID: id }) => workshop.materialManager.getMaterialQuantity(id) > 0)
    .slice(0, 2);
  if (unfamiliar.length < 2) return null;
  return unfamiliar.map(({ MaterialID }) => ({ MaterialID, Quantity: 1 }));
}

function recipesByPrice(workshop: CraftingFacade): Recipe[] {
  return workshop.recipeManager.getUnlockedRecipes().sort((a, b) => b.BasePrice - a.BasePrice);
}

/** Visitors look for different kinds of blades, and hardly anybody buys the same one twice. */
function leastOffered(workshop: CraftingFacade, recipes: readonly Recipe[]): Recipe | undefined {
  const recipeIds = [
    ...workshop.craftingSystem.getSwordsInStock().map(({ RecipeID }) => RecipeID),
    ...workshop.getActiveForges().map(({ RecipeID }) => RecipeID),
  ];
  const kinds = recipeIds.map((id) => workshop.recipeManager.getRecipe(id)?.Category);
  const offered = ({ RecipeID, Category }: Recipe) =>
    kinds.filter((kind) => kind === Category).length + recipeIds.filter((id) => id === RecipeID).length;
  return [...recipes].sort((a, b) => offered(a) - offered(b))[0];
}

function holds(workshop: CraftingFacade, demands: readonly MaterialDemand[]): boolean {
  return demands.every(({ MaterialID, Quantity, MinQuality }) =>
    workshop.materialManager.hasEnoughMaterial(MaterialID, Quantity, MinQuality),
  );
}

function restock(workshop: CraftingFacade, habits: Habits): void {
  for (const lead of workshop.getCombinationLeads(3)) {
    for (const { materialId, need } of lead.materials) keepInStore(workshop, materialId, need, habits);
  }
  for (const { Materials } of bestOfEachKind(workshop)) {
    for (const { MaterialID, Quantity } of Materials) {
      keepInStore(workshop, MaterialID, Quantity * habits.chargesInStore, habits);
    }
  }
  for (const { MaterialID } of workshop.getKnownMaterials()) {
    if (workshop.getMaterialKnowledgeTier(MaterialID) < 2) {
      keepInStore(workshop, MaterialID, STUDY_UNITS, habits);
    }
  }
}

/** Of what the market has all materials for. */
function bestOfEachKind(workshop: CraftingFacade): Recipe[] {
  const best = new Map<string, Recipe>();
  for (const recipe of recipesByPrice(workshop)) {
    const canBuy = recipe.Materials.every(({ MaterialID }) =>
      workshop.isMaterialMarketPurchasable(MaterialID),
    );
    if (canBuy && !best.has(recipe.Category)) best.set(recipe.Category, recipe);
  }
  return [...best.values()];
}

function keepInStore(workshop: CraftingFacade, materialId: number, wanted: number, habits: Habits): void {
  if (!workshop.isMaterialMarketPurchasable(materialId)) return;
  const ordered = workshop
    .getMaterialOrders()
    .filter(({ MaterialID }) => MaterialID === materialId)
    .reduce((sum, order) => sum + order.Quantity, 0);
  const missing = wanted - workshop.materialManager.getMaterialQuantity(materialId) - ordered;
  if (missing <= 0) return;
  const gold = workshop.getPlayerGold();
  const quality = gold >= habits.richFrom ? habits.materialQuality : habits.materialQualityWhenPoor;
  const cost = workshop.getMaterialOrderCost(materialId, missing, quality);
  if (cost <= gold * habits.orderShare) workshop.placeMaterialOrder(materialId, missing, quality);
}

/** The best blades first, as long as the risk and the cost are bearable. */
function reforgeStock(workshop: CraftingFacade, habits: Habits): void {
  const targets = workshop.getReforgeTargets().sort((a, b) => b.FinalPrice - a.FinalPrice);
  let done = 0;
  for (const { SwordID } of targets) {
    if (done >= REFORGES_A_TURN) return;
    const preview = workshop.previewReforge(SwordID);
    const isAffordable = preview.cost <= workshop.getPlayerGold() * habits.reforgeShare;
    if (!preview.ok || !isAffordable || preview.mishapPercent > habits.bearableMishap) continue;
    if (preview.qualityOnSuccess > preview.quality && workshop.reforgeSword(SwordID).ok) done += 1;
  }
}
