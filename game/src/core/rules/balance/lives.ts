import { freezeTable } from './balance-table.ts';

/** Lifespans in turns, and what a reborn adventurer starts with. Both ends of a range are included. */
export interface LifeBalance {
  customerLifespanMin: number;
  customerLifespanMax: number;
  adventurerLifespanMin: number;
  adventurerLifespanMax: number;
  rebornStatMin: number;
  rebornStatMax: number;
  rebornFame: number;
  fameGainPerQuestSuccess: number;
}

export const DEFAULT_LIFE_BALANCE = freezeTable<LifeBalance>({
  customerLifespanMin: 120,
  customerLifespanMax: 360,
  adventurerLifespanMin: 720,
  adventurerLifespanMax: 1440,
  rebornStatMin: 8,
  rebornStatMax: 16,
  rebornFame: 5,
  fameGainPerQuestSuccess: 2,
});

/** How a carried sword wears its owner down, each turn. */
export interface ObservationConfig {
  /** Erosion at which the sword takes its owner. */
  corruptionThreshold: number;
  dailyErosionBase: number;
  /** So much load of the sword adds one to the erosion. */
  erosionLoadDivisor: number;
  maxDailyErosion: number;
  /** For an owner who fully trusts the shop; distrust adds to it. */
  lossChancePercentPerDay: number;
}

export const DEFAULT_OBSERVATION_CONFIG = freezeTable<ObservationConfig>({
  corruptionThreshold: 75,
  dailyErosionBase: 2,
  erosionLoadDivisor: 4,
  maxDailyErosion: 6,
  lossChancePercentPerDay: 1,
});

/** Heirs, and swords that outlive their owners. */
export interface LineageBalance {
  heirChancePercent: number;
  bequestGuaranteesHeir: boolean;
  /** Share of the predecessor's trust, within the two bounds. */
  inheritedTrustRatio: number;
  inheritedTrustMin: number;
  inheritedTrustMax: number;
  /** An owner with no more turns to live thinks of retiring. */
  retirementRemainingDays: number;
  retirementMinTrust: number;
  retirementMinHeldDays: number;
  /** Share of the sword's price. */
  buybackRatio: number;
  bequestFame: number;
  /** When the sword is buried with its owner. */
  keepFame: number;
}

export const DEFAULT_LINEAGE_BALANCE = freezeTable<LineageBalance>({
  heirChancePercent: 34,
  bequestGuaranteesHeir: true,
  inheritedTrustRatio: 0.5,
  inheritedTrustMin: 20,
  inheritedTrustMax: 75,
  retirementRemainingDays: 25,
  retirementMinTrust: 55,
  retirementMinHeldDays: 30,
  buybackRatio: 0.55,
  bequestFame: 3,
  keepFame: 2,
});

/** Swords that customers wish for. */
export interface CustomerWishBalance {
  maxActiveWishes: number;
  recordChancePercent: number;
  /** By the customer's level; higher levels read the last entry. */
  minQualityByLevel: readonly number[];
  expireDays: number;
  fulfillReputationGain: number;
  fulfillTrustGain: number;
  /** Only for wishes that the shop called back for. */
  expireReputationPenalty: number;
}

export const DEFAULT_CUSTOMER_WISH_BALANCE = freezeTable<CustomerWishBalance>({
  maxActiveWishes: 8,
  recordChancePercent: 60,
  minQualityByLevel: [20, 35, 50, 65],
  expireDays: 14,
  fulfillReputationGain: 3,
  fulfillTrustGain: 8,
  expireReputationPenalty: 1,
});

/** Deeds of sold swords, as they are told in the morning. */
export interface DeedBalance {
  firstDelayTurns: number;
  /** The delay is longer by up to this, itself excluded. */
  firstDelaySpread: number;
  intervalTurns: number;
  /** The interval is longer by up to this, itself excluded. */
  intervalSpread: number;
  maxPerMorning: number;
  /** A deed that is later than this is skipped. */
  staleAfterTurns: number;
  /** An owner's corruption (0 to 1) below which the deeds are steady ... */
  steadyBelow: number;
  /** ... and from which they are dire, for one who leans to ruin. */
  direAtOrAbove: number;
  /** A deed happens where the owner's errand led, if it was within these turns. */
  recentErrandTurns: number;
  maxLog: number;
}

export const DEFAULT_DEED_BALANCE = freezeTable<DeedBalance>({
  firstDelayTurns: 3,
  firstDelaySpread: 3,
  intervalTurns: 8,
  intervalSpread: 5,
  maxPerMorning: 1,
  staleAfterTurns: 6,
  steadyBelow: 0.35,
  direAtOrAbove: 0.75,
  recentErrandTurns: 6,
  maxLog: 400,
});

/** For some turns a shop in everyone's mouth has more customers, who pay more. */
export interface RenownBalance {
  heroTurns: number;
  heroTrafficPercent: number;
  heroWtpPercent: number;
  /** 0 switches off the renown of deeds. */
  deedTurns: number;
  deedTrafficPercent: number;
  deedWtpPercent: number;
  deedFame: number;
  deedCooldownTurns: number;
}

export const DEFAULT_RENOWN_BALANCE = freezeTable<RenownBalance>({
  heroTurns: 2,
  heroTrafficPercent: 50,
  heroWtpPercent: 10,
  deedTurns: 1,
  deedTrafficPercent: 20,
  deedWtpPercent: 5,
  deedFame: 1,
  deedCooldownTurns: 4,
});

