import type { Rarity, SwordCategory } from '../database/records.ts';
import { clamp } from '../numbers.ts';
import { freezeTable } from './balance-table.ts';

/** A rarity's place in this list is its rank. */
export const RARITY_ORDER: readonly Rarity[] = ['Common', 'Rare', 'Epic', 'Legendary'];

/** The rank of a rarity, 0 to 3; -1 for a name that has none. */
export function rarityRank(rarity: string): number {
  return RARITY_ORDER.indexOf(rarity as Rarity);
}

/** Compares materials; unlike the ranks it knows "Uncommon". */
export const RARITY_TIER: Readonly<Record<string, number>> = {
  Common: 0,
  Uncommon: 1,
  Rare: 2,
  Epic: 3,
  Legendary: 4,
};

/** Beyond 100 only the master forge and reforging lead. */
export const MAX_CRAFT_QUALITY = 200;

/** What a turn of work adds to the tend bonus of a forge job. */
export interface ForgeTendBalance {
  /** Steady work adds this and crafting skill / `steadySkillDivisor`. */
  steadyBase: number;
  steadySkillDivisor: number;
  /** All-out work that goes well adds this and crafting skill / `hardSkillDivisor`. */
  hardBase: number;
  hardSkillDivisor: number;
  hardMishapBasePercent: number;
  /** Percentage points for each point of crafting skill. */
  hardMishapSkillRelief: number;
  hardMishapPenalty: number;
  maxTendBonus: number;
  minTendBonus: number;
}

export const DEFAULT_FORGE_TEND_BALANCE = freezeTable<ForgeTendBalance>({
  steadyBase: 1,
  steadySkillDivisor: 45,
  hardBase: 2,
  hardSkillDivisor: 22,
  hardMishapBasePercent: 32,
  hardMishapSkillRelief: 0.18,
  hardMishapPenalty: 3,
  maxTendBonus: 22,
  minTendBonus: -12,
});

export interface CraftXpBalance {
  baseGain: number;
  difficultyBonus: number;
  /** Lost for each point of skill above what the recipe asks. */
  overlevelFalloff: number;
  minGain: number;
  /** Leaving skill level s costs this and s times `xpPerLevelFactor`. */
  xpPerLevelBase: number;
  xpPerLevelFactor: number;
  maxSkill: number;
}

export const DEFAULT_CRAFT_XP_BALANCE = freezeTable<CraftXpBalance>({
  baseGain: 8,
  difficultyBonus: 2,
  overlevelFalloff: 0.15,
  minGain: 1.5,
  xpPerLevelBase: 8,
  xpPerLevelFactor: 1,
  maxSkill: 100,
});

/** For rules that reveal recipes to a famous smith. There is none so far: recipes are learned by forging them. */
export interface RecipeUnlockBalance {
  /** Level of fame. */
  rarityFameRequirement: Readonly<Record<Rarity, number>>;
}

export const DEFAULT_RECIPE_UNLOCK_BALANCE = freezeTable<RecipeUnlockBalance>({
  rarityFameRequirement: { Common: 0, Rare: 0, Epic: 1, Legendary: 3 },
});

/** A finished blade may rise or fall by one rarity. Chances are percents. */
export interface RarityVarianceBalance {
  upgradeQualityThreshold: number;
  downgradeQualityThreshold: number;
  /** At the threshold; the two scales add to it for each point of quality above it and of skill. */
  baseUpgradeChance: number;
  upgradeQualityScale: number;
  upgradeSkillScale: number;
  /** At the threshold; the scale adds to it for each point of quality below it. */
  baseDowngradeChance: number;
  downgradeQualityScale: number;
  maxChance: number;
}

export const DEFAULT_RARITY_VARIANCE_BALANCE = freezeTable<RarityVarianceBalance>({
  upgradeQualityThreshold: 82,
  downgradeQualityThreshold: 30,
  baseUpgradeChance: 6,
  upgradeQualityScale: 1.2,
  upgradeSkillScale: 0.15,
  baseDowngradeChance: 8,
  downgradeQualityScale: 1,
  maxChance: 50,
});

/** Chance in percent that a new blade carries a unique skill. */
export interface UniqueSkillBalance {
  /** Below Epic a blade needs this quality ... */
  eligibleQuality: number;
  /** ... or a smith of this skill ... */
  masterSkill: number;
  /** ... and at least this quality. */
  masterEligibleQuality: number;
  chanceLegendary: number;
  chanceEpic: number;
  /** For all blades below Epic. */
  chanceHighQuality: number;
  /** Each `qualityDivisor` points above or below it move the chance by one. */
  qualityPivot: number;
  qualityDivisor: number;
  /** So many points of the smith's skill add one. */
  skillDivisor: number;
}

