/*
 * Runs a workshop through whole turns, gold changes and sourced deliveries, and checks both what
 * the calls return and what the drain methods hand over. Each test opens its own workshop, so no
 * day, gold or news carries over.
 */
import { expect, it } from 'vitest';
import { CraftingFacade } from './crafting-facade.ts';
import { IRON, OAK, openTestWorkshop } from './test-workshop.ts';

it('passes several turns one after the other, and tells each piece of news once', () => {
  const workshop = openTestWorkshop();
  workshop.setMaxConcurrentForges(2);
  workshop.materialManager.addMaterial(IRON, 4, 50);
  workshop.materialManager.addMaterial(OAK, 2, 50);
  workshop.placeMaterialOrder(IRON, 1);
  const late = workshop.startForging(1);
  const early = workshop.startForging(1);
  // Stretches the job that was started first, so the expected order can only come from the day of
  // finishing.
  workshop.forgeJobs.get(late)!.remainingDays = 3;
  expect(workshop.advanceDay(3).map(({ jobId }) => jobId)).toEqual([early, late]);
  expect(workshop.getCurrentDay()).toBe(4);
  expect(workshop.drainMaterialDeliveries()).toHaveLength(1);
  expect(workshop.drainMaterialDeliveries()).toEqual([]);
});

it('never owes gold, and says how much could be taken', () => {
  const workshop = new CraftingFacade();
  workshop.playerGold = 300;
  // 300 - 500 stops at 0, so the change applied is 0 - 300 = -300.
  expect([workshop.adjustPlayerGold(-500), workshop.getPlayerGold()]).toEqual([-300, 0]);
});

it('remembers where a material came from, and forgets the source when a delivery breaks off', () => {
  const workshop = openTestWorkshop();
  workshop.enableMaterialGating();
  const deliver = (id: number) => workshop.materialManager.addMaterial(id, 1, 50);
  expect(() =>
    workshop.withMaterialSource('gift', () => {
      deliver(IRON);
      throw new Error('lost on the way');
    }),
  ).toThrow();
  // Comes after the throw: the source 'handled' shows that 'gift' was taken back although the
  // action failed.
  deliver(OAK);
  expect(workshop.drainMaterialDiscoveries()).toEqual([
    { materialId: IRON, source: 'gift', sourced: false },
    { materialId: OAK, source: 'handled', sourced: false },
  ]);
});
