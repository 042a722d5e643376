/*
 * Tests the conversation engine with scenes made up on the spot, and in places with the real ones.
 * The first group checks which scene a visitor gets, by condition, novelty, priority, weight and
 * wording. The second walks through a talk answer by answer and checks its state, its traces and
 * its saving. The last deals with what is remembered of a person and what passes to an heir. A
 * fixed visitor and dice that always land high make the results repeatable, and the recorded draws
 * show what the dice were asked.
 */
import { describe, expect, it } from 'vitest';
import type { ConversationScene, SceneChoice, SceneCondition } from '../../../content/conversation/scene.ts';
import type { Rng } from '../../rules/random.ts';
import { ConversationSystem } from './conversation-system.ts';
import { allConversationScenes } from './scenes/scene-list.ts';
import type { SceneContext } from './scenes/scene-matching.ts';
import { suitsManner } from './scenes/scene-voices.ts';

/**
 * The plain visitor from whom the cases start. Each case overrides only the fields it is about, so
 * a changed value here can turn the result of many rows.
 */
const STRANGER: SceneContext = {
  customerId: 7,
  hasOwnLines: false,
  hasReservation: false,
  hasActiveCommission: false,
  hasRefundableSword: false,
  visits: 1,
  arrival: 'FirstWalkIn',
  trust: 50,
  day: 10,
  canOfferMaterial: true,
  ambition: 50,
  ethics: 50,
  compatibility: 50,
  lifespanDays: 100,
  hasYourSword: false,
  fame: 20,
  infamy: 0,
  atWar: false,
  season: 0,
  hasReferrer: false,
  hasTrophy: false,
  trophyFromDeed: false,
  isHeir: false,
  retiring: false,
};

function scene(
  id: string,
  when: SceneCondition = {},
  rest: Partial<ConversationScene> = {},
): ConversationScene {
  // The rest comes last and may replace the defaults, for instance the weight of 1.
  return { id, titleKey: id, when, weight: 1, turns: [], ...rest };
}

/** Always rolls the highest number, and counts. */
function highDice(): Rng & { draws: number[] } {
  const draws: number[] = [];
  const nextInt = (n: number): number => {
    // The upper bound is recorded, not the result. That lets a test read off the total weight
    // among which a scene was chosen.
    draws.push(n);
    return n - 1;
  };
  return { draws, nextInt, nextIntBetween: (_, hi) => hi - 1, nextDouble: () => 0.99, nextKey: () => 0 };
}

/**
 * Gives back the list that the dice write to, so draws made later show up in it.
 */
function engine(...scenes: ConversationScene[]): { talk: ConversationSystem; draws: number[] } {
  const dice = highDice();
  const talk = new ConversationSystem(dice);
  talk.setScenes(scenes);
  return { talk, draws: dice.draws };
}

