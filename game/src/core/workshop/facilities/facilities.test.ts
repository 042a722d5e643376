/*
 * Runs facility purchases through a whole workshop, so that gold, fame, limits and error texts are
 * checked together. Each test gets a fresh workshop; the second group also initializes the
 * facilities, which switches the limits over to the level tables.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { CraftingFacade } from '../crafting-facade.ts';

let workshop: CraftingFacade;
beforeEach(() => {
  workshop = new CraftingFacade();
});

describe('a workshop without facilities', () => {
  it('is limited by its store alone', () => {
    workshop.mastery.materialCapacityBonus = 30;
    workshop.applyFacilityEffects();
    // The base of 60 stacks plus the mastery bonus of 30.
    expect(workshop.materialManager.getCapacity()).toBe(90);
    expect(workshop.facilityDisplayCap).toBe(Number.POSITIVE_INFINITY);
  });

  it('buys one forge at a time', () => {
    expect(workshop.upgradeForge()).toBe(true);
    // One forge owned makes the price 5000 × 1. The second purchase asks 5000 × 2 = 10000 and is
    // refused with 5000 left.
    expect([workshop.playerGold, workshop.maxConcurrentForges]).toEqual([5000, 2]);
    expect(workshop.upgradeForge()).toBe(false);
    expect(workshop.getLastError()).toBe('資金不足');
  });
});

describe('building', () => {
  beforeEach(() => workshop.initializeFacilities());

  it('changes what the workshop can do at once', () => {
    expect([workshop.materialManager.getCapacity(), workshop.facilityDisplayCap]).toEqual([20, 2]);
    expect(workshop.upgradeFacility('storage')).toEqual({
      ok: true,
      message: '素材倉庫を普請した — 素材倉庫の容量が 20 → 40 枠に増える',
    });
    // The new capacity shows at once, since the purchase itself applies the effects.
    expect([workshop.materialManager.getCapacity(), workshop.playerGold]).toEqual([40, 5000]);
    const bonus = workshop.facilityAppraiseBonus;
    workshop.playerGold = 1000000;
    workshop.setReputation(100);
    expect(workshop.upgradeFacility('appraise').ok).toBe(true);
    expect(workshop.facilityAppraiseBonus).toBeGreaterThan(bonus);
  });

  it('asks for gold first, then for fame, and takes nothing when it refuses', () => {
    workshop.facilities.setLevel('crystal', 1);
    // 29999 is one short and fails on gold; 30000 is just enough, so the check moves on and fails
    // on fame.
    const refusals = [29999, 30000].map((gold) => {
      workshop.playerGold = gold;
      return workshop.upgradeFacility('crystal').message;
    });
    expect(refusals).toEqual([
      '資金不足（水晶を研磨には 30000G 必要）',
      '名声不足（水晶を研磨には名声 20 必要）',
    ]);
    // The gold is still what the second attempt started with, and the level is still 1.
    expect([workshop.playerGold, workshop.getObservationDetailLevel()]).toEqual([30000, 1]);
    workshop.facilities.setLevel('crystal', 2);
    expect(workshop.upgradeFacility('crystal').message).toBe('これ以上の普請はできない');
  });

  it('passes the reason on when the forge cannot grow', () => {
    expect(workshop.getForgeUpgradeCost()).toBe(20000);
    expect(workshop.upgradeForge()).toBe(false);
    // The starting gold of 10000 is too little, and the detailed text from `upgradeFacility` ends
    // up as the last error.
    expect(workshop.getLastError()).toBe('資金不足（炉を三基にするには 20000G 必要）');
  });
});
