/*
 * Runs the workshop's sword operations through the facade, from sale and return to exchange,
 * inheritance, display and price advice. A new workshop is opened before each test, so gold,
 * records and IDs do not carry over. Most tests stock a sword, hand it to an owner, and then
 * compare what the registry, the owner records, the adventurer and the display say about it.
 * Changing one of these without the others is what the tests are there to catch.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { CraftingFacade } from '../crafting-facade.ts';
import { openTestWorkshop, stockTestSword } from '../test-workshop.ts';
import type { Sword } from './sword.ts';

let workshop: CraftingFacade;
beforeEach(() => {
  workshop = openTestWorkshop();
  workshop.initializeDisplaySlots(['壁', '卓', '台', '窓', '奥', '上']);
  workshop.initializePrivateGallery();
});

/**
 * Fields given here override those of the standard test sword.
 */
const stock = (fields?: Partial<Sword>) => stockTestSword(workshop, fields);
/**
 * Returns the number of the owner's record, not the sword's ID. The default adventurerId of 0
 * stands for a buyer who is no adventurer.
 */
const sell = (swordId: number, adventurerId = 0, name = 'ガロ') =>
  workshop.sellSwordToBuyer(swordId, { name, adventurerId, lifespanDays: 99 });

describe('a sale', () => {
  // Qualities 95 and 94 lie on either side of a step in fame, from 10 down to 7.
  it.each([
    [95, 10],
    [94, 7],
    [39, 1],
  ])('of quality %i brings %i fame, even for nothing', (Quality, fame) => {
    const { SwordID: id } = stock({ Quality });
    expect(workshop.sellSwordToBuyer(id, { name: 'ガロ', lifespanDays: 9 }, { paid: 0 })).toBeGreaterThan(0);
    // The purse still holds the 10000 it started with, because a paid amount of 0 is a valid sale.
    expect([workshop.getReputation(), workshop.playerGold]).toEqual([fame, 10000]);
  });

  it('takes the price on the tag, and the tag goes with the sword', () => {
    const { SwordID: id } = stock();
    workshop.setCustomPrice(id, 7000);
    // The refused price must not mark the sword as sold, or the real sale that follows would fail.
    expect(workshop.sellSwordToBuyer(id, { name: 'ガロ', lifespanDays: 9 }, { paid: -1 })).toBe(-1);
    expect(workshop.craftingSystem.getSword(id)?.Status).toBe('InStock');
    sell(id);
    // 10000 at the start plus the custom price of 7000.
    expect(workshop.playerGold).toBe(17000);
    expect(workshop.getPriceInfo(id).hasCustomPrice).toBe(false);
  });

  it('burdens the owner with all that is in the blade', () => {
    sell(stock({ Quality: 60, InheritedSkills: ['業火'], BonusErosion: 7 }).SwordID);
    // The erosion recorded is the appraisal's ErosionLevel, which is why it reads 19 and not the
    // bonus of 7.
    expect(workshop.getAllOwners()).toMatchObject([{ SwordQuality: 60, SwordErosion: 19, Skills: ['業火'] }]);
  });

  it('needs a sword that is for sale', () => {
    const { SwordID: id } = stock();
    workshop.setForSale(id, false);
    expect(sell(id)).toBe(-1);
    expect(workshop.getLastError()).toBe('この魔剣はコレクション（非売品）です');
  });
});

