/*
 * Checks the story's course in two ways: whole play-throughs on a test shop, where the manner of
 * selling must lead to a given ending, and tables that probe the pure rules at their limits.
 * Further tests cover how reading scenes opens chapters and how the list of goals changes with
 * them. The helpers serve customers and play turns through the real session methods, so a change
 * in sales, reputation or chronicles can move these results too.
 */
import { describe, expect, it, vi } from 'vitest';
import { meetCustomer, offerSword, openTestShop } from '../../counter/test-counter.ts';
import type { CustomerNature } from '../../counter/visit/visit-records.ts';
import type { GameSession } from '../../session/game-session.ts';
import {
  chapterFor,
  endingFor,
  isEndingAvailable,
  type ShopImpact,
  type ShopRecord,
} from './campaign-rules.ts';

// Vitest lifts this call above the imports, so the session modules get the test scenes although
// they are imported further up.
vi.mock('./story-scene-list.ts', () => import('./test-story.ts'));

/**
 * The two kinds differ in ambition and ethics alone, so a different ending with similar blades
 * comes from the character of the buyers.
 */
const GREEDY = { ambition: 95, ethics: 5, swordCompatibility: 10 };
const GENTLE = { ambition: 5, ethics: 95, swordCompatibility: 10 };

/** Serves new customers of one kind, each with a blade of this quality. */
function serve(session: GameSession, count: number, traits: Partial<CustomerNature>, quality: number): void {
  // Every sale is checked, so a refused one fails here and not later as a puzzling ending.
  for (let served = 0; served < count; served++) {
    const customerId = session.registerCustomerArrival(meetCustomer(session, { trust: 90, ...traits }));
    const swordId = offerSword(session, { Quality: quality }, 10);
    expect(session.sellSwordToCustomerEx(swordId, customerId, { force: true }).sold).toBe(true);
  }
}

/** Keeps the shop in one manner and reads, after each turn, what the story has to tell. */
function playToTheEnd(keepShop: (session: GameSession, turn: number) => void): string[] {
  const session = openTestShop();
  // The dead of a war count for the shop too.
  session.war.setBalance({ warChancePerDay: 0, tensionPowerThreshold: Number.POSITIVE_INFINITY });
  const told: string[] = [];
  // Stops once an ending has been read. The limit of 60 turns keeps a story that stalls from
  // running forever, and the list then lacks its ending.
  for (let turn = 1; turn <= 60 && session.getSeenStoryEndings().length === 0; turn++) {
    session.beginDay();
    keepShop(session, turn);
    session.endDay();
    // Reading matters as much as collecting: a chapter opens only after the beginning of the one
    // before has been read.
    for (const { id } of session.getPendingStoryScenes()) {
      session.markStorySceneSeen(id);
      told.push(id);
    }
  }
  return told;
}

describe('a play-through', () => {
  it.each<[ending: string, manner: string, keepShop: (session: GameSession, turn: number) => void]>([
    [
      'ending_tyrant',
      'strong blades for the greedy',
      (session, turn) => serve(session, turn <= 25 ? 1 : 0, GREEDY, 100),
    ],
    [
      'ending_chronicler',
      'strong blades for the gentle',
      (session, turn) => serve(session, turn <= 22 ? 1 : 0, GENTLE, 110),
    ],
    [
      'ending_guardian',
      'a few strong blades, and many good ones',
      (session, turn) => {
        // The strong blades come early because chapter 4 needs a legend or three world figures.
        // The many later sales then thin out the share of figures, which would otherwise lead to
        // the Chronicler.
        serve(session, turn <= 4 ? 1 : 0, GENTLE, 150);
        serve(session, turn > 15 ? 3 : 0, GENTLE, 70);
      },
    ],
    [
      'ending_ulvenmark',
      'a few strong blades, and many plain ones',
      (session, turn) => {
        serve(session, turn <= 3 ? 1 : 0, GENTLE, 120);
        // Three sales and then three a turn make 33 after turn 25, more than the 30 that are
        // enough for an ending in the last chapter.
        serve(session, turn > 15 ? 3 : 0, GENTLE, 10);
      },
    ],
  ])('comes to %s with %s', (ending, _manner, keepShop) => {
    // The exact list also shows that no scene was skipped, told twice or out of order.
    expect(playToTheEnd(keepShop)).toEqual([
      'prologue',
      'ch1_start',
      'ch2_start',
      'ch3_start',
      'ch4_start',
      ending,
    ]);
  });
});

// The rows sit on both sides of the limits: a legend does not help at 7 sales, and 20 sales need
// three world figures, not two, when there is no legend.
it.each<[Partial<ShopRecord>, number]>([
  [{}, 1],
  [{ sales: 1 }, 2],
  [{ sales: 7, legends: 1 }, 2],
  [{ sales: 8 }, 2],
  [{ sales: 8, hasInheritedSword: true }, 3],
  [{ sales: 20, worldFigures: 2 }, 3],
  [{ sales: 20, worldFigures: 3 }, 4],
  [{ sales: 20, legends: 1 }, 4],
])('a shop with %j has earned chapter %i', (record, chapter) => {
  const start = { sales: 0, worldFigures: 0, legends: 0, hasInheritedSword: false };
  expect(chapterFor({ ...start, ...record })).toBe(chapter);
});

