import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TURNS_PER_YEAR } from '../game/src/core/rules/calendar.ts';
import { keepShop, startFixedGame } from '../tools/play/keeper/keep-shop.ts';
import { withBrowser } from './browser-page.ts';
import { clickAndPaint, closeWindow, findWindows } from './old-shop.ts';

const openPage = withBrowser();

/** What a screen of 1280 x 720 leaves inside a window. */
const viewport = { width: 1280, height: 645 };
const SEED = 7;

/** With the door open: the bar below then holds the most buttons. */
function shopInWar(): string {
  const shop = startFixedGame(SEED);
  keepShop(shop, TURNS_PER_YEAR, SEED);
  while (!shop.isAtWar()) shop.tickWar();
  shop.beginDay();
  return JSON.stringify(shop.save());
}

/** Names the controls that are cut off or covered, however the player scrolls. */
function findHidden(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const top = [...document.querySelectorAll('[role="dialog"]')].at(-1) ?? document.body;
    const controls = top.querySelectorAll<HTMLElement>('button:not(.hotspot__hit), input, [role="button"]');
    const isHidden = (control: HTMLElement) => {
      control.scrollIntoView({ block: 'center' });
      // That also moves what no player can scroll.
      for (let box = control.parentElement; box; box = box.parentElement) {
        if (getComputedStyle(box).overflowY === 'hidden') box.scrollTop = 0;
      }
      const { x, y, width, height } = control.getBoundingClientRect();
      return [6, height - 6].some((down) => {
        const hit = document.elementFromPoint(x + width / 2, y + down);
        return !control.contains(hit);
      });
    };
    return [...controls]
      .filter((control) => control.checkVisibility({ visibilityProperty: true }) && isHidden(control))
      .map((control) => control.textContent || control.title);
  });
}

it('keeps every button in reach in the lowest window, in a war and in a language of long words', async () => {
  const page = await openPage({
    viewport,
    reducedMotion: 'reduce',
    storage: { 'thv.locale.v1': 'de', 'thv.save.auto.v1': shopInWar() },
  });
  await page.locator('.title__menu button').first().click();
  await page.locator('.war-strip').waitFor();
  expect(await findHidden(page)).toEqual([]);
  for (const id of [...(await findWindows(page)), 'nextCustomer']) {
    expect(await clickAndPaint(page, id), id).toBe(true);
    expect(await findHidden(page), id).toEqual([]);
    if (id !== 'nextCustomer') await closeWindow(page);
  }
});
