/*
 * Pins down the behaviour of CustomerSystem: who walks in, how newcomers are named, what the
 * records say, and that a save changes nothing. Where the draws themselves matter, loaded dice
 * supply fixed rolls and note the range of each one, so a test fails if draws are added, dropped
 * or reordered. Elsewhere seeded dice are enough. The helpers build a small registry with two
 * usable names and, if wanted, three earlier visitors.
 */
import { describe, expect, it } from 'vitest';
import type { UniqueCustomerDefinition } from '../../rules/database/records.ts';
import { type Rng, SeededRng } from '../../rules/random.ts';
import { CustomerSystem } from './customer-system.ts';

function unique(id: number, weight: number): UniqueCustomerDefinition {
  return {
    CustomerID: id,
    Name: `Unique ${id}`,
    AppearanceKey: `look-${id}`,
    SpawnWeight: weight,
    CustomerType: '',
    Nickname: '',
    Affiliation: '',
    DesiredCategory: '',
    Ambition: 50,
    Ethics: 50,
    Trust: 50,
    SwordCompatibility: 50,
    LifespanDays: 200,
  };
}

/** Dice that give the listed numbers, and keep the range of each draw. */
function loaded(...rolls: number[]): Rng & { ranges: number[] } {
  const ranges: number[] = [];
  const next = (range: number): number => {
    ranges.push(range);
    // Running out throws, so an unexpected extra draw cannot pass unnoticed. Rolls left over are
    // not reported; the checks on `ranges` catch those.
    const roll = rolls.shift();
    if (roll === undefined) throw new Error('One draw too many');
    return roll;
  };
  return {
    ranges,
    nextInt: next,
    nextIntBetween: (lo, hi) => lo + next(hi - lo),
    nextDouble: () => next(1),
    nextKey: () => next(0),
  };
}

/**
 * The blank name among the three is filtered out, so newcomers are named from a pool of two.
 */
function registry(rng: Rng, uniques: UniqueCustomerDefinition[] = [], mobWeight = 100): CustomerSystem {
  const customers = new CustomerSystem(rng);
  customers.initializeCRM({
    names: ['アン', ' ', 'ベル'],
    appearanceDatabase: { MobSpawnWeight: mobWeight, MobArchetypes: [], UniqueCustomers: uniques },
  });
  return customers;
}

/** Three who have been here before: 1 and 2 ordinary, 1001 unique. */
function withOldCustomers(rng: Rng): CustomerSystem {
  const customers = registry(rng, [unique(1001, 10)]);
  // The visits matter: these customers are meant to be found as returning ones. Nothing here draws
  // from the dice, so a test's rolls all remain for its own calls.
  for (const name of ['A', 'B']) customers.recordVisit(customers.addNewCustomer(name));
  customers.recordVisit(customers.generateUniqueCustomer(1001));
  return customers;
}

describe('who walks in', () => {
  it('asks the dice whether somebody returns, of which kind, and who', () => {
    // Three rolls a visitor. 69 is under the return rate of 70, so both times somebody returns. A
    // second roll of 69 picks the ordinary pool, where index 1 is customer 2; a second roll of 70
    // picks the unique pool, where index 0 is 1001.
    const rng = loaded(69, 69, 1, 69, 70, 0);
    const customers = withOldCustomers(rng);
    expect(customers.generateCustomer()).toBe(2);
    expect(customers.generateCustomer()).toBe(1001);
    expect(rng.ranges).toEqual([100, 100, 2, 100, 100, 1]);
  });

  it('lets a redirection choose only within the pool that was drawn', () => {
    const customers = withOldCustomers(loaded(0, 0, 0, 0, 0, 0));
    expect(customers.generateCustomer(undefined, undefined, () => 2)).toBe(2);
    // The ordinary pool was drawn and 1001 is not in it, so the redirection is ignored and roll 0
    // gives customer 1.
    expect(customers.generateCustomer(undefined, undefined, () => 1001)).toBe(1);
  });

  it('goes on to newcomers when the pool is empty, and never brings back adventurers by chance', () => {
    const rng = loaded(0, 0, 1);
    const customers = registry(rng);
    customers.addCustomer(800012, 'Runner', 'Deliverer');
    customers.recordVisit(800012);
    customers.recordVisit(customers.addNewCustomer('Old'));
    expect(customers.generateCustomer(undefined, new Set([1]))).toBe(2);
    // A single draw, for the name: with 1 excluded and the adventurer left out, both pools are
    // empty and cost no roll, and neither does a registry without unique customers.
    expect(rng.ranges).toEqual([2]);
    expect(customers.getCustomerName(2)).toBe('アン');
  });

  it('gives unique customers one newcomer in four at most', () => {
    // The unique weights add up to 40, and the range is 160, four times that, instead of 140 with
    // the ordinary weight of 100. Rolls up to 119 bring nobody unique, 120 falls to 1001 and 159
    // to 1002. Weight 0 gets no share.
    const rng = loaded(119, 120, 159);
    const customers = registry(rng, [unique(1001, 10), unique(1002, 30), unique(1003, 0)]);
    expect(customers.pickNewUniqueCustomer()).toBeUndefined();
    expect(customers.pickNewUniqueCustomer()?.CustomerID).toBe(1001);
    expect(customers.pickNewUniqueCustomer()?.CustomerID).toBe(1002);
    expect(rng.ranges).toEqual([160, 160, 160]);
  });

  it('brings only unique customers while ordinary ones are switched off and any is left', () => {
    const customers = registry(new SeededRng(7), [unique(1001, 1), unique(1, 1)], 0);
    const first = [customers.generateCustomer(), customers.generateCustomer()];
    expect(first.sort()).toEqual([1, 1001]);
    // Number 1 belongs to a unique customer, so the first ordinary newcomer gets 2.
    expect(customers.generateCustomer()).toBe(2);
  });

  it('names relatives as nobody else is named, as long as names last', () => {
    const customers = registry(new SeededRng());
    // Seed 3 in a pool of two starts at index 1. Once both names are borne by the living, the same
    // seed simply gives the first choice again.
    expect(customers.pickUnusedName(3)).toBe('ベル');
    customers.addNewCustomer('ベル');
    expect(customers.pickUnusedName(3)).toBe('アン');
    customers.addNewCustomer('アン');
    expect(customers.pickUnusedName(3)).toBe('ベル');
  });

  it('takes later names once the others are used up, and then those of the dead', () => {
    const customers = new CustomerSystem(new SeededRng());
    customers.initializeCRM({ names: ['アン', 'ベル'] });
    const dead = customers.addNewCustomer('アン');
    customers.setNewcomerRules({
      isAlive: (id) => id !== dead,
      getOtherNames: () => ['ベル'],
      laterNames: ['カイ'],
    });
    // One pool name belongs to the dead customer and the other to somebody outside the registry,
    // so the later name comes first. When that is taken as well, the name of the dead is free
    // again.
    expect(customers.pickUnusedName(0)).toBe('カイ');
    customers.addNewCustomer('カイ');
    expect(customers.pickUnusedName(1)).toBe('アン');
  });
});

