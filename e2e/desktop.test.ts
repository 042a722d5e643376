/*
 * Opens the real desktop game several times on one data folder and checks what outlasts a window.
 * The first test writes saves and settings, closes, and looks for them in a second window, while a
 * third start has to give way. The other test tells an ordinary end from a killed browser by the
 * exit code.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { afterAll, beforeAll, expect, it } from 'vitest';
import type { DesktopBridge } from '../game/src/app/saves/desktop-bridge.ts';
import { openDesktopGame, startGame } from './desktop-window.ts';

declare const ulvenmark: DesktopBridge;

let dataFolder: string;
beforeAll(() => {
  dataFolder = mkdtempSync(join(tmpdir(), 'desktop-'));
});
// Tries again for a while if a process that is just ending still holds a file.
afterAll(() => rmSync(dataFolder, { recursive: true, force: true, maxRetries: 20 }));

it('keeps saves and settings from one window to the next, even those of its last moment', async () => {
  const first = await openDesktopGame(dataFolder);
  const written = await first.page.evaluate(() => {
    localStorage.setItem('setting', 'kept');
    return [ulvenmark.saves.write('[]'), ulvenmark.saves.write('{"thv.save.active.v1":"2"}')];
  });
  // A list is refused and an object is accepted, in the order of the two writes.
  expect(written).toEqual([false, true]);
  await first.page.evaluate(() => {
    // The page can't report back while it closes, so it saves the result of the write in
    // beforeunload itself, in the later pagehide. The next window reads both.
    addEventListener('beforeunload', () => {
      const isWritten = ulvenmark.saves.writeKeys({ last: 'x'.repeat(300_000) });
      addEventListener('pagehide', () => ulvenmark.saves.writeKeys({ answer: String(isWritten) }));
    });
  });
  await first.close();

  const second = await openDesktopGame(dataFolder);
  const found = await second.page.evaluate(() => ({
    slot: ulvenmark.saves.list()?.['thv.save.active.v1'],
    written: ulvenmark.saves.readKey('last')?.length,
    answer: ulvenmark.saves.readKey('answer'),
    setting: localStorage.getItem('setting'),
    status: ulvenmark.platform.getStatus(),
    isSecure: isSecureContext,
  }));
  expect(found).toMatchObject({
    slot: '2',
    written: 300_000,
    answer: 'true',
    setting: 'kept',
    status: { desktop: true, saveBackend: 'file', saveFile: join(dataFolder, 'saves', 'save-data.json') },
    isSecure: true,
  });

  const third = startGame(dataFolder);
  // text() resolves when the output ends, so this also waits for the third start to let go of it.
  expect(await text(third.stdout!)).toContain('already running');
  await second.close();
  expect(await second.ended).toBe(0);
});

it('calls it a failure when something else ends the window', async () => {
  const { page, ended } = await openDesktopGame(dataFolder);
  const browser = await page.context().browser()!.newBrowserCDPSession();
  const { processInfo } = await browser.send('SystemInfo.getProcessInfo');
  // Kills the browser's main process, found by its type, so the page gets no chance to close in
  // the ordinary way.
  process.kill(processInfo.find(({ type }) => type === 'browser')!.id, 'SIGKILL');
  expect(await ended).toBe(1);
});
