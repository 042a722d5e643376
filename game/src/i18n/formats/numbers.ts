import type { Locale } from '../locale.ts';

/** What stands between thousands. A fraction follows a comma in these languages. */
const GROUP_MARKS: Partial<Record<Locale, string>> = { de: '.', ru: '\u00a0' };

/**
 * All texts of the game hold numbers the English way, 28,000 and ×1.5, so that their parts are found again. Only
 * what is shown has the marks of the language. Dates such as 31.12. are none of these.
 */
export function writeNumbers(text: string, locale: Locale): string {
  const group = GROUP_MARKS[locale];
  return group === undefined
    ? text
    : text.replace(/(?<=\d),(?=\d{3}(?!\d))/g, group).replace(/(?<![\d.])(\d+)\.(?=\d(?![\d.]))/g, '$1,');
}
