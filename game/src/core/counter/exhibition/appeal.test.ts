/*
 * Tests how a display is valued as a whole and how much a single visitor wants one sword from it.
 * The display cases cover the empty result, the penalty for crowding, and a visitor's taste and
 * scruples; the table at the end runs through the three motives of desire.
 */
import { describe, expect, it, test } from 'vitest';
import type { Sword } from '../../workshop/swords/sword.ts';
import { type ExhibitionItem, evaluateExhibition } from './appeal.ts';
import { exhibitionDesire } from './desire.ts';

/**
 * The cast lets a partial sword pass as a whole one, so a field that the evaluation starts to read
 * must be added here too.
 */
function show(slotId: number, fields: Partial<Sword> = {}, erosion = 0): ExhibitionItem {
  const sword = {
    SwordID: slotId,
    Quality: 80,
    Category: '片手剣',
    Rarity: 'Rare',
    Status: 'InStock',
    Appraised: true,
    InheritanceCount: 0,
    AppraisalResult: { Rarity: 'Rare', ErosionLevel: erosion },
    ...fields,
  };
  return { slotId, sword: sword as Sword, mount: 'stand' };
}

describe('a display', () => {
  it('does nothing when it is empty or shows only the sword on the counter', () => {
    const nothing = { score: 0, authorityPercent: 0, affinityPercent: 0, uneasePercent: 0, totalPercent: 0 };
    expect(evaluateExhibition([])).toEqual({ ...nothing, items: [] });
    expect(evaluateExhibition([show(1)], undefined, 1)).toEqual({ ...nothing, items: [] });
  });

  it('is admired for its swords, less for many of one kind', () => {
    const [alone] = evaluateExhibition([show(1)]).items;
    const [one] = evaluateExhibition([show(1), show(2)]).items;
    // Both values belong to slot 1, so the place cancels out and only the division by the root of
    // two swords of a kind remains.
    expect(alone!.appeal / one!.appeal).toBeCloseTo(Math.SQRT2);
    // (48 * (1 - e^(-80/65)) + 15) on a stand, at the front wall.
    expect(alone!.appeal).toBeCloseTo(73.23, 1);
  });

  it('pleases or unsettles the single visitor', () => {
    const swords = Array.from({ length: 6 }, (_, i) => show(i + 1, { Quality: 200 }, 100));
    const plain = evaluateExhibition(swords);
    // Without a visitor there are neither scruples nor a favourite kind, so even fully eroded
    // swords leave both at 0.
    expect([plain.affinityPercent, plain.uneasePercent]).toEqual([0, 0]);
    const scrupulous = { ambition: 0, ethics: 100 };
    expect(evaluateExhibition(swords.slice(0, 1), scrupulous).uneasePercent).toBe(-11);
    expect(
      evaluateExhibition(swords, { ambition: 100, ethics: 0, preferredCategory: '片手剣' }),
    ).toMatchObject({
      uneasePercent: 0,
      affinityPercent: 9,
      totalPercent: 24,
    });
  });
});

/**
 * For the collection row this gives 0.4 × 0.6 + 0.5 × 0.5 + 0.1 × 1 = 0.59. In the row with power
 * 30 against 20, the gain of 10 is divided by the least step of 40, not by 20, hence 0.25.
 */
const SWORD = { power: 150, carriedPower: 0, quality: 60, rarity: 'Rare', inheritances: 0 };

test.each([
  ['craft', {}, 0.6],
  ['collection', { inheritances: 3 }, 0.59],
  ['power', {}, 1],
  ['power', { isPreferredKind: false }, 0.8],
  ['power', { carriedPower: 100 }, 0.5],
  ['power', { power: 30, carriedPower: 20 }, 0.25],
  ['power', { carriedPower: 200 }, 0],
] as const)('%s with %o wakes a desire of %f', (motive, changes, desire) => {
  expect(exhibitionDesire(motive, { ...SWORD, ...changes })).toBeCloseTo(desire);
});
