/*
 * Exercises condition, rests, dispatches and lifespans on a bare `TrainingSystem` with its default
 * balance. The cases look at the edges: label limits, the clamp at 0, durations of zero, and a
 * save that must come back unchanged.
 */
import { expect, it } from 'vitest';
import { TrainingSystem } from './training-system.ts';

const DISPATCH = { adventurerId: 1, questId: 2, questName: '森の狼退治', swordId: 0, days: 2, startedDay: 5 };

it('keeps the condition within its scale and names it', () => {
  const training = new TrainingSystem();
  expect(training.getCondition(1)).toBe(100);
  // Each limit is met from both sides: 85 and 84, 60 and 59, 35 and 34.
  const labels = [85, 84, 60, 59, 35, 34].map((condition) => {
    training.setCondition(1, condition);
    return training.getConditionLabel(1);
  });
  expect(labels).toEqual(['絶好調', 'good', 'good', '疲労', '疲労', '消耗']);
  // The loop left the condition at 34, so this would be -46 without the clamp.
  training.adjustCondition(1, -80);
  expect(training.getCondition(1)).toBe(0);
});

it('counts rests and dispatches down, one at a time for each adventurer', () => {
  const training = new TrainingSystem();
  training.setCondition(2, 70);
  expect(training.startDispatch(DISPATCH)).toBe(true);
  // Adventurer 1 is already dispatched, and someone away cannot begin a rest.
  expect(training.startRest(1, 3, 5)).toBe(false);
  // Zero days are raised to one, which is why this rest ends with the first tick.
  expect(training.startRest(2, 0, 5)).toBe(true);
  const first = training.tickDay();
  expect(first.completedRests).toMatchObject([{ adventurerId: 2, totalDays: 1 }]);
  expect(first.completedDispatches).toEqual([]);
  // One turn of rest adds the default 22 to 70, although the rest ended in that same turn.
  expect(training.getCondition(2)).toBe(92);
  expect(training.tickDay().completedDispatches).toMatchObject([{ adventurerId: 1 }]);
  expect(training.isBusy(1)).toBe(false);
  expect(training.cancelRest(1)).toBe(false);
});

it('starts a new life from nothing, and saves all of it', () => {
  const training = new TrainingSystem();
  training.startDispatch(DISPATCH);
  training.incAge(1, 700);
  training.setCondition(1, 20);
  // A rest of someone else, untouched by the reset below, so that the saved text has a rest in it.
  training.startRest(3, 4, 5);
  training.reincarnateReset(1, 800.5);
  expect([training.getAge(1), training.getLifespan(1), training.getCondition(1)]).toEqual([0, 800, 100]);
  expect(training.isBusy(1)).toBe(false);

  const text = JSON.stringify(training.toState());
  const loaded = new TrainingSystem();
  loaded.loadState(JSON.parse(text));
  // Comparing the text also checks the order of the entries, not just their values.
  expect(JSON.stringify(loaded.toState())).toBe(text);
  // An empty state wipes what was loaded before instead of being merged into it.
  loaded.loadState({});
  expect(loaded.hasLifespan(1)).toBe(false);
});
