import type { Rarity } from '../database/records.ts';
import { freezeTable } from './balance-table.ts';

/** Swords that adventurers ask for. */
export interface RequestBalance {
  /** At each opening of the shop. */
  generateChancePercent: number;
  /** Until the board facility sets the limit. */
  maxActiveRequests: number;
  expireDays: number;
  /** Of an adventurer whom the shop has no record of. */
  baseAffinity: number;
  fulfillAffinityGain: number;
  /** For an invited visit that passes without the sword. */
  disappointAffinityPenalty: number;
  expireAffinityPenalty: number;
  fulfillReputationGain: number;
  disappointReputationPenalty: number;
}

export const DEFAULT_REQUEST_BALANCE = freezeTable<RequestBalance>({
  generateChancePercent: 35,
  maxActiveRequests: 4,
  expireDays: 18,
  baseAffinity: 50,
  fulfillAffinityGain: 12,
  disappointAffinityPenalty: 15,
  expireAffinityPenalty: 4,
  fulfillReputationGain: 5,
  disappointReputationPenalty: 2,
});

/** Terms of the adventurers' guild board for a shop of this standing with the guild. */
export interface GuildBoardTier {
  minStanding: number;
  maxPostings: number;
  /** Each turn, for each posting. */
  claimChancePercent: number;
  /** The guild's fee as a share of the reward. */
  brokerageRate: number;
  /** A delivered posting stays up for the next claimant. */
  standing: boolean;
  label: string;
}

/** Searched in this order. */
export const GUILD_BOARD_TIERS: readonly Readonly<GuildBoardTier>[] = freezeTable([
  {
    minStanding: 60,
    maxPostings: 4,
    claimChancePercent: 32,
    brokerageRate: 0.06,
    standing: true,
    label: '常設',
  },
  {
    minStanding: 25,
    maxPostings: 3,
    claimChancePercent: 22,
    brokerageRate: 0.1,
    standing: false,
    label: '優先',
  },
  {
    minStanding: 10,
    maxPostings: 2,
    claimChancePercent: 14,
    brokerageRate: 0.15,
    standing: false,
    label: '常連',
  },
  {
    minStanding: 1,
    maxPostings: 1,
    claimChancePercent: 8,
    brokerageRate: 0.2,
    standing: false,
    label: '一見',
  },
]);

export interface GuildBoardBalance {
  minBrokerage: number;
  /** Turns since the last activity of a posting. */
  minDaysBeforeClaim: number;
  /** So many percent above the fair reward add one percent to the chance of a claim. */
  generosityPerPercent: number;
  maxGenerosityBonus: number;
}

export const DEFAULT_GUILD_BOARD_BALANCE = freezeTable<GuildBoardBalance>({
  minBrokerage: 200,
  minDaysBeforeClaim: 2,
  generosityPerPercent: 8,
  maxGenerosityBonus: 25,
});

/** The highest fame of an unacquainted guild member who still claims the shop's postings; searched in order. */
export const FAME_REACH_BY_REPUTATION: readonly {
  readonly minReputation: number;
  readonly maxFame: number;
}[] = freezeTable([
  { minReputation: 500, maxFame: 100 },
  { minReputation: 300, maxFame: 88 },
  { minReputation: 150, maxFame: 70 },
  { minReputation: 75, maxFame: 52 },
  { minReputation: 30, maxFame: 34 },
  { minReputation: 0, maxFame: 20 },
]);

/** Materials that the shop commissions from adventurers. */
export interface CommissionBalance {
  /** Factor on the price of the materials. */
  fairRewardMarkup: number;
  /** Percent, before all that the adventurer and the reward change. */
  baseChance: number;
  faceToFaceBonus: number;
  boardPenalty: number;
  minQuality: number;
  maxQuality: number;
  /** For a ground that the adventurer does not know. */
  deliveryLeadBaseDays: number;
  faceToFaceLeadFactor: number;
  boardLeadFactor: number;
  /** Percent, for a payment just below the agreed reward. */
  haggleChanceCeiling: number;
  haggleAffinityPenalty: number;
  fairPayAffinityGain: number;
  fairPayReputationGain: number;
  /** Refusing a gift costs half of it. */
  refuseAffinityPenalty: number;
  refuseReputationPenalty: number;
}

