import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import type { FactionFavorBalance, FactionTier, RivalryBalance } from '../../rules/balance/factions.ts';
import type {
  CraftXpBalance,
  ForgeTendBalance,
  LegendBalance,
  RarityVarianceBalance,
  ReforgeBalance,
} from '../../rules/balance/forging.ts';
import type {
  MarketInvestmentBalance,
  MaterialOrderBalance,
  MerchantTierRequirement,
  SupplyQueueBalance,
} from '../../rules/balance/market.ts';
import type {
  ForgeEffortBalance,
  ForgeMaintenanceBalance,
  MasterForgeBalance,
} from '../../rules/balance/workshop.ts';
import type { Rarity } from '../../rules/database/records.ts';
import type { CraftingFacade } from '../crafting-facade.ts';

function setFactionFavorBalance(this: CraftingFacade, changes: Partial<FactionFavorBalance>): void {
  this.factionFavor = mergeBalance(this.factionFavor, changes);
}

function setFactionTiers(this: CraftingFacade, tiers: readonly Readonly<FactionTier>[]): void {
  this.factionTiers = tiers.map((tier) => ({ ...tier })).sort((a, b) => b.min - a.min);
}

function getRivalryBalance(this: CraftingFacade): RivalryBalance {
  return copyBalance(this.rivalryBalance);
}

function setRivalryBalance(this: CraftingFacade, changes: Partial<RivalryBalance>): void {
  this.rivalryBalance = mergeBalance(this.rivalryBalance, changes);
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

function setMasterForgeBalance(this: CraftingFacade, changes: Partial<MasterForgeBalance>): void {
  this.masterForgeBalance = mergeBalance(this.masterForgeBalance, changes);
  this.applyMasterForgeEffect();
}

function setMerchantTierRequirements(
  this: CraftingFacade,
  requirements: readonly Readonly<MerchantTierRequirement>[],
): void {
  this.merchantTierRequirements = requirements;
}

function getSupplyQueueBalance(this: CraftingFacade): SupplyQueueBalance {
  return copyBalance(this.supplyQueueBalance);
}

function setSupplyQueueBalance(this: CraftingFacade, changes: Partial<SupplyQueueBalance>): void {
  this.supplyQueueBalance = mergeBalance(this.supplyQueueBalance, changes);
}

function setMarketInvestmentBalance(this: CraftingFacade, changes: Partial<MarketInvestmentBalance>): void {
  const merged = mergeBalance<MarketInvestmentBalance>(this.marketInvestmentBalance, changes);
  this.marketInvestmentBalance = { ...merged, tiers: merged.tiers.map((tier) => ({ ...tier })) };
}

function setMaterialOrderBalance(this: CraftingFacade, changes: Partial<MaterialOrderBalance>): void {
  const rarityDays = { ...this.materialOrderBalance.rarityDays, ...changes.rarityDays };
  this.materialOrderBalance = { ...this.materialOrderBalance, ...changes, rarityDays };
}

export const offeredBalances = {
  setFactionFavorBalance,
  setFactionTiers,
  getRivalryBalance,
  setRivalryBalance,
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
  setMasterForgeBalance,
  setMerchantTierRequirements,
  getSupplyQueueBalance,
  setSupplyQueueBalance,
  setMarketInvestmentBalance,
  setMaterialOrderBalance,
};
