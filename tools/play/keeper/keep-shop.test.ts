import { expect, it } from 'vitest';
import type { SeededRng } from '../../../game/src/core/rules/random.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';
import { keepShop, startFixedGame } from './keep-shop.ts';
import { loadFixedGame } from './measures.ts';

const SEED = 4;
/** Years of selling lie before it, so that owners, heirs and contracts have to go on too. */
const SAVED_AT = 72;
const PLAYED_UNTIL = 120;

function partsOf(session: GameSession): Record<string, string> {
  return Object.fromEntries(
    Object.entries(session.save()).map(([key, value]) => [key, JSON.stringify(value)]),
  );
}

it('plays on after loading as if the game had never been saved', () => {
  const session = startFixedGame(SEED);
  keepShop(session, SAVED_AT, SEED);
  const loaded = loadFixedGame(JSON.stringify(session.save()), SEED);
  // Real games leave these dice to chance.
  (loaded.rng as SeededRng).setState((session.rng as SeededRng).getState());
  for (const game of [session, loaded]) keepShop(game, PLAYED_UNTIL, SEED);

  const [played, reloaded] = [partsOf(session), partsOf(loaded)];
  expect(session.statistics.getTotalTransactions()).toBeGreaterThan(20);
  expect(Object.keys(played).filter((key) => played[key] !== reloaded[key])).toEqual([]);
});