export const DEFAULT_COMMISSION_BALANCE = freezeTable<CommissionBalance>({
  fairRewardMarkup: 1.2,
  baseChance: 35,
  faceToFaceBonus: 18,
  boardPenalty: 12,
  minQuality: 20,
  maxQuality: 95,
  deliveryLeadBaseDays: 2,
  faceToFaceLeadFactor: 0.7,
  boardLeadFactor: 1.4,
  haggleChanceCeiling: 95,
  haggleAffinityPenalty: 14,
  fairPayAffinityGain: 6,
  fairPayReputationGain: 1,
  refuseAffinityPenalty: 22,
  refuseReputationPenalty: 1,
});

/** What an adventurer gains and loses by an errand for the shop. */
export interface ErrandExperienceBalance {
  commissionBase: number;
  expeditionBase: number;
  /** Factor on the experience, by the material's rarity; 1 for rarities not listed. */
  rarityScale: Readonly<Record<string, number>>;
  commissionDeeds: number;
  expeditionDeeds: number;
  commissionFatigue: number;
  expeditionFatigue: number;
}

export const ERRAND_EXPERIENCE_BALANCE = freezeTable<ErrandExperienceBalance>({
  commissionBase: 20,
  expeditionBase: 80,
  rarityScale: { Common: 1, Uncommon: 1.5, Rare: 2.5, Epic: 3.5, Legendary: 5 },
  commissionDeeds: 1,
  expeditionDeeds: 3,
  commissionFatigue: 6,
  expeditionFatigue: 24,
});

/** Experience that adventurers with a blade from the shop gain each turn. */
export const ARMED_GROWTH_BALANCE = freezeTable({ baseExperience: 6, maxPowerBonus: 10, powerPerBonus: 30 });

/** Success of a quest in percent. */
export interface QuestSuccessBalance {
  /** For each level above or below what the quest asks. */
  levelDifferencePercent: number;
  /** So many points of strength, luck and endurance add one percent. */
  statsPerPercent: number;
  /** So many points of the sword's power add one percent. */
  effectivePowerPerPercent: number;
  minPercent: number;
  maxPercent: number;
}

export const QUEST_SUCCESS_BALANCE = freezeTable<QuestSuccessBalance>({
  levelDifferencePercent: 5,
  statsPerPercent: 15,
  effectivePowerPerPercent: 4,
  minPercent: 0,
  maxPercent: 100,
});

/** Expeditions for rare materials. Chances are percents, days are turns. */
export interface MaterialExpeditionBalance {
  /** Lowest rarity that expeditions fetch. */
  minRarity: Rarity;
  outfitCostByRarity: Readonly<Record<string, number>>;
  rewardByRarity: Readonly<Record<string, number>>;
  daysByRarity: Readonly<Record<string, number>>;
  baseDeathByRarity: Readonly<Record<string, number>>;
  deathPerExtraUnit: number;
  deathReliefPerPower: number;
  minDeathChance: number;
  maxDeathChance: number;
  baseSuccessByRarity: Readonly<Record<string, number>>;
  successPenaltyPerExtraUnit: number;
  successGainPerPower: number;
  minSuccessChance: number;
  maxSuccessChance: number;
}

export const DEFAULT_MATERIAL_EXPEDITION_BALANCE = freezeTable<MaterialExpeditionBalance>({
  minRarity: 'Epic',
  outfitCostByRarity: { Common: 0, Uncommon: 0, Rare: 0, Epic: 25000, Legendary: 100000 },
  rewardByRarity: { Common: 0, Uncommon: 0, Rare: 0, Epic: 20000, Legendary: 80000 },
  daysByRarity: { Common: 2, Uncommon: 3, Rare: 3, Epic: 5, Legendary: 8 },
  baseDeathByRarity: { Common: 5, Uncommon: 8, Rare: 14, Epic: 30, Legendary: 55 },
  deathPerExtraUnit: 1.5,
  deathReliefPerPower: 0.12,
  minDeathChance: 1,
  maxDeathChance: 80,
  baseSuccessByRarity: { Common: 92, Uncommon: 88, Rare: 80, Epic: 55, Legendary: 10 },
  successPenaltyPerExtraUnit: 2.5,
  successGainPerPower: 0.18,
  minSuccessChance: 10,
  maxSuccessChance: 95,
});

/** Units that one expedition can bring back. */
export const MAX_EXPEDITION_QUANTITY = 5;
/** What each further unit adds to the cost and the reward of an expedition. */
export const EXPEDITION_UNIT_SCALE = 0.6;

