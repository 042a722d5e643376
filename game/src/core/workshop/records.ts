import type { MaterialId, RecipeId, SwordId, Turn } from '../rules/ids.ts';

export type ForgeEffort = 'steady' | 'allout';

/** What a craft took from the store. `BaseQuality` is the master's, or `Quality` when the master lacks the material. */
export interface ConsumedMaterial {
  MaterialID: MaterialId;
  Quality: number;
  Quantity: number;
  BaseQuality: number;
}

/** Units as they lay in the store, so that a cancelled job can put them back at their own quality. */
export interface TakenStack {
  MaterialID: MaterialId;
  Quality: number;
  Quantity: number;
}

export interface SwordMaterialSummary {
  quality: number;
  inheritanceCount: number;
  /** The appraised unique skill; empty when there is none. */
  uniqueSkill: string;
  skills: string[];
}

/** The design of a blade. A recipe of the book serves as one directly. */
export interface CraftRecipe {
  RecipeID: RecipeId;
  SwordName: string;
  BaseQuality: number;
  BasePrice: number;
  Category: string;
  Rarity: string;
  SkillRequirement: number;
  CraftingDifficulty: number;
  AppearanceKey?: string;
  FixedUniqueSkill?: string;
}

export interface ForgeJob {
  jobId: number;
  /** 0 for a free combination that matched no recipe. */
  recipeId: RecipeId;
  swordName: string;
  category: string;
  rarity: string;
  baseQuality: number;
  basePrice: number;
  totalDays: number;
  remainingDays: number;
  startedDay: Turn;
  materialQualities: ConsumedMaterial[];
  /** Absent in jobs of older saves: cancelling these returns units at their average quality. */
  takenStacks?: TakenStack[];
  /** Tending and the finished quality use this skill, not the current one. */
  skillAtStart: number;
  swordMaterials: SwordMaterialSummary[];
  craftingDifficulty: number;
  skillRequirement: number;
  effort: ForgeEffort;
  tendBonus: number;
  mishaps: number;
  signature?: string;
  fromCombination?: boolean;
  isVariation?: boolean;
  mainMaterialId?: MaterialId;
  appearanceKey?: string;
}

export interface ForgeView {
  JobID: number;
  RecipeID: RecipeId;
  SwordName: string;
  TotalDays: number;
  RemainingDays: number;
  StartedDay: Turn;
  Progress: number;
  TendBonus: number;
  Effort: ForgeEffort;
  Mishaps: number;
  Revealed: boolean;
  IsVariation: boolean;
  Category: string;
}

export interface ForgeResult {
  jobId: number;
  swordId: SwordId;
  recipeId: RecipeId;
  swordName: string;
  quality: number;
  effort: ForgeEffort;
  mishaps: number;
}

export interface MutationOutcome {
  kind: 'None' | 'GreatSuccess' | 'SkillSurge' | 'Cursed';
  qualityDelta: number;
  addedSkill: string;
  bonusErosion: number;
  label: string;
}

export interface RecipeHistoryEntry {
  RecipeID: RecipeId;
  TotalCraftCount: number;
  BestQuality: number;
  FirstCraftedDay: Turn;
  LastCraftedDay: Turn;
  CraftedSwordIDs: SwordId[];
}

export interface DiscoveredRecipe {
  Signature: string;
  Name: string;
  RecipeID: RecipeId;
  IsVariation: boolean;
  /** Of its latest blade. */
  MainMaterialID?: MaterialId;
  FirstCraftedDay: Turn;
  Times: number;
  BestQuality: number;
  AppearanceKey?: string;
  Rarity?: string;
  Category?: string;
}

export interface MaterialOrder {
  orderId: number;
  materialId: MaterialId;
  materialName: string;
  quantity: number;
  quality: number;
  totalDays: number;
  remainingDays: number;
  orderedDay: Turn;
  cost: number;
  source: 'Market' | 'Commission';
  rewardGold: number;
  rewardReputation: number;
}

export interface MaterialOrderView {
  OrderID: number;
  MaterialID: MaterialId;
  MaterialName: string;
  Quantity: number;
  Quality: number;
  TotalDays: number;
  RemainingDays: number;
  OrderedDay: Turn;
  Cost: number;
  Source: 'Market' | 'Commission';
  Progress: number;
}

export interface MaterialDelivery {
  orderId: number;
  materialId: MaterialId;
  materialName: string;
  quantity: number;
  quality: number;
  source: 'Market' | 'Commission';
  rewardGold: number;
  rewardReputation: number;
}

export interface DeferredDelivery {
  orderId: number;
  materialName: string;
  quantity: number;
}

export interface PendingSupply {
  materialId: MaterialId;
  source: string;
  /** Who brings it: "行商人", "町の鉱石屋", "その筋" or a name. */
  via: string;
}

export interface SupplyArrival {
  materialId: MaterialId;
  materialName: string;
  rarity: string;
  via: string;
  wasUnknown: boolean;
  /** Entries still queued with the same `via`. */
  remaining: number;
}

export interface SwordOrder {
  OrderID: number;
  CustomerName: string;
  /** Empty: any. */
  RequiredCategory: string;
  RequiredRarity: string;
  MinQuality: number;
  RewardGold: number;
  RewardReputation: number;
  Faction: string;
  CreatedDay: Turn;
  /** 0: none. */
  DeadlineDay: Turn;
  Status: 'Open' | 'Fulfilled' | 'Expired';
  FulfilledSwordID: SwordId;
}

export interface FactionEvent {
  Day: Turn;
  Faction: string;
  FromTier: string;
  ToTier: string;
  Direction: 'up' | 'down';
  Message: string;
}

export interface WorldFigure {
  RecordID: number;
  Name: string;
  Nickname: string;
  Affiliation: string;
  Type: 'Hero' | 'Fallen';
  SwordID: SwordId;
  SwordTitle: string;
  Day: Turn;
  Deed: string;
}

export interface MemorialEntry {
  Day: Turn;
  OwnerName: string;
  SwordID: SwordId;
  SwordTitle: string;
  Victims: number;
}

/** What one owner event did to the shop. */
export interface OutcomeEffect {
  recordId: number;
  type: string;
  ownerName: string;
  fame: number;
  infamy: number;
  gold: number;
  victims: number;
  faction?: string;
  factionDelta: number;
}

export interface LegendBirth {
  swordId: SwordId;
  swordName: string;
  title: string;
  reason: 'deeds' | 'inheritance' | 'bestowed';
  heroDeeds: number;
  /** Reforging counts as well. */
  inheritanceCount: number;
  /** Who has had it; older saves do not say. */
  bearers?: number;
  quality: number;
}

export type DisplayMount = 'wall' | 'stand';

export interface DisplaySlot {
  SlotID: number;
  /** 0: empty. */
  SwordID: SwordId;
  Position: string;
  ViewCount: number;
  DisplayedDay: Turn;
  /** Absent: the place's own way of showing a blade. */
  Mount?: DisplayMount;
}

export interface GallerySlot {
  SlotID: number;
  SwordID: SwordId;
  Position: string;
  PlacedDay: Turn;
}

export interface CustomerBehavior {
  BehaviorType: string;
  ViewProbability: number;
  MoveSpeed: number;
  MinSlots: number;
  MaxSlots: number;
  InterestThreshold: number;
}
