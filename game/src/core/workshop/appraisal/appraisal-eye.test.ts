/*
 * Runs the appraisal operations through a whole CraftingFacade: value and experience, the growth
 * of the eye, what it reads of a customer, and the power of a sword. A fresh workshop with an
 * empty skill pool comes before each test, so no random skill changes the expected numbers. The
 * helper registers a sword, overwrites some of its fields in the registry and hands back its id.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { CraftingFacade } from '../crafting-facade.ts';
import type { Sword } from '../swords/sword.ts';

let workshop: CraftingFacade;
beforeEach(() => {
  workshop = new CraftingFacade();
  workshop.appraisalSystem.setUniqueSkillPool([]);
});

function sword(fields: Partial<Sword> = {}): number {
  const registry = workshop.craftingSystem;
  const id = registry.registerCraftedSword({
    recipeId: 0,
    swordName: '鉄の剣',
    quality: 50,
    qualityRank: '良品',
    basePrice: 9000,
    finalPrice: 9000,
    currentDay: 1,
    crafterSkill: 1,
    materialGrade: 80,
  });
  // Writes straight into the registered sword, so the fields given here win over the defaults
  // above.
  Object.assign(registry.getSword(id)!, fields);
  return id;
}

describe('appraising a sword', () => {
  it('counts the worth of its skills once, and teaches the eye once', () => {
    const id = sword({ Rarity: 'Epic', InheritedSkills: ['吸命'] });
    // At quality 50 the price multiplier is 1.2, so blade and skill give 10800 + 3000, and Epic
    // makes that 20700.
    const plain = Math.trunc((9000 * 1.2 + 2500 * 1.2) * 1.5);
    // The skill's own multiplier comes on top once: 20700 * 1.12 = 23184. A second appraisal must
    // not multiply it again.
    const value = Math.trunc(plain * 1.12);
    expect(workshop.appraiseSword(id)?.AppraisedValue).toBe(value);
    expect(workshop.appraiseSword(id)?.AppraisedValue).toBe(value);
    expect(workshop.craftingSystem.getSword(id)?.FinalPrice).toBe(value);
    expect(workshop.getAppraisalEyeXp()).toBe(25);
  });

  it('teaches nothing about a blade fresh from the forge', () => {
    workshop.appraiseSword(sword(), { birth: true });
    expect(workshop.getAppraisalEyeXp()).toBe(0);
  });

  it('finds the legend in it', () => {
    const id = sword({ Quality: 95, InheritanceCount: 2 });
    workshop.appraiseSword(id);
    expect(workshop.isLegendarySword(id)).toBe(true);
  });

  it('needs a sword', () => {
    expect(workshop.appraiseSword(9)).toBeNull();
    expect(workshop.getLastError()).toBe('SwordID 9 が見つかりません');
  });
});

describe('the eye', () => {
  it('grows level by level, and no further than level 5', () => {
    workshop.increaseAppraisalEyeXp(90);
    expect(workshop.gainAppraisalEyeFromTalk(1)).toBe(25);
    // 90 + 25 = 115 points; level 1 costs 100, which leaves 15 at level 2.
    expect([workshop.getAppraisalEyeLevel(), workshop.getAppraisalEyeXp()]).toEqual([2, 15]);
    // Levels 2 to 4 cost 200, 300 and 400, so 5015 points reach level 5 with some left over.
    workshop.increaseAppraisalEyeXp(5000);
    expect([workshop.getAppraisalEyeLevel(), workshop.getAppraisalEyeXpForNext()]).toEqual([5, 0]);
  });

  it.each([
    [1, '野心が確かに読める'],
    [2, '倫理観が確かに・器（適合率）がおおよそ読める'],
    [5, ''],
  ])('at level %i would read next: %s', (level, label) => {
    // Set directly, so the label is tested without going through experience.
    workshop.appraisalEyeLevel = level;
    expect(workshop.getNextAppraisalRevealLabel()).toBe(label);
  });

  it('reads with the help of the appraisal table and of mastery', () => {
    expect(workshop.getCustomerInfoVisibility().ambition).toBe(false);
    // Two bonus points on top of level 1 read as much as level 3 would.
    workshop.facilityAppraiseBonus = 1;
    workshop.mastery.appraisalEyeBonus = 1;
    expect(workshop.getCustomerInfoReadTiers()).toEqual({
      ambition: 'exact',
      ethics: 'exact',
      swordCompatibility: 'rough',
      lifespan: 'hidden',
    });
  });
});

describe('the power of a sword', () => {
  it('adds quality, blade, material and skills', () => {
    const id = sword({ Quality: 100, Rarity: 'Rare' });
    expect(workshop.getSwordPowerBreakdown(id)).toEqual({
      qualityPower: 100,
      bladePower: 20,
      materialPower: 10,
      skillPower: 0,
      total: 130,
      materialGrade: 80,
    });
    expect(workshop.getSwordEffectivePower(99)).toBe(0);
  });

  it('guesses the material of old swords by their rarity', () => {
    // Grade 0 stands for an unrecorded material; for an Epic blade 78 is taken instead.
    const id = sword({ MaterialGrade: 0, Rarity: 'Epic' });
    expect(workshop.getSwordPowerBreakdown(id)?.materialGrade).toBe(78);
  });
});
