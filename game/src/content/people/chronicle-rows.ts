import type { CustomerId } from '../../core/rules/ids.ts';
import type { ChronicleType } from '../../core/workshop/swords/sword.ts';
import type { CharacterFate } from '../story/scene.ts';

/** A unique customer's goals for the shop, and the fates of the sword the customer carries. */
export interface Chronicle {
  /** Reached strictly in this order. */
  required: readonly ChronicleMilestone[];
  /** Side chapters, reached in any order. */
  optional?: readonly ChronicleMilestone[];
  endings: Readonly<Record<CharacterFate, string>>;
}

export interface CharacterChronicle extends Chronicle {
  customerId: CustomerId;
  /** The scene of the first meeting. */
  introSceneId: string;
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
  /** "main" is the sword that the chapters are about. */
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

export function allCondition(...conditions: MilestoneCondition[]): MilestoneCondition {
  return { kind: 'all', conditions };
}

export function anyCondition(...conditions: MilestoneCondition[]): MilestoneCondition {
  return { kind: 'any', conditions };
}

export function factionStandingCondition(faction: string, min: number): MilestoneCondition {
  return { kind: 'factionStanding', faction, min };
}

export function swordCondition(source: SwordSource, criteria: SwordCriteria): MilestoneCondition {
  return { kind: 'sword', source, criteria };
}

/** The chronicle goes on to follow the very sword that reached the milestone. */
export function bindingMilestone(
  key: string,
  source: SwordSource,
  criteria: SwordCriteria,
  texts: Omit<ChronicleMilestone, 'conditions' | 'bindSword'>,
): ChronicleMilestone {
  return {
    ...texts,
    conditions: swordCondition(source, criteria),
    bindSword: { key, source, criteria },
  };
}