describe('a sword that comes back', () => {
  // Retirement lets the blade grow from 99 to 100 and clears its appraisal, while a blade already
  // at 120 neither grows nor drops. A buyback changes neither quality nor appraisal.
  it.each([
    ['retirement', 99, 100, false],
    ['retirement', 120, 120, false],
    ['buyback', 99, 99, true],
  ] as const)('after %s at quality %i has %i', (reason, Quality, quality, appraised) => {
    const { SwordID: id } = stock({ Quality });
    sell(id);
    expect(workshop.reclaimSwordFromOwner(id, reason)).toBe(true);
    const sword = workshop.craftingSystem.getSword(id)!;
    expect(sword).toMatchObject({ Status: 'InStock', Quality: quality, Appraised: appraised });
    // The owner has already been retired, so a second reclaim finds nobody and adds no further
    // Returned entry.
    expect(workshop.reclaimSwordFromOwner(id, reason)).toBe(false);
    expect(sword.Chronicle.map((entry) => entry.Type)).toEqual(['Sold', 'Returned']);
  });

  it('leaves its adventurer with the next one', () => {
    const adventurer = workshop.questSystem.getAdventurer(1)!;
    const [first, second] = [stock().SwordID, stock().SwordID];
    // Both sales use the adventurer's real name, because rearmAdventurer matches owner records by
    // ID and name together.
    for (const id of [first, second]) sell(id, 1, adventurer.Name);
    adventurer.EquippedSwordID = second;
    workshop.reclaimSwordFromOwner(second);
    expect(adventurer.EquippedSwordID).toBe(first);
    workshop.reclaimSwordFromOwner(first);
    // 0 means an empty hand: no active record is left to take a sword from.
    expect(adventurer.EquippedSwordID).toBe(0);
  });
});

describe('an exchange', () => {
  it('puts the new sword into the hand that held the old one', () => {
    const adventurer = workshop.questSystem.getAdventurer(1)!;
    const [kept, carried, offered, spare] = [stock(), stock(), stock(), stock()].map((one) => one.SwordID);
    const inReserve = sell(kept!, 1, adventurer.Name);
    const inHand = sell(carried!, 1, adventurer.Name);
    // Only the second sword is in hand; the first is owned but lies in reserve.
    adventurer.EquippedSwordID = carried!;
    expect(workshop.exchangeSwordWithOwner(inHand, offered!)).toBe(carried);
    expect(adventurer.EquippedSwordID).toBe(offered);
    expect(workshop.exchangeSwordWithOwner(inReserve, spare!)).toBe(kept);
    // Exchanging the reserve sword leaves the hand as it was.
    expect(adventurer.EquippedSwordID).toBe(offered);
    expect(workshop.getSaleableItems()).toEqual([kept, carried]);
  });

  // The offered sword breaks several rules at once. Each step lifts the rule just reported, so the
  // next one in the order of checks comes to light.
  it('is refused for the first reason that holds', () => {
    const owner = sell(stock().SwordID);
    const { SwordID: id } = stock({ Appraised: false });
    const sword = workshop.craftingSystem.getSword(id)!;
    const refusal = () => workshop.exchangeSwordWithOwner(owner, id) < 0 && workshop.getLastError();
    workshop.setForSale(id, false);
    workshop.setSwordReservationCheck(() => true);
    // Record 9 does not exist, and the owner is checked before the reservation.
    expect(workshop.exchangeSwordWithOwner(9, id)).toBe(-1);
    expect(workshop.getLastError()).toBe('交換できる所有者ではありません');
    expect(refusal()).toBe('取り置き中の魔剣は使えません（先に取り置きを解除してください）');
    workshop.setSwordReservationCheck(null);
    sword.Appraised = false;
    expect(refusal()).toBe('交換品は在庫中の鑑定済み魔剣である必要があります');
    sword.Appraised = true;
    expect(refusal()).toBe('非売品の魔剣は交換に使えません');
  });
});

it('hands a sword down, even from the dead', () => {
  const { SwordID: id } = stock();
  const record = sell(id);
  workshop.observationSystem.endOwner(record, 5);
  // A lifespan of 0 is raised to 1 in the heir's record.
  expect(workshop.transferSwordToHeirCustomer(id, 7, 'リナ', 0)).toBe(true);
  expect(workshop.getActiveOwners()).toMatchObject([{ OwnerName: 'リナ', CustomerID: 7, LifespanDays: 1 }]);
  expect(workshop.craftingSystem.getSword(id)?.Chronicle.at(-1)).toMatchObject({ Type: 'Inherited' });
  // A sword that was never sold has no owner's record to pass on.
  expect(workshop.transferSwordToHeirCustomer(stock().SwordID, 7, 'リナ', 9)).toBe(false);
});

