import { desktopBridge } from './desktop-bridge.ts';
import { hasDesktopSave, keepDesktopSave, readDesktopSave, writeDesktopSaves } from './desktop-saves.ts';
import { isSaveKey } from './keys.ts';
import { keepPageSave, pageStorage, readPageSave, writeStorageBatch } from './page-storage.ts';
import { type SaveText, wholeText } from './text-pieces.ts';

/** The page's one way to its saves: the desktop shell's file, or page storage without the shell. */
export const saveStorage = {
  getItem(key: string): string | null {
    if (!isSaveKey(key)) return null;
    if (desktopBridge) return readDesktopSave(key);
    try {
      const storage = pageStorage();
      return storage && readPageSave(storage, key);
    } catch {
      return null;
    }
  },

  /** Whether there is a text, without fetching a long one for it. */
  hasItem(key: string): boolean {
    if (desktopBridge) return isSaveKey(key) && hasDesktopSave(key);
    try {
      return isSaveKey(key) && Boolean(pageStorage()?.getItem(key));
    } catch {
      return false;
    }
  },

  setItem(key: string, text: string): void {
    writeSaveBatch({ [key]: text });
  },

  removeItem(key: string): void {
    removeSaves([key]);
  },
};

/** False in a browser that forbids it. */
export const keepsSaves = (): boolean => Boolean(desktopBridge ?? pageStorage());

/** Removes several keys, in their order. */
export function removeSaves(keys: readonly string[]): void {
  const accepted = keys.filter(isSaveKey);
  if (desktopBridge) writeDesktopSaves(Object.fromEntries(accepted.map((key) => [key, null])));
  else for (const key of accepted) pageStorage()?.removeItem(key);
}

/** Copies a save that cannot be read to where nothing overwrites it, and tells the player. False when that fails. */
export function keepBeside(key: string): boolean {
  try {
    if (desktopBridge) keepDesktopSave(key);
    else keepPageSave(key);
    return true;
  } catch (error) {
    console.error('[save]', error);
    return false;
  }
}

/** Stores several texts as one unit: all of them, or none and an error. */
export function writeSaveBatch(batch: Record<string, SaveText>): void {
  const refused = Object.keys(batch).find((key) => !isSaveKey(key));
  if (refused !== undefined) throw new Error(`Unsupported save key: ${refused}`);
  if (desktopBridge) {
    writeDesktopSaves(batch);
    return;
  }
  const storage = pageStorage();
  if (!storage) throw new Error('This browser keeps no saves.');
  const texts = Object.entries(batch).map(([key, text]) => [key, wholeText(text)]);
  writeStorageBatch(storage, Object.fromEntries(texts));
}
