/*
 * Follows commissions through the book, from posting and claiming to delivery and release, and
 * loads a save that lacks newer fields. A guild posting goes the whole round, while a personal one
 * shows what is refused.
 */
import { expect, test } from 'vitest';
import { MaterialCommissionSystem, type NewCommission } from './commission-book.ts';

const IRON: NewCommission = {
  adventurerId: 3,
  adventurerName: 'ガルド',
  materialId: 1,
  materialName: '鉄鉱石',
  quantity: 2,
  rewardGold: 240,
  acceptanceChance: 61.5,
  postedDay: 5,
};

test('a guild posting is claimed once, delivered and put back on the board', () => {
  const book = new MaterialCommissionSystem();
  // Posted with adventurer 0, which marks it as not yet claimed.
  const { CommissionID: id } = book.post({ ...IRON, adventurerId: 0, adventurerName: '', guild: true });
  expect(book.getUnclaimed()).toHaveLength(1);
  expect(book.claim(id, 7, 'リア', 8)).toBe(true);
  // The second claim must fail and leave the first holder in place; the delivery below is still
  // credited to 7.
  expect(book.claim(id, 8, 'ノル', 8)).toBe(false);
  expect(book.hasActiveFor(7)).toBe(true);
  const delivery = book.recordDelivery({ commissionId: id, quality: 104.4, day: 10 });
  // The quality of 104.4 is held to 100.
  expect(delivery).toMatchObject({ AdventurerID: 7, AgreedReward: 240, Quality: 100, Quantity: 2 });
  expect(book.release(id, 10)).toBe(true);
  // Release clears the holder but keeps the delivery count.
  expect(book.getCommission(id)).toMatchObject({ AdventurerID: 0, DeliveredCount: 1, LastActivityDay: 10 });
  expect(book.countBoardPostings()).toBe(1);
});

test('only guild postings go back on the board', () => {
  const book = new MaterialCommissionSystem();
  // `IRON` carries no guild flag, so its release is refused.
  expect(book.release(book.post(IRON).CommissionID, 6)).toBe(false);
});

test('amounts that are no numbers count as nothing', () => {
  const book = new MaterialCommissionSystem();
  const posted = book.post({ ...IRON, quantity: Number.NaN, rewardGold: Number.POSITIVE_INFINITY });
  // The two fall back differently: a quantity is at least 1, while a reward may be 0.
  expect(posted).toMatchObject({ Quantity: 1, RewardGold: 0 });
});

test('saves from before the counter and the guild board are filled up', () => {
  // Takes six fields out of a fresh commission; `old` is what a save without them would hold.
  const { Channel, CustomerID, Guild, ClaimedDay, Brokerage, LastActivityDay, ...old } =
    new MaterialCommissionSystem().post(IRON);
  const book = new MaterialCommissionSystem();
  book.loadState({ commissions: [old] });
  // The filled-in values must equal those a new posting gets, which is why the removed fields
  // serve as the expectation.
  expect(book.getCommission(1)).toEqual({
    ...old,
    ...{ Channel, CustomerID, Guild, ClaimedDay, Brokerage, LastActivityDay },
  });
});
