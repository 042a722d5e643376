/*
 * Follows forge jobs from the taking of materials to the finished sword, with dice whose rolls are
 * written out in each test. A job spends one roll for each all-out turn and none for a steady one,
 * and the rolls for quality and mutation come at the end. Where `dice.left` is checked against 0,
 * the test also proves that the code rolled exactly as often as planned.
 */
import { describe, expect, it } from 'vitest';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { IRON, OAK, openTestWorkshop, stockTestSword } from '../test-workshop.ts';

const SILVER = 2;

/** Enough for one sword of the first recipe, in three stacks. */
function stocked(...rolls: number[]) {
  // Facilities are not initialised here, and in such a workshop a wish for all-out work is
  // granted.
  const dice = new ScriptedRng(...rolls);
  const workshop = openTestWorkshop(dice);
  workshop.materialManager.addMaterial(IRON, 1, 40);
  workshop.materialManager.addMaterial(IRON, 1, 60);
  workshop.materialManager.addMaterial(OAK, 1, 50);
  return { workshop, dice };
}

describe('a forge job', () => {
  it('takes its materials at once and gives a sword when its turns are worked', () => {
    // Both rolls belong to the finish: 0 for the quality, and 99 so that no mutation happens.
    const { workshop, dice } = stocked(0, 99);
    const jobId = workshop.startForging(1);
    expect(workshop.materialManager.getInventoryStacks()).toEqual([]);
    expect(workshop.getForgeJob(jobId)).toMatchObject({ RemainingDays: 2, Progress: 0, Revealed: true });

    expect(workshop.tickForging()).toEqual([]);
    // One of two turns is done, hence 0.5, and a steady turn at skill 1 adds 1 to the bonus.
    expect(workshop.getActiveForges()).toMatchObject([{ RemainingDays: 1, Progress: 0.5, TendBonus: 1 }]);
    expect(workshop.tickForging()).toMatchObject([{ jobId, recipeId: 1, quality: 35, mishaps: 0 }]);
    expect([workshop.getActiveForgeCount(), dice.left]).toEqual([0, 0]);
    // The job wore off 2.2 points; the comparison is loose because the condition is a fraction.
    expect(workshop.forgeCondition).toBeCloseTo(97.8);
  });

  it('stays the work of the smith who began it, however much he has learned since', () => {
    const { workshop } = stocked(0, 99);
    workshop.startForging(1);
    // Raised after the start, so quality and the sword's recorded skill must both still come from
    // skill 1.
    workshop.setCraftingSkill(100);
    const [result] = workshop.tickForging(2);
    expect(result?.quality).toBe(35);
    expect(workshop.craftingSystem.getSword(result!.swordId)?.CrafterSkillLevel).toBe(1);
  });

  it('is refused with the first reason, and costs nothing then', () => {
    const { workshop } = stocked();
    const sold = stockTestSword(workshop);
    workshop.craftingSystem.markAsSold(sold.SwordID);
    const refusal = (start: () => number) => {
      expect(start()).toBe(-1);
      return workshop.getLastError();
    };
    // Four swords are also too many, but the unknown recipe is reported first.
    expect(refusal(() => workshop.startForging(999, [1, 2, 3, 4]))).toBe('RecipeID 999 が見つかりません');
    expect(refusal(() => workshop.startForging(2, [1, 2, 3, 4]))).toBe(
      'この炉で一度に打ち込める魔剣は 3 振りまで（炉を普請すると増える）',
    );
    // Now the number of swords is fine, so the sold one is the reason, ahead of the missing
    // material that the next call reports.
    expect(refusal(() => workshop.startForging(2, [sold.SwordID]))).toBe(
      '素材魔剣 古い剣 は在庫中ではありません',
    );
    expect(refusal(() => workshop.startForging(2))).toBe('素材不足: 火炎石');
    // Succeeds with the stock from the beginning, which shows that the refusals above took
    // nothing. The full forge is then reported before sword 99 is looked for.
    workshop.startForging(1);
    expect(refusal(() => workshop.startForging(1, [99]))).toBe('これ以上同時に鍛冶できません（上限1）');
    expect(workshop.getActiveForgeCount()).toBe(1);
  });

  it('needs units of the quality that the recipe asks for', () => {
    const { workshop } = stocked();
    // One point below what the recipe asks of this material, so two units are in store and still
    // do not count.
    workshop.materialManager.addMaterial(20, 2, 39);
    workshop.materialManager.addMaterial(SILVER, 1, 30);
    expect(workshop.startForging(2)).toBe(-1);
    workshop.materialManager.addMaterial(20, 2, 40);
    // The id is 1, as the refused start used none up. The units of quality 39 stay behind in the
    // next check.
    expect(workshop.startForging(2)).toBe(1);
    expect(workshop.materialManager.getMaterialStacks(20)).toEqual([{ Quality: 39, Quantity: 2 }]);
  });

  it('gives its materials back at their own quality when it is cancelled, though the store is full', () => {
    const { workshop } = stocked();
    const before = workshop.materialManager.getInventoryStacks();
    const jobId = workshop.startForging(1);
    // One unit of another material fills the store, yet all three units of the job must come back.
    // That extra stack is why the comparison only asks that the old stacks are contained.
    workshop.materialManager.setCapacity(1);
    workshop.materialManager.addMaterial(2, 1, 50);
    expect(workshop.cancelForging(jobId, true)).toBe(true);
    expect(workshop.materialManager.getInventoryStacks()).toEqual(expect.arrayContaining(before));
    // The job is gone after the first call, so the second finds nothing to refund. A cancelled job
    // does not wear the forge either.
    expect([workshop.cancelForging(jobId, true), workshop.getForgeCondition()]).toEqual([false, 100]);
  });

  // Difficulty 10 takes 6 turns unaided. From skill 40 it is 6 × 0.75 = 4.5, rounded up to 5, and
  // from skill 60 it is 6 × 0.6 = 3.6, rounded up to 4.
  it.each([
    { difficulty: 1, skill: 1, turns: 2 },
    { difficulty: 10, skill: 39, turns: 6 },
    { difficulty: 10, skill: 40, turns: 5 },
    { difficulty: 10, skill: 60, turns: 4 },
  ])(
    'of difficulty $difficulty takes a smith of skill $skill $turns turns',
    ({ difficulty, skill, turns }) => {
      const { workshop } = stocked();
      workshop.setCraftingSkill(skill);
      expect(workshop.calculateForgeDays(difficulty)).toBe(turns);
    },
  );
});

