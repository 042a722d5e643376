import { clamp } from '../numbers.ts';
import { freezeTable } from './balance-table.ts';

/** How many customers come a turn. */
export interface Traffic {
  baseAtZeroFame: number;
  maxExpected: number;
  /** Weighted fame at which `maxExpected` is reached. */
  fameForMax: number;
  /** Exponent of the rise from `baseAtZeroFame` to `maxExpected`. */
  fameCurve: number;
  /** Infamy brings the curious too, but fewer of them. */
  infamyWeight: number;
  /** Booked customers admitted to one turn's queue. */
  maxBookingsPerDay: number;
}

export const DEFAULT_TRAFFIC = freezeTable<Traffic>({
  baseAtZeroFame: 0.45,
  maxExpected: 3.4,
  fameForMax: 400,
  fameCurve: 0.7,
  infamyWeight: 0.5,
  maxBookingsPerDay: 4,
});

/** What a buyer will pay, and how likely a sale is. Chances are percents, the other weights are shares. */
export interface PurchaseBalance {
  /** Willingness starts at the appraised value times this. */
  baseValueFactor: number;
  /** Full swing, up and down, of an intention of 100 or 0. */
  intentionWeight: number;
  /** Full swing, up and down, of a trust of 100 or 0. */
  trustWeight: number;
  preferredCategoryBonus: number;
  nonPreferredCategoryPenalty: number;
  erosionAmbitionAppeal: number;
  erosionEthicsAversion: number;
  /** Chance at a price equal to the willingness; mastery raises it. */
  floorChanceAtOrBelowWtp: number;
  /** Chance lost for each percent that the price lies above the willingness. */
  overWtpFalloffPerPercent: number;
  /** From this many percent above the willingness nobody buys. */
  hardRefuseOverPercent: number;
  /** The recommended price as a share of the willingness. */
  recommendedWtpRatio: number;
}

export const DEFAULT_PURCHASE_BALANCE = freezeTable<PurchaseBalance>({
  baseValueFactor: 1,
  intentionWeight: 0.5,
  trustWeight: 0.25,
  preferredCategoryBonus: 0.2,
  nonPreferredCategoryPenalty: 0.1,
  erosionAmbitionAppeal: 0.4,
  erosionEthicsAversion: 0.35,
  floorChanceAtOrBelowWtp: 88,
  overWtpFalloffPerPercent: 4,
  hardRefuseOverPercent: 35,
  recommendedWtpRatio: 0.88,
});

/** How precisely the counter shows what a buyer will pay. */
export interface WtpDisclosure {
  /** Half-width of the shown band as a share of the willingness, for eye levels 1 upward; 0 is exact. */
  halfWidthByEye: readonly number[];
  /** The exact chance also needs an exact willingness. */
  exactChanceEye: number;
  /** The outlook's percent is rounded to a multiple of this. */
  chanceQuantize: number;
  exactReasonEye: number;
}

export const DEFAULT_WTP_DISCLOSURE = freezeTable<WtpDisclosure>({
  halfWidthByEye: [0.22, 0.16, 0.1, 0.06, 0.03],
  exactChanceEye: 5,
  chanceQuantize: 5,
  exactReasonEye: 4,
});

/** What a refused price costs. Losses are points of trust. */
export interface HaggleBalance {
  /** Refused prices after which the customer leaves. */
  patience: number;
  trustLossWithinBudget: number;
  trustLossOverBudget: number;
  trustLossPerOverPercent: number;
  trustLossMax: number;
}

export const DEFAULT_HAGGLE_BALANCE = freezeTable<HaggleBalance>({
  patience: 2,
  trustLossWithinBudget: 1,
  trustLossOverBudget: 3,
  trustLossPerOverPercent: 0.4,
  trustLossMax: 12,
});

/** How sales and the fate of sold swords move trust. */
export interface TrustBalance {
  fairDealGain: number;
  /** The most that one dear sale costs. */
  gougePenalty: number;
  /** For a blade far beyond what its buyer can master. */
  recklessSalePenalty: number;
  /** 0 switches the effect off. */
  heroOutcomeGain: number;
  /** Lost with all who know the owner's affiliation; 0 switches the effect off. */
  berserkOutcomePenalty: number;
}

