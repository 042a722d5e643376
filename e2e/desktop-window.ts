/*
 * Starts the desktop game as a child process and steers its window through Playwright. The browser
 * writes its debugging port to a file in the data folder, connect reads it there, and
 * openDesktopGame hands back the page together with the exit code still to come.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { type Browser, chromium, type Page } from 'playwright-core';
import { onTestFinished } from 'vitest';

const ROOT = join(import.meta.dirname, '..');

export interface DesktopGame {
  page: Page;
  /** Its exit code. */
  ended: Promise<number | null>;
  /** Closes the window, as the player does, and waits until the game has ended. */
  close(): Promise<void>;
}

/** Starts the game as `npm start` does; its window is real but stays unseen. */
export function startGame(dataFolder: string): ChildProcess {
  // Port 0 lets the browser choose a free one, which is why it has to be looked up in a file. The
  // output is piped so that a test can read it.
  const game = spawn(process.execPath, [join(ROOT, 'tools/setup/start.mjs')], {
    cwd: ROOT,
    env: {
      ...process.env,
      THV_REVIEW_USER_DATA: dataFolder,
      ULVENMARK_BROWSER_SWITCHES: '--headless=new --remote-debugging-port=0',
    },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  // Its browser ends with it.
  onTestFinished(() => void game.kill('SIGKILL'));
  return game;
}

export async function openDesktopGame(dataFolder: string): Promise<DesktopGame> {
  const portFile = join(dataFolder, 'browser', 'DevToolsActivePort');
  // An earlier window in the same folder may have left its port here, and connect would try that
  // one.
  rmSync(portFile, { force: true });
  const game = startGame(dataFolder);
  // Listens before connecting, so an early end isn't missed. The code is null if a signal ended
  // the process.
  const ended = new Promise<number | null>((resolve) => game.once('exit', resolve));
  const browser = await connect(portFile);
  const context = browser.contexts()[0]!;
  const page = context.pages()[0] ?? (await context.waitForEvent('page'));
  await page.waitForFunction(() => 'ulvenmark' in window);
  return {
    page,
    ended,
    async close() {
      // With runBeforeUnload, close() doesn't wait for the page to go, so the end of the process
      // is awaited instead.
      await page.close({ runBeforeUnload: true });
      await ended;
    },
  };
}

async function connect(portFile: string): Promise<Browser> {
  for (let tries = 0; ; tries++) {
    try {
      const port = readFileSync(portFile, 'utf8').split('\n')[0];
      return await chromium.connectOverCDP(`http://127.0.0.1:${port}`);
    } catch (error) {
      // Gives up after 1000 pauses of 100 ms, about 100 seconds, with the last error.
      if (tries === 1000) throw error;
      await wait(100);
    }
  }
}
