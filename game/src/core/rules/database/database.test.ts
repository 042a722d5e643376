/*
 * Checks the game's content tables against each other, since the type checker can't see a wrong
 * id, a repeated name or a price that leaps. The first group looks for broken references and
 * duplicates, the second for a playable way through the recipes. Most checks collect readable
 * faults and compare the list with an empty one, so one run shows every fault of that check. The
 * lookup map and the two helpers at the top are shared and are not changed by the tests.
 */
import { describe, expect, it } from 'vitest';
import { DEFAULT_SKILL_VALUE_TABLE } from '../balance/skill-values.ts';
import { ADVENTURER_DATA, GAME_DATA, MATERIAL_DATA, QUEST_DATA, RECIPE_DATA, SWORD_DATA } from './index.ts';
import type { Element, MaterialRecord, Recipe, SwordCategory } from './records.ts';

const { Recipes } = RECIPE_DATA;
const { Materials } = MATERIAL_DATA;
const { Quests } = QUEST_DATA;
const materials = new Map(Materials.map((material) => [material.MaterialID, material]));

/**
 * Unknown ids drop out of the result instead of leaving a gap, so a result shorter than the
 * recipe's own list means a broken reference.
 */
function materialsOf(recipe: Recipe): MaterialRecord[] {
  return recipe.Materials.flatMap(({ MaterialID }) => materials.get(MaterialID) ?? []);
}

/**
 * Price of all units at base price: two units at 350 and one at 120 make 820. An unknown material
 * throws here, and the reference test is the one that names it.
 */
function costOf(recipe: Recipe): number {
  return recipe.Materials.reduce(
    (sum, { MaterialID, Quantity }) => sum + materials.get(MaterialID)!.BasePrice * Quantity,
    0,
  );
}

/** The texts call a dagger by several names. The last word of its kind in the text is the blade itself. */
const KINDS: Record<string, SwordCategory> = {
  片手剣: '片手剣',
  両手剣: '両手剣',
  両手刃: '両手剣',
  大剣: '大剣',
  短剣: '短剣',
  短刀: '短剣',
  小刀: '短剣',
  小刃: '短剣',
  暗器: '短剣',
};

describe('the references of the game database', () => {
  it('lead somewhere', () => {
    const faults: string[] = [];
    const skills = new Set([...Object.keys(DEFAULT_SKILL_VALUE_TABLE), ...SWORD_DATA.SwordDatabase.Skills]);
    const combinations = new Map<string, string>();

    for (const recipe of Recipes) {
      const row = `recipe ${recipe.RecipeID} ${recipe.SwordName}`;
      const used = materialsOf(recipe);
      if (used.length !== recipe.Materials.length) faults.push(`${row}: unknown material`);
      // The set compares records by identity, which works because the map returns the same record
      // for the same id.
      if (used.length !== new Set(used).size) faults.push(`${row}: names a material twice`);
      if (recipe.FixedUniqueSkill && !skills.has(recipe.FixedUniqueSkill)) {
        faults.push(`${row}: unknown skill ${recipe.FixedUniqueSkill}`);
      }
      // `matchAll` needs the 'g' flag, or it throws. A text without a kind word gives undefined
      // and is not checked.
      const kind = [...recipe.Description.matchAll(new RegExp(Object.keys(KINDS).join('|'), 'g'))].at(
        -1,
      )?.[0];
      if (kind && KINDS[kind] !== recipe.Category) faults.push(`${row}: a ${recipe.Category} called ${kind}`);

      // A recipe is learned by forging exactly its materials, so a twin could never be found.
      const combination = recipe.Materials.map(({ MaterialID, Quantity }) => `${MaterialID}x${Quantity}`)
        .sort()
        .join('+');
      // Sorting has made the order of materials irrelevant: 1x3 with 10x2 gives '10x2+1x3' either
      // way round.
      const twin = combinations.get(combination);
      if (twin) faults.push(`${row}: same materials as ${twin}`);
      combinations.set(combination, row);
    }

    for (const quest of Quests) {
      for (const { MaterialID } of quest.PossibleRewards) {
        if (!materials.has(MaterialID))
          faults.push(`quest ${quest.QuestName}: unknown material ${MaterialID}`);
      }
    }

    expect(faults).toEqual([]);
  });

  it('use each id and each name once', () => {
    const keyLists: (number | string)[][] = [
      Recipes.map((recipe) => recipe.RecipeID),
      Recipes.map((recipe) => recipe.SwordName),
      Materials.map((material) => material.MaterialID),
      Materials.map((material) => material.MaterialName),
      Quests.map((quest) => quest.QuestID),
      ADVENTURER_DATA.Adventurers.map((adventurer) => adventurer.AdventurerID),
      ADVENTURER_DATA.Adventurers.map((adventurer) => adventurer.Name),
      GAME_DATA.CustomerAppearanceDatabase.UniqueCustomers.map((customer) => customer.CustomerID),
    ];
    // Keeps each repeat after the first, so 1, 2, 1 yields 1. Each list is searched by itself: a
    // sword may share its name with a material.
    const faults = keyLists.flatMap((keys) => keys.filter((key, index) => keys.indexOf(key) !== index));
    expect(faults).toEqual([]);
  });
});

