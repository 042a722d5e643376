/*
 * Plays cases through the public methods of the book, with a `CaseTown` supplying the day, people,
 * swords, wishes and gold. Each test starts with a new town and an empty book, then usually offers
 * and accepts a case, prepares it, and lets turns pass before looking at the record. The town's
 * day and the book move together only through `passTurns`, so a journey or deadline does nothing
 * until it is called. Outcomes that depend on chance are pinned by choosing a world seed for the
 * wanted roll.
 */
import { beforeEach, describe, expect, test } from 'vitest';
import { ContinuingCaseSystem } from './continuing-cases.ts';
import { CaseTown } from './test-case-town.ts';

const NINA = 1021;
const FILO = 1023;

let town: CaseTown;
let book: ContinuingCaseSystem;

beforeEach(() => {
  town = new CaseTown();
  book = new ContinuingCaseSystem();
  town.addPerson(NINA);
  town.addPerson(FILO);
});

function record(id: number) {
  return book.getRecords().find((found) => found.id === id)!;
}

/**
 * The day advances before the tick, so the book sees each new day once and no day is skipped.
 */
function passTurns(count: number): void {
  for (let i = 0; i < count; i++) {
    town.day++;
    book.tick(town.context());
  }
}

/** World seeds give the rolls 0 to 99; this finds one that gives the first case the roll wanted. */
function seedForRoll(wanted: number): number {
  for (let seed = 0; ; seed++) {
    const trial = new ContinuingCaseSystem();
    trial.offer('convoy', [], 1, seed);
    if (trial.getRecords()[0]?.roll === wanted) return seed;
  }
}

function acceptConvoy(roll = 0): number {
  const id = book.offer('convoy', [NINA, FILO], town.day, seedForRoll(roll));
  expect(book.accept(id, town.context())).toBe(true);
  return id;
}

/**
 * Both halves are needed: the town must show the sword on Nina, and the book must hear of the
 * sale. A sword that she merely carries does not count for the convoy.
 */
function armNina(paid = 500): void {
  town.arm(NINA, 7, 50);
  const delivery = { customerId: NINA, swordId: 7, recordId: 70, paid, day: town.day };
  book.sale(delivery, town.context());
}

describe('offers', () => {
  test('a kind rests for six turns after its last case, and a settled convoy never comes back', () => {
    const id = acceptConvoy();
    expect(book.canOffer('convoy', 500)).toBe(false);
    book.cancel(id, town.context());
    expect(record(id).stage).toBe('cancelled');
    // The case ended on day 10. Day 15 is five turns later and still too early; day 16 is the
    // sixth and allows a new offer.
    expect([15, 16].map((day) => book.canOffer('convoy', day))).toEqual([false, true]);

    // Seed 0 with case id 2 gives the roll 73, above the chance of 60, so the small cargo comes
    // home empty. Settling without buying still closes the case, and that stage bars further
    // convoys.
    const second = book.offer('convoy', [NINA, FILO], 16, 0);
    book.accept(second, town.context());
    armNina();
    book.configure(second, 'direct', 'small', town.context());
    book.depart(second, town.context());
    passTurns(2);
    expect(book.settle(second, false, town.context())).toBe(true);
    expect(record(second).stage).toBe('closed');
    expect(book.canOffer('convoy', 5000)).toBe(false);
    expect(book.canOffer('city', 5000)).toBe(true);
  });

  test('only two cases are under way at once, and three can be tracked', () => {
    for (const id of [1, 2, 3, 4]) town.addPerson(id);
    const ids = [
      book.offer('convoy', [NINA, FILO], 1, 0),
      book.offer('investigation', [1], 1, 0),
      book.offer('cooperation', [2, 3], 1, 0),
      book.offer('city', [4, 1], 1, 0),
    ];
    // The third case is refused for the limit alone, as its people are free. Being merely offered
    // does not use up one of the two places.
    expect(ids.map((id) => book.accept(id, town.context()))).toEqual([true, true, false, false]);
    expect(ids.map((id) => book.track(id))).toEqual([true, true, true, false]);
    // Tracking is a switch: this call takes the mark off the first case, which makes room for the
    // fourth.
    expect(book.track(ids[0]!)).toBe(true);
    expect(book.track(ids[3]!)).toBe(true);
  });

  test('an offer waits for ever, but not for the dead', () => {
    const id = book.offer('convoy', [NINA, FILO], 1, 0, { personIdentities: { [NINA]: 'c:1021' } });
    passTurns(50);
    expect(record(id).stage).toBe('offered');
    // The customer id stays the same and only the identity behind it changes. The book must treat
    // that as another person, even in a case that was not accepted yet.
    town.people.get(NINA)!.identity = 'a:3:2:0';
    passTurns(1);
    expect(record(id).stage).toBe('interrupted');
  });
});

