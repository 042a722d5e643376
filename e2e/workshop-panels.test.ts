import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { startGame } from '../game/src/core/session/start-game.ts';
import { stockTestSword } from '../game/src/core/workshop/test-workshop.ts';
import { withBrowser } from './browser-page.ts';

const openPage = withBrowser();

const press = (page: Page, text: string) => page.getByRole('button', { name: text }).first().click();
const openMenu = (page: Page, id: string) => page.locator(`.menu-btn[data-coach="${id}"]`).click();

/** A blade is out in the world, but the crystal is still broken. The door is open, so no story begins. */
function shopWithBrokenCrystal(): string {
  const game = startGame({ worldSeed: 4, initialGold: 50_000 });
  const { craft } = game;
  craft.appraisalEyeLevel = 4;
  const { SwordID } = stockTestSword(craft, { SwordName: '銅の魔剣', Quality: 60 });
  craft.sellSwordToBuyer(SwordID, { name: 'ハンナ', trust: 80, lifespanDays: 240 });
  stockTestSword(craft, { SwordName: '鉄の魔剣', Quality: 60 });
  game.awardMasteryPoints(10);
  game.beginDay();
  return JSON.stringify(game.save());
}

it('repairs the crystal, finds a buyer in it, and learns a technique', async () => {
  const page = await openPage({ storage: { 'thv.save.auto.v1': shopWithBrokenCrystal() } });
  await press(page, '続きから');

  await openMenu(page, 'workshop');
  await page.locator('.works-card', { hasText: '観察の水晶' }).getByRole('button', { name: '修復' }).click();
  await page.getByText('観察の水晶を普請した').waitFor();
  await page.keyboard.press('Escape');

  await openMenu(page, 'ledger');
  const owner = page.locator('.ledger-cards .card');
  // A card that was never painted has no text yet.
  await expect.poll(() => owner.innerText()).toMatch(/ハンナ\s+所有中\s+所持: 銅の魔剣（売却時品質 60）/);
  expect(await owner.innerText()).toMatch(/鉄の魔剣（品質60）\s+交換を持ちかける \(\d+%\)/);
  await page.keyboard.press('Escape');

  await openMenu(page, 'skilltree');
  await press(page, '会得する');
  await page.getByText('《見立て》を会得した').waitFor();
  // Whoever plays by keys goes on from there.
  await expect.poll(() => page.locator('.skill:has(:focus)').innerText()).toContain('見立て');
  // What is left does not pay for another first step.
  expect(await page.getByRole('button', { name: '会得する' }).count()).toBe(0);
});
