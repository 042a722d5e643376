import { GAME_DATA } from '../../core/rules/database/index.ts';
import { GameSession } from '../../core/session/game-session.ts';
import type { StoredGame } from '../../core/session/saving/save-data.ts';
import { isValidSaveData } from './save-storage.ts';

/** A running game from saved data. Throws when the data turn out to be damaged. */
export function restoreGame(data: StoredGame): GameSession {
  const game = new GameSession();
  game.load(data);
  configureLoadedGame(game);
  return game;
}

/** Gives a loaded game the tables that are not saved with it. */
export function configureLoadedGame({ craft }: GameSession): void {
  craft.gameDataLoader.loadAllFromJson(GAME_DATA);
  craft.configureGenericSwordNaming();
  craft.configureUniqueSkillPool();
}

/** Null when the text is no save. */
export function parseSave(text: string | null): StoredGame | null {
  if (!text) return null;
  try {
    const data: unknown = JSON.parse(text);
    return isValidSaveData(data) ? data : null;
  } catch {
    return null;
  }
}
