import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TURNS_PER_YEAR } from '../game/src/core/rules/calendar.ts';
import { KEEPERS } from '../tools/play/keeper/habits.ts';
import { keepShop, startFixedGame } from '../tools/play/keeper/keep-shop.ts';
import { withBrowser } from './browser-page.ts';
import { compare, openStopwatch } from './stopwatch.ts';

const openPage = withBrowser();

const SEED = 7;
/** From click to painted, on a quiet machine. Most turns of the oldest shop pass by themselves: the
 * keeper's work would take longer than the whole test. */
const SHOPS = [
  { years: 1, turnsSkipped: 0, budgetMs: 50 },
  { years: 20, turnsSkipped: 0, budgetMs: 50 },
  { years: 60, turnsSkipped: 6, budgetMs: 100 },
];
/** The first opening also pays for the compiler. */
const ROUNDS = 3;
const WINDOW_BUTTONS = '.menu-btn[data-coach]:enabled, .goal-btn[data-coach]:enabled';
/** Playing the years on a busy machine takes longer than any other test. */
const PATIENCE_MS = 600_000;

function saveOfShop(years: number, turnsSkipped: number): string {
  const shop = startFixedGame(SEED);
  keepShop(shop, years * TURNS_PER_YEAR, SEED, { habits: { ...KEEPERS.careful, turnsSkipped } });
  shop.beginDay();
  return JSON.stringify(shop.save());
}

async function continueShop(save: string): Promise<Page> {
  const page = await openPage({ reducedMotion: 'reduce' });
  // Too long a text for the storage that a page can be opened with.
  await page.evaluate((text) => localStorage.setItem('thv.save.auto.v1', text), save);
  await page.reload();
  const resume = page.getByRole('button', { name: '続きから', exact: true });
  await resume.evaluate((button: HTMLElement) => button.click());
  await page.locator('.menu-btn').first().waitFor({ state: 'attached' });
  return page;
}

/** Returns whether a window is open once the page is painted anew. */
function clickAndPaint(page: Page, id: string): Promise<boolean> {
  return page
    .locator(`button:not(.hotspot__hit)[data-coach="${id}"]`)
    .evaluate(async (button: HTMLElement) => {
      button.click();
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
      return document.querySelector('[role="dialog"]') !== null;
    });
}

it.each(SHOPS)(
  'opens each window after $years years, and names those that take too long',
  {
    timeout: PATIENCE_MS,
  },
  async ({ years, turnsSkipped, budgetMs }) => {
    const page = await continueShop(saveOfShop(years, turnsSkipped));
    const ids = await page
      .locator(WINDOW_BUTTONS)
      .evaluateAll((buttons) => buttons.map((button) => button.getAttribute('data-coach')!));
    expect(ids.length).toBeGreaterThan(10);

    const stopwatch = await openStopwatch(page);
    const report: string[] = [];
    for (const id of ids) {
      let least = Number.POSITIVE_INFINITY;
      for (let round = 0; round < ROUNDS; round++) {
        const before = await stopwatch();
        expect(await clickAndPaint(page, id), id).toBe(true);
        least = Math.min(least, (await stopwatch()) - before);
        await page.keyboard.press('Escape');
        await page.locator('[role="dialog"]').waitFor({ state: 'detached' });
      }
      report.push(compare(id, least, budgetMs));
    }
    console.log(`Windows after ${years} years, from click to painted\n${report.join('\n')}`);
  },
);

/** Goes from control to control in every direction, for as long as that brings up new ones, and names the others. */
function findUnreached(page: Page): Promise<string[]> {
  return page.evaluate(async () => {
    const window = [...document.querySelectorAll<HTMLElement>('[role="dialog"]')].at(-1)!;
    const controls = 'button:enabled, a[href], input:enabled, [role="button"], summary';
    const reached = new Set([document.activeElement as HTMLElement]);
    for (const from of reached) {
      for (const key of ['ArrowDown', 'ArrowRight', 'ArrowUp', 'ArrowLeft']) {
        from.focus();
        // A text scrolls to its end before the focus moves on.
        for (let press = 0; press < 12 && document.activeElement === from; press++) {
          from.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true }));
          await Promise.resolve();
        }
        reached.add(document.activeElement as HTMLElement);
      }
    }
    return [...window.querySelectorAll<HTMLElement>(controls)]
      .filter((control) => control.checkVisibility() && !reached.has(control))
      .map((control) => control.textContent || control.title);
  });
}

it('leads to every control of every window by directions alone', { timeout: PATIENCE_MS }, async () => {
  const page = await continueShop(saveOfShop(1, 0));
  const ids = await page
    .locator(WINDOW_BUTTONS)
    .evaluateAll((buttons) => buttons.map((button) => button.getAttribute('data-coach')!));
  for (const id of ids) {
    await clickAndPaint(page, id);
    const tabs = page.locator('.overlay__tabs [role="tab"]');
    for (let tab = 0; tab < Math.max(1, await tabs.count()); tab++) {
      if (tab > 0) await tabs.nth(tab).click();
      expect(await findUnreached(page), `${id}, tab ${tab}`).toEqual([]);
    }
    await page.keyboard.press('Escape');
    await page.locator('[role="dialog"]').waitFor({ state: 'detached' });
  }
});
