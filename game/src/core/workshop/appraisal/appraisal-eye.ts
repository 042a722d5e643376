/*
 * Joins the appraisal of swords to the smith's growing eye, and turns that eye into what can be
 * read of a customer. The functions run with a CraftingFacade as `this`, and level, experience and
 * last error live there. A first appraisal goes through the appraisal system, then gets the skill
 * multiplier, then may give experience, and ends with the legend check; a repeat returns the
 * stored result. For customers, level and bonuses add up to one effective eye, from which read
 * tiers, visibility and the next reveal are derived.
 */
import { appraisalXpPerTalk, type NatureTrait, natureReadTier } from '../../rules/balance/insight.ts';
import type { SwordId } from '../../rules/ids.ts';
import { truncInt } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import { type AppraisalResult, type Sword, swordUniqueSkills } from '../swords/sword.ts';

export type CustomerReadTiers = Record<NatureTrait, ReturnType<typeof natureReadTier>>;
export type CustomerVisibility = Record<NatureTrait, boolean>;

/** In the order in which the next reveals are named. */
const TRAIT_LABELS: Readonly<Record<NatureTrait, string>> = {
  ambition: '野心',
  ethics: '倫理観',
  swordCompatibility: '器（適合率）',
  lifespan: '寿命',
};
/**
 * Object.keys keeps the order in which the labels are written, and the reveal text depends on it.
 */
const TRAITS = Object.keys(TRAIT_LABELS) as NatureTrait[];

