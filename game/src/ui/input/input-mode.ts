import { INPUT_MODE_ATTRIBUTE, type InputMode } from '../markers.ts';

export const setInputMode = (mode: InputMode): void => document.body.setAttribute(INPUT_MODE_ATTRIBUTE, mode);

/** As if typed: screens that read keys themselves, and the layers that close by Escape, need no second way in. */
export function sendSyntheticKey(kind: 'keydown' | 'keyup', key: string): void {
  document.body.dispatchEvent(new KeyboardEvent(kind, { key, bubbles: true, cancelable: true }));
}

export function typeKey(key: string): void {
  sendSyntheticKey('keydown', key);
  sendSyntheticKey('keyup', key);
}