describe('going all out', () => {
  it('gains more or slips, turn by turn', () => {
    // The first turn slips at 31 of 32 percent, the second goes well; then quality and mutation.
    const { workshop, dice } = stocked(31, 32, 0, 99);
    workshop.startForging(1, [], 'allout');
    workshop.tickForging();
    expect(workshop.getForgeJob(1)).toMatchObject({ TendBonus: -3, Mishaps: 1, Effort: 'allout' });
    // The slip costs 3 and the good turn gives 2, so the bonus ends at -1. The steady job with the
    // same materials reached 35 with a bonus of 2, so this one ends at 32.
    expect(workshop.tickForging()).toMatchObject([{ quality: 32, mishaps: 1 }]);
    // 3.96 is the steady wear of 2.2 times 1.8.
    expect([workshop.forgeCondition, dice.left]).toEqual([100 - 3.96, 0]);
  });

  // A relief of 10 brings 14 down to 4, and one of 40 would go below zero, but 4 percent always
  // remain.
  it.each([
    { skill: 1, relief: 0, chance: 32 },
    { skill: 100, relief: 0, chance: 14 },
    { skill: 100, relief: 10, chance: 4 },
    { skill: 100, relief: 40, chance: 4 },
  ])('slips at skill $skill and relief $relief in $chance % of turns', ({ skill, relief, chance }) => {
    const { workshop } = stocked();
    workshop.mastery.hardMishapRelief = relief;
    expect(workshop.getForgeMishapChance(skill)).toBe(chance);
  });

  it('needs a forge of level 3; below it the work is steady', () => {
    const { workshop } = stocked();
    workshop.initializeFacilities();
    workshop.startForging(1, [], 'allout');
    // The wish is not refused: the job starts and simply records the steady effort.
    expect(workshop.getForgeJob(1)?.Effort).toBe('steady');
    workshop.facilities.setLevel('forge', 3);
    expect(workshop.resolveEffort('allout')).toBe('allout');
  });

  it('keeps the bonus within its bounds, however long the job', () => {
    const { workshop } = stocked(...Array(30).fill(99), 0, 99);
    workshop.setCraftingSkill(100);
    workshop.startForging(1, [], 'allout');
    // Set by hand because no normal job lasts so long. With 31 turns left, 30 can be worked and
    // the job is still there to be read.
    workshop.forgeJobs.get(1)!.remainingDays = 31;
    workshop.tickForging(30);
    expect(workshop.getForgeJob(1)?.TendBonus).toBe(22);
  });
});

describe('a magic stone', () => {
  it('works the turns that are left at once', () => {
    const { workshop } = stocked(0, 99);
    workshop.startForging(1);
    // The same 35 as after two single turns, so the stone saves time without changing the blade.
    expect(workshop.finishForgeWithMagicStone(1)).toMatchObject({ quality: 35 });
    expect([workshop.getMagicStoneCount(), workshop.getActiveForgeCount()]).toEqual([1, 0]);
  });

  it('is not spent on nothing, and must be there', () => {
    const { workshop } = stocked();
    // Without a job the stone is not even asked for, so this message comes before the one about
    // missing stones.
    expect(workshop.finishForgeWithMagicStone(1)).toBeNull();
    expect(workshop.getLastError()).toBe('製作中の剣が見つからない');
    workshop.startForging(1);
    workshop.magicStones.load({ count: 0 });
    expect(workshop.finishForgeWithMagicStone(1)).toBeNull();
    expect(workshop.getLastError()).toBe('魔石を持っていない');
    // Still two turns left: the refusal comes before any work is done.
    expect(workshop.getForgeJob(1)?.RemainingDays).toBe(2);
  });
});
