/*
 * Tests how bearers of sold swords come back as news: the tone rules, the schedule, the ordering,
 * the ground they fight on, and the renown that follows. The two main helpers form a pipeline. One
 * sells a sword and yields its owner record, and the other moves the day forward and gathers what
 * each tick reports. Both act on the shared session, which is opened afresh before each test, so
 * schedules and reputation do not leak between cases.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { meetCustomer, offerSword, openTestShop } from '../../counter/test-counter.ts';
import type { CustomerNature } from '../../counter/visit/visit-records.ts';
import { DEFAULT_DEED_BALANCE } from '../../rules/balance/lives.ts';
import type { CustomerId, Turn } from '../../rules/ids.ts';
import { SeededRng } from '../../rules/random.ts';
import { GameSession } from '../../session/game-session.ts';
import type { OwnerRecord } from '../owners/owner-record.ts';
import type { OwnerOutcome } from './deed-records.ts';
import { deedHash, deedTone, fillDeed } from './deed-rules.ts';

/**
 * Helpers read this variable at call time, so a test may put another session in its place, as the
 * load test does, and go on using them.
 */
let session: GameSession;

beforeEach(() => {
  session = openTestShop();
});

/**
 * The default for soldDay is evaluated at each call, so it is the session's current day then. The
 * record returned is the one the session works with: armValiant changes its fields and expects the
 * next deed to reflect them.
 */
function arm(customerId: CustomerId, soldDay: Turn = session.getDay()): OwnerRecord {
  const swordId = offerSword(session, { SwordName: '暁' });
  session.craft.craftingSystem.markAsSold(swordId);
  const { observationSystem } = session.craft;
  const recordId = observationSystem.registerSale({
    ownerName: session.customer.getCustomerName(customerId),
    customerId,
    swordId,
    salePrice: 1000,
    swordQuality: 60,
    trust: 100,
    lifespanDays: 900,
    soldDay,
  });
  return observationSystem.getOwnerRecord(recordId)!;
}

/** The turns on which the bearers do something that the shop hears of. */
function listenUntil(lastTurn: Turn) {
  // The day is raised before each tick, so the starting day is not ticked again and lastTurn is.
  // From day 5 up to 40 the ticks run on days 6 to 40. Only the deeds are ticked, not the rest of
  // a shop day, and a lastTurn already reached gives an empty list.
  const deeds = [];
  while (session.craft.currentDay < lastTurn) {
    session.craft.currentDay += 1;
    deeds.push(...session.tickSwordDeeds());
  }
  return deeds;
}

// The fixed fractions pin the hash, since any change to it would alter deeds that follow from a
// saved game. The second check shows that a placeholder without a value stays in the text as it
// is.
it('chooses by whole numbers, the same everywhere', () => {
  expect([11, 12, 13].map((key) => deedHash(key).toFixed(4))).toEqual(['0.6496', '0.6027', '0.4563']);
  expect(fillDeed('{name}と{type}', { name: 'リコ' })).toBe('リコと{type}');
});

// The rows sit on the borders: 0.34 is still steady and 0.35 is not, while 0.75 is where reckless
// turns dire. The margin decides between the good and the bad side: below zero is valiant even at
// 0.9, and zero already counts as bad.
it.each([
  [0.34, 50, 'steady'],
  [0.35, -1, 'valiant'],
  [0.9, -1, 'valiant'],
  [0.74, 0, 'reckless'],
  [0.75, 0, 'dire'],
])('with %f of the way to fate and a margin of %i the deeds are %s', (progress, berserkMargin, tone) => {
  expect(deedTone({ progress, berserkMargin }, DEFAULT_DEED_BALANCE)).toBe(tone);
});

