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

export const offeredBalances = {
  setFactionFavorBalance(this: CraftingFacade, changes: Partial<FactionFavorBalance>): void {
    this.factionFavor = mergeBalance(this.factionFavor, changes);
  },

  setFactionTiers(this: CraftingFacade, tiers: readonly Readonly<FactionTier>[]): void {
    this.factionTiers = tiers.map((tier) => ({ ...tier })).sort((a, b) => b.min - a.min);
  },

  getRivalryBalance(this: CraftingFacade): RivalryBalance {
    return copyBalance(this.rivalryBalance);
  },

  setRivalryBalance(this: CraftingFacade, changes: Partial<RivalryBalance>): void {
    this.rivalryBalance = mergeBalance(this.rivalryBalance, changes);
  },

  setForgeMaintenanceBalance(this: CraftingFacade, changes: Partial<ForgeMaintenanceBalance>): void {
    this.forgeMaintenanceBalance = mergeBalance(this.forgeMaintenanceBalance, changes);
    this.forgeCondition = Math.min(this.forgeCondition, this.forgeMaintenanceBalance.maxCondition);
  },

  setRecipeUnlockBalance(
    this: CraftingFacade,
    { rarityFameRequirement = {} }: { rarityFameRequirement?: Partial<Record<Rarity, number>> },
  ): void {
    const current = this.recipeUnlockBalance.rarityFameRequirement;
    this.recipeUnlockBalance = { rarityFameRequirement: { ...current, ...rarityFameRequirement } };
  },

  setLegendBalance(this: CraftingFacade, changes: Partial<LegendBalance>): void {
    this.legendBalance = mergeBalance(this.legendBalance, changes);
  },

  setReforgeBalance(this: CraftingFacade, changes: Partial<ReforgeBalance>): void {
    this.reforgeBalance = mergeBalance(this.reforgeBalance, changes);
  },

  getReforgeBalance(this: CraftingFacade): ReforgeBalance {
    return copyBalance(this.reforgeBalance);
  },

  setCraftXpBalance(this: CraftingFacade, changes: Partial<CraftXpBalance>): void {
    this.craftXpBalance = mergeBalance(this.craftXpBalance, changes);
  },

  setForgeTendBalance(this: CraftingFacade, changes: Partial<ForgeTendBalance>): void {
    this.forgeTendBalance = mergeBalance(this.forgeTendBalance, changes);
  },

  setForgeEffortBalance(this: CraftingFacade, changes: Partial<ForgeEffortBalance>): void {
    this.forgeEffortBalance = mergeBalance(this.forgeEffortBalance, changes);
  },

  setRarityVarianceBalance(this: CraftingFacade, changes: Partial<RarityVarianceBalance>): void {
    this.rarityVarianceBalance = mergeBalance(this.rarityVarianceBalance, changes);
  },

  getRarityVarianceBalance(this: CraftingFacade): RarityVarianceBalance {
    return copyBalance(this.rarityVarianceBalance);
  },

  setMasterForgeBalance(this: CraftingFacade, changes: Partial<MasterForgeBalance>): void {
    this.masterForgeBalance = mergeBalance(this.masterForgeBalance, changes);
    this.applyMasterForgeEffect();
  },

  setMerchantTierRequirements(
    this: CraftingFacade,
    requirements: readonly Readonly<MerchantTierRequirement>[],
  ): void {
    this.merchantTierRequirements = requirements;
  },

  getSupplyQueueBalance(this: CraftingFacade): SupplyQueueBalance {
    return copyBalance(this.supplyQueueBalance);
  },

  setSupplyQueueBalance(this: CraftingFacade, changes: Partial<SupplyQueueBalance>): void {
    this.supplyQueueBalance = mergeBalance(this.supplyQueueBalance, changes);
  },

  setMarketInvestmentBalance(this: CraftingFacade, changes: Partial<MarketInvestmentBalance>): void {
    const merged = mergeBalance<MarketInvestmentBalance>(this.marketInvestmentBalance, changes);
    this.marketInvestmentBalance = { ...merged, tiers: merged.tiers.map((tier) => ({ ...tier })) };
  },

  setMaterialOrderBalance(this: CraftingFacade, changes: Partial<MaterialOrderBalance>): void {
    const rarityDays = { ...this.materialOrderBalance.rarityDays, ...changes.rarityDays };
    this.materialOrderBalance = { ...this.materialOrderBalance, ...changes, rarityDays };
  },
};
