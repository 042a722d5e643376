/*
 * Plays whole talks through a real `GameSession` and checks the view, the notes and what changes
 * in the shop. Most tests use `ask`, which opens a shop whose only scene is made by `question` and
 * brings one visitor to the counter. From there the order is begin, choose, end; whatever the
 * opening depends on has to be set before `beginConversation`. Tests about the kind of visit use
 * `TEST_SCENES` instead.
 */
import { describe, expect, it, test } from 'vitest';
import type { ChoiceEffects, ConversationScene, SceneChoice } from '../../../content/conversation/scene.ts';
import type { TrophyVisit } from '../../lives/deeds/deed-records.ts';
import type { RetirementOffer } from '../../lives/lineage/lineage-system.ts';
import { YURI_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import { SeededRng } from '../../rules/random.ts';
import { GameSession } from '../../session/game-session.ts';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../test-counter.ts';
import { TEST_SCENES } from './scenes/test-scenes.ts';
import type { ConversationView } from './talk-view.ts';

/** One question, put again and again, with these answers. */
function question(...choices: Partial<SceneChoice>[]): ConversationScene {
  // Shared by both turns, so an answer can be chosen twice under the same id. Ids and labels
  // default to the index, '0', '1' and so on, and `choice` may replace them.
  const turn = {
    pages: [],
    choices: choices.map((choice, index) => ({
      id: `${index}`,
      labelKey: `${index}`,
      attitude: 'honest' as const,
      ...choice,
    })),
  };
  return {
    id: 'question',
    titleKey: '問い',
    when: {},
    weight: 1,
    turns: [
      { id: 'first', ...turn },
      { id: 'second', ...turn },
    ],
  };
}

/**
 * Leaves the talk unopened, so that a test can still prepare the session.
 */
function ask(...choices: Partial<SceneChoice>[]): { session: GameSession; visitor: number } {
  const session = openTestShop({ scenes: [question(...choices)] });
  return { session, visitor: receiveCustomer(session) };
}

/**
 * Maps each answer shown to its lock reason. An answer left out of the view has no key, which
 * `toEqual` notices.
 */
function choicesOf(view: ConversationView | null): Record<string, string> {
  return Object.fromEntries((view?.choices ?? []).map(({ id, lockReason }) => [id, lockReason]));
}

describe('a talk at the counter', () => {
  it('is held once a visit', () => {
    const { session, visitor } = ask({ id: 'bye', effects: { end: true } });
    expect(session.beginConversation(visitor)?.sceneId).toBe('question');
    // Asking again must return the talk already open without a new draw, so the state of the
    // generator has to stay the same.
    const dice = (session.conversationRng as SeededRng).getState();
    expect(session.beginConversation(visitor)?.sceneId).toBe('question');
    expect((session.conversationRng as SeededRng).getState()).toBe(dice);
    expect(session.chooseConversation('bye').view?.done).toBe(true);
    // Read before the end, because the experience is expected to grow by the time
    // `endConversation` is done.
    const eye = session.craft.getAppraisalEyeXp();
    session.endConversation();
    expect(session.craft.getAppraisalEyeXp()).toBeGreaterThan(eye);
    expect(session.beginConversation(visitor)).toBeNull();
    // Only a new arrival makes another talk possible; before it, `beginConversation` gives null.
    session.registerCustomerArrival(visitor);
    expect(session.beginConversation(visitor)?.sceneId).toBe('question');
  });

  it('begins with a memory, which stays in view', () => {
    const { session, visitor } = ask({ id: 'yes' });
    // Has to be remembered before the talk begins, since the recall line is worked out at the
    // opening and then kept. It reaches the view with its placeholder unfilled.
    session.conversation.remember(visitor, { kind: 'declined', day: session.getDay(), subject: '鉄鉱石' });
    expect(session.beginConversation(visitor)?.recall).toContain('{subject}');
    expect(session.chooseConversation('yes').view).toMatchObject({
      recall: expect.stringContaining('{subject}'),
      done: false,
    });
  });

  it('names a friend as friends do, without the title', () => {
    const { session, visitor } = ask({});
    session.aftermath.noteReferral(visitor, session.customer.generateUniqueCustomer(YURI_CUSTOMER_ID));
    // The full name keeps the title 依頼人; the placeholder for talk drops it.
    expect(session.getReferrerName(visitor)).toBe('依頼人ユーリ');
    expect(session.conversationVars(visitor).referrer).toBe('ユーリ');
  });

  it('leaves the game as it is, however often it is looked at', () => {
    const session = openTestShop({ scenes: TEST_SCENES });
    session.craft.setReputation(60);
    session.craft.addFactionStanding('騎士団', 70);
    const visitor = receiveCustomer(session, { affiliation: '騎士団' });
    const first = session.beginConversation(visitor);
    // Taken after the talk has begun, so that only the twenty looks at the view are measured.
    const before = JSON.stringify(session.save());
    for (let frame = 0; frame < 20; frame++) expect(session.getConversationView()).toEqual(first);
    expect(JSON.stringify(session.save())).toBe(before);
  });

  it('keeps to the reason of the visit, whatever changes meanwhile, and over a loaded game', () => {
    const session = openTestShop({ scenes: TEST_SCENES });
    const visitor = receiveCustomer(session);
    expect(session.beginConversation(visitor)?.arrival).toBe('FirstWalkIn');
    // Infamy and a purchase no longer fit a first visit, yet the label must stay as it was when
    // the talk began.
    session.craft.addInfamy(50);
    session.customer.recordPurchase(visitor, 1, 100, '片手剣');
    expect(session.getConversationView()?.arrivalLabel).toBe('初めての客');

    const loaded = new GameSession({ rng: new SeededRng(4), scenes: TEST_SCENES });
    // The round trip through JSON keeps only what a save file can hold, and the view must still
    // come out equal.
    loaded.load(JSON.parse(JSON.stringify(session.save())));
    expect(loaded.getConversationView()).toEqual(session.getConversationView());
  });

  it('ends when the visitor leaves the counter', () => {
    const { session, visitor } = ask({});
    session.beginConversation(visitor);
    session.dismissCounterCustomer(visitor);
    // Both must go: the view and the opening kept beside it.
    expect([session.getConversationView(), session.conversationOpening]).toEqual([null, null]);
  });

  it('does not begin with the dead, and a visitor with nothing to say goes on to trade', () => {
    const session = openTestShop({ scenes: [] });
    const dead = meetCustomer(session);
    session.deceasedCustomers.add(dead);
    const visitor = receiveCustomer(session);
    expect([session.beginConversation(dead), session.beginConversation(visitor)]).toEqual([null, null]);
    // With no scenes at all, the living visitor also gets null, but the visit is marked as talked
    // through.
    expect(session.counterVisit?.talkFinished).toBe(true);
  });
});

// Each pair is given in one talk, one answer a turn. The sums are -4, 5 and 2: the first costs a
// point of trust, the second earns one, and the third is too small to move it and leaves no note.
test.each([
  [[-2, -2], -1, '客0の心証を損ねた（信頼 -1）'],
  [[3, 2], 1, '客0の心証が良くなった（信頼 +1）'],
  [[2, 0], 0, ''],
])('impressions of %j change trust by %i', (impressions, trustDelta, note) => {
  const { session, visitor } = ask(...impressions.map((impression) => ({ effects: { impression } })));
  session.beginConversation(visitor);
  session.chooseConversation('0');
  session.chooseConversation('1');
  expect(session.endConversation()).toEqual({ customerId: visitor, trustDelta, note, eyeLevelUp: 0 });
  // Trust starts at 50, so the rows end at 49, 51 and 50.
  expect(session.getCustomerNature(visitor).trust).toBe(50 + trustDelta);
});

test('bargaining adds up over one visit', () => {
  const { session, visitor } = ask({ attitude: 'business' });
  session.beginConversation(visitor);
  // The same answer is chosen in both turns, and its 8% is added each time.
  const notes = [session.chooseConversation('0').notes, session.chooseConversation('0').notes];
  expect(notes).toEqual([
    ['この来店の値付け交渉 +8%（合計 +8%）'],
    ['この来店の値付け交渉 +8%（合計 +16%）'],
  ]);
  // The bargaining belongs to one visit, so the next arrival clears it.
  session.registerCustomerArrival(visitor);
  expect(session.conversationBargaining.get(visitor)).toBeUndefined();
});

test('an answer names the first thing that it lacks', () => {
  // The first answer lacks eye and trust and must name the eye; the second lacks trust and gold
  // and must name the trust.
  const { session, visitor } = ask(
    { id: 'eye', require: { appraisalEye: 3, trust: 90 } },
    { id: 'trust', require: { trust: 90, gold: 90000 } },
    { id: 'gold', require: { gold: 90000 } },
    { id: 'refund', effects: { refundSword: true } },
    { id: 'loan', effects: { tradeAction: 'loan' } },
    { id: 'free' },
  );
  // There is no entry for `loan`: a deferred trade action is dropped from the view, not locked.
  expect(choicesOf(session.beginConversation(visitor))).toEqual({
    eye: '鑑定眼 Lv.3 が要る',
    trust: '信頼 90 が要る',
    gold: '90,000G が要る',
    refund: 'その剣は、もう相手の手元にない',
    free: '',
  });
  // Choosing a locked answer is refused, with the lock reason as the only note.
  expect(session.chooseConversation('gold')).toMatchObject({ reply: '', notes: ['90,000G が要る'] });
});

test('a trophy or the sword of an old owner asks for the gold before the answer', () => {
  const { session, visitor } = ask(
    { id: 'buy', effects: { trophy: 'buy' } },
    { id: 'take', effects: { trophy: 'commission' } },
    { id: 'leave', effects: { trophy: 'decline' } },
    { id: 'buy back', effects: { retirement: 'buyback' } },
  );
  // The trophy's price comes from its `trueValue`, and that of the old sword from `buybackPrice`.
  session.trophyVisit = { materialId: 8, quantity: 1, quality: 80, trueValue: 90000 } as TrophyVisit;
  session.lineage.offerRetirement({ customerId: visitor, buybackPrice: 80000 } as RetirementOffer);
  // Even without room for materials, the lock on `buy` has to speak of the gold.
  session.craft.materialManager.setCapacity(0);
  // Taking on the trophy as a commission or declining it costs nothing, so both stay open.
  const lacking = { buy: '90,000G が要る', take: '', leave: '', 'buy back': '80,000G が要る' };
  expect(choicesOf(session.beginConversation(visitor))).toEqual(lacking);
});

test('whatever is bought by an answer has its price beside it', () => {
  const { session, visitor } = ask(
    { id: 'trophy', effects: { trophy: 'buy' } },
    { id: 'promise', effects: { trophy: 'commission' } },
    { id: 'old sword', effects: { retirement: 'buyback' } },
    { id: 'amends', effects: { costGold: 300 } },
    { id: 'too dear', effects: { costGold: 90000 } },
  );
  session.trophyVisit = { materialId: 8, quantity: 1, quality: 80, trueValue: 700 } as TrophyVisit;
  session.lineage.offerRetirement({ customerId: visitor, buybackPrice: 500 } as RetirementOffer);
  const gold = (delta: number) => [{ kind: 'gold', delta }];
  // An answer that is too dear still shows its price and its gold effect; only `enabled` and
  // `lockReason` differ. The commission costs 0 and lists no gold at all.
  expect(session.beginConversation(visitor)?.choices).toMatchObject([
    { cost: 700, effects: gold(-700), enabled: true },
    { cost: 0, effects: [], enabled: true },
    { cost: 500, effects: gold(-500), enabled: true },
    { cost: 300, effects: gold(-300), enabled: true },
    { cost: 90000, effects: gold(-90000), enabled: false, lockReason: '90,000G が要る' },
  ]);
});

describe('what an answer will do', () => {
  // Trust starts at 50, and of the 60 given here only 50 shows at level 5. The fame appears in no
  // row. The bargaining comes from the 'business' attitude, not from these effects.
  const effects: ChoiceEffects = { impression: 2, fame: -3, trust: 60, costGold: 500 };
  // Gold is exact at each level listed. The rest goes from hidden at 1 to the bare kind at 2,
  // direction and size at 4, and numbers at 5.
  it.each([
    [1, [{ kind: 'gold', delta: -500 }]],
    [2, [{ kind: 'impression' }, { kind: 'trust' }, { kind: 'gold', delta: -500 }, { kind: 'bargaining' }]],
    [
      4,
      [
        { kind: 'impression', direction: 'up', magnitude: 'small' },
        { kind: 'trust', direction: 'up', magnitude: 'large' },
        { kind: 'gold', delta: -500 },
        { kind: 'bargaining', direction: 'up', magnitude: 'large' },
      ],
    ],
    [
      5,
      [
        { kind: 'impression', delta: 2 },
        { kind: 'trust', delta: 50 },
        { kind: 'gold', delta: -500 },
        { kind: 'bargaining', delta: 8 },
      ],
    ],
  ])('shows at eye level %i only so much', (level, shown) => {
    const { session, visitor } = ask({ effects, attitude: 'business' });
    session.craft.appraisalEyeLevel = level;
    expect(session.beginConversation(visitor)?.choices[0]?.effects).toEqual(shown);
    // Concealment touches the view alone: at level 1 one effect is shown, but four are resolved.
    expect(session.chooseConversation('0').resolvedEffects).toHaveLength(4);
  });
});

test('a trade that is agreed on in talk waits for the counter, with all that it promised', () => {
  const { session, visitor } = ask({ id: 'sell', effects: { tradeAction: 'cost', trust: 9, end: true } });
  session.beginConversation(visitor);
  // With an empty shelf the answer is refused in spite of its `end`, so the same id can be chosen
  // again once a sword is there.
  expect(session.chooseConversation('sell').notes).toEqual(['売れる剣がない']);
  offerSword(session);
  expect(session.chooseConversation('sell')).toMatchObject({
    reply: '剣と条件を確かめて引き渡す。まだ剣も代金も動いていない。',
    notes: [],
    resolvedEffects: [],
  });
  // The 9 trust promised with the answer is not paid out yet; only the agreed action is already in
  // the terms.
  expect(session.getCustomerNature(visitor).trust).toBe(50);
  expect(session.getTradeTerms(visitor, offerSword(session)).action).toBe('cost');
});

// For the family, the cause decides: an owner who retired is still alive and has a scene of his
// own.
test.each([
  ['heir', 'died', 'relic_claim_heir'],
  ['family', 'lost', 'relic_claim_family'],
  ['family', 'retired', 'relic_claim_family_living'],
] as const)('the %s of an owner who %s comes for the relic', (decision, returnCause, scene) => {
  const session = openTestShop({ scenes: TEST_SCENES });
  const visitor = meetCustomer(session);
  // The visitor is both heir and family, so `decision` alone settles in which role he comes. The
  // relic is set before the arrival is registered.
  session.shopStory.setRelic({
    swordId: offerSword(session),
    heirId: visitor,
    familyId: visitor,
    predecessorName: 'ガレス',
    returnCause,
    decision,
    resolved: false,
  });
  session.registerCustomerArrival(visitor);
  expect(session.beginConversation(visitor)?.sceneId).toBe(scene);
});
