/*
 * Checks the rules of carried swords first as bare functions, then through whole lives in an
 * ObservationSystem. Sales, ticks and changes of hands run against a scripted series of rolls, and
 * the resulting events and records are compared. A person draws a roll in a tick when the carried
 * sword's owner is Active and stays below the corruption threshold, so the scripted rolls must
 * follow the order of those draws. Several tests set CurrentErosion directly on the record from
 * getOwnerRecord, which is the live one, to bring an outcome within one tick.
 */
import { describe, expect, it } from 'vitest';
import { DEFAULT_OBSERVATION_CONFIG } from '../../rules/balance/lives.ts';
import { ScriptedRng } from '../../rules/test-scripted-rng.ts';
import { ObservationSystem } from './observation-system.ts';
import type { ObservationEvent, OwnerSale } from './owner-record.ts';
import { corruptionMargin, erosionRate, lossChance } from './owner-rules.ts';

/**
 * A sword is lost when the roll is below the loss chance. That chance is 5 at trust 0, so 99 keeps
 * the sword, while 0 loses it at any chance above 0.
 */
const KEEPS = 99;
const LOSES = 0;
const NO_SKILLS = { erosionPerDayDelta: 0, berserkBias: 0, heroBias: 0 };

/**
 * Shared by all tests and never reset, so tests read a sword's id back from its record or pass
 * their own.
 */
let nextSword = 1;
/**
 * Sales with the default name and customer belong to one person. A test that needs separate people
 * must change the customer, or give an adventurer number and generation.
 */
function sale(values: Partial<OwnerSale> = {}): OwnerSale {
  return {
    ownerName: 'リナ',
    customerId: 12,
    swordId: nextSword++,
    salePrice: 1000,
    swordQuality: 40,
    lifespanDays: 200,
    soldDay: 1,
    ...values,
  };
}

function observe(...rolls: number[]): ObservationSystem {
  return new ObservationSystem(new ScriptedRng(...rolls));
}

const kinds = (events: ObservationEvent[]) => events.map((event) => event.Type);

describe('the rules of a carried sword', () => {
  // The first and last rows differ only in skills: a delta of -3 turns a rate of 2 into -1, so the
  // rate itself may be negative. The tick then holds the erosion between 0 and 100.
  it.each([
    { quality: 40, erosion: 0, bears: 100, skills: 0, rate: 2 },
    { quality: 100, erosion: 60, bears: 70, skills: 0, rate: 4 },
    { quality: 200, erosion: 100, bears: 0, skills: 1.2, rate: 6 },
    { quality: 40, erosion: 0, bears: 100, skills: -3, rate: -1 },
  ])('quality $quality, eroded $erosion, bearer $bears: $rate a turn', (row) => {
    const burden = { SwordQuality: row.quality, SwordErosion: row.erosion, SwordCompatibility: row.bears };
    const totals = { ...NO_SKILLS, erosionPerDayDelta: row.skills };
    expect(erosionRate(burden, totals, DEFAULT_OBSERVATION_CONFIG)).toBe(row.rate);
  });

  it.each([
    { Ambition: 50, Ethics: 50, Trust: 0, CurrentErosion: 0, margin: 0 },
    { Ambition: 50, Ethics: 50, Trust: 75, CurrentErosion: 75, margin: 0 },
    { Ambition: 40, Ethics: 60, Trust: 50, CurrentErosion: 75, margin: -28 },
  ])('ambition $Ambition against ethics $Ethics leans by $margin', ({ margin, ...owner }) => {
    expect(corruptionMargin(owner, NO_SKILLS)).toBe(margin);
  });

  it('lets a distrustful owner lose the sword sooner', () => {
    expect([0, 50, 100].map((trust) => lossChance(trust, DEFAULT_OBSERVATION_CONFIG))).toEqual([5, 3, 1]);
  });
});

