/*
 * Checks the pricing rules as plain functions, then the whole buyback through a game session. The
 * first two tables pin value, asking price and acceptance chance. The session tests start from
 * discuss, which leaves one customer with two sold swords and an open talk. They then propose a
 * price and look at the gold, the sword's status and the state of the talk.
 */
import { describe, expect, it, test } from 'vitest';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import { allConversationScenes } from '../conversation/scenes/scene-list.ts';
import { TEST_SCENES } from '../conversation/scenes/test-scenes.ts';
import { offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';
import { acceptanceChance, askingPrice, estimatedValue } from './buyback-rules.ts';

// The asking price is the value plus a markup that shrinks with trust: 7400 becomes 8510 at trust
// 0, 8140 at 50 and 7770 at 100. Trust leaves the value itself alone.
test.each([
  [10000, 0, 0, 50, 7400, 8140],
  [10000, 500, 100, 50, 4040, 4444],
  [10000, 0, 0, 100, 7400, 7770],
  [10000, 0, 0, 0, 7400, 8510],
  [1, 0, 0, 50, 1, 1],
])(
  'sold for %i, held %i turns, eroded %i, trust %i',
  (soldPrice, heldDays, erosion, trust, value, asking) => {
    const sword = { soldPrice, heldDays, erosion, trust };
    expect([estimatedValue(sword), askingPrice(sword)]).toEqual([value, asking]);
  },
);

// One gold below the asking price already drops the chance from 100 to 95. A quarter of it, 2035
// of 8140, has no chance at trust 50 but 5 percent at trust 100.
test.each([
  [8140, 50, 100],
  [8139, 50, 95],
  [2035, 50, 0],
  [2035, 100, 5],
  [0, 100, 0],
])('an offer of %i at trust %i is accepted with %i percent', (offered, trust, chance) => {
  expect(acceptanceChance(offered, 8140, trust)).toBe(chance);
});

/** An owner of two swords, whom the older one has eaten into, and who comes about it. */
function discuss(...rolls: number[]): { session: GameSession; owner: number; eaten: number } {
  const session = openTestShop({ scenes: TEST_SCENES.filter(({ id }) => id === 'omen_voice') });
  const owner = receiveCustomer(session);
  const [eaten, fresh] = [offerSword(session, {}, 4000), offerSword(session, {}, 9000)] as const;
  // The eaten sword is sold a day before the fresh one, so picking by latest sale and picking by
  // erosion give different swords.
  for (const sword of [eaten, fresh]) {
    session.sellSwordToCustomerEx(sword, owner, { force: true });
    session.craft.currentDay += 1;
  }
  for (const record of session.craft.getAllOwners()) {
    Object.assign(record, { Stored: false, CurrentErosion: record.SwordID === eaten ? 60 : 5 });
  }
  session.getCustomerMemory(owner).talks = 2;
  session.getCustomerNature(owner).trust = 50;
  session.registerCustomerArrival(owner);
  session.beginConversation(owner);
  // The scripted rolls go in after the talk has begun, so draws made during the setup cannot use
  // them up.
  Object.assign(session, { conversationRng: new ScriptedRng(...rolls) });
  return { session, owner, eaten };
}

describe('buying a sword back', () => {
  it('is bargained over wherever it is offered, in all wordings', () => {
    const session = openTestShop({ scenes: allConversationScenes() });
    // A scene that offers buy_back but is not recognised would have its proposals turned down as
    // not under discussion. Collecting the ids makes a failure name the scenes.
    const unpriced = session.conversation
      .getScenes()
      .filter(({ turns }) => turns.some(({ choices }) => choices.some(({ id }) => id === 'buy_back')))
      .filter(({ id }) => !session.isSwordBuybackScene(id));
    expect(unpriced.map(({ id }) => id)).toEqual([]);
  });

  it('takes the one that erodes its owner, for the price that was named', () => {
    // No roll is scripted, because an offer at the asking price has a chance of 100 and skips the
    // draw.
    const { session, owner, eaten } = discuss();
    const gold = session.getGold();
    expect(session.chooseConversation('buy_back').notes).toEqual(['買い戻し額を提示してください']);
    const { askingPrice: asked = 0, swordId } = session.getSwordBuybackQuote(owner) ?? {};
    expect(swordId).toBe(eaten);
    expect(session.proposeSwordBuyback(owner, asked)).toMatchObject({
      accepted: true,
      paid: asked,
      reply: '「頼む」',
      view: { done: true, impression: 6 },
    });
    expect(session.getGold()).toBe(gold - asked);
    expect(session.craft.craftingSystem.getSword(eaten)?.Status).toBe('InStock');
  });

  it('spends the one chance on a price that is refused', () => {
    // 99 is the highest result of a draw below 100, so it refuses at whatever chance is short of
    // certain.
    const { session, owner, eaten } = discuss(99);
    expect(session.proposeSwordBuyback(owner, 1500)).toMatchObject({
      ok: true,
      accepted: false,
      paid: 0,
      reply: '「……その額では、まだ渡せません」',
      notes: ['1,500G の提示は断られた。剣は持ち主の手元に残った'],
      view: { done: true, impression: -3 },
    });
    expect(session.craft.craftingSystem.getSword(eaten)?.Status).toBe('Sold');
    // The refusal has closed the talk, so a second proposal finds nothing under discussion.
    expect(session.proposeSwordBuyback(owner, 1500).notes).toEqual(['いまは買い戻しの相談をしていない']);
  });

  // Half a gold fails the whole number check. The second price passes it and fails on the shop's
  // gold. Both return before a choice is made in the talk.
  it.each([
    [0.5, '1G 以上の整数で提示してください'],
    [10 ** 9, '提示額を払う資金が足りない'],
  ])('refuses %d G and lets the talk stand', (price, note) => {
    const { session, owner } = discuss();
    expect(session.proposeSwordBuyback(owner, price)).toMatchObject({ ok: false, notes: [note] });
    expect(session.getConversationView()?.done).toBe(false);
  });

  it('is not brought up for a gift, which nobody would pay for', () => {
    const { session, owner, eaten } = discuss();
    const gift = session.craft.getAllOwners().find(({ SwordID }) => SwordID === eaten)!;
    expect(session.getBuybackOffer(owner)?.swordId).toBe(eaten);
    // A sale price of 0 marks a gift, which drops the record from the candidates although its
    // erosion is still the highest.
    gift.SalePrice = 0;
    expect(session.getBuybackOffer(owner)?.swordId).not.toBe(eaten);
  });

  it('is locked once the sword is gone', () => {
    const { session, owner } = discuss();
    for (const { SwordID } of session.craft.getActiveOwners()) session.craft.reclaimSwordFromOwner(SwordID);
    const note = 'その剣は、もう相手の手元にない';
    expect(session.getConversationView()?.choices[0]).toMatchObject({ enabled: false, lockReason: note });
    // The note comes from the lock on the choice, which is checked before a quote is made.
    expect(session.proposeSwordBuyback(owner, 100).notes).toEqual([note]);
  });
});
