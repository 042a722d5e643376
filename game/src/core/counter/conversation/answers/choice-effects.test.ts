/*
 * Checks what a chosen answer does to the shop and the visitor. The tests open a test shop,
 * receive a visitor, apply `ChoiceEffects` through the session, and then compare both the notes
 * told to the player and the state left behind. The table covers effects that need little
 * preparation; the later tests first set up a sale, a wish, a deed or a commission.
 */
import { expect, test } from 'vitest';
import type { ChoiceEffects } from '../../../../content/conversation/scene.ts';
import { ScriptedRng } from '../../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../../session/game-session.ts';
import { offerSword, openTestShop, receiveCustomer } from '../../test-counter.ts';

type Look = (session: GameSession, visitor: number) => unknown;

const trust: Look = (session, visitor) => session.getCustomerNature(visitor).trust;
const disclosure: Look = (session, visitor) => session.conversation.getDisclosure(visitor);
const gold: Look = (session) => session.getGold();
const flags: Look = (session, visitor) => session.getCustomerMemory(visitor).flags;
/**
 * Keeps kind and subject, so that other fields of an event cannot break a comparison.
 */
const events: Look = (session, visitor) =>
  session.conversation.getEvents(visitor).map(({ kind, subject }) => [kind, subject]);
/**
 * Reads the same circle that the table's visitor is given as affiliation; the two must stay equal.
 */
const standing: Look = (session) => session.craft.getFactionStanding('教会');

// Each row gives the effects, the expected notes, what to look at and its expected value. With
// 1,200 gold in the shop, a cost of 5,000 takes just the 1,200 and leaves 0. The last three rows
// have nothing to act on, and gold or flags must stay as they were.
test.each<[string, ChoiceEffects, string[], Look, unknown]>([
  ['trust has a floor', { trust: -80 }, [], trust, 0],
  ['a face becomes a name', { disclosure: 2 }, ['客0のことが少し分かった（目的を知った）'], disclosure, 2],
  ['a circle hears of it', { factionStanding: 3 }, ['いまの所作は、教会の内輪へ伝わった'], standing, 3],
  ['acquaintance', { acquaint: true }, ['客0と顔なじみになった'], disclosure, 1],
  ['the last coins', { costGold: 5000 }, ['1,200G を払った'], gold, 0],
  ['a flag', { setFlag: 'yuri_promise' }, [], flags, ['yuri_promise']],
  [
    'no offer to put on the table',
    { offerMaterial: true },
    ['客0は結局、何も出さずに引っ込めた'],
    gold,
    1200,
  ],
  ['no deed to settle', { settleDeed: true }, [], flags, []],
  ['no sword to take back', { refundSword: true }, [], gold, 1200],
])('%s', (_, effects, notes, look, outcome) => {
  const session = openTestShop({ initialGold: 1200 });
  const visitor = receiveCustomer(session, { affiliation: '教会' });
  // Compares only the part of a note before ' — ', so the explanation behind the dash may be
  // reworded without touching the table.
  const told = session.applyConversationEffects(visitor, effects).map((note) => note.split(' — ')[0]);
  expect(told).toEqual(notes);
  expect(look(session, visitor)).toEqual(outcome);
});

test('the name of one new material a turn gets about', () => {
  const session = openTestShop();
  const visitor = receiveCustomer(session);
  const [note = ''] = session.applyConversationEffects(visitor, { hearOfMaterial: true });
  // The session picks the material, so the test reads the name back instead of fixing one.
  const heard = session.conversationHeard?.materialName;
  expect(note).toBe(`「${heard}」— 名前だけを知った。手に入れる当てはまだない`);
  expect(events(session, visitor)).toEqual([['advised', heard]]);
  // A second request in the same turn tells nothing new, and the name already heard must not be
  // wiped by it.
  expect(session.applyConversationEffects(visitor, { hearOfMaterial: true })).toEqual([]);
  expect(session.conversationHeard?.materialName).toBeTruthy();
});

test('a refund returns the price, and the sword to the shop', () => {
  const session = openTestShop();
  const visitor = receiveCustomer(session);
  const sword = offerSword(session, {}, 3000);
  session.sellSwordToCustomerEx(sword, visitor, { force: true });
  // Taken after the sale, so the refund alone accounts for the 3,000 that go missing.
  const before = session.getGold();
  expect(session.applyConversationEffects(visitor, { refundSword: true })).toEqual([
    '「古い剣」を引き取り、3,000G を返した',
  ]);
  expect(session.getGold()).toBe(before - 3000);
  expect(session.craft.craftingSystem.getSword(sword)?.Status).toBe('InStock');
  // With the sword back in stock there is nothing left to refund, so the same price cannot be paid
  // out twice.
  expect(session.getRefundOffer(visitor)).toBeNull();
});