describe('picking a scene', () => {
  // Each row gives the scene's condition, what differs from the plain visitor, and whether the
  // only scene fits. Several rows set two claims against each other, such as a reservation and an
  // errand, to show which one shuts the other out.
  it.each<[string, SceneCondition, Partial<SceneContext>, boolean]>([
    ['nothing asked', {}, {}, true],
    ['small talk with a reservation', {}, { hasReservation: true }, false],
    [
      'a reservation before an errand',
      { hasReservation: true },
      { hasReservation: true, hasActiveCommission: true },
      true,
    ],
    [
      'an errand behind a reservation',
      { hasActiveCommission: true },
      { hasReservation: true, hasActiveCommission: true },
      false,
    ],
    ['small talk with an errand', {}, { hasActiveCommission: true }, false],
    ['a reservation that is not there', { hasReservation: true }, {}, false],
    ['a scene written for somebody else', { customerId: 8 }, {}, false],
    ['the own scene of an heir in a role', { customerId: 7 }, { roleCustomerId: 1002 }, false],
    ['the role of an heir', { roleCustomerId: 1002 }, { roleCustomerId: 1002 }, true],
    ['generic talk for an heir in a role', {}, { roleCustomerId: 1002 }, false],
    ['generic talk for a unique customer', {}, { customerId: 1002, hasOwnLines: true }, false],
    ['what the whole cast says, for a unique customer', { isCast: true }, { hasOwnLines: true }, true],
    ['what the whole cast says, for an heir in a role', { isCast: true }, { roleCustomerId: 1002 }, true],
    ['what the whole cast says, for anybody else', { isCast: true }, {}, false],
    ['a unique customer in person', { customerId: 1002 }, { customerId: 1002, hasOwnLines: true }, true],
    ['any way of speaking, without one', { voice: ['noble'] }, {}, true],
    ['a first visit on the second', { visit: 'first' }, { visits: 2 }, false],
    ['a return on the second visit', { visit: 'return' }, { visits: 2 }, true],
    ['too little trust', { minTrust: 51 }, {}, false],
    ['a life too long', { maxLifespanDays: 99 }, {}, false],
    ['a faction, without one', { affiliation: ['教会'] }, {}, false],
    ['one faction of several', { affiliation: ['教会', '騎士団'] }, { affiliation: '騎士団' }, true],
    ['no war in war', { atWar: false }, { atWar: true }, false],
    ['a retirement without heir, when not retiring', { retirementHasHeir: false }, {}, false],
    ['hearsay of another kind', { knownDeed: ['broke'] }, { knownDeed: 'taught' }, false],
    ['a flag that is missing', { flags: ['taught'] }, {}, false],
    ['a flag that must be missing', { notFlags: ['taught'] }, {}, true],
    ['talks that never were', { minTalks: 1 }, {}, false],
  ])('%s', (_, when, visitor, fits) => {
    const { talk, draws } = engine(scene('it', when));
    expect(talk.pickScene({ ...STRANGER, ...visitor })?.id).toBe(fits ? 'it' : undefined);
    // A fitting scene of weight 1 costs one draw from 1; when nothing fits, the dice must not be
    // touched.
    expect(draws).toEqual(fits ? [1] : []);
  });

  it('prefers what is new, then what matters, then asks the dice by weight', () => {
    const { talk, draws } = engine(
      scene('seen', {}, { priority: 9 }),
      scene('light', {}, { weight: 0 }),
      scene('heavy', {}, { weight: 5 }),
      scene('minor', {}, { priority: -1 }),
    );
    // Starting the scene marks it as seen, which puts it behind all new ones in spite of its
    // priority of 9.
    talk.begin(7, talk.getScene('seen')!, 9);
    // The low priority removes "minor", so the draw is between "light" and "heavy". It is made
    // from 6, since the weight of 0 still counts as 1 beside the 5, and the highest roll falls to
    // "heavy".
    expect(talk.pickScene(STRANGER)?.id).toBe('heavy');
    for (const id of ['light', 'heavy', 'minor']) talk.begin(7, talk.getScene(id)!, 9);
    // Once everything has been seen, novelty no longer separates the scenes, and the priority of 9
    // decides alone. One candidate is left, hence the draw from 1.
    expect(talk.pickScene(STRANGER)?.id).toBe('seen');
    expect(draws).toEqual([6, 1]);
  });

  // At first the widow wins by priority. After the visitor has spoken as an actor, that scene is
  // closed to them, and the actor's is repeated although it has been seen.
  it('lets nobody turn out to be somebody else', () => {
    const actor = { walkOfLife: 'actor' };
    const { talk } = engine(
      scene('stage', {}, actor),
      scene('widow', {}, { ...actor, walkOfLife: 'widow', priority: 5 }),
    );
    expect(talk.pickScene(STRANGER)?.id).toBe('widow');
    talk.begin(7, talk.getScene('stage')!, 9);
    expect(talk.pickScene(STRANGER)?.id).toBe('stage');
  });

  it('says the same in other words, as long as the shop remembers the first ones', () => {
    // Builds a scene with one spoken page, so that the wording itself can play a part in the
    // choice.
    const spoken = (id: string, textKey: string, rest: Partial<ConversationScene> = {}) =>
      scene(id, {}, { turns: [{ id, pages: [{ speakerKey: 'visitor', textKey }], choices: [] }], ...rest });
    const { talk, draws } = engine(
      spoken('find', '「俺が拾った」'),
      spoken('find_2', '「拾った」', { rewords: 'find' }),
      scene('find_3', { voice: ['polite'] }, { rewords: 'find' }),
    );
    // Each entry is a different customer, since the index serves as the id. What carries over
    // between them is therefore the shop's memory of the words, not the person's own.
    const visits: [day: number, visitor: Partial<SceneContext>][] = [
      [20, { isWoman: true }],
      [30, { manner: 'plain' }],
      [40, { manner: 'polite' }],
      [50, { isWoman: true, manner: 'plain' }],
      [60, {}],
      [155, {}],
      [251, { manner: 'polite' }],
    ];
    const said = visits.map(([day, visitor], customerId) => {
      const told = talk.pickScene({ ...STRANGER, ...visitor, customerId, day })!;
      talk.begin(customerId, told, day);
      // Saving and loading after each talk shows that the memory of used words survives in the
      // state.
      talk.loadState(JSON.parse(JSON.stringify(talk.toState())));
      return told.id;
    });
    // Words of day 60 are still avoided on day 155, which is 95 days later, and are back on day
    // 251. The polite version goes to the polite visitor of day 40 and is not given to the plain
    // one of day 50.
    expect(said).toEqual(['find', 'find_2', 'find_3', 'find_2', 'find', 'find_3', 'find']);
    // The versions of one scene do not compete in the dice: a single candidate is left each time.
    expect(draws).toEqual(visits.map(() => 1));
    // Hearing a reworded scene marks the original as seen too, so the same person is not told the
    // same thing again in its first form.
    expect(talk.memory(1).seenScenes).toEqual(['find_2', 'find']);
  });

  it.each([
    ['child', 'father'],
    ['child', 'mother'],
    ['sibling', 'brother'],
    ['apprentice', 'master'],
  ] as const)(
    'does not take a %s (%s) who fetched the sword last month for a stranger',
    (heirRelation, heirKin) => {
      // The heir carries the sword in all cases; only relation, manner and number of visits vary.
      const heir = { ...STRANGER, arrival: 'Successor', isHeir: true, hasYourSword: true } as const;
      const scenesOfHeirs = allConversationScenes().filter(({ id }) => id.startsWith('heir_'));
      for (const isOfBlade of [true, false]) {
        // Scenes about the blade and the others are tested apart, so that neither group can cover
        // for a gap in the other.
        const { talk } = engine(...scenesOfHeirs.filter(({ id }) => id.includes('blade') === isOfBlade));
        for (const manner of ['plain', 'polite', 'noble'] as const) {
          // No talk is begun between the two picks, so nothing has been seen yet and the number of
          // visits alone makes the difference.
          const [first, second] = [1, 2].map(
            (visits) => talk.pickScene({ ...heir, heirRelation, heirKin, manner, visits })!,
          );
          // The openings in which the smith does not know the face, or only half remembers it,
          // belong to the first visit.
          const opening = isOfBlade ? /^知らない顔/ : /^どこかで見た顔/;
          expect(first!.turns[0]!.pages[0]!.textKey).toMatch(opening);
          expect(second!.turns[0]!.pages[0]!.textKey).not.toMatch(opening);
          // Avoiding the wrong opening is not enough; the scene found instead must also suit the
          // visitor's way of speaking.
          expect(suitsManner(second!, manner)).toBe(true);
        }
      }
    },
  );

  it('praises a promise that was kept, not a worth that was named', () => {
    const { talk } = engine(
      ...allConversationScenes().filter(({ when }) => when.deedTie?.includes('faction')),
    );
    const visitor = { ...STRANGER, affiliation: '教会', knownDeed: 'honored', deedTie: 'faction' } as const;
    // Eight different visitors speak in turn, and each talk is begun, so that the shop remembers
    // the words and the next visitor has reason to use others.
    const said = Array.from({ length: 8 }, (_, customerId) => {
      const told = talk.pickScene({ ...visitor, customerId })!;
      talk.begin(customerId, told, STRANGER.day);
      return JSON.stringify(told.turns[0]!.pages);
    });
    // At least three different versions must turn up. Otherwise the check on the wording below
    // would cover too little.
    expect(new Set(said).size).toBeGreaterThan(2);
    // None of them may contain the words for true worth or value, which would fit an honest
    // appraisal but not a kept promise.
    expect(said.filter((words) => /真価|値打ち/.test(words))).toEqual([]);
  });
});

