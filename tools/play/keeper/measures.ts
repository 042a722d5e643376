import { configureLoadedGame } from '../../../game/src/app/saves/restore-game.ts';
import { TEST_SCENES } from '../../../game/src/core/counter/conversation/scenes/test-scenes.ts';
import { SeededRng } from '../../../game/src/core/rules/random.ts';
import { GameSession } from '../../../game/src/core/session/game-session.ts';

const ROUNDS = 5;
const SKIPPED_TURNS = 365;

export function summarizeTimes(times: readonly number[]): { median: number; worst: number } {
  const sorted = times.filter((time) => time !== undefined).sort((a, b) => a - b);
  return { median: tenths(sorted[Math.floor(sorted.length / 2)] ?? 0), worst: tenths(sorted.at(-1) ?? 0) };
}

export function loadFixedGame(text: string, seed: number): GameSession {
  const session = new GameSession({ rng: new SeededRng(seed), scenes: TEST_SCENES });
  session.load(JSON.parse(text));
  configureLoadedGame(session);
  return session;
}

/** Medians of a few rounds: the first ones pay for the compiler. */
export function measureSaving(session: GameSession): { text: string; saveMs: number; loadMs: number } {
  const text = JSON.stringify(session.save());
  const saving = Array.from({ length: ROUNDS }, () => elapsed(() => JSON.stringify(session.save())));
  const loading = Array.from({ length: ROUNDS }, () => elapsed(() => loadFixedGame(text, 1)));
  return { text, saveMs: summarizeTimes(saving).median, loadMs: summarizeTimes(loading).median };
}

/** In as many calls as the stops need. */
export function measureSkipping(text: string, seed: number): number {
  const session = loadFixedGame(text, seed);
  const last = session.getDay() + SKIPPED_TURNS;
  return tenths(
    elapsed(() => {
      while (session.getDay() < last) session.skipDays(last - session.getDay(), { stopOnCustomer: false });
    }),
  );
}

function elapsed(work: () => unknown): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

function tenths(milliseconds: number): number {
  return Math.round(milliseconds * 10) / 10;
}
