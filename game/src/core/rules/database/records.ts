import type { AdventurerId, CustomerId, MaterialId, QuestId, RecipeId, SwordId } from '../ids.ts';

export type Rarity = 'Common' | 'Rare' | 'Epic' | 'Legendary';
/** By length. */
export const SWORD_CATEGORIES = ['短剣', '片手剣', '両手剣', '大剣'] as const;
export type SwordCategory = (typeof SWORD_CATEGORIES)[number];
export type MaterialCategory = '金属' | '木材' | '魔石' | '宝石' | '竜素材' | '魔物素材';
export type MaterialSource = 'Market' | 'Quest' | 'Both';

export const ELEMENTS = [
  '鋼', '炎', '氷', '雷', '風', '土', '水', '聖', '闇', '毒', '時', '虚空', '星辰', '竜', '混沌', '血',
] as const; // biome-ignore format: one glance shows all sixteen
export type Element = (typeof ELEMENTS)[number];

export const FACTIONS = [
  '騎士団', '商人ギルド', '魔導院', '傭兵団', '教会', '暗殺者ギルド',
  '王国軍', '冒険者ギルド', '盗賊団', '竜騎士団', '辺境自警団', '闇商会',
] as const; // biome-ignore format: one glance shows all twelve
export type Faction = (typeof FACTIONS)[number];

export type AppearanceClass = 'adventurer' | 'knight' | 'mercenary' | 'witch' | 'paladin' | 'merchant';

export interface RecipeMaterial {
  MaterialID: MaterialId;
  /** Repeats the master's name, for display. */
  MaterialName: string;
  Quantity: number;
  /** Lowest quality of a unit that may be consumed; 0 takes any. */
  MinQuality: number;
}

export interface Recipe {
  /** 1 upward. A sword with `RecipeID` 0 came from a free combination. */
  RecipeID: RecipeId;
  SwordName: string;
  Description: string;
  Category: SwordCategory;
  Element: Element;
  Materials: RecipeMaterial[];
  BaseQuality: number;
  CraftingDifficulty: number;
  SkillRequirement: number;
  BasePrice: number;
  Rarity: Rarity;
  /** Empty: appraisal draws a unique skill from the pool. */
  FixedUniqueSkill: string;
}

export interface MaterialRecord {
  MaterialID: MaterialId;
  MaterialName: string;
  Description: string;
  Category: MaterialCategory;
  Rarity: Rarity;
  BaseQuality: number;
  BasePrice: number;
  Source: MaterialSource;
  StackSize: number;
}

export type AdventurerRank = 'Novice' | 'Intermediate' | 'Expert' | 'Master';
export type AdventurerStatus = 'Available' | 'Hired' | 'OnQuest' | 'Resting';

/** A row of the game database. The registry adds the fields that only play can fill (`AdventurerRecord`). */
export interface AdventurerRow {
  AdventurerID: AdventurerId;
  Name: string;
  Nickname: string;
  Affiliation: Faction;
  Bio: string;
  Fame: number;
  Level: number;
  Experience: number;
  Strength: number;
  Luck: number;
  Endurance: number;
  EquippedSwordID: SwordId;
  TotalQuestsCompleted: number;
  TotalQuestsFailed: number;
  Rank: AdventurerRank;
  AppearanceKey: string;
  IsUnique: boolean;
  /** Share of the lifespan that lies behind the adventurer when a new game starts. */
  InitialAgeRatio: number;
}

/** An adventurer in play. Adventurers created in play lack the fields that only database rows have. */
export interface AdventurerRecord {
  AdventurerID: AdventurerId;
  Name: string;
  Nickname?: string;
  Affiliation?: string;
  Bio?: string;
  Fame?: number;
  Level: number;
  Experience: number;
  Strength: number;
  Luck: number;
  Endurance: number;
  EquippedSwordID: SwordId;
  TotalQuestsCompleted: number;
  TotalQuestsFailed: number;
  Rank: AdventurerRank;
  Status: AdventurerStatus;
  HireCost: number;
  AppearanceKey?: string;
  IsUnique?: boolean;
  InitialAgeRatio?: number;
  /** Absent means the first holder of the name. */
  Generation?: number;
  /** How often a newcomer took this record over; absent means never. */
  RespawnCount?: number;
}

export interface QuestReward {
  MaterialID: MaterialId;
  MaterialName: string;
  MinQuantity: number;
  MaxQuantity: number;
  DropRate: number;
  MinQuality: number;
  MaxQuality: number;
  IsRare: boolean;
}

export interface Quest {
  QuestID: QuestId;
  QuestName: string;
  Description: string;
  Difficulty: number;
  BaseSuccessRate: number;
  RequiredLevel: number;
  ExperienceReward: number;
  GoldReward: number;
  Duration: number;
  Category: 'Combat' | 'Exploration' | 'Gathering';
  PossibleRewards: QuestReward[];
}

/** Pools from which generated customers are drawn. Numbers are stored as decimal text. */
export interface CustomerDatabase {
  Nicknames: string[];
  Names: string[];
  SwordCompatibility: string[];
  Ambition: string[];
  Ethics: string[];
  Charisma: string[];
  Growth: string[];
  Affiliation: string[];
  InitialStrength: string[];
}

export interface MobArchetype {
  Id: string;
  AppearanceKey: string;
  Weight: number;
  Affiliations?: string[];
  DesiredCategories?: string[];
}

export interface UniqueCustomerDefinition {
  CustomerID: CustomerId;
  Name: string;
  AppearanceKey: string;
  /** 0: arrives only by script. */
  SpawnWeight: number;
  CustomerType: string;
  Nickname: string;
  Affiliation: string;
  DesiredCategory: string;
  Ambition: number;
  Ethics: number;
  Trust: number;
  SwordCompatibility: number;
  LifespanDays: number;
}

export interface CustomerAppearanceDatabase {
  MobSpawnWeight: number;
  MobArchetypes: MobArchetype[];
  UniqueCustomers: UniqueCustomerDefinition[];
}

export interface SwordDatabase {
  Skills: string[];
  Qualities: string[];
}

/** Every field is text, as the loader expects it. */
export interface GenericSwordRow {
  Type: string;
  MinValue: string;
  /** "-1" has no upper end. */
  MaxValue: string;
  Name: string;
  ErosionLevel: string;
  UniqueSkill: string;
  Value: string;
}

export interface GameData {
  CustomerDatabase: CustomerDatabase;
  CustomerAppearanceDatabase: CustomerAppearanceDatabase;
  SwordDatabase: SwordDatabase;
  GenericSwordTable: GenericSwordRow[];
  MaterialTypeMap: Record<string, string>;
  MaterialBaseValues: Record<string, string>;
}
