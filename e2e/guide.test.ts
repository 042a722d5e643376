import { expect, it } from 'vitest';
import { skipStory, withBrowser } from './browser-page.ts';

const openPage = withBrowser();

it('asks a new smith once, and then leads by what is really done', async () => {
  const page = await openPage({ storage: { 'thv.ui.guideLevel.v1': 'normal' } });
  const press = (name: string) => page.getByRole('button', { name }).first().click();
  const coach = page.locator('aside.guide-card');
  await press('はじめる');
  await skipStory(page);
  await press('はい、ガイドを表示する');
  await coach.getByText('師の手順で一振り打つ').waitFor();

  await coach.getByRole('button', { name: '炉を開く' }).click();
  await page.locator('.coach-callout[data-side]').waitFor();
  await press('炉に火を入れる');
  await coach.getByRole('button', { name: '店に戻る' }).click();
  expect(await page.locator('html').getAttribute('data-coach-targets')).toBe('openShop');
  await press('店を開ける');
  await page.locator('[data-unlock="forecast"]').waitFor();

  await coach.getByRole('button', { name: '自分で進める' }).click();
  await coach.waitFor({ state: 'detached' });
  expect(await page.locator('html').getAttribute('data-coach-targets')).toBeNull();
});
