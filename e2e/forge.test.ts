import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { skipStory, withBrowser } from './browser-page.ts';
import { read } from './hands.ts';

const openPage = withBrowser();

const press = (page: Page, text: string) => page.getByRole('button', { name: text }).first().click();

async function openForge(page: Page): Promise<void> {
  await page.locator('.stage [data-place="forge"] b').click();
  await page.locator('.forge-window').waitFor();
}

/** Opens and closes the shop until a blade is done, as the forge needs more than one turn for it. */
async function waitForBirth(page: Page): Promise<void> {
  const scene = page.locator('.appraisal-world');
  for (;;) {
    await press(page, '店を開ける');
    await page.locator('.day-sweep').waitFor({ state: 'detached' });
    await scene.or(page.locator('[data-gameplay-input="world"]')).first().waitFor();
    if (await scene.isVisible()) return;
    await press(page, '店を閉める');
    await press(page, 'おやすみ');
    await skipStory(page);
  }
}

it('forges the first sword, sees it born and tries a combination of its own', async () => {
  const page = await openPage();
  await press(page, 'はじめる');
  await skipStory(page);
  await openForge(page);
  await press(page, '炉に火を入れる');
  await page.getByText('炉に火を入れた — 「鉄の魔剣」を仕込んだ').waitFor();
  await page.keyboard.press('Escape');

  await waitForBirth(page);
  await page.getByText('鉄の産声').waitFor();
  await page.getByText('製法どおりに打ち上がった一振り。').waitFor();
  // The button has the focus as soon as there is one, and answers once it could be read.
  await page.locator('.appraisal-world button:focus').waitFor();
  await read(page);
  await page.keyboard.press('Enter');
  await page.locator('.appraisal-world').waitFor({ state: 'detached' });

  await openForge(page);
  await page.getByRole('tab', { name: '配合して掘り当てる' }).click();
  await press(page, '木材をメインに選ぶ');
  await press(page, '鉄鉱石をサブに選ぶ');
  await press(page, '鉄鉱石を1個増やす');
  expect(await page.locator('.combo-verdict-panel').innerText()).toContain('初めての配合');
  await press(page, '炉に火を入れる');
  await page.getByRole('tab', { name: '炉の中' }).click();
  expect(await page.locator('.forge-job').count()).toBe(1);
});

it('does one thing for whoever double-clicks everything', async () => {
  const page = await openPage();
  const button = (name: string) => page.getByRole('button', { name }).first();
  const pressTwice = (name: string) => button(name).dblclick({ delay: 40 });
  await pressTwice('はじめる');
  await skipStory(page);
  await openForge(page);
  await pressTwice('炉に火を入れる');
  await page.getByText('炉に火を入れた — 「鉄の魔剣」を仕込んだ').waitFor();
  await page.getByRole('tab', { name: '配合して掘り当てる' }).dblclick({ delay: 40 });
  await pressTwice('木材をメインに選ぶ');
  expect(await button('木材をメインに選ぶ').getAttribute('aria-pressed')).toBe('true');
  await pressTwice('木材を1個増やす');
  expect(await page.locator('.combo-material.is-selected output').innerText()).toBe('3');
  await page.getByRole('tab', { name: '炉の中' }).dblclick({ delay: 40 });
  expect(await page.locator('.forge-job').count()).toBe(1);
  await page.keyboard.press('Escape');

  // The button that opens the shop makes room for others.
  await pressTwice('店を開ける');
  await button('店を閉める').waitFor();
  expect(await page.locator('.overlay-scrim').count()).toBe(0);
});
