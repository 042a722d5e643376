/*
 * Plays the shop counter in a real browser page. The game's own core first builds a state in the
 * test process, which save() turns into the JSON that the page finds in its storage; pressing 続きから
 * then takes the page into that state. From there the tests act by mouse and keys, and judge by
 * what the screen shows: the gold, the price and which element has the focus. A state has to be
 * prepared before save(), because the page works on its own copy and later changes to the game
 * object don't reach it.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { receiveCustomer } from '../game/src/core/counter/test-counter.ts';
import type { ExhibitionVisit } from '../game/src/core/counter/visit/visit-records.ts';
import type { TradeProposal } from '../game/src/core/lives/contracts/ledger-records.ts';
import type { GameSession } from '../game/src/core/session/game-session.ts';
import { startGame } from '../game/src/core/session/start-game.ts';
import type { Sword } from '../game/src/core/workshop/swords/sword.ts';
import { stockTestSword } from '../game/src/core/workshop/test-workshop.ts';
import { withBrowser } from './browser-page.ts';
import { hearOut, read } from './hands.ts';

const openPage = withBrowser();

/**
 * A string name fits each button whose name contains it, so several may match; first() takes the
 * earliest in the document, where a plain click would fail on more than one.
 */
const press = (page: Page, text: string) => page.getByRole('button', { name: text }).first().click();

/** A morning with the door open and one blade in stock. */
function openedShop(prepare: (game: GameSession, sword: Sword) => void = () => {}): string {
  const game = startGame({ worldSeed: 4 });
  // Runs ahead of beginDay, so whatever prepare changes is already in place when the day starts.
  prepare(game, stockTestSword(game.craft, { SwordName: '鉄の剣', Quality: 60 }));
  game.beginDay();
  return JSON.stringify(game.save());
}

it('receives a visitor, haggles, sells the only blade and says farewell', async () => {
  const page = await openPage({ storage: { 'thv.save.auto.v1': openedShop() } });
  await press(page, '続きから');
  const gold = page.locator('.hud-stat--gold');
  const before = await gold.innerText();
  await page.locator('[data-coach="nextCustomer"]').click();
  await page.locator('.counter').waitFor();
  await hearOut(page);

  const price = page.locator('.deal-head output');
  const listPrice = await price.innerText();
  // Only a change is asked for here, not a sum; the exact price is checked after the slider has
  // been set to 100.
  await press(page, '＋10%');
  expect(await price.innerText()).not.toBe(listPrice);
  await page.locator('.deal .px-range').fill('100');
  expect(await price.innerText()).toBe('100 G');

  // Beside the sale stands the button that gives the blade away.
  const sell = page.locator('.deal-actions > span > button');
  // Counts direct children only. The sell button sits inside a span, so it is not one of the two.
  expect(await page.locator('.deal-actions > button:enabled').count()).toBe(2);
  // On the slider the down key moves the focus on instead of lowering the price, and it has to
  // land on the sell button.
  await page.locator('.deal .px-range').press('ArrowDown');
  expect(await page.locator(':focus').innerText()).toBe(await sell.innerText());
  // Even at this price a visitor says no once in a hundred times.
  while (await sell.isVisible()) await sell.click();
  await press(page, '客を見送る');
  // The gold is read after the counter has gone, so the comparison sees the state after the visit.
  await page.locator('.counter').waitFor({ state: 'detached' });
  expect(await gold.innerText()).not.toBe(before);
});

it('neither sells nor sends anybody away to a hand that only ever presses Enter', async () => {
  const page = await openPage({ storage: { 'thv.save.auto.v1': openedShop() } });
  await press(page, '続きから');
  const gold = await page.locator('.hud-stat--gold').innerText();
  await page.locator('[data-coach="nextCustomer"]').focus();
  await page.keyboard.press('Enter');
  await page.locator('.counter').waitFor();
  // Matches only while the focus rests on a text that comes first in the talk and is no button.
  const text = page.locator('.talk-panel [data-first]:not(button):focus');
  const deal = page.locator('.trade-sword-summary:focus');
  // Ends when the sword's summary has the focus. There is no limit on the steps, so a talk that
  // doesn't get there runs into the test's time limit.
  while ((await deal.count()) === 0) {
    await read(page);
    await page.keyboard.press('Enter');
    // On what is said Enter does nothing: only a direction leads on.
    if (await text.count()) await page.keyboard.press('ArrowDown');
  }
  // Eight more presses may neither move the focus off the summary nor change the gold.
  for (let again = 0; again < 8; again++) await page.keyboard.press('Enter');
  expect(await deal.count()).toBe(1);
  expect(await page.locator('.hud-stat--gold').innerText()).toBe(gold);
});

it('sees off one visitor by two quick presses, and calls no other', async () => {
  const page = await openPage({ storage: { 'thv.save.auto.v1': openedShop() } });
  await press(page, '続きから');
  await page.locator('[data-coach="nextCustomer"]').focus();
  await page.keyboard.press('Enter');
  // Both presses happen inside one evaluate call, so no round trip between test and browser slows
  // the second one down.
  const pressed = await page
    .getByRole('button', { name: '客を見送る' })
    .evaluate(async (leave: HTMLElement) => {
      const presses: (string | null)[] = [];
      // Notes the text of whatever was clicked, for each click that gets as far as the document.
      document.addEventListener('click', ({ target }) => presses.push((target as Element).textContent));
      leave.focus();
      leave.click();
      // Waits until the pressed button is out of the page and something other than the body has
      // the focus. The empty timeout gives the page its turn between two looks.
      while (leave.isConnected || document.activeElement === document.body)
        await new Promise((r) => setTimeout(r));
      const next = document.activeElement as HTMLElement;
      next.click();
      return [next.textContent, ...presses];
    });
  // The first entry is the button that had the focus at the second press, the rest are the noted
  // clicks. 次の客を迎える stands there once, as the focus, and not again as a click.
  expect(pressed).toEqual(['次の客を迎える', '客を見送る']);
});

