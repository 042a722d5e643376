import { beforeAll, expect, it } from 'vitest';
import { SeededRng } from '../../../game/src/core/rules/random.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';
import { keepShop, startFixedGame } from './keep-shop.ts';
import { loadFixedGame } from './measures.ts';

const SEED = 3;
const TURNS = 200;
let session: GameSession;
/** The turns on which a loaded game was saved as another text. */
const changed: number[] = [];

beforeAll(() => {
  const dice = new SeededRng(SEED);
  session = startFixedGame(SEED);
  keepShop(session, TURNS, SEED, {
    afterTurn: (shop) => {
      if (dice.nextInt(TURNS / 10) > 0) return;
      const text = JSON.stringify(shop.save());
      if (JSON.stringify(loadFixedGame(text, SEED).save()) !== text) changed.push(shop.getDay());
    },
  });
});

it('can be saved on any turn without a loss', () => {
  expect(changed).toEqual([]);
});

it('brings all kinds of consultations to an end', () => {
  const settled = session.getContinuingCases().filter(({ stage }) => stage === 'closed');
  expect(new Set(settled.map(({ kind }) => kind)).size).toBeGreaterThanOrEqual(4);
});
