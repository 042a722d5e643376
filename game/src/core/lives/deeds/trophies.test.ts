/*
 * Tests the two ways in which a trophy reaches the shop, brought by a veteran or taken from the
 * foe of a recent deed, and the three answers the smith can give. The shop stands at day 30 and
 * one adventurer is made a sure visitor, so the luck of the roll plays no part. One visit can be
 * pending at a time, and many checks turn on whether that place is filled, kept or emptied.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { meetCustomer, offerSword, openTestShop } from '../../counter/test-counter.ts';
import { INVITED_CUSTOMER_BASE } from '../../rules/people/person-ids.ts';
import type { GameSession } from '../../session/game-session.ts';
import type { SwordDeed, TrophyVisit } from './deed-records.ts';

/**
 * The only adventurer whom callHunter leaves above level 1. The id also shows in the visitor's
 * customer number, which is the base for invited guests plus 40.
 */
const HUNTER = 40;
let session: GameSession;

beforeEach(() => {
  session = openTestShop();
  // Day 30 is late enough for a visit without any reputation. One day less is not, as a test below
  // shows.
  session.craft.currentDay = 30;
});

/** An adventurer who likes the shop, and is sure to come. */
function callHunter(): TrophyVisit {
  // May be called again in the same test, since each step sets a value instead of adding to it.
  const { questSystem } = session.craft;
  for (const adventurer of questSystem.getAllAdventurers()) adventurer.Level = 1;
  questSystem.getAdventurer(HUNTER)!.Level = 20;
  // The method takes a change, so the current value is subtracted to land on exactly 60.
  session.requests.adjustAffinity(HUNTER, 60 - session.requests.getAffinity(HUNTER));
  // The roll is between 0 and 99, so a chance of 100 cannot miss, and a cooldown of 0 never holds
  // a visit back.
  session.setTrophyBalance({ chancePercent: 100, cooldownDays: 0 });
  // The result can still be null when the shop is too young, despite the type. One test relies on
  // that.
  return session.maybeOfferTrophyVisit()!;
}

describe('a veteran with a trophy', () => {
  it('comes on the next turn, under a number of their own', () => {
    const visit = callHunter();
    const { Name } = session.craft.questSystem.getAdventurer(HUNTER)!;
    expect(visit).toMatchObject({
      customerId: INVITED_CUSTOMER_BASE + HUNTER,
      adventurerId: HUNTER,
      customerName: Name,
      rarity: 'Legendary',
      quantity: 1,
    });
    // Level 20 gives 70 + 20 plus 0 to 14, so 90 to 104 before the cap of 100.
    expect(visit.quality).toBeGreaterThanOrEqual(90);
    expect(session.scheduledCustomers).toMatchObject([{ customerId: visit.customerId, day: 31 }]);
    // The chance is still 100 here, so the pending visit alone is what stops a second one.
    expect(session.maybeOfferTrophyVisit()).toBeNull();
  });

  it('comes again when the shop closes too early', () => {
    const { customerId } = callHunter();
    session.beginDay();
    // Nobody answers the visitor on these days, and still each new day has to put them in the
    // queue again.
    while (session.getDay() < 35) {
      session.beginDay();
      expect(session.todayCustomerQueue).toContain(customerId);
    }
    expect(session.getTrophyVisit()?.customerId).toBe(customerId);
  });

  it('waits until the shop has a name or some years', () => {
    session.craft.currentDay = 29;
    expect(callHunter()).toBeNull();
    // The day is still 29, so the reputation alone now opens the way.
    session.craft.setReputation(40);
    expect(callHunter()).not.toBeNull();
  });

  it('is followed by no other for a good while', () => {
    callHunter();
    // Only the cooldown changes, and the chance of 100 set by callHunter stays. The last visit was
    // on day 30, so day 43 is 13 days on and too early, while day 44 is 14 days on and enough.
    session.setTrophyBalance({ cooldownDays: 14 });
    session.resolveTrophy('decline');
    session.craft.currentDay += 13;
    expect(session.maybeOfferTrophyVisit()).toBeNull();
    session.craft.currentDay += 1;
    expect(session.maybeOfferTrophyVisit()).not.toBeNull();
  });

  it('makes room for others once the bearer has died', () => {
    const { customerId } = callHunter();
    // With no chance of a new visit, an empty place at the end can only mean that the old one was
    // cleared. The first call shows that it stays while the bearer lives.
    session.setTrophyBalance({ chancePercent: 0 });
    expect([session.maybeOfferTrophyVisit(), session.getTrophyVisit() !== null]).toEqual([null, true]);
    // The heir takes over the same customer number, so the change has to be noticed by more than
    // the number.
    session.customer.startNextGeneration(customerId, '跡取り');
    session.maybeOfferTrophyVisit();
    expect(session.getTrophyVisit()).toBeNull();
  });
});

