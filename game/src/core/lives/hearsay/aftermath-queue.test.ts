/*
 * Pins down how the queue hands out, cancels, saves and restores delayed events, and how it
 * remembers who referred whom. Each test builds its own queue, so ids start at 1 every time unless
 * a saved state says otherwise.
 */
import { expect, test } from 'vitest';
import { AftermathQueue } from './aftermath-queue.ts';

/**
 * Carries no id, because planting assigns it.
 */
const entry = (customerId: number, dueDay: number) =>
  ({ kind: 'gift', customerId, customerName: 'ミラ', dueDay }) as const;

test('what is due leaves in the order of planting', () => {
  const queue = new AftermathQueue();
  queue.plant(entry(1, 9));
  queue.plant(entry(2, 5));
  queue.plant(entry(3, 7));
  // The earliest event is due on 5, so asking for turn 4 takes nothing out.
  expect(queue.due(4)).toEqual([]);
  expect(queue.due(9).map(({ customerId }) => customerId)).toEqual([1, 2, 3]);
  expect(queue.getPending()).toEqual([]);
});

test('a lineage that ends takes its events along', () => {
  const queue = new AftermathQueue();
  queue.plant(entry(1, 9));
  queue.plant(entry(2, 9));
  queue.cancelFor(1);
  expect([queue.has(1, 'gift'), queue.has(2, 'gift'), queue.has(2, 'slander')]).toEqual([false, true, false]);
});

test('the last referral counts, and nobody is referred by nobody', () => {
  const queue = new AftermathQueue();
  queue.noteReferral(5, 7);
  queue.noteReferral(5, 9);
  // A 0 on either side is ignored, so the 9 noted before survives.
  queue.noteReferral(5, 0);
  queue.noteReferral(0, 5);
  expect([queue.getReferrer(5), queue.getReferrer(0)]).toEqual([9, 0]);
  expect(queue.toState().referrals).toEqual([[5, 9]]);
});

test('a loaded queue goes on like the saved one', () => {
  const queue = new AftermathQueue();
  queue.plant({ ...entry(1, 9), amount: 300 });
  // Taking out event 1 does not turn the counter back: the next gets id 2, and the loaded queue
  // continues with 3.
  queue.due(9);
  queue.plant(entry(2, 12));
  queue.noteReferral(5, 7);
  const saved = JSON.stringify(queue.toState());
  const loaded = new AftermathQueue();
  loaded.loadState(JSON.parse(saved));
  expect(JSON.stringify(loaded.toState())).toBe(saved);
  expect(loaded.plant(entry(3, 12)).id).toBe(3);
});

test('an older save without a counter goes on after its highest id', () => {
  const queue = new AftermathQueue();
  queue.loadState({
    pending: [
      { ...entry(1, 9), id: 8 },
      { ...entry(2, 9), id: 3 },
    ],
  });
  // The highest id is 8, so the next is 9, whatever the number or order of entries.
  expect(queue.plant(entry(3, 9)).id).toBe(9);
  queue.clear();
  expect(queue.plant(entry(3, 9)).id).toBe(1);
});
