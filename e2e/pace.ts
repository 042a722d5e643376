import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { startGame } from '../game/src/core/session/start-game.ts';
import { withBrowser } from './browser-page.ts';
import { openDesktopGame } from './desktop-window.ts';
import { clickAndPaint, closeWindow, continueShop, findWindows, OLD_SHOPS, saveOfShop } from './old-shop.ts';
import { compare, openStopwatch } from './stopwatch.ts';

const openPage = withBrowser();

const TITLE_BUDGET_MS = 2000;
const FRAME_BUDGET_MS = 8;
const WATCHED_MS = 2000;
/** Pictures and sounds of a place are fetched when it is entered. */
const SETTLING_MS = 1500;

/** When the page first showed anything: it stays dark until the title is there. */
function firstPaint(page: Page): Promise<number> {
  return page.evaluate(async () => {
    for (;;) {
      const paint = performance.getEntriesByName('first-contentful-paint')[0];
      if (paint) return performance.timeOrigin + paint.startTime;
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
  });
}

it('tells how long the title takes from the start of the built game', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'pace-'));
  // The very first start of all also makes the window's profile.
  await (await openDesktopGame(folder)).close();
  const start = Date.now();
  const game = await openDesktopGame(folder);
  console.log(compare('the title after the start', (await firstPaint(game.page)) - start, TITLE_BUDGET_MS));
  await game.close();
  rmSync(folder, { recursive: true, force: true, maxRetries: 20 });
});

it('tells what a frame costs the page in each place', async () => {
  const shop = startGame({ worldSeed: 4 });
  shop.beginDay();
  const page = await openPage({ storage: { 'thv.save.auto.v1': JSON.stringify(shop.save()) } });
  const stopwatch = await openStopwatch(page);
  const report: string[] = [];

  async function watch(place: string, content: string): Promise<void> {
    await page.locator(content).first().waitFor();
    await page.waitForTimeout(SETTLING_MS);
    const before = await stopwatch();
    const frames = await page.evaluate(async (duration) => {
      const end = performance.now() + duration;
      let count = 0;
      for (; performance.now() < end; count++) await new Promise(requestAnimationFrame);
      return count;
    }, WATCHED_MS);
    report.push(compare(`a frame, ${place}`, ((await stopwatch()) - before) / frames, FRAME_BUDGET_MS));
  }

  await watch('title', '#root > *');
  await page.getByRole('button', { name: '続きから' }).first().click();
  await watch('workshop', '.stage');
  for (const [place, hotspot, content] of [
    ['forge', 'forge', '[role="dialog"]'],
    ['museum', 'gallery', '.museum'],
  ] as const) {
    await page.locator(`.stage [data-coach="${hotspot}"]`).click();
    await watch(place, content);
    await page.keyboard.press('Escape');
    await page.locator(content).waitFor({ state: 'detached' });
  }
  await page.locator('[data-coach="nextCustomer"]').click();
  await watch('counter', '.counter');
  expect(report).toHaveLength(5);
  console.log(report.join('\n'));
});

/** The first opening also pays for the compiler. */
const ROUNDS = 3;

it.each(OLD_SHOPS)(
  'tells what each window takes after $years years',
  async ({ years, turnsSkipped, budgetMs }) => {
    const page = await continueShop(openPage, saveOfShop(years, turnsSkipped));
    const stopwatch = await openStopwatch(page);
    const report: string[] = [];
    for (const id of await findWindows(page)) {
      let least = Number.POSITIVE_INFINITY;
      for (let round = 0; round < ROUNDS; round++) {
        const before = await stopwatch();
        await clickAndPaint(page, id);
        least = Math.min(least, (await stopwatch()) - before);
        await closeWindow(page);
      }
      report.push(compare(id, least, budgetMs));
    }
    console.log(`Windows after ${years} years, from click to painted\n${report.join('\n')}`);
  },
);
