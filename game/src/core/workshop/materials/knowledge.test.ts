/*
 * Checks what the smith learns from working materials and what the codex then reveals, through a
 * whole CraftingFacade rather than its parts. Each test starts from a new workshop with five
 * materials, three of which share the element 炎.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { MaterialRecord, Recipe } from '../../rules/database/records.ts';
import { CraftingFacade } from '../crafting-facade.ts';

/**
 * Only 鉄 has a price and a quality, because the codex test reads those of material 1 alone.
 */
const MATERIALS = [
  { MaterialID: 1, MaterialName: '鉄', Category: '金属', BasePrice: 100, BaseQuality: 60 },
  { MaterialID: 2, MaterialName: '銅', Category: '金属' },
  { MaterialID: 3, MaterialName: '炎石', Category: '魔石' },
  { MaterialID: 4, MaterialName: '炎晶', Category: '宝石' },
  { MaterialID: 5, MaterialName: '炎鉄', Category: '金属' },
] as MaterialRecord[];

const recipe = (RecipeID: number, ...ids: number[]) =>
  ({
    RecipeID,
    SwordName: `剣${RecipeID}`,
    Materials: ids.map((MaterialID) => ({ MaterialID, Quantity: 1, MinQuality: 0 })),
  }) as Recipe;

let workshop: CraftingFacade;
beforeEach(() => {
  workshop = new CraftingFacade();
  workshop.materialManager.loadMaterialsFromJson({ Materials: MATERIALS });
  // Elements are tied to names, not ids. 鉄 and 銅 are missing from the map and so have no element.
  workshop.gameDataLoader.loadAllFromJson({ MaterialTypeMap: { 炎石: '炎', 炎晶: '炎', 炎鉄: '炎' } });
});

const knowledgeOf = (...ids: number[]) => ids.map((id) => workshop.getMaterialKnowledge(id));
/**
 * Sets points directly through a saved state, so a test can reach a tier without crafting.
 */
const setKnowledge = (id: number, points: number) =>
  workshop.materialKnowledge.loadState({ knowledge: [[id, points]] });

describe('a craft', () => {
  it('teaches its material by all units together, and its kin in passing', () => {
    // The two lines of material 5 count as one use of three units, and id 0 is skipped. 鉄 and 銅
    // are its kin by category, 炎石 and 炎晶 by element.
    workshop.deepenMaterialKnowledge([
      { MaterialID: 5, Quantity: 2 },
      { MaterialID: 5, Quantity: 1 },
      { MaterialID: 0, Quantity: 1 },
    ]);
    // Three uses; a quarter for the same category, 35 % for the same element.
    expect(knowledgeOf(5, 1, 2, 3, 4)).toEqual([37, 4, 4, 5, 5]);
  });
});

describe('the codex', () => {
  // The four rows stand for tiers 0 to 3. Around the price of 100 the range narrows from 60 % to
  // 35 % to 15 %, and at the last tier it closes.
  it.each([
    { points: 0, qualityText: '？', elementText: '？', value: [40, 160] },
    { points: 20, qualityText: '中〜上質（推定）', elementText: '？', value: [65, 135] },
    { points: 50, qualityText: '品質 60', elementText: '無系統', value: [85, 115] },
    { points: 80, qualityText: '品質 60', elementText: '無系統', value: [100, 100] },
  ])('at $points points reads $qualityText', ({ points, value, ...texts }) => {
    setKnowledge(1, points);
    const entry = workshop.getMaterialCodexEntry(1)!;
    expect(entry).toMatchObject(texts);
    expect([entry.valueLow, entry.valueHigh]).toEqual(value);
    expect(entry.valueExact).toBe(points === 80);
  });

  it('hints at designs, and says more with every tier', () => {
    // Four of the five designs use material 3. The first is then unlocked, which leaves three
    // untried.
    workshop.recipeManager.loadRecipesFromJson({
      Recipes: [recipe(1, 3, 1), recipe(2, 3, 4), recipe(3, 3, 2), recipe(4, 3, 5), recipe(5, 1, 2)],
    });
    workshop.recipeManager.unlockRecipe(1);
    const hintsAt = (points: number) => {
      setKnowledge(3, points);
      return workshop.getMaterialCodexEntry(3)?.compatibility;
    };
    // These two do not depend on the tier, as long as it is at least 1; below that the list is
    // empty.
    const always = [
      '炎系の素材と合わせると、その系統の刃が化けやすい',
      '傑作の域まで打ち上げれば、稀に格上の魔剣として生まれる',
    ];
    const count = 'この素材を求める製法が 4 つある — うち 3 つは、まだ打っていない';
    expect(hintsAt(0)).toEqual([]);
    expect(hintsAt(20)).toEqual([count, ...always]);
    // 銅 is named because it has the lowest id among the partners. 鉄 is not, as its only design
    // with this material is already unlocked.
    expect(hintsAt(50)).toEqual([count, 'そのひとつは〈銅〉と合わせるものだ', ...always]);
    // The sword names come from all four designs, including the unlocked one, and the list is cut
    // after three.
    expect(hintsAt(80)).toEqual([
      count,
      '合わせる相手は〈銅〉〈炎晶〉〈炎鉄〉',
      '《剣1・剣2・剣3 ほか》の鍛冶に用いられる',
      ...always,
    ]);
  });

  it('counts ten designs and more with another word', () => {
    // Ten is the first number at which the counting word changes.
    const Recipes = Array.from({ length: 10 }, (_, index) => recipe(index + 1, 3, 1));
    workshop.recipeManager.loadRecipesFromJson({ Recipes });
    setKnowledge(3, 20);
    const [hint] = workshop.getMaterialCodexEntry(3)!.compatibility;
    expect(hint).toBe('この素材を求める製法が 10 種ある — うち 10 種は、まだ打っていない');
  });
});
