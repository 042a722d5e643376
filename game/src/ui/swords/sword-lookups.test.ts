/*
 * Checks how a sword's recipe, look, category, rarity and appraisal together decide its picture,
 * animation, offsets and frame. Most cases start from one plain appraised sword and change only
 * the fields under test. The rest ask the sheet lookups directly or go through the recipe sheets.
 */
import { expect, test } from 'vitest';
import { displayedRarity } from './rarity.ts';
import { swordArt } from './sword-art.ts';
import {
  recipeSwordImage,
  recipeTurnSheet,
  variationIdleSheet,
  variationTurnSheet,
} from './sword-lookups.ts';
import {
  leanOffsetStyle,
  type SwordLook,
  swordImage,
  swordTurnAnimation,
  wallOffsetFromBounds,
  wallOffsetStyle,
} from './sword-placement.ts';
import { RECIPE_IDLE_SHEETS } from './sword-sheets.ts';

/**
 * Recipe 0 stands for a free combination here, so the look and category choose the picture unless
 * a test sets another recipe.
 */
const sword = (over: Partial<SwordLook>): SwordLook => ({
  RecipeID: 0 as SwordLook['RecipeID'],
  Category: '片手剣',
  Rarity: 'Common',
  Appraised: true,
  AppearanceKey: 'steel',
  ...over,
});

test('unknown rarities and categories take the plainest shared sword, looks without element none', () => {
  const dagger = variationIdleSheet('poison', 'Legendary', '短剣')!;
  expect([dagger.frames, dagger.leanOffset, dagger.bodyBounds]).toEqual([8, [0, 16], [27, 20, 11, 44]]);
  // Both the rarity and the category fall back here, to Common and 片手剣, while the element is kept.
  expect(variationTurnSheet('flame', 'Cursed', '細剣')).toEqual(
    variationTurnSheet('flame', 'Common', '片手剣'),
  );
  expect(variationTurnSheet('earth', 'Epic', '大剣')!.frames).toBe(10);
  expect(variationIdleSheet('chaos', 'Rare', '大剣')!.leanOffset).toEqual([1, -4]);
  // 'toString' exists on every plain object, so this catches a lookup that would find inherited
  // members.
  for (const look of ['arcane', 'jewel', '', undefined, 'toString'])
    expect(variationTurnSheet(look)).toBeUndefined();
});

test('a recipe sword keeps its secret until it is appraised', () => {
  const hidden = sword({ RecipeID: 12 as SwordLook['RecipeID'], Appraised: false, AppearanceKey: 'flame' });
  expect(swordImage(hidden)).toBe(recipeSwordImage(12, false));
  expect(swordTurnAnimation(hidden)).toBeUndefined();
  // Before appraisal the lean comes from the shared flame sword, though the image is already the
  // recipe's hidden one.
  expect(leanOffsetStyle(hidden)).toEqual(variationIdleSheet('flame', 'Common', '片手剣')!.leanOffset);
  expect(swordTurnAnimation({ ...hidden, Appraised: true })!.sheet).toBe(recipeTurnSheet(12, true)!.sheet);
});

test('the appraised rarity decides the look of a free combination', () => {
  // The helper's own Rarity is Common, so an epic file name can only come from the appraisal
  // result.
  const look = sword({ AppearanceKey: 'flame', Category: '短剣', AppraisalResult: { Rarity: 'Epic' } });
  expect(swordImage(look)).toContain('flame_epic_dagger');
});

test.each([
  [undefined, [0, 0]],
  [
    [23, 2, 19, 62],
    [1, 0],
  ],
  [
    [25, 15, 15, 49],
    [8, 0],
  ],
  [
    [10, 0, 20, 40],
    [-12, 12],
  ],
] as const)('a blade with the body %j is centred on the wall by %j', (bounds, offset) => {
  // On the wall the axes trade places. The last body has its middle at (20, 20), 12 short of the
  // frame's centre 32 both ways: the vertical miss gives x -12, the horizontal one y +12.
  expect(wallOffsetFromBounds(bounds)).toEqual(offset);
});

test('a sword without a picture still has a place', () => {
  const odd = sword({ AppearanceKey: 'arcane' });
  // With no sheet to measure, only the stand's own shift of [1, 2] remains.
  expect([leanOffsetStyle(odd), leanOffsetStyle(odd, 'stand'), wallOffsetStyle(odd)]).toEqual([
    [0, 0],
    [1, 2],
    [0, 0],
  ]);
});

test('every recipe sword stands on the lower edge of its frame', () => {
  for (const { bodyBounds, frames } of Object.values(RECIPE_IDLE_SHEETS)) {
    // Top plus height must reach 64, the height of the frame.
    expect(bodyBounds[1] + bodyBounds[3]).toBe(64);
    expect([8, 10, 12]).toContain(frames);
  }
});

test.each([
  [{ RecipeID: 12 as SwordLook['RecipeID'], Appraised: false }, 'picture'],
  [{ Appraised: false, AppearanceKey: 'flame' }, 'look'],
  [{ AppearanceKey: '', Category: '大剣' }, 'type'],
] as const)('%j shows as %s', (over, kind) => {
  // An empty AppearanceKey counts as no look, which leaves the sign of the category.
  expect(swordArt({ ...sword(over), SwordName: '剣' }).kind).toBe(kind);
});

test.each([
  [{ Rarity: 'Rare', AppraisalResult: { Rarity: 'Legendary' } }, 'legendary'],
  [{ Rarity: 'Rare', Appraised: false }, 'rare'],
  [{ Rarity: 'Uncommon' }, 'common'],
  [{ Rarity: 'Cursed' }, 'cursed'],
])('the frame of %j is %s', (over, key) => {
  // Uncommon has no frame and turns common. Cursed comes from the sword itself, as that case has
  // no appraisal result.
  expect(displayedRarity(sword(over))).toBe(key);
});