export const DEFAULT_TRUST_BALANCE = freezeTable<TrustBalance>({
  fairDealGain: 6,
  gougePenalty: 8,
  recklessSalePenalty: 10,
  heroOutcomeGain: 8,
  berserkOutcomePenalty: 12,
});

/** A customer's purse follows from the customer's means (0 to 100). */
export interface PurseBalance {
  purseAtZero: number;
  purseAtFull: number;
  purseCurve: number;
  /** Share of the purse target earned each turn. */
  incomeRatePerTurn: number;
  /** Added to that share for each point of an adventurer's sword power. */
  incomeRatePerSwordPower: number;
  /** Income fills a purse up to this many times its target. */
  hoardCapFactor: number;
  veteranStartLevel: number;
  veteranFullLevel: number;
  veteranPurseAtFull: number;
  veteranCurve: number;
  /** Novice, Intermediate, Expert, Master. */
  meansByRank: readonly number[];
  meansPerLevel: number;
  meansPerFame: number;
  meansCivilianBase: number;
  meansPerCustomerLevel: number;
  /** Counts whole for civilians, half for adventurers; affiliations not listed add nothing. */
  meansByAffiliation: Readonly<Record<string, number>>;
  /** A first purse lies this share around its target. */
  seedJitter: number;
}

export const DEFAULT_PURSE_BALANCE = freezeTable<PurseBalance>({
  purseAtZero: 1800,
  purseAtFull: 450000,
  purseCurve: 2.2,
  incomeRatePerTurn: 0.06,
  incomeRatePerSwordPower: 0.0004,
  hoardCapFactor: 3,
  veteranStartLevel: 15,
  veteranFullLevel: 25,
  veteranPurseAtFull: 9000000,
  veteranCurve: 2,
  meansByRank: [6, 18, 34, 55],
  meansPerLevel: 1.6,
  meansPerFame: 0.25,
  meansCivilianBase: 22,
  meansPerCustomerLevel: 12,
  meansByAffiliation: {
    商人ギルド: 26,
    貴族院: 30,
    王国軍: 14,
    騎士団: 12,
    魔導院: 10,
    教会: 8,
    傭兵団: 4,
    盗賊団: 6,
  },
  seedJitter: 0.3,
});

/** Material offers across the counter, and what comes of honest and dishonest deals. */
export interface ConversationBalance {
  maxQuantity: number;
  /** For offer tiers without an entry in `unknownChanceByTier`. */
  newMaterialOfferChance: number;
  maxHeardPerDay: number;
  /** Rarity steps above the merchant's rank that news of new materials can reach. */
  hearRarityReach: number;
  /** Share of the true value that a visitor asks who knows it. */
  knownAskRatio: number;
  unknownAskRatio: number;
  haggleRatio: number;
  lowballRatio: number;
  trustOnFairDeal: number;
  trustOnHaggle: number;
  /** The visitor does not notice yet: trust rises until the deceit comes to light. */
  trustOnSwindle: number;
  trustOnTeach: number;
  fameOnTeach: number;
  /** Turns before a deceit can come to light. */
  revealMinDays: number;
  /** Each turn after that. */
  revealChancePercent: number;
  trustLossOnReveal: number;
  /** For a material taken for nothing. */
  trustLossOnRevealFree: number;
  infamyOnReveal: number;
  affinityLossOnReveal: number;
  gratitudeChancePercent: number;
  /** Else the thanks are a gift. */
  gratitudeReferralPercent: number;
  grumbleChancePercent: number;
  maxPendingReferrals: number;
  /** For customers who have bought nothing yet. */
  deedMinTrust: number;
  deedSpreadIntervalDays: number;
  reprisalChancePercent: number;
  maxPendingReprisals: number;
  aftermathDaysMin: number;
  /** Included. */
  aftermathDaysMax: number;
  fameOnRumor: number;
  standingOnRumor: number;
  infamyOnSlander: number;
  standingOnSlander: number;
}