export const DEFAULT_UNIQUE_SKILL_BALANCE = freezeTable<UniqueSkillBalance>({
  eligibleQuality: 81,
  masterSkill: 70,
  masterEligibleQuality: 61,
  chanceLegendary: 65,
  chanceEpic: 35,
  chanceHighQuality: 15,
  qualityPivot: 80,
  qualityDivisor: 2,
  skillDivisor: 4,
});

/** What the highest quality adds to the price of a rare blade. */
export interface RarityPricePremiumBalance {
  /** Factor at quality 100; rarities not listed have none. */
  premiumByRarity: Readonly<Record<string, number>>;
  qualityThreshold: number;
  curveExponent: number;
}

export const DEFAULT_RARITY_PRICE_PREMIUM_BALANCE = freezeTable<RarityPricePremiumBalance>({
  premiumByRarity: { Common: 1, Rare: 1, Epic: 1, Legendary: 1.3 },
  qualityThreshold: 85,
  curveExponent: 2,
});

export interface ReforgeBalance {
  /** Share of the appraised value. */
  costRatio: number;
  minCost: number;
  /** Share of the catalyst's value that is added to the cost. */
  catalystCostRatio: number;
  /** Plus crafting skill / `qualityGainSkillDivisor`. */
  qualityGainBase: number;
  qualityGainSkillDivisor: number;
  maxQuality: number;
  mishapBasePercent: number;
  /** Percentage points for each 10 points of crafting skill. */
  mishapSkillRelief: number;
  mishapQualityPenalty: number;
}

export const DEFAULT_REFORGE_BALANCE = freezeTable<ReforgeBalance>({
  costRatio: 0.9,
  minCost: 3000,
  catalystCostRatio: 0.15,
  qualityGainBase: 6,
  qualityGainSkillDivisor: 8,
  maxQuality: 200,
  mishapBasePercent: 18,
  mishapSkillRelief: 1.5,
  mishapQualityPenalty: 5,
});

/** A sword becomes legendary by its heirs and its quality, or by the deeds of heroes. */
export interface LegendBalance {
  minInheritance: number;
  minQuality: number;
  minHeroDeeds: number;
  legendTitle: string;
}

export const DEFAULT_LEGEND_BALANCE = freezeTable<LegendBalance>({
  minInheritance: 2,
  minQuality: 90,
  minHeroDeeds: 2,
  legendTitle: '伝説の魔剣',
});

/** A sword's power: quality, rarity, base price, material and skills. */
export interface SwordPowerBalance {
  rarityPower: Readonly<Record<string, number>>;
  /** Each tenfold growth of 1 + price / this adds `baseValueLogScale`. */
  baseValueReference: number;
  baseValueLogScale: number;
  maxBaseValuePower: number;
  /** Above it each `materialGradePerPower` points of grade add one. */
  materialGradeBaseline: number;
  materialGradePerPower: number;
  maxMaterialPower: number;
  maxSkillPower: number;
}

export const SWORD_POWER_BALANCE = freezeTable<SwordPowerBalance>({
  rarityPower: { Common: 0, Uncommon: 6, Rare: 10, Epic: 18, Legendary: 26 },
  baseValueReference: 1000,
  baseValueLogScale: 10,
  maxBaseValuePower: 30,
  materialGradeBaseline: 30,
  materialGradePerPower: 5,
  maxMaterialPower: 14,
  maxSkillPower: 40,
});

/** How a free combination of materials becomes the design of a sword. */
export interface VariationBalance {
  /** The materials' price is multiplied by this at quality 0 ... */
  minValueFactor: number;
  /** ... and by this at quality 100. */
  maxValueFactor: number;
  skillReqByRarity: Readonly<Record<string, number>>;
  /** Searched in this order. */
  rarityScoreThresholds: readonly { readonly min: number; readonly rarity: Rarity }[];
  /** The largest weight among the materials, plus the quality, is the rarity score. */
  rarityScoreWeight: Readonly<Record<string, number>>;
}

export const DEFAULT_VARIATION_BALANCE = freezeTable<VariationBalance>({
  minValueFactor: 0.8,
  maxValueFactor: 2.4,
  skillReqByRarity: { Common: 1, Rare: 10, Epic: 30, Legendary: 55 },
  rarityScoreThresholds: [
    { min: 150, rarity: 'Legendary' },
    { min: 95, rarity: 'Epic' },
    { min: 55, rarity: 'Rare' },
    { min: 0, rarity: 'Common' },
  ],
  rarityScoreWeight: { Common: 10, Rare: 35, Epic: 60, Legendary: 90 },
});

