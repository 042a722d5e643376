import { describe, expect, it, test } from 'vitest';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { MaterialOffer } from '../conversation/conversation-system.ts';
import { TEST_SCENES } from '../conversation/scenes/test-scenes.ts';
import { openTestShop, receiveCustomer } from '../test-counter.ts';
import type { OfferAnswer } from './material-offers.ts';

const MATERIAL_SCENES = TEST_SCENES.filter(({ id }) => id === 'material');

/** A visitor who does not know the worth of what now lies on the table. */
function layOut(changes: Partial<MaterialOffer> = {}): { session: GameSession; visitor: number } {
  const session = openTestShop({ scenes: MATERIAL_SCENES, initialGold: 5000 });
  const visitor = receiveCustomer(session);
  session.beginConversation(visitor);
  Object.assign(session.conversation.getSceneMaterial()!, {
    materialId: 1,
    materialName: '鉄鉱石',
    quantity: 2,
    quality: 60,
    askPrice: 200,
    trueValue: 1000,
    theyKnowValue: false,
    isNewMaterial: false,
    ...changes,
  });
  session.chooseConversation('look');
  return { session, visitor };
}

test.each<[OfferAnswer, number, number, string, string]>([
  ['accept', 200, 53, 'traded', '鉄鉱石×2 を 200G で引き取った'],
  ['haggle', 150, 48, 'haggled', '150G まで値切って引き取った'],
  ['lowball', 70, 50, 'deceived', '鉄鉱石を 70G で引き取った。真価は 1,000G'],
  ['swindle', 0, 52, 'deceived', '客0は「役に立つなら」と鉄鉱石を置いていった。真価は 1,000G'],
  ['teach', 1000, 58, 'taught', '真価を伝えたうえで 1,000G を払った。客0は深く頭を下げた'],
])('to %s costs %i G', (answer, paid, trust, kind, message) => {
  const { session, visitor } = layOut();
  const stock = session.craft.materialManager.getMaterialQuantity(1);
  expect(session.resolveMaterialOffer(answer)).toMatchObject({ ok: true, received: true, paid, message });
  expect(session.getGold()).toBe(5000 - paid);
  expect(session.getCustomerNature(visitor).trust).toBe(trust);
  expect(session.craft.materialManager.getMaterialQuantity(1)).toBe(stock + 2);
  expect(session.conversation.lastEventOf(visitor, kind as 'traded')).toMatchObject({ amount: paid });
  expect(session.conversation.getPendingDeceitCount()).toBe(kind === 'deceived' ? 1 : 0);
  expect(session.resolveMaterialOffer(answer).message).toBe('取引の話は出ていない');
});

describe('an offer stays on the table', () => {
  it.each<[OfferAnswer, Partial<MaterialOffer>, string]>([
    ['lowball', { theyKnowValue: true }, '客0は値打ちを分かっている。誤魔化しは通じない'],
    ['swindle', { theyKnowValue: true }, '客0は値打ちを分かっている。ただで貰えるはずがない'],
    ['teach', { trueValue: 6000 }, '資金が足りない（6,000G 必要）'],
  ])('when the smith cannot %s', (answer, changes, message) => {
    const { session } = layOut(changes);
    expect(session.resolveMaterialOffer(answer)).toEqual({ ok: false, paid: 0, received: false, message });
    expect(session.getConversationView()?.offer).toBeDefined();
    expect(session.getGold()).toBe(5000);
  });
});

test('what is offered follows the dice in a fixed order', () => {
  const dice = new ScriptedRng(99, 0, 1, 44);
  const session = openTestShop({ conversationRng: dice });
  const visitor = receiveCustomer(session, { ethics: 50 });
  expect(session.buildMaterialOffer(visitor)).toMatchObject({
    quantity: 2,
    quality: 84,
    theyKnowValue: true,
    isNewMaterial: false,
  });
  expect(dice.left).toBe(0);

  const veteran = receiveCustomer(session);
  session.customer.recordPurchase(veteran, 1, 30000, '片手剣');
  const finds = Array.from({ length: 40 }, (_, i) => {
    const rolls = new ScriptedRng(i, 0, 0, 0, 0);
    Object.assign(session, { conversationRng: rolls });
    return session.buildMaterialOffer(veteran);
  });
  expect(finds.every((find) => find?.isNewMaterial)).toBe(true);
});

test('a deceit comes out from the fourth turn on, and costs the more the less was paid', () => {
  const { session, visitor } = layOut();
  const [HIDDEN, REVEALED] = [8, 7];
  session.resolveMaterialOffer('swindle');
  const dice = new ScriptedRng(HIDDEN, REVEALED);
  Object.assign(session, { rng: dice });
  session.craft.currentDay += 3;
  expect(session.tickDeceitReveals()).toEqual([]);
  expect(dice.left).toBe(2);
  session.craft.currentDay += 1;
  expect(session.tickDeceitReveals()).toEqual([]);
  const infamy = session.craft.getInfamy();
  expect(session.canOfferMaterialFrom(visitor)).toBe(true);
  expect(session.tickDeceitReveals()).toMatchObject([
    { message: '客0の耳に入った — 「鉄鉱石」の本当の値打ちを知られた（信頼 -35・悪名 +3）' },
  ]);
  expect(session.getCustomerNature(visitor).trust).toBe(17);
  expect(session.canOfferMaterialFrom(visitor)).toBe(false);
  expect(session.craft.getInfamy()).toBe(infamy + 3);
  expect(session.conversation.getPendingDeceitCount()).toBe(0);
});

test('the dead never hear of a deceit', () => {
  const { session, visitor } = layOut();
  session.resolveMaterialOffer('swindle');
  session.deceasedCustomers.add(visitor);
  const infamy = session.craft.getInfamy();
  Object.assign(session, { rng: new ScriptedRng() });
  session.craft.currentDay += 4;
  expect(session.tickDeceitReveals()).toEqual([]);
  expect(session.craft.getInfamy()).toBe(infamy);
  expect(session.conversation.getPendingDeceitCount()).toBe(0);
});

test('a buyer tells of honesty at once, of a deceit when it comes out, and of a fair deal never', () => {
  const toldOf = (answer: OfferAnswer) => {
    const { session, visitor } = layOut();
    session.customer.recordPurchase(visitor, 1, 1000, '片手剣');
    session.resolveMaterialOffer(answer);
    const atOnce = session.reputation.getDeeds().map(({ kind }) => kind);
    session.craft.currentDay += 4;
    Object.assign(session, { rng: new ScriptedRng(0) });
    session.tickDeceitReveals();
    return [atOnce, session.reputation.getDeeds().map(({ kind }) => kind)];
  };
  expect(toldOf('teach')).toEqual([['taught'], ['taught']]);
  expect(toldOf('lowball')).toEqual([[], ['deceived']]);
  expect(toldOf('accept')).toEqual([[], []]);
});
