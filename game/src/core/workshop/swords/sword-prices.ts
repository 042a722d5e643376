import type { SwordId } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';

export interface MaterialCostLine {
  materialName: string;
  quantity: number;
  unitPrice: number;
  subtotal: number;
}

export interface SwordPriceInfo {
  /** -1 when the sword or its recipe is unknown. */
  materialCost: number;
  defaultPrice: number;
  /** 0: none. */
  customPrice: number;
  currentPrice: number;
  hasCustomPrice: boolean;
}

export const swordPriceOperations = {
  /** What the recipe's materials are worth; -1 for a missing sword and for free combinations. */
  calculateMaterialCost(this: CraftingFacade, swordId: SwordId): number {
    const recipe = recipeOf(this, swordId);
    if (!recipe) return -1;
    let cost = 0;
    for (const { MaterialID, Quantity } of recipe.Materials) {
      cost += (this.materialManager.getMaterialData(MaterialID)?.BasePrice ?? 0) * Quantity;
    }
    return cost;
  },

  /** What was spent on the blade, or what its recipe says when that was not written down. */
  getSwordMaterialCost(this: CraftingFacade, swordId: SwordId): number | null {
    const spent = this.craftingSystem.getSword(swordId)?.MaterialCost;
    if (spent) return spent;
    const cost = this.calculateMaterialCost(swordId);
    return cost < 0 ? null : cost;
  },

  getMaterialCostBreakdown(this: CraftingFacade, swordId: SwordId): MaterialCostLine[] {
    const materials = recipeOf(this, swordId)?.Materials ?? [];
    return materials.map(({ MaterialID, Quantity: quantity }) => {
      const unitPrice = this.materialManager.getMaterialData(MaterialID)?.BasePrice ?? 0;
      const materialName = this.materialManager.getMaterialName(MaterialID);
      return { materialName, quantity, unitPrice, subtotal: unitPrice * quantity };
    });
  },

  /** 0 takes the smith's own price away. */
  setCustomPrice(this: CraftingFacade, swordId: SwordId, price: number): boolean {
    if (!this.craftingSystem.getSword(swordId) || !Number.isFinite(price) || price < 0) return false;
    if (price === 0) this.customPrices.delete(swordId);
    else this.customPrices.set(swordId, price);
    return true;
  },

  /** The price on the tag; -1 for a missing sword. */
  getCurrentPrice(this: CraftingFacade, swordId: SwordId): number {
    const sword = this.craftingSystem.getSword(swordId);
    return sword ? (this.customPrices.get(swordId) ?? sword.FinalPrice) : -1;
  },

  getPriceInfo(this: CraftingFacade, swordId: SwordId): SwordPriceInfo {
    const sword = this.craftingSystem.getSword(swordId);
    return {
      materialCost: this.calculateMaterialCost(swordId),
      defaultPrice: sword?.FinalPrice ?? -1,
      customPrice: this.customPrices.get(swordId) ?? 0,
      currentPrice: this.getCurrentPrice(swordId),
      hasCustomPrice: this.customPrices.has(swordId),
    };
  },

  setForSale(this: CraftingFacade, swordId: SwordId, forSale: boolean): boolean {
    const sword = this.craftingSystem.getSword(swordId);
    if (!sword || sword.Status === 'Sold') return false;
    this.forSaleStatus.set(swordId, forSale);
    return true;
  },

  /** Every sword is, until the smith decides otherwise. */
  isForSale(this: CraftingFacade, swordId: SwordId): boolean {
    return this.forSaleStatus.get(swordId) ?? true;
  },

  getSaleableItems(this: CraftingFacade): SwordId[] {
    return stockIds(this).filter((swordId) => this.isForSale(swordId));
  },

  getCollectibleItems(this: CraftingFacade): SwordId[] {
    return stockIds(this).filter((swordId) => !this.isForSale(swordId));
  },

  /** The smith's price and wish for a sword end when it changes hands. */
  dropSalesData(this: CraftingFacade, swordId: SwordId): void {
    this.customPrices.delete(swordId);
    this.forSaleStatus.delete(swordId);
  },
};

function stockIds(workshop: CraftingFacade): SwordId[] {
  return workshop.craftingSystem.getSwordsInStock().map((sword) => sword.SwordID);
}

function recipeOf(workshop: CraftingFacade, swordId: SwordId) {
  const sword = workshop.craftingSystem.getSword(swordId);
  return sword && workshop.recipeManager.getRecipe(sword.RecipeID);
}
