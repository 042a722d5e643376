/*
 * Works out what a saved journey can hand on to a new one: gold after debts, facility levels,
 * swords and skills. getCarryoverCandidates reads these limits from the save data alone, and a
 * CarryoverSelection is a choice within them, from the empty one to the one that takes everything.
 * The selection is checked against the same candidates when carryover.ts applies it, so a change
 * to a finder here alters both what can be picked and what is accepted.
 */
import { FACILITY_DEFINITIONS, type FacilityId } from '../../core/rules/balance/workshop.ts';
import type { SwordId } from '../../core/rules/ids.ts';
import { clamp, nonNegativeInt } from '../../core/rules/numbers.ts';
import type { SaveData } from '../../core/session/saving/save-data.ts';
import { SkillTree } from '../../core/workshop/mastery/skill-tree.ts';
import type { CraftingFacadeState } from '../../core/workshop/saving/state.ts';
import type { Sword } from '../../core/workshop/swords/sword.ts';

export interface CarryoverFacility {
  id: FacilityId;
  name: string;
  start: number;
  level: number;
}

export interface CarryoverSkill {
  id: string;
  branch: string;
  name: string;
  description: string;
  tier: number;
  cost: number;
  requires: string | null;
  /** 0 for a skill without ranks. */
  carriedRank: number;
}

/** What an earlier journey offers to a new one. */
export interface CarryoverCandidates {
  /** What is left when all debts are paid. */
  gold: number;
  facilities: CarryoverFacility[];
  swords: Sword[];
  skills: CarryoverSkill[];
}

export interface CarryoverSelection {
  /** Null: the new journey starts with the usual gold. */
  gold: number | null;
  forging: boolean;
  appraisal: boolean;
  skills: string[];
  masteryPoints: boolean;
  /**
   * Pairs of facility and wanted level. A facility without a pair begins at its start level.
   */
  facilities: [FacilityId, number][];
  masterForge: boolean;
  recipes: boolean;
  knowledge: boolean;
  materials: boolean;
  swords: SwordId[];
}

export const EMPTY_CARRYOVER_SELECTION: Readonly<CarryoverSelection> = {
  gold: null,
  forging: false,
  appraisal: false,
  skills: [],
  masteryPoints: false,
  facilities: [],
  masterForge: false,
  recipes: false,
  knowledge: false,
  materials: false,
  swords: [],
};

const LATE_SKILL_BRANCH = '後半の研鑽';
const LATE_SKILL_TIER = 4;

/**
 * Taken from the definitions, so that it follows a change of the forge's top level there. Loading
 * this module fails if no facility has the id 'forge'.
 */
export const MASTER_FORGE_LEVEL = FACILITY_DEFINITIONS.find(({ id }) => id === 'forge')!.maxLevel;

export function getCarryoverCandidates(source: SaveData): CarryoverCandidates {
  // Both kinds of debt count together: 5000 gold against 3000 and 4000 gives max(0, -2000), so 0
  // is offered and not a negative sum.
  const owed = nonNegativeInt(source.debt) + nonNegativeInt(source.loanOutstanding);
  return {
    gold: Math.max(0, nonNegativeInt(source.craft.playerGold) - owed),
    facilities: findFacilities(source.craft),
    swords: findSwords(source.craft),
    skills: findSkills(source),
  };
}

export function getFullCarryoverSelection(source: SaveData): CarryoverSelection {
  const { gold, facilities, swords, skills } = getCarryoverCandidates(source);
  // The master forge is asked for only with a forge at its top level, since applyCarryover throws
  // on any other combination.
  const forgeLevel = facilities.find(({ id }) => id === 'forge')?.level;
  return {
    gold,
    forging: true,
    appraisal: true,
    skills: skills.map(({ id }) => id),
    masteryPoints: true,
    facilities: facilities.map(({ id, level }) => [id, level]),
    masterForge: nonNegativeInt(source.craft.masterForgeLevel) > 0 && forgeLevel === MASTER_FORGE_LEVEL,
    recipes: true,
    knowledge: true,
    materials: true,
    swords: swords.map(({ SwordID }) => SwordID),
  };
}

function findFacilities({ facilities }: CraftingFacadeState): CarryoverFacility[] {
  const levels = new Map(facilities?.levels);
  return FACILITY_DEFINITIONS.map(({ id, name, startLevel, maxLevel }) => {
    // A save without levels, or without this facility, counts as being at the start level. The
    // clamp keeps the offer between start and maximum even if the save holds a number outside
    // them.
    const level = nonNegativeInt(levels.get(id) ?? startLevel);
    return { id, name, start: startLevel, level: clamp(level, startLevel, maxLevel) };
  });
}

function findSwords({ craftingSystem, observationSystem }: CraftingFacadeState): Sword[] {
  // A sword with an active owner is left out even if its own status still says that it is in
  // stock.
  const held = new Set(
    observationSystem.owners.filter(({ Status }) => Status === 'Active').map(({ SwordID }) => SwordID),
  );
  return craftingSystem.craftedSwords.filter(
    ({ SwordID, Status, EquippedAdventurerID }) =>
      Status === 'InStock' && EquippedAdventurerID === 0 && !held.has(SwordID),
  );
}

function findSkills({ skillTree }: SaveData): CarryoverSkill[] {
  // A tree of its own loads the saved state, so that the tree's rules decide what is unlocked and
  // no running game is touched.
  const tree = new SkillTree();
  tree.loadState(skillTree ?? {});
  const learned = tree.getNodes().filter(({ id }) => tree.isUnlocked(id));
  const late = tree.getLateSkills().filter(({ id }) => tree.getLateRank(id) > 0);
  // Effects are dropped from both kinds. carriedRank tells them apart later: carrySkills puts 0
  // among the unlocked skills and a higher number among the late ranks.
  return [
    ...learned.map(({ effects, ...node }) => ({ ...node, carriedRank: 0 })),
    ...late.map(({ effects, ...skill }) => ({
      ...skill,
      branch: LATE_SKILL_BRANCH,
      tier: LATE_SKILL_TIER,
      cost: 0,
      carriedRank: tree.getLateRank(skill.id),
    })),
  ];
}
