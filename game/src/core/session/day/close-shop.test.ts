import { expect, test } from 'vitest';
import type { GameSession } from '../game-session.ts';
import { startGame } from '../start-game.ts';

function openShop(gold: number): GameSession {
  const session = startGame({ worldSeed: 1, warSeed: 1 });
  session.beginDay();
  session.craft.playerGold = gold;
  session.scriptedArrivals = [];
  session.scheduledCustomers = [];
  return session;
}

test('upkeep that the gold does not cover becomes debt, once', () => {
  const session = openShop(600);
  expect(session.getDailyUpkeep()).toBe(700);
  expect(session.endDay()).toMatchObject({ upkeep: 700, unpaidUpkeep: 100, debt: 100, goldAfter: 0 });
  const points = session.getMasteryPoints();
  const again = session.endDay();
  expect(again).toMatchObject({ upkeep: 0, unpaidUpkeep: 0, debt: 100 });
  expect([again.tomorrow, session.getMasteryPoints()]).toEqual([undefined, points]);
});

test('a shop that earns nothing pays every turn all the same, in gold or in debt', () => {
  const session = openShop(1000);
  const worth = () => session.getGold() - session.getDebt();
  for (let turn = 0; turn < 4; turn++) {
    const before = worth();
    const { upkeep } = session.endDay();
    session.beginDay();
    expect(worth()).toBe(before - upkeep);
  }
});

test('mastery never takes away the whole upkeep', () => {
  const session = openShop(0);
  session.craft.setMasteryBonuses({ ...session.craft.getMasteryBundle(), upkeepReductionPct: 1.5 });
  expect(session.getDailyUpkeep()).toBe(35);
});

test('the hints do not tell what comes out of the forge before the forge does', () => {
  const session = openShop(0);
  const blade = { RemainingDays: 1, SwordName: '暁' };
  Object.assign(session.craft, {
    getActiveForges: () => [
      { ...blade, Revealed: true },
      { ...blade, Revealed: false },
    ],
  });
  expect(session.getTomorrowHooks(2).map(({ text }) => text)).toEqual([
    '「暁」が次の半月で炉から上がる',
    '「？？？」が次の半月で炉から上がる',
  ]);
});

test('the hints name what is tangible first, and never more than three', () => {
  const session = openShop(100000);
  // Nobody is left who would have to come again.
  for (const id of session.todayCustomerQueue) session.customer.recordVisit(id);
  const ended = session.endDay().tomorrow;
  expect(ended).toHaveLength(1);
  expect(ended?.[0]?.kind).toBe('story');

  session.craft.placeMaterialOrder(1, 4);
  for (const order of session.craft.materialOrders.values()) order.remainingDays = 1;
  session.scheduleGuest(session.customer.addNewCustomer('セレン'), 1);
  session.scriptedArrivals = [{ day: 2, customerId: 1021 }];
  expect(session.getTomorrowHooks().map(({ text }) => text)).toEqual([
    '鉄鉱石 ×4 が次の半月で届く',
    'セレンが訪ねてくる',
    `${session.customer.getUniqueCustomerDefinition(1021)?.Name}が訪ねてくる`,
  ]);
  expect(session.getTomorrowHooks(0)).toHaveLength(1);

  Object.assign(session, { isCustomerBusyWithCase: () => true });
  expect(session.getTomorrowHooks().filter(({ kind }) => kind === 'visitor')).toEqual([]);
});
