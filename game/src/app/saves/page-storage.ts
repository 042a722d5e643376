import { backupKey, metaKey, SAVE_KEYS, saveOfBackup } from './keys.ts';
import { isQuickRow, isSmallRow, quickRow, smallRow, textOfRow } from './page-rows.ts';
import { giveSaveNotice } from './save-notices.ts';

const BACKUP_KEYS = SAVE_KEYS.map(backupKey);

/** The page's key-value storage, or nothing where a browser forbids it. */
export function pageStorage(): Storage | null {
  try {
    return globalThis.localStorage ?? null;
  } catch {
    return null;
  }
}

/** Unpacking takes a moment, and the screens ask often. */
const unpacked = new Map<string, { row: string; text: string }>();

export function readPageSave(storage: Storage, key: string): string | null {
  const row = storage.getItem(key);
  if (row === null) return null;
  const known = unpacked.get(key);
  if (known?.row === row) return known.text;
  const text = textOfRow(row, () => readTextBeside(storage, key));
  if (text !== row) remember(key, row, text);
  return text;
}

function remember(key: string, row: string, text: string): string {
  unpacked.set(key, { row, text });
  return row;
}

/** A small backup is packed beside its save, which it is much like. */
function readTextBeside(storage: Storage, key: string): string {
  const save = saveOfBackup(key);
  return (save && readPageSave(storage, save)) ?? '';
}

/**
 * Stores several texts as one unit: when they do not fit, all keys get their old texts back and the error goes on to the
 * caller.
 */
export function writeStorageBatch(storage: Storage, batch: Record<string, string>): void {
  const texts = { ...batch, ...readBackupsBeside(storage, batch) };
  const rows = Object.entries(texts).map(([key, text]) => [key, remember(key, quickRow(text), text)]);
  storeWithRoom(storage, Object.fromEntries(rows), texts);
}

/** Small backups that could not be read any more without the texts that the batch replaces. */
function readBackupsBeside(storage: Storage, batch: Record<string, string>): Record<string, string> {
  const texts: Record<string, string> = {};
  for (const key of Object.keys(batch).map(backupKey)) {
    if (key in batch || !isSmallRow(storage.getItem(key))) continue;
    quietly(() => {
      texts[key] = readPageSave(storage, key) ?? '';
    });
  }
  return texts;
}

/** Rows to be stored; null removes one. */
type Rows = Record<string, string | null>;

/** When the storage is full, everything in it is packed smaller, and then the backups go, the oldest first. */
function storeWithRoom(storage: Storage, rows: Rows, texts: Record<string, string>): void {
  for (;;) {
    try {
      storeRows(storage, rows);
      break;
    } catch (error) {
      if (!packSmaller(storage, rows, texts) && !giveUpBackup(storage, rows)) throw error;
    }
  }
  if (Object.values(rows).includes(null)) {
    giveSaveNotice('このブラウザの保存領域がいっぱいなので、いちばん古い上書き前データを消した。');
  }
}

/**
 * One text at a time, for each takes a while. What lies there anyway comes first: that is done once, and then the next
 * saves can be quick ones. Backups become the smallest.
 */
function packSmaller(storage: Storage, rows: Rows, texts: Record<string, string>): boolean {
  const keys = [...BACKUP_KEYS, ...SAVE_KEYS];
  for (const key of [...keys.filter((key) => !(key in rows)), ...keys.filter((key) => key in rows)]) {
    if (!isQuickRow(rowIn(storage, rows, key))) continue;
    try {
      const textOf = (one: string) => texts[one] ?? readPageSave(storage, one) ?? '';
      const save = saveOfBackup(key);
      const text = textOf(key);
      const row = remember(key, smallRow(text, save ? textOf(save) : ''), text);
      // What does not belong to the unit stays small even when the unit still does not fit.
      if (key in rows || (save && save in rows)) rows[key] = row;
      else storage.setItem(key, row);
      return true;
    } catch {
      // Damaged: it stays as it is.
    }
  }
  return false;
}

function giveUpBackup(storage: Storage, rows: Rows): boolean {
  const numberOfSave = (backup: string) => {
    const record = rowIn(storage, rows, metaKey(saveOfBackup(backup) ?? ''));
    return Number(/"number":(\d+)/.exec(record ?? '')?.[1] ?? 0);
  };
  const [oldest] = BACKUP_KEYS.filter((key) => rowIn(storage, rows, key)).sort(
    (a, b) => numberOfSave(a) - numberOfSave(b),
  );
  if (oldest !== undefined) rows[oldest] = null;
  return oldest !== undefined;
}

function rowIn(storage: Storage, rows: Rows, key: string): string | null {
  return rows[key] === undefined ? storage.getItem(key) : rows[key];
}

function storeRows(storage: Storage, rows: Rows): void {
  const before = Object.keys(rows).map((key) => ({ key, text: storage.getItem(key) }));
  try {
    for (const key of Object.keys(rows)) if (rows[key] === null) storage.removeItem(key);
    for (const [key, row] of Object.entries(rows)) if (row !== null) storage.setItem(key, row);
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
  storeWithRoom(storage, { [copy]: text }, {});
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
    // The other keys are still worth it.
  }
}
