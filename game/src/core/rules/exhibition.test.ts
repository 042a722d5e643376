/*
 * Pins where displayed swords stand, why a visitor wants them and what that desire adds to the
 * price. The expected sums rest on the shared balance table and the motives on the cast, so edits
 * there can fail these tests. No test changes shared state.
 */
import { expect, test } from 'vitest';
import {
  desireBoostedWtp,
  displayMountFor,
  displayPlaceForSlot,
  exhibitionCounterofferPrice,
  exhibitionMotiveFor,
} from './exhibition.ts';

test('slots beyond the room begin again at its first place', () => {
  // Slot 0 gives index -1, which holds no place, so the fallback supplies the first.
  expect([0, 1, 6, 7].map((slot) => displayPlaceForSlot(slot).name)).toEqual([
    '正面の壁',
    '正面の壁',
    '窓辺の台',
    '正面の壁',
  ]);
  expect([displayMountFor(1, 'stand'), displayMountFor(1, undefined)]).toEqual(['stand', 'wall']);
});

test('an heir does not take over the passion for swords', () => {
  expect([exhibitionMotiveFor(1003, false), exhibitionMotiveFor(1003, true)]).toEqual([
    'collection',
    'power',
  ]);
});

// At full desire the purse decides: 40000 yields 1600, 100000 hits the cap of twice the wtp, and
// an empty one still leaves the 1250 premium.
test.each([
  { desire: 0.64, purse: 100000, wtp: 1000, boosted: 1000 },
  { desire: 1, purse: 100000, wtp: 1000, boosted: 2000 },
  { desire: 1, purse: 40000, wtp: 1000, boosted: 1600 },
  { desire: 1, purse: 0, wtp: 1000, boosted: 1250 },
])('desire $desire with a purse of $purse pays up to $boosted', ({ desire, purse, wtp, boosted }) => {
  expect(desireBoostedWtp(wtp, purse, desire)).toBe(boosted);
});

// The lowest limit wins, as with the purse of 1100, and a bid must exceed the posted price.
test.each([
  { posted: 1000, wtp: 1000, purse: 5000, desire: 1, bid: undefined },
  { posted: 1000, wtp: 2000, purse: 5000, desire: 1, bid: 1250 },
  { posted: 1000, wtp: 2000, purse: 1100, desire: 1, bid: 1100 },
  { posted: 1000, wtp: 2000, purse: 5000, desire: 0.6, bid: undefined },
  { posted: 0, wtp: 2000, purse: 5000, desire: 1, bid: undefined },
])('a posted price of $posted meets a bid of $bid', ({ posted, wtp, purse, desire, bid }) => {
  expect(exhibitionCounterofferPrice(posted, wtp, purse, desire)).toBe(bid);
});
