/*
 * Works out how strong a sword is, as a sum of four whole-number parts: quality, blade, material
 * and skills. Price, material and skill parts are rounded and held between 0 and a limit from the
 * balance table, so none of them can lower the total. The material part rests on a grade that
 * comes from the sword, its recipe or its rarity, in that order.
 */
import { SWORD_POWER_BALANCE } from '../../rules/balance/forging.ts';
import type { SwordId } from '../../rules/ids.ts';
import { clamp } from '../../rules/numbers.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { Sword } from './sword.ts';

export interface SwordPowerBreakdown {
  qualityPower: number;
  /** Rarity and base price. */
  bladePower: number;
  materialPower: number;
  skillPower: number;
  total: number;
  /** 1 to 100. */
  materialGrade: number;
}

/** For swords of which neither the materials nor the recipe are known. */
const GRADE_BY_RARITY: Readonly<Record<string, number>> = {
  Common: 35,
  Uncommon: 45,
  Rare: 62,
  Epic: 78,
  Legendary: 90,
};
const UNKNOWN_GRADE = 50;

export const swordPowerOperations = {
  getSwordPowerBreakdown(this: CraftingFacade, swordId: SwordId): SwordPowerBreakdown | null {
    const sword = this.craftingSystem.getSword(swordId);
    if (!sword) return null;
    const balance = SWORD_POWER_BALANCE;
    // The logarithm flattens high prices: a base price equal to the reference gives log10(2),
    // about 0.3, and nine times the reference gives exactly 1. A negative price counts as 0.
    const priceSteps = Math.log10(1 + Math.max(0, sword.BasePrice) / balance.baseValueReference);
    const pricePower = clamp(
      Math.round(priceSteps * balance.baseValueLogScale),
      0,
      balance.maxBaseValuePower,
    );
    const materialGrade = this.resolveSwordMaterialGrade(sword);
    // A grade below the baseline makes this negative, and the clamp further down turns it into 0
    // power.
    const gradeSteps = (materialGrade - balance.materialGradeBaseline) / balance.materialGradePerPower;
    const skills = this.skillEffects.aggregate(this.getSwordSkills(sword));

    const qualityPower = Math.max(1, Math.round(sword.Quality));
    const bladePower = (balance.rarityPower[sword.Rarity] ?? 0) + pricePower;
    const materialPower = clamp(Math.round(gradeSteps), 0, balance.maxMaterialPower);
    const skillPower = clamp(Math.round(skills.questSuccessDelta), 0, balance.maxSkillPower);
    // materialGrade is reported for information; it enters the total only through materialPower.
    return {
      qualityPower,
      bladePower,
      materialPower,
      skillPower,
      total: qualityPower + bladePower + materialPower + skillPower,
      materialGrade,
    };
  },

  /** The recorded grade; in older saves the recipe's materials or the rarity must stand in for it. */
  resolveSwordMaterialGrade(this: CraftingFacade, sword: Sword): number {
    // A grade that is missing, NaN, zero or negative falls through to the estimates below.
    if (Number.isFinite(sword.MaterialGrade) && sword.MaterialGrade > 0) {
      return clamp(Math.round(sword.MaterialGrade), 1, 100);
    }
    const recipe = sword.RecipeID > 0 ? this.recipeManager.getRecipe(sword.RecipeID) : null;
    if (!recipe || recipe.Materials.length === 0) return GRADE_BY_RARITY[sword.Rarity] ?? UNKNOWN_GRADE;
    let units = 0;
    let sum = 0;
    // A mean weighted by quantity: three units of quality 40 and one of 80 give (120 + 80) / 4 =
    // 50.
    for (const { MaterialID, Quantity } of recipe.Materials) {
      // Counting at least one unit keeps the divisor above zero, even for a quantity of 0.
      const weight = Math.max(1, Quantity);
      const material = this.materialManager.getMaterialData(MaterialID);
      units += weight;
      // A material without data counts with the recipe's own base quality.
      sum += (material?.BaseQuality ?? recipe.BaseQuality) * weight;
    }
    return clamp(Math.round(sum / units), 1, 100);
  },

  getSwordEffectivePower(this: CraftingFacade, swordId: SwordId): number {
    return this.getSwordPowerBreakdown(swordId)?.total ?? 0;
  },
};
