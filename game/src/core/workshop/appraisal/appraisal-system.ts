/*
 * Prices a sword, rates its erosion and settles its unique skill. An appraisal takes the
 * multipliers from the quality system, picks or rolls a skill, adds up blade and skill gold,
 * applies the rarity factors and writes the outcome into the sword. The sword then carries that
 * result, and later calls return it without touching the random generator unless a refresh is
 * asked for. Tables and chances are held per instance, and the setters change them for later
 * appraisals only.
 */
import { copyBalance, mergeBalance } from '../../rules/balance/balance-table.ts';
import {
  DEFAULT_RARITY_PRICE_PREMIUM_BALANCE,
  DEFAULT_UNIQUE_SKILL_BALANCE,
  type RarityPricePremiumBalance,
  rarityPricePremium,
  type UniqueSkillBalance,
} from '../../rules/balance/forging.ts';
import { DEFAULT_SKILL_VALUE_TABLE, DEFAULT_UNKNOWN_SKILL_VALUE } from '../../rules/balance/skill-values.ts';
import type { Turn } from '../../rules/ids.ts';
import { clamp, intDiv, truncInt } from '../../rules/numbers.ts';
import { type Rng, SystemRng } from '../../rules/random.ts';
import type { AppraisalResult, Sword } from '../swords/sword.ts';
import { QualitySystem } from './quality-system.ts';

export interface AppraiseOptions {
  /** Appraises again what was appraised before. */
  refresh?: boolean;
  /** The skill to keep. An empty text keeps the blade without one. */
  preserveSkill?: string;
}

const BASE_DURABILITY = 100;
/**
 * A rarity that is not listed adds no erosion of its own.
 */
const RARITY_EROSION_BASE: Readonly<Record<string, number>> = {
  Common: 0,
  Rare: 10,
  Epic: 25,
  Legendary: 40,
};
/** Plain blades sell a little above their worth: they are what most people need. */
const PLAIN_BLADE_FACTOR = 1.15;
/**
 * Uncommon has no entry in the starting value multipliers, so it counts as 1 there and gets the
 * plain factor like Common.
 */
const PLAIN_RARITIES = ['Common', 'Uncommon'];

/** Finds out what a sword is worth, how far it erodes its bearer, and which skill sleeps in it. */
export class AppraisalSystem {
  private rarityValueMultiplier: Record<string, number> = { Common: 1, Rare: 1.2, Epic: 1.5, Legendary: 2 };
  private uniqueSkillPool: readonly string[] = [
    '炎帝の加護',
    '氷結の刃',
    '雷神の怒り',
    '吸血の呪詛',
    '聖光の祝福',
    '魔力増幅',
    '会心強化',
    '不壊の刃',
  ];
  private skillValueTable: Record<string, number> = copyBalance(DEFAULT_SKILL_VALUE_TABLE);
  private unknownSkillValue: number = DEFAULT_UNKNOWN_SKILL_VALUE;
  private uniqueSkillBalance = copyBalance(DEFAULT_UNIQUE_SKILL_BALANCE);
  private rarityPricePremiumBalance = copyPremium(DEFAULT_RARITY_PRICE_PREMIUM_BALANCE);
  /**
   * In percentage points, never below 0.
   */
  private bonusUniqueChance = 0;
  private readonly qualitySystem: QualitySystem;
  private readonly rng: Rng;

  constructor(qualitySystem = new QualitySystem(), rng: Rng = new SystemRng()) {
    this.qualitySystem = qualitySystem;
    this.rng = rng;
  }

