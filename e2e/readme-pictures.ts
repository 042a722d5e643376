import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { PNG } from 'pngjs';
import { expect, it } from 'vitest';
import { skipStory, withBrowser } from './browser-page.ts';
import { saveOfShop } from './old-shop.ts';

const FOLDER = join(import.meta.dirname, '../pictures');
/** Everybody who copies the project gets them. */
const MOST_BYTES = 300_000;
/** In the prologue. */
const PAGE_OF_THE_DECADES = 9;
const ENGLISH = { 'thv.locale.v1': 'en' };

const openPage = withBrowser();

it('takes the pictures of the README from the running game', async () => {
  rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER);
  let bytes = 0;
  async function takePicture(page: Page, name: string): Promise<void> {
    // Until people have come in and notices are gone.
    await page.waitForTimeout(5000);
    // Filters, which the browser uses, make pictures of dots larger.
    const packing = { colorType: 2, filterType: 0, deflateStrategy: 0 } as const;
    const picture = PNG.sync.write(PNG.sync.read(await page.screenshot()), packing);
    writeFileSync(join(FOLDER, `${name}.png`), picture);
    bytes += picture.length;
  }

  const shop = await openPage({ storage: { ...ENGLISH, 'thv.save.auto.v1': saveOfShop(3, 0) } });
  await shop.getByRole('button', { name: 'Continue', exact: true }).click();
  await skipStory(shop);
  await shop.mouse.move(0, 0);
  await takePicture(shop, 'workshop');
  await shop.locator('[data-coach="nextCustomer"]').click();
  await takePicture(shop, 'counter');

  const story = await openPage({ storage: ENGLISH });
  await story.getByRole('button', { name: 'Begin', exact: true }).click();
  for (let page = 1; page < PAGE_OF_THE_DECADES; page++) {
    await story.getByRole('button', { name: 'Show All' }).click();
    await story.getByRole('button', { name: 'Next', exact: true }).click();
  }
  await takePicture(story, 'story');
  expect(bytes).toBeLessThan(MOST_BYTES);
});
