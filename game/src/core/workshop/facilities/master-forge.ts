/*
 * Sells levels of the master forge and works out what each one costs and gives.
 * `getMasterForgeInfo` derives all figures from the level and the balance, and `investMasterForge`
 * calls it twice: before paying for the price, afterwards for the new bonuses. The level on the
 * facade is the source; the appraisal system only receives the unique-chance bonus that follows
 * from it.
 */
import {
  masterForgeCost,
  masterForgeQualityBonus,
  masterForgeUniqueChanceBonus,
} from '../../rules/balance/workshop.ts';
import { formatInt } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';

export interface MasterForgeInfo {
  level: number;
  maxLevel: number;
  qualityBonus: number;
  uniqueChanceBonus: number;
  /** The next level's cost and bonuses; null at the highest level. */
  nextCost: number | null;
  nextQualityBonus: number | null;
  nextUniqueChanceBonus: number | null;
}

/**
 * A refusal carries the unchanged level and a cost of 0, so `cost` is always the gold really
 * taken.
 */
export interface MasterForgeResult {
  ok: boolean;
  level: number;
  cost: number;
  message: string;
}

export const masterForgeOperations = {
  getMasterForgeInfo(this: CraftingFacade): MasterForgeInfo {
    const { masterForgeLevel: level, masterForgeBalance: balance } = this;
    const hasNext = level < balance.maxLevel;
    // The cost is looked up by the current level but the next bonuses by `level + 1`: at level 0,
    // 500000 gold buys the bonuses of level 1.
    return {
      level,
      maxLevel: balance.maxLevel,
      qualityBonus: masterForgeQualityBonus(level, balance),
      uniqueChanceBonus: masterForgeUniqueChanceBonus(level, balance),
      nextCost: hasNext ? masterForgeCost(level, balance) : null,
      nextQualityBonus: hasNext ? masterForgeQualityBonus(level + 1, balance) : null,
      nextUniqueChanceBonus: hasNext ? masterForgeUniqueChanceBonus(level + 1, balance) : null,
    };
  },

  investMasterForge(this: CraftingFacade): MasterForgeResult {
    this.lastError = '';
    // Read before the level rises, as afterwards it would be the price of the following level.
    const cost = this.getMasterForgeInfo().nextCost;
    // Null means the highest level is reached, and is tested first so that the comparison gets a
    // number.
    if (cost === null || this.playerGold < cost) {
      this.lastError =
        cost === null ? '神代の鍛冶場はこれ以上高められない' : `資金不足（${formatInt(cost)}G 必要）`;
      return { ok: false, level: this.masterForgeLevel, cost: 0, message: this.lastError };
    }
    this.playerGold -= cost;
    this.masterForgeLevel += 1;
    // Must follow the increase, or the appraisal system would get the old level's bonus.
    this.applyMasterForgeEffect();
    const { level, qualityBonus, uniqueChanceBonus } = this.getMasterForgeInfo();
    const message = `神代の鍛冶場を高めた（品質+${qualityBonus}・魂宿り+${uniqueChanceBonus}%）`;
    return { ok: true, level, cost, message };
  },

  getMasterForgeLevel(this: CraftingFacade): number {
    return this.masterForgeLevel;
  },

  /** The appraisal system does not save the bonus: apply it again after loading. */
  applyMasterForgeEffect(this: CraftingFacade): void {
    // Passes the whole bonus for the level, not the increase, so repeating the call does not add
    // it up.
    this.appraisalSystem.setBonusUniqueChance(
      masterForgeUniqueChanceBonus(this.masterForgeLevel, this.masterForgeBalance),
    );
  },
};
