/*
 * Teaches the smith about materials and words what has been learned for the codex. Crafting feeds
 * units in through deepenMaterialKnowledge; materialKnowledge holds the points and gives a tier
 * from 0 to 3, and that tier decides how much an entry shows. The entries and hints are built anew
 * on each request from the material, recipe and element data, so they follow any change there. All
 * of it runs on the state of the CraftingFacade and keeps none of its own.
 */
import {
  estimateWidthForTier,
  KNOWLEDGE_TIER_LABELS,
  type KnowledgeTier,
} from '../../rules/balance/insight.ts';
import type { MaterialRecord, Recipe } from '../../rules/database/records.ts';
import type { MaterialId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { MaterialDiscovery } from './material-knowledge.ts';

/**
 * When exact is true, low and high are both the true value; otherwise they enclose it.
 */
export interface ValueEstimate {
  low: number;
  high: number;
  exact: boolean;
}

export interface MaterialCodexEntry {
  materialId: MaterialId;
  name: string;
  category: string;
  rarity: string;
  description: string;
  /** 0 to 100. */
  knowledge: number;
  tier: KnowledgeTier;
  tierName: string;
  qualityText: string;
  elementText: string;
  valueLow: number;
  valueHigh: number;
  valueExact: boolean;
  /**
   * Finished sentences, ready to show. Empty at tier 0.
   */
  compatibility: string[];
  known: boolean;
  sourced: boolean;
}

/**
 * Stands in for quality and element while the tier is too low to read them.
 */
const UNREAD = '？';

/**
 * Each function expects the facade as this, so it has to be called as a method of the facade; a
 * detached call would fail.
 */
export const knowledgeOperations = {
  /** Working a material teaches it, and in passing something about its kin. */
  deepenMaterialKnowledge(
    this: CraftingFacade,
    consumed: readonly { MaterialID: MaterialId; Quantity: number }[],
  ): void {
    // Units are summed per material first, so a material split over several lines counts as one
    // use and its kin are taught once, not once per line.
    const units = new Map<MaterialId, number>();
    for (const { MaterialID: id, Quantity: quantity } of consumed) {
      // Ids of 0 or less are skipped, and a line counts as at least one unit.
      if (id > 0) units.set(id, (units.get(id) ?? 0) + Math.max(1, quantity));
    }
    const { categorySpilloverRatio, elementSpilloverRatio } = this.materialKnowledge.getBalance();
    const materials = this.materialManager.getAllMaterials();
    for (const [id, used] of units) {
      this.materialKnowledge.learnFromUse(id, used);
      const category = this.materialManager.getMaterialData(id)?.Category;
      const element = this.materialElement(id);
      for (const { MaterialID: otherId, Category: otherCategory } of materials) {
        if (otherId === id) continue;
        // The check for a category also keeps two materials without one from counting as kin; the
        // same goes for elements below.
        const byCategory = category && category === otherCategory ? categorySpilloverRatio : 0;
        const byElement = element && element === this.materialElement(otherId) ? elementSpilloverRatio : 0;
        // The larger share counts, not the sum: kin by category at 0.25 and by element at 0.35
        // learns with 0.35.
        const share = Math.max(byCategory, byElement);
        // Kin learns from a single use, however many units were worked.
        if (share > 0) this.materialKnowledge.learnFromUse(otherId, 1, share);
      }
    }
  },

  getMaterialCodexEntry(this: CraftingFacade, materialId: MaterialId): MaterialCodexEntry | null {
    const material = this.materialManager.getMaterialData(materialId);
    if (!material) return null;
    const tier = this.materialKnowledge.tier(materialId);
    const element = this.materialElement(materialId);
    const value = this.estimateForTier(material.BasePrice, tier);
    let qualityText = UNREAD;
    // The exact quality is shown from tier 2. At tier 1 there is only a band marked as a guess,
    // and at tier 0 the unread sign stays.
    if (tier >= 2) qualityText = `品質 ${material.BaseQuality}`;
    else if (tier === 1) qualityText = `${this.qualityBandLabel(material.BaseQuality)}（推定）`;
    // From tier 2 an empty element reads 無系統, so having none can be told from not knowing yet. The
    // value range is given at every tier, only wider at the low ones.
    return {
      materialId,
      name: material.MaterialName,
      category: material.Category,
      rarity: material.Rarity,
      description: material.Description,
      knowledge: this.materialKnowledge.get(materialId),
      tier,
      tierName: KNOWLEDGE_TIER_LABELS[tier],
      qualityText,
      elementText: tier >= 2 ? element || '無系統' : UNREAD,
      valueLow: value.low,
      valueHigh: value.high,
      valueExact: value.exact,
      compatibility: tier >= 1 ? this.materialCompatibilityHints(materialId, element) : [],
      known: this.materialKnowledge.isKnown(materialId),
      sourced: this.materialKnowledge.hasSource(materialId),
    };
  },

  getMaterialCodex(this: CraftingFacade): MaterialCodexEntry[] {
    return this.materialManager
      .getAllMaterials()
      .map((material) => this.getMaterialCodexEntry(material.MaterialID)!)
      .sort((a, b) => a.materialId - b.materialId);
  },

  /** What the smith guesses about the use of a material: more with every tier. */
  materialCompatibilityHints(this: CraftingFacade, materialId: MaterialId, element: string): string[] {
    const tier = this.materialKnowledge.tier(materialId);
    const designs = this.recipeManager.getAllRecipes().filter((recipe) => uses(recipe, materialId));
    // A design counts as tried once its recipe is unlocked.
    const untried = designs.filter((recipe) => !this.recipeManager.isUnlocked(recipe.RecipeID));
    // The plain counting word ends at nine.
    const counted = (hint: string) => (designs.length < 10 ? hint : hint.replaceAll(' つ', ' 種'));
    const hints: string[] = [];
    // A material that no design uses gets neither of these two hints.
    if (untried.length > 0) {
      hints.push(
        counted(
          `この素材を求める製法が ${designs.length} つある — うち ${untried.length} つは、まだ打っていない`,
        ),
      );
    } else if (designs.length > 0) {
      hints.push(counted(`この素材を求める製法 ${designs.length} つは、すべて打ち上げた`));
    }
    if (tier >= 2) {
      // Only untried designs give partners, so the hint points to something still to be made.
      // Partners the smith does not know are held back, and ids without a name drop out.
      const partners = partnerIds(untried, materialId)
        .filter((id) => this.materialKnowledge.isKnown(id))
        .map((id) => this.materialManager.getMaterialData(id)?.MaterialName)
        .filter(Boolean);
      if (partners.length > 0) {
        hints.push(
          tier >= 3
            ? `合わせる相手は〈${partners.join('〉〈')}〉`
            : `そのひとつは〈${partners[0]}〉と合わせるものだ`,
        );
      }
    }
    const swords = designs.map((recipe) => recipe.SwordName).filter(Boolean);
    if (tier >= 3 && swords.length > 0) {
      // Three names at most: with four swords, the first three are listed and followed by ほか.
      const more = swords.length > 3 ? ' ほか' : '';
      hints.push(`《${swords.slice(0, 3).join('・')}${more}》の鍛冶に用いられる`);
    }
    if (element) hints.push(`${element}系の素材と合わせると、その系統の刃が化けやすい`);
    hints.push('傑作の域まで打ち上げれば、稀に格上の魔剣として生まれる');
    return hints;
  },

  /** Empty when the material belongs to no element. */
  materialElement(this: CraftingFacade, materialId: MaterialId): string {
    return this.gameDataLoader.getMaterialType(this.materialManager.getMaterialName(materialId));
  },

  qualityBandLabel(this: CraftingFacade, baseQuality: number): string {
    // The bounds belong to the better band: 80, 55 and 35 each open a new one, so 60 reads 中〜上質.
    if (baseQuality >= 80) return '高品質寄り';
    if (baseQuality >= 55) return '中〜上質';
    return baseQuality >= 35 ? '並みの質' : '素朴な質';
  },

  estimateForTier(this: CraftingFacade, value: number, tier: number): ValueEstimate {
    // The width is a share of the value to either side: 0.35 around 100 gives 65 to 135.
    const width = estimateWidthForTier(tier, this.materialKnowledge.getBalance());
    if (width === 0) return { low: value, high: value, exact: true };
    // Rounds outwards, so the true value stays inside, and keeps both ends at 1 or more even for a
    // very cheap material.
    return {
      low: Math.max(1, Math.floor(value * (1 - width))),
      high: Math.max(1, Math.ceil(value * (1 + width))),
      exact: false,
    };
  },

  getMaterialKnowledgeTier(this: CraftingFacade, materialId: MaterialId): KnowledgeTier {
    return this.materialKnowledge.tier(materialId);
  },

  isMaterialKnown(this: CraftingFacade, materialId: MaterialId): boolean {
    return this.materialKnowledge.isKnown(materialId);
  },

  isMaterialSourced(this: CraftingFacade, materialId: MaterialId): boolean {
    return this.materialKnowledge.hasSource(materialId);
  },

  getKnownMaterials(this: CraftingFacade): MaterialRecord[] {
    return this.materialManager
      .getAllMaterials()
      .filter((material) => this.materialKnowledge.isKnown(material.MaterialID));
  },

  discoverMaterial(
    this: CraftingFacade,
    materialId: MaterialId,
    source = 'handled',
    sourced = false,
  ): MaterialDiscovery | null {
    // Ids without material data are turned away before anything is recorded.
    if (!this.materialManager.getMaterialData(materialId)) return null;
    const discovery = this.materialKnowledge.discover(materialId, source, sourced);
    // Runs for a repeated discovery too, as the result above is not looked at first.
    this.applyMerchantSource(materialId);
    return discovery;
  },

  enableMaterialGating(this: CraftingFacade): void {
    this.materialKnowledge.enableGating();
  },
};

function uses(recipe: Recipe, materialId: MaterialId): boolean {
  return recipe.Materials.some((material) => material.MaterialID === materialId);
}

/** What these recipes ask for besides the material itself, by id. */
function partnerIds(recipes: readonly Recipe[], materialId: MaterialId): MaterialId[] {
  // The set removes repeats, so a partner wanted by several recipes appears once.
  const ids = new Set(recipes.flatMap((recipe) => recipe.Materials.map((material) => material.MaterialID)));
  ids.delete(materialId);
  // Sorting by id makes the first partner, and with it the hint of tier 2, independent of the
  // order of the recipes.
  return [...ids].sort((a, b) => a - b);
}
