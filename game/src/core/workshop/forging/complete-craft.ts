/*
 * Turns a worked charge into a registered sword. Materials and melted swords become one list of
 * quality inputs, from which quality and mutation are rolled; the resulting quality then feeds
 * rarity, rank and price. Once registered, the sword gets its material cost, chronicle and
 * inherited skills, and then the recipe history, the smith's experience and the discoveries are
 * brought up to date before the appraisal closes the work. Mutation draws from `rng` and rarity
 * from `varianceRng`, so adding or moving a call changes what the same dice give.
 */
import { rarityDowngradeChance, rarityUpgradeChance, shiftRarity } from '../../rules/balance/forging.ts';
import { masterForgeQualityBonus } from '../../rules/balance/workshop.ts';
import type { SwordId } from '../../rules/ids.ts';
import { clamp, truncInt } from '../../rules/numbers.ts';
import type { QualityInput } from '../appraisal/quality-system.ts';
import type { CraftingFacade } from '../crafting-facade.ts';
import type { MutationOutcome, SwordMaterialSummary } from '../records.ts';
import type { ChronicleType, Sword } from '../swords/sword.ts';
import type { ForgeCharge } from './charges.ts';

/**
 * The rarity a blade ends up with, and the step that led there; `writeOrigin` tells the chronicle
 * about a shift other than 0.
 */
export interface RarityVariance {
  rarity: string;
  /** -1, 0 or 1. */
  shift: number;
}

const NO_MUTATION: Readonly<MutationOutcome> = {
  kind: 'None',
  qualityDelta: 0,
  addedSkill: '',
  bonusErosion: 0,
  label: '',
};

/** Shares of the mutations, in percent; the rest are curses. */
const GREAT_SUCCESS_SHARE = 45;
/**
 * Added to the share above it when compared: a kind roll below 45 is a great success, 45 to 79 a
 * skill surge, and 80 or more a curse.
 */
const SKILL_SURGE_SHARE = 35;

const UNKNOWN_MATERIAL_GRADE = 50;

export const completeCraftOperations = {
  /** Every sword of the workshop is born here. The order of the steps is the order of the dice. */
  completeCraft(this: CraftingFacade, charge: ForgeCharge, skill: number, extraQuality = 0): SwordId {
    const { design, materialQualities, swordMaterials, combination } = charge;
    const recipeId = design.RecipeID;
    // A melted sword joins as a single unit whose quality is also its base quality, so it counts
    // in the material grade like one unit of material.
    const inputs: QualityInput[] = [
      ...materialQualities,
      ...swordMaterials.map(({ quality }) => ({ Quality: quality, Quantity: 1, BaseQuality: quality })),
    ];
    const { quality, mutation } = rollQuality(this, design.BaseQuality, inputs, skill, extraQuality);
    // Uses the finished quality, so what the mutation and the master forge added counts here too.
    const { rarity, shift } = this.applyRarityVariance(design.Rarity, quality, skill);
    const { RankName, PriceMultiplier } = this.qualitySystem.getQualityResult(quality);
    // The design's own skill goes first. `finalizeForge` passes a design without one, so for its
    // blades the skill comes from the recipe.
    const recipeSkill = this.recipeManager.getRecipe(recipeId)?.FixedUniqueSkill;
    const swordId = this.craftingSystem.registerCraftedSword({
      recipeId,
      swordName: design.SwordName,
      quality,
      qualityRank: RankName,
      basePrice: design.BasePrice,
      finalPrice: truncInt(design.BasePrice * PriceMultiplier),
      currentDay: this.currentDay,
      crafterSkill: skill,
      category: design.Category,
      rarity,
      materialGrade: this.averageMaterialGrade(inputs),
      fixedUniqueSkill: design.FixedUniqueSkill || recipeSkill || undefined,
      appearanceKey: design.AppearanceKey || undefined,
    });
    const sword = this.craftingSystem.getSword(swordId)!;
    // Counts the base price whatever the quality of the units: 3 units at 20 add 60. An unknown
    // material adds 0, and melted swords add nothing.
    for (const { MaterialID, Quantity } of materialQualities) {
      sword.MaterialCost += (this.materialManager.getMaterialData(MaterialID)?.BasePrice ?? 0) * Quantity;
    }
    this.deepenMaterialKnowledge(materialQualities);
    writeOrigin(this, sword, mutation, shift, swordMaterials);
    this.recordCraftedRecipe(recipeId, swordId, quality);
    this.gainCraftingExperience(design.CraftingDifficulty, design.SkillRequirement);
    // The sword is remembered only when `unlockRecipe` returns true; `wasRecipeDiscoveredBy`
    // answers from this set.
    if (this.recipeManager.unlockRecipe(recipeId)) this.recipeBirths.add(swordId);
    if (combination) this.recordDiscovery(combination, sword);
    // Comes last, when the sword already carries its cost, inherited skills, erosion and first
    // chronicle lines.
    this.appraiseSword(swordId, { birth: true });
    return swordId;
  },

  /** 1 to 100: the standing of what went into the blade, whatever the quality of the units. */
  averageMaterialGrade(this: CraftingFacade, inputs: readonly QualityInput[]): number {
    // With no inputs the division by `units` below would give NaN.
    if (inputs.length === 0) return UNKNOWN_MATERIAL_GRADE;
    let units = 0;
    let sum = 0;
    // A mean weighted by quantity: two units of base 40 and one of 70 give (80 + 70) / 3 = 50. A
    // quantity below 1 still weighs as one unit, and an input without a BaseQuality is judged by
    // its own quality.
    for (const { Quality, BaseQuality = Quality, Quantity } of inputs) {
      const weight = Math.max(1, Quantity);
      units += weight;
      sum += clamp(BaseQuality, 1, 100) * weight;
    }
    return clamp(Math.round(sum / units), 1, 100);
  },

  // The first roll decides whether anything happens, the second which kind it is. No mutation
  // costs one call to the dice, a great success or a skill surge three, a curse four.
  rollMutation(this: CraftingFacade): MutationOutcome {
    const chance = clamp(this.mutationChance + this.mastery.mutationChanceBonus, 0, 100);
    const roll = this.rng.nextIntBetween(0, 100);
    // Hands out a copy, so a caller that changes its outcome leaves the shared constant as it is.
    if (roll >= chance) return { ...NO_MUTATION };
    const kind = this.rng.nextIntBetween(0, 100);
    if (kind < GREAT_SUCCESS_SHARE) {
      const qualityDelta = this.rng.nextIntBetween(10, 21);
      return { ...NO_MUTATION, kind: 'GreatSuccess', qualityDelta, label: '大成功' };
    }
    if (kind < GREAT_SUCCESS_SHARE + SKILL_SURGE_SHARE) {
      // The pool must hold at least one skill, as the pick is used without a check.
      const addedSkill = this.mutationSkillPool[this.rng.nextInt(this.mutationSkillPool.length)]!;
      return { ...NO_MUTATION, kind: 'SkillSurge', addedSkill, label: `スキル開花(${addedSkill})` };
    }
    const qualityDelta = this.rng.nextIntBetween(0, 6);
    const bonusErosion = this.rng.nextIntBetween(15, 31);
    return { ...NO_MUTATION, kind: 'Cursed', qualityDelta, bonusErosion, label: '呪い' };
  },

  /** Dice are thrown only for a blade that has a rarity to rise or fall to. */
  applyRarityVariance(this: CraftingFacade, rarity: string, quality: number, skill: number): RarityVariance {
    const upgradeChance = rarityUpgradeChance(quality, skill, this.rarityVarianceBalance);
    // A blade with any chance to rise is never tested for a fall: with an upgrade chance of 5 the
    // `||` below does not ask for the downgrade chance at all.
    const shift = upgradeChance > 0 ? 1 : -1;
    const chance = upgradeChance || rarityDowngradeChance(quality, this.rarityVarianceBalance);
    const shifted = shiftRarity(rarity, shift);
    if (chance === 0 || shifted === rarity) return { rarity, shift: 0 };
    const roll = this.varianceRng.nextIntBetween(0, 100);
    return roll < chance ? { rarity: shifted, shift } : { rarity, shift: 0 };
  },
};