/** By the units of material in a free combination; more units read the last entry. */
export const CATEGORY_BY_UNIT_COUNT: readonly SwordCategory[] = [
  '短剣',
  '短剣',
  '短剣',
  '片手剣',
  '両手剣',
  '大剣',
];

export interface CombinationAppearance {
  appearanceKey: string;
  /** For designs that no generic sword name fits. */
  name: string;
}

/** By the category of the leading material. */
export const DEFAULT_APPEARANCE_BY_CATEGORY: Readonly<Record<string, Readonly<CombinationAppearance>>> =
  freezeTable({
    金属: { appearanceKey: 'steel', name: '無銘の刃' },
    魔石: { appearanceKey: 'arcane', name: '魔石の剣' },
    宝石: { appearanceKey: 'jewel', name: '宝飾の剣' },
    木材: { appearanceKey: 'wood', name: '木芯の剣' },
    竜素材: { appearanceKey: 'dragon', name: '竜骨の剣' },
    魔物素材: { appearanceKey: 'demon', name: '魔物の刃' },
  });

export const FALLBACK_APPEARANCE = freezeTable<CombinationAppearance>({
  appearanceKey: 'steel',
  name: '無銘の刃',
});

/** The sprite family of a sword of this element. */
export const APPEARANCE_KEY_BY_ELEMENT: Readonly<Record<string, string>> = freezeTable({
  炎: 'flame',
  氷: 'ice',
  雷: 'thunder',
  風: 'wind',
  土: 'earth',
  水: 'water',
  聖: 'holy',
  闇: 'dark',
  毒: 'poison',
  時: 'time',
  虚空: 'void',
  星辰: 'stellar',
  竜: 'dragon',
  混沌: 'chaos',
  血: 'blood',
  鋼: 'steel',
});

/** Factor on the appraised value, 1 or more. */
export function rarityPricePremium(
  rarity: string,
  quality: number,
  balance: Readonly<RarityPricePremiumBalance> = DEFAULT_RARITY_PRICE_PREMIUM_BALANCE,
): number {
  const premium = balance.premiumByRarity[rarity] ?? 1;
  const cappedQuality = clamp(quality, 0, 100);
  if (premium <= 1 || cappedQuality <= balance.qualityThreshold) return 1;
  const share = clamp((cappedQuality - balance.qualityThreshold) / (100 - balance.qualityThreshold), 0, 1);
  return 1 + (premium - 1) * share ** balance.curveExponent;
}

/** The rarity so many steps up or down, as far as the order goes. A rarity without a rank stays. */
export function shiftRarity(rarity: string, steps: number): string {
  const rank = rarityRank(rarity);
  return rank < 0 ? rarity : RARITY_ORDER[clamp(rank + steps, 0, RARITY_ORDER.length - 1)]!;
}

/** Percent. */
export function rarityUpgradeChance(
  quality: number,
  craftingSkill: number,
  balance: Readonly<RarityVarianceBalance> = DEFAULT_RARITY_VARIANCE_BALANCE,
): number {
  const above = quality - balance.upgradeQualityThreshold;
  if (above < 0) return 0;
  const chance =
    balance.baseUpgradeChance +
    above * balance.upgradeQualityScale +
    craftingSkill * balance.upgradeSkillScale;
  return clamp(Math.round(chance), 0, balance.maxChance);
}

/** Percent. */
export function rarityDowngradeChance(
  quality: number,
  balance: Readonly<RarityVarianceBalance> = DEFAULT_RARITY_VARIANCE_BALANCE,
): number {
  const below = balance.downgradeQualityThreshold - quality;
  if (below < 0) return 0;
  const chance = balance.baseDowngradeChance + below * balance.downgradeQualityScale;
  return clamp(Math.round(chance), 0, balance.maxChance);
}

/** Factor from the price of the materials to the base price of the design. */
export function combinationValueFactor(
  quality: number,
  balance: Readonly<VariationBalance> = DEFAULT_VARIATION_BALANCE,
): number {
  const share = clamp(quality, 0, 100) / 100;
  return balance.minValueFactor + (balance.maxValueFactor - balance.minValueFactor) * share * share;
}

export function categoryForUnitCount(units: number): SwordCategory {
  return CATEGORY_BY_UNIT_COUNT[clamp(Math.floor(units), 0, CATEGORY_BY_UNIT_COUNT.length - 1)]!;
}
