import type { Faction } from '../database/records.ts';
import { freezeTable } from './balance-table.ts';

/** Factions with a war power. */
export const WAR_FACTIONS: readonly Faction[] = [
  '騎士団',
  '王国軍',
  '竜騎士団',
  '傭兵団',
  '暗殺者ギルド',
  '魔導院',
  '闇商会',
  '辺境自警団',
  '盗賊団',
  '教会',
];

export const RIVAL_FACTION_PAIRS: readonly (readonly [Faction, Faction])[] = [
  ['騎士団', '盗賊団'],
  ['王国軍', '魔導院'],
  ['教会', '闇商会'],
  ['竜騎士団', '暗殺者ギルド'],
  ['傭兵団', '辺境自警団'],
];

/** Factions that order swords, in the order in which they do. */
export const MILITARY_FACTIONS = [
  '王国軍',
  '騎士団',
  '竜騎士団',
  '傭兵団',
  '辺境自警団',
] as const satisfies readonly Faction[];
export type MilitaryFaction = (typeof MILITARY_FACTIONS)[number];

/** Its standing opens the guild board. */
export const ADVENTURERS_GUILD: Faction = '冒険者ギルド';

/** What a standing with a faction grants. */
export interface FactionTier {
  /** Least standing. */
  min: number;
  name: string;
  /** Weight of the faction among the affiliations of new visitors. */
  visitWeight: number;
  priceFactor: number;
  ordersAvailable: boolean;
}

/** From the highest `min` down. */
export const DEFAULT_FACTION_TIERS: readonly Readonly<FactionTier>[] = freezeTable([
  { min: 60, name: '盟友', visitWeight: 2, priceFactor: 1.2, ordersAvailable: true },
  { min: 25, name: '友好', visitWeight: 1.5, priceFactor: 1.1, ordersAvailable: true },
  { min: -24, name: '中立', visitWeight: 1, priceFactor: 1, ordersAvailable: true },
  { min: -59, name: '不和', visitWeight: 0.6, priceFactor: 0.9, ordersAvailable: false },
  { min: -1000, name: '敵対', visitWeight: 0.2, priceFactor: 0.8, ordersAvailable: false },
]);

/** Favours of single factions, from the standings `friendly` and `ally` up. */
export interface FactionFavorBalance {
  friendly: number;
  ally: number;
  /** Share of the sales levy that the merchants' guild takes off. */
  merchantLevyReliefFriendly: number;
  merchantLevyReliefAlly: number;
  /** Levels of the appraisal eye, from the magic academy. */
  arcaneEyeBonusFriendly: number;
  arcaneEyeBonusAlly: number;
  /** Chance each turn that the allied academy names an unknown material. */
  arcaneLoreChancePercent: number;
  /** Erosion that the church takes off a reforged sword. */
  churchPurifyFriendly: number;
  churchPurifyAlly: number;
}

export const DEFAULT_FACTION_FAVOR = freezeTable<FactionFavorBalance>({
  friendly: 25,
  ally: 60,
  merchantLevyReliefFriendly: 0.15,
  merchantLevyReliefAlly: 0.3,
  arcaneEyeBonusFriendly: 1,
  arcaneEyeBonusAlly: 1,
  arcaneLoreChancePercent: 6,
  churchPurifyFriendly: 10,
  churchPurifyAlly: 22,
});

/** Standing with the buyer's faction for a sale. */
export interface SaleStandingBalance {
  base: number;
  /** So much appraised value adds one. */
  valuePerStanding: number;
  /** So many points of quality above 50 add one. */
  qualityPerStanding: number;
  max: number;
}

export const DEFAULT_SALE_STANDING_BALANCE = freezeTable<SaleStandingBalance>({
  base: 1,
  valuePerStanding: 60000,
  qualityPerStanding: 25,
  max: 6,
});

/** Standing and fame for a donated sword. */
export interface DonationBalance {
  /** So much appraised value adds one. */
  valuePerStanding: number;
  /** So many points of quality above 50 add one. */
  qualityPerStanding: number;
  minStanding: number;
  maxStanding: number;
  /** Turns between two donations to one faction. */
  cooldownDays: number;
  fameGain: number;
}

export const DEFAULT_DONATION_BALANCE = freezeTable<DonationBalance>({
  valuePerStanding: 22000,
  qualityPerStanding: 12,
  minStanding: 2,
  maxStanding: 20,
  cooldownDays: 12,
  fameGain: 2,
});

/** A faction's friends cool its rival. */
export interface RivalryBalance {
  /** Only the part of a rise above this standing counts. */
  fromStanding: number;
  /** Share of that part. */
  chillRatio: number;
  maxChillPerEvent: number;
  /** No rival is cooled below this standing. */
  chillFloor: number;
}

export const DEFAULT_RIVALRY_BALANCE = freezeTable<RivalryBalance>({
  fromStanding: 60,
  chillRatio: 0.25,
  maxChillPerEvent: 3,
  chillFloor: 25,
});

/** War powers, wars and their orders. */
export interface WarBalance {
  basePower: number;
  minPower: number;
  maxPower: number;
  /** So much value of a sold sword adds one to its faction's power. */
  valuePerPower: number;
  /** Quality counts as a share of 100, but never less than this. */
  amplifyQualityFloor: number;
  maxAmplifyPerSale: number;
  cooldownDays: number;
  warChancePerDay: number;
  /** Summed power of two rivals above which war grows likelier. */
  tensionPowerThreshold: number;
  warDurationMin: number;
  /** Excluded. */
  warDurationMax: number;
  wartimeDemandMultiplier: number;
  warOrderCountMin: number;
  /** Excluded. */
  warOrderCountMax: number;
  warOrderRewardMultiplier: number;
  warOrderMinQuality: number;
  /** Largest share by which luck moves a side's power at the end. */
  outcomeLuck: number;
  loserPowerLossRatio: number;
  winnerPowerGainRatio: number;
  covetedQualityThreshold: number;
  /** Power that a coveted sword brings. */
  covetedPowerSurge: number;
}

