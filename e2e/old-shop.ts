import type { Page } from 'playwright-core';
import { TURNS_PER_YEAR } from '../game/src/core/rules/calendar.ts';
import { KEEPERS } from '../tools/play/keeper/habits.ts';
import { keepShop, startFixedGame } from '../tools/play/keeper/keep-shop.ts';
import type { PageStart } from './browser-page.ts';

const SEED = 7;
const WINDOW_BUTTONS = '.menu-btn[data-coach]:enabled, .goal-btn[data-coach]:enabled';

/**
 * Most turns of the oldest shop pass by themselves: the keeper's work would take longer than the whole test. The budget
 * is for a window, from click to painted, on a quiet machine.
 */
export const OLD_SHOPS = [
  { years: 20, turnsSkipped: 0, budgetMs: 50 },
  { years: 60, turnsSkipped: 6, budgetMs: 100 },
];

export function saveOfShop(years: number, turnsSkipped: number): string {
  const shop = startFixedGame(SEED);
  keepShop(shop, years * TURNS_PER_YEAR, SEED, { habits: { ...KEEPERS.careful, turnsSkipped } });
  shop.beginDay();
  return JSON.stringify(shop.save());
}

export async function continueShop(
  openPage: (start: PageStart) => Promise<Page>,
  save: string,
): Promise<Page> {
  const page = await openPage({ reducedMotion: 'reduce' });
  // Too long a text for the storage that a page can be opened with.
  await page.evaluate((text) => localStorage.setItem('thv.save.auto.v1', text), save);
  await page.reload();
  const resume = page.getByRole('button', { name: '続きから', exact: true });
  await resume.evaluate((button: HTMLElement) => button.click());
  await page.locator('.menu-btn').first().waitFor({ state: 'attached' });
  return page;
}

/** The names of all windows that the shop can open by now. */
export const findWindows = (page: Page): Promise<string[]> =>
  page
    .locator(WINDOW_BUTTONS)
    .evaluateAll((buttons) => buttons.map((button) => button.getAttribute('data-coach')!));

/** Returns whether a window is open once the page is painted anew. */
export function clickAndPaint(page: Page, id: string): Promise<boolean> {
  return page
    .locator(`button:not(.hotspot__hit)[data-coach="${id}"]`)
    .evaluate(async (button: HTMLElement) => {
      button.click();
      await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
      return document.querySelector('[role="dialog"]') !== null;
    });
}

export async function closeWindow(page: Page): Promise<void> {
  await page.keyboard.press('Escape');
  await page.locator('[role="dialog"]').waitFor({ state: 'detached' });
}
