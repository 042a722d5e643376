import { setDateFormatter } from '../core/rules/date-text.ts';
import { DATE_FORMATTERS } from './formats/dates.ts';

/** Japanese is the source language. The language buttons stand in this order. */
export const LOCALES = ['ja', 'en', 'zh-Hans', 'zh-Hant', 'de', 'ko', 'ru'] as const;
export type Locale = (typeof LOCALES)[number];

export const LOCALE_KEY = 'thv.locale.v1';
export const LOCALE_CHANGE_EVENT = 'thv:locale-change';

let currentLocale = detectInitialLocale();
selectDateFormatter(currentLocale);

export function getLocale(): Locale {
  return currentLocale;
}

export function setLocale(code: string): void {
  currentLocale = isLocale(code) ? code : 'ja';
  selectDateFormatter(currentLocale);
  try {
    localStorage.setItem(LOCALE_KEY, currentLocale);
  } catch {
    // The choice then holds until the page closes.
  }
  if (typeof document === 'undefined') return;
  document.documentElement.lang = currentLocale;
  window.dispatchEvent(new CustomEvent(LOCALE_CHANGE_EVENT, { detail: currentLocale }));
}

/** The language that a tag such as de-AT or zh_TW asks for. */
export function normalizeLocale(tag: string | null | undefined): Locale | null {
  if (!tag) return null;
  if (isLocale(tag)) return tag;
  const segments = tag.toLowerCase().replaceAll('_', '-').split('-');
  const [language = ''] = segments;
  if (language.startsWith('zh')) {
    return segments.some((segment) => ['hant', 'tw', 'hk', 'mo'].includes(segment)) ? 'zh-Hant' : 'zh-Hans';
  }
  return (['ja', 'de', 'en', 'ko', 'ru'] as const).find((code) => language.startsWith(code)) ?? null;
}

/** The stored choice, else the player's preferred languages in their order, else English. */
export function detectInitialLocale(): Locale {
  try {
    const stored = normalizeLocale(localStorage.getItem(LOCALE_KEY));
    if (stored) return stored;
    const preferred = navigator.languages?.length ? navigator.languages : [navigator.language];
    for (const tag of preferred) {
      const locale = normalizeLocale(tag);
      if (locale) return locale;
    }
    return 'en';
  } catch {
    return 'ja';
  }
}

function isLocale(code: string): code is Locale {
  return (LOCALES as readonly string[]).includes(code);
}

/** The game writes dates into its own texts, so it has to know the language too. */
function selectDateFormatter(locale: Locale): void {
  setDateFormatter(DATE_FORMATTERS[locale]);
}