describe('transport', () => {
  test('a convoy needs the very sword that its guard bought for it', () => {
    const id = acceptConvoy();
    // Sword 3 was not reported as a sale, so the preview finds no usable guard and gives a chance
    // of 0.
    town.arm(NINA, 3);
    book.configure(id, 'direct', 'small', town.context());
    expect(book.previewDeparture(id, town.context())).toMatchObject({ ok: false, chance: 0 });
    armNina();
    expect(book.previewDeparture(id, town.context())).toEqual({
      ok: true,
      chance: 60,
      turns: 2,
      fee: 20,
      quantity: 2,
    });
    town.people.get(FILO)!.busy = true;
    expect(book.previewDeparture(id, town.context())).toMatchObject({ ok: false, turns: 0 });
    town.people.get(FILO)!.busy = false;
    // Sword 9 replaces the one sold for the convoy. The recorded sale of sword 7 no longer helps,
    // because the guard must still carry that very sword at departure.
    town.arm(NINA, 9);
    expect(book.depart(id, town.context())).toBe(false);
  });

  test.each([
    // route, cargo, surveyed, strengths, chance, fee
    ['convoy', 'detour', 'selected', true, [50], 95, 20],
    ['convoy', 'direct', 'extra', false, [0], 25, 80],
    ['cooperation', 'direct', 'small', false, [30, 60], 60, 180],
  ] as const)('%s on the %s road with %s cargo', (kind, route, cargo, surveyed, strengths, chance, fee) => {
    const id = book.offer(kind, [NINA, FILO], town.day, 0);
    book.accept(id, town.context());
    if (surveyed) {
      expect(book.surveyConvoy(id, town.context())).toBe(true);
      // Only Filo rides out on the survey. The other participant stays free, since an inquiry
      // occupies its traveller alone. The turn that follows brings the report in before the cargo
      // is prepared.
      expect(book.isBusy(FILO)).toBe(true);
      expect(book.isBusy(NINA)).toBe(false);
      passTurns(1);
    }
    // The length of `strengths` decides how many people are armed: Nina alone for a convoy, both
    // of them for the joint transport. Each gets a different sword and sale record.
    strengths.forEach((power, i) => {
      const person = [NINA, FILO][i]!;
      town.people.get(person)!.power = power;
      town.arm(person, 7 + i, 200);
      book.sale(
        { customerId: person, swordId: 7 + i, recordId: 70 + 10 * i, paid: 1, day: 1 },
        town.context(),
      );
    });
    expect(book.configure(id, route, cargo, town.context())).toBe(true);
    expect(book.previewDeparture(id, town.context())).toMatchObject({ ok: true, chance, fee });
  });

  test('a whole direct cargo comes cheaper; a partial one is short by two units and costs trust', () => {
    // The chance here is 60, so these rolls lie on either side of the limit: 59 succeeds and 60
    // does not. A small cargo holds two units, so a loss of two leaves none.
    const arrivals = [
      { roll: 59, price: 270, quantity: 2, trust: 52 },
      { roll: 60, price: 300, quantity: 0, trust: 49 },
    ];
    for (const { roll, price, quantity, trust } of arrivals) {
      // Each round needs its own book: `seedForRoll` is right only for case id 1, and a convoy
      // settled in the first round would bar the second offer.
      town = new CaseTown();
      book = new ContinuingCaseSystem();
      town.addPerson(NINA);
      town.addPerson(FILO);
      const id = acceptConvoy(roll);
      armNina();
      book.configure(id, 'direct', 'small', town.context());
      expect(book.depart(id, town.context())).toBe(true);
      passTurns(1);
      expect(record(id).stage).toBe('travelling');
      passTurns(1);
      expect(record(id)).toMatchObject({ stage: 'result', price, quantity, sellerId: FILO });
      expect(town.people.get(FILO)!.trust).toBe(trust);
      // Nothing came back, so there is nothing to buy.
      expect(book.settle(id, true, town.context())).toBe(quantity > 0);
    }
  });

  test('a guard who lost the sword on the way loses the cargo', () => {
    const id = acceptConvoy();
    armNina();
    book.configure(id, 'direct', 'small', town.context());
    book.depart(id, town.context());
    // The sword goes missing after departure. The direct road takes two turns, so the loss has its
    // effect by the time the cargo is due.
    town.people.get(NINA)!.swordId = undefined;
    passTurns(2);
    expect(record(id).stage).toBe('interrupted');
  });

  test('preparation ends with its deadline', () => {
    const id = acceptConvoy();
    // Accepted on day 10, the case has until day 16. Attention is asked for one turn ahead, so 14
    // is too early and 15 is not. Day 16 itself can still be used; the case ends on day 17.
    expect(book.needsAttention(14)).toBe(false);
    expect(book.needsAttention(15)).toBe(true);
    passTurns(6);
    expect(record(id).stage).toBe('preparing');
    passTurns(1);
    expect(record(id).stage).toBe('interrupted');
  });
});

