import { expect, it } from 'vitest';
import { withBrowser } from './browser-page.ts';

const openPage = withBrowser();

it('opens in an ordinary browser without an error', async () => {
  const page = await openPage();
  const faults: string[] = [];
  page.on('pageerror', (error) => faults.push(error.message));
  page.on('response', (response) => response.ok() || faults.push(`${response.status()} ${response.url()}`));
  await page.reload({ waitUntil: 'networkidle' });
  expect(faults).toEqual([]);
  expect(await page.locator('#root > *').count()).toBeGreaterThan(0);
});
