import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, expect, it } from 'vitest';
import { GameProvider } from '../../../app/GameProvider.tsx';
import { TEST_SCENES } from '../../../core/counter/conversation/scenes/test-scenes.ts';
import { offerSword, openTestShop, receiveCustomer } from '../../../core/counter/test-counter.ts';
import type { GameSession } from '../../../core/session/game-session.ts';
import { setLocale } from '../../../i18n/locale.ts';
import { CounterScreen } from './CounterScreen.tsx';

afterEach(() => setLocale('ja'));

/** The counter as it opens for whoever stands there. */
function draw(game: GameSession): string {
  return renderToStaticMarkup(
    <GameProvider game={game}>
      <CounterScreen customerId={game.getCounterCustomerId()!} onClose={() => {}} play={() => {}} />
    </GameProvider>,
  );
}
const textOf = (markup: string): string => markup.replace(/<[^>]+>/g, ' ').replace(/\s+/g, ' ');

it.each([
  [1, /野心 人並み .*倫理観 人並み .*器（適合率） ？ 寿命 ？/],
  [3, /野心 50\/100 .*倫理観 50\/100 .*器（適合率） よく合う .*寿命 ？.*器との釣合 不明 — 品質60を託す賭け/],
  [4, /器（適合率） 100\/100 .*寿命 まだ長い/],
  [5, /器（適合率） 100\/100 .*寿命 8年4ヶ月/],
])('shows at eye level %d only what the smith can read', (eye, shown) => {
  const game = openTestShop({ scenes: [] });
  game.craft.appraisalEyeLevel = eye;
  offerSword(game);
  game.beginConversation(receiveCustomer(game));
  expect(textOf(draw(game))).toMatch(shown);
});

it('goes straight to the trade when there is nothing to talk about', () => {
  const game = openTestShop({ scenes: [] });
  const swordId = offerSword(game, {}, 1234);
  game.beginConversation(receiveCustomer(game));
  const shown = draw(game);
  expect(shown).toContain('1,234 G');
  expect(shown).toContain('data-coach="counter-sell"');
  game.craft.displaySword(1, swordId);
  expect(textOf(draw(game))).toMatch(/値札 1,234 G/);
});

it('takes up an open talk where the game has it, and draws it twice without a change', () => {
  const game = openTestShop({ scenes: TEST_SCENES });
  const talk = game.beginConversation(receiveCustomer(game));
  const shown = draw(game);
  expect(shown).toContain(talk?.choices[0]?.label);
  const before = JSON.stringify(game.save());
  expect(draw(game)).toBe(shown);
  expect(JSON.stringify(game.save())).toBe(before);
});

it('lets nobody pay for an offered material what is not there', () => {
  const game = openTestShop({ scenes: TEST_SCENES.filter(({ id }) => id === 'material'), initialGold: 800 });
  game.beginConversation(receiveCustomer(game));
  const changes = { askPrice: 1000, trueValue: 1000, theyKnowValue: true };
  Object.assign(game.conversation.getSceneMaterial()!, changes);
  game.chooseConversation('look');
  const asleep = () =>
    [...draw(game).matchAll(/<button(?=[^>]* disabled)[^>]*>(.*?)<\/button>/g)].map(([, words = '']) =>
      textOf(words),
    );
  expect(asleep()).toEqual([expect.stringContaining('1,000 G')]);
  expect(textOf(draw(game))).toContain('資金が足りない（1,000G 必要）');
  game.craft.adjustPlayerGold(-700);
  expect(asleep()).toHaveLength(2);
});

it('still asks for an answer when the promised sword has left the display', () => {
  const game = openTestShop({ scenes: [] });
  const swordId = offerSword(game, { Quality: 150, Rarity: 'Epic', BasePrice: 10000 }, 3000);
  game.craft.displaySword(1, swordId);
  const customerId = receiveCustomer(game);
  game.counterVisit!.exhibition = { seenSwordIds: [swordId], declined: false, requestedSwordId: swordId };
  game.beginConversation(customerId);
  expect(textOf(draw(game))).toMatch(/この値札で売る .*売らない/);
  game.selectExhibitionRequest(customerId, swordId);
  expect(draw(game)).toContain('displayed-sword__view');
  game.craft.removeFromDisplay(1);
  const shown = draw(game);
  expect(shown).not.toContain('displayed-sword__view');
  expect(textOf(shown)).toMatch(/引き渡す .*売らない/);
});

it('leaves no Japanese for English players', () => {
  setLocale('en');
  const game = openTestShop({ scenes: [] });
  game.craft.appraisalEyeLevel = 5;
  const [first, second] = [1, 2].map(() => offerSword(game, { SwordName: '鉄の剣', Quality: 90 }, 3000));
  game.craft.displaySword(1, first!);
  const customerId = game.serveUniqueCustomer(1002);
  game.conversation.memory(customerId).disclosure = 3;
  const open = (requestedSwordId: number) => {
    game.counterVisit!.exhibition = { seenSwordIds: [], declined: false, requestedSwordId };
    game.beginConversation(customerId);
    return draw(game).match(/[^<>"]*[\u3040-\u30fa\u4e00-\u9fff][^<>"]*/g) ?? [];
  };
  expect(open(0)).toEqual([]);
  expect(open(first!)).toEqual([]);
  game.sellSwordToCustomerEx(second!, customerId, { force: true });
  expect(open(0)).toEqual([]);
});