export const DEFAULT_CONVERSATION_BALANCE = freezeTable<ConversationBalance>({
  maxQuantity: 2,
  newMaterialOfferChance: 25,
  maxHeardPerDay: 1,
  hearRarityReach: 0,
  knownAskRatio: 0.8,
  unknownAskRatio: 0.2,
  haggleRatio: 0.75,
  lowballRatio: 0.35,
  trustOnFairDeal: 3,
  trustOnHaggle: -2,
  trustOnSwindle: 2,
  trustOnTeach: 8,
  fameOnTeach: 1,
  revealMinDays: 4,
  revealChancePercent: 8,
  trustLossOnReveal: 25,
  trustLossOnRevealFree: 35,
  infamyOnReveal: 3,
  affinityLossOnReveal: 12,
  gratitudeChancePercent: 34,
  gratitudeReferralPercent: 40,
  grumbleChancePercent: 20,
  maxPendingReferrals: 2,
  deedMinTrust: 40,
  deedSpreadIntervalDays: 4,
  reprisalChancePercent: 45,
  maxPendingReprisals: 1,
  aftermathDaysMin: 3,
  aftermathDaysMax: 9,
  fameOnRumor: 3,
  standingOnRumor: 2,
  infamyOnSlander: 2,
  standingOnSlander: -2,
});

/** Materials offered by visitors of tier 0 to 3. Rarity indexes run from Common (0) to Legendary (3). */
export interface OfferTierBalance {
  /** For each tier the weights of the four rarities. */
  rarityWeightsByTier: readonly (readonly number[])[];
  maxRarityByTier: readonly number[];
  minTierForUnknown: number;
  unknownChanceByTier: readonly number[];
}

export const DEFAULT_OFFER_TIER_BALANCE = freezeTable<OfferTierBalance>({
  rarityWeightsByTier: [
    [100, 0, 0, 0],
    [45, 55, 0, 0],
    [10, 55, 35, 0],
    [5, 40, 55, 0],
  ],
  maxRarityByTier: [0, 1, 2, 2],
  minTierForUnknown: 1,
  unknownChanceByTier: [0, 20, 35, 50],
});

/** Expected customers a turn, not rounded. */
export function expectedCustomersPerDay(
  fame: number,
  infamy: number,
  traffic: Readonly<Traffic> = DEFAULT_TRAFFIC,
): number {
  const weighted = Math.max(0, fame) + Math.max(0, infamy) * traffic.infamyWeight;
  const span = Math.max(0, traffic.fameForMax);
  const ratio = span === 0 ? 1 : Math.min(1, weighted / span);
  const shaped = ratio ** Math.max(0.01, traffic.fameCurve);
  return traffic.baseAtZeroFame + (traffic.maxExpected - traffic.baseAtZeroFame) * shaped;
}

/** Half-width of the shown willingness to pay, as a share of it. */
export function wtpHalfWidthForEye(
  eyeLevel: number,
  disclosure: Readonly<WtpDisclosure> = DEFAULT_WTP_DISCLOSURE,
): number {
  const widths = disclosure.halfWidthByEye;
  const index = Math.min(widths.length - 1, Math.max(0, Math.floor(eyeLevel) - 1));
  return widths[index] ?? 0;
}

/** The purse that a customer of these means fills up to. */
export function purseForWealth(means: number, purse: Readonly<PurseBalance> = DEFAULT_PURSE_BALANCE): number {
  const wealth = clamp(means, 0, 100) / 100;
  return Math.round(purse.purseAtZero + (purse.purseAtFull - purse.purseAtZero) * wealth ** purse.purseCurve);
}

/** The same for an adventurer, whom a long career makes rich. */
export function veteranPurseFor(
  means: number,
  level: number,
  purse: Readonly<PurseBalance> = DEFAULT_PURSE_BALANCE,
): number {
  const levels = Math.max(1, purse.veteranFullLevel - purse.veteranStartLevel);
  const share = clamp((level - purse.veteranStartLevel) / levels, 0, 1);
  const bonus = Math.max(0, purse.veteranPurseAtFull - purse.purseAtFull) * share ** purse.veteranCurve;
  return purseForWealth(means, purse) + Math.round(bonus);
}
