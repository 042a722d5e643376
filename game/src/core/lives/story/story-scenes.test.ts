import { expect, it, test } from 'vitest';
import { meetCustomer, offerSword, openTestShop } from '../../counter/test-counter.ts';
import { YURI_CUSTOMER_ID } from '../../rules/people/person-ids.ts';
import { type CampaignProgress, isChapterSceneDue, type StoryStats, storyOrder } from './story-triggers.ts';

const QUIET: StoryStats = { sales: 0, figures: 0, casualties: 0, returned: 0 };

it.each<[1 | 2 | 3 | 4, 'start' | 'mid' | 'end', Partial<CampaignProgress>, Partial<StoryStats>, boolean]>([
  [2, 'start', { chapter: 1 }, {}, false],
  [2, 'start', { chapter: 2 }, {}, true],
  [2, 'end', { chapter: 2 }, {}, false],
  [2, 'end', { chapter: 3 }, {}, true],
  [1, 'mid', { chapter: 1 }, { sales: 9 }, false],
  [1, 'mid', { chapter: 2 }, {}, true],
  [2, 'mid', { chapter: 2 }, { sales: 3, returned: 1 }, false],
  [2, 'mid', { chapter: 2 }, { sales: 4, returned: 1 }, true],
  [2, 'mid', { chapter: 2 }, { sales: 4 }, false],
  [2, 'mid', { chapter: 3 }, { sales: 8 }, true],
  [3, 'mid', { chapter: 3 }, { figures: 2 }, false],
  [3, 'mid', { chapter: 3 }, { casualties: 1 }, true],
  [4, 'mid', { chapter: 4 }, {}, false],
  [4, 'mid', { chapter: 4, endingAvailable: true }, {}, true],
])('chapter %i, %s, with %j and %j is due: %s', (chapter, phase, campaign, stats, due) => {
  const progress = { chapter: 1, endingAvailable: false, ...campaign };
  expect(isChapterSceneDue({ kind: 'chapter', chapter, phase }, progress, { ...QUIET, ...stats })).toBe(due);
});

it('tells the people’s scenes after the chapter’s opening and before its middle', () => {
  const order = [
    storyOrder({ chapter: 1, trigger: { kind: 'chapter', chapter: 1, phase: 'end' } }),
    storyOrder({ chapter: 2, trigger: { kind: 'chapter', chapter: 2, phase: 'start' } }),
    storyOrder({ chapter: 2, trigger: { kind: 'met', customerId: 1005 } }),
    storyOrder({ chapter: 2, trigger: { kind: 'chapter', chapter: 2, phase: 'mid' } }),
    storyOrder({ chapter: 5, trigger: { kind: 'ending', ending: 'Guardian' } }),
  ];
  expect(order).toEqual([...order].sort((a, b) => a - b));
  expect(new Set(order).size).toBe(order.length);
});

test('a hero’s last scene leaves a magic stone behind, once', () => {
  const session = openTestShop();
  const stones = session.craft.magicStones.getCount();
  session.markStorySceneSeen('char_felis_hero');
  session.craft.currentDay = 8;
  session.markStorySceneSeen('char_felis_hero');
  session.markStorySceneSeen('char_galeon');
  expect(session.craft.magicStones.getCount()).toBe(stones + 1);
  expect(session.story.getSceneReadTurn('char_felis_hero')).toBe(1);
});

test('the epilogue opens with the first ending', () => {
  const session = openTestShop();
  const isOpen = () => session.isStorySceneUnlocked('epilogue_staffroll');
  expect(isOpen()).toBe(false);
  session.markStorySceneSeen('ending_eternal');
  expect(isOpen()).toBe(true);
});

test('the marks of the guide are kept with the story, and can be taken back', () => {
  const session = openTestShop();
  session.setGuideMark('market');
  expect([session.hasGuideMark('market'), session.hasStoryFlag('guide:market')]).toEqual([true, true]);
  session.setGuideMark('market', false);
  expect(session.getStoryProgress().flags).toEqual([]);
});

test('a customer counts as met after a visit with a talk', () => {
  const session = openTestShop();
  const customerId = meetCustomer(session);
  session.customer.recordVisit(customerId);
  expect(session.hasMet(customerId)).toBe(false);
  session.conversation.memory(customerId).talks = 1;
  expect(session.hasMet(customerId)).toBe(true);
});

test('an evening tells one chapter of each person, in their order', () => {
  const session = openTestShop();
  session.conversation.setFlag(YURI_CUSTOMER_ID, 'yuri_promise');
  session.ensureYuriEnlisted();
  session.sellSwordToCustomerEx(offerSword(session), YURI_CUSTOMER_ID, { force: true });
  Object.assign(session.getYuriAdventurer()!, { Level: 9, TotalQuestsCompleted: 2 });
  const readEvening = () => {
    const told = session.getEveningScenes().map(({ id }) => id);
    for (const id of told) session.markStorySceneSeen(id);
    return told.filter((id) => id.startsWith('char_yuri'));
  };
  expect([readEvening(), readEvening(), readEvening()]).toEqual([
    ['char_yuri_depart'],
    ['char_yuri_fledged'],
    [],
  ]);
});

test('the first sale does not bring more to read than an evening has time for', () => {
  const session = openTestShop();
  for (const customerId of [1021, 1023, 1008]) {
    session.customer.registerUniqueCustomer(session.customer.getUniqueCustomerDefinition(customerId)!);
    session.customer.recordVisit(customerId);
    session.conversation.memory(customerId).talks = 1;
  }
  session.sellSwordToCustomerEx(offerSword(session), 1021, { force: true });
  const evenings: string[][] = [];
  while (session.getEveningScenes().length > 0) {
    const told = session.getEveningScenes().map(({ id }) => id);
    for (const id of told) session.markStorySceneSeen(id);
    evenings.push(told);
  }
  expect(evenings.flat()).toEqual(expect.arrayContaining(['char_nina', 'ch1_end', 'ch2_start']));
  expect(Math.max(...evenings.map((told) => told.length))).toBe(2);
});

test('a shop that comes to its last chapter late is told of it before the ending', () => {
  const session = openTestShop();
  for (const { id } of session.getPendingStoryScenes()) session.markStorySceneSeen(id);
  session.chapterReached = 4;
  session.craft.currentDay = 45;
  const told: string[] = [];
  // Nothing ever happened that the middle of a chapter waits for.
  while (session.getSeenStoryEndings().length === 0) {
    for (const { id } of session.getEveningScenes()) {
      session.markStorySceneSeen(id);
      told.push(id);
    }
  }
  expect(told.filter((id) => /^(ch|ending)[_\d]/.test(id)).join(' ')).toBe(
    'ch1_mid ch1_end ch2_start ch2_mid ch2_end ch3_start ch3_mid ch3_end ch4_start ch4_mid ending_eternal',
  );
});

test('a shop whose swords have cost nothing is not told of victims or of a bad name', () => {
  const session = openTestShop();
  const read = () => session.getStoryScene('ch3_start')!.pages.map(({ textKey }) => textKey);
  const harmless = read();
  session.craft.addCasualties(1);
  session.craft.addInfamy(1);
  const guilty = read();
  expect(guilty.filter((text) => !harmless.includes(text))).toHaveLength(2);
  expect(guilty).toHaveLength(harmless.length);
});
