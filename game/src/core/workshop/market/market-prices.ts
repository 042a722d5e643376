/*
 * Prices materials, decides which of them the market will sell, and carries out purchases and
 * investments in the trade network. The operations run with the workshop as this and change its
 * gold, investment level and lastError directly. Both ways of buying check their input, work out a
 * cost and end in payForMaterial, while orders placed elsewhere use getMaterialOrderCost.
 * Investing raises the level that importedRank reads, which in turn widens what
 * isMaterialMarketPurchasable accepts.
 */
import { RARITY_ORDER, rarityRank } from '../../rules/balance/forging.ts';
import { type MarketInvestmentTier, marketUnlockedRarityIndex } from '../../rules/balance/market.ts';
import type { MaterialRecord } from '../../rules/database/records.ts';
import type { MaterialId } from '../../rules/ids.ts';
import { clamp, formatInt, truncInt } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { ValueEstimate } from '../materials/knowledge.ts';

/**
 * The estimate travels with the exact price, so a caller must choose which of the two to show.
 */
export interface MaterialPriceEstimate extends ValueEstimate {
  trueCost: number;
}

/**
 * On refusal the level is unchanged, the cost is 0 and the message equals lastError.
 */
export interface MarketInvestmentResult {
  ok: boolean;
  level: number;
  cost: number;
  message: string;
}

export interface MarketInvestmentInfo {
  level: number;
  maxLevel: number;
  /** Up to which rarity the market imports what only quests brought; null for none. */
  unlockedMaxRarity: string | null;
  importMarkup: number;
  next: MarketInvestmentTier | null;
}

const UNSOUND_LOT = '品質は1〜100、個数は1以上の整数で指定する。';

export const marketOperations = {
  /** The price of an order; -1 for a material that does not exist. It may be 0. */
  getMaterialOrderCost(this: CraftingFacade, materialId: MaterialId, quantity: number, quality = 50): number {
    // A missing material must give -1 and not 0, since 0 is a valid price and placeMaterialOrder
    // tells the two apart by sign.
    const material = this.materialManager.getMaterialData(materialId);
    if (!material) return -1;
    const price =
      marketPrice(this, material, quantity, quality) * (1 + this.materialOrderBalance.priceMarkup);
    return Math.max(0, truncInt(price));
  },

  /** What the smith can tell of the price: the better a material is known, the closer the guess. */
  getMaterialPriceEstimate(
    this: CraftingFacade,
    materialId: MaterialId,
    quantity: number,
    quality: number,
  ): MaterialPriceEstimate {
    // A missing material passes its -1 on into the estimate and into trueCost.
    const trueCost = this.getMaterialOrderCost(materialId, quantity, quality);
    return { ...this.estimateForTier(trueCost, this.getMaterialKnowledgeTier(materialId)), trueCost };
  },

  /** What the smith pays for materials that a visitor or a runner brings. */
  calculateBuyPrice(
    this: CraftingFacade,
    materialId: MaterialId,
    quantity: number,
    quality: number,
    ratio = 0.7,
  ): number {
    const material = this.materialManager.getMaterialData(materialId);
    if (!material) return -1;
    // Two units at base price 100, quality 10 and ratio 0.7 give 100 × 2 × 0.7 × 0.76 = 106.4, cut
    // to 106. The floor of 1 keeps a real price distinct from -1. Quality is not clamped here, so
    // callers must pass 1 to 100.
    return Math.max(1, truncInt(material.BasePrice * quantity * ratio * qualityFactor(quality)));
  },

  purchaseMaterial(this: CraftingFacade, materialId: MaterialId, quantity: number, quality = 50): boolean {
    this.lastError = '';
    if (!isSoundLot(quantity, quality)) return refuse(this, UNSOUND_LOT);
    const material = this.materialManager.getMaterialData(materialId);
    if (!material) return refuse(this, `MaterialID ${materialId} が見つかりません`);
    if (!this.isMaterialMarketPurchasable(materialId)) return refuse(this, 'この素材は市場で購入できません');
    // Buying on the spot leaves out the order markup and costs at least 1, unlike an order.
    const cost = Math.max(1, truncInt(marketPrice(this, material, quantity, quality)));
    return payForMaterial(this, materialId, quantity, quality, cost);
  },

  buyMaterialFromAdventurer(
    this: CraftingFacade,
    materialId: MaterialId,
    quantity: number,
    quality: number,
    ratio = 0.7,
  ): boolean {
    this.lastError = '';
    const isSoundRatio = Number.isFinite(ratio) && ratio > 0;
    // Checked before pricing, because NaN would pass the later comparisons with 0 and with the
    // gold at hand.
    if (!isSoundRatio || !isSoundLot(quantity, quality)) return refuse(this, UNSOUND_LOT);
    const cost = this.calculateBuyPrice(materialId, quantity, quality, ratio);
    // A negative cost can only be the mark for a missing material, as real prices start at 1.
    if (cost < 0) return refuse(this, `MaterialID ${materialId} が見つかりません`);
    return payForMaterial(this, materialId, quantity, quality, cost);
  },

  isMaterialMarketPurchasable(this: CraftingFacade, materialId: MaterialId): boolean {
    return (
      this.materialKnowledge.hasSource(materialId) &&
      this.isMaterialMarketPurchasableIgnoringSource(materialId)
    );
  },

  /** Whether the market could bring the material, once somebody has named a source of it. */
  isMaterialMarketPurchasableIgnoringSource(this: CraftingFacade, materialId: MaterialId): boolean {
    const material = this.materialManager.getMaterialData(materialId);
    if (!material) return false;
    // Goods that do not come from quests need no investment; the rarity limits below concern quest
    // finds alone.
    if (material.Source !== 'Quest') return true;
    const rank = rarityRank(material.Rarity);
    // A negative rank would slip under the upper limits below, so it has to be turned away first.
    if (rank < 0) return false;
    // An open supply line for the category overrides the investment limits, but never for
    // Legendary goods.
    if (this.supplyLines.has(material.Category) && material.Rarity !== 'Legendary') return true;
    return rank < rarityRank(this.marketInvestmentBalance.neverMarketRarity) && rank <= importedRank(this);
  },

  investInMarket(this: CraftingFacade): MarketInvestmentResult {
    this.lastError = '';
    // The next tier is the one numbered exactly one above the current level; a gap in the
    // numbering would end the investments there.
    const { next } = this.getMarketInvestmentInfo();
    if (!next || this.playerGold < next.costGold) {
      this.lastError = next
        ? `資金不足（${formatInt(next.costGold)}G 必要）`
        : '交易網はこれ以上広げられません';
      return { ok: false, level: this.marketInvestmentLevel, cost: 0, message: this.lastError };
    }
    this.playerGold -= next.costGold;
    // Must be set before the loop, since the purchasable test reads this level to find the newly
    // allowed rarities.
    this.marketInvestmentLevel = next.level;
    // Goes through all materials, not just the newly unlocked rarity, so ordinary market goods get
    // a trade source here as well.
    for (const { MaterialID: id } of this.materialManager.getAllMaterials()) {
      if (this.isMaterialMarketPurchasableIgnoringSource(id)) this.materialKnowledge.openSource(id, 'trade');
    }
    return {
      ok: true,
      level: next.level,
      cost: next.costGold,
      message: `${next.actionLabel}：${next.effect}`,
    };
  },

  getMarketInvestmentInfo(this: CraftingFacade): MarketInvestmentInfo {
    const { tiers, importMarkup } = this.marketInvestmentBalance;
    const level = this.marketInvestmentLevel;
    // The leading 0 keeps maxLevel at 0 when there are no tiers, where Math.max alone would give
    // -Infinity. A rank outside RARITY_ORDER reads as undefined and becomes null.
    return {
      level,
      maxLevel: Math.max(0, ...tiers.map((tier) => tier.level)),
      unlockedMaxRarity: RARITY_ORDER[importedRank(this)] ?? null,
      importMarkup,
      next: tiers.find((tier) => tier.level === level + 1) ?? null,
    };
  },
};

