import { expect, it } from 'vitest';
import { offerSword } from '../../../game/src/core/counter/test-counter.ts';
import { startFixedGame } from '../keeper/keep-shop.ts';
import { playChecked } from './play-checked.ts';
import { findFaults } from './shop-faults.ts';

const STARTING_GOLD = 28000;

it('lets a careful keeper grow, and takes the shop of a careless one', () => {
  const careful = playChecked({ seed: 1, turns: 72, keeper: 'careful' });
  expect(careful).toMatchObject({ turns: 72, gameOver: false, faults: [] });
  expect(careful.gold).toBeGreaterThan(2 * STARTING_GOLD);
  expect(playChecked({ seed: 1, turns: 60, keeper: 'careless' })).toMatchObject({
    gameOver: true,
    faults: [],
  });
});

it.each(['early', 'everybody', 'skipping'] as const)(
  'keeps people who they are while "%s" keeps the shop',
  (keeper) => {
    expect(playChecked({ seed: 1, turns: 72, keeper })).toMatchObject({ faults: [], people: [] });
  },
);

it('sees a sword in two hands, and stock below nothing', () => {
  const session = startFixedGame(1);
  const sword = offerSword(session, {}, 1000);
  expect(findFaults(session)).toEqual([]);
  session.craft.questSystem.equipSword(1, sword);
  session.craft.questSystem.equipSword(2, sword);
  session.craft.playerGold = -1;
  expect(findFaults(session)).toEqual([
    'the gold is -1',
    `sword ${sword} is with adventurer 1 and with adventurer 2`,
    `sword ${sword} lies in stock and is with adventurer 1`,
    `sword ${sword} lies in stock and is with adventurer 2`,
  ]);
});
