import { expect, it } from 'vitest';
import type { ConversationScene } from '../../../content/conversation/scene.ts';
import { byShelf, choice, tell, turn } from '../../../content/conversation/scenes/rows.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';

const PRICE = 3000;

const SCENES: ConversationScene[] = [
  { id: 'too dear', titleKey: '', when: { canAfford: false }, priority: 2, weight: 1, turns: [] },
  {
    id: 'choosing',
    titleKey: '',
    when: {},
    weight: 1,
    turns: [
      turn('open', byShelf(tell('swords'), tell('dust')), [
        choice('show', 'honest', '', '', {}, { require: { wares: true } }),
        choice('sell', 'honest', '', '', { tradeAction: 'sale' }),
        choice('chat', 'honest', '', '', {}),
      ]),
    ],
  },
];

it.each([
  { shelf: 'no sword', purse: PRICE, scene: 'choosing', page: 'dust', answers: ['chat'] },
  {
    shelf: 'a sword that is held for somebody else',
    purse: PRICE,
    scene: 'choosing',
    page: 'dust',
    answers: ['chat'],
  },
  { shelf: 'a sword', purse: PRICE, scene: 'choosing', page: 'swords', answers: ['show', 'sell', 'chat'] },
  { shelf: 'a sword', purse: PRICE - 1, scene: 'too dear' },
])('nobody speaks of swords that they could not get: $shelf, a purse of $purse', (row) => {
  const session = openTestShop({ scenes: SCENES, customerRng: new ScriptedRng(0, 0, 0, 0) });
  if (row.shelf !== 'no sword') {
    const swordId = offerSword(session, { Quality: 100 }, PRICE);
    const wish = session.recordCustomerWish(meetCustomer(session))!;
    if (row.shelf !== 'a sword') expect(session.callBackWishCustomer(wish.wishId, swordId)).toBe(true);
  }
  const view = session.beginConversation(receiveCustomer(session, { purse: row.purse }));
  expect(view?.sceneId).toBe(row.scene);
  expect(view?.pages[0]?.text).toBe(row.page);
  const open = view?.choices.filter(({ enabled }) => enabled).map(({ id }) => id);
  expect(open).toEqual(row.answers ?? []);
});