  /** Writes the result into the sword. A sword that is appraised already keeps its result, and nothing is drawn. */
  appraise(
    sword: Sword,
    currentDay: Turn,
    { refresh, preserveSkill }: AppraiseOptions = {},
  ): AppraisalResult {
    // Returns the stored object itself, not a copy. A refresh works the value out anew, so a skill
    // multiplier that applySkillValue put on the old result is not in the new one.
    if (sword.Appraised && sword.AppraisalResult && !refresh) return sword.AppraisalResult;
    const quality = this.qualitySystem.getQualityResult(sword.Quality);
    // An empty rarity is treated as Common in the result; the sword's own field is left alone.
    const rarity = sword.Rarity || 'Common';
    // `??` lets an empty preserveSkill through, so the blade stays without a skill and no roll is
    // made. A rolled skill is kept only in the result, not among the inherited ones, so a refresh
    // without preserveSkill may roll a different one.
    const uniqueSkill = preserveSkill ?? this.findUniqueSkill(sword, rarity);
    // The check keeps the fixed skill from being listed twice when the sword is appraised again.
    if (sword.FixedUniqueSkill && !sword.InheritedSkills.includes(sword.FixedUniqueSkill)) {
      sword.InheritedSkills.push(sword.FixedUniqueSkill);
    }
    let skillGold = 0;
    // The set counts a skill once even if it is both shown and inherited. The empty text may be in
    // it and is worth 0.
    for (const skill of new Set([uniqueSkill, ...sword.InheritedSkills])) skillGold += this.skillValue(skill);
    // Skills gain from quality as the blade does: 4000 gold at a multiplier of 1.2 counts 4800.
    const skillPart = truncInt(skillGold * quality.PriceMultiplier);
    // Even a blade without a base price counts 1, so the later factors have something to work on.
    const bladePart = Math.max(1, truncInt(sword.BasePrice * quality.PriceMultiplier));
    // A Legendary blade of quality 100 and base price 100 has a blade part of 300; doubled for
    // rarity and with a premium of 1.3 it comes to 780. A rarity without a multiplier counts as 1.
    const value =
      (bladePart + skillPart) *
      (this.rarityValueMultiplier[rarity] ?? 1) *
      rarityPricePremium(rarity, sword.Quality, this.rarityPricePremiumBalance) *
      (PLAIN_RARITIES.includes(rarity) ? PLAIN_BLADE_FACTOR : 1);
    const result: AppraisalResult = {
      Quality: sword.Quality,
      Rank: quality.Rank,
      RankName: quality.RankName,
      Rarity: rarity,
      PriceMultiplier: quality.PriceMultiplier,
      StatsMultiplier: quality.StatsMultiplier,
      AppraisedValue: Math.max(1, truncInt(value)),
      Durability: this.qualitySystem.calculateDurability(BASE_DURABILITY, sword.Quality),
      ErosionLevel: this.erosionFor(sword),
      UniqueSkill: uniqueSkill,
      AppraisedDay: currentDay,
    };
    // The flag and the result belong together: the shortcut at the top needs both. Sword and
    // caller share one result object, and applySkillValue relies on that when it raises the value
    // afterwards.
    sword.Appraised = true;
    sword.AppraisalResult = result;
    sword.FinalPrice = result.AppraisedValue;
    sword.QualityRank = result.RankName;
    return result;
  }

  isAppraised(sword: Sword): boolean {
    return sword.Appraised;
  }

  /** Gold that a skill adds to an appraisal. */
  skillValue(skill: string): number {
    // A skill missing from the table still has a price, the one for unknown skills.
    return skill === '' ? 0 : (this.skillValueTable[skill] ?? this.unknownSkillValue);
  }

  calculateErosion(rarity: string, quality: number, bonus = 0): number {
    // Rare at quality 50 gives 10 + 10 = 20.
    return clamp((RARITY_EROSION_BASE[rarity] ?? 0) + intDiv(quality, 5) + bonus, 0, 100);
  }

  /** Purified points come off after the cap, so a purification always shows. */
  erosionFor(sword: Sword): number {
    const purified = sword.PurifiedErosion ?? 0;
    // NaN would pass into the result and spoil it, so anything not finite counts as no
    // purification.
    const relief = Number.isFinite(purified) ? clamp(purified, 0, 100) : 0;
    // Capping before the relief matters: 110 capped to 100 less 25 is 75, where an uncapped sum
    // would leave 85.
    return clamp(this.calculateErosion(sword.Rarity, sword.Quality, sword.BonusErosion) - relief, 0, 100);
  }