/** Everything but the master forge ends at 100, so each step is cut there and the master forge comes last. */
function rollQuality(
  workshop: CraftingFacade,
  baseQuality: number,
  inputs: readonly QualityInput[],
  skill: number,
  extraQuality: number,
): { quality: number; mutation: MutationOutcome } {
  const { mastery, masterForgeLevel, masterForgeBalance } = workshop;
  let quality = workshop.qualitySystem.calculateCraftedQuality(baseQuality, inputs, skill);
  // Because each step is cut on its own, their order matters: 95 with a bonus of 10 becomes 100,
  // and an extra quality of -20 then leaves 80, not 85.
  quality = clamp(quality + mastery.forgeQualityBonus, 1, 100);
  quality = clamp(quality + extraQuality, 1, 100);
  const mutation = workshop.rollMutation();
  quality = clamp(quality + mutation.qualityDelta, 1, 100);
  quality += masterForgeQualityBonus(masterForgeLevel, masterForgeBalance);
  // The master forge may lift the blade past 100, and `maxCraftQuality` is the last limit.
  return { quality: Math.min(quality, masterForgeBalance.maxCraftQuality), mutation };
}

/** The first lines of the chronicle, and what mutation and melted swords leave in the blade. */
function writeOrigin(
  workshop: CraftingFacade,
  sword: Sword,
  mutation: MutationOutcome,
  rarityShift: number,
  melted: readonly SwordMaterialSummary[],
): void {
  const registry = workshop.craftingSystem;
  const swordId = sword.SwordID;
  const note = (Type: ChronicleType, Text: string) =>
    registry.addChronicle(swordId, { Day: workshop.currentDay, Type, Text });
  // A mutation passes 0 generations, as no sword was melted for it. Erosion grows only with a
  // curse; the other kinds bring 0.
  if (mutation.kind !== 'None') {
    registry.applyInheritance(swordId, 0, [mutation.addedSkill]);
    sword.BonusErosion += mutation.bonusErosion;
    note('Crafted', `鍛冶中に変異: ${mutation.label}`);
  }
  if (rarityShift > 0) {
    note('Crafted', `打ち上がりの奇跡——想定を超え、格上の魔剣（${sword.Rarity}）として生まれた`);
  }
  if (rarityShift < 0) note('Crafted', `出来に綻び——格が一段落ち、${sword.Rarity}の魔剣となった`);
  if (melted.length === 0) {
    note('Crafted', `${sword.SwordName}が打たれた`);
    return;
  }
  // One more than the most inherited of the melted swords: counts of 0 and 2 give 3. The return
  // above keeps an empty list away, for which `Math.max` would give -Infinity.
  const generations = Math.max(...melted.map(({ inheritanceCount }) => inheritanceCount)) + 1;
  registry.applyInheritance(
    swordId,
    generations,
    melted.flatMap(({ skills }) => skills),
  );
  note('Reforged', `${melted.length}振りの魔剣を素材に打ち直された`);
}
