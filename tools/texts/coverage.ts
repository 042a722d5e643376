import { join } from 'node:path';
import { hasJapanese } from '../../game/src/i18n/japanese-script.ts';
import { LOCALES, type Locale } from '../../game/src/i18n/locale.ts';
import { translateText } from '../../game/src/i18n/translate.ts';
import { collectSourceTexts, type SourceText } from './source-texts.ts';

const SOURCES = join(import.meta.dirname, '../../game/src');

export const TARGET_LOCALES = LOCALES.filter((locale) => locale !== 'ja');

/** Untranslated texts of one folder in each language. */
export interface TopicCount {
  topic: string;
  texts: number;
  missing: Record<string, number>;
}

export function listSourceTexts(): SourceText[] {
  const seen = new Set<string>();
  return collectSourceTexts(SOURCES).filter(({ key }) => !seen.has(key) && seen.add(key));
}

/** Asks the real translator, so a text counts as covered only when the player would see no Japanese. */
export function isMissing(text: SourceText, locale: Locale): boolean {
  const shown = translateText(text.sample, locale);
  return hasJapanese(shown, locale) || (shown === text.sample && hasJapanese(shown, 'en'));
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