describe('the smith’s answer', () => {
  // Looked up at each call, so it gives the trust after the answer and not that at the time of the
  // offer.
  const trustOf = ({ customerId }: TrophyVisit) => session.getCustomerNature(customerId).trust;
  const stockOf = ({ materialId }: TrophyVisit) =>
    session.craft.materialManager.getMaterialQuantity(materialId);

  it('has to be to somebody', () => {
    expect(session.resolveTrophy('buy')).toMatchObject({ ok: false, message: '携えてきた者はいない' });
  });

  it('may be no', () => {
    const visit = callHunter();
    const answer = session.resolveTrophy('decline');
    expect(answer.message).toBe(
      `${visit.customerName}は「${visit.materialName}」を袋へ戻した。持って帰るという`,
    );
    // Refusing costs affinity, from 60 down to 56. The trust of 54 is the measure for the other
    // answers: buying ends at 64 and a promise at 72.
    expect([stockOf(visit), trustOf(visit), session.requests.getAffinity(HUNTER)]).toEqual([0, 54, 56]);
    expect(session.getTrophyVisit()).toBeNull();
  });

  it('may be gold, if there is enough', () => {
    const visit = callHunter();
    const price = visit.trueValue.toLocaleString('en');
    // One coin short must fail and leave the visit as it was, so that the smith can try again. The
    // exact price is then enough and leaves 0 gold.
    session.craft.playerGold = visit.trueValue - 1;
    expect(session.resolveTrophy('buy')).toMatchObject({
      ok: false,
      message: `資金が足りない（${price}G 必要）`,
    });
    expect(session.getTrophyVisit()).toEqual(visit);
    session.craft.playerGold = visit.trueValue;
    expect(session.resolveTrophy('buy')).toMatchObject({
      ok: true,
      paid: visit.trueValue,
      message: `「${visit.materialName}」を ${price}G で買い取った`,
    });
    expect([session.getGold(), stockOf(visit), trustOf(visit)]).toEqual([0, 1, 64]);
    expect(session.getTrophyNamesLearned()).toBe(1);
  });

  it('may be a promise, which leaves a wish with time enough', () => {
    const visit = callHunter();
    expect(session.resolveTrophy('commission').message).toBe(
      `「${visit.materialName}」を託された — ${visit.desiredCategory}を打つ約束が残った`,
    );
    expect([stockOf(visit), trustOf(visit), session.getReputation()]).toEqual([1, 72, 4]);
    const [wish] = session.getActiveCustomerWishes();
    // The wish asks for 10 less than the quality of the material, 80 to 90 for this visitor, so
    // the limit of 95 is not reached. It ends 28 days after day 30.
    expect(wish).toMatchObject({
      customerId: visit.customerId,
      desiredCategory: visit.desiredCategory,
      minQuality: Math.min(95, visit.quality - 10),
      expireDay: 58,
      note: `${visit.customerName}「${visit.foeName}から獲った『${visit.materialName}』で、${visit.desiredCategory}を打ってくれ」`,
    });
    expect(session.reputation.getDeeds()).toMatchObject([{ kind: 'honored', subject: visit.materialName }]);
    // This trophy came from a veteran and not from a deed, so there is no special line on
    // delivery.
    expect(session.deedDeliveredLine(wish!)).toBeUndefined();
  });

  it.each(['buy', 'commission'] as const)('cannot be %s with a full store', (choice) => {
    const visit = callHunter();
    // Plenty of gold makes sure that the full store is the reason for the refusal. Neither the
    // gold nor the visit may be touched by it.
    session.craft.playerGold = 9999999;
    session.craft.materialManager.setCapacity(0);
    expect(session.resolveTrophy(choice)).toMatchObject({
      ok: false,
      message: '素材倉庫が一杯で受け取れない',
    });
    expect([session.getGold(), session.getTrophyVisit()]).toEqual([9999999, visit]);
  });
});

