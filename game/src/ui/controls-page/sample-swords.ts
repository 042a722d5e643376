/*
 * Builds complete sword records from a short table, so the gallery can show them without forging
 * anything. Each row of SAMPLES gives what differs, and the mapping fills in the rest, with a few
 * exceptions chosen by position.
 */
import { RECIPE_DATA } from '../../core/rules/database/index.ts';
import type { Sword } from '../../core/workshop/swords/sword.ts';

interface Sample {
  recipe: number;
  rarity: string;
  quality: number;
  rank: string;
  erosion: number;
  skill: string;
  price: number;
}
/**
 * One row per rarity, in the order of the gallery's RARITIES. The last row holds the extremes:
 * quality 112, erosion 100 and price 0.
 */
const SAMPLES: readonly Sample[] = [
  { recipe: 1, rarity: 'Common', quality: 41, rank: '普通', erosion: 6, skill: '', price: 2500 },
  { recipe: 2, rarity: 'Rare', quality: 78, rank: '優良品', erosion: 24, skill: '炎帝の加護', price: 15900 },
  { recipe: 6, rarity: 'Epic', quality: 81, rank: '傑作', erosion: 52, skill: '亡者の王', price: 104000 },
  {
    recipe: 5,
    rarity: 'Legendary',
    quality: 96,
    rank: '伝説級',
    erosion: 30,
    skill: '選定の光',
    price: 220000,
  },
  { recipe: 13, rarity: 'Cursed', quality: 112, rank: '極域', erosion: 100, skill: '会心強化', price: 0 },
];

/**
 * Moving a row moves its special case: position 1 is the inherited, titled sword, and position 2
 * is unappraised although its result is filled in. A recipe missing from the data gives an empty
 * name.
 */
export const SAMPLE_SWORDS: readonly Sword[] = SAMPLES.map((sample, index) => ({
  SwordID: index + 1,
  RecipeID: sample.recipe,
  SwordName: RECIPE_DATA.Recipes.find(({ RecipeID }) => RecipeID === sample.recipe)?.SwordName ?? '',
  Quality: sample.quality,
  QualityRank: sample.rank,
  BasePrice: sample.price,
  FinalPrice: sample.price,
  CraftedDay: 1,
  CrafterSkillLevel: 5,
  Status: 'InStock',
  EquippedAdventurerID: 0,
  Category: '片手剣',
  Rarity: sample.rarity,
  MaterialGrade: 1,
  Appraised: index !== 2,
  AppraisalResult: {
    Quality: sample.quality,
    Rank: 3,
    RankName: sample.rank,
    Rarity: sample.rarity,
    PriceMultiplier: 1,
    StatsMultiplier: 1,
    AppraisedValue: sample.price * 1.1,
    Durability: 1240,
    ErosionLevel: sample.erosion,
    UniqueSkill: sample.skill,
    AppraisedDay: 1,
  },
  InheritanceCount: index === 1 ? 2 : 0,
  InheritedSkills: index === 1 ? ['会心強化'] : [],
  Title: index === 1 ? '灰の誓い' : '',
  Chronicle: [],
  BonusErosion: 0,
  MaterialCost: 400,
}));
