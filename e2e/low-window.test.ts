import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { TURNS_PER_YEAR } from '../game/src/core/rules/calendar.ts';
import { keepShop, startFixedGame } from '../tools/play/keeper/keep-shop.ts';
import { withBrowser } from './browser-page.ts';
import { hearOut } from './hands.ts';
import { clickAndPaint, closeWindow, findWindows } from './old-shop.ts';

const openPage = withBrowser();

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
        const { overflowX, overflowY } = getComputedStyle(box);
        if (overflowX === 'hidden') box.scrollLeft = 0;
        if (overflowY === 'hidden') box.scrollTop = 0;
      }
      const { x, y, width, height } = control.getBoundingClientRect();
      const edges = [
        [width / 2, 6],
        [width / 2, height - 6],
        [6, height / 2],
        [width - 6, height / 2],
      ] as const;
      return edges.some(([right, down]) => {
        const hit = document.elementFromPoint(x + right, y + down);
        return !control.contains(hit);
      });
    };
    return [...controls]
      .filter((control) => control.checkVisibility({ visibilityProperty: true }) && isHidden(control))
      .map((control) => control.textContent || control.title);
  });
}

it.each([
  ['the lowest window, which a screen of 1280 x 720 leaves', { width: 1280, height: 645 }],
  ['half a screen', { width: 960, height: 970 }],
])('keeps every button in reach in %s, in a war and in a language of long words', async (_, viewport) => {
  const page = await openPage({
    viewport,
    reducedMotion: 'reduce',
    storage: { 'thv.locale.v1': 'de', 'thv.save.auto.v1': shopInWar() },
  });
  await page.locator('.title__menu button').first().click();
  await page.locator('.war-strip').waitFor();
  expect(await findHidden(page)).toEqual([]);
  for (const id of await findWindows(page)) {
    expect(await clickAndPaint(page, id), id).toBe(true);
    expect(await findHidden(page), id).toEqual([]);
    await closeWindow(page);
  }
  await clickAndPaint(page, 'nextCustomer');
  expect(await findHidden(page), 'talk').toEqual([]);
  await hearOut(page);
  expect(await findHidden(page), 'deal').toEqual([]);
  await page.locator('.counter [role="tab"]').last().click();
  expect(await findHidden(page), 'errand').toEqual([]);
});
