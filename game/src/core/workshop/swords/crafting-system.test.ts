/*
 * Checks the sword registry from forging to saving: moves between states, the listener, growth,
 * inheritance, history and the packed save. Small helpers build a fresh registry whose swords are
 * numbered from 1, which is why the tests can name swords by plain numbers. The saving tests share
 * one played-through registry with a sword in each of the four states.
 */
import { describe, expect, it } from 'vitest';
import { CraftingSystem, type SwordRegistration, savedSwords } from './crafting-system.ts';

/**
 * The given fields are spread last and so replace the defaults. The result is the new sword's id.
 */
function forge(registry: CraftingSystem, input: Partial<SwordRegistration> = {}): number {
  return registry.registerCraftedSword({
    recipeId: 1,
    swordName: '鉄の剣',
    quality: 50,
    qualityRank: '良品',
    basePrice: 100,
    finalPrice: 120,
    currentDay: 3,
    crafterSkill: 1,
    materialGrade: 40,
    ...input,
  });
}

function registryOf(...inputs: Partial<SwordRegistration>[]): CraftingSystem {
  const registry = new CraftingSystem();
  for (const input of inputs) forge(registry, input);
  return registry;
}

const ids = (swords: { SwordID: number }[]) => swords.map((sword) => sword.SwordID);

describe('the stock', () => {
  it('keeps the order of registration, whatever leaves and returns', () => {
    // Sword 1 enters the stock again after sword 3, so the order of entry would be 3, 1. The
    // expected [1, 3] holds only when the list is sorted by id.
    const registry = registryOf({}, {}, {});
    registry.markAsSold(1);
    registry.markAsConsumed(2);
    registry.returnSwordToStock(1);
    expect(ids(registry.getSwordsInStock())).toEqual([1, 3]);
    expect(registry.countByStatus('Consumed')).toBe(1);
  });

  it('refuses to move a sword that is not where it should be, and says why', () => {
    const registry = registryOf({});
    // An equipped sword cannot be sold; it must be unequipped first. Each refusal is read at once,
    // because the next one overwrites the message.
    registry.equipToAdventurer(1, 7);
    expect(registry.markAsSold(1)).toBe(false);
    expect(registry.getLastError()).toBe('魔剣は在庫中ではありません（現在: Equipped）');
    expect(registry.unequipSword(1)).toBe(true);
    expect(registry.unequipSword(1)).toBe(false);
    expect(registry.getLastError()).toBe('魔剣は装備中ではありません（現在: InStock）');
    expect(registry.returnSwordToStock(1)).toBe(false);
    expect(registry.getLastError()).toBe('魔剣は既に在庫中です');
    expect(registry.markAsSold(9)).toBe(false);
    expect(registry.getLastError()).toBe('SwordID 9 が見つかりません');
  });

  it('tells the listener once for every way out, and never for a refusal', () => {
    const registry = registryOf({}, {}, {});
    const left: number[] = [];
    registry.setLeftStockListener((id) => left.push(id));
    registry.markAsSold(2);
    // The second sale is refused, so sword 2 appears once in the list. Its return at the end adds
    // nothing either, since it enters the stock.
    registry.markAsSold(2);
    registry.equipToAdventurer(1, 7);
    registry.markAsConsumed(3);
    registry.returnSwordToStock(2);
    expect(left).toEqual([2, 1, 3]);
  });

  it('finds the oldest sword that an adventurer carries', () => {
    const registry = registryOf({}, {}, {});
    // Sword 3 is handed over before sword 1, so taking the first one found would give 3 and fail.
    registry.equipToAdventurer(3, 7);
    registry.equipToAdventurer(1, 7);
    registry.equipToAdventurer(2, 8);
    expect(registry.getEquippedSword(7)?.SwordID).toBe(1);
    registry.unequipSword(1);
    expect(registry.getEquippedSword(7)?.SwordID).toBe(3);
    expect(registry.getEquippedSword(9)).toBeNull();
  });
});

describe('a sword that returns', () => {
  // 98 + 3 = 101 is cut to 100. 150 lies above the limit already and is not pulled down. 60 + 3 =
  // 63 stays below it.
  it.each([
    { quality: 98, growth: 3, back: 100 },
    { quality: 150, growth: 3, back: 150 },
    { quality: 60, growth: 3, back: 63 },
  ])('of quality $quality grows to $back and waits for appraisal', ({ quality, growth, back }) => {
    const registry = registryOf({ quality, appraised: true });
    registry.markAsSold(1);
    registry.returnSwordToStock(1, growth);
    expect(registry.getSword(1)).toMatchObject({ Quality: back, InheritanceCount: 1, Appraised: false });
  });

  it('without growth keeps its appraisal', () => {
    const registry = registryOf({ appraised: true });
    registry.markAsSold(1);
    // Growth is 0 when left out: the generation still rises by one, but quality and appraisal are
    // left alone.
    registry.returnSwordToStock(1);
    expect(registry.getSword(1)).toMatchObject({ Quality: 50, InheritanceCount: 1, Appraised: true });
  });
});

