/*
 * Exercises the life of a written customer wish against a test shop, from the roll that decides
 * whether it is written to its fulfilment, expiry or removal from the list. The tests script the
 * customer rng, meet customers, put swords on offer and call the session operations directly,
 * without playing a full sale. Visits are mostly simulated by editing session state: emptying
 * scheduledCustomers stands for a visit that is over, and raising currentDay stands for time
 * passing. The tests after the first group cover how wishes share swords and bookings with
 * adventurer requests and display rooms.
 */
import { describe, expect, it, test } from 'vitest';
import { SeededRng } from '../../rules/random.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

/**
 * A roll must be strictly below the chance, so 59 and 60 sit on either side of a chance of 60
 * percent.
 */
const WRITES = 59;
const WRITES_NOT = 60;

function openShop(...rolls: number[]): GameSession {
  return openTestShop({ customerRng: new ScriptedRng(...rolls) });
}

/**
 * Moves the date alone. No turn is started, so bookings and the customer queue stay as they were.
 */
function passTurns(session: GameSession, turns: number): void {
  session.craft.currentDay += turns;
}

describe('a wish', () => {
  it('is written once, and only by who knows what kind of sword to want', () => {
    // Two scripted rolls are enough for four calls: the last two are refused before the rng is
    // asked, one for a wish that is already open and one for a missing category.
    const session = openShop(WRITES_NOT, WRITES);
    const customer = meetCustomer(session, { nickname: '片目' });
    expect(session.recordCustomerWish(customer)).toBeNull();
    // The shop opens on day 1, so a wish that lasts 14 turns expires on day 15.
    expect(session.recordCustomerWish(customer)).toMatchObject({
      wishId: 1,
      minQuality: 20,
      expireDay: 15,
      note: '《片目》客0「片手剣が欲しい。打てたら報せてくれ」',
    });
    expect(session.recordCustomerWish(customer)).toBeNull();
    expect(session.recordCustomerWish(meetCustomer(session, { desiredCategory: undefined }))).toBeNull();
  });

  it('holds the sword for the customer who is called back, until the visit is over', () => {
    const session = openShop(WRITES);
    const [customer, other] = [meetCustomer(session), meetCustomer(session)];
    session.recordCustomerWish(customer);
    const sword = offerSword(session);
    expect(session.getFulfillableCustomerWishes()).toMatchObject([{ swordIds: [sword] }]);
    expect(session.callBackWishCustomer(1, sword)).toBe(true);
    expect(session.getSaleableItemsFor(customer)).toEqual([sword]);
    expect(session.getSaleableItemsFor(other)).toEqual([]);
    expect(session.scheduledCustomers).toMatchObject([{ customerId: customer, day: 2, wishId: 1 }]);
    // The booking made by the call blocks a second call until it is gone.
    expect(session.canCallBackWishId(1)).toBe(false);

    // The customer is still booked, so leaving without a sword now must not reopen the wish.
    session.recordCustomerWish(customer);
    expect(session.getCustomerWishes()).toMatchObject([{ status: 'CalledBack' }]);
    // With the booking gone, the same call means that the customer came and did not buy.
    session.scheduledCustomers = [];
    session.recordCustomerWish(customer);
    expect(session.getSaleableItemsFor(other)).toEqual([sword]);
    expect(session.getCustomerWishes()).toMatchObject([{ status: 'Open', reservedSwordId: 0 }]);
    expect(session.conversation.getEvents(customer)).toMatchObject([{ kind: 'declined', subject: '片手剣' }]);
  });

  it('does not run out while its owner is on the way for another one', () => {
    const session = openShop(WRITES);
    const customer = meetCustomer(session);
    session.recordCustomerWish(customer);
    // The copy is taken while the first wish is still open and holds nothing, so it differs only
    // in its id and its later date.
    session.customerWishes.push({ ...session.customerWishes[0]!, wishId: 2, expireDay: 99 });
    // The second call replaces the first booking, leaving a single visit that names wish 2. Wish 1
    // has to count as answered through that visit.
    for (const wishId of [1, 2]) session.callBackWishCustomer(wishId, offerSword(session));
    // Day 16 is past the date of wish 1, which was 15, but well before 99.
    passTurns(session, 15);
    expect(session.expireCustomerWishes()).toEqual([]);
    session.scheduledCustomers = [];
    expect(session.expireCustomerWishes()).toMatchObject([{ wishId: 1 }]);
  });

  it('is fulfilled by the very sword that was held for it', () => {
    const session = openShop(WRITES);
    const customer = receiveCustomer(session);
    session.recordCustomerWish(customer);
    // Both wishes would accept the sword. The deed on the second is what makes fulfilment return a
    // spoken line.
    session.customerWishes.push({ ...session.customerWishes[0]!, wishId: 2, deedId: 7 });
    const sword = offerSword(session);
    session.callBackWishCustomer(2, sword);
    const fame = session.getReputation();
    const line = session.fulfillWishOnSale(customer, session.craft.craftingSystem.getSword(sword)!);
    expect(line).toContain('客0');
    // Wish 1 comes first in the list, but wish 2 holds the sword and is therefore the one
    // fulfilled.
    expect(session.getCustomerWishes().map(({ status }) => status)).toEqual(['Open', 'Fulfilled']);
    expect(session.scheduledCustomers).toEqual([]);
    expect(session.getReputation()).toBe(fame + 3);
    expect(session.conversation.getEvents(customer)).toMatchObject([{ kind: 'kept', subject: '片手剣' }]);
    expect(session.shopStory.news(customer)).toMatchObject([{ title: '要望書の成就', swordId: sword }]);
    expect(session.getCustomerNature(customer).trust).toBe(58);
  });

  it('stays open when the sword that was held for it went to another wish of the same person', () => {
    const session = openShop(WRITES);
    const customer = receiveCustomer(session);
    session.recordCustomerWish(customer);
    session.customerWishes.push({ ...session.customerWishes[0]!, wishId: 2 });
    const sword = offerSword(session);
    // A sword held for a customer stays saleable to that same customer, so it can be held for both
    // of their wishes.
    for (const wishId of [1, 2]) session.callBackWishCustomer(wishId, sword);
    session.fulfillWishOnSale(customer, session.craft.craftingSystem.getSword(sword)!);
    // Neither hold has priority, so the first in the list wins. The other returns to open and
    // gives up its hold, as the sword is gone.
    expect(session.getCustomerWishes().map(({ status }) => status)).toEqual(['Fulfilled', 'Open']);
    expect(session.getReservedSwordForCustomer(customer)).toBe(0);
  });

  it('runs out as a broken promise, which costs fame when the customer was called back', () => {
    const session = openShop(WRITES, WRITES);
    const [first, second] = [meetCustomer(session), meetCustomer(session)];
    session.recordCustomerWish(first);
    session.recordCustomerWish(second);
    session.callBackWishCustomer(1, offerSword(session));
    session.craft.addReputation(10);
    // Day 14 is the last turn on which a wish with expireDay 15 is in time; the next step reaches
    // the date itself.
    passTurns(session, 13);
    expect(session.getActiveCustomerWishes()).toHaveLength(2);
    expect(session.expireCustomerWishes()).toEqual([]);
    passTurns(session, 1);
    // Whoever was called is on the way, and not to blame for the date.
    expect(session.expireCustomerWishes()).toMatchObject([{ customerId: second }]);
    session.scheduledCustomers = [];
    expect(session.expireCustomerWishes()).toMatchObject([{ customerId: first }]);
    // Only the wish that was called back costs fame. The second was still open when it ran out.
    expect(session.getReputation()).toBe(9);
    expect(session.conversation.getEvents(first)).toMatchObject([{ kind: 'broke', subject: '片手剣' }]);
    expect([...session.getReservedSwordIds()]).toEqual([]);
  });
});

