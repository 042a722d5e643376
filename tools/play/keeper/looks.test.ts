import { expect, it } from 'vitest';
import { GameFacts, readOnly } from '../../../game/src/app/game-facts.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';
import { keepShop, startFixedGame } from './keep-shop.ts';

const SEED = 4;

it('moves the story on after each action, and never by looking at it', () => {
  const session = startFixedGame(SEED);
  const look = (game: GameSession) =>
    readOnly(game, () => [game.getPeopleThreads(undefined, true), game.getCurrentObjectives()]);
  const takeStock = (game: GameSession) => {
    const facts = new GameFacts(game);
    look(game);
    expect(facts.shopStatus.story).toBe(facts.dueScenes.size);
  };
  const sell = session.sellSwordToCustomerEx.bind(session);
  Object.assign(session, {
    sellSwordToCustomerEx: (...sale: Parameters<typeof sell>) => {
      const result = sell(...sale);
      takeStock(session);
      return result;
    },
  });
  keepShop(session, 96, SEED, { afterTurn: takeStock });
});
