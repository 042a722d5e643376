import { freezeTable } from './balance-table.ts';

/** How the smith's appraisal eye grows. */
export interface AppraisalEyeXp {
  /** First talk with a customer, talks up to `familiarTalks`, later talks. */
  perTalkByFamiliarity: readonly number[];
  familiarTalks: number;
  /** For a sword that came back to the shop, by its rarity. */
  perReturnedAppraisal: Readonly<Record<string, number>>;
  perReturnedAppraisalDefault: number;
  /** Leaving level L costs L times this. */
  xpPerLevel: number;
  maxLevel: number;
}

export const DEFAULT_APPRAISAL_EYE_XP = freezeTable<AppraisalEyeXp>({
  perTalkByFamiliarity: [25, 12, 5],
  familiarTalks: 4,
  perReturnedAppraisal: { Common: 10, Rare: 15, Epic: 25, Legendary: 40 },
  perReturnedAppraisalDefault: 10,
  xpPerLevel: 100,
  maxLevel: 5,
});

/** Eye levels from which a sword's past shows how many owners it had, how they fared, their names and more. */
export const PROVENANCE_EYE_LEVELS = freezeTable({
  countEye: 1,
  outcomeEye: 2,
  nameEye: 3,
  dateEye: 4,
  detailEye: 5,
});

export type NatureTrait = 'ambition' | 'ethics' | 'swordCompatibility' | 'lifespan';
export type Band = 'low' | 'mid' | 'high';

/** How much of a customer's nature the eye can read. */
export interface NatureDisclosure {
  /** Eye level from which a trait shows as a band ... */
  roughEye: Readonly<Record<NatureTrait, number>>;
  /** ... and from which it shows exactly. */
  exactEye: Readonly<Record<NatureTrait, number>>;
  /** Lower bounds of "mid" and "high". */
  roughBands: readonly [number, number];
  /** Remaining turns of life: lower bounds of "high" and "mid". */
  lifespanBands: readonly [number, number];
}

export const DEFAULT_NATURE_DISCLOSURE = freezeTable<NatureDisclosure>({
  roughEye: { ambition: 1, ethics: 1, swordCompatibility: 3, lifespan: 4 },
  exactEye: { ambition: 2, ethics: 3, swordCompatibility: 4, lifespan: 5 },
  roughBands: [34, 67],
  lifespanBands: [120, 60],
});

/** Knowledge of a material, 0 to 100 points, and how well it lets the smith judge a value. */
export interface KnowledgeBalance {
  maxKnowledge: number;
  /** For each unit; the gain shrinks towards `minGainPerUse` as knowledge grows. */
  gainPerUse: number;
  /** Share of the gain that is lost at full knowledge. */
  diminishingFalloff: number;
  minGainPerUse: number;
  /** Share that materials of the same category learn along ... */
  categorySpilloverRatio: number;
  /** ... and those of the same element; the larger one counts. */
  elementSpilloverRatio: number;
  gainPerPurchase: number;
  tierThresholds: Readonly<Record<'novice' | 'familiar' | 'mastered', number>>;
  /** Relative width of a value estimate. */
  estimateWidthUnknown: number;
  estimateWidthNovice: number;
  estimateWidthFamiliar: number;
}

export const DEFAULT_KNOWLEDGE_BALANCE = freezeTable<KnowledgeBalance>({
  maxKnowledge: 100,
  gainPerUse: 14,
  diminishingFalloff: 0.9,
  minGainPerUse: 2,
  categorySpilloverRatio: 0.25,
  elementSpilloverRatio: 0.35,
  gainPerPurchase: 1,
  tierThresholds: { novice: 20, familiar: 50, mastered: 80 },
  estimateWidthUnknown: 0.6,
  estimateWidthNovice: 0.35,
  estimateWidthFamiliar: 0.15,
});

/** Knowledge tier at which a material's true value shows. */
export const VALUE_INSIGHT_TIER_BY_RARITY: Readonly<Record<string, number>> = freezeTable({
  Common: 1,
  Uncommon: 1,
  Rare: 2,
  Epic: 2,
  Legendary: 3,
});

export const KNOWLEDGE_TIER_LABELS = ['未知', '見習い', '熟知', '精通'] as const;

/** Experience of the eye for the customer's talk of this number, counted from 1. */
export function appraisalXpPerTalk(
  talkCount: number,
  xp: Readonly<AppraisalEyeXp> = DEFAULT_APPRAISAL_EYE_XP,
): number {
  const step = talkCount <= 1 ? 0 : talkCount <= xp.familiarTalks ? 1 : 2;
  return xp.perTalkByFamiliarity[step] ?? 0;
}

export interface ProvenanceVisibility {
  count: boolean;
  outcome: boolean;
  name: boolean;
  date: boolean;
  detail: boolean;
}

export function provenanceVisibility(
  eyeLevel: number,
  levels: typeof PROVENANCE_EYE_LEVELS = PROVENANCE_EYE_LEVELS,
): ProvenanceVisibility {
  const eye = Math.floor(eyeLevel);
  return {
    count: eye >= levels.countEye,
    outcome: eye >= levels.outcomeEye,
    name: eye >= levels.nameEye,
    date: eye >= levels.dateEye,
    detail: eye >= levels.detailEye,
  };
}

export function natureReadTier(
  eyeLevel: number,
  trait: NatureTrait,
  disclosure: Readonly<NatureDisclosure> = DEFAULT_NATURE_DISCLOSURE,
): 'exact' | 'rough' | 'hidden' {
  const eye = Math.floor(eyeLevel);
  if (eye >= disclosure.exactEye[trait]) return 'exact';
  return eye >= disclosure.roughEye[trait] ? 'rough' : 'hidden';
}

export function roughBand(
  value: number,
  disclosure: Readonly<NatureDisclosure> = DEFAULT_NATURE_DISCLOSURE,
): Band {
  const [mid, high] = disclosure.roughBands;
  if (value < mid) return 'low';
  return value < high ? 'mid' : 'high';
}

export function lifespanBand(
  remainingTurns: number,
  disclosure: Readonly<NatureDisclosure> = DEFAULT_NATURE_DISCLOSURE,
): Band {
  const [high, mid] = disclosure.lifespanBands;
  if (remainingTurns >= high) return 'high';
  return remainingTurns >= mid ? 'mid' : 'low';
}

export type KnowledgeTier = 0 | 1 | 2 | 3;

export function knowledgeTier(
  points: number,
  knowledge: Readonly<KnowledgeBalance> = DEFAULT_KNOWLEDGE_BALANCE,
): KnowledgeTier {
  const { novice, familiar, mastered } = knowledge.tierThresholds;
  if (points >= mastered) return 3;
  if (points >= familiar) return 2;
  return points >= novice ? 1 : 0;
}

/** Knowledge tier at which the true value of a material of this rarity shows. */
export function valueInsightTier(rarity: string): number {
  return VALUE_INSIGHT_TIER_BY_RARITY[rarity] ?? 1;
}

/** Relative width of a value estimate; 0 is exact. */
export function estimateWidthForTier(
  tier: number,
  knowledge: Readonly<KnowledgeBalance> = DEFAULT_KNOWLEDGE_BALANCE,
): number {
  switch (tier) {
    case 3:
      return 0;
    case 2:
      return knowledge.estimateWidthFamiliar;
    case 1:
      return knowledge.estimateWidthNovice;
    default:
      return knowledge.estimateWidthUnknown;
  }
}