/**
 * The integer tests also turn away NaN, Infinity and fractions such as 1.5 units.
 */
function isSoundLot(quantity: number, quality: number): boolean {
  const isQuality = Number.isInteger(quality) && quality >= 1 && quality <= 100;
  return isQuality && Number.isSafeInteger(quantity) && quantity > 0;
}

/**
 * Typed as false, so a caller can record the reason and leave in one return.
 */
function refuse(workshop: CraftingFacade, reason: string): false {
  workshop.lastError = reason;
  return false;
}

/** Gold is taken only once the store has found room. */
function payForMaterial(
  workshop: CraftingFacade,
  materialId: MaterialId,
  quantity: number,
  quality: number,
  cost: number,
): boolean {
  // Nothing may fail after addMaterial succeeds, or the goods would be in the store unpaid. A
  // refusal by the store passes its own message on.
  if (workshop.playerGold < cost) return refuse(workshop, '資金不足');
  if (!workshop.materialManager.addMaterial(materialId, quantity, quality)) {
    return refuse(workshop, workshop.materialManager.getLastError());
  }
  workshop.playerGold -= cost;
  return true;
}

/**
 * Linear in quality: 0.706 at 1, exactly the base price at 50, and 1.3 at 100.
 */
function qualityFactor(quality: number): number {
  return 0.7 + (quality / 100) * 0.6;
}

function marketPrice(
  workshop: CraftingFacade,
  material: MaterialRecord,
  quantity: number,
  quality: number,
): number {
  // Quest finds carry the import markup. Quality is clamped, so a value outside 1 to 100 is priced
  // like the nearest end.
  const markup = material.Source === 'Quest' ? workshop.marketInvestmentBalance.importMarkup : 1;
  return material.BasePrice * markup * quantity * qualityFactor(clamp(quality, 1, 100));
}

function importedRank(workshop: CraftingFacade): number {
  return marketUnlockedRarityIndex(workshop.marketInvestmentLevel, workshop.marketInvestmentBalance);
}
