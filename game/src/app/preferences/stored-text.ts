import { pageStorage } from '../saves/page-storage.ts';

/** A setting of the player, which the page keeps for every game. */
export function readSetting(key: string): string | null {
  return pageStorage()?.getItem(key) ?? null;
}

export function writeSetting(key: string, text: string): void {
  try {
    pageStorage()?.setItem(key, text);
  } catch {
    // The storage is full: the game goes on with the setting as it was.
  }
}

export const readSwitch = (key: string): boolean => readSetting(key) === '1';
export const writeSwitch = (key: string, on: boolean): void => writeSetting(key, on ? '1' : '0');
