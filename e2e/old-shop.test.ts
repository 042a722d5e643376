import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { withBrowser } from './browser-page.ts';
import { clickAndPaint, closeWindow, continueShop, findWindows, OLD_SHOPS, saveOfShop } from './old-shop.ts';

const openPage = withBrowser();

/** Playing the years on a busy machine takes longer than any other test. */
const timeout = 600_000;

it('opens each window of the oldest shop', { timeout }, async () => {
  const { years, turnsSkipped } = OLD_SHOPS.at(-1)!;
  const page = await continueShop(openPage, saveOfShop(years, turnsSkipped));
  const ids = await findWindows(page);
  expect(ids.length).toBeGreaterThan(10);
  for (const id of ids) {
    expect(await clickAndPaint(page, id), id).toBe(true);
    await closeWindow(page);
  }
});

/** What the player would leave by, destroy or spend, were he to press too soon. */
const GRAVE = '[data-act]:not([data-act="main"]), [data-once]';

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

it('begins every window at what does no harm, and leads to all of its controls by directions alone', async () => {
  const page = await continueShop(openPage, saveOfShop(1, 0));
  const ids = await findWindows(page);
  expect(ids.length).toBeGreaterThan(10);
  for (const id of ids) {
    expect(await clickAndPaint(page, id), id).toBe(true);
    expect(await page.locator(`:focus:is(${GRAVE})`).count(), id).toBe(0);
    const tabs = page.locator('.overlay__tabs [role="tab"]');
    for (let tab = 0; tab < Math.max(1, await tabs.count()); tab++) {
      if (tab > 0) await tabs.nth(tab).click();
      expect(await findUnreached(page), `${id}, tab ${tab}`).toEqual([]);
    }
    await closeWindow(page);
  }
});
