import { KEEPERS, type KeeperName } from '../keeper/habits.ts';
import { keepShop, startFixedGame } from '../keeper/keep-shop.ts';
import { loadFixedGame } from '../keeper/measures.ts';
import type { CountedFault } from './people/tally.ts';
import { watchPeople } from './people/watch-people.ts';
import { findFaults } from './shop-faults.ts';

export interface CheckedGame {
  seed: number;
  turns: number;
  keeper: KeeperName;
}

export interface CheckResult extends CheckedGame {
  gold: number;
  gameOver: boolean;
  sales: number;
  saveCharacters: number;
  /** Empty for a sound game; the play ends at the first turn that has any. */
  faults: string[];
  /** What was wrong with the people, by kind. */
  people: CountedFault[];
}

class FaultFound extends Error {}

/** Plays one game to the end and looks it through after each turn. An exception is a fault as well. */
export function playChecked({ seed, turns, keeper }: CheckedGame): CheckResult {
  const session = startFixedGame(seed);
  const people = watchPeople(session);
  const faults: string[] = [];
  try {
    keepShop(session, turns, seed, {
      habits: KEEPERS[keeper],
      afterTurn: (shop) => {
        faults.push(...findFaults(shop));
        if (faults.length > 0) throw new FaultFound();
      },
    });
  } catch (error) {
    if (!(error instanceof FaultFound)) faults.push(String(error instanceof Error ? error.stack : error));
  }
  const text = JSON.stringify(session.save());
  if (JSON.stringify(loadFixedGame(text, seed).save()) !== text) faults.push('loading changes the game');
  return {
    seed,
    turns: session.getDay(),
    keeper,
    gold: session.getGold(),
    gameOver: session.isGameOver(),
    sales: session.statistics.getTotalTransactions(),
    saveCharacters: text.length,
    faults,
    people: people.list(),
  };
}
