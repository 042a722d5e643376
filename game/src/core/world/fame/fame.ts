import type { CraftingFacade } from '../../workshop/crafting-facade.ts';

/** The score from which each level above 0 begins. */
const LEVEL_THRESHOLDS = [30, 75, 150, 300, 500] as const;
const FAME_TITLES = [
  '駆け出し鍛冶師',
  '見習い鍛冶師',
  '一人前の鍛冶師',
  '熟練鍛冶師',
  '名匠',
  '伝説の鍛冶師',
] as const;
const INFAMY_TITLES = [
  '無名',
  '危うい噂の鍛冶師',
  '闇市の常連',
  '禁忌の鍛冶師',
  '死の商人',
  '魔王の鍛冶師',
] as const;

/** What the sale of a blade does for the smith's name, best blades first. */
const FAME_BY_QUALITY = [
  { quality: 95, fame: 10 },
  { quality: 85, fame: 7 },
  { quality: 75, fame: 5 },
  { quality: 60, fame: 3 },
  { quality: 40, fame: 2 },
] as const;

export const fameOperations = {
  getReputation(this: CraftingFacade): number {
    return this.reputationScore;
  },

  setReputation(this: CraftingFacade, fame: number): void {
    this.reputationScore = Math.max(0, fame);
  },

  addReputation(this: CraftingFacade, amount: number): void {
    this.setReputation(this.reputationScore + amount);
  },

  addReputationFromSwordQuality(this: CraftingFacade, quality: number): void {
    this.addReputation(FAME_BY_QUALITY.find((row) => quality >= row.quality)?.fame ?? 1);
  },

  /** 0 to 5. */
  getReputationLevel(this: CraftingFacade): number {
    return levelOf(this.reputationScore);
  },

  getReputationTitle(this: CraftingFacade): string {
    return FAME_TITLES[levelOf(this.reputationScore)]!;
  },

  getInfamy(this: CraftingFacade): number {
    return this.infamyScore;
  },

  setInfamy(this: CraftingFacade, infamy: number): void {
    this.infamyScore = Math.max(0, infamy);
  },

  addInfamy(this: CraftingFacade, amount: number): void {
    this.setInfamy(this.infamyScore + amount);
  },

  /** 0 to 5. */
  getInfamyLevel(this: CraftingFacade): number {
    return levelOf(this.infamyScore);
  },

  getInfamyTitle(this: CraftingFacade): string {
    return INFAMY_TITLES[levelOf(this.infamyScore)]!;
  },
};

function levelOf(score: number): number {
  return LEVEL_THRESHOLDS.filter((threshold) => score >= threshold).length;
}
