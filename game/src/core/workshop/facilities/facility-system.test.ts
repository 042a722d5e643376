/*
 * Tests the facility system by itself against the default definitions, from the unlimited state
 * through start levels and clamping to loading. Crystal and storage are picked by their position
 * in the list, so reordering the definitions breaks these tests.
 */
import { expect, it } from 'vitest';
import { FacilitySystem } from './facility-system.ts';

it('limits nothing before facilities exist', () => {
  const facilities = new FacilitySystem();
  // The forge reads as its defined maximum; the moat has no definition and gets the fallback of
  // 99.
  expect(facilities.getLevel('forge')).toBe(6);
  expect(facilities.getLevel('moat')).toBe(99);
  expect(facilities.isBroken('crystal')).toBe(false);
  expect(facilities.list()[0]?.next).toBeNull();
});

it('starts with a broken crystal and modest rooms', () => {
  const facilities = new FacilitySystem();
  facilities.initialize();
  const [crystal, storage] = facilities.list();
  expect(crystal).toMatchObject({ facilityId: 'crystal', level: 0, broken: true });
  expect(crystal?.statusText).toMatch(/^水晶は罅割れ/);
  expect(storage).toMatchObject({ level: 1, broken: false, statusText: '基本設備' });
  expect(storage?.next?.level).toBe(2);
  facilities.setLevel('storage', 3);
  // The text describes the step already reached, level 3, not the next one.
  expect(facilities.list()[1]?.statusText).toBe('容量が 40 → 70 枠に増える');
});

it('keeps levels within their definition', () => {
  const facilities = new FacilitySystem();
  facilities.initialize();
  facilities.setLevel('showcase', 9);
  facilities.setLevel('forge', 6);
  facilities.setLevel('board', -2);
  // 9 is cut to the showcase's maximum of 3, 6 fits the forge, and -2 is raised to 0.
  expect(['showcase', 'forge', 'board'].map((id) => facilities.getLevel(id))).toEqual([3, 6, 0]);
  expect(facilities.getNextUpgrade('forge')).toBeNull();
});

it('loads levels as saved, and start levels for what is new since', () => {
  const facilities = new FacilitySystem();
  facilities.loadState({ initialized: true, levels: [['forge', 4]] });
  expect([facilities.getLevel('forge'), facilities.getLevel('board')]).toEqual([4, 1]);
  // The start level read for the board is not written back into the saved levels.
  expect(facilities.toState()).toEqual({ initialized: true, levels: [['forge', 4]] });
  facilities.loadState(undefined);
  expect(facilities.isInitialized()).toBe(false);
});
