import { expect, it } from 'vitest';
import type { ConversationScene } from '../../../content/conversation/scene.ts';
import { choice, turn } from '../../../content/conversation/scenes/rows.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

const ANSWERS = turn(
  'open',
  [],
  [
    choice('show', 'honest', '', '', {}, { require: { wares: true } }),
    choice('sell', 'honest', '', '', { tradeAction: 'sale' }),
    choice('chat', 'honest', '', '', {}),
  ],
);
const SCENES: ConversationScene[] = [
  {
    id: 'before the shelf',
    titleKey: '',
    when: { hasWares: true },
    priority: 1,
    weight: 1,
    turns: [ANSWERS],
  },
  { id: 'by the fire', titleKey: '', when: {}, weight: 1, turns: [ANSWERS] },
];

it.each([
  ['no sword', 'by the fire', ['chat']],
  ['a sword that is held for somebody else', 'by the fire', ['chat']],
  ['a sword', 'before the shelf', ['show', 'sell', 'chat']],
])('nobody speaks of swords that are not there: %s on the shelf', (shelf, scene, answers) => {
  const session = openTestShop({ scenes: SCENES, customerRng: new ScriptedRng(0, 0, 0, 0) });
  if (shelf !== 'no sword') {
    const swordId = offerSword(session);
    const wish = session.recordCustomerWish(meetCustomer(session))!;
    if (shelf !== 'a sword') expect(session.callBackWishCustomer(wish.wishId, swordId)).toBe(true);
  }
  const view = session.beginConversation(receiveCustomer(session));
  expect(view?.sceneId).toBe(scene);
  expect(view?.choices.filter(({ enabled }) => enabled).map(({ id }) => id)).toEqual(answers);
});
