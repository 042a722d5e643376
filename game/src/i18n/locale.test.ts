import { afterEach, expect, it, vi } from 'vitest';
import { formatTurnDate } from '../core/rules/date-text.ts';
import {
  detectInitialLocale,
  getLocale,
  LOCALE_CHANGE_EVENT,
  LOCALE_KEY,
  normalizeLocale,
  setLocale,
} from './locale.ts';

afterEach(() => {
  vi.unstubAllGlobals();
  setLocale('ja');
});

it.each([
  ['zh_TW', 'zh-Hant'],
  ['zh-Hant-HK', 'zh-Hant'],
  ['zh-SG', 'zh-Hans'],
  ['zh-hans', 'zh-Hans'],
  ['de-AT', 'de'],
  ['fr-FR', null],
  ['', null],
])('reads the tag %s', (tag, locale) => {
  expect(normalizeLocale(tag)).toBe(locale);
});

it.each([
  ['zh-TW', ['de'], 'zh-Hant'],
  ['xx', ['fr-FR', 'de-CH'], 'de'],
  [null, ['fr-FR'], 'en'],
])('starts with the stored choice, else with a preferred language', (stored, languages, locale) => {
  vi.stubGlobal('localStorage', { getItem: () => stored });
  vi.stubGlobal('navigator', { languages });
  expect(detectInitialLocale()).toBe(locale);
});

it('stores the language, and the game writes its dates in it', () => {
  const stored = new Map<string, string>();
  vi.stubGlobal('localStorage', { setItem: (key: string, value: string) => stored.set(key, value) });
  setLocale('de');
  expect(stored.get(LOCALE_KEY)).toBe('de');
  expect(formatTurnDate(1)).toBe('Anfang Januar, Jahr 1');
  setLocale('pt');
  expect(getLocale()).toBe('ja');
  expect(stored.get(LOCALE_KEY)).toBe('ja');
});

it('changes the page’s language even when it cannot be stored', () => {
  vi.stubGlobal('localStorage', {
    setItem() {
      throw new Error('QuotaExceededError');
    },
  });
  const page = { documentElement: { lang: 'ja' } };
  const window = new EventTarget();
  const redraw = vi.fn();
  window.addEventListener(LOCALE_CHANGE_EVENT, redraw);
  vi.stubGlobal('document', page);
  vi.stubGlobal('window', window);
  setLocale('ko');
  expect(page.documentElement.lang).toBe('ko');
  expect(redraw).toHaveBeenCalledTimes(1);
});
