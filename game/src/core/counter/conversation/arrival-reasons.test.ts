/*
 * Checks which reason wins when several could bring a customer to the shop. Small circumstances,
 * such as purchases, visits or fame, are applied to a fresh test shop, and the reason is then
 * asked for. Scripted dice decide the cases that depend on chance and show how many rolls were
 * made. Further tests pile one reason on top of another to fix their order, and follow adventurers
 * who come with goods or for a sword.
 */
import { describe, expect, test } from 'vitest';
import type { ArrivalKind } from '../../../content/conversation/scene.ts';
import type { TrophyVisit } from '../../lives/deeds/deed-records.ts';
import type { LineageRecord, RetirementOffer } from '../../lives/lineage/lineage-system.ts';
import { DELIVERY_CUSTOMER_BASE, INVITED_CUSTOMER_BASE } from '../../rules/people/person-ids.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import { meetCustomer, offerSword, openTestShop } from '../test-counter.ts';
import { allConversationScenes } from './scenes/scene-list.ts';

/**
 * One piece of the setting, applied to the session and to the customer under test. A row may
 * combine several, and they run in the order given.
 */
type Circumstance = (session: GameSession, customerId: number) => void;

const buys =
  (count: number, trust = 50): Circumstance =>
  (session, id) => {
    for (let i = 0; i < count; i++) session.customer.recordPurchase(id, i + 1, 100, '片手剣');
    // Set after the purchases, so that the trust is exactly the one the row names, whatever buying
    // does to it.
    session.getCustomerNature(id).trust = trust;
  };
const visits =
  (count: number): Circumstance =>
  (session, id) => {
    for (let i = 0; i < count; i++) session.customer.recordVisit(id);
  };
const fame =
  (amount: number): Circumstance =>
  ({ craft }) =>
    craft.setReputation(amount);
const infamy =
  (amount: number): Circumstance =>
  ({ craft }) =>
    craft.setInfamy(amount);
/**
 * Ignores the customer under test and brings in another one, who has bought a sword and trusts the
 * shop with 65. That person can then send others.
 */
const regular: Circumstance = (session) => buys(1, 65)(session, meetCustomer(session));
/**
 * A standing of 70 puts the shop on good terms with the order, which is what lets the errand be
 * rolled for without a war.
 */
const knight: Circumstance = (session, id) => {
  session.getCustomerNature(id).affiliation = '騎士団';
  session.craft.addFactionStanding('騎士団', 70);
};

// Rows come in pairs around a limit: trust 70 against 69 with one sword, a roll of 34 against 35
// for the errand, and 44 against 45 for the referral. High fame in other rows shows that a return
// visit or an errand is found before a rumor.
test.each<[ArrivalKind, string, Circumstance[], number[]]>([
  ['Destiny', 'bought one sword and trusts', [buys(1, 70)], []],
  ['Regular', 'bought one sword', [buys(1, 69)], []],
  ['Returning', 'came twice, bought nothing', [visits(2), fame(90)], []],
  ['Faction', 'has an errand', [knight, fame(90)], [34]],
  ['HeardRumor', 'has no errand today', [knight, fame(12)], [35]],
  ['Infamy', 'heard ill of the shop', [fame(30), infamy(40)], []],
  ['FirstWalkIn', 'heard nothing', [infamy(7)], []],
  ['Referred', 'was sent by a regular', [fame(25), regular], [44]],
  ['HeardRumor', 'was sent by nobody', [fame(25), regular], [45]],
  ['HeardRumor', 'knows no regular, and rolls nothing', [fame(25)], []],
])('%s: %s', (reason, _, circumstances, rolls) => {
  const dice = new ScriptedRng(...rolls);
  const session = openTestShop({ conversationRng: dice });
  const customer = meetCustomer(session);
  for (const apply of circumstances) apply(session, customer);
  expect(session.getArrivalReason(customer)).toBe(reason);
  // All scripted rolls must have been used. A row that reached its reason without asking the dice
  // would leave one over.
  expect(dice.left).toBe(0);
});

