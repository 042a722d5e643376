/*
 * Answers questions about a running game and carries out a few small actions, mostly by handing
 * them to the workshop in `craft` or to the skill tree. Each function takes the session as `this`,
 * so it must be called on one. Whatever changes the skills ends in `applyMasteryBundle`, which
 * carries the new bonuses to the systems that use them.
 */
import type { ObservationEvent } from '../lives/owners/owner-record.ts';
import { DEFAULT_PURCHASE_BALANCE } from '../rules/balance/counter.ts';
import type { SwordId, Turn } from '../rules/ids.ts';
import type { CraftingFacade } from '../workshop/crafting-facade.ts';
import type { SkillTree } from '../workshop/mastery/skill-tree.ts';
import type { ForgeResult } from '../workshop/records.ts';
import type { SwordPowerBreakdown } from '../workshop/swords/sword-power.ts';
import type { GameSession } from './game-session.ts';
import type { StatisticsSystem } from './statistics/statistics-system.ts';

export const accessorOperations = {
  isInitialized(this: GameSession): boolean {
    return this.initialized;
  },

  hasMerchant(this: GameSession): boolean {
    // Rank 0 already counts as a merchant; only a negative rank means that there is none.
    return this.craft.getMerchantRarityRank() >= 0;
  },

  getCraftingFacade(this: GameSession): CraftingFacade {
    return this.craft;
  },

  getStatisticsSystem(this: GameSession): StatisticsSystem {
    return this.statistics;
  },

  getSwordPowerBreakdown(this: GameSession, swordId: SwordId): SwordPowerBreakdown | null {
    return this.craft.getSwordPowerBreakdown(swordId);
  },

  getSwordEffectivePower(this: GameSession, swordId: SwordId): number {
    return this.craft.getSwordEffectivePower(swordId);
  },

  getObservationLog(this: GameSession, count = 50): ObservationEvent[] {
    return this.craft.observationSystem.getEventLog(count);
  },

  getLastError(this: GameSession): string {
    return this.craft.getLastError();
  },

  getDay(this: GameSession): Turn {
    return this.craft.getCurrentDay();
  },

  getGold(this: GameSession): number {
    return this.craft.getPlayerGold();
  },

  /** The shop's fame. The hearsay of deeds is the book `reputation`. */
  getReputation(this: GameSession): number {
    return this.craft.getReputation();
  },

  finishForgeWithMagicStone(this: GameSession, jobId: number): ForgeResult | null {
    const result = this.craft.finishForgeWithMagicStone(jobId);
    // Only a forging that gave a result is counted, so a null leaves the tally as it was.
    if (result?.effort === 'allout') this.alloutForged += 1;
    return result;
  },

  /** A workshop without facility rules counts as built. */
  hasBuiltAnyFacility(this: GameSession): boolean {
    const { facilities } = this.craft;
    return (
      !facilities.isInitialized() ||
      facilities.getDefs().some(({ id, startLevel }) => facilities.getLevel(id) > startLevel)
    );
  },

  getSkillTree(this: GameSession): SkillTree {
    return this.skillTree;
  },

  getMasteryPoints(this: GameSession): number {
    return this.skillTree.getPoints();
  },

  awardMasteryPoints(this: GameSession, points: number): void {
    this.skillTree.addPoints(points);
  },

  unlockSkillNode(this: GameSession, nodeId: string): boolean {
    // A refused unlock leaves the bonuses alone. After a successful one they must be applied anew,
    // or the workshop and the counter would go on with the old bundle.
    if (!this.skillTree.unlock(nodeId)) return false;
    this.applyMasteryBundle();
    return true;
  },

  trainLateSkill(this: GameSession, skillId: string): boolean {
    if (!this.skillTree.trainLate(skillId)) return false;
    this.applyMasteryBundle();
    return true;
  },

  /** Mastery reaches the workshop, the counter and, through the storage bonus, the size of the store. */
  applyMasteryBundle(this: GameSession): void {
    const bundle = this.skillTree.getBundle();
    this.craft.setMasteryBonuses(bundle);
    // The bonus is added to the default chance and not to the current one, so applying the bundle
    // again does not add it twice.
    this.purchase.setBalance({
      floorChanceAtOrBelowWtp: DEFAULT_PURCHASE_BALANCE.floorChanceAtOrBelowWtp + bundle.purchaseFloorBonus,
    });
    // Comes after the bonuses are set, so that the facility effects are worked out with the new
    // ones.
    this.craft.applyFacilityEffects();
  },

  addPlayTime(this: GameSession, seconds: number): void {
    // One NaN or Infinity would spoil the total for good, so such values are dropped, as are zero
    // and negative ones.
    if (Number.isFinite(seconds) && seconds > 0) this.playTimeSeconds += seconds;
  },

  getPlayTimeSeconds(this: GameSession): number {
    // Only the answer is rounded down. The total keeps its fractions, so two additions of 0.6
    // seconds read as 1.
    return Math.floor(this.playTimeSeconds);
  },
};
