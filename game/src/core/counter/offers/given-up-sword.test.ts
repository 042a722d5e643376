import { expect, it } from 'vitest';
import { choice, turn } from '../../../content/conversation/scenes/rows.ts';
import { offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

const PLACES = ['here', 'elsewhere', 'gone'] as const;
const QUESTION = {
  id: 'question',
  titleKey: '',
  when: { hasGivenUpSword: true as const },
  weight: 1,
  turns: [
    turn(
      'open',
      [],
      PLACES.map((place) => choice(place, 'honest', '', '', {}, { whileSwordIs: place })),
    ),
  ],
};

it.each([
  { swordThat: 'stays in the shop', answer: 'here' },
  { swordThat: 'is sold to somebody else', answer: 'elsewhere' },
  { swordThat: 'is melted down', answer: 'gone' },
  { swordThat: 'is sold to its owner again', answer: undefined },
])('the smith knows what became of a sword $swordThat', ({ swordThat, answer }) => {
  const session = openTestShop({ scenes: [QUESTION] });
  const owner = receiveCustomer(session);
  const swordId = offerSword(session);
  const sell = (buyer: number) => session.sellSwordToCustomerEx(swordId, buyer, { force: true }).sold;
  expect(sell(owner)).toBe(true);
  expect(session.beginConversation(owner)).toBeNull();
  session.applyConversationEffects(owner, { acceptSword: true });
  if (answer === 'elsewhere') expect(sell(receiveCustomer(session))).toBe(true);
  if (answer === 'gone') session.craft.craftingSystem.markAsConsumed(swordId);
  session.registerCustomerArrival(owner);
  if (!answer) expect(sell(owner), swordThat).toBe(true);
  expect(session.beginConversation(owner)?.choices.map(({ id }) => id)).toEqual(answer && [answer]);
});
