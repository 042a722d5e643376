import { describe, expect, it } from 'vitest';
import { SeededRng } from '../../rules/random.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

const VALDO = 1003;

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

  it('sets free all that was held when they chose another sword, and nobody is to blame', () => {
    const session = openShop();
    const customerId = receiveCustomer(session, { trust: 90 });
    session.recordCustomerWish(customerId);
    session.customerWishes.push({ ...session.customerWishes[0]!, wishId: 2, deedId: 7 });
    for (const wishId of [1, 2]) session.callBackWishCustomer(wishId, offerSword(session));
    session.scheduledCustomers = [];
    const other = offerSword(session, { Category: '大剣', Quality: 80 });
    session.sellSwordToCustomerEx(other, customerId, { force: true });
    session.seeOffVisitor();
    expect([...session.getReservedSwordIds()]).toEqual([]);
    // The sword for a trophy was to be no better than that.
    expect(session.getCustomerWishes().map(({ minQuality }) => minQuality)).toEqual([81, 20]);
    // They come again as after any sale.
    expect(session.scheduledCustomers).toMatchObject([{ customerId }]);

    const fame = session.getReputation();
    session.craft.currentDay += 30;
    expect(session.expireCustomerWishes()).toHaveLength(2);
    expect(session.getReputation()).toBe(fame);
    expect(session.conversation.getEvents(customerId).map(({ kind }) => kind)).not.toContain('broke');
  });

  it('takes along the price that was named, but no tag that was written since', () => {
    const session = openShop();
    const [tagged, plain, rewritten] = [offerSword(session), offerSword(session), offerSword(session)];
    session.craft.setCustomPrice(tagged, 2000);
    receiveCustomer(session);
    for (const price of [5000, 4000]) {
      for (const sword of [tagged, plain, rewritten]) session.nameCounterPrice(sword, price);
    }
    session.craft.setCustomPrice(rewritten, 3000);
    session.load(session.save());
    session.seeOffVisitor();
    const tags = [tagged, plain, rewritten].map((id) => session.craft.getPriceInfo(id).customPrice);
    expect(tags).toEqual([2000, 1000, 3000]);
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

  it('says who they are before they ask for a sword in writing, if they have a story', () => {
    const session = openShop();
    const wishes = [false, true].map((hasTalked) => {
      session.serveUniqueCustomer(VALDO);
      if (hasTalked) session.conversation.memory(VALDO).talks = 1;
      return session.seeOffVisitor()?.wish?.customerId;
    });
    expect(wishes).toEqual([undefined, VALDO]);
  });

  it('is heard when the shop closes, and nobody stays behind a skip', () => {
    const session = openShop();
    session.beginDay();
    receiveCustomer(session);
    expect(session.endDay().farewell?.wish).toMatchObject({ desiredCategory: '片手剣' });

    session.beginDay();
    session.todayCustomerQueue = [meetCustomer(session)];
    session.todayCustomerCount = session.todayCustomersServed + 1;
    session.processSkippedCustomers({ autoRecordWishes: false }, false);
    expect(session.getCounterCustomerId()).toBeNull();
  });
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

  it('comes again when the shop closed before they were let in', () => {
    const session = openShop();
    const { guest, requestId, sword } = inviteAdventurer(session);
    Object.assign(session, { customerRng: new SeededRng(4) });
    for (let turn = 1; turn <= 3; turn++) {
      session.beginDay();
      expect(session.todayCustomerQueue.includes(guest)).toBe(turn > 1);
      session.endDay();
    }
    expect(session.requests.getRequest(requestId)).toMatchObject({
      Status: 'Invited',
      ReservedSwordID: sword,
    });
  });

  it('may come by on other business before', () => {
    const session = openShop();
    const { guest, requestId } = inviteAdventurer(session);
    session.registerCustomerArrival(guest);
    expect(session.seeOffVisitor()?.invitation).toBeNull();
    expect(session.getRequestVisitState(requestId)).toBe('scheduled');
  });
});
