import type { LateSkill, SkillNode } from '../../../core/workshop/mastery/mastery-nodes.ts';
import type { SkillTree } from '../../../core/workshop/mastery/skill-tree.ts';

export interface NodeView {
  state: 'done' | 'can' | 'locked';
  /** Points are all that is missing. */
  isShort: boolean;
  /** The name of the node to learn first. */
  missing: string | null;
}

export function viewNode(tree: SkillTree, { id, requires }: SkillNode): NodeView {
  const isOpen = requires === null || tree.isUnlocked(requires);
  const state = tree.isUnlocked(id) ? 'done' : tree.canUnlock(id) ? 'can' : 'locked';
  return {
    state,
    isShort: state === 'locked' && isOpen,
    missing: state === 'locked' && !isOpen ? tree.getNode(requires)!.name : null,
  };
}

export interface LateSkillView {
  /** "learned" has a rank, but cannot be trained now. */
  state: 'done' | 'can' | 'learned' | 'locked';
  isShort: boolean;
  missing: string | null;
  rank: number;
  /** Of the next rank; null at the last one. */
  cost: number | null;
}

export function viewLateSkill(tree: SkillTree, { id, requires }: LateSkill): LateSkillView {
  const rank = tree.getLateRank(id);
  const cost = tree.getLateCost(id);
  const isOpen = tree.isUnlocked(requires);
  const canTrain = tree.canTrainLate(id);
  return {
    state: cost === null ? 'done' : canTrain ? 'can' : rank > 0 ? 'learned' : 'locked',
    isShort: cost !== null && isOpen && !canTrain,
    missing: isOpen ? null : tree.getNode(requires)!.name,
    rank,
    cost,
  };
}