test('a talk sets nothing free that is held for the visitor', () => {
  const session = openTestShop({ customerRng: new ScriptedRng(0) });
  const visitor = receiveCustomer(session);
  const sword = offerSword(session);
  // Calling the visitor back for the wish reserves this sword; the reservation is what the talk
  // below must leave alone.
  session.callBackWishCustomer(session.recordCustomerWish(visitor)!.wishId, sword);
  session.scheduledCustomers = [];
  // The new wish is turned down without a note, and the sword is still held for the same visitor.
  expect(session.applyConversationEffects(visitor, { createWish: true })).toEqual([]);
  expect(session.getReservedSwordForCustomer(visitor)).toBe(sword);
});

test('a wrong is made good for everybody whom it touched', () => {
  const session = openTestShop();
  const visitor = receiveCustomer(session);
  const { reputation } = session;
  const deed = { kind: 'deceived', aboutCustomerId: 77, aboutCustomerName: 'ガレス', subject: '鉄' } as const;
  const { id } = reputation.record({ ...deed, day: 1 });
  // Makes customer 77, whom the deed is about, a companion of the visitor, so that settling it has
  // two people to reach.
  reputation.linkCompanions(visitor, 77);
  reputation.hasten(id, 1);
  // Both effects aim at the same deed. Only the settling leaves a note: hastening adds none once
  // the matter is closed.
  const notes = session.applyConversationEffects(visitor, { settleDeed: true, hastenDeed: true });
  expect(notes).toEqual(['ガレスの件は、これで収まった — もう誰の口にも乗らない']);
  expect([visitor, 77].map((one) => session.conversation.memory(one).flags)).toEqual([
    ['atoned'],
    ['atoned'],
  ]);
  expect(session.heardDeed(visitor)).toBeNull();
});

test.each<[string, ChoiceEffects]>([
  ['a merchant', { becomeMerchant: 'Rare' }],
  ['a friend among the miners', { openSupplyLine: '金属' }],
])('%s brings as many new goods to the market as the note promises', (_, effects) => {
  const session = openTestShop();
  session.craft.setReputation(20);
  const visitor = receiveCustomer(session);
  const before = session.craft.pendingSupply.length;
  const [deal = ''] = session.applyConversationEffects(visitor, effects);
  // Reads the number of kinds out of the note itself. If the wording no longer matches, this is
  // NaN and the next check fails, instead of the test passing on nothing.
  const promised = Number(/荷は(\d+)種/.exec(deal)?.[1]);
  expect(promised).toBeGreaterThan(0);
  expect(session.craft.pendingSupply).toHaveLength(before + promised);
  expect(events(session, visitor)).toEqual([['supplied', undefined]]);
  // A repeated deal must not promise goods again; joining the notes lets the check hold whether
  // some other note is told or none.
  expect(session.applyConversationEffects(visitor, effects).join()).not.toContain('荷は');
});

test('whatever the shop pays, be it in a talk or for an errand, the visitor has in the purse', () => {
  const session = openTestShop({ initialGold: 100000 });
  const visitor = receiveCustomer(session, { trust: 60, lifespanDays: 20 });
  // Two swords are sold because two of the payments below, the buyback and the refund, each need
  // one to take back.
  session.sellSwordToCustomerEx(offerSword(session, {}, 700), visitor, { force: true });
  session.sellSwordToCustomerEx(offerSword(session, {}, 900), visitor, { force: true });
  // Moves the day well past the visitor's lifespan of 20 days, so that the retirement offer for
  // the buyback can arise.
  session.craft.currentDay += 40;
  session.tickRetirementOffers();
  session.trophyVisit = {
    ...{ day: 41, customerId: visitor, customerName: '客0', adventurerId: 0 },
    ...{ foeName: '竜', desiredCategory: '大剣' },
    ...{ materialId: 1, materialName: '鉄鉱石', rarity: 'Epic', quantity: 1, quality: 80, trueValue: 600 },
  };
  const errand = { adventurerId: 0, customerId: visitor, adventurerName: '客0', postedDay: 1 };
  const goods = {
    materialId: 1,
    materialName: '鉄鉱石',
    quantity: 1,
    rewardGold: 200,
    acceptanceChance: 100,
  };
  const { CommissionID: commissionId } = session.materialCommissions.post({ ...errand, ...goods });
  const delivery = session.materialCommissions.recordDelivery({ commissionId, quality: 60, day: 41 });
  // Wraps the call in a function, so that it runs inside the loop, after purse and gold have been
  // noted.
  const answer = (effects: ChoiceEffects) => () => session.applyConversationEffects(visitor, effects);
  for (const pay of [
    answer({ costGold: 300 }),
    answer({ trophy: 'buy' }),
    answer({ retirement: 'buyback' }),
    answer({ refundSword: true }),
    () => session.resolveCommissionDelivery(delivery!.DeliveryID, 200),
  ]) {
    // Emptied before each payment, so that what the purse holds afterwards is exactly what this
    // payment brought.
    session.getCustomerNature(visitor).purse = 0;
    const before = session.getGold();
    pay();
    // Without this check a payment that did nothing would pass, since an empty purse equals a
    // difference of 0.
    expect(session.getGold()).toBeLessThan(before);
    expect(session.getCustomerPurse(visitor)).toBe(before - session.getGold());
  }
});
