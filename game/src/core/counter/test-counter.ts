import type { CustomerId } from '../rules/ids.ts';
import { SeededRng } from '../rules/random.ts';
import type { GameSession } from '../session/game-session.ts';
import { type StartGameOptions, startGame } from '../session/start-game.ts';
import type { Sword } from '../workshop/swords/sword.ts';
import { stockTestSword } from '../workshop/test-workshop.ts';
import type { CustomerNature } from './visit/visit-records.ts';

const CALM_NATURE: CustomerNature = {
  ambition: 50,
  ethics: 50,
  trust: 50,
  swordCompatibility: 100,
  lifespanDays: 200,
  desiredCategory: '片手剣',
  means: 50,
  purse: 1000000,
};

/** For tests: a new game, with the shop not yet opened. Visitors talk only when given scenes. */
export function openTestShop(options: StartGameOptions = {}): GameSession {
  return startGame({ scenes: [], worldSeed: 4, warSeed: 4, rng: new SeededRng(4), ...options });
}

/** For tests: somebody the shop knows, rich and without faction unless said otherwise. */
export function meetCustomer(session: GameSession, traits: Partial<CustomerNature> = {}): CustomerId {
  const customerId = session.customer.addNewCustomer(`客${session.customer.getCustomerCount()}`);
  session.setCustomerNature(customerId, { ...CALM_NATURE, ...traits });
  return customerId;
}

/** For tests: the same person, now at the counter. */
export function receiveCustomer(session: GameSession, traits: Partial<CustomerNature> = {}): CustomerId {
  return session.registerCustomerArrival(meetCustomer(session, traits));
}

/** For tests: an appraised sword in stock at a price of its own. */
export function offerSword(session: GameSession, fields: Partial<Sword> = {}, price = 1000): number {
  const { SwordID } = stockTestSword(session.craft, { Quality: 60, ...fields });
  session.craft.setCustomPrice(SwordID, price);
  return SwordID;
}
