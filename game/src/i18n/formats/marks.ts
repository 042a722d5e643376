import type { Locale } from '../locale.ts';

interface NumberMarks {
  /** Between thousands. */
  group: string;
  fraction: string;
}

const ENGLISH_MARKS: NumberMarks = { group: ',', fraction: '.' };
const MARKS: Partial<Record<Locale, NumberMarks>> = {
  de: { group: '.', fraction: ',' },
  ru: { group: '\u00a0', fraction: ',' },
};

/** Where lines break only at blanks, and a mark without one would touch the word before it. */
const BREAKS_AT_BLANKS: readonly Locale[] = ['en', 'de', 'ko', 'ru'];

/** The last step before a text is shown, so that parts joined on the way have the marks of the language too. */
export function writeMarks(text: string, locale: Locale): string {
  const written = writeNumbers(locale === 'de' ? text.replaceAll(' — ', ' – ') : text, locale);
  return tieMarks(written, BREAKS_AT_BLANKS.includes(locale));
}

/** No line begins with a mark that belongs to the word or the number before it. */
function tieMarks(text: string, breaksAtBlanks: boolean): string {
  const tied = text.replace(/(?<=\d) \/ (?=\d)/g, '\u00a0/\u00a0').replace(/ →$/, '\u00a0→');
  if (!breaksAtBlanks) return tied;
  return tied
    .replace(/(?<=\d) ?G(?!\p{L})/gu, '\u00a0G')
    .replace(/(?<=[\p{L}”“»])×(?=\d)/gu, '\u00a0×')
    .replace(/(?<!\p{L})(Jahr|Year|St\.|ур\.) (?=\d)/gu, '$1\u00a0')
    .replaceAll(' ·', '\u00a0·');
}

/**
 * The texts of the game hold 28,000, 28000G and ×1.5, so that their parts are found again. Only what is shown has
 * the marks of the language. Dates such as 31.12. are no numbers.
 */
function writeNumbers(text: string, locale: Locale): string {
  if (!/\d/.test(text)) return text;
  const { group, fraction } = MARKS[locale] ?? ENGLISH_MARKS;
  return text
    .replace(/(?<![\d.,])\d{4,}(?= ?G(?!\p{L}))/gu, (gold) => gold.replace(/\B(?=(\d{3})+$)/g, ','))
    .replace(/(?<=\d),(?=\d{3}(?!\d))/g, group)
    .replace(/(?<![\d.])(\d+)\.(?=\d(?![\d.]))/g, `$1${fraction}`);
}