describe('the bearer of a sold sword', () => {
  it('is heard of after some turns, and then again and again', () => {
    const owner = arm(meetCustomer(session));
    const days = listenUntil(60).map((deed) => deed.day);
    expect(days[0]).toBeGreaterThanOrEqual(4);
    expect(days[0]).toBeLessThanOrEqual(6);
    // Dropping the first day shifts the index by one, so days[index] is the day before the one at
    // hand.
    const gaps = days.slice(1).map((day, index) => day - days[index]!);
    // Calling every on an empty list gives true, so the gaps must first be shown to exist.
    expect(gaps.length).toBeGreaterThan(3);
    expect(gaps.every((gap) => gap >= 8 && gap <= 12)).toBe(true);

    const [first] = session.getSwordDeeds({ recordId: owner.RecordID });
    const { groundName, foeName, message } = first!;
    expect(message).toContain('「暁」');
    // A brace left in the message would mean that a template names a value which doDeed does not
    // supply.
    expect(message).not.toMatch(/[{}]/);
    const { Chronicle } = session.craft.craftingSystem.getSword(owner.SwordID)!;
    // The sword's own chronicle has to tell the same story as the log, with the same ground and
    // foe.
    expect(Chronicle.find(({ Type }) => Type === 'Deed')?.Text).toBe(
      `${owner.OwnerName}が${groundName}で${foeName}を討った`,
    );
  });

  it('does the same deeds after a load', () => {
    arm(meetCustomer(session));
    listenUntil(5);
    // Going through JSON text proves that the save is plain data. A Map left in it, such as the
    // schedule, would come out empty.
    const saved = JSON.parse(JSON.stringify(session.save()));
    const expected = listenUntil(40);
    // The new session starts from a seed of its own. Deeds are picked by hashing ids, counts and
    // days, and loading must bring all of those back.
    session = new GameSession({ rng: new SeededRng(1) });
    session.load(saved);
    expect(listenUntil(40)).toEqual(expected);
    // Without this, two empty lists would pass as equal.
    expect(expected.length).toBeGreaterThan(1);
  });

  // The first deed falls on day 4 to 6, so on day 20 it is at least 14 turns late and gets
  // dropped. The new date is 8 to 12 turns on, day 28 to 32, and the one after that is day 36 at
  // the earliest. Exactly one deed is therefore left by day 33.
  it('is skipped when nobody asked for a long time', () => {
    arm(meetCustomer(session));
    session.craft.currentDay = 20;
    expect(session.tickSwordDeeds()).toEqual([]);
    expect(listenUntil(33).length).toBe(1);
  });

  // All three are due on day 10, but one deed is told each morning. The veteran has waited since
  // day 9 and still comes last, because the others have a count of 0. Of those two, the one with
  // lines of their own goes first.
  it('shares the morning with nobody: first deeds and known voices come first', () => {
    const [veteran, stranger] = [arm(meetCustomer(session)), arm(meetCustomer(session))];
    const galeon = arm(session.customer.generateUniqueCustomer(1001));
    // A last level of 0 means that growth is unknown, which keeps it out of the ordering here.
    const due = { next: 10, lastLevel: 0 };
    session.deedSchedule.set(veteran.RecordID, { ...due, next: 9, count: 3 });
    session.deedSchedule.set(stranger.RecordID, { ...due, count: 0 });
    session.deedSchedule.set(galeon.RecordID, { ...due, count: 0 });
    session.craft.currentDay = 9;
    expect(listenUntil(12).map((deed) => deed.recordId)).toEqual([
      galeon.RecordID,
      stranger.RecordID,
      veteran.RecordID,
    ]);
  });

  // Both are unique customers, so the different answers come from whether they have quotes.
  // Retiring the sword silences even the one who has them.
  it('may be of those who keep silent', () => {
    const [valdo, galeon] = [1003, 1001].map((id) => arm(session.customer.generateUniqueCustomer(id)));
    expect([session.isDeedBearer(valdo!), session.isDeedBearer(galeon!)]).toEqual([false, true]);
    session.craft.observationSystem.markRetired(galeon!.SwordID, 1);
    expect(session.isDeedBearer(galeon!)).toBe(false);
  });

  it('fights where the last errand led, else near home', () => {
    const owner = arm(meetCustomer(session));
    const home = session.deedGroundFor(owner, 0);
    expect(home.via).toBe('home');
    session.noteErrandGround(0, owner.CustomerID, 'abyss');
    expect(session.deedGroundFor(owner, 0)).toMatchObject({ ground: { id: 'abyss' }, via: 'errand' });
    // Seven turns are past the window for recent errands. The count passed is the same as before,
    // so the ground at home must be the same too.
    session.craft.currentDay += 7;
    expect(session.deedGroundFor(owner, 0)).toEqual(home);
  });

  it('reports how much an adventurer has grown', () => {
    const adventurer = session.craft.questSystem.getAdventurer(30)!;
    const customerId = session.customer.addNewCustomer(adventurer.Name);
    session.craft.personLinkManager.registerPerson(adventurer.Name, customerId, 30);
    arm(customerId);
    // Day 8 takes in the latest first deed, day 6, but not the earliest second one, day 12. The
    // first deed finds the level that was noted when the schedule was made, so it has no growth to
    // report.
    const [first] = listenUntil(8);
    expect(first).not.toHaveProperty('levelTo');
    const before = adventurer.Level;
    adventurer.Level += 2;
    const [second] = listenUntil(20);
    expect(second).toMatchObject({ levelFrom: before, levelTo: before + 2, adventurerId: 30 });
    expect(second!.message).toContain(` Lv.${before} → ${before + 2}`);
  });
});

