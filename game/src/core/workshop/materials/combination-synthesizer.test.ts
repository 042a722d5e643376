/*
 * Checks how a choice of materials becomes a blade design, with three small materials and two name
 * bands in place of the game's data. The cases cover which material leads, how quality is averaged
 * and rounded, where name bands meet and how a choice is signed.
 */
import { describe, expect, it } from 'vitest';
import type { MaterialRecord } from '../../rules/database/records.ts';
import { CombinationSynthesizer } from './combination-synthesizer.ts';

/**
 * BaseQuality is the same throughout and plays no part in a design, which reads the quality from
 * the pick instead.
 */
const row = (
  MaterialID: number,
  MaterialName: string,
  Category: MaterialRecord['Category'],
  BasePrice: number,
  Rarity: MaterialRecord['Rarity'] = 'Common',
): MaterialRecord => ({
  MaterialID,
  MaterialName,
  Description: '',
  Category,
  Rarity,
  BaseQuality: 50,
  BasePrice,
  Source: 'Market',
  StackSize: 99,
});

const MATERIALS = new Map(
  [row(1, '鉄', '金属', 500), row(2, '樫', '木材', 500), row(3, '炎石', '魔石', 3000, 'Rare')].map(
    (material) => [material.MaterialID, material],
  ),
);
const lookup = (id: number) => MATERIALS.get(id);
const pick = (MaterialID: number, Quantity: number, Quality: number) => ({ MaterialID, Quantity, Quality });

function synthesizer(): CombinationSynthesizer {
  const system = new CombinationSynthesizer();
  // Only 炎石 has an element here; the other two fall back to the name and look of their category.
  system.setGenericNaming(
    (name) => (name === '炎石' ? '炎' : ''),
    [
      { Type: '炎', MinValue: 0, MaxValue: 6000, Name: '火花の剣' },
      { Type: '炎', MinValue: 6000, MaxValue: -1, Name: '業炎の剣' },
    ],
  );
  return system;
}

describe('a design', () => {
  it('follows its dearest material', () => {
    // 炎石 leads with 1 x 3000 against 2 x 500 for the iron, though there are fewer units of it.
    const design = synthesizer().synthesize([pick(1, 2, 20), pick(3, 1, 20)], lookup);
    // The materials are worth 4000; quality 20 makes that x 0.864.
    expect(design).toEqual({
      RecipeID: 0,
      SwordName: '火花の剣',
      BaseQuality: 20,
      BasePrice: 3456,
      Category: '片手剣',
      Rarity: 'Rare',
      SkillRequirement: 10,
      CraftingDifficulty: 3,
      AppearanceKey: 'flame',
    });
  });

  it('follows the main material when there is one, else the first of equals', () => {
    // Both lines are worth 500. A later line must be worth more to take the lead, so the iron
    // stays in front until the wood is named as main material.
    const picks = [pick(1, 1, 50), pick(2, 1, 50)];
    expect(synthesizer().synthesize(picks, lookup)).toMatchObject({
      SwordName: '無銘の刃',
      AppearanceKey: 'steel',
    });
    expect(synthesizer().synthesize(picks, lookup, 2)).toMatchObject({
      SwordName: '木芯の剣',
      AppearanceKey: 'wood',
    });
  });

  // The averages are 50.5 and 51.5. A half goes to the even neighbour, so one is rounded down and
  // the other up.
  it.each([
    [50, 51, 50],
    [51, 52, 52],
  ])('of qualities %i and %i has quality %i', (a, b, quality) => {
    const design = synthesizer().synthesize([pick(1, 1, a), pick(2, 1, b)], lookup);
    expect(design?.BaseQuality).toBe(quality);
  });

  it('needs a material that exists', () => {
    expect(synthesizer().synthesize([], lookup)).toBeNull();
    // Nothing is found under id 9, and skipping it leaves no material to design from.
    expect(synthesizer().synthesize([pick(9, 1, 50)], lookup)).toBeNull();
  });
});

it('names by element and value, the lower band winning at a shared edge', () => {
  const system = synthesizer();
  // 6000 lies in both bands, and the search takes the first row that fits.
  expect(system.resolveGenericName('炎', 6000)).toBe('火花の剣');
  expect(system.resolveGenericName('炎', 6001)).toBe('業炎の剣');
  // No row has this element, and an empty element is turned away before the search.
  expect(system.resolveGenericName('氷', 100)).toBeNull();
  expect(system.resolveGenericName('', 100)).toBeNull();
});

it('signs a choice by material, leaving out what is not used', () => {
  // Lines of one material are not merged: both picks of 5 stay, in the order they came, while the
  // empty pick of 4 disappears.
  const picks = [pick(5, 1, 50), pick(2, 3, 50), pick(5, 2, 50), pick(4, 0, 50)];
  expect(CombinationSynthesizer.signature(picks)).toBe('2x3+5x1+5x2');
});
