import { describe, expect, test } from 'vitest';
import { SeededRng } from '../../rules/random.ts';
import type { GameSession } from '../game-session.ts';
import { startGame } from '../start-game.ts';

const openNewShop = () => startGame({ worldSeed: 3, warSeed: 3, rng: new SeededRng(3) });

/** The steps of the turn that each see what the earlier ones did. */
const TURN_ORDER = [
  'advanceTurn',
  'noteFates',
  'payDebt',
  'tickLoan',
  'tickCovetedArtifacts',
  'tickWar',
  'tickFactionHeralds',
  'tickFactionOrders',
  'tickArcaneLore',
  'tickMerchant',
  'tickCustomerPurses',
  'tickArmedAdventurerGrowth',
  'tickSwordDeeds',
  'tickTraining',
  'ageAdventurers',
  'tickExpeditions',
  'succeedOwners',
  'reconcileCustomerDeaths',
  'tickGuildBoard',
  'tickMaterialCommissions',
  'reconcileCustomerDeaths',
  'closeOldRequests',
  'rollNewRequest',
  'tickSpontaneousGifts',
  'tickMagicStoneGift',
  'tickDeceitReveals',
  'tickRetirementOffers',
  'maybeOfferTrophyVisit',
  'maybeOfferDeedTrophy',
  'tickReputation',
  'tickAftermath',
  'expireAncientCommissions',
  'maybeOfferAncientCommission',
  'expireCustomerWishes',
  'feelOwnerOutcomes',
  'applyDeedRenown',
  'countVisitors',
  'queueVisitors',
  'receiveLegacies',
  'openRelicConsultations',
  'recordTurnNews',
  'advanceRelicCase',
  'advanceContinuingCases',
  'advanceStory',
  'recordAllPersonProgress',
];
const ONLY_AFTER_THE_FIRST = [
  'advanceTurn',
  'tickCustomerPurses',
  'tickArmedAdventurerGrowth',
  'tickSwordDeeds',
];

function stepsOfOpening(session: GameSession): string[] {
  const steps: string[] = [];
  const watched = new Proxy(session, {
    get(target, name, receiver) {
      if (typeof name === 'string' && TURN_ORDER.includes(name)) steps.push(name);
      return Reflect.get(target, name, receiver);
    },
  });
  watched.beginDay();
  return steps;
}

test('the world takes its turn in a fixed order', () => {
  const session = openNewShop();
  expect(stepsOfOpening(session)).toEqual(TURN_ORDER.filter((step) => !ONLY_AFTER_THE_FIRST.includes(step)));
  session.endDay();
  expect(stepsOfOpening(session)).toEqual(TURN_ORDER);
});

test('the first opening plays turn 1, and each later one moves both calendars', () => {
  const session = openNewShop();
  const first = session.beginDay();
  expect([first.day, session.time.getCurrentDay()]).toEqual([1, 1]);
  expect(session.todayCustomerQueue.slice(0, 2)).toEqual([1023, 1021]);
  expect(first.materialDiscoveries).toEqual([]);

  const gold = session.getGold();
  const upkeep = session.getDailyUpkeep();
  const second = session.beginDay();
  expect([second.day, session.time.getCurrentDay()]).toEqual([2, 2]);
  expect(session.getGold()).toBe(gold - upkeep);
});

test.each([
  { gold: 100, debt: 300, left: 200, goldLeft: 0, fame: 9 },
  { gold: 500, debt: 300, left: 0, goldLeft: 200, fame: 10 },
])('a debt of $debt with $gold gold', ({ gold, debt, left, goldLeft, fame }) => {
  const session = openNewShop();
  session.craft.playerGold = gold;
  session.craft.setReputation(10);
  session.debt = debt;
  const report = session.beginDay();
  expect([report.debt, report.debtPaid, session.getGold(), session.getReputation()]).toEqual([
    left,
    debt - left,
    goldLeft,
    fame,
  ]);
});

describe('owners of sold swords', () => {
  const sell = (session: GameSession, customerId: number) =>
    session.craft.observationSystem.registerSale({
      ownerName: session.customer.getCustomerName(customerId),
      customerId,
      swordId: 1,
      salePrice: 1000,
      swordQuality: 50,
      lifespanDays: 200,
      soldDay: 1,
    });
  const outcome = (recordId: number, type: string) => ({
    recordId,
    type,
    ownerName: 'アリク',
    fame: 0,
    infamy: 0,
    gold: 0,
    victims: 0,
    factionDelta: 0,
  });

  test('a hero trusts the shop more and draws visitors for a while, and the ledger tells of him', () => {
    const session = openNewShop();
    const customerId = session.customer.addNewCustomer('アリク');
    const recordId = sell(session, customerId);
    const { trust } = session.getCustomerNature(customerId);
    session.craft.pendingOutcomeEffects.push(outcome(recordId, 'Hero'));
    const report = session.beginDay();
    expect(session.getCustomerNature(customerId).trust).toBeGreaterThan(trust);
    expect(report.ownerOutcomes).toMatchObject([{ trafficTurns: 2, trafficChange: 'boost' }]);
    expect([session.shopRenown?.turns, session.todayRenown]).toEqual([1, { name: 'アリク', wtpPercent: 10 }]);
    expect(session.shopStory.news(customerId)).toMatchObject([
      { id: `fate:${recordId}:Hero`, swordId: 1, tone: 'magic', outcome: { type: 'Hero' } },
    ]);
  });

  test('a berserk one keeps half of the visitors away for two turns', () => {
    const session = openNewShop();
    const customerId = session.customer.addNewCustomer('アリク');
    const recordId = sell(session, customerId);
    session.craft.pendingObservationEvents.push({
      Day: 1,
      Type: 'Berserk',
      RecordID: recordId,
      OwnerName: 'アリク',
      SwordID: 1,
      SwordReturns: false,
      Message: '',
    });
    session.craft.pendingOutcomeEffects.push(outcome(recordId, 'Berserk'));
    session.beginDay();
    expect(session.customerPenaltyDays).toBe(1);
    session.beginDay();
    expect(session.customerPenaltyDays).toBe(0);
  });

  test('a promise to pay is void once the sword is gone', () => {
    const session = openNewShop();
    const customerId = session.customer.addNewCustomer('アリク');
    const recordId = sell(session, customerId);
    session.shopStory.commit({
      customerId,
      customerName: 'アリク',
      swordId: 1,
      swordName: '鉄の魔剣',
      recordId,
      title: '剣の取引',
      choice: '',
      action: 'credit',
      day: 1,
      dueDay: 13,
      price: 1000,
      paid: 500,
      levy: 120,
      paidLevy: 60,
      status: 'awaiting',
    });
    session.craft.observationSystem.markRetired(1, 1);
    const report = session.beginDay();
    expect(session.shopStory.contracts(customerId)).toMatchObject([
      { status: 'unrecoverable', reportDay: 1 },
    ]);
    expect(report.shopNews).toMatchObject([{ id: 'unrecoverable:1', vars: { name: 'アリク', unpaid: 500 } }]);
  });
});