describe('a talk', () => {
  const answer = (id: string, rest: Partial<SceneChoice> = {}): SceneChoice => ({
    id,
    labelKey: id,
    attitude: 'honest',
    ...rest,
  });
  // Three turns in a row. The first offers one answer for each way to go on: to the following
  // turn, by a jump, to a turn that does not exist, to the end, and to a trade.
  const visit = scene(
    'visit',
    {},
    {
      turns: [
        {
          id: 'open',
          pages: [{ textKey: '戸口の鈴が鳴った。' }],
          choices: [
            answer('welcome', { effects: { impression: 2 } }),
            answer('jump', { next: 'last', attitude: 'insight' }),
            answer('lost', { next: 'nowhere' }),
            answer('bye', { effects: { end: true } }),
            answer('deal', { effects: { tradeAction: 'sale', impression: 5, end: true } }),
          ],
        },
        { id: 'middle', pages: [], choices: [answer('on', { attitude: 'business' })] },
        { id: 'last', pages: [], choices: [answer('thanks')] },
      ],
    },
  );

  // An answer without a target leads to the next turn in the list, and after the last turn the
  // talk is done. An unknown answer changes nothing, an unknown target ends the talk, and answers
  // after the end have no effect. The trade ends it with an impression of 0, so the 5 of that
  // answer is not counted.
  it.each([
    [['welcome', 'on', 'thanks'], '', 2],
    [['welcome', 'nonsense'], 'middle', 2],
    [['jump'], 'last', 0],
    [['lost'], '', 0],
    [['bye', 'welcome'], '', 0],
    [['deal'], '', 0],
  ])('answered with %j stands at turn "%s"', (answers, turnId, impression) => {
    const { talk } = engine(visit);
    talk.begin(7, visit, 3);
    for (const id of answers) talk.choose(id);
    // An empty turn id and the done mark must go together, so both are checked in one go.
    expect(talk.getSession()).toMatchObject({ turnId, impression, done: turnId === '' });
  });

  it('leaves its mark in the memory', () => {
    const { talk } = engine(visit);
    talk.begin(7, visit, 3);
    talk.choose('welcome');
    talk.choose('on');
    // Ending the talk hands back the answers in the order given and clears the current session.
    // What lasts is in the memory of the person, where attitudes are counted one by one.
    expect(talk.end()?.chosen).toEqual(['welcome', 'on']);
    expect(talk.getSession()).toBeUndefined();
    expect(talk.memory(7)).toMatchObject({
      talks: 1,
      lastVisitDay: 3,
      seenScenes: ['visit'],
      attitudeCounts: { honest: 1, business: 1 },
      lastAttitude: 'business',
    });
  });

  // Without turns there is no answer that could ever end the talk, so it has to start out as done.
  it('is finished at once when the scene has no turns', () => {
    const { talk } = engine();
    expect(talk.begin(7, scene('silent'), 3).done).toBe(true);
  });

  // Saves in the middle of a talk, with an opened offer, a promise and a deceit on record, so that
  // each of these has to appear in the state.
  it('is saved with everything that was remembered', () => {
    const { talk } = engine(visit);
    const offer = {
      materialId: 3,
      materialName: '鉄',
      quantity: 1,
      quality: 50,
      askPrice: 10,
      trueValue: 20,
      theyKnowValue: false,
      playerSeesTrue: true,
      isNewMaterial: false,
    };
    talk.begin(7, visit, 3, offer);
    talk.openOffer();
    talk.choose('welcome');
    talk.remember(7, { kind: 'promised', day: 3, subject: '大剣' });
    talk.recordDeceit({
      customerId: 7,
      customerName: 'A',
      materialId: 3,
      materialName: '鉄',
      paid: 0,
      trueValue: 20,
      day: 3,
      free: true,
    });
    const text = JSON.stringify(talk.toState());

    const again = engine(visit).talk;
    // The state goes through text and back, as in a real save; anything that JSON cannot carry
    // would be lost here.
    again.loadState(JSON.parse(text));
    expect(JSON.stringify(again.toState())).toBe(text);
    expect(again.getOpenOffer()).toEqual(offer);
    // The loaded talk goes on from the middle turn, which shows that the position was saved as
    // well as the memories.
    expect(again.choose('on')?.next?.id).toBe('last');
  });
});

