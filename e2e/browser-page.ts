import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll } from 'vitest';
import { sendPageFile } from '../app/desktop/host/files.ts';
import { findBrowser } from '../app/desktop/host/find-browser.mjs';
import { moveBetweenClicks } from './hands.ts';

/** In Japanese, and with a guide that leaves a test alone. */
export const QUIET_PAGE = { 'thv.locale.v1': 'ja', 'thv.ui.guideLevel.v1': 'quiet' };

/** Without a graphics card the browser would imitate one, and a frame would take twice as long. */
export const launchBrowser = (): Promise<Browser> =>
  chromium.launch({ executablePath: findBrowser() ?? undefined, args: ['--disable-gpu'] });

export interface PageStart extends BrowserContextOptions {
  /** What stands in page storage when the game starts: saves, settings, the language. */
  storage?: Record<string, string>;
}

/** Gives a test file one browser; each page that a test opens starts with a storage of its own. */
export function withBrowser(): (start?: PageStart) => Promise<Page> {
  let browser: Browser;
  const server = createServer(sendPageFile);

  beforeAll(async () => {
    await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
    browser = await launchBrowser();
  });
  // A page that nobody looks at any more still draws, and slows the next test.
  afterEach(async () => {
    for (const context of browser.contexts()) await context.close();
  });
  afterAll(async () => {
    await browser?.close();
    server.close();
  });

  return async ({ storage = {}, ...options } = {}) => {
    const origin = `http://localhost:${(server.address() as AddressInfo).port}`;
    const localStorage = Object.entries({ ...QUIET_PAGE, ...storage }).map(([name, value]) => ({
      name,
      value,
    }));
    const context = await browser.newContext({
      viewport: { width: 1280, height: 720 },
      storageState: { cookies: [], origins: [{ origin, localStorage }] },
      ...options,
    });
    const page = await context.newPage();
    moveBetweenClicks(page);
    await page.goto(origin);
    // The page first fetches the texts of its language.
    await page.locator('#root > *').first().waitFor();
    return page;
  };
}

/** Leaves the scenes that a new game begins with, as a player does who knows them. */
export async function skipStory(page: Page): Promise<void> {
  const scene = page.locator('.story-player');
  await scene.or(page.locator('.shop')).first().waitFor();
  while (await scene.isVisible()) await page.keyboard.press('Escape');
}