test('the list forgets the oldest closed wishes, and all that were declined', () => {
  const session = openShop(WRITES);
  session.recordCustomerWish(meetCustomer(session));
  const [open] = session.getCustomerWishes();
  // Adds 101 wishes, one of them declined, which makes exactly 100 closed ones beside the open
  // wish.
  for (let wishId = 2; wishId <= 102; wishId++) {
    session.customerWishes.push({ ...open!, wishId, status: wishId === 50 ? 'Declined' : 'Fulfilled' });
  }
  session.expireCustomerWishes();
  // At 100 closed wishes the limit is not exceeded, so nothing is removed, not even the declined
  // one.
  expect(session.customerWishes).toHaveLength(102);
  session.customerWishes.push({ ...open!, wishId: 103, status: 'Fulfilled' });
  session.expireCustomerWishes();
  // The 101st closed wish pushes out number 2, and the declined number 50 goes with the same
  // rebuild. Closed wishes are listed before open ones, hence 3 ahead of 1.
  expect(session.customerWishes.map(({ wishId }) => wishId).filter((id) => id < 4 || id === 50)).toEqual([
    3, 1,
  ]);
});

test('a sword that is promised to somebody is promised to nobody else', () => {
  const session = openShop(WRITES);
  const sword = offerSword(session);
  const adventurer = session.craft.questSystem.getAllAdventurers().find((one) => !one.IsUnique)!;
  const { RequestID } = session.requests.addRequest({
    adventurerId: adventurer.AdventurerID,
    adventurerName: adventurer.Name,
    desiredCategory: '片手剣',
    createdDay: 1,
  });
  const customer = meetCustomer(session);
  session.recordCustomerWish(customer);

  // The request and the wish compete for the same sword; whichever takes it first shuts out the
  // other until the hold is cancelled.
  session.callBackWishCustomer(1, sword);
  expect(session.contactRequestedAdventurer(RequestID, sword).ok).toBe(false);
  session.cancelWishReservation(1);
  expect(session.contactRequestedAdventurer(RequestID, sword).ok).toBe(true);
  expect(session.callBackWishCustomer(1, sword)).toBe(false);
  // An adventurer appears at the counter under the customer id 900000 plus the adventurer's own
  // id.
  expect(session.getReservedSwordForCustomer(900000 + adventurer.AdventurerID)).toBe(sword);
});

