import { useEffect, useState } from 'react';
import { getLocale, LOCALE_CHANGE_EVENT, type Locale, setLocale } from './locale.ts';
import { translate } from './translate.ts';

export interface LocaleControl {
  locale: Locale;
  setLocale: typeof setLocale;
  t: typeof translate;
}

/** Renders the component again in the new language whenever the player changes it. */
export function useLocale(): LocaleControl {
  const [locale, setShown] = useState(getLocale);
  useEffect(() => {
    const follow = () => setShown(getLocale());
    window.addEventListener(LOCALE_CHANGE_EVENT, follow);
    document.documentElement.lang = getLocale();
    return () => window.removeEventListener(LOCALE_CHANGE_EVENT, follow);
  }, []);
  return { locale, setLocale, t: translate };
}
