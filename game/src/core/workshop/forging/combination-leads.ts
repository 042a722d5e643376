import { APPEARANCE_KEY_BY_ELEMENT } from '../../rules/balance/forging.ts';
import type { Recipe } from '../../rules/database/records.ts';
import type { MaterialId, RecipeId, Turn } from '../../rules/ids.ts';
import { formatInt } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { DiscoveredRecipe } from '../records.ts';

/** A recipe comes to mind when the smith knows each of its materials this well. */
const LEAD_KNOWLEDGE_TIER = 2;
const UNNAMED = '？';

export interface MaterialNeed {
  materialId: MaterialId;
  name: string;
  need: number;
  /** Units held, of any quality. */
  have: number;
}

/** A recipe that the smith has not tried yet, but could guess. */
export interface CombinationLead {
  recipeId: RecipeId;
  rarity: string;
  category: string;
  materials: MaterialNeed[];
  ready: boolean;
}

export interface CombinationLook {
  appearanceKey?: string;
  rarity?: string;
  category?: string;
}

export interface DiscoveredCombination extends CombinationLook {
  signature: string;
  name: string;
  recipeId: RecipeId;
  isVariation: boolean;
  times: number;
  bestQuality: number;
  firstCraftedDay: Turn;
  materials: MaterialNeed[];
  ready: boolean;
}

export interface ShortfallOrderResult {
  ok: boolean;
  /** Orders placed. */
  ordered: number;
  cost: number;
  /** Names of the materials that the market cannot bring. */
  skipped: string[];
  message: string;
}

interface MaterialLine {
  MaterialID: MaterialId;
  Quantity: number;
}

export const combinationLeadOperations = {
  getCombinationLeads(this: CraftingFacade, count = 6): CombinationLead[] {
    return this.recipeManager
      .getAllRecipes()
      .filter((recipe) => isLead(this, recipe))
      .map((recipe) => ({
        recipeId: recipe.RecipeID,
        rarity: recipe.Rarity,
        category: recipe.Category,
        ...needsOf(this, recipe.Materials),
      }))
      .sort(
        (a, b) =>
          Number(b.ready) - Number(a.ready) ||
          a.materials.length - b.materials.length ||
          a.recipeId - b.recipeId,
      )
      .slice(0, Math.max(0, count));
  },

  /** Every combination ever forged, with what it takes to forge it again. */
  getDiscoveredCombinations(this: CraftingFacade): DiscoveredCombination[] {
    return this.getDiscoveredRecipes()
      .map((record) => {
        const lines = linesOf(record);
        return {
          signature: record.Signature,
          name: record.Name,
          recipeId: record.RecipeID,
          isVariation: record.IsVariation,
          times: record.Times,
          bestQuality: record.BestQuality,
          firstCraftedDay: record.FirstCraftedDay,
          ...needsOf(this, lines),
          ...this.combinationLook(record, lines),
        };
      })
      .sort((a, b) => Number(b.ready) - Number(a.ready) || a.firstCraftedDay - b.firstCraftedDay);
  },

  /** Records of older saves hold no look: it is worked out again. */
  combinationLook(
    this: CraftingFacade,
    record: DiscoveredRecipe,
    lines: readonly MaterialLine[],
  ): CombinationLook {
    const { AppearanceKey, Rarity, Category } = record;
    if (AppearanceKey || Rarity || Category) {
      return { appearanceKey: AppearanceKey, rarity: Rarity, category: Category };
    }
    const recipe = this.recipeManager.getRecipe(record.RecipeID);
    if (recipe) {
      const appearanceKey = APPEARANCE_KEY_BY_ELEMENT[recipe.Element];
      return { appearanceKey, rarity: recipe.Rarity, category: recipe.Category };
    }
    const materialOf = (id: MaterialId) => this.materialManager.getMaterialData(id);
    const picks = lines.map((line) => ({ ...line, Quality: materialOf(line.MaterialID)?.BaseQuality ?? 50 }));
    const design = this.combination.synthesize(picks, materialOf);
    return design
      ? { appearanceKey: design.AppearanceKey, rarity: design.Rarity, category: design.Category }
      : {};
  },

  /** Orders whatever a recipe still lacks, as far as the market can bring it. */
  orderShortfallForLead(this: CraftingFacade, recipeId: RecipeId, quality = 50): ShortfallOrderResult {
    this.lastError = '';
    const recipe = this.recipeManager.getRecipe(recipeId);
    if (!recipe) {
      this.lastError = `RecipeID ${recipeId} が見つかりません`;
      return { ok: false, ordered: 0, cost: 0, skipped: [], message: this.lastError };
    }
    const lacking = needsOf(this, recipe.Materials).materials.filter(({ need, have }) => have < need);
    const orders = lacking.filter(({ materialId }) => this.isMaterialMarketPurchasable(materialId));
    const skipped = lacking.filter((line) => !orders.includes(line)).map(({ name }) => name);
    if (lacking.length === 0) {
      const message = '足りない素材はない。そのまま炉へ入れられる';
      return { ok: true, ordered: 0, cost: 0, skipped, message };
    }
    const names = skipped.join('・');
    const total = orders.reduce(
      (sum, { materialId, need, have }) => sum + this.getMaterialOrderCost(materialId, need - have, quality),
      0,
    );
    if (orders.length === 0) {
      this.lastError = `市場では取り寄せられない素材がある（${names}）— 冒険者か客に頼むしかない`;
    } else if (this.playerGold < total) {
      this.lastError = `資金不足（${formatInt(total)}G 要る）`;
    }
    if (this.lastError) return { ok: false, ordered: 0, cost: total, skipped, message: this.lastError };
    for (const { materialId, need, have } of orders)
      this.placeMaterialOrder(materialId, need - have, quality);
    const suffix = skipped.length > 0 ? `（${names}は市場では取り寄せられない）` : '';
    const message = `不足していた素材 ${orders.length} 種を発注した（${formatInt(total)}G・幾月かけて届く）${suffix}`;
    return { ok: true, ordered: orders.length, cost: total, skipped, message };
  },
};

