/*
 * Checks that a workshop comes through a save and a load unchanged, and that states with missing
 * or damaged fields are mended on loading. A state passes through JSON text, as it would in a
 * file, and is then loaded into a new facade. One helper plays a shop until its books have
 * entries; the tests of older and damaged saves edit the state it gives before loading it, and
 * look at what the repairs made of it.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { Recipe } from '../../rules/database/records.ts';
import { unpackRows } from '../../rules/packed-rows.ts';
import { SeededRng } from '../../rules/random.ts';
import { CraftingFacade } from '../crafting-facade.ts';
import { IRON, OAK, openTestWorkshop, stockTestSword } from '../test-workshop.ts';
import type { CraftingFacadeState } from './state.ts';

/** As the save file has it. */
const save = (workshop: CraftingFacade): CraftingFacadeState =>
  JSON.parse(JSON.stringify(workshop.toState()));

function load(state: CraftingFacadeState): CraftingFacade {
  const workshop = new CraftingFacade({ rng: new SeededRng(1) });
  workshop.loadState(state);
  return workshop;
}

/** A shop with something in every book. */
function openBusyWorkshop(): CraftingFacade {
  const workshop = openTestWorkshop();
  workshop.playerGold = 1e6;
  workshop.initializeFacilities();
  workshop.initializeDisplaySlots();
  workshop.initializePrivateGallery();
  workshop.enableMaterialGating();
  for (const id of [IRON, OAK]) workshop.discoverMaterial(id, 'start', true);
  workshop.openMerchantTier(1);
  workshop.investMasterForge();
  workshop.investInMarket();
  workshop.materialManager.addMaterial(IRON, 20, 80);
  workshop.materialManager.addMaterial(OAK, 20, 80);
  workshop.startForging(1);
  // Eight days finish the first job, and the second starts after them, so the save holds a forged
  // blade as well as a job in progress.
  workshop.advanceDay(8);
  workshop.startForging(1);
  workshop.placeMaterialOrder(IRON, 5);
  // Qualities run from 60 to 95 in steps of 5. Seven blades are named for what happens to them;
  // the eighth is left alone.
  const swords = Array.from({ length: 8 }, (_, i) => stockTestSword(workshop, { Quality: 60 + 5 * i }));
  const [sold, returned, shown, kept, ordered, legend, priced] = swords.map((sword) => sword.SwordID);
  for (const id of [sold!, returned!]) {
    workshop.sellSwordToBuyer(id, { name: 'ガロ', affiliation: '教会', customerId: 7, lifespanDays: 50 });
  }
  workshop.reclaimSwordFromOwner(returned!);
  workshop.displaySword(1, shown!);
  workshop.displaySwordInRoom(2, kept!);
  const order = { customerName: '騎士団 第一隊', rewardGold: 100, rewardReputation: 80, faction: '騎士団' };
  // None of the stocked blades reaches 199, so this order stays open while the next is fulfilled.
  // The save stores the two kinds apart and needs one of each.
  workshop.createOrder({ ...order, minQuality: 199 });
  workshop.fulfillOrder(workshop.createOrder(order), ordered!);
  workshop.bestowLegend(legend!);
  workshop.setCustomPrice(priced!, 777);
  return workshop;
}

describe('a saved workshop', () => {
  it('comes back as it was', () => {
    const state = save(openBusyWorkshop());
    const loaded = load(state);
    // Compared as text, so the order of keys and rows has to match as well as the values.
    expect(JSON.stringify(loaded.toState())).toBe(JSON.stringify(state));
    expect(loaded.drainLegendBirths()).toHaveLength(1);
    expect(loaded.getAllOrders().map((one) => one.Status)).toEqual(['Open', 'Fulfilled']);
  });

  it('has the use of its facilities and of the master forge again', () => {
    const loaded = load(save(openBusyWorkshop()));
    // The save holds the levels; loadState has to apply their effects anew.
    expect([loaded.getUsableDisplaySlots(), loaded.appraisalSystem.getBonusUniqueChance()]).toEqual([2, 3]);
  });

  it('keeps swords with a living owner in plain sight', () => {
    const { craftingSystem } = save(openBusyWorkshop());
    expect(craftingSystem.craftedSwords.map((sword) => sword.Status)).toContain('Sold');
    expect(unpackRows(craftingSystem.closedSwords)).toHaveLength(1);
  });

  it('goes on with the dice of rarity where it stopped', () => {
    const workshop = openTestWorkshop();
    // One roll moves the stream off its start; otherwise a load that began it anew would pass as
    // well.
    workshop.varianceRng.nextInt(100);
    const loaded = load(save(workshop));
    const next = workshop.varianceRng.nextInt(100);
    expect(loaded.varianceRng.nextInt(100)).toBe(next);
    const { varianceRng: _state, ...older } = save(workshop);
    expect(load(older).varianceRng.nextInt(100)).toBe(new CraftingFacade().varianceRng.nextInt(100));
  });
});

