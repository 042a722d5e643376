/*
 * Tests when scenes are due, in which order they play, and what reading them changes. The first
 * two tests call the trigger functions with plain values. The others open a test shop and go
 * through the session, so they also cover how story, craft, customers and conversation work
 * together.
 */
import { expect, it, test } from 'vitest';
import { meetCustomer, offerSword, openTestShop, receiveCustomer } from '../../counter/test-counter.ts';
import { type CampaignProgress, isChapterSceneDue, type StoryStats, storyOrder } from './story-triggers.ts';

/**
 * With zeros as the base, a row names only the numbers that matter to it.
 */
const QUIET: StoryStats = { sales: 0, figures: 0, casualties: 0 };

// A chapter's start is due once the campaign is in that chapter, its end once the campaign is in
// the next. The middles differ: the second chapter needs four sales, not three, while the third is
// due with one casualty but not with two figures.
it.each<[1 | 2 | 3 | 4, 'start' | 'mid' | 'end', Partial<CampaignProgress>, Partial<StoryStats>, boolean]>([
  [2, 'start', { chapter: 1 }, {}, false],
  [2, 'start', { chapter: 2 }, {}, true],
  [2, 'end', { chapter: 2 }, {}, false],
  [2, 'end', { chapter: 3 }, {}, true],
  [1, 'mid', { chapter: 1 }, { sales: 9 }, false],
  [1, 'mid', { chapter: 2 }, {}, true],
  [2, 'mid', { chapter: 2 }, { sales: 3 }, false],
  [2, 'mid', { chapter: 2 }, { sales: 4 }, true],
  [3, 'mid', { chapter: 4 }, { figures: 2 }, false],
  [3, 'mid', { chapter: 3 }, { figures: 2 }, false],
  [3, 'mid', { chapter: 3 }, { casualties: 1 }, true],
  [4, 'mid', { chapter: 4 }, {}, false],
  [4, 'mid', { chapter: 4, endingAvailable: true }, {}, true],
])('chapter %i, %s, with %j and %j is due: %s', (chapter, phase, campaign, stats, due) => {
  // The row's values are spread last, so they override the defaults.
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
  // `sort` works in place, so a copy is sorted; otherwise the list would be compared with itself.
  expect(order).toEqual([...order].sort((a, b) => a - b));
  // Equal numbers would pass the sorting check, yet leave the order of two scenes open.
  expect(new Set(order).size).toBe(order.length);
});

test('a hero’s last scene leaves a magic stone behind, once', () => {
  const session = openTestShop();
  const stones = session.craft.magicStones.getCount();
  session.markStorySceneSeen('char_felis_hero');
  // Moving the day shows that a second reading neither pays again nor changes the stored turn,
  // which stays 1. The scene read after it is not among the rewarded ones, so the total grows by
  // one.
  session.craft.currentDay = 8;
  session.markStorySceneSeen('char_felis_hero');
  session.markStorySceneSeen('char_galeon');
  expect(session.craft.magicStones.getCount()).toBe(stones + 1);
  expect(session.story.getSceneReadTurn('char_felis_hero')).toBe(1);
});

// For an unread scene only a `manual` trigger gives both results: it unlocks the scene in the
// list, but never counts as satisfied when pending scenes are gathered.
test('the epilogue can be read from the first turn, and is never offered', () => {
  const session = openTestShop();
  expect(session.isStorySceneUnlocked('epilogue_staffroll')).toBe(true);
  expect(session.getPendingStoryScenes().some(({ id }) => id === 'epilogue_staffroll')).toBe(false);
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
  // A visit alone is not enough; the talk count must be above zero too.
  session.customer.recordVisit(customerId);
  expect(session.hasMet(customerId)).toBe(false);
  session.conversation.memory(customerId).talks = 1;
  expect(session.hasMet(customerId)).toBe(true);
});

test('the first sale brings the end of one chapter and the beginning of the next on the same evening', () => {
  const session = openTestShop();
  // Reading what is already due first leaves only the scenes that the sale brings.
  for (const { id } of session.getPendingStoryScenes()) session.markStorySceneSeen(id);
  session.sellSwordToCustomerEx(offerSword(session), receiveCustomer(session), { force: true });
  expect(session.getPendingStoryScenes().map(({ id }) => id)).toEqual(['ch1_mid', 'ch1_end', 'ch2_start']);
});

test('a shop whose swords have cost nothing is not told of victims', () => {
  const session = openTestShop();
  const read = () => session.getStoryScene('ch3_start')!.pages.map(({ textKey }) => textKey);
  const harmless = read();
  session.craft.addCasualties(1);
  const guilty = read();
  // One page is exchanged for another: the text for a harmless shop goes, the one for a guilty
  // shop comes, and the page count stays the same.
  expect(guilty.filter((text) => !harmless.includes(text))).toHaveLength(1);
  expect(guilty).toHaveLength(harmless.length);
});
