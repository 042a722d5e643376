/*
 * Plays sales and answers to requests in a game session and checks what the functions return, what
 * the player would hear and read, and what the play log holds. Before each case the log is emptied
 * and a new shop is opened. The helper handsAt stands in for the counter's screen and starts a new
 * list of what was heard, so it has to be called before that list is read.
 */
import { beforeEach, expect, it } from 'vitest';
import { getPlayLog, resetPlayLog } from '../../../../app/play-log.ts';
import { offerSword, openTestShop, receiveCustomer } from '../../../../core/counter/test-counter.ts';
import type { GameSession } from '../../../../core/session/game-session.ts';
import { answerExhibitionRequest, withdrawAnswer } from './request-answers.ts';
import { type Settlement, sellAtCounter } from './trade.ts';
import type { VisitHands } from './visit-hands.ts';

let game: GameSession;
let heard: string[];

/** Writes down what the player would hear and read, in order. */
function handsAt(customerId: number): VisitHands {
  // A new list for each call, so a case that compares several tries must keep using the same
  // hands.
  heard = [];
  return {
    game,
    customerId,
    pushToast: (text, tone = 'info') => heard.push(`${tone}: ${text}`),
    // A sound is noted with its time and name, a toast with its time and tone only. Other events
    // leave an empty string, so the positions still match the order of events.
    play: (events) => {
      for (const event of events) {
        heard.push(
          'sound' in event
            ? `${event.at} ${event.sound}`
            : 'toast' in event
              ? `${event.at} ${event.tone}`
              : '',
        );
      }
    },
  };
}
const logged = () => getPlayLog().events.map(({ kind }) => kind);

beforeEach(() => {
  // The log outlives a case; without the reset, logged() would also return what earlier cases
  // wrote.
  resetPlayLog();
  game = openTestShop({ scenes: [] });
});

it('seals a sale, and leaves a record of how the shop looked', () => {
  const swordId = offerSword(game, {}, 1);
  const customerId = receiveCustomer(game);
  const result = sellAtCounter(handsAt(customerId), swordId) as Settlement;
  expect(result).toMatchObject({ kind: 'sale', impact: null });
  expect(heard).toEqual([`good: ${result.message}`, '0 se_deal_seal']);
  expect(logged()).toEqual(['exhibition:sale-evaluation', 'sell']);
});

it('gives a customer one more price, then sees them walk out', () => {
  // The purse of 100 is far below 900000, so both tries must fail.
  const swordId = offerSword(game, {}, 900000);
  const hands = handsAt(receiveCustomer(game, { purse: 100 }));
  expect(sellAtCounter(hands, swordId)).toBe('refused');
  expect(heard[0]).toBe('0 se_deal_decline');
  expect(heard[1]).toMatch(/^info: .*言い直せるのはあと一度$/);
  expect(heard[2]).toMatch(/^bad: 客0の心証が下がった（信頼 −\d+）$/);
  // The second refusal uses up the patience announced in the first, and the result changes from
  // refused to customer left.
  expect(sellAtCounter(hands, swordId)).toBe('customer left');
  // Both tries are logged as refused, including the one that ends the visit.
  expect(logged().filter((kind) => kind === 'sell:refused')).toHaveLength(2);
});

it('hands a sword over for nothing when that was agreed in the talk', () => {
  const swordId = offerSword(game);
  const customerId = receiveCustomer(game, { affiliation: '騎士団' });
  // The promise is put into the story directly instead of being reached through a talk. Its donate
  // action is what the sale below has to honour.
  game.shopStory.propose({
    customerId,
    day: game.getDay(),
    sceneId: 'gift',
    title: '献上の約束',
    choice: '献上する',
    action: 'donate',
    effects: {},
    reply: '',
  });
  // Taken before the handover, to show that the gift brings no gold.
  const gold = game.getGold();
  expect(sellAtCounter(handsAt(customerId), swordId)).toMatchObject({
    kind: 'donation',
    impact: { faction: '騎士団' },
  });
  expect(game.getGold()).toBe(gold);
  // A gift writes its own kind alone, without the evaluation and the sell entry of a paid sale.
  expect(logged()).toEqual(['donate']);
});

it('writes down how a request for a displayed sword was answered', () => {
  const swordId = offerSword(game, { Quality: 150, Rarity: 'Epic', BasePrice: 10000 }, 3000);
  game.craft.displaySword(1, swordId);
  const customerId = receiveCustomer(game);
  // The request is set by hand, and it names this one sword.
  game.counterVisit!.exhibition = { seenSwordIds: [swordId], declined: false, requestedSwordId: swordId };
  game.beginConversation(customerId);
  const hands = handsAt(customerId);
  // Another sword than the requested one is turned down and leaves the log empty.
  expect(answerExhibitionRequest(hands, swordId + 1, true)).toBe(false);
  expect(logged()).toEqual([]);
  // The order matters: declining brings the counteroffer, accepting takes it, and withdrawing
  // cancels it. A second withdrawal finds nothing to take back.
  expect(answerExhibitionRequest(hands, swordId, false)).toBe(true);
  expect(answerExhibitionRequest(hands, swordId, true)).toBe(true);
  expect(withdrawAnswer(hands, swordId)).toBe(true);
  expect(withdrawAnswer(hands, swordId)).toBe(false);
  const offers = getPlayLog().events.filter(({ kind }) => kind === 'exhibition:counteroffer');
  // The outcome is logged as a JSON string and has to be parsed. Four answers leave three entries,
  // because the failed withdrawal writes none.
  expect(offers.map(({ outcome }) => JSON.parse(`${outcome}`).status)).toEqual([
    'offered',
    'accepted',
    'declined',
  ]);
});