describe('the memory of a person', () => {
  // Of sixteen events the two oldest are dropped, so days 3 to 16 remain, in the order in which
  // they happened.
  it('keeps the last fourteen events', () => {
    const { talk } = engine();
    for (let day = 1; day <= 16; day++) talk.remember(7, { kind: 'sold', day });
    expect(talk.getEvents(7).map(({ day }) => day)).toEqual([
      3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16,
    ]);
  });

  // A tie of two against two gives no dominant attitude, and two answers are too few even if they
  // agree. Two out of three are enough.
  it.each([
    [['honest', 'honest', 'business', 'business', 'insight'], undefined],
    [['honest', 'honest'], undefined],
    [['business', 'honest', 'honest'], 'honest'],
  ] as const)('finds in %j the attitude %s', (attitudes, dominant) => {
    const { talk } = engine();
    for (const attitude of attitudes) talk.countAttitude(7, attitude);
    expect(talk.dominantAttitude(7)).toBe(dominant);
  });

  // A subject limits the settling to matching promises, and null removes them instead of turning
  // them into something else. The call without a subject then takes the two that are left. The
  // result is the number of promises settled.
  it('settles promises about one thing, and drops them when nothing came of them', () => {
    const { talk } = engine();
    for (const subject of ['大剣', '短剣', '大剣']) talk.remember(7, { kind: 'promised', day: 1, subject });
    expect(talk.settlePromise(7, { subject: '短剣', becomes: null })).toBe(1);
    expect(talk.settlePromise(7, { day: 5 })).toBe(2);
    // Settled promises stay as events of the kind "kept" and bear the day of settling, 5, instead
    // of the day of the promise.
    expect(talk.getEvents(7)).toEqual([
      { kind: 'kept', day: 5, subject: '大剣' },
      { kind: 'kept', day: 5, subject: '大剣' },
    ]);
  });

  // A deceit is handed down under the prefix "heir:". A personal promise is not, and neither is a
  // flag that already has the prefix, so a tale passes on for one generation only.
  it('passes only the family’s tales to an heir', () => {
    const { talk } = engine(scene('visit'));
    talk.begin(7, talk.getScene('visit')!, 4);
    for (const flag of ['deceived', 'yuri_promise', 'heir:taught']) talk.setFlag(7, flag);
    talk.noteAppearance(7, { level: 3, armed: true });
    talk.inheritFrom(7, 35);
    // The memory under this id is replaced as a whole: scenes, talks and appearance are gone,
    // while the last visit on day 4 stays and the trust of 35 is kept as inherited.
    expect(talk.memory(7)).toEqual({
      customerId: 7,
      disclosure: 0,
      flags: ['heir:deceived'],
      tradedMaterials: [],
      lastVisitDay: 4,
      talks: 0,
      seenScenes: [],
      events: [],
      toldRecalls: [],
      attitudeCounts: {},
      inheritedTrust: 35,
    });
  });

  // Asking about an unknown person gives harmless defaults and must not create a memory; otherwise
  // mere questions would fill the saved state with empty records.
  it('is not begun by a question', () => {
    const { talk } = engine();
    expect([talk.hasFlag(7, 'taught'), talk.lastEventOf(7, 'sold'), talk.settlePromise(7)]).toEqual([
      false,
      undefined,
      0,
    ]);
    expect(talk.getAllMemories()).toEqual([]);
  });
});
