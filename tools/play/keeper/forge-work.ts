import type { CraftingFacade } from '../../../game/src/core/forge/crafting-facade.ts';
import type { ForgeEffort } from '../../../game/src/core/forge/facade/records.ts';
import type { MaterialDemand } from '../../../game/src/core/forge/material-manager.ts';
import type { Recipe } from '../../../game/src/core/rules/database/records.ts';

/** The keeper's own habits. */
const HABITS = {
  /** Charges of the best blade that lie ready. */
  chargesInStore: 3,
  studyUnits: 2,
  /** Of the gold at hand, for one order. */
  orderShare: 0.3,
  materialQuality: 90,
  materialQualityWhenPoor: 50,
  richFrom: 20000,
  unsoldSwords: 14,
  /** Percent. */
  bearableMishap: 25,
  reforgeShare: 0.1,
  reforgesATurn: 2,
};

/** Orders what the next blades need, lights every free forge, and improves what lies in stock. */
export function workAtForge(workshop: CraftingFacade): void {
  if (workshop.getForgeConditionQualityPenalty() < 0) workshop.repairForge();
  restock(workshop);
  if (workshop.getSaleableItems().length < HABITS.unsoldSwords) {
    while (workshop.canStartForging() && startNextBlade(workshop)) {
      // Each round lights one forge.
    }
  }
  reforgeStock(workshop);
}

function startNextBlade(workshop: CraftingFacade): boolean {
  const effort: ForgeEffort =
    workshop.isForgeTendingUnlocked() && workshop.getForgeMishapChance() <= HABITS.bearableMishap
      ? 'allout'
      : 'steady';
  const lead = workshop.getCombinationLeads(24).find(({ ready }) => ready);
  const picks =
    lead?.materials.map(({ materialId, need }) => ({ MaterialID: materialId, Quantity: need })) ??
    studyPicks(workshop);
  if (picks && workshop.startForgingFromMaterials(picks, [], undefined, effort) >= 0) return true;
  const best = recipesByPrice(workshop).find(({ Materials }) => holds(workshop, Materials));
  return best !== undefined && workshop.startForging(best.RecipeID, [], effort) >= 0;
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

function holds(workshop: CraftingFacade, demands: readonly MaterialDemand[]): boolean {
  return demands.every(({ MaterialID, Quantity, MinQuality }) =>
    workshop.materialManager.hasEnoughMaterial(MaterialID, Quantity, MinQuality),
  );
}

function restock(workshop: CraftingFacade): void {
  const canBuy = ({ MaterialID }: MaterialDemand) => workshop.isMaterialMarketPurchasable(MaterialID);
  for (const lead of workshop.getCombinationLeads(3)) {
    for (const { materialId, need } of lead.materials) keepInStore(workshop, materialId, need);
  }
  const best = recipesByPrice(workshop).find(({ Materials }) => Materials.every(canBuy));
  for (const { MaterialID, Quantity } of best?.Materials ?? []) {
    keepInStore(workshop, MaterialID, Quantity * HABITS.chargesInStore);
  }
  for (const { MaterialID } of workshop.getKnownMaterials()) {
    if (workshop.getMaterialKnowledgeTier(MaterialID) < 2) {
      keepInStore(workshop, MaterialID, HABITS.studyUnits);
    }
  }
}

function keepInStore(workshop: CraftingFacade, materialId: number, wanted: number): void {
  if (!workshop.isMaterialMarketPurchasable(materialId)) return;
  const ordered = workshop
    .getMaterialOrders()
    .filter(({ MaterialID }) => MaterialID === materialId)
    .reduce((sum, order) => sum + order.Quantity, 0);
  const missing = wanted - workshop.materialManager.getMaterialQuantity(materialId) - ordered;
  if (missing <= 0) return;
  const gold = workshop.getPlayerGold();
  const quality = gold >= HABITS.richFrom ? HABITS.materialQuality : HABITS.materialQualityWhenPoor;
  const cost = workshop.getMaterialOrderCost(materialId, missing, quality);
  if (cost <= gold * HABITS.orderShare) workshop.placeMaterialOrder(materialId, missing, quality);
}

/** The best blades first, as long as the risk and the cost are small. */
function reforgeStock(workshop: CraftingFacade): void {
  const targets = workshop.getReforgeTargets().sort((a, b) => b.FinalPrice - a.FinalPrice);
  let done = 0;
  for (const { SwordID } of targets) {
    if (done >= HABITS.reforgesATurn) return;
    const preview = workshop.previewReforge(SwordID);
    const isCheap = preview.cost <= workshop.getPlayerGold() * HABITS.reforgeShare;
    if (!preview.ok || !isCheap || preview.mishapPercent > HABITS.bearableMishap) continue;
    if (preview.qualityOnSuccess > preview.quality && workshop.reforgeSword(SwordID).ok) done += 1;
  }
}