describe('renown', () => {
  // All amounts start at zero and no trust fields are set, so whatever a test finds there was
  // written by the method under test.
  const outcomeOf = (owner: OwnerRecord, type: string, faction?: string): OwnerOutcome => ({
    ...{ recordId: owner.RecordID, type, ownerName: owner.OwnerName, fame: 0, infamy: 0, gold: 0 },
    ...{ victims: 0, factionDelta: 0, faction },
  });

  /** A bearer whose sword has made a good person better, and whose deed is due. */
  function armValiant(): OwnerRecord {
    const owner = arm(meetCustomer(session));
    Object.assign(owner, { CurrentErosion: 40, Ambition: 0, Ethics: 100 });
    // Setting the entry before any tick keeps the usual first delay from being worked out, so the
    // deed falls on the very next day.
    session.deedSchedule.set(owner.RecordID, { next: session.getDay() + 1, lastLevel: 0, count: 0 });
    return owner;
  }

  it('follows a deed of valour, but not twice in a row', () => {
    const { OwnerName: name } = armValiant();
    const deeds = listenUntil(session.getDay() + 1);
    const fame = session.getReputation();
    session.applyDeedRenown(deeds);
    expect(deeds).toMatchObject([{ tone: 'valiant', fameGain: 1, renownTurns: 1 }]);
    // The tick hands out copies, so the renown has to be written both to the deeds passed in and
    // to the log.
    expect(session.getSwordDeeds()).toEqual(deeds);
    expect(session.getReputation()).toBe(fame + 1);
    expect(session.getShopRenown()).toMatchObject({ name, turns: 1, trafficPercent: 20, source: 'deed' });

    // This second bearer is valiant as well, yet neither the reputation nor the name on everyone's
    // lips may change.
    armValiant();
    session.applyDeedRenown(listenUntil(session.getDay() + 1));
    expect([session.getReputation(), session.getShopRenown()?.name]).toEqual([fame + 1, name]);
  });

  it('stays with a hero', () => {
    armValiant();
    session.shopRenown = { name: 'ニナ', turns: 1, trafficPercent: 50, wtpPercent: 10, source: 'hero' };
    session.applyDeedRenown(listenUntil(2));
    expect([session.getReputation(), session.getShopRenown()?.name]).toEqual([0, 'ニナ']);
  });

  // Trust ends at 100, so from 96 only 4 can be gained. At the limit the outcome carries no
  // trustDelta at all, rather than a zero.
  it('makes a hero trust the shop more', () => {
    const owner = arm(meetCustomer(session, { trust: 96 }));
    const outcome = outcomeOf(owner, 'Hero');
    session.applyHeroTrust(outcome);
    expect(outcome).toMatchObject({ trustOf: owner.OwnerName, trustDelta: 4 });
    const again = outcomeOf(owner, 'Hero');
    session.applyHeroTrust(again);
    expect(again).not.toHaveProperty('trustDelta');
  });

  it('turns the circle of a berserk owner against the shop', () => {
    const lumiel = 1002;
    const cardinal = 1020;
    for (const customerId of [lumiel, cardinal]) {
      session.customer.generateUniqueCustomer(customerId);
      session.getCustomerNature(customerId).trust = 50;
    }
    // The stranger has the same affiliation and has visited, yet keeps a trust of 50, so these two
    // things alone do not bring distrust. The cardinal falls from 50 to 38, the 12 that the
    // outcome reports.
    const stranger = meetCustomer(session, { affiliation: '教会' } satisfies Partial<CustomerNature>);
    session.customer.recordVisit(cardinal);
    session.customer.recordVisit(stranger);
    const outcome = outcomeOf(arm(meetCustomer(session)), 'Berserk', '教会');
    session.applyBerserkDistrust(outcome);
    const trusts = [lumiel, cardinal, stranger].map((id) => session.getCustomerNature(id).trust);
    expect(trusts).toEqual([50, 38, 50]);
    expect(outcome).toMatchObject({ circle: '教会', circleTrustDelta: -12 });
  });
});
