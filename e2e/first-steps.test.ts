/*
 * Takes a new player from the title screen to an open shop, then closes the window and continues
 * in a new one. The same path is walked with a mouse, a keyboard and a gamepad, each hidden behind
 * a Hand, so playFirstSteps doesn't need to know which one it holds. What readMoment saw before
 * closing must be there again afterwards, and so must the chosen language.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { skipStory, withBrowser } from './browser-page.ts';
import { gamepad, type Hand, keyboard, mouse, plugInGamepad } from './hands.ts';

const openPage = withBrowser();

const BIG = { width: 1920, height: 1080 };
const SMALL = { width: 1280, height: 720 };

/** What the player would find again: the date, the gold and who is still to come. */
const readMoment = (page: Page): Promise<string[]> =>
  page.locator('.hud-stat--date, .hud-stat--gold, .day-bar__status, .goal-btn').allTextContents();

/** He walks by frames and by time, and on a busy machine both come late. */
const walkOn = async (page: Page, hand: Hand): Promise<void> => {
  // The smith has to get more than 40 pixels to the right of where he stood. The hand is given
  // this condition to wait for, not a length of time.
  const start = (await page.locator('.scene__smith').boundingBox())!.x;
  await hand.walk(() =>
    page.waitForFunction(
      (goal) => document.querySelector('.scene__smith')!.getBoundingClientRect().x > goal,
      start + 40,
    ),
  );
};

async function playFirstSteps(page: Page, hand: Hand, language: string): Promise<void> {
  await hand.choose(page.locator('.title__menu .px-btn--primary'));
  await skipStory(page);
  await walkOn(page, hand);

  const settings = page.locator('.menu-btn[data-coach="settings"]');
  await hand.choose(settings);
  await hand.choose(page.getByRole('tab').nth(1));
  await hand.choose(page.locator(`.language-switch__opt[lang="${language}"]`));
  expect(await page.locator('html').getAttribute('lang')).toBe(language);
  const music = page.locator('.px-range').first();
  await hand.lower(music);
  expect(Number(await music.inputValue())).toBeLessThan(70);

  await hand.choose(page.getByRole('tab').nth(0));
  await hand.choose(page.locator('.slot-card').nth(1));
  await hand.choose(page.locator('.settings-buttons .px-btn--success'));
  // The second card has to be selected and no longer empty, which shows that the save has arrived,
  // before the hand goes back.
  await page.locator('.slot-card.is-selected:not(.is-empty)').waitFor();
  await hand.back();

  await hand.choose(page.locator('[data-coach="openShop"]'));
  await page.locator('.day-bar__status').waitFor();
  await page.locator('[data-gameplay-input="world"]').waitFor();
}

it.each([
  ['mouse', mouse, 'ja', SMALL],
  ['keyboard', keyboard, 'en', BIG],
  ['gamepad', gamepad, 'de', SMALL],
] as const)(
  'lets a player with nothing but a %s begin, save, leave and come back',
  async (_, takeHand, language, viewport) => {
    // Starts in another language than the row asks for: the ja row begins in en, the other two in
    // ja. Otherwise the switch could do nothing and still pass.
    const page = await openPage({ viewport, storage: { 'thv.locale.v1': language === 'ja' ? 'en' : 'ja' } });
    await plugInGamepad(page);
    await page.reload();
    const hand = takeHand(page);
    await playFirstSteps(page, hand, language);

    // The window closes while a screen is open.
    await hand.choose(page.locator('.menu-btn[data-coach="forecast"]'));
    await page.locator('.overlay').waitFor();
    // Read with the overlay still open, so the new window is compared with the very last state.
    const moment = await readMoment(page);
    const context = page.context();
    const address = page.url();
    // Lets the page's own beforeunload handlers run, as they do when a player closes the window.
    await page.close({ runBeforeUnload: true });

    // A new page in the same context shares the storage of the closed one.
    const next = await context.newPage();
    await plugInGamepad(next);
    await next.goto(address);
    await takeHand(next).choose(next.locator('.title__menu .px-btn--gold').first());
    await next.locator('.day-bar__status').waitFor();
    expect(await readMoment(next)).toEqual(moment);
    expect(await next.locator('html').getAttribute('lang')).toBe(language);
  },
  // A gamepad's every press takes some frames.
  180_000,
);
