/*
 * Takes the master forge from level 0 to its highest in a real workshop, and checks the prices
 * charged, both refusals and the bonus that reaches the appraisal system.
 */
import { expect, it } from 'vitest';
import { CraftingFacade } from '../crafting-facade.ts';

it('sells level after level, and gives each one its worth', () => {
  const workshop = new CraftingFacade();
  expect(workshop.getMasterForgeInfo()).toEqual({
    level: 0,
    maxLevel: 10,
    qualityBonus: 0,
    uniqueChanceBonus: 0,
    nextCost: 500000,
    nextQualityBonus: 3,
    nextUniqueChanceBonus: 3,
  });
  // One gold short of the price; the refusal reports a cost of 0.
  workshop.playerGold = 499999;
  const refusal = { ok: false, level: 0, cost: 0, message: '資金不足（500,000G 必要）' };
  expect(workshop.investMasterForge()).toEqual(refusal);
  expect(workshop.getLastError()).toBe(refusal.message);

  workshop.playerGold = 2e9;
  const levels = Array.from({ length: 10 }, () => workshop.investMasterForge());
  // Adding up the reported costs checks that each purchase took exactly what it stated, without
  // listing the prices here.
  expect(workshop.playerGold).toBe(2e9 - levels.reduce((sum, { cost }) => sum + cost, 0));
  expect(levels[9]?.message).toBe('神代の鍛冶場を高めた（品質+30・魂宿り+30%）');
  expect(workshop.appraisalSystem.getBonusUniqueChance()).toBe(30);
  expect(workshop.getMasterForgeInfo().nextCost).toBeNull();
  expect(workshop.investMasterForge().message).toBe('神代の鍛冶場はこれ以上高められない');
});
