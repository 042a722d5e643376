import type { Rarity } from '../database/records.ts';
import { freezeTable } from './balance-table.ts';
import { rarityRank } from './forging.ts';

/** Lead time (in turns) and price of market orders. */
export interface MaterialOrderBalance {
  baseDays: number;
  /** Rarities not listed take 1. */
  rarityDays: Readonly<Record<string, number>>;
  /** Each so many units take another turn; 0 for none. */
  unitsPerExtraDay: number;
  maxDays: number;
  /** Share added to the price; buying at once is free of it. */
  priceMarkup: number;
}

export const DEFAULT_MATERIAL_ORDER_BALANCE = freezeTable<MaterialOrderBalance>({
  baseDays: 1,
  rarityDays: { Common: 1, Rare: 2, Epic: 3, Legendary: 5 },
  unitsPerExtraDay: 10,
  maxDays: 12,
  priceMarkup: 0,
});

export interface MarketInvestmentTier {
  level: number;
  costGold: number;
  /** Materials that only quests brought can be bought up to this rarity. */
  unlockRarity: string;
  actionLabel: string;
  effect: string;
}

export interface MarketInvestmentBalance {
  tiers: readonly Readonly<MarketInvestmentTier>[];
  /** Price factor of materials that only quests brought. */
  importMarkup: number;
  /** From this rarity up no investment brings them. */
  neverMarketRarity: Rarity;
}

export const DEFAULT_MARKET_INVESTMENT_BALANCE = freezeTable<MarketInvestmentBalance>({
  tiers: [
    {
      level: 1,
      costGold: 40000,
      unlockRarity: 'Rare',
      actionLabel: '交易網を広げる',
      effect: 'Rare 素材を市場で取り寄せられるようになる（希少ゆえ割高な輸入品）',
    },
  ],
  importMarkup: 2.5,
  neverMarketRarity: 'Epic',
});

/** The pace at which queued supplies arrive. */
export interface SupplyQueueBalance {
  turnsPerArrival: number;
  /** Each so many known materials add a turn to the interval; 0 for none. */
  knownPerExtraTurn: number;
  maxTurnsPerArrival: number;
  /** However many intervals have passed. */
  maxArrivalsPerTurn: number;
}

export const DEFAULT_SUPPLY_QUEUE_BALANCE = freezeTable<SupplyQueueBalance>({
  turnsPerArrival: 2,
  knownPerExtraTurn: 8,
  maxTurnsPerArrival: 6,
  maxArrivalsPerTurn: 1,
});

/** What the travelling merchant asks before bringing goods of a rarity rank. */
export interface MerchantTierRequirement {
  rank: number;
  fame: number;
  sales: number;
  /** Fame and sales are both needed; else either will do. */
  both?: boolean;
  hint: string;
}

export const DEFAULT_MERCHANT_TIER_REQUIREMENTS: readonly Readonly<MerchantTierRequirement>[] = freezeTable([
  { rank: 0, fame: 0, sales: 0, hint: '' },
  {
    rank: 1,
    fame: 20,
    sales: 5,
    hint: '名が売れるか、取引を重ねれば、もう一段良い荷を回してもらえる（名声20 または 取引5件）',
  },
  {
    rank: 2,
    fame: 70,
    sales: 25,
    both: true,
    hint: '希少な荷は、名の通った工房にしか回らない（名声70 かつ 取引25件）',
  },
]);

/** Rank up to which an investment opens the materials that only quests brought; -1 for none. */
export function marketUnlockedRarityIndex(
  investmentLevel: number,
  investment: Readonly<MarketInvestmentBalance> = DEFAULT_MARKET_INVESTMENT_BALANCE,
): number {
  const reached = investment.tiers.filter((tier) => tier.level <= investmentLevel);
  return Math.max(-1, ...reached.map((tier) => rarityRank(tier.unlockRarity)));
}

/** Turns between two supply arrivals. */
export function turnsPerSupplyArrival(
  knownMaterials: number,
  supply: Readonly<SupplyQueueBalance> = DEFAULT_SUPPLY_QUEUE_BALANCE,
): number {
  const extra =
    supply.knownPerExtraTurn <= 0 ? 0 : Math.floor(Math.max(0, knownMaterials) / supply.knownPerExtraTurn);
  return Math.max(1, Math.min(supply.maxTurnsPerArrival, supply.turnsPerArrival + extra));
}

/** The highest rarity rank that the merchant brings. A higher row can be met without a lower one. */
export function merchantRankFor(
  fame: number,
  sales: number,
  requirements: readonly Readonly<MerchantTierRequirement>[] = DEFAULT_MERCHANT_TIER_REQUIREMENTS,
): number {
  const met = requirements.filter((row) => row.rank !== 0 && meetsRequirement(row, fame, sales));
  return Math.max(0, ...met.map((row) => row.rank));
}

function meetsRequirement(row: Readonly<MerchantTierRequirement>, fame: number, sales: number): boolean {
  if (row.both) return fame >= row.fame && sales >= row.sales;
  return (row.fame > 0 && fame >= row.fame) || (row.sales > 0 && sales >= row.sales);
}

/** What leads to the next rank, as long as the promised one is not reached. */
export function merchantRankHint(
  promisedRank: number,
  fame: number,
  sales: number,
  requirements: readonly Readonly<MerchantTierRequirement>[] = DEFAULT_MERCHANT_TIER_REQUIREMENTS,
): string {
  const reached = merchantRankFor(fame, sales, requirements);
  if (promisedRank <= reached) return '';
  return requirements.find((row) => row.rank === reached + 1)?.hint ?? '';
}

/** Gold for surplus material that the shop sells; it may be 0. */
export function materialSalePrice(basePrice: number, quality: number, quantity: number): number {
  return Math.floor(basePrice * quantity * 0.65 * (0.7 + (quality / 100) * 0.6));
}
