import { backupKey, saveOfBackup } from './keys.ts';
import { pack, unpack } from './pack-text.ts';
import { giveSaveNotice } from './save-notices.ts';

/** The page's key-value storage, or nothing where a browser forbids it. */
export function pageStorage(): Storage | null {
  try {
    return globalThis.localStorage ?? null;
  } catch {
    return null;
  }
}

/** The mark of a packed text. No plain value begins like this: those are JSON texts and slot numbers. */
const PACKED = 'packed:';
const WORTH_PACKING = 4000;

/** Unpacking takes a moment, and the screens ask often. */
const unpacked = new Map<string, { row: string; text: string }>();

export function readPageSave(storage: Storage, key: string): string | null {
  const row = storage.getItem(key);
  if (!row?.startsWith(PACKED)) return row;
  const known = unpacked.get(key);
  if (known?.row === row) return known.text;
  const saveKey = saveOfBackup(key);
  const text = unpack(row.slice(PACKED.length), (saveKey && readPageSave(storage, saveKey)) ?? '');
  unpacked.set(key, { row, text });
  return text;
}

/**
 * Stores several texts as one unit: when one does not fit, all keys get their old texts back and the error goes on to
 * the caller.
 */
export function writeStorageBatch(storage: Storage, batch: Record<string, string>): void {
  const rows = packBatch(storage, batch);
  const before = Object.keys(rows).map((key) => ({ key, text: storage.getItem(key) }));
  try {
    for (const [key, row] of Object.entries(rows)) storage.setItem(key, row);
  } catch (error) {
    restoreTexts(storage, before);
    throw error;
  }
}

/**
 * A backup is packed beside its save, which it is much like: so a hundred years fit with all their backups. It has to be
 * packed anew with every change of that save.
 */
function packBatch(storage: Storage, batch: Record<string, string>): Record<string, string> {
  const texts = { ...batch };
  for (const key of Object.keys(batch)) {
    const backup = backupKey(key);
    if (backup in batch) continue;
    quietly(() => {
      const kept = readPageSave(storage, backup);
      if (kept !== null) texts[backup] = kept;
    });
  }
  return Object.fromEntries(
    Object.entries(texts).map(([key, text]) => {
      if (text.length < WORTH_PACKING) return [key, text];
      const saveKey = saveOfBackup(key);
      const row = PACKED + pack(text, (saveKey && (texts[saveKey] ?? readPageSave(storage, saveKey))) ?? '');
      unpacked.set(key, { row, text });
      return [key, row];
    }),
  );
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
    // The other keys are still worth it.
  }
}
