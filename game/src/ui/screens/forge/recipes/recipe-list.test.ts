/*
 * Checks the ordering, filtering and category listing of the recipe list against a small hand-made
 * book. The records carry just the four fields that the arranging code reads, so no database is
 * loaded.
 */
import { expect, it } from 'vitest';
import { arrangeRecipes, recipeCategories } from './recipe-list.ts';

const recipe = (SwordName: string, Rarity: string, SkillRequirement: number, Category = '片手剣') =>
  ({ SwordName, Rarity, SkillRequirement, Category }) as Parameters<typeof arrangeRecipes>[0][number];

const BOOK = [
  recipe('いばら', 'Rare', 10),
  recipe('うしお', 'Common', 10, '短剣'),
  recipe('あかつき', 'Legendary', 60),
  recipe('いばら', 'Legendary', 40, '大剣'),
  recipe('えにし', 'Common', 10),
];

it.each([
  ['skill', 'うしお えにし いばら いばら あかつき'],
  ['rarity', 'いばら あかつき いばら うしお えにし'],
  ['name', 'あかつき いばら いばら うしお えにし'],
] as const)('sorts the recipes by %s and leaves the others in the order of the book', (sort, names) => {
  const sorted = arrangeRecipes(BOOK, { category: 'all', rarity: 'all', sort });
  expect(sorted.map(({ SwordName }) => SwordName).join(' ')).toBe(names);
  // Both swords called いばら look alike in the joined names. The skill requirement tells them apart:
  // 10 comes before 40 in the book, so 10 must stay first after a tie by name.
  if (sort === 'name') expect(sorted[1]!.SkillRequirement).toBe(10);
});

it('shows only what passes both filters', () => {
  const shown = arrangeRecipes(BOOK, { category: '片手剣', rarity: 'Common', sort: 'skill' });
  expect(shown.map(({ SwordName }) => SwordName)).toEqual(['えにし']);
});

it('lists the categories by length, and those it does not know at the end', () => {
  // 大剣 is given twice and expected once.
  const categories = ['槍', '大剣', '斧', '短剣', '大剣', '両手剣'].map((category) =>
    recipe('', 'Common', 1, category),
  );
  expect(recipeCategories(categories)).toEqual(['短剣', '両手剣', '大剣', '槍', '斧']);
});
