import { describe, expect, it } from 'vitest';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

/** Whoever may leave a wish does so. */
const openShop = (): GameSession => openTestShop({ customerRng: new ScriptedRng(0, 0, 0, 0) });

function sellTo(session: GameSession, customerId: number): void {
  session.sellSwordToCustomerEx(offerSword(session), customerId, { force: true });
}

/** An adventurer whom the shop has asked to come for a sword, under the number that the visit will have. */
function inviteAdventurer(session: GameSession): { guest: number; requestId: number; sword: number } {
  const adventurer = session.craft.questSystem.getAllAdventurers().find(({ IsUnique }) => !IsUnique)!;
  const { RequestID: requestId } = session.requests.addRequest({
    adventurerId: adventurer.AdventurerID,
    adventurerName: adventurer.Name,
    desiredCategory: '片手剣',
    createdDay: session.getDay(),
  });
  const sword = offerSword(session);
  return { guest: session.contactRequestedAdventurer(requestId, sword).customerId, requestId, sword };
}

describe('a visitor who leaves', () => {
  it('sets free the sword that was held', () => {
    const session = openShop();
    const customerId = receiveCustomer(session);
    session.recordCustomerWish(customerId);
    session.callBackWishCustomer(1, offerSword(session));
    session.scheduledCustomers = [];
    session.seeOffVisitor();
    expect(session.getCustomerWishes()).toMatchObject([{ status: 'Open', reservedSwordId: 0 }]);
  });

  it.each([
    { deal: 'nothing', wishes: 1, trade: () => {} },
    { deal: 'a sword', wishes: 0, trade: sellTo },
  ])('with $deal leaves $wishes wishes, also when the smith had stepped away in between', (row) => {
    const session = openShop();
    const customerId = receiveCustomer(session);
    row.trade(session, customerId);
    session.load(session.save());
    expect(session.seeOffVisitor()?.wish ? 1 : 0).toBe(row.wishes);
    expect(session.getCounterCustomerId()).toBeNull();
    expect(session.seeOffVisitor()).toBeNull();
  });

  it('is heard when the shop closes, and nobody stays behind a skip', () => {
    const session = openShop();
    session.beginDay();
    receiveCustomer(session);
    session.endDay();
    expect(session.customerWishes.at(-1)).toMatchObject({ desiredCategory: '片手剣' });

    session.beginDay();
    session.todayCustomerQueue = [meetCustomer(session)];
    session.todayCustomerCount = session.todayCustomersServed + 1;
    session.processSkippedCustomers({ autoRecordWishes: false }, false);
    expect(session.getCounterCustomerId()).toBeNull();
  });
});

it.each<[string, boolean, (session: GameSession) => unknown]>([
  ['is seen off', false, (session) => session.serveCustomer() && session.seeOffVisitor()],
  ['finds the shop closing', true, (session) => session.serveCustomer() && session.endDay()],
  [
    'comes during a skip',
    true,
    (session) => session.processSkippedCustomers({ autoRecordWishes: true }, false),
  ],
])('whoever %s without the relic that was decided on is expected again: %s', (_, isExpected, leave) => {
  const session = openShop();
  session.beginDay();
  const heirId = meetCustomer(session);
  const swordId = offerSword(session);
  session.shopStory.setRelic({ swordId, heirId, predecessorName: '先代', resolved: false });
  session.chooseRelicRecipient('heir', 'gift', true, swordId);
  session.scheduledCustomers = [];
  session.todayCustomerQueue = [heirId];
  session.todayCustomerCount = 1;
  leave(session);
  session.endDay();
  expect(session.customer.getCustomerVisitCount(heirId)).toBe(1);
  expect(session.getReservedSwordForCustomer(heirId)).toBe(isExpected ? swordId : 0);
  expect(session.hasAppointment(heirId)).toBe(isExpected);
});

describe('an invited adventurer', () => {
  it('is thanked for with the sword, and disappointed without it', () => {
    for (const isKept of [true, false]) {
      const session = openShop();
      const { guest, requestId, sword } = inviteAdventurer(session);
      session.scheduledCustomers = [];
      session.registerCustomerArrival(guest);
      if (isKept) session.sellSwordToCustomerEx(sword, guest, { force: true });
      expect(session.seeOffVisitor()?.invitation).toMatchObject({ isKept });
      expect(session.requests.getRequest(requestId)?.Status).toBe(isKept ? 'Fulfilled' : 'Disappointed');
    }
  });

  it('may come by on other business before', () => {
    const session = openShop();
    const { guest, requestId } = inviteAdventurer(session);
    session.registerCustomerArrival(guest);
    expect(session.seeOffVisitor()?.invitation).toBeNull();
    expect(session.getRequestVisitState(requestId)).toBe('scheduled');
  });
});