describe('the way through the recipes', () => {
  it('never asks for a unit that nobody can bring', () => {
    const bestDrop = new Map<number, number>();
    for (const reward of Quests.flatMap((quest) => quest.PossibleRewards)) {
      // Keeps the highest quality over all quests: material 42 drops at up to 80 in quest 7 and 85
      // in quest 21, so 85 stays.
      const best = Math.max(bestDrop.get(reward.MaterialID) ?? 0, reward.MaxQuality);
      bestDrop.set(reward.MaterialID, best);
    }
    // Only materials with the source 'Quest' are held to this. One that no quest drops counts as
    // 0.
    const faults = Recipes.flatMap((recipe) =>
      recipe.Materials.filter(
        ({ MaterialID, MinQuality }) =>
          materials.get(MaterialID)!.Source === 'Quest' && (bestDrop.get(MaterialID) ?? 0) < MinQuality,
      ).map(({ MaterialName }) => `${recipe.SwordName}: ${MaterialName}`),
    );
    expect(faults).toEqual([]);
  });

  it('starts with the first two materials and opens with every new one', () => {
    const known = new Set<string>();
    // Reads `known` at the moment of the call, so each step has to add its material before it
    // counts.
    const forgeable = (): number =>
      Recipes.filter((recipe) => recipe.Materials.every(({ MaterialName }) => known.has(MaterialName)))
        .length;
    const steps = ['木材', '鉄鉱石', '銅鉱石', '銀鉱石', '鋼'].map((name) => {
      known.add(name);
      return forgeable();
    });
    expect(steps).toEqual([0, 7, 11, 16, 20]);
  });

  it('has no step too high for a purse or a hand', () => {
    const costs = Recipes.map(costOf).sort((a, b) => a - b);
    const skills = [...new Set(Recipes.map((recipe) => recipe.SkillRequirement))].sort((a, b) => a - b);
    // `slice(1)` shifts the index by one, so `values[index]` is the neighbour before `value`. The
    // lists must be sorted first. Costs of 1000 and 1250 give a step of 1.25, which passes.
    const highest = (values: number[], step: (from: number, to: number) => number): number =>
      Math.max(...values.slice(1).map((value, index) => step(values[index]!, value)));
    expect(highest(costs, (from, to) => to / from)).toBeLessThan(1.3);
    expect(highest(skills, (from, to) => to - from)).toBeLessThanOrEqual(12);
  });

  it.each<[person: string, category: SwordCategory, element: Element]>([
    ['Kaiser and Lindwurm', '大剣', '竜'],
    ['Rico', '短剣', '風'],
    ['Morgana', '片手剣', '闇'],
    ['Gufa', '両手剣', '血'],
  ])('has the blade that %s wants', (_person, category, element) => {
    // A legend erodes its bearer too fast for some of them, and few can pay for one.
    const blades = Recipes.filter(
      (recipe) => recipe.Category === category && recipe.Element === element && recipe.Rarity !== 'Legendary',
    );
    // With no matching blade the minimum is Infinity, so a missing blade fails here too.
    expect(Math.min(...blades.map(costOf))).toBeLessThan(18000);
  });
});
