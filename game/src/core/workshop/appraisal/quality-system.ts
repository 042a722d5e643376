/*
 * Works out the quality of a new blade and translates a quality into rank, price, strength and
 * durability. Crafting blends recipe, materials and skill by three weights, adds a random swing
 * and lifts the result to a floor that ignores the dice. Two ranges run through the code:
 * ingredients, skill and new blades are held to 1 to 100, while ranks and multipliers accept
 * values up to the higher craft limit. Weights and variance are the state that can be saved; the
 * random generator is not part of it.
 */
import { MAX_CRAFT_QUALITY } from '../../rules/balance/forging.ts';
import { clamp, intDiv, roundHalfEven, roundToDecimals } from '../../rules/numbers.ts';
import { type Rng, SystemRng } from '../../rules/random.ts';

export interface QualityResult {
  /** 1 to 200. */
  FinalQuality: number;
  /** 0 to 6. */
  Rank: number;
  RankName: string;
  PriceMultiplier: number;
  StatsMultiplier: number;
  Description: string;
}

/** Units that went into a blade, or a whole sword melted down. */
export interface QualityInput {
  Quality: number;
  /**
   * Left out, the quality of the units stands in for it.
   */
  BaseQuality?: number;
  Quantity: number;
}

export interface QualitySystemState {
  skillInfluence: number;
  materialInfluence: number;
  baseInfluence: number;
  randomVariance: number;
}

/** Best first: a quality has the first rank whose lower bound it reaches. */
const RANKS = [
  { rank: 6, from: 101, name: '極域', description: '人の技の域を超えている。神代の炉だけが届く出来栄え。' },
  { rank: 5, from: 96, name: '伝説級', description: '伝説に残るほどの完璧な出来栄え。' },
  { rank: 4, from: 81, name: '傑作', description: '熟練の職人による傑作。' },
  { rank: 3, from: 61, name: '優良品', description: '非常に優れた品質。' },
  { rank: 2, from: 41, name: '良品', description: '良質な仕上がり。' },
  { rank: 1, from: 21, name: '普通', description: '標準的な品質。' },
] as const;
/**
 * Catches what no bound above reaches, which is quality 1 to 20.
 */
const LOWEST_RANK = { rank: 0, name: '粗悪品', description: 'やや粗い作り。' } as const;

/** What fine materials and a fine recipe secure, however poor the units or the dice. */
const QUALITY_FLOOR = {
  /** A unit counts at least this share of its material's base quality. */
  intrinsicMaterialFloorFactor: 0.65,
  pedigreeRecipeFloorInfluence: 0.35,
  pedigreeMaterialFloorInfluence: 0.3,
  pedigreeSkillFloorInfluence: 0.05,
} as const;

const inBookRange = (quality: number) => clamp(quality, 1, 100);
const inCraftRange = (quality: number) => clamp(quality, 1, MAX_CRAFT_QUALITY);

function rankOf(quality: number) {
  const held = inCraftRange(quality);
  // find stops at the first match, so the order of the table decides: 96 misses 101 and is rank 5,
  // though it also reaches the lower bounds.
  return RANKS.find((rank) => held >= rank.from) ?? LOWEST_RANK;
}

/** Decides how good a new blade is, and what a quality means in ranks, prices and strength. */
export class QualitySystem {
  /**
   * The starting weights of skill, material and base add up to 1, which keeps the blend on the
   * same scale as its parts.
   */
  private skillInfluence = 0.3;
  private materialInfluence = 0.5;
  private baseInfluence = 0.2;
  private randomVariance = 10;
  private readonly rng: Rng;

  constructor(rng: Rng = new SystemRng()) {
    this.rng = rng;
  }

  /** An integer from 1 to 100. Each call takes one draw, even when nothing may vary. */
  calculateCraftedQuality(
    baseQuality: number,
    inputs: readonly QualityInput[],
    craftingSkill: number,
  ): number {
    const base = inBookRange(baseQuality);
    const skill = inBookRange(craftingSkill);
    const { effective, pedigree } = weighInputs(inputs);
    const raw = base * this.baseInfluence + effective * this.materialInfluence + skill * this.skillInfluence;
    // The upper bound is exclusive, hence the + 1: a variance of 10 swings from -10 to 10.
    const swing = this.rng.nextIntBetween(-this.randomVariance, this.randomVariance + 1);
    // The floor goes by the materials' base quality, not by the units used. Recipe 50, material 50
    // and skill 1 secure 17.5 + 15 + 0.05, rounded to 33.
    const floor = roundHalfEven(
      base * QUALITY_FLOOR.pedigreeRecipeFloorInfluence +
        pedigree * QUALITY_FLOOR.pedigreeMaterialFloorInfluence +
        skill * QUALITY_FLOOR.pedigreeSkillFloorInfluence,
    );
    // The floor is applied after the swing, so bad luck cannot break through it, and the last
    // clamp keeps a lucky blade at 100 or below.
    return inBookRange(Math.max(roundHalfEven(raw) + swing, floor));
  }

