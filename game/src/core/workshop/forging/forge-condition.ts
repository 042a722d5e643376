/*
 * Keeps the forge's condition: it wears with each finished job, costs quality once it is low and
 * is bought back with gold. The condition is stored with its fractions and rounded only when
 * shown. Price and repair both go through `restorablePoints`, so the player pays for exactly the
 * points that the forge can still take.
 */
import {
  forgeConditionQualityPenalty,
  forgeRepairCost,
  forgeWearForJob,
} from '../../rules/balance/workshop.ts';
import { clamp, formatInt } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { ForgeEffort } from '../records.ts';

/**
 * On a refusal `cost` and `restored` are 0 and `message` repeats `lastError`.
 */
export interface ForgeRepairResult {
  ok: boolean;
  condition: number;
  cost: number;
  restored: number;
  message: string;
}

export const forgeConditionOperations = {
  // For display only: 97.8 reads as 98, while penalty, price and wear work with the exact value.
  getForgeCondition(this: CraftingFacade): number {
    return Math.round(this.forgeCondition);
  },

  getMaxForgeCondition(this: CraftingFacade): number {
    return this.forgeMaintenanceBalance.maxCondition;
  },

  /** 0 or less. */
  getForgeConditionQualityPenalty(this: CraftingFacade): number {
    return forgeConditionQualityPenalty(this.forgeCondition, this.forgeMaintenanceBalance);
  },

  /** Points of repair after which the forge does no more harm. */
  getForgeRecoveryPoints(this: CraftingFacade): number {
    // With a threshold of 45, a condition of 30 needs 15 points; from 45 upwards it is 0.
    return Math.max(0, this.forgeMaintenanceBalance.lowConditionThreshold - this.forgeCondition);
  },

  /** Gold for so many points, or for a full repair. What is not broken costs nothing. */
  getForgeRepairCost(this: CraftingFacade, points?: number): number {
    const forgeLevel = this.facilities.getLevel('forge');
    return forgeRepairCost(restorablePoints(this, points), forgeLevel, this.forgeMaintenanceBalance);
  },

  repairForge(this: CraftingFacade, points?: number): ForgeRepairResult {
    // Must be cleared first, because the check below takes any text in it as a refusal.
    this.lastError = '';
    const restored = restorablePoints(this, points);
    // Asked before the condition changes; afterwards fewer points would be missing and the price
    // would come out too low.
    const cost = this.getForgeRepairCost(points);
    // Asks without `points` what is missing at all, which tells a whole forge from a bad amount:
    // -1 at condition 50 is cut to 0 points, yet 50 could be restored.
    if (restorablePoints(this) === 0) this.lastError = '炉は良好な状態です（修復は不要）';
    else if (restored === 0) this.lastError = '回復量が不正です';
    else if (this.playerGold < cost) this.lastError = `資金不足（${formatInt(cost)}G 必要）`;
    if (this.lastError) {
      return {
        ok: false,
        condition: this.getForgeCondition(),
        cost: 0,
        restored: 0,
        message: this.lastError,
      };
    }
    this.adjustPlayerGold(-cost);
    // `restored` already fits the gap; the limit also catches a sum that rounding would push above
    // the maximum.
    this.forgeCondition = Math.min(this.getMaxForgeCondition(), this.forgeCondition + restored);
    const condition = this.getForgeCondition();
    const message = `炉を修復した（状態${condition}／${this.getMaxForgeCondition()}・${formatInt(cost)}G）`;
    return { ok: true, condition, cost, restored: Math.round(restored), message };
  },

  /** Every finished job wears the forge, a hard one more. */
  wearForge(this: CraftingFacade, difficulty: number, effort: ForgeEffort): void {
    // All-out work multiplies the wear of the job, and other effort leaves it as the difficulty
    // sets it.
    const factor = effort === 'allout' ? this.forgeEffortBalance.alloutWearFactor : 1;
    const wear = forgeWearForJob(difficulty, this.forgeMaintenanceBalance) * factor;
    this.forgeCondition = Math.max(0, this.forgeCondition - wear);
  },
};

function restorablePoints(workshop: CraftingFacade, wanted = Number.POSITIVE_INFINITY): number {
  // No wish means all that is missing. At condition 95 of 100, a wish for 500 gives 5 and a wish
  // for -1 gives 0. The inner `Math.max` keeps the upper bound from going below zero.
  return clamp(wanted, 0, Math.max(0, workshop.getMaxForgeCondition() - workshop.forgeCondition));
}
