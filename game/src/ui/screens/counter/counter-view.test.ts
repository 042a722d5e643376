/*
 * Checks which sword lies on the counter first, by running a real test shop through the view
 * reader and the chooser together.
 */
import { expect, it } from 'vitest';
import { meetCustomer, offerSword, openTestShop } from '../../../core/counter/test-counter.ts';
import { ScriptedRng } from '../../../core/rules/test-scripted-rng.ts';
import { firstSword, readCounter } from './counter-view.ts';

it('lays out what is held for the customer, else the first sword that does not hang in the shop', () => {
  const game = openTestShop({ scenes: [], customerRng: new ScriptedRng(0) });
  const customerId = meetCustomer(game);
  const [displayed, first, held] = [offerSword(game), offerSword(game), offerSword(game)];
  game.craft.displaySword(1, displayed);
  expect(firstSword(readCounter(game, customerId))).toBe(first);
  // The wish has to be recorded first, because its id ties the held sword to this customer; the
  // arrival then brings them back to the counter.
  game.callBackWishCustomer(game.recordCustomerWish(customerId)!.wishId, held);
  game.registerCustomerArrival(customerId);
  expect(firstSword(readCounter(game, customerId))).toBe(held);
});
