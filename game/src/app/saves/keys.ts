export type SaveSlot = 1 | 2 | 3;

export const SAVE_KEY = 'thv.save.v1';
export const AUTOSAVE_KEY = 'thv.save.auto.v1';
export const QUICKSAVE_KEY = 'thv.save.quick.v1';
export const ACTIVE_SLOT_KEY = 'thv.save.active.v1';

export function slotKey(slot: SaveSlot): string {
  return slot === 1 ? SAVE_KEY : `${SAVE_KEY}.slot${slot}`;
}

export const SAVE_KEYS: readonly string[] = [
  slotKey(1),
  slotKey(2),
  slotKey(3),
  AUTOSAVE_KEY,
  QUICKSAVE_KEY,
  ACTIVE_SLOT_KEY,
];

export function metaKey(key: string): string {
  return `${key}.meta`;
}

export function backupKey(key: string): string {
  return `${key}.backup`;
}

/** Null for a key that holds no backup. */
export function saveOfBackup(key: string): string | null {
  return SAVE_KEYS.find((save) => backupKey(save) === key) ?? null;
}

/** Every key that may stand in the save file, each save before its companions. */
export const ACCEPTED_KEYS: readonly string[] = SAVE_KEYS.flatMap((key) => [
  key,
  metaKey(key),
  backupKey(key),
]);

export function isSaveKey(key: string): boolean {
  return ACCEPTED_KEYS.includes(key);
}
