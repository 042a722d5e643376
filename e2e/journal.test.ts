import { expect, it } from 'vitest';
import { meetCustomer, offerSword } from '../game/src/core/counter/test-counter.ts';
import { befriend, passTurns, sell } from '../game/src/core/lives/cases/test-cases.ts';
import type { SwordId } from '../game/src/core/rules/ids.ts';
import type { GameSession } from '../game/src/core/session/game-session.ts';
import { startGame } from '../game/src/core/session/start-game.ts';
import { skipStory, withBrowser } from './browser-page.ts';

const openPage = withBrowser();

/** The sword comes back from an owner who died, and an heir asks for it. */
function receiveRelic(game: GameSession, SwordName: string): SwordId {
  const customerId = meetCustomer(game);
  const name = game.customer.getCustomerName(customerId);
  const swordId = offerSword(game, { SwordName });
  game.craft.sellSwordToBuyer(swordId, { name, customerId, lifespanDays: 90 });
  game.craft.reclaimSwordFromOwner(swordId, 'retirement');
  game.craft.craftingSystem.getSword(swordId)!.Appraised = true;
  game.buildLineage({
    predecessorCustomerId: customerId,
    heirCustomerId: meetCustomer(game),
    predecessorName: name,
    predecessorNickname: '',
    end: 'died',
    bequeathedSwordId: 0,
  });
  return swordId;
}

/** Two owners offer to travel together, and two swords have come back, one of them promised to somebody else. */
function shopWithLetters(): string {
  const game = startGame({ worldSeed: 4, initialGold: 5000 });
  for (const owner of [befriend(game), befriend(game)]) sell(game, owner, offerSword(game));
  receiveRelic(game, '暁');
  const promised = receiveRelic(game, '宵');
  game.openRelicConsultations();
  passTurns(game);
  const wishId = game.caseContext().request(befriend(game), 20)!;
  if (!game.callBackWishCustomer(wishId, promised)) throw new Error('The sword is not free.');
  game.beginDay();
  return JSON.stringify(game.save());
}

it('answers a letter, hears why a promised relic cannot stay, calls the collector for another, and buys the paper', async () => {
  const page = await openPage({ storage: { 'thv.save.auto.v1': shopWithLetters() } });
  const press = (name: string) => page.getByRole('button', { name }).first().click();
  await press('続きから');
  await page.locator('.menu-btn[data-coach="records"]').click();
  await page.getByRole('tab', { name: '人と剣・瓦版' }).click();

  await page.locator('.case-row', { hasText: '二振りで守る荷' }).click();
  await press('引き受けると返事を出す');
  await page.getByTitle('道を選ぶ').click();
  await page.getByRole('option', { name: '近道・一か月' }).click();
  await press('費用を払い、出発する');
  await page.getByText('便りはまだ来ない。').waitFor();

  await page.locator('.relic__summary', { hasText: '宵' }).click();
  await page.getByText('誰にも渡さず、工房で決める').click();
  await press('工房に残すと決める');
  await page.getByText('今はこの剣を取り置けない。').waitFor();
  await page.locator('.relic__summary', { hasText: '宵' }).click();

  await page.locator('.relic__summary', { hasText: '暁' }).click();
  await press('蒐集卿 — 傷にも値は付く');
  await press('この条件で来店を頼む');
  await page.getByText('取り置き中：蒐集卿の私蔵へ').waitFor();

  const gold = page.locator('.hud-stat--gold');
  const before = await gold.innerText();
  await press('半月の瓦版');
  await press('この号を買う — 30G');
  await page.locator('.gazette .news').first().waitFor();
  expect(await gold.innerText()).not.toBe(before);
});

it('stops one time skip for a letter that only wants to be read', async () => {
  const game = startGame({ worldSeed: 4, initialGold: 50_000 });
  for (const owner of [befriend(game), befriend(game)]) sell(game, owner, offerSword(game));
  passTurns(game);
  Object.assign(game.continuingCases.getRecords()[0]!, { stage: 'result', unread: true });
  const page = await openPage({ storage: { 'thv.save.auto.v1': JSON.stringify(game.save()) } });
  const press = (name: string) => page.getByRole('button', { name }).first().click();
  const result = page.getByRole('dialog', { name: '炉を見つめていた' });
  const skip = async () => {
    await skipStory(page);
    await page.locator('[data-coach="skip"]').click();
    await press('ぶん、炉を見つめる');
    await result.waitFor();
    return result.getByText('便り「').count();
  };
  await press('続きから');
  expect(await skip()).toBe(1);
  await press('顔を上げる');
  await press('半月を始める');
  await page.locator('[data-coach="closeShop"]').click();
  await press('おやすみ');
  expect(await skip()).toBe(0);
});
