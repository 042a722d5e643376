/*
 * Checks the repair, the harm and the wear of the forge on a test workshop whose condition and
 * gold are set by hand. The expected prices come to 200 G a point, and the harm grows from nothing
 * at 45 to 20 points of quality at 0.
 */
import { expect, it } from 'vitest';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { IRON, OAK, openTestWorkshop } from '../test-workshop.ts';

/**
 * The two dice serve only the test that forges a sword: its steady turns roll nothing, so they go
 * to quality and mutation.
 */
function wornForge(condition: number, gold = 10000) {
  const workshop = openTestWorkshop(new ScriptedRng(0, 99));
  workshop.initializeFacilities();
  workshop.forgeCondition = condition;
  workshop.playerGold = gold;
  return workshop;
}

// With no points given, all 40 missing ones are repaired. A wish for 500 at condition 95 is cut to
// the 5 that are missing, and only those are paid for.
it.each([
  { condition: 60, points: undefined, restored: 40, cost: 8000, after: 100 },
  { condition: 60, points: 10, restored: 10, cost: 2000, after: 70 },
  { condition: 95, points: 500, restored: 5, cost: 1000, after: 100 },
])('restores $restored points of a forge at $condition for $cost G', ({ condition, points, ...expected }) => {
  const workshop = wornForge(condition);
  const { restored, cost, after } = expected;
  expect(workshop.getForgeRepairCost(points)).toBe(cost);
  // Dividing by 1000 works because the costs in this table are whole thousands.
  const message = `炉を修復した（状態${after}／100・${cost / 1000},000G）`;
  expect(workshop.repairForge(points)).toEqual({ ok: true, condition: after, cost, restored, message });
  expect([workshop.getForgeCondition(), workshop.getPlayerGold()]).toEqual([after, 10000 - cost]);
});

// The rows follow the order of the checks. The first two have no gold and still do not hear about
// money, and the last is one G short of 50 points at 200.
it.each([
  { condition: 100, points: undefined, gold: 0, message: '炉は良好な状態です（修復は不要）' },
  { condition: 50, points: -1, gold: 0, message: '回復量が不正です' },
  { condition: 50, points: undefined, gold: 9999, message: '資金不足（10,000G 必要）' },
])('refuses: $message', ({ condition, points, gold, message }) => {
  const workshop = wornForge(condition, gold);
  expect(workshop.repairForge(points)).toEqual({ ok: false, condition, cost: 0, restored: 0, message });
  expect([workshop.getLastError(), workshop.getPlayerGold()]).toEqual([message, gold]);
});

it('does no harm down to 45, and takes 20 points of quality when it has gone out', () => {
  const penalties = [100, 45, 44, 22.5, 0].map((condition) =>
    wornForge(condition).getForgeConditionQualityPenalty(),
  );
  // Halfway down from 45, at 22.5, half of the 20 points are lost. At 44 the loss would be about
  // 0.44, which is expected as a plain 0.
  expect(penalties).toStrictEqual([0, 0, 0, -10, -20]);

  const workshop = wornForge(0);
  workshop.materialManager.addMaterial(IRON, 2, 90);
  workshop.materialManager.addMaterial(OAK, 1, 90);
  workshop.startForging(1);
  // 53 from the materials, 2 from two steady turns.
  expect(workshop.tickForging(2)).toMatchObject([{ quality: 53 + 2 - 20 }]);
  // The finished job wears the forge as well, but the condition stops at 0, so all 45 points up to
  // the threshold are still missing.
  expect([workshop.forgeCondition, workshop.getForgeRecoveryPoints()]).toEqual([0, 45]);
});
