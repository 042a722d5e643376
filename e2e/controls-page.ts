import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { type PreviewServer, preview } from 'vite';
import { afterAll, afterEach, beforeAll } from 'vitest';
import { launchBrowser } from './browser-page.ts';
import { moveBetweenClicks } from './hands.ts';

const ROOT = join(import.meta.dirname, '..');

export interface ControlsPage {
  /** The page that shows every control. */
  openGallery(): Promise<Page>;
  /** A page of our own markup, on which the keyboard and the gamepad steer as they do in the game. */
  openLayout(markup: string): Promise<Page>;
  /** A window from which a short scene of the story can be read. */
  openStory(): Promise<Page>;
}

/** Navigation follows what is drawn where, so its tests need a browser that lays pages out. */
export function withControlsPage(): ControlsPage {
  let server: PreviewServer;
  let browser: Browser;

  beforeAll(async () => {
    server = await preview({
      configFile: join(ROOT, 'vite.config.ts'),
      logLevel: 'error',
      build: { outDir: join(ROOT, '.cache/controls') },
      preview: { port: 0, host: '127.0.0.1' },
    });
    browser = await launchBrowser();
  });
  // A page that nobody looks at any more still draws, and slows the next test.
  afterEach(async () => {
    for (const context of browser.contexts()) await context.close();
  });
  afterAll(async () => {
    await browser?.close();
    await server?.close();
  });

  const openPage = async () => {
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    await page.addInitScript(plugInGamepad);
    moveBetweenClicks(page);
    return page;
  };
  const addressOf = (path: string) => new URL(path, server.resolvedUrls!.local[0]).href;
  const openScript = async (markup: string, script: string) => {
    const page = await openPage();
    await page.route('**/layout.html', (route) =>
      route.fulfill({ contentType: 'text/html', body: `<!doctype html><body>${markup}</body>` }),
    );
    await page.goto(addressOf('layout.html'));
    await page.addScriptTag({ type: 'module', url: addressOf(script) });
    return page;
  };
  return {
    async openGallery() {
      const page = await openPage();
      await page.goto(addressOf('kit.html'));
      await page.locator('.gallery').waitFor();
      return page;
    },
    async openLayout(markup) {
      const page = await openScript(markup, 'steer.js');
      await page.locator('html[data-steered]').waitFor({ state: 'attached' });
      return page;
    },
    async openStory() {
      const page = await openScript('', 'story.js');
      await page.locator('output').waitFor({ state: 'attached' });
      return page;
    },
  };
}

/** A gamepad whose buttons and sticks the test sets. */
function plugInGamepad(): void {
  const buttons = Array.from({ length: 17 }, () => ({ pressed: false }));
  const pad = { connected: true, axes: [0, 0, 0, 0], buttons };
  Object.assign(window, { pad });
  localStorage.setItem('thv.locale.v1', 'ja');
  navigator.getGamepads = () => [pad as unknown as Gamepad];
}

const BUTTONS = { a: 0, b: 1, lb: 4, rb: 5, start: 9, up: 12, down: 13, left: 14, right: 15 };

/** Presses a button for the length of a few frames. */
export async function pressPad(page: Page, button: keyof typeof BUTTONS): Promise<void> {
  await page.evaluate(async (index) => {
    const frames = () => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
    const { pad } = window as unknown as { pad: { buttons: { pressed: boolean }[] } };
    pad.buttons[index]!.pressed = true;
    await frames();
    pad.buttons[index]!.pressed = false;
    await frames();
  }, BUTTONS[button]);
}

export const focusedText = (page: Page): Promise<string> =>
  page.evaluate(() =>
    document.activeElement === document.body ? '' : (document.activeElement?.textContent ?? ''),
  );
