import { getLocale } from '../../../i18n/locale.ts';
import { translate } from '../../../i18n/translate.ts';

// Names are sought and put in order as the player reads them, whatever the game calls them.

/** Full-width and half-width, large and small letters are the same to someone who searches. */
export const normalizeSearchText = (text: string): string => text.normalize('NFKC').toLowerCase().trim();

/** Holds each text as it is shown, and as the game has it. */
export const searchTextOf = (texts: readonly (string | undefined)[]): string =>
  normalizeSearchText(texts.flatMap((text) => (text ? [text, translate(text)] : [])).join('\n'));

/** To be made for each sorting: the language may have changed. */
export function byShownName(): (a: string, b: string) => number {
  const { compare } = new Intl.Collator(getLocale(), { numeric: true, sensitivity: 'base' });
  return (a, b) => compare(translate(a), translate(b));
}