test('nobody comes for a sword that the smith has put into a glass case since', () => {
  const session = openShop(WRITES);
  const customer = meetCustomer(session);
  session.recordCustomerWish(customer);
  const sword = offerSword(session);
  session.callBackWishCustomer(1, sword);
  expect(session.getReservedSwordForCustomer(customer)).toBe(sword);
  expect(session.craft.displaySwordInRoom(1, sword)).toBe(true);
  // The hold is suspended, not lost: the wish still names the sword, so taking it out of the room
  // restores the promise.
  expect(session.getReservedSwordForCustomer(customer)).toBe(0);
  session.craft.removeFromRoom(1);
  expect(session.getReservedSwordForCustomer(customer)).toBe(sword);
});

test('an adventurer who is called for two swords comes for both', () => {
  const session = openShop(WRITES);
  session.recordCustomerWish(meetCustomer(session));
  const adventurer = session.craft.questSystem.getAllAdventurers().find((one) => !one.IsUnique)!;
  const { RequestID } = session.requests.addRequest({
    adventurerId: adventurer.AdventurerID,
    adventurerName: adventurer.Name,
    desiredCategory: '片手剣',
    createdDay: 1,
  });
  const [asked, promised] = [offerSword(session), offerSword(session)];
  const { customerId } = session.contactRequestedAdventurer(RequestID, asked);
  // Hands the wish to the adventurer, so that one person is called for a request and for a wish.
  session.customerWishes[0]!.customerId = customerId;
  expect(session.callBackWishCustomer(1, promised)).toBe(true);
  // The script held a single roll, which writing the wish has used up, so a seeded generator takes
  // over before turns are started.
  Object.assign(session, { customerRng: new SeededRng(4) });
  session.beginDay();
  session.beginDay();
  // The two bookings must merge into one visit, with both swords still held for it.
  expect(session.todayCustomerQueue.filter((id) => id === customerId)).toHaveLength(1);
  expect([...session.getReservedSwordIds()].sort()).toEqual([asked, promised]);
});
