import { useEffect, useReducer } from 'react';
import { getLocale, LOCALE_CHANGE_EVENT, type Locale, setLocale } from './locale.ts';
import { translate } from './translate.ts';

export interface LocaleControl {
  locale: Locale;
  setLocale: typeof setLocale;
  t: typeof translate;
}

/** Renders the component again in the new language whenever the player changes it. */
export function useLocale(): LocaleControl {
  const [, redraw] = useReducer((changes: number) => changes + 1, 0);
  useEffect(() => {
    window.addEventListener(LOCALE_CHANGE_EVENT, redraw);
    document.documentElement.lang = getLocale();
    return () => window.removeEventListener(LOCALE_CHANGE_EVENT, redraw);
  }, []);
  return { locale: getLocale(), setLocale, t: translate };
}