/** Legends never come to mind, and an epic blade only with one of its materials at hand. */
function isLead(workshop: CraftingFacade, { RecipeID, Rarity, Materials }: Recipe): boolean {
  const { recipeManager, materialKnowledge, materialManager } = workshop;
  if (Rarity === 'Legendary' || Materials.length === 0 || recipeManager.isUnlocked(RecipeID)) return false;
  const isFamiliar = Materials.every(
    ({ MaterialID: id }) =>
      materialKnowledge.isKnown(id) && materialKnowledge.tier(id) >= LEAD_KNOWLEDGE_TIER,
  );
  if (!isFamiliar || Rarity !== 'Epic') return isFamiliar;
  return Materials.some(({ MaterialID: id }) => materialManager.getMaterialQuantity(id) > 0);
}

/** The main material first, as the combination was laid out. */
function linesOf(record: DiscoveredRecipe): MaterialLine[] {
  const main = mainMaterialOf(record);
  const lines = parseCombinationSignature(record.Signature);
  return lines.toSorted((a, b) => Number(b.MaterialID === main) - Number(a.MaterialID === main));
}

/** Records of older saves do not tell: there the first one by number led. */
export const mainMaterialOf = ({ MainMaterialID, Signature }: DiscoveredRecipe): MaterialId | undefined =>
  MainMaterialID ?? parseCombinationSignature(Signature)[0]?.MaterialID;

/** Reads 3x1+7x2 back into lines; parts that make no sense are left out. */
export function parseCombinationSignature(signature: string): MaterialLine[] {
  return signature
    .split('+')
    .map((part) => {
      const [id, quantity] = part.split('x').map(Number);
      return { MaterialID: id ?? 0, Quantity: quantity ?? 0 };
    })
    .filter(({ MaterialID, Quantity }) => isCount(MaterialID) && isCount(Quantity));
}

function isCount(value: number): boolean {
  return Number.isFinite(value) && value > 0;
}

function needsOf(
  workshop: CraftingFacade,
  lines: readonly MaterialLine[],
): { materials: MaterialNeed[]; ready: boolean } {
  const materials = lines.map(({ MaterialID, Quantity }) => ({
    materialId: MaterialID,
    name: workshop.materialManager.getMaterialName(MaterialID) || UNNAMED,
    need: Quantity,
    have: workshop.materialManager.getMaterialQuantity(MaterialID),
  }));
  return { materials, ready: materials.length > 0 && materials.every(({ need, have }) => have >= need) };
}
