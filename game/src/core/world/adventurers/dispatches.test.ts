/*
 * Runs dispatches and rests through whole turns of a session. The scripted rolls feed the quest
 * first and the death check last, and the tests check that none is left over, so the number and
 * order of rolls are part of what they pin.
 */
import { expect, test } from 'vitest';
import type { GameSession } from '../../session/game-session.ts';
import { openErrandShop } from '../errands/test-errand-shop.ts';

const RIA = 30;
/**
 * Lies above the highest death chance, so this roll spares the adventurer.
 */
const SURVIVES = 99;

/** As a save of an older version leaves it: Ria is back from a quest of difficulty 4 this turn. */
function withReturningQuest(rolls: number[]) {
  const { session, deaths } = openErrandShop({ deaths: rolls });
  const { questSystem } = session.craft;
  const quest = questSystem.getAllQuests().find(({ Difficulty }) => Difficulty === 4)!;
  const adventurer = questSystem.getAdventurer(RIA)!;
  // The level must reach the quest's requirement, or the quest is refused before any roll.
  const novice = { Level: quest.RequiredLevel, Experience: 0, Strength: 10, Luck: 10, Endurance: 25 };
  Object.assign(adventurer, novice, { Status: 'OnQuest' });
  session.training.setCondition(RIA, 40);
  const { QuestID: questId, QuestName: questName } = quest;
  session.training.startDispatch({
    adventurerId: RIA,
    questId,
    questName,
    swordId: 0,
    days: 1,
    startedDay: 1,
  });
  return { session, deaths, quest, adventurer };
}

/**
 * Gives, for each turn, the ids of those whose rest ended in it.
 */
function rest(session: GameSession, turns: number): number[][] {
  return Array.from({ length: turns }, () => session.tickTraining().restedAdventurers);
}

test('a failed quest injures, and the adventurer goes to rest unasked', () => {
  const { session, deaths, adventurer } = withReturningQuest([99, SURVIVES]);
  // The failure costs 48 of a condition of 40, which stops at 0.
  expect(session.tickTraining().questOutcomes).toMatchObject([
    { result: { Success: false }, injured: true, died: false, conditionAfter: 0 },
  ]);
  expect(deaths.left).toBe(0);
  // The rest begins after the day was counted, so all three days still remain.
  expect(session.getAdventurerActivity(RIA)).toEqual({ kind: 'Resting', remainingDays: 3, totalDays: 3 });
  expect(rest(session, 3)).toEqual([[], [], [RIA]]);
  // 66 is the gain of the rest alone; the first idle turn after it adds 8.
  expect([adventurer.Status, session.getAdventurerCondition(RIA)]).toEqual(['Available', 66]);
  rest(session, 1);
  expect(session.getAdventurerCondition(RIA)).toBe(74);
});

test('a quest done pays the shop twelvefold and makes both better known', () => {
  // One roll for each possible reward, too high for a find.
  const noFinds = [99, 99];
  const { session, deaths, quest, adventurer } = withReturningQuest([0, ...noFinds, SURVIVES]);
  const [gold, fame] = [session.getGold(), adventurer.Fame ?? 0];
  expect(session.tickTraining().questOutcomes).toMatchObject([{ result: { Success: true }, injured: false }]);
  expect(session.getGold() - gold).toBe(quest.GoldReward * 12);
  expect([session.getReputation(), adventurer.Fame]).toEqual([2, fame + 2]);
  // A success still draws a death roll, as a third of the risk does not round to 0 here.
  expect(deaths.left).toBe(0);
});

test('whoever is on an expedition is not sent to rest', () => {
  const { session } = openErrandShop();
  const journey = { adventurerName: '', materialId: 30, materialName: '', rarity: 'Epic', quantity: 1 };
  session.materialExpeditions.start({
    ...journey,
    adventurerId: RIA,
    reward: 1,
    outfitCost: 1,
    startDay: 1,
    returnDay: 5,
  });
  // Ria is away, 9999 does not exist, and 31 is free to rest.
  expect([session.restAdventurer(RIA), session.restAdventurer(9999), session.restAdventurer(31)]).toEqual([
    false,
    false,
    true,
  ]);
  expect([session.endRestEarly(31), session.endRestEarly(31)]).toEqual([true, false]);
});
