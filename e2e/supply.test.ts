import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { startGame } from '../game/src/core/session/start-game.ts';
import { stockTestSword } from '../game/src/core/workshop/test-workshop.ts';
import { skipStory, withBrowser } from './browser-page.ts';

const openPage = withBrowser();

const press = (page: Page, text: string | RegExp) => page.getByRole('button', { name: text }).first().click();
const openMenu = async (page: Page, name: RegExp) => {
  await page.locator('.shop__menu').getByRole('button', { name }).first().click();
  await page.locator('.overlay').waitFor();
};

/** An adventurer whom the shop knows, an order for a sword, and a sword that meets it. */
function wellKnownShop(): string {
  const game = startGame({ worldSeed: 4 });
  const { craft } = game;
  stockTestSword(craft, { SwordName: '鉄の剣', Quality: 60 });
  craft.createOrder({ customerName: '旅の騎士', minQuality: 50, rewardGold: 4000, faction: '騎士団' });
  game.requests.adjustAffinity(1, 40);
  craft.materialManager.addMaterial(1, 5, 90);
  return JSON.stringify(game.save());
}

it('orders and sells materials, sends an adventurer for more, and delivers an ordered sword', async () => {
  const page = await openPage({ storage: { 'thv.save.auto.v1': wellKnownShop() } });
  await press(page, '続きから');
  await skipStory(page);

  await openMenu(page, /^素材(?!依頼)/);
  const lots = page.locator('.stock-row').first().getByRole('button');
  const lot = lots.first();
  // Whoever presses another lot of the same material sells that one.
  await lots.last().click();
  await lot.click();
  const quality = await lot.getAttribute('data-quality');
  await page.locator('.material-sale__lot', { hasText: `品質${quality}` }).waitFor();
  await press(page, '売る個数を1個増やす');
  await press(page, /^売る$/);
  await page.locator('.material-sale').getByText('素材を引き渡し、代金を受け取った。').waitFor();
  await press(page, /^閉じる$/);
  // The keyboard goes on where it was.
  await expect.poll(() => lot.evaluate((band) => band === document.activeElement)).toBe(true);
  await page.getByRole('tab', { name: '市場で発注' }).click();
  await press(page, '発注');
  await page.getByRole('tab', { name: '入荷待ち（1）' }).click();
  await press(page, /^取消/);
  await page.getByText('入荷待ちの発注はない。').waitFor();
  await page.keyboard.press('Escape');

  await openMenu(page, /^素材依頼/);
  await press(page, '名指しで頼む');
  await page.getByRole('tab', { name: '進行中' }).click();
  expect(await page.locator('.errand-card').count()).toBe(1);
  await page.keyboard.press('Escape');

  await openMenu(page, /^受注/);
  await press(page, '納品する（1）');
  await press(page, '鉄の剣 を納品');
  await page.getByText('受注はまだない。').waitFor();
});