/** Trophies that veterans bring to the shop. */
export interface TrophyBalance {
  minDay: number;
  /** Fame that opens the shop to trophies before `minDay`. */
  minReputation: number;
  cooldownDays: number;
  chancePercent: number;
  minLevel: number;
  /** Adventurers with a sword need none. */
  minAffinity: number;
  buyRatio: number;
  promiseFame: number;
  /** Reward for the sword promised in return, as a factor on the trophy's value. */
  swordRewardRatio: number;
}

export const DEFAULT_TROPHY_BALANCE = freezeTable<TrophyBalance>({
  minDay: 30,
  minReputation: 40,
  cooldownDays: 25,
  chancePercent: 4,
  minLevel: 15,
  minAffinity: 55,
  buyRatio: 1,
  promiseFame: 4,
  swordRewardRatio: 2.2,
});

/** Trophies that owners bring after a deed. */
export interface DeedTrophyBalance {
  /** Age of a deed that can still bring one. */
  windowTurns: number;
  minTrust: number;
  baseChancePercent: number;
  perTenQualityPercent: number;
  perTenTrustPercent: number;
  maxChancePercent: number;
  cooldownTurns: number;
}

export const DEFAULT_DEED_TROPHY_BALANCE = freezeTable<DeedTrophyBalance>({
  windowTurns: 3,
  minTrust: 30,
  baseChancePercent: 4,
  perTenQualityPercent: 1,
  perTenTrustPercent: 1,
  maxChancePercent: 25,
  cooldownTurns: 10,
});

/** The steps of young Yuri's story, once the promise is made. */
export const YURI_ARC_THRESHOLDS = freezeTable({ fledgedLevel: 5, namedQuests: 12, heroQuests: 30 });

/** Where swords stand in the shop room, by display slot. */
export interface DisplayPlace {
  name: string;
  /** Position in percent of the room's picture. */
  x: number;
  y: number;
  authority: number;
  affinity: number;
  attention: number;
  mount: 'wall' | 'stand';
}

export const DISPLAY_PLACES: readonly Readonly<DisplayPlace>[] = freezeTable([
  { name: '正面の壁', x: 50, y: 25, authority: 1.3, affinity: 0.55, attention: 1.05, mount: 'wall' },
  { name: 'カウンター脇', x: 23, y: 68, authority: 0.65, affinity: 1.3, attention: 1.2, mount: 'stand' },
  { name: '入口の剣立て', x: 81, y: 65, authority: 0.8, affinity: 0.9, attention: 1.45, mount: 'stand' },
  { name: '左の壁', x: 20, y: 28, authority: 1.1, affinity: 0.8, attention: 0.85, mount: 'wall' },
  { name: '右の壁', x: 80, y: 28, authority: 1.1, affinity: 0.8, attention: 0.85, mount: 'wall' },
  { name: '窓辺の台', x: 49, y: 64, authority: 0.85, affinity: 1.15, attention: 1, mount: 'stand' },
] satisfies DisplayPlace[]);

/** What the swords on display do to the visitors' willingness to pay. */
export interface DisplayAttractionBalance {
  rarityPoints: Readonly<Record<string, number>>;
  /** Appeal at which the score reaches 63 of 100. */
  scoreScale: number;
  authorityMaxPercent: number;
  affinityMaxPercent: number;
  /** Also the most that a display can lower the willingness. */
  uneaseMaxPercent: number;
  totalMaxPercent: number;
  requestMinInterest: number;
  requestChance: number;
  /** For a sword that is no stronger than the visitor's own. */
  weakerRequestChance: number;
  requestBonusPercent: number;
}

export const DISPLAY_ATTRACTION_BALANCE = freezeTable<DisplayAttractionBalance>({
  rarityPoints: { Common: 0, Uncommon: 7, Rare: 15, Epic: 24, Legendary: 32 },
  scoreScale: 95,
  authorityMaxPercent: 18,
  affinityMaxPercent: 10,
  uneaseMaxPercent: 14,
  totalMaxPercent: 28,
  requestMinInterest: 32,
  requestChance: 65,
  weakerRequestChance: 3,
  requestBonusPercent: 4,
});

/** How far a buyer goes for a sword that the heart is set on. */
export interface ExhibitionDesireBalance {
  /** Sword power that wakes full desire. */
  powerReference: number;
  /** Below it nobody pays more or bids. */
  desireThreshold: number;
  /** Passion grows from 0 at this desire to 1 at full desire. */
  passionStart: number;
  passionMaxPremium: number;
  surplusMaxPremium: number;
  /** Share of the purse that passion may spend. */
  surplusBudgetFraction: number;
  counterofferMaxMarkup: number;
  /** A bid never exceeds this share of the willingness. */
  counterofferWtpRatio: number;
}

export const EXHIBITION_DESIRE_BALANCE = freezeTable<ExhibitionDesireBalance>({
  powerReference: 150,
  desireThreshold: 0.65,
  passionStart: 0.55,
  passionMaxPremium: 0.25,
  surplusMaxPremium: 1,
  surplusBudgetFraction: 0.04,
  counterofferMaxMarkup: 0.25,
  counterofferWtpRatio: 0.9,
});
