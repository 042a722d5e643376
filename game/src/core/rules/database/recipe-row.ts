import { categoryForUnitCount } from '../balance/forging.ts';
import type { MaterialId } from '../ids.ts';
import { MATERIALS } from './materials.ts';
import type { Element, Rarity, Recipe } from './records.ts';

/** What a recipe asks of the smith, and the quality it starts from. */
export interface RecipeGrade {
  Rarity: Rarity;
  BaseQuality: number;
  CraftingDifficulty: number;
  SkillRequirement: number;
}

export function grade(rarity: Rarity, quality: number, difficulty: number, skill: number): RecipeGrade {
  return { Rarity: rarity, BaseQuality: quality, CraftingDifficulty: difficulty, SkillRequirement: skill };
}

/** Most recipes stand on one of these steps, so that a growing smith always finds a next blade. */
export const C1 = grade('Common', 40, 1, 1);
export const C2 = grade('Common', 42, 2, 3);
export const C3 = grade('Common', 44, 3, 6);
export const C4 = grade('Common', 46, 4, 9);
export const R1 = grade('Rare', 55, 4, 10);
export const R2 = grade('Rare', 58, 5, 14);
export const R3 = grade('Rare', 63, 6, 20);
export const E1 = grade('Epic', 70, 7, 26);
export const E2 = grade('Epic', 73, 7, 32);
export const E3 = grade('Epic', 78, 8, 40);
export const E4 = grade('Epic', 83, 9, 48);
export const L = grade('Legendary', 90, 10, 60);

/** Material, units, and the lowest quality of a unit that may be used. */
export type Ingredient = readonly [id: MaterialId, units: number, minQuality: number];

const LEGENDARY_FLOOR = 250000;

const materials = new Map(MATERIALS.map((material) => [material.MaterialID, material]));

/** A blade is worth 2.6 times its materials, in full hundreds; a legend is never cheap. */
function basePrice(cost: number, rarity: Rarity): number {
  const price = Math.ceil((cost * 26) / 1000) * 100;
  return rarity === 'Legendary' ? Math.max(price, LEGENDARY_FLOOR) : price;
}

export function recipe(
  id: number,
  name: string,
  element: Element,
  recipeGrade: RecipeGrade,
  first: Ingredient,
  second: Ingredient,
  fixedSkill: string,
  description: string,
): Recipe {
  const ingredients = [first, second];
  const cost = ingredients.reduce(
    (sum, [key, units]) => sum + (materials.get(key)?.BasePrice ?? 0) * units,
    0,
  );
  return {
    RecipeID: id,
    SwordName: name,
    Description: description,
    Category: categoryForUnitCount(first[1] + second[1]),
    Element: element,
    Materials: ingredients.map(([key, units, minQuality]) => ({
      MaterialID: key,
      MaterialName: materials.get(key)?.MaterialName ?? '',
      Quantity: units,
      MinQuality: minQuality,
    })),
    BaseQuality: recipeGrade.BaseQuality,
    CraftingDifficulty: recipeGrade.CraftingDifficulty,
    SkillRequirement: recipeGrade.SkillRequirement,
    BasePrice: basePrice(cost, recipeGrade.Rarity),
    Rarity: recipeGrade.Rarity,
    FixedUniqueSkill: fixedSkill,
  };
}
