/*
 * Gathers the content tables into frozen documents and merges those for the loader into
 * `GAME_DATA`. Recipes, materials as records, adventurers and quests stay outside it and are read
 * from their own documents.
 */
import { freezeTable } from '../balance/balance-table.ts';
import { ADVENTURERS } from './adventurers.ts';
import { CUSTOMER_APPEARANCES, CUSTOMER_POOLS } from './customers.ts';
import { MATERIAL_ELEMENTS, MATERIALS } from './materials.ts';
import { QUESTS } from './quests.ts';
import { RECIPES_FROM_1 } from './recipes-001.ts';
import { RECIPES_FROM_101 } from './recipes-101.ts';
import type { GameData } from './records.ts';
import { ELEMENTS } from './records.ts';
import { GENERIC_SWORDS, SWORD_DATABASE } from './sword-names.ts';

/**
 * Takes the first entry of `ELEMENTS`, so reordering that list changes which group comes last in
 * the map.
 */
const [steel, ...otherElements] = ELEMENTS;

/** Grouped by element, steel last. */
const materialTypes = Object.fromEntries(
  [...otherElements, steel].flatMap((element) =>
    [...MATERIAL_ELEMENTS].filter(([, materialElement]) => materialElement === element),
  ),
);

/** The documents are frozen: readers take copies. */
export const RECIPE_DATA = freezeTable({ Recipes: [...RECIPES_FROM_1, ...RECIPES_FROM_101] });
export const MATERIAL_DATA = freezeTable({ Materials: MATERIALS });
export const ADVENTURER_DATA = freezeTable({ Adventurers: ADVENTURERS });
export const QUEST_DATA = freezeTable({ Quests: QUESTS });
/**
 * Wrapped under its key because `GAME_DATA` spreads this document. The appearances are frozen bare
 * and get their key there.
 */
export const CUSTOMER_DATA = freezeTable({ CustomerDatabase: CUSTOMER_POOLS });
export const CUSTOMER_APPEARANCE_DATA = freezeTable(CUSTOMER_APPEARANCES);

/**
 * Base values are keyed by material name and stored as strings: 350 becomes '350'.
 */
export const SWORD_DATA = freezeTable({
  SwordDatabase: SWORD_DATABASE,
  GenericSwordTable: GENERIC_SWORDS,
  MaterialTypeMap: materialTypes,
  MaterialBaseValues: Object.fromEntries(
    MATERIALS.map((material) => [material.MaterialName, String(material.BasePrice)]),
  ),
});

/** What the game data loader takes in at every new game and after every load. */
export const GAME_DATA: Readonly<GameData> = freezeTable({
  ...CUSTOMER_DATA,
  CustomerAppearanceDatabase: CUSTOMER_APPEARANCE_DATA,
  ...SWORD_DATA,
});