describe('the spoils of a deed', () => {
  // Puts a deed straight into the log without waiting for a tick. The sword is really sold,
  // because a trophy needs an owner record that matches the sword and the customer. The given
  // fields come last and so replace the defaults.
  function doDeed(fields: Partial<SwordDeed> = {}): SwordDeed {
    const customerId = meetCustomer(session, { trust: 100 });
    const swordId = offerSword(session, { SwordName: '暁' });
    const recordId = session.craft.sellSwordToBuyer(swordId, {
      name: session.customer.getCustomerName(customerId),
      customerId,
      lifespanDays: 90,
    });
    const deed: SwordDeed = {
      deedId: session.nextDeedId++,
      day: session.getDay(),
      ...{ recordId, swordId, swordName: '暁', ownerName: '客', customerId, adventurerId: 0 },
      ...{ groundId: 'ashfall', groundName: '灰降る火口', foeId: 'crater_drake', foeName: '火口の竜' },
      ...{ tone: 'steady', via: 'home', textKey: '', message: '' },
      ...fields,
    };
    session.swordDeeds.push(deed);
    return deed;
  }

  it('are brought to the smith whose sword did it', () => {
    session.setDeedTrophyBalance({ baseChancePercent: 100, maxChancePercent: 100 });
    const { deedId, customerId } = doDeed();
    const visit = session.maybeOfferDeedTrophy()!;
    expect(visit).toMatchObject({
      ...{ customerId, deedId, deedSword: '暁', deedGround: '灰降る火口', foeName: '火口の竜' },
      rarity: 'Epic',
    });
    const material = session.craft.materialManager.getMaterialData(visit.materialId)!;
    // The material has to be something that this foe can leave behind, here dragon parts from a
    // drake.
    expect(material.Category).toBe('竜素材');

    session.resolveTrophy('commission');
    const [wish] = session.getActiveCustomerWishes();
    // The same promise as with a veteran, but this wish goes back to a deed and so has a line of
    // its own.
    expect(session.deedDeliveredLine(wish!)).toBe(
      `${visit.customerName}は打ち上がった剣を受け取り、しばらく黙って刃を見ていた。`,
    );
    // The new deed is certain to yield a trophy and the promise has freed the place, so the
    // cooldown is what holds this one back.
    doDeed();
    expect(session.maybeOfferDeedTrophy()).toBeNull();
  });

  it('are offered by a quarter of the best friends at most, and each deed has one chance', () => {
    session.setDeedTrophyBalance({ cooldownTurns: 0 });
    let offered = 0;
    // Whether a deed yields a trophy follows from a hash of its id, so the share is the same on
    // each run. The limits stand for more than 60 and fewer than 120 of the 400.
    for (let deed = 0; deed < 400; deed++) {
      doDeed();
      if (session.maybeOfferDeedTrophy()) offered += 1;
      // The place is emptied so that the second call fails for the deed itself: it has had its one
      // chance, whether or not that brought anything.
      session.trophyVisit = null;
      expect(session.maybeOfferDeedTrophy()).toBeNull();
    }
    expect(offered / 400).toBeGreaterThan(0.15);
    expect(offered / 400).toBeLessThan(0.3);
  });

  // Each row spoils one condition. Day 26 is four days back and outside the window, an unknown foe
  // has no drops, a retired sword is no longer held, and a trust of 29 is too low.
  it.each<[string, () => void]>([
    ['old', () => doDeed({ day: 26 })],
    ['of an unknown foe', () => doDeed({ foeId: 'nobody' })],
    ['of a lost sword', () => void session.craft.observationSystem.markRetired(doDeed().swordId, 30)],
    [
      'of one who thinks little of the shop',
      () => (session.getCustomerNature(doDeed().customerId).trust = 29),
    ],
  ])('do not come of a deed that is %s', (_what, prepare) => {
    // With the chance at 100 the hash cannot be the cause, so a null must come from the condition
    // that the row breaks.
    session.setDeedTrophyBalance({ baseChancePercent: 100, maxChancePercent: 100 });
    prepare();
    expect(session.maybeOfferDeedTrophy()).toBeNull();
  });
});