describe('an owner', () => {
  // The default sale erodes by 2 a turn, so 73 becomes exactly 75. With ambition, ethics and trust
  // balanced the margin is 0, and a hero needs one below 0. The judgement returns before the loss
  // roll, so no roll is scripted.
  it('is judged at an erosion of exactly 75; a margin of 0 means berserk', () => {
    const book = observe();
    const id = book.registerSale(sale({ trust: 75 }));
    book.getOwnerRecord(id)!.CurrentErosion = 73;
    const events = book.tick(5);
    expect(kinds(events)).toEqual(['Berserk', 'SwordReturned']);
    expect(events[1]).toMatchObject({ SwordReturns: true, ReturnCause: 'Berserk' });
    expect(book.getActiveOwners()).toEqual([]);
  });

  // The first tick brings life to 0 and erosion from 74 to 76, but the judgement returns before
  // the check for death. The next sale raises the remaining life to 1 and puts the first sword in
  // reserve. The second tick therefore ends both records, with one Dead event and a return for
  // each sword.
  it('who becomes a hero on the last turn of life dies on the next, and never rolls for a loss', () => {
    const book = observe();
    const id = book.registerSale(sale({ ethics: 90, lifespanDays: 1 }));
    book.getOwnerRecord(id)!.CurrentErosion = 74;
    expect(kinds(book.tick(5))).toEqual(['Hero']);
    const second = book.registerSale(sale({ soldDay: 5 }));
    expect(book.getOwnerRecord(second)).toMatchObject({
      Status: 'Hero',
      CurrentErosion: 76,
      LifespanDays: 1,
    });
    expect(kinds(book.tick(6))).toEqual(['Dead', 'SwordReturned', 'SwordReturned']);
  });

  // After the first tick 49 turns are left, which caps the second sale's 300. The next tick makes
  // that 48 and the erosion 4. The reserve sword gets the life through syncPerson and the erosion
  // through carryNext, then erodes to 6 when it is carried itself.
  it('with two swords lives one life and carries the reserve after a loss', () => {
    const book = observe(KEEPS, LOSES, KEEPS);
    const first = book.registerSale(sale({ lifespanDays: 50 }));
    book.tick(2);
    const second = book.registerSale(sale({ lifespanDays: 300, soldDay: 2 }));
    expect(book.getActiveOwners().map((one) => one.RecordID)).toEqual([second]);
    expect(kinds(book.tick(3))).toEqual(['Lost']);
    expect(book.getOwnerRecord(second)).toMatchObject({ Status: 'Lost', OutcomeDay: 3 });
    expect(book.getOwnerRecord(first)).toMatchObject({
      Stored: false,
      CurrentErosion: 4,
      LifespanDays: 48,
    });
    book.tick(4);
    expect(book.getOwnerRecord(first)?.CurrentErosion).toBe(6);
  });

  // The tick leaves 40 turns before the loss on day 10. Ten turns without a sword make it 30 on
  // day 20. By day 400 far more than those 30 have passed since day 21, so the floor of 1 applies.
  it('who comes back after a loss goes on with the same life', () => {
    const book = observe(LOSES);
    book.registerSale(sale({ lifespanDays: 41 }));
    book.tick(10);
    const soon = book.registerSale(sale({ soldDay: 20 }));
    expect(book.getOwnerRecord(soon)).toMatchObject({ LifespanDays: 30, CurrentErosion: 2 });
    book.markRetired(book.getOwnerRecord(soon)!.SwordID, 21);
    const late = book.registerSale(sale({ soldDay: 400 }));
    expect(book.getOwnerRecord(late)?.LifespanDays).toBe(1);
  });

  // The generation keeps the two apart although customer and adventurer numbers match. Neither
  // life caps the other, and the tick draws one roll for each.
  it('reborn under the same number is a new person', () => {
    const book = observe(KEEPS, KEEPS);
    book.registerSale(sale({ adventurerId: 3, generation: 1, lifespanDays: 9 }));
    book.registerSale(sale({ adventurerId: 3, generation: 2, ownerName: 'ミナ' }));
    expect(book.getActiveOwners()).toHaveLength(2);
    expect(book.getPersonOwner(12, 3, 'ミナ', 2)?.LifespanDays).toBe(200);
    expect(book.getPersonOwner(0, 0, 'ミナ')).toBeNull();
    book.tick(2);
  });
});

