/*
 * Checks how ReputationSystem moves a deed outward, who hears it, and what a save keeps. The tests
 * run on the default interval of 4 turns and call spread with chosen days, so the expected turns
 * follow from the day of recording. Each test builds its own book, as ids and ties build up inside
 * it.
 */
import { describe, expect, it } from 'vitest';
import type { ReputationDeedKind } from '../../rules/people/deed-kinds.ts';
import { ReputationSystem } from './reputation-system.ts';

function tell(book: ReputationSystem, kind: ReputationDeedKind, day = 1, about = 10) {
  return book.record({ kind, aboutCustomerId: about, aboutCustomerName: 'リナ', faction: '教会', day });
}

describe('hearsay', () => {
  it.each([
    { kind: 'deceived', reaches: [5, 9, 13] },
    { kind: 'broke', reaches: [5, 9] },
    { kind: 'taught', reaches: [5, 9] },
  ] as const)('of "$kind" gets around by turn $reaches', ({ kind, reaches }) => {
    const book = new ReputationSystem();
    tell(book, kind);
    const spreads = [];
    // Recorded on day 1, a deed is due on 5, 9 and 13. broke and taught stop at reach 2, so day 13
    // brings nothing more for them.
    for (let day = 1; day <= 40; day++) if (book.spread(day).length > 0) spreads.push(day);
    expect(spreads).toEqual(reaches);
  });

  it('is one story however often it happens, and a repeat does not hold it up', () => {
    const book = new ReputationSystem();
    const first = tell(book, 'broke', 1);
    const again = book.record({
      kind: 'broke',
      aboutCustomerId: 10,
      aboutCustomerName: '',
      subject: '大剣',
      day: 4,
    });
    expect(again.id).toBe(first.id);
    // The repeat on day 4 would be due on 8; the earlier 5 is kept.
    expect(again).toMatchObject({ day: 4, subject: '大剣', nextSpreadDay: 5 });
    book.settle(first.id);
    expect(tell(book, 'broke', 6).id).not.toBe(first.id);
  });

  it('reaches companions first, then the faction, then the town; each hears it once', () => {
    const book = new ReputationSystem();
    const deed = tell(book, 'deceived');
    book.linkCompanions(10, 20);
    // An id of 0 is nobody, so this link is dropped.
    book.linkCompanions(0, 20);
    const ties = () => [
      book.heardBy(20, '騎士団')?.tie,
      book.heardBy(30, '教会')?.tie,
      book.heardBy(40)?.tie,
      book.heardBy(10, '教会')?.tie,
    ];
    expect(ties()).toEqual([undefined, undefined, undefined, undefined]);
    // Raises reach to 1 and makes the next step due on day 2 instead of day 5.
    book.hasten(deed.id, 1);
    expect(ties()).toEqual(['companion', undefined, undefined, undefined]);
    book.spread(2);
    expect(ties()).toEqual(['companion', 'faction', undefined, undefined]);
    expect(book.countInFaction('教会', 'deceived')).toBe(1);
    book.spread(6);
    expect(ties()).toEqual(['companion', 'faction', 'town', undefined]);
    book.markTold(deed.id, 40);
    expect(book.heardBy(40)).toBeNull();
    book.settle(deed.id);
    expect(ties()).toEqual([undefined, undefined, undefined, undefined]);
    expect(book.hasten(deed.id, 9)).toBeNull();
  });

  it('brings up the weightiest deed, close ties first', () => {
    const book = new ReputationSystem();
    const town = tell(book, 'deceived', 1, 10);
    const friend = tell(book, 'broke', 1, 11);
    for (const day of [5, 9, 13]) book.spread(day);
    expect(book.heardBy(50)?.deed.id).toBe(town.id);
    // Customer 50 gives no faction, so broke at reach 2 was unheard until now. As a companion's
    // story it weighs 80 + 30 = 110 against 100 + 0 for the town's.
    book.linkCompanions(50, 11);
    expect(book.heardBy(50)?.deed.id).toBe(friend.id);
  });
});

it('keeps everything in a save', () => {
  const book = new ReputationSystem();
  const first = tell(book, 'deceived');
  tell(book, 'honored', 2, 11);
  book.settle(first.id);
  book.linkCompanions(10, 20);
  const text = JSON.stringify(book.toState());
  const loaded = new ReputationSystem();
  loaded.loadState(JSON.parse(text));
  expect(JSON.stringify(loaded.toState())).toBe(text);
  expect(loaded.getDeeds()).toEqual(book.getDeeds());
  expect(loaded.areCompanions(20, 10)).toBe(true);
  const { nextId, ...old } = loaded.toState();
  // Without nextId, numbering goes on from the highest id loaded, settled deeds included: 1 and 2
  // are there, so 3 follows.
  loaded.loadState(old);
  expect(tell(loaded, 'taught').id).toBe(3);
});