export const DEFAULT_WAR_BALANCE = freezeTable<WarBalance>({
  basePower: 100,
  minPower: 10,
  maxPower: 1000,
  valuePerPower: 4000,
  amplifyQualityFloor: 0.3,
  maxAmplifyPerSale: 60,
  cooldownDays: 8,
  warChancePerDay: 6,
  tensionPowerThreshold: 320,
  warDurationMin: 5,
  warDurationMax: 9,
  wartimeDemandMultiplier: 1.4,
  warOrderCountMin: 3,
  warOrderCountMax: 12,
  warOrderRewardMultiplier: 2.2,
  warOrderMinQuality: 45,
  outcomeLuck: 0.25,
  loserPowerLossRatio: 0.35,
  winnerPowerGainRatio: 0.1,
  covetedQualityThreshold: 120,
  covetedPowerSurge: 260,
});

/** Orders of the military factions. */
export interface FactionOrderBalance {
  minStanding: number;
  cooldownDays: number;
  maxOpenPerFaction: number;
  /** Each turn, for each faction. */
  chancePercent: number;
  allyStanding: number;
  allyChanceBonus: number;
  baseReward: number;
  rewardPerReputation: number;
  allyRewardMultiplier: number;
  baseMinQuality: number;
  qualityPerTenReputation: number;
  maxMinQuality: number;
  baseRewardReputation: number;
}

export const DEFAULT_FACTION_ORDER_BALANCE = freezeTable<FactionOrderBalance>({
  minStanding: 25,
  cooldownDays: 12,
  maxOpenPerFaction: 2,
  chancePercent: 7,
  allyStanding: 60,
  allyChanceBonus: 6,
  baseReward: 6000,
  rewardPerReputation: 90,
  allyRewardMultiplier: 1.9,
  baseMinQuality: 42,
  qualityPerTenReputation: 1.5,
  maxMinQuality: 88,
  baseRewardReputation: 4,
});

export interface FactionOrderProfile {
  /** Names of the ordering unit. */
  units: readonly string[];
  qualityBias: number;
  rewardFactor: number;
  reputationFactor: number;
  /** Turns. */
  deadlineDays: number;
  /** Empty for any. */
  category: string;
  /** Rarity that an ally's order asks; empty for any. */
  allyRarity: string;
}

export const FACTION_ORDER_PROFILES: Readonly<Record<MilitaryFaction, Readonly<FactionOrderProfile>>> =
  freezeTable({
    王国軍: {
      units: ['武具方', '兵站部', '補給部'],
      qualityBias: -5,
      rewardFactor: 1,
      reputationFactor: 1,
      deadlineDays: 12,
      category: '片手剣',
      allyRarity: 'Rare',
    },
    騎士団: {
      units: ['叙任式部', '団長付', '儀仗隊'],
      qualityBias: 20,
      rewardFactor: 1.6,
      reputationFactor: 1.3,
      deadlineDays: 18,
      category: '両手剣',
      allyRarity: 'Epic',
    },
    竜騎士団: {
      units: ['騎竜隊', '鱗甲方', '空戦隊'],
      qualityBias: 12,
      rewardFactor: 1.4,
      reputationFactor: 1.1,
      deadlineDays: 15,
      category: '大剣',
      allyRarity: 'Epic',
    },
    傭兵団: {
      units: ['先鋒隊', '荷駄組', '斥候班'],
      qualityBias: -12,
      rewardFactor: 0.75,
      reputationFactor: 0.8,
      deadlineDays: 8,
      category: '',
      allyRarity: '',
    },
    辺境自警団: {
      units: ['見張り番', '砦守備', '村の衆'],
      qualityBias: -2,
      rewardFactor: 0.7,
      reputationFactor: 1.6,
      deadlineDays: 20,
      category: '短剣',
      allyRarity: '',
    },
  });

/** Recipes to unlock in the middle of the game. */
export const MID_RECIPE_GOAL = 30;

/*
 * Sales and turns that open the later chapters and the ending.
 */
export const CHAPTER3_MIN_SALES = 8;
export const CHAPTER4_MIN_SALES = 20;
export const ENDING_MIN_DAY = 45;
export const ENDING_MIN_SALES = 30;

/** Rates that decide the ending; the endings are tried in this order. */
export const ENDING_THRESHOLDS = freezeTable({
  tyrantCasualtyRate: 0.2,
  tyrantInfamyShare: 0.45,
  chroniclerFigureRate: 0.3,
  guardianCasualtyRate: 0.08,
  guardianMinFame: 100,
});

/** Empty text for a faction without a rival. */
export function rivalFactionOf(faction: string): string {
  for (const [one, other] of RIVAL_FACTION_PAIRS) {
    if (faction === one) return other;
    if (faction === other) return one;
  }
  return '';
}

/** The rival's standing after a faction's standing has risen. */
export function chilledRivalStanding(
  before: number,
  after: number,
  rivalStanding: number,
  rivalry: Readonly<RivalryBalance> = DEFAULT_RIVALRY_BALANCE,
): number {
  const countedRise = after - Math.max(before, rivalry.fromStanding);
  if (after <= before || countedRise <= 0 || rivalStanding <= rivalry.chillFloor) return rivalStanding;
  const chill = Math.min(rivalry.maxChillPerEvent, Math.ceil(countedRise * rivalry.chillRatio));
  return Math.max(rivalry.chillFloor, rivalStanding - chill);
}
