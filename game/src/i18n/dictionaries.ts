/// <reference types="vite/client" />
import type { Locale } from './locale.ts';
import { GLOSSARY_TOPICS, INTERFACE_TOPICS, TOPICS, type Topic } from './store/topics.ts';

/** Japanese text to the text of one language. */
export type TextDictionary = ReadonlyMap<string, string>;

type StoredTexts = Readonly<Record<string, string>>;

const STORE = import.meta.glob<StoredTexts>(['./store/*/*.ts', '!./store/rules/*'], {
  eager: true,
  import: 'texts',
});
const RULES = import.meta.glob<StoredTexts>(['./store/rules/*.ts', '!./store/rules/en.ts'], {
  eager: true,
  import: 'rules',
});

export const ENGLISH_DICTIONARY = joinTopics('en');
export const ENGLISH_GLOSSARY = joinTopics('en', GLOSSARY_TOPICS);
export const ENGLISH_UI_TEXTS = joinTopics('en', INTERFACE_TOPICS);

/**
 * What each language has of its own. No language borrows from another, with one exception: Traditional
 * Chinese holds only the texts that cannot be written from the simplified ones.
 */
export const DICTIONARIES: Readonly<Record<Locale, TextDictionary>> = {
  ja: joinTopics('ja'),
  en: ENGLISH_DICTIONARY,
  de: joinTopics('de'),
  'zh-Hans': joinTopics('zh-Hans'),
  'zh-Hant': joinTopics('zh-Hant'),
  ko: joinTopics('ko'),
  ru: joinTopics('ru'),
};

/** The text that a language has for an English rule, by the rule's expression. */
export function readRuleText(locale: Locale, rule: string): string | undefined {
  return RULES[`./store/rules/${locale}.ts`]?.[rule];
}

export function readTopic(topic: Topic, locale: Locale): StoredTexts {
  return STORE[`./store/${topic}/${locale}.ts`] ?? {};
}

function joinTopics(locale: Locale, topics: readonly Topic[] = TOPICS): TextDictionary {
  const dictionary = new Map<string, string>();
  for (const topic of topics) {
    for (const [source, text] of Object.entries(readTopic(topic, locale))) dictionary.set(source, text);
  }
  return dictionary;
}
