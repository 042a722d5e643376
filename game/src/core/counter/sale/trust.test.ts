import { expect, it } from 'vitest';
import type { ChoiceEffects, TradeAction } from '../../../content/conversation/scene.ts';
import type { GameSession } from '../../session/game-session.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

type Agreement = (session: GameSession, customerId: number, swordId: number) => void;

const agreed =
  (action: TradeAction, effects: ChoiceEffects): Agreement =>
  (session, customerId) =>
    session.shopStory.propose({
      customerId,
      day: 1,
      sceneId: 'talk',
      title: '',
      choice: '',
      action,
      effects,
      reply: '',
    });

const inherited =
  (decision: 'heir' | 'family'): Agreement =>
  (session, customerId, swordId) =>
    session.shopStory.setRelic({
      swordId,
      heirId: decision === 'heir' ? customerId : meetCustomer(session),
      familyId: customerId,
      predecessorName: 'ガレス',
      decision,
      terms: 'sale',
      resolved: false,
    });

/** The smith said that such a sword would be forged. */
const wished: Agreement = (session, customerId) =>
  session.applyConversationEffects(customerId, { createWish: true });

it.each<[string, Agreement, number, number]>([
  ['a fair price', () => {}, 60, 6],
  ['a blade beyond the buyer', () => {}, 130, -4],
  ['the price of a promise', agreed('cost', { trust: 9, impression: -7 }), 60, 6 + 9 - 2],
  ['more trust than there can be', agreed('sale', { trust: 80 }), 60, 50],
  ['the blade of a forebear', inherited('heir'), 60, 6 + 5],
  ['a sword that was wished for', wished, 60, 6 + 8],
  ['a blade to seal away, however strong', inherited('family'), 130, 6],
])('%s changes trust as announced', (_, agree, Quality, change) => {
  const session = openTestShop();
  const customer = receiveCustomer(session);
  const sword = offerSword(session, { Quality });
  agree(session, customer, sword);
  expect(session.previewTradeTrustChange(sword, customer)).toBe(change);
  expect(session.sellSwordToCustomerEx(sword, customer, { force: true }).sold).toBe(true);
  expect(session.getCustomerNature(customer).trust).toBe(50 + change);
});

it('a sword for the faction answers no wish of the one who takes it there', () => {
  const session = openTestShop();
  const customer = receiveCustomer(session, { affiliation: '教会' });
  const sword = offerSword(session);
  wished(session, customer, sword);
  agreed('donate', { trust: 4 })(session, customer, sword);
  expect(session.previewTradeTrustChange(sword, customer)).toBe(4);
  expect(session.donateSwordToFaction(customer, sword).ok).toBe(true);
  expect(session.getCustomerNature(customer).trust).toBe(54);
});

it.each([
  ['nothing, if the price is fair and they can bear the blade', 60, 1000, null],
  ['a price beyond what they would pay', 130, 100000, 'price'],
  ['a blade beyond them, however fair the price', 130, 1000, 'strength'],
])('a buyer holds against the shop: %s', (_, Quality, price, objection) => {
  const session = openTestShop();
  const sword = offerSword(session, { Quality }, price);
  expect(session.getSaleObjection(sword, receiveCustomer(session))).toBe(objection);
});
