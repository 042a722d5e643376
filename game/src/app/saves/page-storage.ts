import { giveSaveNotice } from './save-notices.ts';

/** The page's key-value storage, or nothing where a browser forbids it. */
export function pageStorage(): Storage | null {
  try {
    return globalThis.localStorage ?? null;
  } catch {
    return null;
  }
}

/**
 * Stores several texts as one unit: when one does not fit, all keys get their old texts back and the error goes on to
 * the caller.
 */
export function writeStorageBatch(storage: Storage, batch: Record<string, string>): void {
  const before = Object.keys(batch).map((key) => ({ key, text: storage.getItem(key) }));
  try {
    for (const [key, text] of Object.entries(batch)) storage.setItem(key, text);
  } catch (error) {
    restoreTexts(storage, before);
    throw error;
  }
}

/** Copies a save that cannot be read to a key of its own, and tells the player. The same text is kept once. */
export function keepPageSave(key: string): void {
  const storage = pageStorage();
  const text = storage?.getItem(key);
  if (!storage || !text) return;
  let copy = '';
  for (let number = 1; ; number++) {
    copy = `${key}.unreadable-${number}`;
    if ((storage.getItem(copy) ?? text) === text) break;
  }
  storage.setItem(copy, text);
  giveSaveNotice('読めなかったセーブは、消さずにこのブラウザの保存領域に残した。');
}

function restoreTexts(storage: Storage, before: { key: string; text: string | null }[]): void {
  const changed: { key: string; text: string; growth: number }[] = [];
  for (const { key, text } of before) {
    if (text === null) quietly(() => storage.removeItem(key));
    else changed.push({ key, text, growth: growthOf(storage, key, text) });
  }
  // Those that free the most space go first: a text that grows again may need it.
  changed.sort((a, b) => a.growth - b.growth);
  for (const { key, text } of changed) quietly(() => storage.setItem(key, text));
}

function growthOf(storage: Storage, key: string, text: string): number {
  try {
    return text.length - (storage.getItem(key)?.length ?? 0);
  } catch {
    return 0;
  }
}

function quietly(action: () => void): void {
  try {
    action();
  } catch {
    // The other keys are still worth restoring.
  }
}