// With 100 sales the counts read as percentages. 20 casualties outweigh even 90 world figures,
// while 19 let 30 figures decide. One casualty more than 8, or one point of fame less than 100,
// costs the Guardian.
it.each<[Partial<ShopImpact>, string]>([
  [{ casualties: 20, worldFigures: 90 }, 'Tyrant'],
  [{ fame: 110, infamy: 90 }, 'Tyrant'],
  [{ fame: 0, infamy: 0 }, 'Ulvenmark'],
  [{ casualties: 19, worldFigures: 30 }, 'Chronicler'],
  [{ casualties: 8, worldFigures: 29 }, 'Guardian'],
  [{ casualties: 9 }, 'Ulvenmark'],
  [{ fame: 99 }, 'Ulvenmark'],
  [{ sales: 0, casualties: 1 }, 'Tyrant'],
])('100 sales with %j end as %s', (impact, ending) => {
  const quiet = { sales: 100, worldFigures: 0, casualties: 0, fame: 100, infamy: 0 };
  expect(endingFor({ ...quiet, ...impact })).toBe(ending);
});

it('waits with the ending for the last chapter, and then for time or sales', () => {
  expect(isEndingAvailable(3, 90, 90)).toBe(false);
  // Day 44 with 29 sales misses both limits by one. Each of the other two meets just one of them.
  expect([isEndingAvailable(4, 44, 29), isEndingAvailable(4, 45, 12), isEndingAvailable(4, 20, 30)]).toEqual([
    false,
    true,
    true,
  ]);
});

describe('the chapters', () => {
  it('open one after the other as their beginnings are read, also when nobody looks at them', () => {
    const session = openTestShop();
    session.beginDay();
    // Twenty sales and the legend below earn chapter 4 at once, so from here on only unread scenes
    // hold the chapters back.
    serve(session, 20, GENTLE, 10);
    session.craft.bestowLegend(offerSword(session));
    expect(session.getCampaignStatus()).toMatchObject({ chapter: 1, chapterTitle: '第一章　火を継ぐ者' });
    session.markStorySceneSeen('ch1_start');
    session.endDay();
    // Reads the field directly, because `getCampaignStatus` would itself open the chapter and hide
    // whether the end of the day did.
    expect(session.chapterReached).toBe(2);
    // With two beginnings read in advance, a single start of day climbs from 2 through 3 to 4.
    session.markStorySceneSeen('ch2_start');
    session.markStorySceneSeen('ch3_start');
    session.beginDay();
    expect(session.chapterReached).toBe(4);
  });
});

describe('the goals', () => {
  const idsOf = (session: GameSession) => session.getCurrentObjectives().map(({ id }) => id);
  const EARLY = ['talk', 'forge', 'sell', 'merchant', 'dig', 'workshop', 'discover', 'yuri'];

  it('stay on the list when done, until the third chapter puts others first', () => {
    const session = openTestShop();
    session.beginDay();
    serve(session, 1, GENTLE, 10);
    expect(idsOf(session)).toEqual(EARLY);
    const done = session.getCurrentObjectives().filter((objective) => objective.done);
    expect(done.map(({ id }) => id)).toEqual(['forge', 'sell']);

    // Set by hand, which skips the sales and scenes that would lead here.
    session.chapterReached = 3;
    const open = EARLY.filter((id) => id !== 'forge' && id !== 'sell');
    const middle = session.midGameObjectives().map(({ id }) => id);
    expect(idsOf(session)).toEqual([...open, ...middle]);
    session.chapterReached = 4;
    expect(idsOf(session)).toEqual([...open, ...middle, ...session.lateGameObjectives().map(({ id }) => id)]);
  });

  it('name three people at most, and Yuri only once', () => {
    const session = openTestShop();
    // Four of these remain once 1024 is left out, so the limit of three still has somebody to
    // drop.
    for (const customerId of [1024, 1001, 1002, 1006, 1007]) {
      session.customer.generateUniqueCustomer(customerId);
      session.customer.recordVisit(customerId);
      session.conversation.memory(customerId).talks = 1;
    }
    const people = session.personObjectives();
    expect(people).toHaveLength(3);
    expect(people.map(({ id }) => id)).not.toContain('person_1024');
    expect(people[0]).toMatchObject({ label: '黒鎧のガレオンの望みに応える', where: 'roster', done: false });
  });

  it('tell how the forge stands, and that somebody supplies the shop', () => {
    const session = openTestShop();
    // The assertion lets a goal that is missing from the list fail at once on its first use.
    const find = (id: string) => session.getCurrentObjectives().find((objective) => objective.id === id)!;
    expect([find('forge').label, find('merchant').done]).toEqual(['炉に火を入れ、最初の一振りを打つ', false]);
    session.craft.startForging(1);
    session.establishMerchant('Rare');
    // Work at the forge changes the wording, but the goal is not done until a sword is finished.
    expect(find('forge')).toMatchObject({ label: '打ち上がるのを待つ', done: false });
    expect(find('merchant')).toMatchObject({ done: true });
    expect(find('merchant').hint).toContain('名声20');
  });
});
