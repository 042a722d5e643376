/*
 * Checks the two halves of the decision to stop a time skip: countTurnEvents reduces a turn's
 * report to counts, and skipStops turns such counts and the player's options into a list of
 * reasons.
 */
import { expect, test } from 'vitest';
import {
  countTurnEvents,
  DEFAULT_TIME_SKIP_OPTIONS,
  skipStops,
  type TimeSkipSnapshot,
} from './skip-stops.ts';

/**
 * The baseline for each case: a turn without events, which the case then overrides with its own.
 */
const QUIET: TimeSkipSnapshot = { ...countTurnEvents({}), wishesNearDeadline: 0 };
/**
 * Built from the keys of the defaults, so an option added there is switched off here too.
 */
const NEVER = Object.fromEntries(
  Object.keys(DEFAULT_TIME_SKIP_OPTIONS).map((key) => [key, false]),
) as unknown as typeof DEFAULT_TIME_SKIP_OPTIONS;

test.each([
  { name: 'nothing happened', events: {}, options: DEFAULT_TIME_SKIP_OPTIONS, stops: [] },
  {
    name: 'several things at once, in their fixed order',
    events: { worldEvents: 1, customers: 2, forgeCompletions: 1 },
    options: DEFAULT_TIME_SKIP_OPTIONS,
    stops: ['Customer', 'ForgeComplete', 'WorldEvent'],
  },
  {
    name: 'a lapsing wish does not stop by itself',
    events: { wishesNearDeadline: 3 },
    options: DEFAULT_TIME_SKIP_OPTIONS,
    stops: [],
  },
  {
    name: 'money trouble stops whatever the player chose',
    events: { customers: 2, moneyTrouble: true },
    options: NEVER,
    stops: ['MoneyTrouble'],
  },
])('$name', ({ events, options, stops }) => {
  expect(skipStops({ ...QUIET, ...events }, options)).toEqual(stops);
});

test('a report is counted by kinds, and debt is money trouble', () => {
  // Six single entries go in below and must come out as 2 + 1 + 1 + 2 over four counts.
  const one = [{}] as never;
  expect(
    countTurnEvents({
      predictedCustomers: 3,
      materialDeliveries: one,
      deferredDeliveries: one,
      expiredRequests: one,
      successions: one,
      spontaneousGifts: one,
      trophyVisit: {} as never,
      debt: 1,
    }),
  ).toEqual({
    customers: 3,
    exhibitionRequests: 0,
    forgeCompletions: 0,
    materialArrivals: 2,
    runsSettled: 1,
    ownerEvents: 1,
    newOpportunities: 2,
    worldEvents: 0,
    moneyTrouble: true,
  });
});
