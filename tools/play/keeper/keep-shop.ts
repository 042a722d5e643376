import { SeededRng } from '../../../game/src/core/rules/random.ts';
import type { GameSession } from '../../../game/src/core/session/game-session.ts';
import { startGame } from '../../../game/src/core/session/start-game.ts';
import { serveVisitors } from './counter-work.ts';
import { workAtForge } from './forge-work.ts';
import { type Habits, KEEPERS } from './habits.ts';
import { careForPeople, sendPeopleOut } from './people-work.ts';
import { minTheShop } from './shop-work.ts';
import { startStopwatch } from './stopwatch.ts';

const SKIP_WHEN_SOLD_OUT = 6;

export interface KeepingOptions {
  habits?: Habits;
  afterTurn?: (session: GameSession) => void;
}

/** A new game whose every die is fixed, also those that a real game leaves to chance. */
export function startFixedGame(seed: number): GameSession {
  return startGame({ worldSeed: seed, warSeed: seed, rng: new SeededRng(seed) });
}

/**
 * Keeps the shop until this turn, or until it is seized. Returns the milliseconds that the core took for each turn,
 * to close the shop and open it again.
 */
export function keepShop(
  session: GameSession,
  lastTurn: number,
  seed: number,
  { habits = KEEPERS.careful, afterTurn = () => {} }: KeepingOptions = {},
): number[] {
  const dice = new SeededRng(seed);
  const times = timeTurns(session);
  while (!session.isGameOver()) {
    session.beginDay();
    workAtForge(session.craft, habits);
    minTheShop(session, habits);
    careForPeople(session);
    if (habits.sendsPeopleOut) sendPeopleOut(session);
    serveVisitors(session, dice, habits);
    session.endDay();
    readStory(session);
    afterTurn(session);
    const left = lastTurn - session.getDay();
    if (left <= 0) break;
    const isSoldOut = session.craft.getSaleableItems().length === 0 && left > SKIP_WHEN_SOLD_OUT;
    const isPoor = session.getGold() < habits.reserveTurns * session.getDailyUpkeep();
    const rested = isPoor ? 0 : Math.min(left, habits.turnsSkipped);
    const skipped = isSoldOut ? SKIP_WHEN_SOLD_OUT : rested;
    if (skipped === 0) continue;
    session.skipDays(skipped, { stopOnCustomer: false, stopOnNewOpportunity: false });
    // The next morning would be too late.
    if (session.getLoanInfo().daysLeft === 0) session.repayLoan();
  }
  return times;
}

function readStory(session: GameSession): void {
  for (const scene of session.getPendingStoryScenes()) {
    session.markStorySceneSeen(scene.id);
    const choice = scene.choices?.[0];
    if (choice) session.recordStoryChoice(scene.id, choice.id, choice.flag);
  }
}

/** An opening may close the shop first, so the two are timed together. */
function timeTurns(session: GameSession): number[] {
  const turns: number[] = [];
  let depth = 0;
  const timed =
    <T>(work: () => T) =>
    (): T => {
      const elapsed = startStopwatch();
      depth += 1;
      try {
        return work();
      } finally {
        depth -= 1;
        const turn = session.getDay();
        if (depth === 0) turns[turn] = (turns[turn] ?? 0) + elapsed();
      }
    };
  Object.assign(session, {
    beginDay: timed(session.beginDay.bind(session)),
    endDay: timed(session.endDay.bind(session)),
  });
  return turns;
}
