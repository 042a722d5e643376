/*
 * Checks the learning tasks from the state of a test shop to the marks and the task shown. Each
 * test changes the game and then, where a mark follows from the state, calls deriveLearningMarks
 * before reading the list again. The helpers sell swords and add deeds, so that reports can arrive
 * in a chosen order.
 */
import { beforeEach, expect, it } from 'vitest';
import { offerSword, openTestShop, receiveCustomer } from '../core/counter/test-counter.ts';
import type { SwordDeed } from '../core/lives/deeds/deed-records.ts';
import type { GameSession } from '../core/session/game-session.ts';
import type { CommissionDelivery } from '../core/world/errands/commission-book.ts';
import { isFeatureOpen } from './features.ts';
import { findFollowUpReport } from './follow-up.ts';
import {
  deriveLearningMarks,
  markDeliverySupplied,
  markMaterialShortage,
  markOwnerFollowed,
} from './learning-marks.ts';
import { buildLearningTasks, currentLearningTask, postponeLearningTask } from './learning-tasks.ts';
import { LEARNING_ENABLED_MARK, learningReturnSword, learningShortageMaterial } from './marks.ts';

let game: GameSession;
// A new session for each test, since marks stay on the game and would carry over. Without the
// enabling mark the task list stays empty.
beforeEach(() => {
  game = openTestShop();
  game.setGuideMark(LEARNING_ENABLED_MARK);
});

/**
 * Done tasks stay in the list, so the tick shows progress as well as presence.
 */
const taskStates = () => buildLearningTasks(game).map(({ id, done }) => (done ? `${id} ✓` : id));

function sell(): number {
  return game.sellSwordToCustomer(offerSword(game, {}, 1), receiveCustomer(game));
}

/**
 * The cast allows a deed with just the fields that the follow-up search reads.
 */
function tellDeed(recordId: number, day: number): void {
  const { SwordID, OwnerName, CustomerID } = game.craft.observationSystem.getOwnerRecord(recordId)!;
  game.swordDeeds.push({
    day,
    recordId,
    swordId: SwordID,
    swordName: '古い剣',
    ownerName: OwnerName,
    customerId: CustomerID,
  } as SwordDeed);
}

it('teaches to display and price a sword once there is one to show', () => {
  expect(taskStates()).toEqual([]);
  // The display task needs a past transaction as well as an appraised sword in stock; this sale
  // supplies the first.
  sell();
  const sword = offerSword(game, {}, 0);
  expect(taskStates()).toEqual(['display']);
  game.craft.displaySword(1, sword);
  deriveLearningMarks(game);
  // Displaying completes one task and makes the next one appear.
  expect(taskStates()).toEqual(['display ✓', 'price']);
  game.craft.setCustomPrice(sword, 900);
  deriveLearningMarks(game);
  expect(taskStates()).toEqual(['display ✓', 'price ✓', 'interest']);
});

it('helps with the first material that was lacking, and no other', () => {
  expect(markMaterialShortage(game, 7)).toBe(true);
  // Only the first shortage is taken up, so material 7 stays the one to supply.
  expect(markMaterialShortage(game, 8)).toBe(false);
  expect(learningShortageMaterial(game)).toBe(7);
  const delivery = { CommissionID: 3, AdventurerID: 2, CustomerID: 0, MaterialID: 7 } as CommissionDelivery;
  markDeliverySupplied(game, { ...delivery, MaterialID: 8 });
  // A gift of the right material does not count as an ordered delivery.
  markDeliverySupplied(game, { ...delivery, Gift: true });
  expect(taskStates()).toEqual(['supply']);
  markDeliverySupplied(game, delivery);
  expect(taskStates()).toEqual(['supply ✓']);
  // The parts are adventurer 2, customer 0 and commission 3.
  expect(game.findGuideMarks('workshopLearning.supplier.')).toEqual(['2.0.3']);
});

it('follows the first owner it heard of, whatever comes later', () => {
  const [first, second] = [sell(), sell()];
  expect(findFollowUpReport(game)).toBeNull();
  // Both deeds fall on day 5 and the second sale is told first, so the lower record id has to
  // decide.
  tellDeed(second, 5);
  tellDeed(first, 5);
  deriveLearningMarks(game);
  expect(findFollowUpReport(game)?.recordId).toBe(first);
  game.swordDeeds = [];
  // Day 1 is earlier than 5, but the mark already set holds on to the first record.
  tellDeed(second, 1);
  const report = findFollowUpReport(game)!;
  // The deed of the first sale is gone, so its name has to come from the sword itself.
  expect(report).toMatchObject({ recordId: first, swordName: '古い剣' });

  // The right customer is not enough when a record is given: it must be the followed one.
  expect(markOwnerFollowed(game, report.customerId, second)).toBe(false);
  expect(markOwnerFollowed(game, report.customerId, first)).toBe(true);
  expect(markOwnerFollowed(game, report.customerId, first)).toBe(false);
  expect(taskStates()).toContain('follow ✓');
});

it('opens reforging with the first sword that came back and was read', () => {
  const { craftingSystem, observationSystem } = game.craft;
  const sword = craftingSystem.getSword(observationSystem.getOwnerRecord(sell())!.SwordID)!;
  craftingSystem.returnSwordToStock(sword.SwordID);
  // A sword counts as returned when it is in stock, unappraised and has had an owner.
  sword.Appraised = false;
  deriveLearningMarks(game);
  expect(learningReturnSword(game)).toBe(sword);
  expect(isFeatureOpen(game, 'reforge')).toBe(false);
  sword.Appraised = true;
  // No marks are derived in between: the feature reads the sword's state directly.
  expect(isFeatureOpen(game, 'reforge')).toBe(true);
  deriveLearningMarks(game);
  expect(taskStates()).toContain('return ✓');
});

it('names what the world sent in first, and lets the player put it off', () => {
  tellDeed(sell(), 1);
  markMaterialShortage(game, 7);
  offerSword(game);
  expect(taskStates()).toEqual(['display', 'supply', 'follow']);
  // Display stands first in the list, yet the supply task takes precedence as something sent in by
  // the world.
  expect(currentLearningTask(game)?.id).toBe('supply');
  postponeLearningTask(game, 'supply');
  expect(currentLearningTask(game)?.id).toBe('follow');
  // Putting off all others also lifts any postponement of the chosen task; here the follow task
  // gives way to display.
  postponeLearningTask(game, 'display', false);
  expect(currentLearningTask(game)?.id).toBe('display');
});
