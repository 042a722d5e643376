import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { startGame } from '../game/src/core/session/start-game.ts';
import { stockTestSword } from '../game/src/core/workshop/test-workshop.ts';
import { withBrowser } from './browser-page.ts';

const openPage = withBrowser();

const press = (page: Page, text: string) => page.getByRole('button', { name: text }).first().click();

/** A morning with the door open and one blade in stock. */
function openedShop(): string {
  const game = startGame({ worldSeed: 4 });
  stockTestSword(game.craft, { SwordName: '鉄の剣', Quality: 60 });
  game.beginDay();
  return JSON.stringify(game.save());
}

/** Gives the first answer to whatever the visitor says, but promises nothing. */
async function hearOut(page: Page): Promise<void> {
  const talk = page.locator('.talk-panel');
  const answer = '.talk-choice:enabled:not(:has(.talk-choice__terms))';
  const next = talk.locator(`.px-btn--gold:enabled, .px-btn--wood:enabled, ${answer}`);
  while (await talk.isVisible()) await next.first().click();
}

it('receives a visitor, haggles, sells the only blade and says farewell', async () => {
  const page = await openPage({ storage: { 'thv.save.auto.v1': openedShop() } });
  await press(page, '続きから');
  const gold = page.locator('.hud-stat--gold');
  const before = await gold.innerText();
  await page.locator('[data-coach="nextCustomer"]').click();
  await page.locator('.counter').waitFor();
  await hearOut(page);

  const price = page.locator('.deal-head output');
  const listPrice = await price.innerText();
  await press(page, '＋10%');
  expect(await price.innerText()).not.toBe(listPrice);
  await page.locator('.deal .px-range').fill('0');
  expect(await price.innerText()).toBe('1 G');

  // Even at this price a visitor says no once in a hundred times.
  const sell = page.locator('.deal-actions > span > button');
  while (await sell.isVisible()) {
    await sell.click();
    // So far below its worth nothing is sold without a question.
    await page.locator('.dialog').getByRole('button', { name: 'この値で売る' }).click();
  }
  await press(page, '客を見送る');
  await page.locator('.counter').waitFor({ state: 'detached' });
  expect(await gold.innerText()).not.toBe(before);
});

it('neither sells nor sends anybody away to a hand that only ever presses Enter', async () => {
  const page = await openPage({ storage: { 'thv.save.auto.v1': openedShop() } });
  await press(page, '続きから');
  const gold = await page.locator('.hud-stat--gold').innerText();
  await page.locator('[data-coach="nextCustomer"]').focus();
  await page.keyboard.press('Enter');
  await page.locator('.counter').waitFor();
  const text = page.locator('.talk-panel [data-first]:not(button):focus');
  const deal = page.locator('.trade-sword-summary:focus');
  while ((await deal.count()) === 0) {
    await page.waitForTimeout(450);
    await page.keyboard.press('Enter');
    // On what is said Enter does nothing: only a direction leads on.
    if (await text.count()) await page.keyboard.press('ArrowDown');
  }
  for (let again = 0; again < 8; again++) await page.keyboard.press('Enter');
  expect(await deal.count()).toBe(1);
  expect(await page.locator('.hud-stat--gold').innerText()).toBe(gold);
});