describe('settlement', () => {
  // Brings one unit home at a price of 300 by the detour, which takes four turns. The rolls used
  // below all arrive whole, so they differ only in how the seller answers a lower price.
  function arrivedCargo(roll: number): number {
    const id = acceptConvoy(roll);
    armNina();
    book.configure(id, 'detour', 'selected', town.context());
    book.depart(id, town.context());
    passTurns(4);
    expect(record(id)).toMatchObject({ stage: 'result', price: 300, quantity: 1 });
    return id;
  }

  test('a refused lower price stays refused, and the full price still buys', () => {
    const id = arrivedCargo(40); // (40 + 53) % 100 is above any trust
    const gold = town.gold;
    const entries = record(id).entries.length;
    // 0.9 is not among the permitted factors, so it fails without asking the seller and leaves no
    // entry. The first 0.8 offers 240, gets a refusal and writes one entry; the second finds 240
    // among the refused prices and writes nothing.
    expect(book.settle(id, true, town.context(), 0.9)).toBe(false);
    expect(book.settle(id, true, town.context(), 0.8)).toBe(false);
    expect(book.settle(id, true, town.context(), 0.8)).toBe(false);
    expect(record(id).entries).toHaveLength(entries + 1);
    expect(record(id).purchaseReply?.vars).toEqual({ price: 240 });
    expect(town.gold).toBe(gold);
    // The full price skips the seller's roll, so an earlier refusal does not stand in its way.
    expect(book.settle(id, true, town.context())).toBe(true);
    expect(town.gold).toBe(gold - 300);
  });

  test('an accepted lower price costs trust', () => {
    const id = arrivedCargo(50); // (50 + 53) % 100 = 3
    const trust = town.people.get(FILO)!.trust!;
    // 3 lies below the 25 that are added to the seller's trust, so the offer of 240 is accepted.
    // The lower price takes 4 from that trust.
    expect(book.settle(id, true, town.context(), 0.8)).toBe(true);
    expect(record(id)).toMatchObject({ stage: 'closed', purchase: 240 });
    expect(town.people.get(FILO)!.trust).toBe(trust - 4);
  });

  test('a full store changes nothing', () => {
    const id = arrivedCargo(0);
    town.storeIsFull = true;
    // Comparing the saved text covers the whole book. The purchase has to be refused before the
    // record, the trust or the entries are touched.
    const before = JSON.stringify(book.save());
    expect(book.settle(id, true, town.context())).toBe(false);
    expect(JSON.stringify(book.save())).toBe(before);
  });
});