describe('the display', () => {
  it('has as many places as the showcase', () => {
    workshop.initializeFacilities();
    workshop.facilities.setLevel('showcase', 2);
    workshop.applyFacilityEffects();
    const { SwordID: id } = stock();
    // Showcase level 2 opens four of the six slots, so slot 5 is refused and slot 4 is the last
    // that works.
    expect(workshop.displaySword(5, id)).toBe(false);
    expect(workshop.getLastError()).toBe('この展示枠はまだ使えない（展示棚を普請すると増える）');
    expect(workshop.arrangeDisplaySword(5, id, 'wall')).toBe(false);
    expect(workshop.displaySword(4, id)).toBe(true);
    expect(workshop.getEmptyDisplaySlots()).toEqual([1, 2, 3]);
  });

  it('lets two swords change places, with all who have looked at them', () => {
    const [first, second] = [stock().SwordID, stock().SwordID];
    workshop.displaySword(1, first);
    workshop.displaySword(2, second);
    workshop.recordSwordView(1);
    // Moving onto an occupied slot swaps the two swords. The one view recorded in slot 1 belongs
    // to the first sword and goes with it to slot 2.
    expect(workshop.arrangeDisplaySword(2, first, 'stand')).toBe(true);
    expect(workshop.getDisplayedSwords()).toMatchObject([
      { SlotID: 1, SwordID: second, ViewCount: 0 },
      { SlotID: 2, SwordID: first, ViewCount: 1, Mount: 'stand' },
    ]);
  });

  it('shares no sword with the private gallery', () => {
    const [shown, kept] = [stock().SwordID, stock().SwordID];
    workshop.displaySword(1, shown);
    workshop.displaySwordInRoom(1, kept);
    // Array elements are evaluated in order, so getLastError reports the refusal made just before
    // it.
    expect([workshop.displaySwordInRoom(2, shown), workshop.getLastError()]).toEqual([
      false,
      '魔剣は店頭に展示中です',
    ]);
    expect([workshop.displaySword(2, kept), workshop.getLastError()]).toEqual([
      false,
      '魔剣は私室ギャラリーに展示中です',
    ]);
    expect(workshop.arrangeDisplaySword(2, kept, 'wall')).toBe(false);
    // A sword in the private gallery is not offered for sale; one in the shop display still is.
    expect(workshop.getSaleableItems()).toEqual([shown]);
  });

  it('loses a sword that leaves the stock by any way', () => {
    const [shown, kept] = [stock().SwordID, stock().SwordID];
    workshop.displaySword(1, shown);
    workshop.displaySwordInRoom(1, kept);
    // Called on the registry itself, past the sale operations, so the display has to follow the
    // stock and not the sales code.
    workshop.craftingSystem.markAsSold(shown);
    workshop.equipSwordToAdventurer(1, kept);
    expect(workshop.getDisplayedSwords()).toEqual([]);
    expect(workshop.getGalleryDisplayedSwords()).toEqual([]);
    workshop.unequipAdventurer(1);
    // Once back in stock the sword is for sale again, so its gallery place has not held on to it.
    expect(workshop.getSaleableItems()).toEqual([kept]);
  });
});

it('recommends a price by material and quality until the sword is appraised', () => {
  const { SwordID: id } = stock({ RecipeID: 1, Quality: 50 });
  const cost = workshop.calculateMaterialCost(id);
  workshop.craftingSystem.getSword(id)!.Appraised = false;
  // Truncating after each factor matters: a cost of 33 gives 49 and then 58, where one truncation
  // of 33 × 1.8 would give 59.
  expect(workshop.getRecommendedPrice(id)).toBe(Math.trunc(Math.trunc(cost * 1.5) * 1.2));
  workshop.appraiseSword(id);
  expect(workshop.getRecommendedPrice(id)).toBe(workshop.getCurrentPrice(id));
});
