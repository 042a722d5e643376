import { createServer, type ViteDevServer } from 'vite';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { withBrowser } from './browser-page.ts';
import type { SoundPage } from './sound/page.ts';

const openPage = withBrowser();
let server: ViteDevServer;

beforeAll(async () => {
  server = await createServer({
    root: `${import.meta.dirname}/sound`,
    publicDir: `${import.meta.dirname}/../app/game`,
    cacheDir: `${import.meta.dirname}/../.cache/vite-sound`,
    server: { port: 0, host: '127.0.0.1', hmr: false, fs: { allow: [`${import.meta.dirname}/..`] } },
    logLevel: 'error',
  });
  await server.listen();
});
afterAll(() => server.close());

declare const window: { page: SoundPage };

it('plays the title, the workshop and a stinger, for which the music makes room', async () => {
  const page = await openPage();
  await page.goto(server.resolvedUrls!.local[0]!);
  await page.waitForFunction(() => 'page' in window);
  const sounds = () => page.evaluate(() => window.page.heard());
  /** Waits until a sound is heard at a volume; they are counted as they started, the last one is -1. */
  const expectVolume = (index: number, volume: number) =>
    expect
      .poll(async () => (await sounds()).at(index)?.volume ?? 0, { timeout: 15_000, interval: 50 })
      .toBeCloseTo(volume, 2);

  const music = page.waitForResponse(/bgm_title/);
  await page.evaluate(() => window.page.audio.bgm('bgm_title'));
  await (await music).finished();
  expect(await sounds()).toEqual([]);
  await page.mouse.click(100, 100);
  await expectVolume(0, 0.7);
  expect((await sounds())[0]!.level).toBeGreaterThan(0.01);

  await page.evaluate(() => window.page.audio.bgm('bgm_workshop_day'));
  await expectVolume(1, 0.7);
  expect((await sounds())[0]!.level).toBeLessThan(0.001);

  // An effect that loads too slowly is left out, which a busy machine may do to the first ones.
  const playUnheard = async () => {
    await page.evaluate(() => window.page.audio.se('stinger_hero', { volume: 0 }));
    return (await sounds()).length;
  };
  await expect.poll(playUnheard, { timeout: 15_000 }).toBeGreaterThan(2);
  await page.evaluate(() => window.page.audio.stinger('stinger_hero'));
  await expectVolume(1, 0.21);
  await expectVolume(-1, 0.9);
  expect((await sounds()).at(-1)!.level).toBeGreaterThan(0.01);
  await expectVolume(1, 0.7);
});

it('gives the browser loops that are whole bars to the sample', async () => {
  const page = await openPage();
  await page.goto(server.resolvedUrls!.local[0]!);
  await page.waitForFunction(() => 'page' in window);
  expect(await page.evaluate(() => window.page.excess('bgm_workshop_day'))).toEqual([0, 0]);
  expect(await page.evaluate(() => window.page.excess('motif_yuri'))).toEqual([0, 0]);
});
