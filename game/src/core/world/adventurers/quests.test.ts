/*
 * Checks the quest and sword operations through a whole workshop instead of the quest system
 * alone, so gold, stock, turn and person links are seen working together. The cases cover the
 * limit of one quest a turn, a sword passing between stock and adventurer, and a customer who
 * becomes an adventurer.
 */
import { expect, it } from 'vitest';
import { QUEST_DATA } from '../../rules/database/index.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { openTestWorkshop, stockTestSword } from '../../workshop/test-workshop.ts';

it('sends an adventurer out once a turn', () => {
  const [quest] = QUEST_DATA.Quests;
  // The order of the draws in `executeQuest`: 0 for the success roll, then a 99 for the drop roll
  // of each possible reward.
  const success = [0, ...quest!.PossibleRewards.map(() => 99)];
  // Two sets for three attempts, because the refused one in the middle ends before it reaches a
  // roll.
  const workshop = openTestWorkshop(new ScriptedRng(...success, ...success));
  const adventurer = workshop.createAdventurer('ガロ', 25);
  const first = workshop.executeQuestDetailed(adventurer, quest!.QuestID);
  expect(first.Success).toBe(true);
  expect(workshop.playerGold).toBe(10000 + first.GoldGained);
  expect(workshop.executeQuestDetailed(adventurer, quest!.QuestID).ResultMessage).toBe(
    'この冒険者はこの半月すでにクエストへ出た（1人1ターン1件まで）',
  );
  // The limit compares the stored day with the current one, so a new turn lifts it.
  workshop.advanceDay();
  expect(workshop.executeQuest(adventurer, quest!.QuestID)).toBe(true);
});

it('arms an adventurer with a sword of the stock, and changes nothing when it cannot', () => {
  const workshop = openTestWorkshop();
  const [first, second] = [stockTestSword(workshop), stockTestSword(workshop)];
  expect(workshop.equipSwordToAdventurer(1, first.SwordID)).toBe(true);
  workshop.craftingSystem.markAsSold(second.SwordID);
  // The refusal must leave the first sword in hand, which the next two expectations confirm.
  expect(workshop.equipSwordToAdventurer(1, second.SwordID)).toBe(false);
  expect(workshop.getQuestSwordBonus(1).swordQuality).toBe(first.Quality);
  expect(first.Status).toBe('Equipped');
  expect(workshop.unequipAdventurer(1)).toBe(true);
  expect(first.Status).toBe('InStock');
});

it('makes a customer an adventurer under the same name', () => {
  const workshop = openTestWorkshop();
  workshop.personLinkManager.registerPerson('リナ', 7);
  const id = workshop.registerCustomerAsAdventurer(7);
  expect(workshop.questSystem.getAdventurer(id)?.Name).toBe('リナ');
  expect([workshop.getAdventurerIDByCustomerID(7), workshop.getCustomerIDByAdventurerID(id)]).toEqual([
    id,
    7,
  ]);
  expect(workshop.hireAdventurer(id)).toBe(true);
  // The default hire cost of 100 taken from the opening 10000.
  expect(workshop.playerGold).toBe(9900);
});
