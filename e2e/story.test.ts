import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { focusedText, pressPad, withControlsPage } from './controls-page.ts';
import { read } from './hands.ts';

const { openStory } = withControlsPage();

const outcome = (page: Page) => page.locator('output').innerText();
const typedText = (page: Page) =>
  page.locator('.story__text').evaluate((text) => text.firstChild?.textContent ?? '');

async function begin(page: Page): Promise<void> {
  await page.locator('.overlay__content button').click();
  await page.locator('.story-player').waitFor();
}

it('reads a scene by keys alone, and takes the answer that has the focus', async () => {
  const page = await openStory();
  await begin(page);
  await read(page);
  await page.keyboard.press('Enter');
  expect(await typedText(page)).toMatch(/入った。$/);
  await page.keyboard.press('ArrowRight');
  await page.keyboard.press(' ');
  expect(await typedText(page)).toMatch(/続けた。$/);
  // The text is whole: only an answer leads on.
  await page.keyboard.press(' ');
  await page.keyboard.press('Backspace');
  await page.locator('.story-player__choices').waitFor();

  await page.keyboard.press('Home');
  expect(await focusedText(page)).toBe('打つと約束する');
  await page.keyboard.press('ArrowRight');
  expect(await focusedText(page)).toBe('断る');
  await page.keyboard.press('ArrowLeft');
  await page.keyboard.press('Enter');
  expect(await outcome(page)).toBe('yes vow');
});

it('closes by Escape what lies on top, and nothing beneath it', async () => {
  const page = await openStory();
  await begin(page);
  await page.keyboard.press('l');
  await page.locator('.story-log__body').waitFor();
  await page.keyboard.press('Escape');
  expect(await page.locator('.story-log__body').count()).toBe(0);
  await page.keyboard.press('Escape');
  expect(await page.locator('.story-player').count()).toBe(0);
  expect(await outcome(page)).toBe('skipped');
});

it('shows a hurried player the question before it takes an answer', async () => {
  const page = await openStory();
  await begin(page);
  await read(page);
  // The text, the next page, its text, and once too often.
  for (let press = 0; press < 4; press++) await pressPad(page, 'a');
  expect(await typedText(page)).toMatch(/続けた。$/);
  expect(await outcome(page)).toBe('');
  await pressPad(page, 'down');
  await pressPad(page, 'a');
  expect(await outcome(page)).toBe('yes vow');
});
