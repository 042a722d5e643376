/*
 * Checks the mastery tree through its public methods: buying nodes, training late skills, summing
 * the bonuses and loading a save. The sums run against the real node list and balance values, so a
 * change of balance shows up here.
 */
import { describe, expect, it } from 'vitest';
import { SkillTree } from './skill-tree.ts';

/**
 * Taken from the default list, so a new node joins the summing test by itself and may change the
 * totals expected there.
 */
const ALL_NODES = new SkillTree().getNodes().map((node) => node.id);

describe('unlocking', () => {
  it('asks for the points and for the node before', () => {
    const tree = new SkillTree();
    tree.addPoints(5);
    // A negative amount is ignored, so the tree still holds 5 points, one short of the 6 that eye1
    // costs.
    tree.addPoints(-3);
    expect(tree.canUnlock('eye1')).toBe(false);
    tree.addPoints(1);
    expect(tree.unlock('eye1')).toBe(true);
    expect(tree.getPoints()).toBe(0);
    tree.addPoints(500);
    // Three different reasons to refuse: eye1 is already bought, eye3 still lacks eye2, and nose1
    // does not exist.
    expect([tree.canUnlock('eye1'), tree.canUnlock('eye3'), tree.canUnlock('nose1')]).toEqual([
      false,
      false,
      false,
    ]);
    expect(tree.canUnlock('eye2')).toBe(true);
  });
});

describe('late skills', () => {
  it('open behind the last node of their branch and end at rank 5', () => {
    const tree = new SkillTree();
    tree.addPoints(900);
    // The 900 points are plenty; what is missing is forge4.
    expect(tree.trainLate('steady_hammer')).toBe(false);
    // Loading does not check the chain of nodes, so forge4 can stand alone without forge1 to
    // forge3.
    tree.loadState({ points: 900, unlocked: ['forge4'] });
    for (let rank = 1; rank <= 5; rank += 1) expect(tree.trainLate('steady_hammer')).toBe(true);
    expect(tree.getLateCost('steady_hammer')).toBeNull();
    expect(tree.trainLate('steady_hammer')).toBe(false);
    // Five ranks at 100 each were paid from 900, and the refused sixth cost nothing.
    expect(tree.getPoints()).toBe(400);
  });
});

it('adds everything up', () => {
  const tree = new SkillTree();
  const lateRanks = Object.fromEntries(tree.getLateSkills().map((skill) => [skill.id, 5]));
  tree.loadState({ points: 0, unlocked: ALL_NODES, lateRanks });
  const bundle = tree.getBundle();
  // Nodes and ranks add up in the same field: capacity is 30 + 5 x 32 = 190.
  expect(bundle).toMatchObject({
    appraisalEyeBonus: 3,
    forgeQualityBonus: 8,
    mutationChanceBonus: 12,
    recommendedMarginBonus: 0.5,
    purchaseFloorBonus: 11,
    upkeepReductionPct: 0.25,
    forgeSlotBonus: 1,
    materialCapacityBonus: 190,
    saleFactionRapportBonus: 2,
    craftXpBonus: 3,
    hardMishapRelief: 10,
    donationStandingCapBonus: 60,
    expeditionPreparationLevel: 5,
    purificationLevel: 5,
  });
});

// In turn: 7.8 is floored to 7 and cut to 5, a rank without its node is dropped, and so is one
// that is not a number.
it.each([
  { unlocked: ['trade3'], patron: 7.8, kept: { patron: 5 } },
  { unlocked: [], patron: 3, kept: undefined },
  { unlocked: ['trade3'], patron: 'many' as unknown as number, kept: undefined },
])('loads rank $patron behind $unlocked as $kept', ({ unlocked, patron, kept }) => {
  const tree = new SkillTree();
  tree.loadState({ unlocked, lateRanks: { patron } });
  expect(tree.toState()).toEqual({ points: 0, unlocked, ...(kept && { lateRanks: kept }) });
});
