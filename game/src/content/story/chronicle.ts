import type { ChronicleType } from '../../core/forge/sword.ts';
import type { CustomerId } from '../../core/rules/ids.ts';
import type { CharacterFate } from './scene.ts';

/** The life of a unique customer: a meeting, a chain of milestones, and the fate of the sword the customer carries. */
export interface CharacterChronicle {
  customerId: CustomerId;
  /** The scene of the first meeting. */
  introSceneId: string;
  /** Reached strictly in this order. */
  required: readonly ChronicleMilestone[];
  /** Side chapters, reached in any order. */
  optional?: readonly ChronicleMilestone[];
  endings: Readonly<Record<CharacterFate, string>>;
}

export interface ChronicleMilestone {
  /** Unique in its chronicle, and kept in saves. */
  milestoneId: string;
  sceneId: string;
  /** Title while the goal is open. */
  objectiveTitle: string;
  completedTitle: string;
  objectiveHint: string;
  conditions: MilestoneCondition;
  /** The sword that the chronicle follows from here on. */
  bindSword?: SwordBinding;
}

export type MilestoneCondition =
  | { kind: 'all' | 'any'; conditions: readonly MilestoneCondition[] }
  | { kind: 'sceneSeen'; sceneId: string }
  | { kind: 'reputation' | 'infamy' | 'totalSales' | 'sourcedMaterials' | 'memorial'; min: number }
  | { kind: 'factionSalesSince'; faction: string; min: number; afterSceneId: string }
  | { kind: 'factionStanding'; faction: string; min: number }
  | { kind: 'masteredMaterials'; min: number; category?: string }
  | { kind: 'discoveredRecipes'; min: number; includeVariations?: boolean }
  | { kind: 'sword'; source: SwordSource; criteria: SwordCriteria }
  | { kind: 'exchangeSince' | 'materialContributorsSince'; min: number; afterSceneId: string }
  | { kind: 'worldFigures'; min: number; affiliation?: string; excludeCustomerId?: CustomerId }
  | { kind: 'fate'; customerId: CustomerId; fate: CharacterFate };

export interface SwordBinding {
  /** "main" is the sword whose fate ends the chronicle. */
  key: string;
  source: SwordSource;
  criteria: SwordCriteria;
}

export type SwordSource =
  { kind: 'any' | 'gallery' } | { kind: 'customer'; customerId: CustomerId } | { kind: 'bound'; key: string };

/** Everything that is given must hold. */
export interface SwordCriteria {
  category?: string;
  element?: string;
  minQuality?: number;
  minErosionAtSale?: number;
  maxErosionAtSale?: number;
  minCurrentErosion?: number;
  minOwnedTurns?: number;
  notLost?: boolean;
  minChronicleEntries?: number;
  chronicleTypes?: readonly ChronicleType[];
  titled?: boolean;
  hasUniqueSkill?: boolean;
  minReforgeCount?: number;
  inGallery?: boolean;
  heldByCustomerId?: CustomerId;
}

export const CHARACTER_CHRONICLES: ReadonlyMap<CustomerId, CharacterChronicle> = new Map();