test('an heir says so first, but for an old sword or a trophy', () => {
  const session = openTestShop();
  // This customer is not the visitor at the counter, so the reason is worked out afresh at each
  // call. For a visitor the first answer would stay, and the later expectations would fail.
  const heir = meetCustomer(session);
  // The records are cast from the few fields that matter here; the rest of them is left out.
  session.lineage.set({ customerId: heir, taleUntold: true } as LineageRecord);
  expect(session.getArrivalReason(heir)).toBe('Successor');
  session.lineage.offerRetirement({ customerId: heir } as RetirementOffer);
  expect(session.getArrivalReason(heir)).toBe('Retirement');
  session.trophyVisit = { customerId: heir } as TrophyVisit;
  expect(session.getArrivalReason(heir)).toBe('Trophy');
});

test('a wrong done to a companion comes before all habits', () => {
  const session = openTestShop();
  const customer = meetCustomer(session);
  // Three purchases alone would give "Destiny", so the result shows that the wrong done to a
  // friend is asked about earlier.
  buys(3)(session, customer);
  const deed = { kind: 'broke', aboutCustomerId: 77, aboutCustomerName: 'ガレス', day: 1 } as const;
  session.reputation.hasten(session.reputation.record(deed).id, 1);
  // The link makes the customer a companion of the wronged person. Without it, the deed would not
  // count as a friend's.
  session.reputation.linkCompanions(customer, 77);
  expect(session.getArrivalReason(customer)).toBe('Reprisal');
});

describe('an adventurer who brings something, or fetches a sword', () => {
  const give = { materialId: 1, materialName: '鉄鉱石', quantity: 1, quality: 50, day: 1, note: '' };
  // Asks for the same adventurer under both numbers, first as a deliverer and then as an invited
  // guest.
  const arrivals = (session: GameSession, adventurerId: number) =>
    [DELIVERY_CUSTOMER_BASE, INVITED_CUSTOMER_BASE].map((base) =>
      session.getArrivalReason(base + adventurerId),
    );

  test('speaks first of that for which the number of the visit stands', () => {
    const session = openTestShop();
    const adventurer = session.craft.questSystem.getAvailableAdventurers()[0]!;
    const { AdventurerID: adventurerId, Name: adventurerName } = adventurer;
    session.registerAdventurerCustomer(DELIVERY_CUSTOMER_BASE + adventurerId, adventurer, 'Deliverer');
    // With nothing to bring or to fetch, neither number gives a reason by itself.
    expect(arrivals(session, adventurerId)).toEqual(['FirstWalkIn', 'FirstWalkIn']);

    session.materialCommissions.recordGift({ ...give, adventurerId, adventurerName });
    // A pending gift is a reason under the invited number too, as there is no sword to fetch yet.
    expect(arrivals(session, adventurerId)).toEqual(['Delivery', 'Delivery']);

    const wish = { adventurerId, adventurerName, desiredCategory: '片手剣', createdDay: 1 };
    // Now both reasons hold at once, and the two numbers differ: each puts its own purpose first.
    session.requests.setInvited(session.requests.addRequest(wish).RequestID, offerSword(session));
    expect(arrivals(session, adventurerId)).toEqual(['Delivery', 'Invited']);
  });

  test.each([true, false])('speaks of an order only with ordered goods (a gift: %s)', (isGift) => {
    // Only the delivery openings are loaded, so no other scene can be picked and hide a wrong
    // choice.
    const session = openTestShop({
      scenes: allConversationScenes().filter(({ id }) => id.startsWith('arrive_delivery')),
    });
    const { AdventurerID: adventurerId, Name: adventurerName } =
      session.craft.questSystem.getAvailableAdventurers()[0]!;
    // The flag is overwritten on the record that comes back, which makes the same delivery pass
    // for a gift or for ordered goods.
    session.materialCommissions.recordGift({ ...give, adventurerId, adventurerName }).Gift = isGift;
    const view = session.beginConversation(session.serveCommissionDeliverer(adventurerId));
    // The phrase for ordered goods must be present for an order and absent for a gift.
    expect(view?.pages.some(({ text }) => text.includes('頼まれた品'))).toBe(!isGift);
  });
});
