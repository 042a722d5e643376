/*
 * Checks the favors of three factions just below the friendly threshold, exactly on it and at ally
 * standing; the eye bonus is the same for friends and allies.
 */
import { expect, it } from 'vitest';
import { CraftingFacade } from '../../workshop/crafting-facade.ts';

it.each([
  [24, 0, 0, 0],
  [25, 1, 0.15, 10],
  [60, 1, 0.3, 22],
])('standing %i is worth %i levels of the eye, %f of the levy and %i of erosion', (standing, ...favors) => {
  const workshop = new CraftingFacade();
  for (const faction of ['魔導院', '商人ギルド', '教会']) workshop.factionStanding.set(faction, standing);
  expect([
    workshop.getArcaneEyeBonus(),
    workshop.getMerchantLevyRelief(),
    workshop.getChurchPurification(),
  ]).toEqual(favors);
});
