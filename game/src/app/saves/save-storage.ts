import type { StoredGame } from '../../core/session/saving/save-data.ts';
import { desktopBridge } from './desktop-bridge.ts';
import { hasDesktopSave, readDesktopSave, writeDesktopSaves } from './desktop-saves.ts';
import { ACTIVE_SLOT_KEY, backupKey, isSaveKey, metaKey, type SaveSlot } from './keys.ts';
import { pageStorage, writeStorageBatch } from './page-storage.ts';

export interface SaveMeta {
  /** ISO time in UTC. */
  savedAt: string;
  day: number;
  gold: number;
  /** In whole seconds. */
  playTime: number;
}

/** What a session offers to be saved. */
export interface SavableGame {
  save(): unknown;
  getDay(): number;
  getGold(): number;
  getPlayTimeSeconds(): number;
}

/** The page's one way to its saves: the desktop shell's file, or page storage without the shell. */
export const saveStorage = {
  getItem(key: string): string | null {
    if (!isSaveKey(key)) return null;
    if (desktopBridge) return readDesktopSave(key);
    try {
      return pageStorage()?.getItem(key) ?? null;
    } catch {
      return null;
    }
  },

  /** Like `getItem(key) !== null`, without fetching a long text for it. */
  hasItem(key: string): boolean {
    if (desktopBridge) return isSaveKey(key) && hasDesktopSave(key);
    return saveStorage.getItem(key) !== null;
  },

  setItem(key: string, text: string): void {
    writeSaveBatch({ [key]: text });
  },

  removeItem(key: string): void {
    removeSaves([key]);
  },
};

/** Removes several keys as one unit. */
export function removeSaves(keys: readonly string[]): void {
  const accepted = keys.filter(isSaveKey);
  if (desktopBridge) writeDesktopSaves(Object.fromEntries(accepted.map((key) => [key, null])));
  else for (const key of accepted) pageStorage()?.removeItem(key);
}

/** Stores several texts as one unit: all of them, or none and an error. */
export function writeSaveBatch(batch: Record<string, string>): void {
  const refused = Object.keys(batch).find((key) => !isSaveKey(key));
  if (refused !== undefined) throw new Error(`Unsupported save key: ${refused}`);
  if (desktopBridge) {
    writeDesktopSaves(batch);
    return;
  }
  const storage = pageStorage();
  if (!storage) throw new Error('This browser keeps no saves.');
  writeStorageBatch(storage, batch);
}

/** The record that stands beside a save, so that a list of saves need not read them. */
export function describeGame(game: SavableGame): SaveMeta {
  return {
    savedAt: new Date().toISOString(),
    day: game.getDay(),
    gold: game.getGold(),
    playTime: game.getPlayTimeSeconds(),
  };
}

/** Stores a game with its meta record, in one unit with the backup and the active slot when these are wanted. */
export function writeSave(key: string, game: SavableGame, keepBackup: boolean, slot?: SaveSlot): void {
  const batch = { [key]: JSON.stringify(game.save()), [metaKey(key)]: JSON.stringify(describeGame(game)) };
  const replaced = keepBackup ? saveStorage.getItem(key) : null;
  if (replaced) batch[backupKey(key)] = replaced;
  if (slot !== undefined) batch[ACTIVE_SLOT_KEY] = String(slot);
  writeSaveBatch(batch);
}

/** Whether the data have what every save has; old ones may lack anything else. */
export function isValidSaveData(data: unknown): data is StoredGame {
  if (typeof data !== 'object' || data === null) return false;
  const { version, craft, customer, statistics, time } = data as Partial<StoredGame>;
  return typeof version === 'number' && Boolean(craft && customer && statistics && time);
}
