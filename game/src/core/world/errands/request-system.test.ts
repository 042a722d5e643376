/*
 * Exercises the request book on its own, without a game session: status changes, expiry, sweeping,
 * lookup order and saving. The tests fill a book through `bookWith` and then check return values,
 * statuses and affinity together, since a status change and its affinity effect happen in the same
 * call.
 */
import { expect, test } from 'vitest';
import { RequestSystem } from './request-system.ts';

/**
 * Passing one expiry turn per request keeps ids predictable: the request at index i belongs to
 * adventurer i + 1 and, in a new book, also gets RequestID i + 1.
 */
function bookWith(...expireDays: number[]): RequestSystem {
  const book = new RequestSystem();
  expireDays.forEach((expireDay, i) => {
    book.addRequest({
      adventurerId: i + 1,
      adventurerName: `冒険者${i + 1}`,
      desiredCategory: '片手剣',
      createdDay: 1,
      expireDay,
    });
  });
  return book;
}

test('a request goes from open to invited to fulfilled, and each step only once', () => {
  const book = bookWith(0);
  expect(book.fulfill(1)).toBe(false);
  expect(book.setInvited(1, 77)).toBe(true);
  expect(book.setInvited(1, 78)).toBe(false);
  expect(book.fulfill(1)).toBe(true);
  expect(book.disappoint(1)).toBe(false);
  expect(book.getRequest(1)).toMatchObject({ Status: 'Fulfilled', ReservedSwordID: 77 });
  expect(book.getActiveRequests()).toEqual([]);
  expect(book.getAffinity(1)).toBe(62);
});

// Request 1 is still open on turn 17 and expires on 18, so the bound is inclusive. Request 2 has
// the same date but is invited, and request 3 has date 0.
test('open requests expire on their turn; invited and undated ones never do', () => {
  const book = bookWith(18, 18, 0);
  book.setInvited(2, 77);
  expect(book.expireDueRequests(17)).toEqual([]);
  expect(book.expireDueRequests(18).map((request) => request.RequestID)).toEqual([1]);
  expect(book.expireDueRequests(500)).toEqual([]);
  expect(book.getAffinity(1)).toBe(46);
});

test('invitations without a booked visit are swept, and affinity stays within its bounds', () => {
  const book = bookWith(0, 0, 0);
  for (const id of [1, 2]) book.setInvited(id, 70 + id);
  book.adjustAffinity(1, -40);
  // Request 2 is booked and request 3 is merely open, so the sweep takes request 1 alone. Its
  // affinity penalty comes on top of the -40 and is stopped at 0.
  expect(book.sweepStaleInvites(new Set([2])).map((request) => request.RequestID)).toEqual([1]);
  expect(book.getRequest(1)).toMatchObject({ Status: 'Disappointed', ReservedSwordID: 0 });
  expect(book.getAffinity(1)).toBe(0);
  expect(book.hasAffinityRecord(2)).toBe(false);
});

test('the invited request of an adventurer comes before an older open one', () => {
  const book = bookWith(0);
  book.addRequest({ adventurerId: 1, adventurerName: '冒険者1', desiredCategory: '大剣', createdDay: 2 });
  book.setInvited(2, 77);
  expect(book.getActiveRequestFor(1)?.RequestID).toBe(2);
});

test('a saved book goes on as before, also from plain rows', () => {
  const book = bookWith(18, 0, 0);
  book.setInvited(2, 77);
  book.decline(1);
  const state = JSON.parse(JSON.stringify(book.toState()));
  const loaded = new RequestSystem();
  loaded.loadState(state);
  expect(loaded.getAllRequests()).toEqual(book.getAllRequests());
  // Comparing the strings also pins the order of rows and keys, which `toEqual` on objects would
  // not do for keys.
  expect(JSON.stringify(loaded.toState())).toBe(JSON.stringify(state));

  const plain = new RequestSystem();
  // Here the declined request 1 arrives among the plain rows, so loading has to judge by status
  // and not by which list a row came from.
  plain.loadState({ requests: book.getAllRequests(), nextId: 4 });
  expect(plain.getActiveRequests().map((request) => request.RequestID)).toEqual([2, 3]);
  expect(plain.getRequest(1)?.Status).toBe('Declined');
});