export const appraisalEyeOperations = {
  /** `birth` marks a blade fresh from the forge: appraising one's own work teaches the eye nothing. */
  appraiseSword(
    this: CraftingFacade,
    swordId: SwordId,
    { birth = false }: { birth?: boolean } = {},
  ): AppraisalResult | null {
    this.lastError = '';
    const sword = this.craftingSystem.getSword(swordId);
    if (!sword) {
      this.lastError = `SwordID ${swordId} が見つかりません`;
      return null;
    }
    // Must be asked before appraise, which marks the sword as appraised.
    const isFirst = !this.appraisalSystem.isAppraised(sword);
    const result = this.appraisalSystem.appraise(sword, this.currentDay);
    // A repeat stops here, or the skill multiplier would compound and the eye would learn twice
    // from one blade.
    if (!isFirst) return result;
    // Changes the object that `result` also points to, so the caller gets the raised value.
    this.applySkillValue(sword);
    if (!birth) {
      const { perReturnedAppraisal, perReturnedAppraisalDefault } = this.appraisalEyeXp_;
      this.increaseAppraisalEyeXp(perReturnedAppraisal[result.Rarity] ?? perReturnedAppraisalDefault);
    }
    // Also reached for a blade fresh from the forge; only the experience is skipped for those.
    this.checkLegend(swordId);
    return result;
  },

  /** Multiplies a fresh appraisal by what the sword's skills are worth to a buyer. */
  applySkillValue(this: CraftingFacade, sword: Sword): void {
    const { valueMultiplier } = this.skillEffects.aggregate(swordUniqueSkills(sword));
    const result = sword.AppraisalResult;
    // A multiplier of 1 would change nothing, and without a stored result there is nothing to
    // multiply.
    if (!result || valueMultiplier === 1) return;
    // 20700 with a multiplier of 1.12 becomes 23184. Calling this twice on one result would
    // multiply twice.
    result.AppraisedValue = Math.max(1, truncInt(result.AppraisedValue * valueMultiplier));
    // Keeps the selling price equal to the appraised value, as appraise left it.
    sword.FinalPrice = result.AppraisedValue;
  },

  getSwordSkills(this: CraftingFacade, sword: Sword): string[] {
    return swordUniqueSkills(sword);
  },

  getAppraisalEyeLevel(this: CraftingFacade): number {
    return this.appraisalEyeLevel;
  },

  getAppraisalEyeXp(this: CraftingFacade): number {
    return this.appraisalEyeXp;
  },

  increaseAppraisalEyeXp(this: CraftingFacade, amount: number): void {
    // Experience never shrinks here: zero and negative amounts are ignored.
    if (amount <= 0) return;
    const { maxLevel, xpPerLevel } = this.appraisalEyeXp_;
    this.appraisalEyeXp += amount;
    // Level n costs n * xpPerLevel, and one large gain may climb several levels. With 100 per
    // level, 115 points at level 1 give level 2 and 15 points. At the highest level points still
    // pile up but buy nothing.
    while (this.appraisalEyeLevel < maxLevel && this.appraisalEyeXp >= this.appraisalEyeLevel * xpPerLevel) {
      this.appraisalEyeXp -= this.appraisalEyeLevel * xpPerLevel;
      this.appraisalEyeLevel += 1;
    }
  },

  /** Returns the experience gained. A stranger teaches more than a regular. */
  gainAppraisalEyeFromTalk(this: CraftingFacade, talkCount: number): number {
    const gained = appraisalXpPerTalk(talkCount, this.appraisalEyeXp_);
    this.increaseAppraisalEyeXp(gained);
    return gained;
  },

  /** 0 at the highest level. */
  getAppraisalEyeXpForNext(this: CraftingFacade): number {
    // Gives the whole cost of the present level, not what is still lacking: with 100 per level,
    // level 2 says 200 whatever has been gathered.
    const { maxLevel, xpPerLevel } = this.appraisalEyeXp_;
    return this.appraisalEyeLevel >= maxLevel ? 0 : this.appraisalEyeLevel * xpPerLevel;
  },

  // Has no upper cap, so bonuses can lift it above the highest level. Experience costs go by the
  // bare level instead.
  getEffectiveAppraisalEye(this: CraftingFacade): number {
    return (
      this.appraisalEyeLevel +
      this.mastery.appraisalEyeBonus +
      this.facilityAppraiseBonus +
      this.getArcaneEyeBonus()
    );
  },

  getCustomerInfoReadTiers(this: CraftingFacade): CustomerReadTiers {
    const eye = this.getEffectiveAppraisalEye();
    const read = (trait: NatureTrait) => natureReadTier(eye, trait, this.natureDisclosure);
    return {
      ambition: read('ambition'),
      ethics: read('ethics'),
      swordCompatibility: read('swordCompatibility'),
      lifespan: read('lifespan'),
    };
  },

  getCustomerInfoVisibility(this: CraftingFacade): CustomerVisibility {
    // A rough reading does not count as visible; a trait shows only when its tier is exact.
    const tiers = this.getCustomerInfoReadTiers();
    return {
      ambition: tiers.ambition === 'exact',
      ethics: tiers.ethics === 'exact',
      swordCompatibility: tiers.swordCompatibility === 'exact',
      lifespan: tiers.lifespan === 'exact',
    };
  },

  /** What one more level of the eye would let the smith read; empty when it would bring nothing. */
  getNextAppraisalRevealLabel(this: CraftingFacade): string {
    const eye = this.getEffectiveAppraisalEye();
    // Compares the effective eye, so bonuses can empty the label before the smith's own level is
    // at its highest.
    if (eye >= this.appraisalEyeXp_.maxLevel) return '';
    const reveals = TRAITS.flatMap((trait) => {
      const next = natureReadTier(eye + 1, trait, this.natureDisclosure);
      // An unchanged tier yields an empty list, which flatMap drops from the sentence.
      if (next === natureReadTier(eye, trait, this.natureDisclosure)) return [];
      return `${TRAIT_LABELS[trait]}が${next === 'exact' ? '確かに' : 'おおよそ'}`;
    });
    // At an eye of 2 two traits improve, so the parts are joined: 倫理観が確かに・器（適合率）がおおよそ読める.
    return reveals.length === 0 ? '' : `${reveals.join('・')}読める`;
  },
};
