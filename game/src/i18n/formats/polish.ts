import type { Locale } from '../locale.ts';
import { polishChinese } from './chinese.ts';
import { applyKoreanParticles } from './korean.ts';

/** The last touch on every text that a table gives. */
export function polishTranslation(text: string, locale: Locale, source: string): string {
  switch (locale) {
    case 'ko':
      return applyKoreanParticles(text);
    case 'zh-Hans':
    case 'zh-Hant':
      return polishChinese(text, locale, source);
    default:
      return text;
  }
}
