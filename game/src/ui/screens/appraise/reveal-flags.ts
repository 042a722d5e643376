import type { AppraisalResult } from '../../../core/workshop/swords/sword.ts';
import { NEAR_MISS_LEGEND_QUALITY, type RevealTier, revealTier } from './reveal-tiers.ts';

/** What the workshop knows about a sword beside its appraisal. */
export interface RevealContext {
  /** Made by a recipe, not by a free combination. */
  recipeSword: boolean;
  /** The recipe gives each of its blades the same skill. */
  certainSkill: boolean;
  /** The forging of this sword taught its recipe. */
  newRecipe: boolean;
}

/** What a reveal shows and sounds. */
export interface RevealFlags extends RevealContext {
  tier: RevealTier;
  hasSkill: boolean;
  nearMissLegend: boolean;
  nearMissSkill: boolean;
}

/** Plainer swords without a skill came close to one from this quality upwards. */
const NEAR_MISS_SKILL_QUALITY = 81;

export function getRevealFlags(
  { Rarity, Quality, UniqueSkill }: Pick<AppraisalResult, 'Rarity' | 'Quality' | 'UniqueSkill'>,
  { recipeSword, certainSkill, newRecipe }: RevealContext,
): RevealFlags {
  const tier = revealTier(Rarity);
  const hasSkill = UniqueSkill !== '';
  const nearMissLegend = tier === 'epic' && Quality >= NEAR_MISS_LEGEND_QUALITY;
  const isGrand = tier === 'epic' || tier === 'legend' || Quality >= NEAR_MISS_SKILL_QUALITY;
  return {
    tier,
    hasSkill,
    nearMissLegend,
    nearMissSkill: isGrand && !hasSkill && !nearMissLegend && !certainSkill,
    recipeSword,
    certainSkill: certainSkill && hasSkill,
    newRecipe,
  };
}