describe('investigation', () => {
  const TRUE_PLACE = '晶洞の洞';

  function acceptRumour(seed = 0): number {
    town.addPerson(1);
    const details = { materialId: 5, truth: TRUE_PLACE, locations: [TRUE_PLACE, '霧の湿地'] };
    const id = book.offer('investigation', [1], town.day, seed, details);
    expect(book.accept(id, town.context())).toBe(true);
    return id;
  }

  test('testimony, trace and sample lead to the material, which stays hidden until then', () => {
    const id = acceptRumour(seedForRoll(0));
    const send = (place: string, purpose: 'testimony' | 'trace' | 'sample', thorough = false) =>
      book.investigate(id, 1, place, purpose, thorough, town.context());

    // A sample cannot be sent for before the earlier evidence exists, even when the place is
    // right.
    expect(send(TRUE_PLACE, 'sample')).toBe(false);
    expect(send('霧の湿地', 'testimony')).toBe(true);
    passTurns(1);
    // The testimony names the true place although the traveller was sent to the other one. A
    // trace, in contrast, tells only whether the searched place is right.
    expect(record(id).evidence).toEqual([`testimony:${TRUE_PLACE}`]);
    expect(send('霧の湿地', 'trace')).toBe(true);
    passTurns(1);
    expect(record(id).evidence[1]).toMatch(/^negative:c:1:/);
    expect(send(TRUE_PLACE, 'trace')).toBe(true);
    passTurns(1);
    // `materialId` is left out until the evidence holds a confirmation, which the sample brings.
    // `truth` is left out at any stage.
    expect(book.list()[0]).not.toHaveProperty('materialId');
    expect(book.list()[0]).not.toHaveProperty('truth');

    // Three trips before this one: (0 + 17 * 4) % 100 = 68 is below the 75 of a thorough search.
    expect(send(TRUE_PLACE, 'sample', true)).toBe(true);
    passTurns(2);
    expect(record(id)).toMatchObject({ stage: 'result', quantity: 1, price: 300, sellerId: 1 });
    expect(book.list()[0]).toMatchObject({ materialId: 5 });
  });

  test('nobody repeats the same search within one season', () => {
    const id = acceptRumour();
    const preview = () => book.previewInvestigation(id, 1, '霧の湿地', 'trace', false, town.context()).reason;
    book.investigate(id, 1, '霧の湿地', 'trace', false, town.context());
    passTurns(1);
    expect(preview()).toBe('同じ条件では調査済み。相手・規模・季節を変える');
    // The first turn stays within the season of the search, and these two lead out of it, so the
    // same order becomes possible again.
    passTurns(2);
    expect(preview()).toBe('');
  });

  test('a trip that could not be made is over: the traveller’s later death does not end the case', () => {
    const id = acceptRumour();
    // This traveller is not one of the people of the case and matters only through the inquiry.
    // The later death is harmless only if the failed trip has removed that inquiry, because the
    // tick checks a traveller who is still recorded.
    const traveller = town.addPerson(2);
    book.investigate(id, 2, TRUE_PLACE, 'trace', false, town.context());
    traveller.available = false;
    passTurns(1);
    expect(record(id).stage).toBe('decision');
    traveller.alive = false;
    passTurns(1);
    expect(record(id).stage).toBe('decision');
  });

  test('attempts of older saves name the person behind the customer id', () => {
    const id = acceptRumour();
    book.investigate(id, 1, '霧の湿地', 'trace', false, town.context());
    const state = book.save();
    state.cases[0]!.attempts = ['1:1:霧の湿地:trace:false'];
    const loaded = new ContinuingCaseSystem();
    loaded.load(state);
    // The leading customer id 1 is replaced by the identity from the context; the second 1 and the
    // rest of the key stay as they are.
    loaded.resumeForPhase2({ ...town.context(), identityAt: () => 'a:9:1:0' });
    expect(loaded.getRecords()[0]!.attempts).toEqual(['a:9:1:0:1:霧の湿地:trace:false']);
  });
});

