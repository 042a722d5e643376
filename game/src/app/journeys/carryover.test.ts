/*
 * Tests what passes from one journey to the next, first on save data and then through the save
 * slots. Before each test a shop with known gold, levels, skills and swords is built; its save is
 * the source, and a freshly opened shop or a new game takes the choice. The expected numbers
 * follow from that setup, so a change there has to be traced through the tests.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { offerSword, openTestShop } from '../../core/counter/test-counter.ts';
import { summarizeShopStatus } from '../../core/session/day/shop-status.ts';
import type { GameSession } from '../../core/session/game-session.ts';
import { getMenuLock } from '../../guide/menu-locks.ts';
import { loadSlot, readSlotGame, saveToSlot } from '../saves/slots.ts';
import { withPageStorage } from '../test-storage.ts';
import { applyCarryover, createCarryoverGame, startCarryoverJourney } from './carryover.ts';
import {
  type CarryoverSelection,
  EMPTY_CARRYOVER_SELECTION,
  getCarryoverCandidates,
  getFullCarryoverSelection,
} from './carryover-candidates.ts';

/**
 * The stored keys and texts behind the save slots, which the last test compares before and after a
 * refused start.
 */
const stored = withPageStorage();
let old: GameSession;

/** A shop that has come to something: three swords, one of them on the wall, one sold, and skills. */
beforeEach(() => {
  old = openTestShop();
  const { craft } = old;
  craft.playerGold = 90000;
  craft.playerCraftingSkill = 40;
  craft.masterForgeLevel = 2;
  craft.facilities.loadState({
    initialized: true,
    levels: [
      ['forge', 6],
      ['crystal', 1],
    ],
  });
  old.skillTree.loadState({ points: 7, unlocked: ['eye1', 'eye2', 'eye3'], lateRanks: { purification: 2 } });
  // Four swords with the ids 1 to 4. Sword 3 then goes on the wall and sword 2 is sold, which
  // leaves 1, 3 and 4 to carry.
  for (const price of [100, 200, 300, 400]) offerSword(old, {}, price);
  craft.displaySwordInRoom(1, 3);
  craft.craftingSystem.markAsSold(2);
  craft.materialManager.addMaterial(20, 3, 60);
});

const choose = (choice: Partial<CarryoverSelection>): CarryoverSelection => ({
  ...EMPTY_CARRYOVER_SELECTION,
  ...choice,
});

it('begins a new journey with everything that an earlier one offers', () => {
  const source = old.save();
  const game = createCarryoverGame(source, getFullCarryoverSelection(source), { worldSeed: 9 });
  const { craft } = game;
  expect([game.getDay(), game.getGold(), craft.getCraftingSkill(), craft.masterForgeLevel]).toEqual([
    1, 90000, 40, 2,
  ]);
  expect(craft.getFacilityLevel('forge')).toBe(6);
  expect(game.skillTree.toState()).toEqual(old.skillTree.toState());
  expect(craft.materialManager.getMaterialQuantity(20)).toBe(3);
  expect(craft.craftingSystem.getSwordsInStock().map(({ SwordID }) => SwordID)).toEqual([1, 3, 4]);
  expect([craft.isForSale(1), craft.isForSale(3), craft.getCurrentPrice(4)]).toEqual([true, false, 400]);
  expect(game.getReputation()).toBe(0);
  expect(getMenuLock('skilltree', game, summarizeShopStatus(game))).toBeNull();

  // The carried swords keep their ids up to 4, so the first sword made in the new journey has to
  // be 5.
  game.beginDay();
  game.endDay();
  expect(offerSword(game)).toBe(5);
});

it('starts as usual where nothing was chosen', () => {
  const fresh = openTestShop().save();
  const plain = applyCarryover(fresh, old.save(), EMPTY_CARRYOVER_SELECTION);
  expect(plain.craft.playerGold).toBe(28000);
  expect(plain.craft.craftingSystem.nextSwordID).toBe(1);
  expect(plain).toEqual(fresh);
  // Zero gold is a real choice, unlike null, which leaves the 28000 of a usual start.
  expect(applyCarryover(fresh, old.save(), choose({ gold: 0 })).craft.playerGold).toBe(0);
});

it('takes off what is owed', () => {
  Object.assign(old, { debt: 3000, loanOutstanding: 4000 });
  old.craft.playerGold = 5000;
  expect(getCarryoverCandidates(old.save()).gold).toBe(0);
});

// Each row oversteps one limit: one coin too many, a skill without the one it requires, a level
// above the source's 1, the sold sword, and a master forge on a forge below level 6. The first
// column has to occur in the error's message.
it.each<[string, Partial<CarryoverSelection>]>([
  ['gold', { gold: 90001 }],
  ['skills', { skills: ['eye2'] }],
  ['skills', { skills: ['purification'] }],
  ['facility', { facilities: [['crystal', 2]] }],
  ['sword', { swords: [2] }],
  ['forge', { masterForge: true, facilities: [['forge', 5]] }],
])('refuses %s that the source does not offer', (what, choice) => {
  expect(() => applyCarryover(openTestShop().save(), old.save(), choose(choice))).toThrow(what);
});

it('writes the journey into another slot, and only from the save that the player saw', () => {
  // A refused selection is logged by startCarryoverJourney, which would otherwise clutter the
  // output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  saveToSlot(old, 1);
  const source = readSlotGame(1)!.save();
  expect(startCarryoverJourney(1, 1, choose({}), source)).toBeNull();
  expect(startCarryoverJourney(1, 2, choose({ gold: 90001 }), source)).toBeNull();
  expect(startCarryoverJourney(1, 2, choose({ gold: 500 }), source)?.getGold()).toBe(500);
  expect(loadSlot()?.getGold()).toBe(500);

  // Slot 1 now differs from the source that was read before, so even an empty choice has to be
  // refused.
  old.craft.playerGold = 1;
  saveToSlot(old, 1);
  // A copy, since the stored map itself changes with each write.
  const before = new Map(stored);
  expect(startCarryoverJourney(1, 2, choose({}), source)).toBeNull();
  expect(new Map(stored)).toEqual(before);
});