describe('a save of an older version', () => {
  let state: CraftingFacadeState;
  beforeEach(() => {
    state = save(openBusyWorkshop());
  });

  it('has a merchant of every rarity', () => {
    // With both gone, the rank becomes the last of RARITY_ORDER and the promised rank follows it,
    // so no further tier is left to hint at.
    const { merchantRarityRank: _rank, merchantPromisedRank: _promise, ...older } = state;
    const workshop = new CraftingFacade();
    workshop.loadState(older);
    expect([workshop.getMerchantRarityLabel(), workshop.getMerchantTierHint(0, 0)]).toEqual([
      'Legendary',
      '',
    ]);
  });

  it('may show swords that the shop no longer has', () => {
    const [sold, returned, , kept] = state.craftingSystem.craftedSwords
      .filter((sword) => sword.RecipeID === 0)
      .map((sword) => sword.SwordID);
    // A sold blade, one taken back, one that also hangs in the gallery, a number without a sword
    // and an empty slot: none of them may end up on show.
    state.displaySlots.forEach((slot, i) => {
      slot.SwordID = [sold!, returned!, kept!, 99, 0][i]!;
    });
    state.gallerySlots[0]!.SwordID = sold!;
    const workshop = load(state);
    expect(workshop.getDisplayedSwords()).toEqual([]);
    expect(workshop.getGalleryDisplayedSwords()).toMatchObject([{ SlotID: 2, SwordID: kept }]);
  });

  it('finishes a job from before tending like a steady one', () => {
    // The repair treats undefined like a missing key. The melted sword has no skills list, so its
    // one unique skill becomes the list.
    Object.assign(state.forgeJobs[0]!, {
      effort: undefined,
      tendBonus: undefined,
      mishaps: undefined,
      craftingDifficulty: undefined,
      skillRequirement: undefined,
      swordMaterials: [{ quality: 50, inheritanceCount: 0, uniqueSkill: '業火' }],
    });
    const workshop = load(state);
    const [result] = workshop.advanceDay(8);
    expect(result).toMatchObject({ effort: 'steady', mishaps: 0 });
    expect(workshop.craftingSystem.getSword(result!.swordId)?.InheritedSkills).toEqual(['業火']);
    // A number still undefined would turn the arithmetic into NaN, which isFinite catches.
    const numbers = [result!.quality, workshop.getCraftXp(), workshop.forgeCondition];
    expect(numbers.every(Number.isFinite)).toBe(true);
  });

  it('gives swords the skill of their recipe back, and its worth', () => {
    const recipes = unpackRows<Recipe>(state.recipeManager.recipes);
    const recipe = recipes[0]!;
    recipe.FixedUniqueSkill = '吸命';
    const sword = state.craftingSystem.craftedSwords.find((one) => one.RecipeID === recipe.RecipeID)!;
    const loaded = load({ ...state, recipeManager: { ...state.recipeManager, recipes } });
    const restored = loaded.craftingSystem.getSword(sword.SwordID)!;
    expect(loaded.getSwordSkills(restored)).toContain('吸命');
    // The restored skill adds to the price, while the new appraisal is given the day of the old
    // one.
    expect(restored.FinalPrice).toBeGreaterThan(sword.FinalPrice);
    expect(restored.AppraisalResult?.AppraisedDay).toBe(sword.AppraisalResult?.AppraisedDay);
  });
});

it.each(['MaterialName', 'MaterialID'] as const)(
  'gives a material back the %s that a damaged save has lost',
  (field) => {
    const state = save(openBusyWorkshop());
    const iron = state.materialManager.materials.find(({ MaterialID }) => MaterialID === IRON)!;
    const { [field]: _, ...damaged } = iron;
    // Cut down to one material, so that the whole list can be compared with the undamaged row.
    state.materialManager.materials = [damaged as typeof iron];
    expect(load(state).materialManager.getAllMaterials()).toEqual([iron]);
  },
);