/** Gifts that friendly adventurers bring. */
export interface SpontaneousGiftBalance {
  minAffinity: number;
  /** For each adventurer who might bring one, up to `maxChancePercent`. */
  chancePercent: number;
  maxChancePercent: number;
  rareWeight: number;
  epicWeight: number;
  legendaryWeight: number;
  minQuantity: number;
  maxQuantity: number;
  affinityGain: number;
}

export const DEFAULT_SPONTANEOUS_GIFT_BALANCE = freezeTable<SpontaneousGiftBalance>({
  minAffinity: 65,
  chancePercent: 8,
  maxChancePercent: 45,
  rareWeight: 72,
  epicWeight: 25,
  legendaryWeight: 3,
  minQuantity: 1,
  maxQuantity: 2,
  affinityGain: 2,
});

export type AdventurerGrade = 'A' | 'B' | 'C' | 'D' | 'E' | 'F';

export interface GradeBalance {
  /** Share of the carried sword's power that counts. */
  swordPowerFactor: number;
  /** Least combat power of each grade; below all of them it is F. */
  thresholds: Readonly<Record<Exclude<AdventurerGrade, 'F'>, number>>;
}

export const DEFAULT_GRADE_BALANCE = freezeTable<GradeBalance>({
  swordPowerFactor: 1,
  thresholds: { A: 260, B: 200, C: 145, D: 95, E: 50 },
});

/** Condition of adventurers, and the dangers of a dispatch. */
export interface TrainingBalance {
  maxCondition: number;
  questFatigueBase: number;
  questFatiguePerDifficulty: number;
  /** For each 10 points of endurance. */
  fatigueEnduranceRelief: number;
  /** A failed dispatch that leaves no more condition than this is an injury. */
  injuryConditionThreshold: number;
  injuryFatigue: number;
  restRecoverPerDay: number;
  defaultRestDays: number;
  idleRecoverPerDay: number;
  /** Below it an adventurer goes to rest unasked. */
  selfRestConditionThreshold: number;
  conditionSuccessDivisor: number;
  /** Factor on the quest's gold that the shop receives. */
  questGoldMultiplier: number;
  dispatchBaseDeathPerDifficulty: number;
  dispatchDeathReliefPerPower: number;
  dispatchMinDeathChance: number;
  dispatchMaxDeathChance: number;
}

export const DEFAULT_TRAINING_BALANCE = freezeTable<TrainingBalance>({
  maxCondition: 100,
  questFatigueBase: 18,
  questFatiguePerDifficulty: 3,
  fatigueEnduranceRelief: 1,
  injuryConditionThreshold: 25,
  injuryFatigue: 20,
  restRecoverPerDay: 22,
  defaultRestDays: 3,
  idleRecoverPerDay: 8,
  selfRestConditionThreshold: 35,
  conditionSuccessDivisor: 3,
  questGoldMultiplier: 12,
  dispatchBaseDeathPerDifficulty: 2.2,
  dispatchDeathReliefPerPower: 0.06,
  dispatchMinDeathChance: 1,
  dispatchMaxDeathChance: 60,
});

/** An elder's commission for a lost legendary sword. */
export interface AncientCommissionBalance {
  minReputation: number;
  minDay: number;
  minCraftingSkill: number;
  cooldownDays: number;
  offerChancePercent: number;
  deadlineDays: number;
  expireReputationPenalty: number;
  rewardBaseGold: number;
  /** Share of the recipe's base price added to the reward. */
  rewardValueRatio: number;
  rewardReputation: number;
  minQuality: number;
  /** Quality of the materials that the elder hands over. */
  grantMaterialQuality: number;
}

export const DEFAULT_ANCIENT_COMMISSION_BALANCE = freezeTable<AncientCommissionBalance>({
  minReputation: 25,
  minDay: 15,
  minCraftingSkill: 25,
  cooldownDays: 35,
  offerChancePercent: 25,
  deadlineDays: 24,
  expireReputationPenalty: 5,
  rewardBaseGold: 30000,
  rewardValueRatio: 0.4,
  rewardReputation: 15,
  minQuality: 45,
  grantMaterialQuality: 62,
});

/** The shop's terms on the guild board; none below a standing of 1. */
export function guildBoardTierFor(guildStanding: number): Readonly<GuildBoardTier> | undefined {
  return GUILD_BOARD_TIERS.find((tier) => guildStanding >= tier.minStanding);
}

export function reachableAdventurerFame(shopFame: number): number {
  const row = FAME_REACH_BY_REPUTATION.find(({ minReputation }) => shopFame >= minReputation);
  return (row ?? FAME_REACH_BY_REPUTATION.at(-1)!).maxFame;
}
