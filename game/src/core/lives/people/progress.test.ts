import { expect, test } from 'vitest';
import type { CustomerId } from '../../rules/ids.ts';
import { addSword, openErrandShop, passTurns } from '../../world/errands/test-errand-shop.ts';

const CUSTOMER: CustomerId = 12;

test('a person keeps one point for each state of a turn, whatever the reason', () => {
  const { session } = openErrandShop();
  session.getCustomerNature(CUSTOMER).trust = 50;
  session.recordCustomerProgress(CUSTOMER, 'start');
  session.recordCustomerProgress(CUSTOMER, 'visit');
  session.getCustomerNature(CUSTOMER).trust = 60;
  session.recordCustomerProgress(CUSTOMER, 'payment');
  passTurns(session, 1);
  session.recordAllPersonProgress('turn');

  const points = session.getPersonProgress({ customerId: CUSTOMER });
  expect(points.map(({ day, reason, trust }) => [day, reason, trust])).toEqual([
    [1, 'start', 50],
    [1, 'payment', 60],
    [2, 'turn', 60],
  ]);
  expect(points[0]).toMatchObject({ identity: 'c:12', estimated: true });
  expect(points[0]).not.toHaveProperty('purse');
});

test('the series of the dead ends with their life', () => {
  const { session } = openErrandShop();
  session.getCustomerNature(CUSTOMER);
  session.recordAllPersonProgress('turn');
  session.deceasedCustomers.add(CUSTOMER);
  passTurns(session, 1);
  session.recordAllPersonProgress('turn');
  expect(session.getPersonProgress({ customerId: CUSTOMER }).map(({ day }) => day)).toEqual([1]);
});

test('the purse shows once the customer speaks of it', () => {
  const { session } = openErrandShop();
  session.getCustomerNature(CUSTOMER).purse = 700;
  session.conversation.advanceDisclosure(CUSTOMER, 3);
  expect(session.personProgressPoint({ customerId: CUSTOMER }, 'visit')?.purse).toBe(700);
});

test('of all numbers that stand for an adventurer, the first one met writes the adventurer’s series', () => {
  const { session } = openErrandShop();
  const { questSystem, personLinkManager } = session.craft;
  const adventurer = questSystem.getAdventurer(30)!;
  adventurer.EquippedSwordID = addSword(session, { SwordName: '黎明' });
  personLinkManager.registerPerson(adventurer.Name, CUSTOMER, 30);
  session.getCustomerNature(CUSTOMER);
  session.getCustomerNature(900030);

  session.recordCustomerProgress(900030, 'visit');
  expect(session.getPersonProgress({ adventurerId: 30 })).toEqual([]);
  session.recordCustomerProgress(CUSTOMER, 'visit');
  expect(session.getPersonProgress({ adventurerId: 30 })).toMatchObject([
    {
      customerId: CUSTOMER,
      identity: 'a:30:1:0',
      level: adventurer.Level,
      swordName: '黎明',
      estimated: false,
    },
  ]);
});

test('nobody is recorded without a face at the shop', () => {
  const { session } = openErrandShop();
  session.recordCustomerProgress(CUSTOMER, 'visit');
  expect(session.getPersonProgress({ customerId: CUSTOMER })).toEqual([]);
  expect(session.customerNatures.size).toBe(0);
});

test('an issue of the gazette costs 30 gold, once, and needs news', () => {
  const { session } = openErrandShop();
  const news = { title: '', text: '', vars: {}, tone: 'info' } as const;
  session.shopStory.record({ id: 'deed:1', day: 1, ...news });
  session.shopStory.record({ id: 'deed:2', day: 3, ...news });
  session.craft.playerGold = 59;

  expect(session.buyGazette(2)).toBe(false);
  expect(session.buyGazette(3)).toBe(false);
  expect(session.buyGazette(1)).toBe(true);
  expect(session.buyGazette(1)).toBe(true);
  expect(session.getGold()).toBe(29);
  passTurns(session, 2);
  expect(session.buyGazette(3)).toBe(false);
  expect(session.ownsGazette(3)).toBe(false);
});
