import { expect, test } from 'vitest';
import { PEDLAR_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import { SeededRng } from '../../rules/random.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { summarizeShopStatus } from '../day/shop-status.ts';
import type { GameSession, GameSessionOptions } from '../game-session.ts';
import { startGame } from '../start-game.ts';

/** On its second turn, with nobody sent by the story. */
function openQuietShop(options: GameSessionOptions = {}): GameSession {
  const session = startGame({ worldSeed: 5, warSeed: 5, rng: new SeededRng(5), ...options });
  session.scriptedArrivals = [];
  session.beginDay();
  session.endDay();
  return session;
}

function addCustomers(session: GameSession, count: number): number[] {
  return Array.from({ length: count }, (_, i) => session.customer.addNewCustomer(`客${i}`));
}

test.each([
  { roll: 49, visitors: 2 },
  { roll: 50, visitors: 1 },
])('1.5 expected visitors are $visitors with a roll of $roll', ({ roll, visitors }) => {
  const session = startGame({ worldSeed: 5, customerRng: new ScriptedRng(roll) });
  session.time.addHoliday(1);
  session.setCustomerTraffic({ baseAtZeroFame: 1.25, maxExpected: 1.25 });
  session.countVisitors();
  expect(session.getTodayCustomerCount()).toBe(visitors);
});

test('of five expected visitors the fifth comes a turn later, and a dead one never', () => {
  const session = openQuietShop();
  const guests = addCustomers(session, 6);
  for (const guest of guests) session.scheduleGuest(guest, 1);
  session.scheduleGuest(guests[5]!, 3);
  expect(session.scheduledCustomers).toHaveLength(6);
  session.deceasedCustomers.add(guests[0]!);
  const [later] = addCustomers(session, 1);
  session.scheduleGuest(later!, 3);
  session.bookVisit(guests[1]!, 1, { requestId: 1 });
  // The page that closes the shop, the forecast, the menu and the roster announce the same people.
  const foretold = session.getUpcomingCustomerForecast(7).map(({ customerId }) => customerId);
  expect(foretold).toEqual([...guests.slice(1, 5), later]);
  expect(session.getTomorrowHooks(9).map(({ text }) => text)).toEqual(
    guests.slice(1, 5).map((id) => `${session.customer.getCustomerName(id)}が訪ねてくる`),
  );
  expect(summarizeShopStatus(session).forecast).toBe(foretold.length);
  session.cancelAppointments(({ customerId }) => customerId === later);
  session.beginDay();
  expect(session.todayCustomerQueue.slice(0, 4)).toEqual(guests.slice(1, 5));
  expect(session.scheduledCustomers).toMatchObject([{ customerId: guests[5], day: session.getDay() + 1 }]);
});

test('story visitors count toward the rolled number, expected ones come on top', () => {
  const session = openQuietShop();
  const [guest] = addCustomers(session, 1);
  session.scheduleGuest(guest!, 1);
  session.scriptedArrivals = [
    { day: 2, customerId: 1008 },
    { day: 2, customerId: 1021 },
  ];
  session.setCustomerTraffic({ baseAtZeroFame: 1, maxExpected: 1 });
  session.beginDay();
  expect(session.todayCustomerQueue).toEqual([1008, 1021, guest]);
});

test('who died while waiting is passed over, and the next one is served', () => {
  const session = openQuietShop();
  const [first, second] = addCustomers(session, 2);
  session.beginDay();
  session.todayCustomerQueue = [first!, second!];
  session.todayCustomerCount = 2;
  session.deceasedCustomers.add(first!);
  expect(session.serveCustomer()).toBe(second);
  expect([session.getCounterCustomerId(), session.getTodayCustomersServed()]).toEqual([second, 1]);

  // Somebody else fills the place: neither the dead nor who was here today.
  const replacement = session.serveCustomer();
  expect(replacement).toBeGreaterThan(0);
  expect([first, second]).not.toContain(replacement);
  expect(session.serveCustomer()).toBe(-1);
});

test('nobody comes by chance three turns running', () => {
  const session = openQuietShop();
  const visits = new Map<number, number>();
  for (let turn = 0; turn < 60; turn++) {
    session.beginDay();
    for (let id = session.serveCustomer(); id > 0; id = session.serveCustomer()) {
      const turnsAway = session.getDay() - (visits.get(id) ?? -9);
      // The pedlar comes until she has been heard.
      if (id !== PEDLAR_CUSTOMER_ID) expect(turnsAway).toBeGreaterThan(2);
      visits.set(id, session.getDay());
    }
  }
  expect(visits.size).toBeGreaterThan(5);
});

test('the counter is empty once the visitor has left, died or become somebody else', () => {
  const session = openQuietShop();
  const [visitor] = addCustomers(session, 1);
  session.beginDay();
  session.registerCustomerArrival(visitor!, { countsTowardQuota: false });
  expect([session.getCounterCustomerId(), session.getTodayCustomersServed()]).toEqual([visitor, 0]);
  session.customer.startNextGeneration(visitor!, '跡取り');
  expect(session.getCounterCustomerId()).toBeNull();

  session.registerCustomerArrival(visitor!);
  session.dismissCounterCustomer(visitor! + 1);
  expect(session.getCounterCustomerId()).toBe(visitor);
  session.dismissCounterCustomer(visitor!);
  expect(session.getCounterCustomerId()).toBeNull();
});

test('after fifteen years away nobody drops in by chance', () => {
  const session = openQuietShop();
  const [aged, other] = addCustomers(session, 2);
  session.beginDay();
  const today = session.getDay();
  for (const id of session.customer.getAllCustomerIds()) session.lastCustomerVisitDays.set(id, today);
  session.lastCustomerVisitDays.set(aged!, today - 361).set(other!, today - 360);
  for (const id of [aged!, other!]) session.customer.recordVisit(id);
  session.todayCustomerQueue = [];
  session.customer.setReturningCustomerRate(100);
  const guests = Array.from({ length: 30 }, () => session.drawPasserBy());
  expect([guests.includes(aged!), guests.includes(other!)]).toEqual([false, true]);
});
