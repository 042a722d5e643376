import { expect, test } from 'vitest';
import { meetCustomer, offerSword, openTestShop } from '../../counter/test-counter.ts';
import type { CustomerId, SwordId } from '../../rules/ids.ts';
import type { GameSession } from '../../session/game-session.ts';

const COLLECTOR: CustomerId = 1003;

interface Relic {
  swordId: SwordId;
  heir: CustomerId;
}

/** Somebody who carried a sword of the shop is gone, the sword lies in stock again, and an heir has come forward. */
function receiveRelic(session: GameSession, end = 'died'): Relic {
  const previous = meetCustomer(session);
  const heir = meetCustomer(session);
  const predecessorName = session.customer.getCustomerName(previous);
  const swordId = offerSword(session, { SwordName: '暁' });
  const buyer = { name: predecessorName, customerId: previous, lifespanDays: 90 };
  session.craft.sellSwordToBuyer(swordId, buyer);
  session.craft.reclaimSwordFromOwner(swordId, 'retirement');
  session.craft.craftingSystem.getSword(swordId)!.Appraised = true;
  session.buildLineage({
    predecessorCustomerId: previous,
    heirCustomerId: heir,
    predecessorName,
    predecessorNickname: '',
    end,
    bequeathedSwordId: 0,
  });
  session.getCustomerNature(heir).trust = 50;
  session.openRelicConsultations();
  return { swordId, heir };
}

function passTurns(session: GameSession, turns: number): void {
  for (let turn = 0; turn < turns; turn++) {
    session.craft.currentDay += 1;
    session.advanceRelicCase();
  }
}

function letterAbout(session: GameSession, { swordId }: Relic): string | undefined {
  return session.getShopNews().find(({ id }) => id.startsWith(`relic:aftermath:${swordId}`))?.text;
}

test('the heir is called, receives the sword at the counter, and writes a month later', () => {
  const session = openTestShop();
  const relic = receiveRelic(session);
  const { swordId, heir } = relic;
  expect(session.chooseRelicRecipient('heir', 'gift', true, swordId)).toBe(true);
  expect(session.scheduledCustomers).toMatchObject([{ customerId: heir, day: 2 }]);
  expect(session.getSaleableItemsFor(meetCustomer(session))).not.toContain(swordId);

  passTurns(session, 1);
  session.registerCustomerArrival(heir);
  expect(session.sellSwordToCustomerEx(swordId, heir)).toMatchObject({ sold: true, price: 0 });
  expect(session.getRelicConsultation(swordId)).toMatchObject({ resolved: true, decision: 'heir' });
  expect(session.getCustomerNature(heir).trust).toBe(55);

  passTurns(session, 1);
  expect(letterAbout(session, relic)).toBeUndefined();
  passTurns(session, 1);
  expect(letterAbout(session, relic)).toContain('自分の仕事を残したい');
  passTurns(session, 1);
  expect(session.getShopNews().filter(({ id }) => id.startsWith('relic:aftermath'))).toHaveLength(1);
});

test.each([
  { end: 'died', nickname: '形見を預かる遺族', letter: 'もう帰りを待たずに済む' },
  { end: 'hero', nickname: '帰還剣を預かる関係者', letter: '歩んだ日々を残す' },
])('after an end of "$end" the family keeps the sword, and nobody carries it again', (expected) => {
  const session = openTestShop();
  const relic = receiveRelic(session, expected.end);
  const { swordId } = relic;
  session.chooseRelicRecipient('family', 'sale', true, swordId);
  const family = session.relicRecipient(swordId);
  expect(session.getCustomerNature(family).nickname).toBe(expected.nickname);
  expect(session.getRelicCustody(swordId, family)).toBe('family');

  passTurns(session, 1);
  session.registerCustomerArrival(family);
  session.getCustomerNature(family).purse = 100000;
  const { recordId } = session.sellSwordToCustomerEx(swordId, family, { force: true });
  expect(session.craft.observationSystem.getOwnerRecord(recordId)?.Custody).toBe('family');
  expect(session.getCustomerNature(relic.heir).trust).toBe(47);
  passTurns(session, 2);
  expect(letterAbout(session, relic)).toContain(expected.letter);
});