  getQualityResult(quality: number): QualityResult {
    return {
      FinalQuality: inCraftRange(quality),
      Rank: this.getQualityRank(quality),
      RankName: this.getQualityRankName(quality),
      PriceMultiplier: this.calculatePriceMultiplier(quality),
      StatsMultiplier: this.calculateStatsMultiplier(quality),
      Description: this.getQualityDescription(quality),
    };
  }

  getQualityRank(quality: number): number {
    return rankOf(quality).rank;
  }

  getQualityRankName(quality: number): string {
    return rankOf(quality).name;
  }

  getQualityDescription(quality: number): string {
    return rankOf(quality).description;
  }

  calculatePriceMultiplier(quality: number): number {
    // Grows with the square of quality: 50 gives 1.2, 100 gives 3 and 200 gives 10.2.
    return roundToDecimals(0.6 + 2.4 * (inCraftRange(quality) / 100) ** 2, 2);
  }

  calculateStatsMultiplier(quality: number): number {
    // Grows in a straight line: 50 gives 1.1, 100 gives 1.5.
    return roundToDecimals(0.7 + (inCraftRange(quality) / 100) * 0.8, 2);
  }

  /** Quality above 100 sharpens a blade, but makes it no tougher. */
  calculateDurability(baseDurability: number, quality: number): number {
    // The clamp to 100 before the multiplier sets the limit: a base of 100 gives at most 150.
    return Math.max(1, roundHalfEven(baseDurability * this.calculateStatsMultiplier(inBookRange(quality))));
  }

  /** 0 to 49. */
  calculateQuestSuccessBonus(quality: number): number {
    return intDiv(inBookRange(quality) - 1, 2);
  }

  /** 0 to 30. */
  calculateRareMaterialBonus(quality: number): number {
    return intDiv((inBookRange(quality) - 1) * 30, 99);
  }

  getRecommendedQuality(craftingDifficulty: number): number {
    // Runs from 30 at difficulty 1 to 90 at difficulty 10; difficulty 5 gives 30 + 26 = 56, the
    // fraction being dropped.
    return 30 + intDiv((clamp(craftingDifficulty, 1, 10) - 1) * 60, 9);
  }

  calculateAverageQuality(qualities: readonly number[] = []): number {
    // Nothing to average counts as middling, as it does in weighInputs, and avoids dividing by
    // zero.
    if (qualities.length === 0) return 50;
    const sum = qualities.reduce((total, quality) => total + inBookRange(quality), 0);
    return intDiv(sum, qualities.length);
  }

  compareQualities(a: number, b: number): string {
    if (a === b) return '同等の品質';
    // The ranks come from clamped qualities, but the difference below uses the numbers as given.
    const ranks = `（${this.getQualityRankName(a)} vs ${this.getQualityRankName(b)}）`;
    return a > b ? `${a - b}ポイント上回る${ranks}` : `${b - a}ポイント下回る${ranks}`;
  }

  /** Only the proportions count: the three weights always add up to 1. */
  setQualityInfluence(skill: number, material: number, base: number): void {
    // Clamped before sharing, so a weight above 1 counts as 1: 2, 1 and 1 give a third each.
    const weights = [skill, material, base].map((weight) => clamp(weight, 0, 1));
    // With three zeros the divisor becomes 1 instead of 0, so the shares are 0 and not NaN.
    const sum = weights.reduce((total, weight) => total + weight, 0) || 1;
    const [skillShare = 0, materialShare = 0, baseShare = 0] = weights.map((weight) => weight / sum);
    this.skillInfluence = skillShare;
    this.materialInfluence = materialShare;
    this.baseInfluence = baseShare;
  }

  setRandomVariance(variance: number): void {
    this.randomVariance = clamp(variance, 0, 30);
  }

  toState(): QualitySystemState {
    const { skillInfluence, materialInfluence, baseInfluence, randomVariance } = this;
    return { skillInfluence, materialInfluence, baseInfluence, randomVariance };
  }

  /**
   * Takes the numbers as they are, without the clamping and sharing of the setters, so it expects
   * a state that toState produced.
   */
  loadState(state: QualitySystemState): void {
    this.skillInfluence = state.skillInfluence;
    this.materialInfluence = state.materialInfluence;
    this.baseInfluence = state.baseInfluence;
    this.randomVariance = state.randomVariance;
  }
}

/** Mean quality as the blade feels it, and mean quality by the materials' reputation alone. */
function weighInputs(inputs: readonly QualityInput[]): { effective: number; pedigree: number } {
  if (inputs.length === 0) return { effective: 50, pedigree: 50 };
  let units = 0;
  let effective = 0;
  let pedigree = 0;
  for (const input of inputs) {
    const quality = inBookRange(input.Quality);
    const material = inBookRange(input.BaseQuality ?? quality);
    // A quantity of zero or less still weighs as one unit, so the total is never 0.
    const weight = Math.max(1, input.Quantity);
    units += weight;
    // Two units of quality 30 from a material of 80 count as 52 each, since 80 * 0.65 = 52 is the
    // better number.
    effective += Math.max(quality, material * QUALITY_FLOOR.intrinsicMaterialFloorFactor) * weight;
    pedigree += material * weight;
  }
  return { effective: effective / units, pedigree: pedigree / units };
}
