import type { Recipe } from '../../../../core/rules/database/records.ts';
import type { MaterialId } from '../../../../core/rules/ids.ts';
import type { CraftingFacade } from '../../../../core/workshop/crafting-facade.ts';
import type { ForgeBlocker } from '../forge-blocker.ts';
import { quantityAtOrAbove } from '../material-quantity.ts';

export interface RecipeNeed {
  materialId: MaterialId;
  name: string;
  need: number;
  /** Units that are good enough for the recipe. */
  have: number;
  minQuality: number;
}

export function recipeNeeds({ materialManager }: CraftingFacade, recipe: Recipe): RecipeNeed[] {
  return recipe.Materials.map(({ MaterialID, Quantity, MinQuality }) => ({
    materialId: MaterialID,
    name: materialManager.getMaterialName(MaterialID),
    need: Quantity,
    have: quantityAtOrAbove(materialManager.getMaterialStacks(MaterialID), MinQuality),
    minQuality: MinQuality,
  }));
}

/** Why the forge cannot be lit for this recipe; empty when it can. */
export function checkRecipeStart(craft: CraftingFacade, recipe: Recipe): string {
  if (craft.materialManager.findShortfall(recipe.Materials)) return '素材不足';
  return craft.canStartForging() ? '' : '炉に空きがない';
}

export function findRecipeBlocker(craft: CraftingFacade, recipe: Recipe): ForgeBlocker | null {
  const lacking = recipeNeeds(craft, recipe).find(({ need, have }) => have < need);
  if (!lacking) return craft.canStartForging() ? null : { kind: 'forgesFull' };
  const { materialId, need, have, name, minQuality } = lacking;
  // Somebody who holds the material in a lower quality would not believe that any is missing.
  const isPoor = craft.materialManager.getMaterialQuantity(materialId) >= need;
  const text = isPoor ? `${name}の品質${minQuality}以上が足りない` : undefined;
  return { kind: 'material', materialId, need, have, text };
}
