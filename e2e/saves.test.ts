import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { skipStory, withBrowser } from './browser-page.ts';

const openPage = withBrowser();

const press = (page: Page, text: string) => page.getByText(text, { exact: true }).first().click();

async function openGuideSwitch(page: Page) {
  await press(page, '設定');
  await press(page, 'ゲーム設定');
  return page
    .locator('.setting', { hasText: 'ガイド（初仕事の手引き・新しい機能の説明）' })
    .getByRole('button');
}

it('keeps the latest play without a word from the player, even what was done as the page closed', async () => {
  const page = await openPage();
  await press(page, 'はじめる');
  await skipStory(page);
  const guide = await openGuideSwitch(page);
  expect(await guide.innerText()).toBe('オン');
  await guide.click();
  await page.reload();
  await press(page, '続きから');
  expect(await (await openGuideSwitch(page)).innerText()).toBe('オフ');
});

it('stays on the title when the chosen save cannot be read', async () => {
  const page = await openPage({ storage: { 'thv.save.v1': '{"version":3,"craft":{' } });
  await press(page, '保存データを選ぶ');
  await press(page, 'スロット1');
  await page.getByText('このセーブを読み込めません。別の記録を選んでください。').waitFor();
  expect(await page.getByText('最初から', { exact: true }).isVisible()).toBe(true);
  expect(await page.evaluate(() => localStorage.getItem('thv.save.auto.v1'))).toBeNull();
});
