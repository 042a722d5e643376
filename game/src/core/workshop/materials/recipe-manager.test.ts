/*
 * Checks that a choice of materials leads to the right recipe, that unlocks outlast a reload and a
 * save, and that a recipe is described in the expected text. Each test gets a new book of five
 * recipes whose materials overlap on purpose.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { Recipe } from '../../rules/database/records.ts';
import { RecipeManager } from './recipe-manager.ts';

/** Materials as id and units: [3, 2] is two units of material 3. */
function recipe(id: number, basePrice: number, ...materials: [id: number, units: number][]): Recipe {
  return {
    RecipeID: id,
    SwordName: `剣${id}`,
    Description: '試し打ち。',
    Category: '片手剣',
    Element: '鋼',
    Materials: materials.map(([MaterialID, Quantity]) => ({
      MaterialID,
      MaterialName: `素材${MaterialID}`,
      Quantity,
      MinQuality: MaterialID === 5 ? 30 : 0,
    })),
    BaseQuality: 40,
    CraftingDifficulty: 2,
    SkillRequirement: 3,
    BasePrice: basePrice,
    Rarity: 'Common',
    FixedUniqueSkill: '',
  };
}

let book: RecipeManager;
beforeEach(() => {
  book = new RecipeManager();
  // Recipes 2, 3 and 4 need the same materials and differ only in price, 3 and 4 being equally
  // dear. Recipe 1 needs one unit less, and recipe 5 one material more.
  book.loadRecipesFromJson({
    Recipes: [
      recipe(1, 100, [3, 1], [5, 1]),
      recipe(2, 100, [3, 2], [5, 1]),
      recipe(3, 900, [3, 2], [5, 1]),
      recipe(4, 900, [3, 2], [5, 1]),
      recipe(5, 100, [3, 2], [5, 1], [7, 1]),
    ],
  });
});

describe('matching a choice of materials', () => {
  const picks = (...list: [number, number][]) =>
    list.map(([MaterialID, Quantity]) => ({ MaterialID, Quantity }));

  // Units are summed by material, so 1 + 1 of material 3 counts as 2, and a line of zero units is
  // ignored. One of material 3 with two of material 5 also makes three units, yet matches nothing.
  it.each([
    { name: 'the dearest of equals, the first of equally dear', given: picks([3, 2], [5, 1]), found: 3 },
    { name: 'units given in two lines', given: picks([3, 1], [5, 1], [3, 1]), found: 3 },
    { name: 'nothing when a further unit is added', given: picks([3, 2], [5, 1], [8, 1]), found: undefined },
    { name: 'the same with a line of no units', given: picks([3, 1], [5, 1], [8, 0]), found: 1 },
    {
      name: 'nothing for the right count of the wrong units',
      given: picks([3, 1], [5, 2]),
      found: undefined,
    },
    { name: 'nothing for no choice', given: picks(), found: undefined },
  ])('finds $name', ({ given, found }) => {
    expect(book.matchRecipe(given)?.RecipeID).toBe(found);
  });
});

it('unlocks a recipe once, and keeps it when the book is loaded again', () => {
  expect(book.unlockRecipe(2)).toBe(true);
  expect(book.unlockRecipe(2)).toBe(false);
  expect(book.unlockRecipe(99)).toBe(false);
  // The reload holds a changed recipe 2 and a null entry; neither may cost the unlock made before
  // it.
  book.loadRecipesFromJson(JSON.stringify({ Recipes: [recipe(2, 100, [3, 1]), null] }));
  expect(book.getUnlockedRecipes().map((entry) => entry.RecipeID)).toEqual([2]);
  const loaded = new RecipeManager();
  loaded.loadState(JSON.parse(JSON.stringify(book.toState())));
  expect(loaded.toState()).toEqual(book.toState());
});

it('describes a recipe', () => {
  // Material 3 has a floor of 0 and shows no quality note; material 5 shows its floor of 30.
  expect(book.getRecipeInfo(1)).toBe(
    `【剣1】
カテゴリ: 片手剣
レア度: Common
説明: 試し打ち。
難易度: 2/10
必要スキル: Lv.3
基礎品質: 40
基本価格: 100G

【必要素材】
- 素材3 x1
- 素材5 x1 (品質30以上)
`,
  );
  expect(book.getRecipeInfo(99)).toBe('RecipeID 99 が見つかりません');
});