it('inherits each named skill once and never loses a generation', () => {
  const registry = registryOf({});
  registry.applyInheritance(1, 2, ['業火', '', '業火', '絶氷']);
  // A count of 0 is below the 2 already reached, so 2 stays. Both lists hold empty names and
  // repeats, and '絶氷' is known from the first call; two skills remain, in the order in which they
  // first came.
  registry.applyInheritance(1, 0, ['', '絶氷', '絶氷']);
  expect(registry.getSword(1)).toMatchObject({ InheritanceCount: 2, InheritedSkills: ['業火', '絶氷'] });
});

it('drops the oldest history first', () => {
  const registry = registryOf(...Array.from({ length: 101 }, () => ({})));
  // A limit of 1 is raised to 100. Of 101 entries one must go, so the list begins with sword 2.
  registry.setMaxHistoryCount(1);
  expect(registry.getCraftingHistory(200)).toHaveLength(100);
  expect(registry.getCraftingHistory(200)[0]?.SwordID).toBe(2);
});

describe('saving', () => {
  function playedRegistry(): CraftingSystem {
    // Afterwards sword 1 is in stock, 2 is sold, 3 is consumed and 4 is carried by adventurer 7.
    const registry = registryOf({}, { appearanceKey: 'flame' }, {}, {});
    registry.addChronicle(2, { Day: 3, Type: 'Crafted', Text: '生まれた' });
    registry.markAsSold(2);
    registry.markAsConsumed(3);
    registry.equipToAdventurer(4, 7);
    return registry;
  }

  it('gives back every sword in its old order, and the same text again', () => {
    const registry = playedRegistry();
    const text = JSON.stringify(registry.toState());
    const loaded = new CraftingSystem();
    loaded.loadState(JSON.parse(text));
    expect(loaded.getAllSwords()).toEqual(registry.getAllSwords());
    expect(loaded.getEquippedSword(7)?.SwordID).toBe(4);
    // The id counter is saved too, so the next sword is 5 and not a second 1. The second load then
    // has to wipe that sword out again, or the texts would differ.
    expect(forge(loaded)).toBe(5);
    loaded.loadState(JSON.parse(text));
    expect(JSON.stringify(loaded.toState())).toBe(text);
  });

  it('keeps plain what is in the shop or in living hands', () => {
    const registry = playedRegistry();
    expect(ids(registry.toState().craftedSwords)).toEqual([1, 4]);
    // Sword 2 is sold, but its owner counts as living and so it stays a plain row. Sword 3 has no
    // such owner and is packed.
    expect(ids(registry.toState((id) => id === 2).craftedSwords)).toEqual([1, 2, 4]);
    expect(ids(savedSwords(registry.toState()))).toEqual([1, 2, 3, 4]);
  });

  it('reads the plain rows of older saves, and shares no record with them', () => {
    const registry = playedRegistry();
    // Builds a save with no packed part. `getAllSwords` hands out the registry's own records, so
    // the state shares them with it, and the entry added below must reach the loaded copy alone.
    const { closedSwords: _, ...state } = { ...registry.toState(), craftedSwords: registry.getAllSwords() };
    const loaded = new CraftingSystem();
    loaded.loadState(state);
    expect(loaded.getAllSwords()).toEqual(registry.getAllSwords());
    loaded.addChronicle(2, { Day: 9, Type: 'Deed', Text: '武勲' });
    expect(registry.getSword(2)?.Chronicle).toHaveLength(1);
  });

  it('stays small when ten thousand swords have come and gone', () => {
    const registry = new CraftingSystem();
    for (let i = 0; i < 10_000; i += 1) {
      // Qualities run from 40 to 99 and the days differ, so the rows are not all alike.
      const id = forge(registry, { quality: 40 + (i % 60), currentDay: i });
      registry.addChronicle(id, { Day: i, Type: 'Crafted', Text: 'この炉で生まれた。' });
      registry.addChronicle(id, { Day: i, Type: 'Sold', Text: '客の手に渡った。' });
      registry.markAsSold(id);
    }
    // The average number of characters that one sword takes in the saved text.
    const perSword = JSON.stringify(registry.toState().closedSwords).length / 10_000;
    expect(perSword).toBeLessThan(150);
  });
});
