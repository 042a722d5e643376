import type { GameSession } from '../../core/session/game-session.ts';
import { type StartGameOptions, startGame } from '../../core/session/start-game.ts';
import { INTRO_MENUS_MARK, LEARNING_ENABLED_MARK } from '../../guide/marks.ts';
import { resetPlayLog } from '../play-log.ts';

export type NewGameOptions = Pick<StartGameOptions, 'worldSeed' | 'initialGold' | 'initialSkill'>;

const WORLDS = 2147483647;

/** A game of its own world, without the guide. */
export function createNewGame({ worldSeed, ...options }: NewGameOptions = {}): GameSession {
  return startGame({ ...options, worldSeed: worldSeed ?? Math.floor(Math.random() * WORLDS) });
}

/** The first journey: the guide leads it, and the menus open one by one. */
export function startNewGame(options?: NewGameOptions): GameSession {
  const game = createNewGame(options);
  game.setGuideMark(INTRO_MENUS_MARK);
  game.setGuideMark(LEARNING_ENABLED_MARK);
  resetPlayLog();
  return game;
}
