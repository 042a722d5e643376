import { expect, test } from 'vitest';
import { ADVENTURER_DATA, MATERIAL_DATA, QUEST_DATA, RECIPE_DATA } from '../rules/database/index.ts';
import { GameSession } from './game-session.ts';
import { startGame } from './start-game.ts';

const DATA = {
  recipes: RECIPE_DATA,
  materials: MATERIAL_DATA,
  adventurers: ADVENTURER_DATA,
  quests: QUEST_DATA,
};

test('a new game knows iron and wood, a dealer in town, and who comes first', () => {
  const session = startGame({ worldSeed: 1 });
  const { craft } = session;
  expect([session.getDay(), session.time.getCurrentHour(), session.getGold()]).toEqual([1, 9, 28000]);
  expect(craft.getKnownMaterials().map(({ MaterialName }) => MaterialName)).toEqual(['鉄鉱石', '木材']);
  expect([craft.isMaterialMarketPurchasable(1), craft.isMaterialMarketPurchasable(2)]).toEqual([true, false]);
  expect([session.hasMerchant(), craft.getPendingSupplyByVia()[0]?.via]).toEqual([true, '町の鉱石屋']);
  expect(session.scriptedArrivals.map(({ day, customerId }) => [day, customerId])).toEqual([
    [1, 1023],
    [1, 1021],
    [2, 1024],
    [3, 1008],
  ]);
  expect([craft.getMaxDisplaySlots(), craft.getMaxGallerySlots()]).toEqual([6, 6]);
  expect(session.generateReport()).toContain('資金: 28,000G');
});

test('unfit data starts no game', () => {
  const session = new GameSession();
  expect(session.initialize({ ...DATA, quests: 'none' })).toBe(false);
  expect([session.isInitialized(), session.getLastError()]).toEqual([
    false,
    expect.stringContaining('クエスト読み込み失敗'),
  ]);
  expect(session.initialize({ ...DATA, startDay: 25 })).toBe(true);
  expect([session.getGold(), session.getDay(), session.time.getYear()]).toEqual([10000, 25, 2]);
});

test('a merchant brings the rarer goods once the shop has a name', () => {
  const session = startGame({ worldSeed: 1 });
  const unknown = session.establishMerchant('Rare');
  expect([unknown.queued, unknown.hint === '']).toEqual([0, false]);
  session.craft.setReputation(20);
  const trusted = session.establishMerchant('Rare');
  expect([trusted.queued > 0, trusted.hint]).toEqual([true, '']);
  expect(session.establishMerchant('Mythic')).toEqual({ queued: 0, hint: '' });
});
