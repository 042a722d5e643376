/*
 * Renders the supply screens, the world map and the order board to static markup over one busy
 * game. One pass checks two things: that no Japanese is left when the locale is English, and that
 * drawing leaves the saved game as it was. The shop is filled first so that the screens have
 * goods, errands and orders to show.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, expect, it } from 'vitest';
import { GameProvider } from '../../app/GameProvider.tsx';
import { befriend, openErrandShop } from '../../core/world/errands/test-errand-shop.ts';
import { setLocale } from '../../i18n/locale.ts';
import { OrderBoard } from './board/OrderBoard.tsx';
import { MaterialShelf } from './inventory/MaterialShelf.tsx';
import { MaterialRequestsScreen } from './quests/MaterialRequestsScreen.tsx';
import { WorldMap } from './world/WorldMap.tsx';

// The locale outlives a test, so it is put back to Japanese after each one.
afterEach(() => setLocale('ja'));

/** Goods in store and on their way, people out for the smith, orders on the board and a war in the land. */
function openBusyShop() {
  // The order at the end carries its customer, category and faction in Japanese, so the board
  // fails the test if it shows any of them untranslated.
  const { session } = openErrandShop();
  const { craft } = session;
  // The first Epic material is returned too, because the expedition screen is opened on it.
  const rare = craft.materialManager.getAllMaterials().find(({ Rarity }) => Rarity === 'Epic')!.MaterialID;
  craft.discoverMaterial(rare);
  craft.materialManager.addMaterial(1, 3, 50);
  craft.materialManager.addMaterial(1, 2, 80);
  craft.requestCommissionMaterials(1, 2, 50, 1000);
  craft.materialKnowledge.openSource(1, 'trade');
  for (const id of [3, 4, 5, 6]) befriend(session, id);
  session.postMaterialCommission(3, 1, 2, 5000);
  session.postDiscoveryCommission(4);
  session.postMaterialExpedition(5, rare);
  craft.addFactionStanding('冒険者ギルド', 30);
  session.postGuildCommission(1, 2, 5000);
  craft.createOrder({
    customerName: '騎士団 補給部',
    category: '片手剣',
    rarity: 'Epic',
    minQuality: 50,
    rewardGold: 100,
    faction: '騎士団',
    deadlineDay: 9,
  });
  return { session, rare };
}

// Static rendering runs no effects, so this covers what the screens do while they draw, not what
// they do after mounting.
it('draws every shelf and board without a change to the game, and in English without Japanese', () => {
  setLocale('en');
  const { session, rare } = openBusyShop();
  const close = () => {};
  const screens = {
    stock: <MaterialShelf onClose={close} />,
    market: <MaterialShelf onClose={close} initialTab="market" focusMaterialId={1} />,
    orders: <MaterialShelf onClose={close} initialTab="orders" />,
    request: <MaterialRequestsScreen onClose={close} />,
    expedition: <MaterialRequestsScreen onClose={close} initialMaterialId={rare} />,
    running: <MaterialRequestsScreen onClose={close} initialTab="active" />,
    world: <WorldMap onClose={close} />,
    board: <OrderBoard onClose={close} onMaterialRequest={close} />,
  };
  // Taken after the elements are created but before any is rendered, as their components run only
  // inside the loop.
  const before = JSON.stringify(session.save());
  for (const [name, screen] of Object.entries(screens)) {
    const markup = renderToStaticMarkup(<GameProvider game={session}>{screen}</GameProvider>);
    // Finds each stretch of text or attribute value that holds kana or kanji. The kana range ends
    // before the middle dot and the long-vowel mark, so those alone do not count. The screen's
    // name is given as the message to tell which one failed.
    expect(markup.match(/[^<>"]*[\u3040-\u30fa\u4e00-\u9fff][^<>"]*/g) ?? [], name).toEqual([]);
  }
  expect(JSON.stringify(session.save())).toBe(before);
});
