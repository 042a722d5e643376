import type { AdventurerId, RecipeId, SwordId, Turn } from '../../rules/ids.ts';

export type SwordStatus = 'InStock' | 'Sold' | 'Equipped' | 'Consumed';

export type ChronicleType =
  | 'Crafted'
  | 'Reforged'
  | 'Sold'
  | 'Returned'
  | 'Hero'
  | 'Berserk'
  | 'Lost'
  | 'Legend'
  | 'Inherited'
  | 'Purified'
  | 'Deed';

export interface ChronicleEntry {
  Day: Turn;
  Type: ChronicleType;
  /** Japanese text, kept as it was written on that turn. */
  Text: string;
}

export interface AppraisalResult {
  Quality: number;
  Rank: number;
  RankName: string;
  Rarity: string;
  PriceMultiplier: number;
  StatsMultiplier: number;
  AppraisedValue: number;
  Durability: number;
  /** 0 to 100. Purification lowers it in place. */
  ErosionLevel: number;
  /** Empty text for none. */
  UniqueSkill: string;
  AppraisedDay: Turn;
}

/** The registry hands out its own records, so a change in place is seen by every holder. */
export interface Sword {
  SwordID: SwordId;
  /** 0 for a free combination. */
  RecipeID: RecipeId;
  SwordName: string;
  /** 1 to 200. */
  Quality: number;
  QualityRank: string;
  BasePrice: number;
  FinalPrice: number;
  CraftedDay: Turn;
  CrafterSkillLevel: number;
  /** Written by the registry alone. */
  Status: SwordStatus;
  EquippedAdventurerID: AdventurerId;
  Category: string;
  Rarity: string;
  MaterialGrade: number;
  Appraised: boolean;
  AppraisalResult?: AppraisalResult;
  InheritanceCount: number;
  InheritedSkills: string[];
  Title: string;
  Chronicle: ChronicleEntry[];
  BonusErosion: number;
  FixedUniqueSkill?: string;
  AppearanceKey?: string;
  MaterialCost: number;
  ReforgeCount?: number;
  PurifiedErosion?: number;
}

/** Every skill the sword carries, each once: the appraised one first, then the inherited ones, then the recipe's. */
export function swordUniqueSkills(
  sword: Pick<Sword, 'AppraisalResult' | 'InheritedSkills' | 'FixedUniqueSkill'>,
): string[] {
  const skills = [sword.AppraisalResult?.UniqueSkill, ...sword.InheritedSkills, sword.FixedUniqueSkill];
  return [...new Set(skills)].filter((skill): skill is string => Boolean(skill));
}
