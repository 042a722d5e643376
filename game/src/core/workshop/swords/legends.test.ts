/*
 * Checks both ways a sword becomes a legend: meeting the limits in checkLegend, and being named
 * outright by bestowLegend. Each case builds a fresh workshop with a single registered sword,
 * which the tests address as ID 1. Results are read from the return value, the drained births and
 * the sword's own title and chronicle.
 */
import { expect, it } from 'vitest';
import { CraftingFacade } from '../crafting-facade.ts';

function workshopWith(quality: number, inheritanceCount: number, heroDeeds: number): CraftingFacade {
  const workshop = new CraftingFacade();
  const registry = workshop.craftingSystem;
  const id = registry.registerCraftedSword({
    recipeId: 0,
    swordName: '鉄の剣',
    quality,
    qualityRank: '',
    basePrice: 100,
    finalPrice: 100,
    currentDay: 1,
    crafterSkill: 1,
    materialGrade: 50,
  });
  registry.applyInheritance(id, inheritanceCount, []);
  for (let i = 0; i < heroDeeds; i += 1) registry.addChronicle(id, { Day: 1, Type: 'Hero', Text: '' });
  return workshop;
}

// The rows sit on the limits: quality 90 with two hands is enough, quality 89 fails even with
// five. The last row meets both conditions and shows that deeds win as the reason.
it.each([
  { quality: 95, hands: 1, deeds: 1, reason: undefined },
  { quality: 89, hands: 5, deeds: 0, reason: undefined },
  { quality: 90, hands: 2, deeds: 0, reason: 'inheritance' },
  { quality: 95, hands: 2, deeds: 2, reason: 'deeds' },
])('quality $quality, $hands hands and $deeds deeds: $reason', ({ quality, hands, deeds, reason }) => {
  const workshop = workshopWith(quality, hands, deeds);
  expect(workshop.checkLegend(1)).toBe(reason !== undefined);
  expect(workshop.drainLegendBirths()[0]?.reason).toBe(reason);
});

it('makes a legend once, and writes it into the chronicle', () => {
  const workshop = workshopWith(95, 2, 0);
  expect(workshop.bestowLegend(1, '暁の剣')).toBe(true);
  // The first two calls fail because sword 1 is already a legend, the third because there is no
  // sword 2.
  expect([workshop.bestowLegend(1), workshop.checkLegend(1), workshop.bestowLegend(2)]).toEqual([
    false,
    false,
    false,
  ]);
  const [sword] = workshop.getLegendarySwords();
  expect(sword).toMatchObject({
    Title: '暁の剣',
    Chronicle: [{ Day: 1, Type: 'Legend', Text: '古の依頼に応え、失われた名剣が現代に甦った——暁の剣' }],
  });
  expect(workshop.drainLegendBirths()).toHaveLength(1);
});
