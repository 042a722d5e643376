import type { GameSession } from '../../core/session/game-session.ts';
import { ACTIVE_SLOT_KEY, backupKey, metaKey, type SaveSlot } from './keys.ts';
import { NewerSaveError, readSave, restoreGame } from './restore-game.ts';
import { giveSaveNotice } from './save-notices.ts';
import { describeGame, readRecord, type SavableGame } from './save-record.ts';
import { keepBeside, saveStorage, writeSaveBatch } from './save-storage.ts';
import { sealOf } from './seal.ts';
import { writeInPieces } from './text-pieces.ts';

/** What this page knows of the saves that it wrote or tried to load. */
const known = new Map<string, 'loads' | 'kept beside'>();

/** Null for an empty key, and for a save that cannot be read: that one is kept beside, and the player is told. */
export function loadGame(key: string): GameSession | null {
  known.delete(key);
  if (!saveStorage.hasItem(key)) return null;
  try {
    const text = saveStorage.getItem(key) ?? '';
    const game = restoreGame(readSave(text), isSealed(key, text));
    known.set(key, 'loads');
    return game;
  } catch (error) {
    console.error('[save]', error);
    if (error instanceof NewerSaveError) {
      giveSaveNotice('新しい版のゲームのセーブがある。読み込むには、ゲームを更新してください。');
    }
    if (keepBeside(key)) known.set(key, 'kept beside');
    return null;
  }
}

function isSealed(key: string, text: string): boolean {
  return readRecord(key).seal === sealOf(text);
}

/** Stores a game with its record, in one unit with the backup and the active slot when these are wanted. */
export function writeGame(key: string, game: SavableGame, keepBackup: boolean, slot?: SaveSlot): void {
  secureReplaced(key);
  const text = writeInPieces(game.save());
  writeSaveBatch({
    ...(keepBackup && backupOf(key)),
    [key]: text,
    [metaKey(key)]: JSON.stringify(describeGame(game, text)),
    ...(slot !== undefined && { [ACTIVE_SLOT_KEY]: String(slot) }),
  });
  known.set(key, 'loads');
}

/** Before something takes a save's place: one that cannot be read must not be lost. Throws when it cannot be kept. */
export function secureReplaced(key: string): void {
  if (known.get(key) !== 'loads') {
    // Another tab may have put a whole one in the place of damage.
    if (isSealed(key, saveStorage.getItem(key) ?? '')) known.set(key, 'loads');
    else if (!known.has(key)) loadGame(key);
  }
  if (!known.has(key) && saveStorage.hasItem(key)) throw new Error(`${key} can neither be read nor kept.`);
}

/**
 * What a new save in a key leaves as its backup: the replaced one, or in place of damage the backup that is there. To be
 * written before the new save, so that a page that dies between the two has lost neither.
 */
export function backupOf(key: string): Record<string, string> {
  secureReplaced(key);
  const kept = saveStorage.getItem(known.get(key) === 'loads' ? key : backupKey(key));
  return kept ? { [backupKey(key)]: kept } : {};
}

/** To be called when a text was put there that this page has not tried. */
export function forgetSave(key: string): void {
  known.delete(key);
}