describe('a change of hands', () => {
  // The status must be read before the record turns Retired, or the reserve sword could not take
  // over Hero. Its erosion becomes 76, that of the sword given up.
  it('lets a hero who gives up one sword carry the next as a hero', () => {
    const book = observe();
    book.registerSale(sale());
    const carried = book.registerSale(sale({ ethics: 90 }));
    book.getOwnerRecord(carried)!.CurrentErosion = 74;
    book.tick(2);
    const retired = book.markRetired(book.getOwnerRecord(carried)!.SwordID, 3);
    expect(retired).toMatchObject({ RecordID: carried, Status: 'Retired', OutcomeDay: 3 });
    expect(book.getActiveOwners()).toMatchObject([{ Status: 'Hero', Stored: false, CurrentErosion: 76 }]);
    expect(book.markRetired(999, 3)).toBeNull();
  });

  // An exchange caps the bearer's erosion at 20, so 60 drops to 20. After endOwner the same swap
  // gives -1, as the record no longer holds a sword. The heir takes over that same record, so it
  // still comes before the later sale to customer 13.
  it('finds the exchanged and the inherited sword under its new owner', () => {
    const book = observe();
    const id = book.registerSale(sale({ swordId: 70 }));
    book.getOwnerRecord(id)!.CurrentErosion = 60;
    const swap = { swordId: 71, swordQuality: 90, swordErosion: 10, skills: ['剛力'], day: 4 };
    expect(book.exchangeOwnedSword(id, swap)).toBe(70);
    expect(book.getActiveOwnerBySword(70)).toBeNull();
    expect(book.getActiveOwnerBySword(71)).toMatchObject({ CurrentErosion: 20, Skills: ['剛力'] });

    book.endOwner(id, 8);
    expect(book.exchangeOwnedSword(id, swap)).toBe(-1);
    book.registerSale(sale({ customerId: 13 }));
    book.passToHeir(71, { name: 'ミナ', customerId: 40, adventurerId: 0, lifespanDays: 0 });
    expect(book.getOwnersOfCustomer(12)).toEqual([]);
    expect(book.getOwnersOfCustomer(40)).toMatchObject([
      { OwnerName: 'ミナ', Status: 'Active', CurrentErosion: 20 },
    ]);
    expect(book.getActiveOwners().map((one) => one.CustomerID)).toEqual([40, 13]);
    expect(book.passToHeir(999, { name: 'ミナ', adventurerId: 0 })).toBeNull();
  });

  it('into custody leaves the person with the sword carried before', () => {
    const book = observe(KEEPS);
    const own = book.registerSale(sale());
    const relic = book.registerSale(sale({ lifespanDays: 1 }));
    book.placeInCustody(relic, 'family');
    expect(book.getActiveOwners().map((one) => one.RecordID)).toEqual([own]);
    // The relic's single turn also became the limit for this sword when it went into reserve.
    // Without a longer life here, the tick would end in death rather than without events.
    book.getOwnerRecord(own)!.LifespanDays = 5;
    expect(book.tick(2)).toEqual([]);
    expect(book.getOwnerRecord(relic)?.LifespanDays).toBe(1);
  });
});

describe('the saved book', () => {
  // The two rolls go to customer 12's carried sword and then to customer 13, whose loss puts a
  // record among the past owners. Comparing text also fixes the order of keys, and the next sale
  // must get number 4.
  it('loses nothing and gives the same text again', () => {
    const book = observe(KEEPS, LOSES);
    book.registerSale(sale({ nickname: '疾風', affiliation: '騎士団' }));
    book.registerSale(sale({ soldDay: 2, lifespanDays: 30 }));
    book.registerSale(sale({ customerId: 13 }));
    book.tick(3);
    const text = JSON.stringify(book.toState());
    const loaded = observe();
    loaded.loadState(JSON.parse(text));
    expect(JSON.stringify(loaded.toState())).toBe(text);
    expect(loaded.getAllOwners()).toEqual(book.getAllOwners());
    expect(loaded.getEventLog()).toEqual(book.getEventLog());
    expect(loaded.registerSale(sale())).toBe(4);
  });

  // Removing Stored from the records is what makes loading merge the lives. The newest record is
  // carried and takes the shortest life, 40, the highest erosion, 30, and Hero if any record has
  // it.
  it('of an older game gives each person one life', () => {
    const book = observe();
    book.registerSale(sale({ lifespanDays: 90 }));
    book.registerSale(sale({ lifespanDays: 40 }));
    const { pastOwners, ...state } = book.toState();
    const owners = state.owners.map(({ Stored, ...owner }, i) => ({
      ...owner,
      LifespanDays: 90 - 50 * i,
      CurrentErosion: 30 - 20 * i,
      Status: i === 0 ? 'Hero' : 'Active',
    }));
    const loaded = observe();
    loaded.loadState({ ...state, owners, events: book.getEventLog() } as unknown as typeof state);
    expect(loaded.getAllOwners()).toMatchObject([
      { Stored: true, LifespanDays: 40 },
      { Stored: false, LifespanDays: 40, CurrentErosion: 30, Status: 'Hero' },
    ]);
  });
});

it('remembers the last 1000 events', () => {
  const book = observe();
  // Each sale has its own customer and writes one event, for days 0 to 1001. The limit drops days
  // 0 and 1, so day 2 is the oldest left.
  for (let i = 0; i < 1002; i++) book.registerSale(sale({ customerId: 1000 + i, soldDay: i }));
  expect(book.getEventLog(5000)).toHaveLength(1000);
  expect(book.getEventLog(5000)[0]?.Day).toBe(2);
  expect(book.getEventsSince(1000)).toHaveLength(2);
});