test('the collector is a known customer before he is announced, and comes for one relic at a time', () => {
  const session = openTestShop();
  const first = receiveRelic(session);
  const second = receiveRelic(session);
  expect(session.customer.getCustomer(COLLECTOR)).toBeUndefined();
  expect(session.chooseRelicRecipient('collector', 'sale', false, first.swordId)).toBe(true);
  expect(session.customer.getCustomerName(COLLECTOR)).not.toBe('不明');
  expect(session.chooseRelicRecipient('collector', 'sale', true, second.swordId)).toBe(false);
  expect(session.chooseRelicRecipient('keep', 'sale', true, second.swordId)).toBe(true);

  const trust = session.getCustomerNature(COLLECTOR).trust;
  session.finishRelicCase('collector', COLLECTOR, undefined, first.swordId);
  expect(session.getCustomerNature(first.heir).trust).toBe(42);
  expect(session.getCustomerNature(COLLECTOR).trust).toBe(trust + 5);
});

test.each<[string, number, string, (session: GameSession, swordId: SwordId) => void]>([
  ['museum', 53, '家族が見に来た', ({ craft }, id) => craft.displaySwordInRoom(1, id)],
  [
    'reforge',
    52,
    '新しい刃に触れた',
    ({ craft }, id) => {
      craft.craftingSystem.getSword(id)!.ReforgeCount = 1;
    },
  ],
  [
    'other',
    50,
    '行き先はその後に変わった',
    (session, id) => {
      const stranger = meetCustomer(session);
      session.registerCustomerArrival(stranger);
      session.sellSwordToCustomerEx(id, stranger, { force: true });
    },
  ],
  [
    'keep',
    50,
    '気が変わったら知らせてほしい',
    (session, id) => session.chooseRelicRecipient('keep', 'sale', true, id),
  ],
])('what the smith does with the sword settles it too: %s', (decision, trust, letter, act) => {
  const session = openTestShop();
  const relic = receiveRelic(session);
  act(session, relic.swordId);
  passTurns(session, 1);
  expect(session.getRelicConsultation(relic.swordId)).toMatchObject({ resolved: true, decision });
  expect(session.getCustomerNature(relic.heir).trust).toBe(trust);
  passTurns(session, 2);
  expect(letterAbout(session, relic)).toContain(letter);
});

test('a sword that waits for somebody else’s wish is promised to nobody', () => {
  const session = openTestShop();
  const { swordId, heir } = receiveRelic(session);
  const waiting = meetCustomer(session);
  const wishId = session.caseContext().request(waiting, 9)!;
  session.callBackWishCustomer(wishId, swordId);
  const customers = session.customer.getCustomerCount();

  for (const claim of ['heir', 'family', 'collector', 'keep'] as const) {
    expect(session.chooseRelicRecipient(claim, 'sale', true, swordId)).toBe(false);
  }
  expect(session.customer.getCustomerCount()).toBe(customers);
  expect(session.getRelicConsultation(swordId)?.decision).toBeUndefined();
  session.cancelWishReservation(wishId);
  expect(session.chooseRelicRecipient('heir', 'sale', true, swordId)).toBe(true);
  expect(session.relicForCustomer(heir)?.swordId).toBe(swordId);
});

test('nobody is called for a relic that the smith has not looked at', () => {
  const session = openTestShop();
  const { swordId } = receiveRelic(session);
  const sword = session.craft.craftingSystem.getSword(swordId)!;
  sword.Appraised = false;
  expect(session.chooseRelicRecipient('heir', 'gift', true, swordId)).toBe(false);
  session.craft.appraiseSword(swordId);
  expect(session.chooseRelicRecipient('heir', 'gift', true, swordId)).toBe(true);
});