describe('orders', () => {
  test('a city case ends with its two wishes', () => {
    const id = book.offer('city', [NINA, FILO], town.day, 0);
    book.accept(id, town.context());
    // The offer named no wishes, so accepting the case asks the town for one from each person.
    expect(record(id).wishIds).toEqual([1, 2]);
    expect(book.prioritize(id, FILO, town.context())).toBe(true);
    expect(town.invited).toEqual([FILO]);
    town.wishes[0]!.active = false;
    passTurns(1);
    expect(record(id).stage).toBe('preparing');
    // The wish has to show as fulfilled before the sale is reported. With the other wish already
    // ended, this sale brings the result without another turn.
    Object.assign(town.wishes[1]!, { active: false, fulfilled: true });
    book.sale({ customerId: FILO, swordId: 4, recordId: 40, paid: 900, day: town.day }, town.context());
    expect(record(id)).toMatchObject({ stage: 'result', fulfilled: [FILO] });
    // There is no material in a city case, so buying fails and only settling without it ends the
    // case.
    expect(book.settle(id, true, town.context())).toBe(false);
    expect(book.settle(id, false, town.context())).toBe(true);
  });

  test('a competition cannot begin when both wishes have ended', () => {
    const wish = { category: '片手剣', quality: 20, deadline: 14, fulfilled: false, active: false };
    town.wishes = [
      { id: 1, person: NINA, ...wish },
      { id: 2, person: FILO, ...wish },
    ];
    const id = book.offer('competition', [NINA, FILO], town.day, 0, { wishIds: [1, 2], sourceSword: 8 });
    expect(book.accept(id, town.context())).toBe(false);
    // One active and one fulfilled wish are enough, since both count as present and one can still
    // be served. The deadline comes from the active wish: 14, not the usual six turns from day 10.
    town.wishes[0]!.active = true;
    town.wishes[1]!.fulfilled = true;
    expect(book.accept(id, town.context())).toBe(true);
    expect(record(id).deadline).toBe(14);
  });

  test('a competition that nobody took up ends with the last of the two wishes', () => {
    const wish = { category: '片手剣', quality: 20, deadline: 14, fulfilled: false, active: true };
    town.wishes = [
      { id: 1, person: NINA, ...wish },
      { id: 2, person: FILO, ...wish, active: false },
    ];
    const id = book.offer('competition', [NINA, FILO], town.day, 0, { wishIds: [1, 2], sourceSword: 8 });
    passTurns(1);
    expect(record(id).stage).toBe('offered');
    town.wishes[0]!.active = false;
    passTurns(1);
    expect(record(id).stage).toBe('closed');
  });
});

describe('succession', () => {
  test('an heir takes a journey on as a new offer, and a result with its goods', () => {
    const id = acceptConvoy();
    armNina();
    book.configure(id, 'direct', 'small', town.context());
    book.depart(id, town.context());
    town.people.delete(FILO);
    // The heir is alive but not available. That does not disturb the waiting offer for ten turns;
    // it only prevents accepting it.
    town.addPerson(30, { available: false });
    book.succeedPerson(FILO, 30, town.day, 'フィロ', 'フィロの子', 'c:30');
    expect(record(id)).toMatchObject({
      stage: 'offered',
      people: [NINA, 30],
      sellerId: 30,
      title: '受け継がれた荷',
    });
    expect(record(id)).not.toHaveProperty('due');
    expect(book.hasInheritedWork(30)).toBe(true);
    passTurns(10);
    expect(book.accept(id, town.context())).toBe(false);
    town.people.get(30)!.available = true;
    expect(book.accept(id, town.context())).toBe(true);
  });

  test('without an heir, or with one who takes part already, the case ends', () => {
    // A missing heir and Nina, who is already in the case, lead to the same end.
    for (const heir of [null, NINA]) {
      book = new ContinuingCaseSystem();
      const id = acceptConvoy();
      book.succeedPerson(FILO, heir, town.day, 'フィロ', 'ニナ');
      expect(record(id).stage).toBe('interrupted');
    }
  });
});

describe('saving', () => {
  test('a saved book gives the same text again', () => {
    // The cancelled case puts a finished one into the save beside the travelling one, so both ways
    // of storing cases are covered.
    book.cancel(book.offer('city', [NINA, FILO], 1, 3), town.context());
    const id = acceptConvoy();
    armNina();
    book.configure(id, 'direct', 'small', town.context());
    book.depart(id, town.context());
    const text = JSON.stringify(book.save());
    const loaded = new ContinuingCaseSystem();
    loaded.load(JSON.parse(text));
    expect(JSON.stringify(loaded.save())).toBe(text);
    expect(JSON.stringify(loaded.list())).toBe(JSON.stringify(book.list()));
    expect(loaded.isBusy(NINA)).toBe(true);
  });

  test('a case that rested in an older save goes on, or closes when its people have changed', () => {
    const id = acceptConvoy();
    const state = book.save();
    state.cases[0]!.phase1SuspendedDay = 12;
    town.day = 40;
    for (const [identity, stage] of [
      ['c:1021', 'preparing'],
      ['a:1:2:0', 'interrupted'],
    ] as const) {
      // The case remembers Nina as `c:1021`. With the same identity it goes on, its deadline moved
      // by the 28 turns from day 12 to day 40; with another it closes.
      town.people.get(NINA)!.identity = identity;
      book.load(structuredClone(state));
      expect(book.cancel(id, town.context())).toBe(false);
      book.resumeForPhase2(town.context());
      expect(record(id).stage).toBe(stage);
      if (stage === 'preparing') expect(record(id).deadline).toBe(16 + 28);
    }
  });
});
