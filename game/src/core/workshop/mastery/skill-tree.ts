/*
 * Keeps the player's mastery progress and turns it into bonuses for other rules. Points come in
 * through addPoints and go out through unlock and trainLate, which each ask their own check first
 * and change nothing when it fails. The bundle is summed afresh on each call, so there is no
 * stored total to keep in step. Saving and loading work on ids and ranks, not on effects.
 */
import { LATE_SKILL_BALANCE } from '../../rules/balance/workshop.ts';
import { clamp } from '../../rules/numbers.ts';
import {
  DEFAULT_NODES,
  LATE_SKILLS,
  type LateSkill,
  type MasteryBundle,
  type SkillNode,
} from './mastery-nodes.ts';

/**
 * Must list every field with 0, since effects are added onto it and a missing field would give
 * NaN. It is frozen because all trees start from it; getBundle works on a copy.
 */
export const DEFAULT_MASTERY_BUNDLE: Readonly<MasteryBundle> = Object.freeze({
  appraisalEyeBonus: 0,
  forgeQualityBonus: 0,
  mutationChanceBonus: 0,
  recommendedMarginBonus: 0,
  purchaseFloorBonus: 0,
  upkeepReductionPct: 0,
  forgeSlotBonus: 0,
  materialCapacityBonus: 0,
  saleFactionRapportBonus: 0,
  craftXpBonus: 0,
  hardMishapRelief: 0,
  donationStandingCapBonus: 0,
  expeditionPreparationLevel: 0,
  purificationLevel: 0,
});

export interface SkillTreeState {
  points: number;
  unlocked: string[];
  lateRanks?: Record<string, number>;
}

/** The smith's mastery: points earned by trading, and what they have bought. Nothing is ever unlearned. */
export class SkillTree {
  private points = 0;
  /**
   * A set keeps the order of insertion, so getUnlocked lists the nodes in the order they were
   * bought.
   */
  private unlocked = new Set<string>();
  private readonly lateRanks = new Map<string, number>();
  private readonly nodes: readonly SkillNode[];

  constructor(nodes: readonly SkillNode[] = DEFAULT_NODES) {
    this.nodes = nodes;
  }

  getNodes(): readonly SkillNode[] {
    return this.nodes;
  }

  getBranches(): string[] {
    return [...new Set(this.nodes.map((node) => node.branch))];
  }

  getBranchNodes(branch: string): SkillNode[] {
    // The filter makes a new array, so sorting it leaves the shared node list in its order.
    return this.nodes.filter((node) => node.branch === branch).sort((a, b) => a.tier - b.tier);
  }

  getNode(id: string): SkillNode | null {
    return this.nodes.find((node) => node.id === id) ?? null;
  }

  getPoints(): number {
    return this.points;
  }

  addPoints(points: number): void {
    this.points += Math.max(0, points);
  }

  isUnlocked(id: string): boolean {
    return this.unlocked.has(id);
  }

  getUnlocked(): string[] {
    return [...this.unlocked];
  }

  canUnlock(id: string): boolean {
    const node = this.getNode(id);
    if (!node || this.isUnlocked(id)) return false;
    return (node.requires === null || this.isUnlocked(node.requires)) && this.points >= node.cost;
  }

  unlock(id: string): boolean {
    if (!this.canUnlock(id)) return false;
    this.points -= this.getNode(id)!.cost;
    this.unlocked.add(id);
    return true;
  }

  getLateSkills(): readonly LateSkill[] {
    return LATE_SKILLS;
  }

  getLateRank(id: string): number {
    return this.lateRanks.get(id) ?? 0;
  }

  getLateMaxRank(): number {
    return LATE_SKILL_BALANCE.maxRank;
  }

  /** Null when there is no rank left to train. */
  getLateCost(id: string): number | null {
    // The price is the same for each rank. An unknown id also ends in null, which lets
    // canTrainLate look up the skill afterwards without a check.
    const trainable = findLateSkill(id) && this.getLateRank(id) < this.getLateMaxRank();
    return trainable ? LATE_SKILL_BALANCE.rankCost : null;
  }

  canTrainLate(id: string): boolean {
    const cost = this.getLateCost(id);
    return cost !== null && this.isUnlocked(findLateSkill(id)!.requires) && this.points >= cost;
  }

  trainLate(id: string): boolean {
    if (!this.canTrainLate(id)) return false;
    // Pay before raising the rank: going from 4 to 5, the cost would already be null once the rank
    // is stored.
    this.points -= this.getLateCost(id)!;
    this.lateRanks.set(id, this.getLateRank(id) + 1);
    return true;
  }

  getBundle(): MasteryBundle {
    const bundle = { ...DEFAULT_MASTERY_BUNDLE };
    // An id without a node, as an old save may hold, adds nothing.
    for (const id of this.unlocked) addEffects(bundle, this.getNode(id)?.effects);
    // Effects are multiplied by the rank, so an untrained skill adds 0.
    for (const skill of LATE_SKILLS) addEffects(bundle, skill.effects, this.getLateRank(skill.id));
    return bundle;
  }

  toState(): SkillTreeState {
    const state: SkillTreeState = { points: this.points, unlocked: this.getUnlocked() };
    // Left out while no rank is stored, so such a save has no lateRanks key.
    if (this.lateRanks.size > 0) state.lateRanks = Object.fromEntries(this.lateRanks);
    return state;
  }

  /** Ranks whose branch is not complete are dropped: no play could have trained them. */
  loadState(state: Partial<SkillTreeState>): void {
    this.points = state.points ?? 0;
    // Has to come before the loop below, which asks isUnlocked. The state is replaced, not merged:
    // a missing list leaves no node unlocked.
    this.unlocked = new Set(state.unlocked);
    this.lateRanks.clear();
    for (const { id, requires } of LATE_SKILLS) {
      const rank = state.lateRanks?.[id];
      if (this.isUnlocked(requires) && typeof rank === 'number' && Number.isFinite(rank)) {
        // Fractions are cut off and the result is held in range: 7.8 becomes 7, then 5 when that
        // is the highest rank.
        this.lateRanks.set(id, clamp(Math.floor(rank), 0, this.getLateMaxRank()));
      }
    }
  }
}

function findLateSkill(id: string): LateSkill | undefined {
  return LATE_SKILLS.find((skill) => skill.id === id);
}

function addEffects(bundle: MasteryBundle, effects: Partial<MasteryBundle> = {}, times = 1): void {
  for (const key of Object.keys(effects) as (keyof MasteryBundle)[]) bundle[key] += effects[key]! * times;
}
