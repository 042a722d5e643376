import { join } from 'node:path';
import { hasJapanese } from '../../game/src/i18n/japanese-script.ts';
import { LOCALES, type Locale } from '../../game/src/i18n/locale.ts';
import { GENERIC_LINE_MAP } from '../../game/src/i18n/lookup/generic-lines.ts';
import { findTranslation, lookupDirect } from '../../game/src/i18n/lookup/lookup.ts';
import { collectSourceTexts, type SourceText } from './source-texts.ts';

const SOURCES = join(import.meta.dirname, '../../game/src');

export const TARGET_LOCALES = LOCALES.filter((locale) => locale !== 'ja');

/** Untranslated texts of one folder in each language. */
export interface TopicCount {
  topic: string;
  texts: number;
  missing: Record<string, number>;
}

export const listQuotes = (): SourceText[] => collectSourceTexts(SOURCES);

/** Each text once. */
export function listSourceTexts(quotes = listQuotes()): SourceText[] {
  const seen = new Set<string>();
  return quotes.filter(({ key }) => !seen.has(key) && seen.add(key));
}

/**
 * Asks the real translator. A plain line that stands in for a customer's own does not count, and neither does a
 * text that keeps Japanese in it.
 */
export function isMissing({ sample }: SourceText, locale: Locale): boolean {
  if (GENERIC_LINE_MAP.has(sample)) return lookupDirect(sample, locale) === undefined;
  const shown = findTranslation(sample, locale);
  return shown === null || hasJapanese(shown, locale);
}

export function countMissing(texts: readonly SourceText[]): TopicCount[] {
  const topics = new Map<string, SourceText[]>();
  for (const text of texts) {
    const topic = text.file.split('/').slice(0, 2).join('/');
    topics.set(topic, [...(topics.get(topic) ?? []), text]);
  }
  return [...topics].map(([topic, found]) => ({
    topic,
    texts: found.length,
    missing: Object.fromEntries(
      TARGET_LOCALES.map((locale) => [locale, found.filter((text) => isMissing(text, locale)).length]),
    ),
  }));
}
