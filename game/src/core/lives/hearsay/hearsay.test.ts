/*
 * Follows deeds of the shop as they spread by hearsay, and checks the gifts and companions that
 * come of a customer's feelings. Time passes through a helper that moves the day and ticks
 * reputation alone, so planted events stay in the queue where the tests can inspect them. Scripted
 * random values decide whether a story also brings a companion.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { meetCustomer, openTestShop } from '../../counter/test-counter.ts';
import type { CustomerId } from '../../rules/ids.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';

let session: GameSession;

beforeEach(() => {
  session = openTestShop();
});

/** Every fourth turn the story goes further. */
function listen(turns: number): string[] {
  const messages: string[] = [];
  for (let turn = 0; turn < turns; turn++) {
    // The day is set directly, without beginning a new one, so neither the day's queue nor waiting
    // events are worked through.
    session.craft.currentDay += 1;
    messages.push(...session.tickReputation().map(({ message }) => message));
  }
  return messages;
}

describe('what the shop did to a customer', () => {
  it('reaches companions, the faction and the town, and costs standing and fame', () => {
    // With 45 the story spreads but no companion is sent; the tests below use 44, which does send
    // one.
    session = openTestShop({ conversationRng: new ScriptedRng(45) });
    const customerId = meetCustomer(session, { affiliation: '騎士団' });
    session.recordDeed('deceived', customerId, '竜鱗');
    // Sixteen turns hold four steps of four, yet only three messages come: past the town there is
    // nowhere further to go.
    expect(listen(16)).toEqual([
      '客0から買い叩いた話が、その連れまで回った',
      '客0から買い叩いた話が、騎士団の内輪まで回った',
      '客0から買い叩いた話が、街まで回った',
    ]);
    expect([session.craft.getFactionStanding('騎士団'), session.craft.getInfamy()]).toEqual([-3, 2]);
    expect(session.aftermath.getPending()).toEqual([]);
  });

  it('may bring a companion, one at a time', () => {
    session = openTestShop({ conversationRng: new ScriptedRng(44) });
    const [first, second] = [meetCustomer(session), meetCustomer(session)];
    session.recordDeed('broke', first, '大剣');
    session.recordDeed('deceived', second, '竜鱗');
    // Four turns from day 1 lead to day 5, the first step of both stories. Only the first
    // customer's reprisal gets planted, due two turns later on day 7.
    listen(4);
    expect(session.aftermath.getPending()).toMatchObject([
      { kind: 'reprisal', customerId: first, dueDay: 7, subject: '大剣' },
    ]);
  });

  it('brings nobody for the sake of the dead', () => {
    session = openTestShop({ conversationRng: new ScriptedRng(44) });
    const customerId = meetCustomer(session);
    session.recordDeed('broke', customerId, '大剣');
    // The same 44 would bring a companion for a living customer, so the empty queue is due to the
    // death alone.
    session.deceasedCustomers.add(customerId);
    listen(4);
    expect(session.aftermath.getPending()).toEqual([]);
  });

  it.each([
    [39, 0, false],
    [40, 0, true],
    [0, 1, true],
  ])('with trust %i and %i purchases is talked about: %s', (trust, purchases, isTold) => {
    const customerId = meetCustomer(session, { trust });
    for (let bought = 0; bought < purchases; bought++) {
      session.customer.recordPurchase(customerId, 1, 100, '片手剣');
    }
    // Trust of 40 or a single purchase is enough for a deed to be recorded; with 39 and no
    // purchase the result is null.
    expect(session.recordDeed('taught', customerId) !== null).toBe(isTold);
  });
});

describe('a gift of thanks', () => {
  it('is the finer the more the shop is trusted, and no other news is lost with it', () => {
    const { craft } = session;
    const known = craft.materialManager.getAllMaterials().find(({ Rarity }) => Rarity === 'Legendary')!;
    // This discovery is left waiting on purpose: delivering the gift must not swallow it, nor add
    // its own to the same list.
    craft.discoverMaterial(known.MaterialID, 'trade');
    const gift = session.deliverGift(meetCustomer(session, { trust: 75 }))!;
    const material = craft.materialManager
      .getAllMaterials()
      .find(({ MaterialName }) => MaterialName === gift.materialName)!;
    expect(material.Rarity).toBe('Epic');
    expect(craft.isMaterialKnown(material.MaterialID)).toBe(true);
    // The store held none of it before, so the whole stock equals the gift.
    expect(craft.materialManager.getMaterialQuantity(material.MaterialID)).toBe(gift.quantity);
    expect(craft.drainMaterialDiscoveries()).toMatchObject([{ materialId: known.MaterialID }]);
  });

  it('does not arrive at a full store', () => {
    // A capacity of 0 leaves no room for even one piece, and the delivery answers with null.
    session.craft.materialManager.setCapacity(0);
    expect(session.deliverGift(meetCustomer(session))).toBeNull();
  });
});

describe('whoever comes for a wronged customer', () => {
  it('is a companion, else somebody of the faction, and always free and alive', () => {
    const traits = { affiliation: '傭兵団' };
    const wronged = meetCustomer(session, traits);
    const [dead, busy, companion, comrade] = Array.from({ length: 4 }, () => meetCustomer(session, traits));
    const find = (): CustomerId => session.findCompanionFor(wronged);
    // Four fellows of the faction exist already, but none has visited the shop yet, so nobody is
    // found.
    expect(find()).toBe(0);
    session.customer.recordVisit(comrade!);
    // One visit makes the comrade eligible, though no companionship links the two.
    expect(find()).toBe(comrade);
    for (const one of [companion!, busy!, dead!]) session.reputation.linkCompanions(wronged, one);
    session.scheduleGuest(busy!, 3);
    session.deceasedCustomers.add(dead!);
    // All three are linked, but one is already scheduled and one is dead; the free companion goes
    // before the comrade, who is still eligible.
    expect(find()).toBe(companion);
  });
});
