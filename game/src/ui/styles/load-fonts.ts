import { afterFirstPicture } from '../../i18n/after-first-picture.ts';
import type { Locale } from '../../i18n/locale.ts';

/** These scripts come in some hundred pieces each, and their rules alone outweigh all other styles. */
const LARGE_SCRIPTS: Partial<Record<Locale, () => Promise<unknown>>> = {
  ko: () => import('@fontsource-variable/noto-sans-kr/wght.css'),
  'zh-Hans': () => import('@fontsource-variable/noto-sans-sc/wght.css'),
  'zh-Hant': () => import('@fontsource-variable/noto-sans-tc/wght.css'),
};

/** The start pays for its own script. The others follow the first picture, for the names on the language buttons. */
export function loadFonts(startLocale: Locale): void {
  void LARGE_SCRIPTS[startLocale]?.();
  afterFirstPicture(() => {
    for (const load of Object.values(LARGE_SCRIPTS)) void load();
  });
}
