import { expect, it } from 'vitest';
import { startGame } from '../game/src/core/session/start-game.ts';
import { skipStory, withBrowser } from './browser-page.ts';
import { nextFrame } from './hands.ts';

const openPage = withBrowser();

it('opens in an ordinary browser without an error', async () => {
  const page = await openPage();
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.message));
  page.on(
    'response',
    (response) => response.status() < 400 || faults.push(`${response.status()} ${response.url()}`),
  );
  await page.reload({ waitUntil: 'networkidle' });
  expect(faults).toEqual([]);
  expect(await page.locator('#root > *').count()).toBeGreaterThan(0);
});

it('draws without motion from the start when the player wants it so', async () => {
  const page = await openPage({ storage: { 'thv.story.reduceMotion.v1': '1' } });
  expect(await page.locator('html[data-reduced-motion]').count()).toBe(1);
});

it('leads back to the title when a screen cannot be drawn', async () => {
  const game = startGame();
  for (const { id } of game.getPendingStoryScenes()) game.markStorySceneSeen(id);
  const page = await openPage({ storage: { 'thv.save.auto.v1': JSON.stringify(game.save()) } });
  // The scene measures how near the smith is to each place.
  await page.evaluate(() => {
    Math.hypot = () => {
      throw new Error('A fault in a screen');
    };
  });
  await page.getByRole('button', { name: '続きから', exact: true }).click();
  await page.getByRole('alert').filter({ hasText: 'この画面を表示できなかった' }).waitFor();
  await page.getByRole('button', { name: 'タイトルへ戻る' }).click();
  await page.getByRole('button', { name: '続きから', exact: true }).waitFor();
});

it('drops the walk to a place when the player opens something else on the way', async () => {
  const page = await openPage();
  await page.getByText('はじめる', { exact: true }).click();
  await skipStory(page);
  await page.evaluate(() => {
    for (const control of ['.hotspot__hit[data-coach="forge"]', '.menu-btn[data-coach="settings"]']) {
      document.querySelector<HTMLElement>(control)?.click();
    }
  });
  await page.locator('.overlay.settings').waitFor();
  await nextFrame(page);
  await nextFrame(page);
  expect(await page.locator('.scene__smith').getAttribute('data-animation')).toBe('idle');
});
