import type { GameSession } from '../core/session/game-session.ts';
import { logAction, type PlayLogDetail } from './play-log.ts';

/** When something happened, for the play log. */
export const momentOf = (game: GameSession): PlayLogDetail => ({
  t: game.getDay(),
  sec: game.getPlayTimeSeconds(),
});

export const logMoment = (game: GameSession, action: string): void => logAction(action, 1, momentOf(game));
