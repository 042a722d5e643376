import { desktopBridge } from './desktop-bridge.ts';
import { ACCEPTED_KEYS, isSaveKey } from './keys.ts';
import { packText, unpackText } from './packed-text.ts';
import { pageStorage } from './page-storage.ts';

type Changes = Record<string, string | null>;

/** Where a save waits that was still to be written when the window closed. */
const CLOSING_KEY = 'thv.save.closing.v1';

/** What the save file holds; a text is null until somebody asks for it. Not yet read at page start. */
let desktopSaveCache: Map<string, string | null> | null = null;
/** Texts that this page brought along and the file does not hold yet. They go with the next write. */
let unwritten: Changes = {};

function readDesktopSaves(): Map<string, string | null> {
  if (desktopSaveCache) return desktopSaveCache;
  const stored = desktopBridge?.saves.list() ?? null;
  const saves = new Map(Object.entries(stored ?? {}).filter(([key]) => isSaveKey(key)));
  desktopSaveCache = saves;

  const brought = stored === null ? findPageSaves() : {};
  const closing = findClosingSave();
  if (closing && isNewer(closing, saves)) Object.assign(brought, closing);
  for (const [key, text] of Object.entries(brought)) saves.set(key, text);
  unwritten = brought;
  // A failed write must not keep the player from the saves: they are in the cache and go with the next write.
  if (Object.keys(brought).length === 0 || sendChanges({})) pageStorage()?.removeItem(CLOSING_KEY);
  else console.error('Failed to migrate desktop saves');
  return saves;
}

export function hasDesktopSave(key: string): boolean {
  return readDesktopSaves().has(key);
}

export function readDesktopSave(key: string): string | null {
  const saves = readDesktopSaves();
  if (!saves.has(key)) return null;
  const known = saves.get(key);
  if (typeof known === 'string') return known;
  const packed = desktopBridge?.saves.readKey(key);
  if (typeof packed !== 'string') return null;
  const text = unpackText(packed);
  saves.set(key, text);
  return text;
}

/** Changes keys of the save file, all or none of them; null removes one. */
export function writeDesktopSaves(changes: Changes): void {
  const saves = readDesktopSaves();
  if (!sendChanges(changes)) throw new Error('Failed to write desktop save');
  for (const [key, text] of Object.entries(changes)) {
    if (text === null) saves.delete(key);
    else saves.set(key, text);
  }
}

/** While a window closes, the shell takes no request any more: the next start moves these texts into the save file. */
export function keepForNextStart(batch: Record<string, string>): void {
  pageStorage()?.setItem(CLOSING_KEY, packText(JSON.stringify(batch)));
}

function sendChanges(changes: Changes): boolean {
  const all = Object.entries({ ...unwritten, ...changes });
  const packed = Object.fromEntries(all.map(([key, text]) => [key, text && packText(text)]));
  if (desktopBridge?.saves.writeKeys(packed) !== true) return false;
  unwritten = {};
  return true;
}

/** The first start under the shell takes over what the same page saved without it. */
function findPageSaves(): Record<string, string> {
  const found: Record<string, string> = {};
  const storage = pageStorage();
  for (const key of ACCEPTED_KEYS) {
    const text = storage?.getItem(key);
    if (text) found[key] = text;
  }
  return found;
}

function findClosingSave(): Record<string, string> | null {
  const packed = pageStorage()?.getItem(CLOSING_KEY);
  if (!packed) return null;
  try {
    return JSON.parse(unpackText(packed)) as Record<string, string>;
  } catch {
    return null;
  }
}

function isNewer(batch: Record<string, string>, saves: Map<string, string | null>): boolean {
  return Object.entries(batch).every(
    ([key, text]) => !key.endsWith('.meta') || savedAt(text) > savedAt(saves.get(key)),
  );
}

function savedAt(meta: string | null | undefined): string {
  try {
    return String(JSON.parse(meta ?? '{}').savedAt ?? '');
  } catch {
    return '';
  }
}
