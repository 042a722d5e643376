import { expect, test } from 'vitest';
import { SkillTree } from '../../../core/workshop/mastery/skill-tree.ts';
import { viewLateSkill, viewNode } from './skill-states.ts';

const node = (tree: SkillTree, id: string) => viewNode(tree, tree.getNode(id)!);
const steadyHammer = (tree: SkillTree) =>
  viewLateSkill(tree, tree.getLateSkills().find(({ id }) => id === 'steady_hammer')!);

test('a node lacks points or the node before it, never both at once', () => {
  const tree = new SkillTree();
  expect(node(tree, 'forge1')).toEqual({ state: 'locked', isShort: true, missing: null });
  expect(node(tree, 'forge2')).toEqual({ state: 'locked', isShort: false, missing: '火加減' });
  tree.addPoints(6);
  expect(node(tree, 'forge1').state).toBe('can');
  tree.unlock('forge1');
  expect(node(tree, 'forge1')).toEqual({ state: 'done', isShort: false, missing: null });
  expect(node(tree, 'forge2').isShort).toBe(true);
});

test('a late skill opens behind its branch and is trained to the last rank', () => {
  const tree = new SkillTree();
  expect(steadyHammer(tree)).toEqual({
    state: 'locked',
    isShort: false,
    missing: '研鑽の極み',
    rank: 0,
    cost: 100,
  });
  tree.addPoints(98 + 100);
  for (const id of ['forge1', 'forge2', 'forge3', 'forge4']) tree.unlock(id);
  expect(steadyHammer(tree)).toMatchObject({ state: 'can', isShort: false, missing: null });
  tree.trainLate('steady_hammer');
  expect(steadyHammer(tree)).toMatchObject({ state: 'learned', isShort: true, rank: 1 });
  tree.addPoints(400);
  for (let rank = 1; rank < 5; rank++) tree.trainLate('steady_hammer');
  expect(steadyHammer(tree)).toMatchObject({ state: 'done', isShort: false, rank: 5, cost: null });
});
