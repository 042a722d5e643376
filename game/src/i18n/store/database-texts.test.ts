import { expect, it } from 'vitest';
import {
  ADVENTURER_DATA,
  GAME_DATA,
  MATERIAL_DATA,
  QUEST_DATA,
  RECIPE_DATA,
} from '../../core/rules/database/index.ts';
import { getDictionary } from '../lookup/dictionaries.ts';

it('has English for every text of the game database', () => {
  const known = getDictionary('en');
  const { CustomerDatabase, SwordDatabase, GenericSwordTable } = GAME_DATA;
  const needed = [
    ...RECIPE_DATA.Recipes.flatMap((recipe) => [
      recipe.SwordName,
      recipe.Description,
      recipe.Category,
      recipe.Element,
    ]),
    ...MATERIAL_DATA.Materials.flatMap((material) => [
      material.MaterialName,
      material.Description,
      material.Category,
    ]),
    ...QUEST_DATA.Quests.flatMap((quest) => [quest.QuestName, quest.Description]),
    // A biography is translated sentence by sentence.
    ...ADVENTURER_DATA.Adventurers.flatMap((adventurer) => [
      adventurer.Name,
      adventurer.Nickname,
      ...adventurer.Bio.match(/[^。]+。/g)!,
    ]),
    ...CustomerDatabase.Names,
    ...CustomerDatabase.Nicknames,
    ...SwordDatabase.Skills,
    ...GenericSwordTable.map((row) => row.Name),
  ];
  expect(needed.filter((text) => !known.has(text))).toEqual([]);
});
