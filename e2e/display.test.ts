import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { startGame } from '../game/src/core/session/start-game.ts';
import { stockTestSword } from '../game/src/core/workshop/test-workshop.ts';
import { withBrowser } from './browser-page.ts';

const openPage = withBrowser();

const press = (page: Page, text: string) => page.getByRole('button', { name: text }).first().click();

/** The door is open, so no story begins. */
function shopWithTwoBlades(): string {
  const game = startGame({ worldSeed: 4 });
  stockTestSword(game.craft, { SwordName: '鉄の魔剣', Quality: 60 });
  stockTestSword(game.craft, { SwordName: '銅の魔剣', Quality: 130 });
  game.beginDay();
  return JSON.stringify(game.save());
}

it('hangs a blade in the shop with a price of its own, and keeps the other one in the museum', async () => {
  const page = await openPage({ storage: { 'thv.save.auto.v1': shopWithTwoBlades() } });
  await press(page, '続きから');

  await page.locator('.stage [data-coach="showcase"]').click();
  const room = page.getByRole('dialog', { name: '店内の展示' });
  await press(page, '正面の壁：空き');
  await press(page, '鉄の魔剣');
  await press(page, 'この配置にする');
  await page.getByText('配置を変更した。').waitFor();
  await press(page, '値札を付ける');
  await page.getByLabel('値札', { exact: true }).fill('4321');
  await page.keyboard.press('Enter');
  await page.getByText('値札を付け替えた。').waitFor();
  // From the price to the placement, to the room, to the workshop.
  for (const left of ['.is-pricing', '.exhibition-sheet', '.exhibition-world']) {
    await page.keyboard.press('Escape');
    await page.locator(left).waitFor({ state: 'detached' });
    if (left === '.exhibition-sheet') expect(await room.innerText()).toContain('4,321 G');
  }

  await page.locator('.stage [data-coach="gallery"]').click();
  await press(page, '壁1（空）');
  await press(page, '飾る');
  // The blade in the shop can't hang here as well.
  expect(await page.locator('.museum-menu__swords button').allInnerTexts()).toEqual([
    expect.stringContaining('銅の魔剣（品質130・極域'),
  ]);
  await press(page, '銅の魔剣');
  await page.getByText('収蔵 1 / 6 席').waitFor();

  // The smith still stands before the case.
  await page.keyboard.press('Enter');
  await page.locator('.museum-menu').waitFor();
  await page.keyboard.press('ArrowDown');
  expect(await page.locator(':focus').innerText()).toBe('詳細を見る');
  // Held down, the key that closes the menu does not lead out of the hall.
  await page.keyboard.down('Escape');
  await page.keyboard.down('Escape');
  await page.keyboard.up('Escape');
  expect(await page.locator('.museum').getAttribute('data-gameplay-input')).toBe('world');
  await page.keyboard.press('Escape');
  await page.locator('.stage [data-coach="gallery"]').waitFor();
});
