/// <reference types="vite/client" />
import type { Locale } from '../locale.ts';
import { TOPICS, type Topic } from '../store/topics.ts';

/** Japanese text to the text of one language. */
export type TextDictionary = ReadonlyMap<string, string>;

type StoredTexts = Readonly<Record<string, string>>;

const STORE = import.meta.glob<StoredTexts>(['../store/*/*.ts', '!../store/rules/*'], {
  eager: true,
  import: 'texts',
});
const RULES = import.meta.glob<StoredTexts>(['../store/rules/*.ts', '!../store/rules/en.ts'], {
  eager: true,
  import: 'rules',
});

const dictionaries = new Map<Locale, TextDictionary>();

/**
 * What a language has of its own. No language borrows from another, with one exception: Traditional Chinese
 * holds only the texts that cannot be written from the simplified ones.
 */
export function getDictionary(locale: Locale): TextDictionary {
  let dictionary = dictionaries.get(locale);
  if (!dictionary) {
    dictionary = new Map(TOPICS.flatMap((topic) => Object.entries(readTopic(topic, locale))));
    dictionaries.set(locale, dictionary);
  }
  return dictionary;
}

/** Every text that some language translates. */
export function listSourceKeys(): Set<string> {
  return new Set(Object.values(STORE).flatMap((texts) => Object.keys(texts)));
}

/** The text that a language has for an English rule, by the rule's expression. */
export function readRuleText(locale: Locale, rule: string): string | undefined {
  return RULES[`../store/rules/${locale}.ts`]?.[rule];
}

export function readTopic(topic: Topic, locale: Locale): StoredTexts {
  return STORE[`../store/${topic}/${locale}.ts`] ?? {};
}
