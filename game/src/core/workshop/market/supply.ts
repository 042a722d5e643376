/*
 * Feeds materials to the workshop over time through one queue, pendingSupply. Merchant tiers,
 * supply lines and materials found by other means all add to it through enqueueSupply, and
 * tickSupplyArrivals takes entries out at a pace set by how much is known. A merchant rank is
 * first promised and then opened once fame and sales have earned it. Queued goods have no source
 * yet; that opens on arrival.
 */
import { RARITY_ORDER, rarityRank } from '../../rules/balance/forging.ts';
import { merchantRankFor, merchantRankHint, turnsPerSupplyArrival } from '../../rules/balance/market.ts';
import type { MaterialRecord } from '../../rules/database/records.ts';
import type { MaterialId, Turn } from '../../rules/ids.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { SupplyArrival } from '../records.ts';

const TRAVELLING_MERCHANT = '行商人';
/**
 * Ranks are positions in RARITY_ORDER, so this caps both promised and opened ranks.
 */
const HIGHEST_RANK = RARITY_ORDER.length - 1;

export const supplyOperations = {
  /** A material that came to light some other way is one that the merchant can now bring regularly. */
  applyMerchantSource(this: CraftingFacade, materialId: MaterialId): void {
    const material = this.materialManager.getMaterialData(materialId);
    // Being known is required: a material nobody has met is left to openMerchantTier.
    if (!material || !this.materialKnowledge.isKnown(materialId)) return;
    if (isWithinMerchantRange(this, material)) enqueueSupply(this, [materialId], TRAVELLING_MERCHANT);
  },

  /** The merchant has offered goods up to this rank. The shop must still grow into them. */
  promiseMerchantTier(this: CraftingFacade, rank: number): number {
    // A promise never goes down, so a later and lower offer changes nothing. The value returned is
    // the opened rank, not the promised one.
    this.merchantPromisedRank = Math.max(this.merchantPromisedRank, Math.min(rank, HIGHEST_RANK));
    return this.merchantRarityRank;
  },

  /** Returns how many materials are now on their way. */
  openMerchantTier(this: CraftingFacade, rank: number, via = TRAVELLING_MERCHANT): number {
    const opened = Math.min(rank, HIGHEST_RANK);
    // Opening the same or a lower rank again is harmless and queues nothing.
    if (opened <= this.merchantRarityRank) return 0;
    // Must be raised before the filter below, because isWithinMerchantRange compares against this
    // field. Goods of lower ranks pass as well, and enqueueSupply drops those already handled.
    this.merchantRarityRank = opened;
    const goods = this.materialManager
      .getAllMaterials()
      .filter((material) => isWithinMerchantRange(this, material));
    return enqueueSupply(this, idsOf(goods), via);
  },

  /** Null on a turn that opens nothing. */
  tickMerchantTier(
    this: CraftingFacade,
    fame: number,
    sales: number,
    via = TRAVELLING_MERCHANT,
  ): { rank: number; queued: number } | null {
    // A negative rank means that nothing has been promised yet.
    if (this.merchantPromisedRank < 0) return null;
    const earned = merchantRankFor(fame, sales, this.merchantTierRequirements);
    // The lower of promise and merit decides: promised 3 but earned 1 opens rank 1. Several ranks
    // can open in one step.
    const target = Math.min(this.merchantPromisedRank, earned);
    if (target <= this.merchantRarityRank) return null;
    const queued = this.openMerchantTier(target, via);
    return { rank: this.merchantRarityRank, queued };
  },

  getMerchantTierHint(this: CraftingFacade, fame: number, sales: number): string {
    // Once the opened rank has caught up with the promise there is nothing left to hint at.
    if (this.merchantPromisedRank <= this.merchantRarityRank) return '';
    return merchantRankHint(this.merchantPromisedRank, fame, sales, this.merchantTierRequirements);
  },

  getMerchantRarityRank(this: CraftingFacade): number {
    return this.merchantRarityRank;
  },

  getMerchantRarityLabel(this: CraftingFacade): string | null {
    // A rank outside the list, such as one below 0, finds no label and gives null.
    return RARITY_ORDER[this.merchantRarityRank] ?? null;
  },

  getMerchantPromisedRank(this: CraftingFacade): number {
    return this.merchantPromisedRank;
  },

  /** Opens a whole category, also what the market does not carry. Returns how many materials are on their way. */
  openSupplyLine(this: CraftingFacade, category: string, via = 'その筋'): number {
    if (!category || this.supplyLines.has(category)) return 0;
    // Recorded before queueing and never undone here. The market's purchasable test reads the same
    // set, so the category also becomes importable without investment.
    this.supplyLines.add(category);
    const goods = this.materialManager
      .getMaterialsByCategory(category)
      .filter((material) => material.Rarity !== 'Legendary');
    return enqueueSupply(this, idsOf(goods), via);
  },

  /** One morning of the queue: however long the wait was, goods arrive a few at a time. */
  tickSupplyArrivals(this: CraftingFacade, turn: Turn): SupplyArrival[] {
    // Some may have come another way since, as after an investment in the market.
    this.pendingSupply = this.pendingSupply.filter(
      ({ materialId }) => !this.materialKnowledge.hasSource(materialId),
    );
    if (this.pendingSupply.length === 0) {
      // An empty queue keeps moving the clock forward, so goods queued later wait a full interval
      // instead of arriving at once for the idle time.
      this.lastSupplyArrivalDay = turn;
      return [];
    }
    const interval = turnsPerSupplyArrival(this.materialKnowledge.knownIds().length, this.supplyQueueBalance);
    // With the last arrival on turn 100 and an interval of 4, turn 103 gives 0 and turn 104 gives
    // 1.
    const due = Math.floor((turn - this.lastSupplyArrivalDay) / interval);
    // The cap is at least 1, or a balance of 0 would block the queue for good. Arrivals beyond it
    // are not carried over, since the clock restarts below.
    const expected = Math.min(due, Math.max(1, this.supplyQueueBalance.maxArrivalsPerTurn));
    const arrivals: SupplyArrival[] = [];
    while (arrivals.length < expected && this.pendingSupply.length > 0) {
      const { materialId, source, via } = this.pendingSupply.shift()!;
      const material = this.materialManager.getMaterialData(materialId);
      // An id without a record leaves the queue but does not use up one of the arrivals due.
      if (!material) continue;
      // Read before openSource, so it tells how things stood until this arrival.
      const wasUnknown = !this.materialKnowledge.isKnown(materialId);
      this.materialKnowledge.openSource(materialId, source);
      arrivals.push({
        materialId,
        materialName: material.MaterialName,
        rarity: material.Rarity,
        via,
        wasUnknown,
        remaining: this.pendingSupply.filter((entry) => entry.via === via).length,
      });
    }
    // The clock stays put when nothing came, so that waiting turns add up to a full interval.
    if (arrivals.length > 0) this.lastSupplyArrivalDay = turn;
    return arrivals;
  },
};

/**
 * Quest goods are never the merchant's, whatever their rank; they come through a supply line or an
 * investment.
 */
function isWithinMerchantRange(workshop: CraftingFacade, material: MaterialRecord): boolean {
  return material.Source !== 'Quest' && rarityRank(material.Rarity) <= workshop.merchantRarityRank;
}

function enqueueSupply(workshop: CraftingFacade, materialIds: readonly MaterialId[], via: string): number {
  // A material already in the queue keeps its place and the supplier named first. The set is built
  // once, so the ids passed in one call should be distinct.
  const queued = new Set(workshop.pendingSupply.map((entry) => entry.materialId));
  const fresh = materialIds.filter((id) => !queued.has(id) && !workshop.materialKnowledge.hasSource(id));
  for (const materialId of fresh) workshop.pendingSupply.push({ materialId, source: 'trade', via });
  // Counts what was really added, which is the number that callers report as being on its way.
  return fresh.length;
}

function idsOf(materials: readonly MaterialRecord[]): MaterialId[] {
  return materials.map((material) => material.MaterialID);
}
