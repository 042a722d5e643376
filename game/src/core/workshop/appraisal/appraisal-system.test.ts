/*
 * Tests the appraisal system by itself, on swords taken from a throwaway registry. Values, skills
 * and erosion are checked with an empty skill pool, so no chance is involved. The tests on drawing
 * use a seeded generator and compare its state before and after, which shows whether a random
 * number was taken at all.
 */
import { describe, expect, it } from 'vitest';
import { SeededRng } from '../../rules/random.ts';
import { CraftingSystem } from '../swords/crafting-system.ts';
import type { Sword } from '../swords/sword.ts';
import { AppraisalSystem } from './appraisal-system.ts';
import { QualitySystem } from './quality-system.ts';

function sword(fields: Partial<Sword>): Sword {
  const registry = new CraftingSystem();
  const id = registry.registerCraftedSword({
    recipeId: 1,
    swordName: '鉄の剣',
    quality: 50,
    qualityRank: '良品',
    basePrice: 100,
    finalPrice: 120,
    currentDay: 1,
    crafterSkill: 1,
    materialGrade: 40,
  });
  // Hands out the registered sword itself with the given fields laid over it, so a test can see
  // what appraise writes into it.
  return Object.assign(registry.getSword(id)!, fields);
}

function appraiser(): { system: AppraisalSystem; rng: SeededRng } {
  const rng = new SeededRng(3);
  const system = new AppraisalSystem(new QualitySystem(), rng);
  system.setUniqueSkillPool([]);
  return { system, rng };
}

// The base price of 100 is first scaled by quality: 120 at quality 50, 254 at 90, 300 at 100.
// Rarity, premium and the plain factor follow: Common 120 * 1.15 = 138, Epic 254 * 1.5 = 381, and
// Legendary 300 * 2 = 600, which a premium of 1.3 makes 780.
describe('the value of a blade', () => {
  it.each([
    ['Common', 50, 138],
    ['', 50, 138],
    ['Rare', 50, 144],
    ['Epic', 90, 381],
    ['Legendary', 95, 627],
    ['Legendary', 100, 780],
  ])('%s of quality %i is worth %i', (Rarity, Quality, value) => {
    const blade = sword({ Rarity, Quality });
    const result = appraiser().system.appraise(blade, 7);
    expect(result.AppraisedValue).toBe(value);
    // Rarity is compared with the input on purpose: an empty one is priced as Common but stays
    // empty on the sword.
    expect(blade).toMatchObject({ Appraised: true, FinalPrice: value, Rarity });
  });

  it('counts a fixed skill once and hands it on', () => {
    const blade = sword({ FixedUniqueSkill: '疾風' });
    const result = appraiser().system.appraise(blade, 1);
    expect(result.UniqueSkill).toBe('疾風');
    expect(blade.InheritedSkills).toEqual(['疾風']);
    // The skill's 4000 counts once although it is both the shown skill and an inherited one: (120
    // + 4800) * 1.15 = 5658.
    expect(result.AppraisedValue).toBe(Math.trunc((120 + 4000 * 1.2) * 1.15));
  });

  it('shows the first inherited skill, and counts the fixed one too', () => {
    const blade = sword({ FixedUniqueSkill: '疾風', InheritedSkills: ['剛地'] });
    const result = appraiser().system.appraise(blade, 1);
    expect(result.UniqueSkill).toBe('剛地');
    // Two skills of 4000 each: (120 + 9600) * 1.15 = 11178.
    expect(result.AppraisedValue).toBe(Math.trunc((120 + 8000 * 1.2) * 1.15));
  });
});

it('keeps the first appraisal and draws nothing for it again', () => {
  const rng = new SeededRng(3);
  const system = new AppraisalSystem(new QualitySystem(), rng);
  const blade = sword({ Rarity: 'Legendary', Quality: 100 });
  const first = system.appraise(blade, 1);
  expect(blade.QualityRank).toBe(first.RankName);
  // Taken after the first appraisal, which may draw; the two calls below must leave it as it is.
  const state = rng.getState();
  expect(system.appraise(blade, 9)).toBe(first);
  // An empty preserveSkill is a choice, not a gap, so even a refresh rolls nothing.
  expect(system.appraise(blade, 9, { refresh: true, preserveSkill: '' }).UniqueSkill).toBe('');
  expect(rng.getState()).toBe(state);
});

// Rarity base, a fifth of quality and the bonus add up, capped at 100, and purification comes off
// last. Legendary at 200 gives 40 + 40 + 30 = 110, capped to 100, less 25 is 75. A purification
// that is not a number counts as none.
describe('erosion', () => {
  it.each([
    [{ Rarity: 'Rare', Quality: 50 }, 20],
    [{ Rarity: 'Legendary', Quality: 100, BonusErosion: 30 }, 90],
    [{ Rarity: 'Legendary', Quality: 100, BonusErosion: 30, PurifiedErosion: 25 }, 65],
    [{ Rarity: 'Legendary', Quality: 200, BonusErosion: 30, PurifiedErosion: 25 }, 75],
    [{ Rarity: 'Common', Quality: 50, PurifiedErosion: Number.NaN }, 10],
  ])('of %j is %i', (fields, erosion) => {
    expect(appraiser().system.erosionFor(sword(fields))).toBe(erosion);
  });
});

// The rows sit on the edges: quality 81 is enough alone, quality 61 needs skill 70, and Epic may
// roll at any quality.
describe('rolling a unique skill', () => {
  it.each([
    { rarity: 'Common', quality: 80, skill: 69, draws: false },
    { rarity: 'Common', quality: 60, skill: 100, draws: false },
    { rarity: 'Common', quality: 61, skill: 70, draws: true },
    { rarity: 'Common', quality: 81, skill: 0, draws: true },
    { rarity: 'Epic', quality: 1, skill: 0, draws: true },
  ])('$rarity of quality $quality at skill $skill: $draws', ({ rarity, quality, skill, draws }) => {
    const rng = new SeededRng(3);
    const before = rng.getState();
    new AppraisalSystem(new QualitySystem(), rng).rollUniqueSkill(rarity, quality, skill);
    expect(rng.getState() !== before).toBe(draws);
  });

  it('finds a skill about as often as the chance says', () => {
    const system = new AppraisalSystem(new QualitySystem(), new SeededRng(3));
    const hits = (bonus: number) => {
      system.setBonusUniqueChance(bonus);
      // Epic at quality 100 and skill 20: 35 + 10 + 5.
      return Array.from({ length: 2000 }, () => system.rollUniqueSkill('Epic', 100, 20)).filter(Boolean)
        .length;
    };
    // 2000 tries divided by 20 give a percentage, so a chance of 50 should land between 46 and 54.
    expect(hits(0) / 20).toBeGreaterThan(46);
    expect(hits(0) / 20).toBeLessThan(54);
    // 50 more points make the chance 100, and then no try may fail.
    expect(hits(50)).toBe(2000);
  });
});
