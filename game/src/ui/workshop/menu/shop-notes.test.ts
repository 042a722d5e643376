import { expect, it } from 'vitest';
import { offerSword, openTestShop } from '../../../core/counter/test-counter.ts';
import { summarizeShopStatus } from '../../../core/session/day/shop-status.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { MENU_ORDER } from '../../../guide/screen-catalogue.ts';
import { readPlaceNotes } from '../diorama/place-notes.ts';
import { PLACE_IDS } from '../diorama/places.ts';
import { menuBadge } from './menu-badges.ts';

/** What the room and its menu say: where nothing can be done yet, what goes on, and how much waits where. */
function look(game: GameSession) {
  const shopStatus = summarizeShopStatus(game);
  const notes = readPlaceNotes(game, { shopStatus } as Parameters<typeof readPlaceNotes>[1]);
  return {
    idle: PLACE_IDS.filter((id) => notes[id].dormant),
    states: PLACE_IDS.flatMap((id) => notes[id].state ?? []),
    badges: MENU_ORDER.flatMap((id) => {
      const badge = menuBadge(id, shopStatus);
      return badge && id !== 'campaign' ? `${id} ${badge.n}` : [];
    }),
  };
}

it('says where something waits, and where there is nothing to do yet', () => {
  const game = openTestShop({ initialGold: 50_000 });
  const { craft } = game;
  expect(look(game)).toEqual({
    idle: ['showcase', 'appraise', 'board', 'world', 'ledger', 'gallery'],
    states: ['炉が空いている'],
    badges: [],
  });

  craft.startForging(1);
  const [sold, returned, kept] = [offerSword(game), offerSword(game), offerSword(game)];
  craft.sellSwordToBuyer(sold, { name: 'ハンナ', trust: 80, lifespanDays: 240 });
  craft.craftingSystem.getSword(returned)!.Appraised = false;
  craft.displaySwordInRoom(1, kept);
  craft.createOrder({ customerName: '旅の騎士', minQuality: 50, rewardGold: 4000, faction: '騎士団' });
  craft.requestCommissionMaterials(1, 2, 50, 1000);
  game.awardMasteryPoints(3);
  expect(look(game)).toEqual({
    idle: ['ledger'],
    states: ['打っている 1・空き 1・早くて 1ヶ月', '鑑定待ち 1', '受注 1'],
    badges: ['board 1', 'inventory 1', 'skilltree 3'],
  });
});
