/*
 * Checks whether a laid-out mix can be forged, and picks a recipe to suggest for the first sword.
 * The obstacle check goes from the table itself to the stock and then to the forges, and reports
 * only the first thing in the way. Neither function changes the table or the workshop's state by
 * its own code.
 */
import type { Recipe } from '../../../../core/rules/database/records.ts';
import type { CraftingFacade } from '../../../../core/workshop/crafting-facade.ts';
import {
  type CombinationPreview,
  MAX_COMBINATION_UNITS,
  MAX_SUB_MATERIAL_KINDS,
} from '../../../../core/workshop/forging/combinations.ts';
import type { ForgeBlocker } from '../forge-blocker.ts';
import { type CombinationTable, combinationInputs, mainOf } from './combination-table.ts';

export interface CombinationObstacle {
  reason: string;
  /** Given where something can be done about it elsewhere. */
  blocker?: ForgeBlocker;
}

/** Why this table cannot go into the fire; null when it can. */
export function findCombinationObstacle(
  craft: CraftingFacade,
  table: CombinationTable,
  preview: CombinationPreview | null,
): CombinationObstacle | null {
  const inputs = combinationInputs(table);
  // An empty table also lacks a main material, so this has to be asked first to give the fitting
  // reason.
  if (inputs.length === 0) return { reason: '素材を選ぶ' };
  if (!mainOf(table)) return { reason: 'メイン素材を1つ選ぶ' };
  if (!preview?.withinLimits) {
    return {
      reason: `投入が上限を超えている（合計${MAX_COMBINATION_UNITS}個・サブは${MAX_SUB_MATERIAL_KINDS}種まで）`,
    };
  }
  const { materialManager } = craft;
  // Each input carries its own MinQuality, so a material can fall short although enough units of
  // lower quality are in store.
  const short = materialManager.findShortfall(inputs);
  if (short) {
    const { MaterialID: materialId, Quantity: need, MinQuality: floor } = short;
    const name = materialManager.getMaterialName(materialId);
    const reason = floor > 0 ? `${name}の品質${floor}以上が足りない` : `${name}が足りない`;
    // Counts every quality, unlike the shortfall. With 3 units needed at quality 60 or better and
    // 5 in store of which 1 is good enough, `need` 3 and `have` 5 would look sufficient; that is
    // why `text` carries the reason when a floor is set.
    const have = materialManager.getMaterialQuantity(materialId);
    const text = floor > 0 ? reason : undefined;
    return { reason, blocker: { kind: 'material', materialId, need, have, text } };
  }
  return craft.canStartForging()
    ? null
    : {
        reason: '炉に空きがない — 打ち上がるのを待つか、炉を増築する',
        blocker: { kind: 'forgesFull' },
      };
}

/** The easiest recipe that the stock allows, for a smith who has never made a sword. */
export function findMastersRecipe(craft: CraftingFacade): Recipe | undefined {
  // A blade still in the forge counts as well, so the suggestion goes away once the first one is
  // started.
  if (craft.craftingSystem.getAllSwords().length > 0 || craft.getActiveForgeCount() > 0) return undefined;
  return craft.recipeManager
    .getUnlockedRecipes()
    .filter(
      ({ Materials }) =>
        Materials.length > 0 &&
        Materials.every(
          ({ MaterialID, Quantity }) => craft.materialManager.getMaterialQuantity(MaterialID) >= Quantity,
        ),
    )
    .sort((a, b) => a.SkillRequirement - b.SkillRequirement || b.BasePrice - a.BasePrice)[0];
}