describe('what the book says of a customer', () => {
  // The sums: 50 - 10 for a first visit is 40; 50 + 10 for Silver is 60; 50 + 30 + 15 + 10 is 105,
  // cut to 95.
  it.each([
    [0, 1, 'Bronze', 40],
    [3000, 2, 'Silver', 60],
    [30000, 10, 'Platinum', 95],
  ])('who spent %i gold in %i visits', (spent, visits, level, intention) => {
    const customers = registry(new SeededRng());
    const id = customers.addNewCustomer('A');
    for (let i = 0; i < visits; i++) customers.recordVisit(id);
    if (spent > 0) customers.recordPurchase(id, 1, spent, '短剣');
    expect(customers.getCustomerLevelName(id)).toBe(level);
    expect(customers.calculatePurchaseIntention(id)).toBe(intention);
  });

  it('takes the kind first bought as the favourite among equals, and wants three tenths to like one', () => {
    const customers = registry(new SeededRng());
    const id = customers.addNewCustomer('A');
    // Three, three and one of seven. The tie goes to the kind bought first, although the other
    // reached two before it. In whole percent 3 of 7 is 42, enough for a liking, and 1 of 7 is 14,
    // which is not.
    for (const category of ['片手剣', '両手剣', '両手剣', '片手剣', '片手剣', '両手剣', '大剣']) {
      customers.recordPurchase(id, 1, 10, category);
    }
    expect(customers.getCustomerFavoriteCategory(id)).toBe('片手剣');
    expect(customers.likesCategory(id, '両手剣')).toBe(true);
    expect(customers.likesCategory(id, '大剣')).toBe(false);
  });

  it('gives a look that hangs on the person and stays', () => {
    const customers = registry(new SeededRng());
    const id = customers.addNewCustomer('A');
    const look = customers.ensureMobAppearance(id, { affiliation: '魔導院' });
    // The look was settled by the first call, so a different hint no longer counts.
    expect(customers.ensureMobAppearance(id, { affiliation: '騎士団' })).toEqual(look);
    const heir = customers.addHeirCustomer('B', 'witch');
    expect(customers.ensureMobAppearance(heir, {}).appearanceKey).toBe('witch');
  });

  it('reads like this', () => {
    const customers = registry(new SeededRng());
    const id = customers.addNewCustomer('ガレス');
    customers.recordVisit(id);
    customers.recordPurchase(id, 5, 12000, '大剣');
    customers.addNewCustomer('ノエル');
    // One visit and 12000 gold shared by two customers give averages of 0 and 6000. The second
    // customer has bought nothing but still counts in the divisor.
    expect(`${customers.getCustomerDetails(id)}\n${customers.generateCRMReport()}`).toMatchInlineSnapshot(`
      "=== 顧客情報 ===
      ID: 1
      名前: ガレス
      レベル: Gold
      来店回数: 1回
      総購入額: 12000G
      総購入数: 1個
      ★VIP客
      好み: 大剣
      === 顧客統計レポート ===
      登録顧客数: 2人
      VIP客: 1人
      平均購入額: 6000G
      平均来店回数: 0回"
    `);
  });
});

it('goes on from a save as if it had never been saved', () => {
  const customers = withOldCustomers(new SeededRng(3));
  customers.recordPurchase(1, 9, 500, '短剣');
  customers.ensureMobAppearance(1, {});
  // Compared as text, so the order of customers and of their purchases has to survive too.
  const text = JSON.stringify(customers.toState());

  // The state holds no dice, so both systems get the same seed. The original has not drawn from
  // its own yet, and both begin the twenty visitors at the same point.
  const loadedAgain = new CustomerSystem(new SeededRng(3));
  loadedAgain.loadState(JSON.parse(text));
  expect(JSON.stringify(loadedAgain.toState())).toBe(text);
  const visitors = (of: CustomerSystem): number[] => Array.from({ length: 20 }, () => of.generateCustomer());
  expect(visitors(loadedAgain)).toEqual(visitors(customers));
});
