/*
 * Plays sword exchanges against a shop with fixed figures, so that chance, trust and infamy can be
 * worked out by hand. A scripted roll decides whether the owner agrees, and the tests sit on both
 * sides of the limit. The last table checks the formula for the chance alone.
 */
import { expect, it } from 'vitest';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { GameSession } from '../../session/game-session.ts';
import { stockTestSword } from '../../workshop/test-workshop.ts';
import { exchangeChance } from './sword-exchange.ts';

/** Customer 1 trusts the smith and carries sword 1, of quality 80. Sword 2, of quality 40, lies in stock. */
function openShop(rng: ScriptedRng): GameSession {
  const session = new GameSession({ rng });
  const { craftingSystem, observationSystem } = session.craft;
  // The order matters: the sword of quality 80 is stocked first and is the one referred to as 1
  // below.
  for (const Quality of [80, 40]) stockTestSword(session.craft, { Quality });
  session.customer.addNewCustomer('ガレス');
  const nature = { ambition: 50, ethics: 50, trust: 90, swordCompatibility: 80, lifespanDays: 200 };
  session.setCustomerNature(1, nature);
  craftingSystem.markAsSold(1);
  observationSystem.registerSale({
    ownerName: 'ガレス',
    customerId: 1,
    swordId: 1,
    salePrice: 100,
    swordQuality: 80,
    lifespanDays: 200,
    soldDay: 1,
  });
  session.craft.appraisalEyeLevel = 4;
  return session;
}

it('names the first thing that stands in the way', () => {
  const session = openShop(new ScriptedRng());
  // Eye 4 and trust 90 give 10 + 32 + 45 = 87, and the gap of 40 takes away 60, which leaves 27.
  expect(session.previewExchange(1, 2)).toMatchObject({ ok: true, chance: 27, oldSwordId: 1 });
  // The obstacles pile up from here on. Each new one is checked earlier than those already there,
  // so its message replaces the last.
  session.getCustomerNature(1).trust = 64;
  expect(session.previewExchange(1, 2).message).toBe('信頼度65以上が必要');
  session.craft.appraisalEyeLevel = 3;
  expect(session.previewExchange(1, 2).message).toBe('交換交渉には鑑定眼Lv.4が必要');
  expect(session.previewExchange(1, 1).message).toBe('在庫中の鑑定済み魔剣を選ぶ必要がある');
  expect(session.previewExchange(9, 2).message).toBe('現在剣を持つ相手ではない');
});

it('leaves everything as it was when the owner refuses', () => {
  // A draw equal to the chance is a refusal: 27 is not below 27.
  const session = openShop(new ScriptedRng(27));
  expect(session.negotiateExchange(1, 2)).toMatchObject({ ok: false, chance: 27 });
  expect([session.getCustomerNature(1).trust, session.craft.infamyScore]).toEqual([90, 0]);
  expect(session.craft.observationSystem.getOwnerRecord(1)?.SwordID).toBe(1);
});

it('brings the old sword back at the price of trust and a name', () => {
  const session = openShop(new ScriptedRng(26));
  expect(session.negotiateExchange(1, 2)).toMatchObject({ ok: true, oldSwordId: 1, replacementSwordId: 2 });
  // The gap of 40 costs 12 + 10 trust, from 90 to 68, and brings 4 infamy.
  expect([session.getCustomerNature(1).trust, session.craft.infamyScore]).toEqual([68, 4]);
  expect(session.craft.craftingSystem.getSwordsInStock().map(({ SwordID }) => SwordID)).toEqual([1]);
});

// The first row comes to 74.5 and is rounded up. The second falls to -15.5 and the third reaches
// 100, so the limits of 5 and 95 take over.
it.each([
  [4, 65, 0, 75],
  [4, 65, 60, 5],
  [5, 100, 0, 95],
])(
  'an exchange with eye %i, trust %i and a gap of %i succeeds in %i of a hundred cases',
  (eye, trust, gap, chance) => {
    expect(exchangeChance(eye, trust, gap)).toBe(chance);
  },
);