  /** A skill of the pool, or the empty text. A blade that cannot carry one draws nothing. */
  rollUniqueSkill(rarity: string, quality: number, crafterSkill = 0): string {
    const balance = this.uniqueSkillBalance;
    // Rarity or high quality is enough alone; a lower quality also passes if the smith's skill
    // reaches the master's mark.
    const eligible =
      rarity === 'Epic' ||
      rarity === 'Legendary' ||
      quality >= balance.eligibleQuality ||
      (crafterSkill >= balance.masterSkill && quality >= balance.masterEligibleQuality);
    if (!eligible || this.uniqueSkillPool.length === 0) return '';
    // Stays in force for blades that got in by quality or skill and are neither Epic nor
    // Legendary.
    let chance = balance.chanceHighQuality;
    if (rarity === 'Legendary') chance = balance.chanceLegendary;
    else if (rarity === 'Epic') chance = balance.chanceEpic;
    // Quality below the pivot lowers the chance. Each step is clamped before the next, so a
    // deficit cannot eat into the later bonuses. Epic at quality 100 and skill 20 gives 35 + 10 +
    // 5 = 50.
    chance = clamp(chance + intDiv(quality - balance.qualityPivot, balance.qualityDivisor), 0, 100);
    chance = clamp(chance + intDiv(crafterSkill, balance.skillDivisor), 0, 100);
    chance = clamp(chance + this.bonusUniqueChance, 0, 100);
    // Gives 0 to 99, so a chance of 0 never hits and a chance of 100 always does.
    const roll = this.rng.nextIntBetween(0, 100);
    if (roll >= chance) return '';
    // A hit takes a second draw to pick the skill, a miss only the first. Changing that would
    // shift every later number of a seeded generator.
    return this.uniqueSkillPool[this.rng.nextInt(this.uniqueSkillPool.length)]!;
  }

  /**
   * Prints the stored result, so changes made to the sword since its appraisal do not show, apart
   * from its name.
   */
  formatAppraisal(sword: Sword): string {
    const result = sword.AppraisalResult;
    if (!sword.Appraised || !result) {
      return `【${sword.SwordName}】\n状態: 未鑑定（真の姿は鑑定魔法で明らかになる）`;
    }
    const lines = [
      `【${sword.SwordName}】★鑑定済み`,
      `レア度: ${result.Rarity}`,
      `品質: ${result.Quality} (${result.RankName})`,
      `真価: ${result.AppraisedValue}G`,
      `耐久度: ${result.Durability}`,
      `浸食度: ${result.ErosionLevel}/100`,
      `ユニークスキル: ${result.UniqueSkill || 'なし'}`,
    ];
    return `${lines.join('\n')}\n`;
  }

  setRarityValueMultiplier(changes: Readonly<Record<string, number>>): void {
    // Rarities not named in the changes keep their factor.
    this.rarityValueMultiplier = { ...this.rarityValueMultiplier, ...changes };
  }

  setUniqueSkillPool(skills: readonly string[]): void {
    // Copied, so later changes to the caller's list have no effect. An empty pool turns rolling
    // off, draws included.
    this.uniqueSkillPool = [...skills];
  }

  setSkillValueTable(changes: Readonly<Record<string, number>>, unknownSkillValue?: number): void {
    this.skillValueTable = { ...this.skillValueTable, ...changes };
    if (unknownSkillValue !== undefined) this.unknownSkillValue = unknownSkillValue;
  }

  getUniqueSkillBalance(): UniqueSkillBalance {
    return copyBalance(this.uniqueSkillBalance);
  }

  setUniqueSkillBalance(changes: Partial<UniqueSkillBalance>): void {
    this.uniqueSkillBalance = mergeBalance(this.uniqueSkillBalance, changes);
  }

  getRarityPricePremiumBalance(): RarityPricePremiumBalance {
    return copyPremium(this.rarityPricePremiumBalance);
  }

  setRarityPricePremiumBalance(changes: Partial<RarityPricePremiumBalance>): void {
    // Merged separately, because the spread below would otherwise replace the whole nested table
    // and drop the rarities not named.
    const premiumByRarity = { ...this.rarityPricePremiumBalance.premiumByRarity, ...changes.premiumByRarity };
    this.rarityPricePremiumBalance = { ...this.rarityPricePremiumBalance, ...changes, premiumByRarity };
  }

  getBonusUniqueChance(): number {
    return this.bonusUniqueChance;
  }

  /** Percentage points that the master forge adds to every roll for a unique skill. */
  setBonusUniqueChance(points: number): void {
    // Replaces the earlier bonus rather than adding to it; negative points count as 0.
    this.bonusUniqueChance = Math.max(0, points);
  }

  /**
   * Inherited skills come first, then the fixed one. `||` also passes over empty texts, and dice
   * are thrown only when both are lacking.
   */
  private findUniqueSkill(sword: Sword, rarity: string): string {
    return (
      sword.InheritedSkills[0] ||
      sword.FixedUniqueSkill ||
      this.rollUniqueSkill(rarity, sword.Quality, sword.CrafterSkillLevel)
    );
  }
}

/**
 * The nested table needs its own copy, since a spread alone would share it and let a reader of the
 * balance change the live one.
 */
function copyPremium(table: Readonly<RarityPricePremiumBalance>): RarityPricePremiumBalance {
  return { ...table, premiumByRarity: { ...table.premiumByRarity } };
}
