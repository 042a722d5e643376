/*
 * Runs the request operations through a whole session from `openErrandShop`, so that the request
 * book, customers, bookings, today's queue and reputation are checked together. Most tests put a
 * request in the book directly, promise a sword and then look at what the other parts of the
 * session recorded. The last tests cover who may be asked, successors under a known number, and
 * the arrival of named characters.
 */
import { describe, expect, test } from 'vitest';
import { DELIVERY_CUSTOMER_BASE, INVITED_CUSTOMER_BASE } from '../../../rules/people/person-ids.ts';
import type { GameSession } from '../../../session/game-session.ts';
import { addSword, befriend, openErrandShop } from '../test-errand-shop.ts';

const RIA = 30;

/**
 * Goes straight to the book, so the adventurer needs no earlier visit. The quality of 50 is the
 * bound that the refusal cases below play against, and rarity is left open.
 */
function askForSword(session: GameSession, adventurerId = RIA): number {
  const adventurer = session.craft.questSystem.getAdventurer(adventurerId)!;
  return session.requests.addRequest({
    adventurerId,
    adventurerName: adventurer.Name,
    desiredCategory: '片手剣',
    minQuality: 50,
    createdDay: 1,
  }).RequestID;
}

describe('a new request', () => {
  test('comes from somebody who has been to the shop, with three draws at most', () => {
    const { session, errands } = openErrandShop({ errands: [0, 0] });
    // Nobody has visited yet, so the call gives up before it draws, and both prepared draws
    // remain.
    expect(session.generateAdventurerRequest()).toBeNull();
    expect(errands.left).toBe(2);
    // A visit made under the delivery identity is enough; the adventurer has no linked customer or
    // invited identity here.
    const visitor = DELIVERY_CUSTOMER_BASE + RIA;
    session.customer.addCustomer(visitor, 'リア', 'Deliverer');
    session.customer.recordVisit(visitor);
    const request = session.generateAdventurerRequest();
    expect(request).toMatchObject({ AdventurerID: RIA, Status: 'Open', ExpireDay: 19 });
    expect(request?.Note).toMatch(/を探している。打てたら報せてくれ」$/);
    // One draw picked the adventurer and the other the category.
    expect(errands.left).toBe(0);
  });

  test('waits while the board is full', () => {
    const { session } = openErrandShop();
    for (let id = 40; id < 44; id++) askForSword(session, id);
    expect(session.generateAdventurerRequest()).toBeNull();
  });
});

describe('calling an adventurer in', () => {
  test('books one visit and holds the sword', () => {
    const { session } = openErrandShop();
    const request = askForSword(session);
    const sword = addSword(session);
    expect(session.getMatchingSwordsForRequest(request)).toEqual([sword]);
    const result = session.contactRequestedAdventurer(request, sword);
    expect(result).toMatchObject({ ok: true, state: 'scheduled', customerId: INVITED_CUSTOMER_BASE + RIA });
    expect(session.scheduledCustomers).toHaveLength(1);
    expect(session.getRequestVisitState(request)).toBe('scheduled');
    expect([...session.getReservedSwordIds()]).toEqual([sword]);
    // The request is now Invited, and a promise can be made to an open request only.
    expect(session.contactRequestedAdventurer(request, sword).ok).toBe(false);
  });

  test('refuses a sword that is held for somebody else', () => {
    const { session } = openErrandShop();
    const [first, second] = [askForSword(session), askForSword(session, 31)];
    const sword = addSword(session);
    session.contactRequestedAdventurer(first, sword);
    expect(session.getMatchingSwordsForRequest(second)).toEqual([]);
    expect(session.contactRequestedAdventurer(second, sword).state).toBe('failed');
    // The refusal comes before the status change, so the second adventurer can still be offered
    // another sword.
    expect(session.requests.getRequest(second)?.Status).toBe('Open');
  });

  // Each row spoils one property of a sword that would otherwise fit; 49 is one below the minimum
  // of 50. The sold sword fails on its stock status rather than on the wishes, but the player gets
  // the same message.
  test.each([
    ['unappraised', { Appraised: false }],
    ['too poor', { Quality: 49 }],
    ['of another kind', { Category: '大剣' }],
    ['sold already', { Status: 'Sold' }],
  ] as const)('refuses a sword that is %s', (_why, changes) => {
    const { session } = openErrandShop();
    const request = askForSword(session);
    const result = session.contactRequestedAdventurer(request, addSword(session, changes));
    expect(result.message).toBe('その剣は要望の条件を満たしていない');
  });

  test('finds a customer who is in the shop already', () => {
    const { session } = openErrandShop();
    const customer = session.customer.addNewCustomer('リア');
    // The link between customer and adventurer is what lets the operation recognise the person in
    // the queue, whose customer id is not the invited one.
    session.craft.personLinkManager.registerPerson('リア', customer, RIA);
    session.todayCustomerQueue = [customer];
    const result = session.contactRequestedAdventurer(askForSword(session), addSword(session));
    expect(result).toMatchObject({ ok: true, state: 'already-here', customerId: customer });
    // No visit is booked, because the person can be served today.
    expect(session.scheduledCustomers).toEqual([]);
  });

  test('costs fame when the visitor leaves without the sword', () => {
    const { session } = openErrandShop();
    session.craft.addReputation(10);
    const request = askForSword(session);
    session.contactRequestedAdventurer(request, addSword(session));
    expect(session.resolveInvitedVisit(request)).toBe(true);
    // The first call closed the request, so the second finds nothing active and the penalty is not
    // charged again.
    expect(session.resolveInvitedVisit(request)).toBe(false);
    expect(session.getReputation()).toBe(8);
  });
});