it('keeps what was said to a visitor after hours when the next half-month begins', async () => {
  const game = startGame({ worldSeed: 4 });
  game.beginDay();
  // The day is over before the visitor is served, which is what makes this a talk after hours.
  game.endDay();
  const [bringer] = game.craft.questSystem.getAllAdventurers();
  const visitor = game.serveCommissionDeliverer(bringer!.AdventurerID, bringer!.Name);
  // Takes the first choice that is enabled, so one answer has been given when the game is saved.
  game.chooseConversation(game.beginConversation(visitor)!.choices.find(({ enabled }) => enabled)!.id);
  const page = await openPage({ storage: { 'thv.save.auto.v1': JSON.stringify(game.save()) } });
  await press(page, '続きから');
  await page.locator('[data-coach="openShop"]').click();
  const parting = page.locator('.toast', { hasText: '心証が良くなった' });
  // Clicks on whatever toast is showing until one contains the words about the better impression.
  while (!(await parting.isVisible())) await page.locator('.toast').click();
});

/** What the talk has led to. */
const agreedOn =
  (action: TradeProposal['action']) =>
  (game: GameSession): void => {
    // Read when the returned function runs, since the table below is built before there is a
    // visitor.
    const { customerId } = game.counterVisit!;
    const words = { sceneId: '', title: '', choice: '', reply: '' };
    game.shopStory.propose({ ...words, customerId, day: game.getDay(), action, effects: {} });
  };
/**
 * Puts the sword on display and makes it the one the visitor asks for. The fields in visit are
 * spread last, so a row can add a bid or a price already agreed on.
 */
const asksForDisplayed =
  (visit: Partial<ExhibitionVisit> = {}) =>
  (game: GameSession, { SwordID }: Sword): void => {
    game.craft.displaySword(1, SwordID);
    Object.assign(game.counterVisit!.exhibition!, { requestedSwordId: SwordID, ...visit });
  };
/** The player stepped away after the last words. */
const hasHeardAll = (game: GameSession, { SwordID }: Sword): void => {
  game.craft.setForSale(SwordID, false);
  // The test has marked the talk as finished before this runs. It is opened again here and then
  // answered to its end, always with the first enabled choice.
  game.counterVisit!.talkFinished = false;
  let talk = game.beginConversation(game.counterVisit!.customerId)!;
  while (!talk.done) talk = game.chooseConversation(talk.choices.find(({ enabled }) => enabled)!.id).view!;
  game.resolveMaterialOffer('decline');
};
/**
 * The posted price is fixed at 1000. A bid of 1100 lies above it and leads to この提示額で売る, while one
 * of 99999999 leads to 売らない.
 */
const bid = (price: number): Partial<ExhibitionVisit> => ({
  counteroffer: { price, postedPrice: 1000, motive: 'craft', status: 'offered' },
});

it.each<[string, (game: GameSession, sword: Sword) => void, string]>([
  ['a sale', () => {}, 'この値で売る'],
  ['a price fixed at cost', agreedOn('cost'), 'この条件で引き渡す'],
  ['a gift to the faction', agreedOn('donate'), 'この条件で引き渡す'],
  ['a sword on display', asksForDisplayed(), 'この値札で売る'],
  ['a higher bid for it', asksForDisplayed(bid(1100)), 'この提示額で売る'],
  ['a bid that no longer stands', asksForDisplayed(bid(99999999)), '売らない'],
  ['a price agreed on', asksForDisplayed({ requestSelected: true, selectedPrice: 1000 }), '引き渡す'],
  ['a talk that is over', hasHeardAll, '商談に移る'],
])('leads from the first text to the main act in two steps: %s', async (_, prepare, act) => {
  const game = startGame({ worldSeed: 4 });
  const sword = stockTestSword(game.craft, { Quality: 60 });
  game.beginDay();
  receiveCustomer(game);
  // Set before prepare runs, so that hasHeardAll can take it back; the other rows start with the
  // talk behind them.
  game.counterVisit!.talkFinished = true;
  prepare(game, sword);
  const page = await openPage({ storage: { 'thv.save.auto.v1': JSON.stringify(game.save()) } });
  await press(page, '続きから');
  await page.locator('[data-coach="nextCustomer"]').focus();
  await page.keyboard.press('Enter');
  // The steps are counted from the first text, so it must have the focus before an arrow is
  // pressed.
  await page.locator('.counter [data-first]:focus').waitFor();
  const main = page.locator('button:focus', { hasText: act });
  // Stops as soon as the awaited button has the focus: if the first step reaches it, the second is
  // not taken, which could lead past it.
  for (let step = 0; step < 2 && (await main.count()) === 0; step++) await page.keyboard.press('ArrowDown');
  expect(await main.count()).toBe(1);
});