// The setup leaves traces in three places: an invited request, a booking tied to it by
// `requestId`, and the invited identity 900003 in today's queue. Customer 5 is unrelated and must
// stay.
test('requests of named characters in older saves are dropped with their visits', () => {
  const { session } = openErrandShop();
  const request = askForSword(session, 3);
  session.requests.setInvited(request, addSword(session));
  session.scheduledCustomers = [{ day: 2, customerId: 900003, reason: 'Promise', requestId: request }];
  session.todayCustomerQueue = [900003, 5];
  session.todayCustomerCount = 2;
  session.todayCustomersServed = 0;
  session.retireUniqueAdventurerRequests();
  expect(session.requests.getRequest(request)?.Status).toBe('Declined');
  expect(session.scheduledCustomers).toEqual([]);
  expect(session.todayCustomerQueue).toEqual([5]);
  // One of two expected customers is removed and nobody has been served yet: max(0, 2 - 1) = 1.
  expect(session.todayCustomerCount).toBe(1);
});

test('a stranger cannot be asked; a friend can', () => {
  const { session } = openErrandShop();
  expect(session.canAskAdventurer(9999).reason).toBe('その冒険者は見当たらない');
  // The adventurer exists but has had no dealings with the shop, which is a refusal of its own.
  expect(session.canAskAdventurer(RIA).ok).toBe(false);
  befriend(session, RIA);
  expect(session.canAskAdventurer(RIA)).toEqual({ ok: true, reason: '' });
});

// The record keeps its number and changes its name, which is the signal for a new generation. The
// visit and the nature are recorded first so that there is something for the successor not to
// inherit.
test('a successor who comes under a known number is a stranger', () => {
  const { session } = openErrandShop();
  const adventurer = session.craft.questSystem.getAdventurer(RIA)!;
  const id = INVITED_CUSTOMER_BASE + RIA;
  session.registerAdventurerCustomer(id, adventurer, 'Invited');
  session.customer.recordVisit(id);
  session.setCustomerNature(id, session.buildAdventurerNature(adventurer));
  adventurer.Name = 'リアの子';
  session.registerAdventurerCustomer(id, adventurer, 'Invited');
  expect(session.customer.getCustomer(id)).toMatchObject({ CustomerName: 'リアの子', VisitCount: 0 });
  expect(session.customerNatures.has(id)).toBe(false);
});

test('a named character walks in only once every bound is reached', () => {
  const { session } = openErrandShop();
  expect(session.isUniqueArrivalUnlocked(1001)).toBe(true);
  expect(session.isUniqueArrivalUnlocked(1004)).toBe(false);
  session.craft.addInfamy(5);
  expect(session.isUniqueArrivalUnlocked(1011)).toBe(false);
  // Replaces the method on this one session's statistics, which spares the test ten real sales.
  // Infamy of 5 alone was not enough for 1011; both together are.
  session.statistics.getTotalTransactions = () => 10;
  expect(session.isUniqueArrivalUnlocked(1011)).toBe(true);
  session.craft.addReputation(60);
  expect(session.isUniqueArrivalUnlocked(1009)).toBe(false);
  session.craft.materialKnowledge.learnFromUse(1, 100000);
  // The expected value is computed from the tier actually reached, so the test ties the unlock to
  // tier 3 without fixing how much use leads there.
  expect(session.isUniqueArrivalUnlocked(1009)).toBe(session.craft.getMaterialKnowledgeTier(1) >= 3);
});
