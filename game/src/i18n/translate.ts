import { applyKoreanParticles } from './formats/korean.ts';
import { westernPunctuation } from './formats/punctuation.ts';
import { hasJapanese, hasJapaneseScript, isChinese } from './japanese-script.ts';
import { getLocale, LOCALES, type Locale } from './locale.ts';
import { fillNamedSlot, lookupDirect, lookupTranslation } from './lookup/lookup.ts';
import { fillSlot, rarityToJapanese } from './lookup/slots.ts';

export const MAX_CACHED_TRANSLATIONS = 4096;

/** Screens ask for every text at every render; the oldest texts make room for new ones. */
const translationCache = new Map(LOCALES.map((locale) => [locale, new Map<string, string>()]));

export type SlotValues = Readonly<Record<string, string | number>>;

/** Gives a Japanese text in the player's language, with its {slots} filled. Text values are translated too. */
export function translate(text: string, values: SlotValues = {}): string {
  const locale = getLocale();
  let result = translateText(text, locale);
  for (const [name, value] of Object.entries(values)) {
    const slot = `{${name}}`;
    result =
      typeof value === 'number'
        ? fillSlot(result, slot, `${value}`, locale)
        : fillNamedSlot(result, { slot, capture: rarityToJapanese(name, value) }, locale, (source) =>
            translateText(source, locale),
          );
  }
  if (locale === 'ko') result = applyKoreanParticles(result);
  if (locale === 'ru' && !hasJapaneseScript(result)) result = westernPunctuation(result, 'ru');
  keepFinished(result, locale);
  return result;
}

export function translateText(text: string, locale: Locale = getLocale()): string {
  const cache = translationCache.get(locale)!;
  const known = cache.get(text);
  if (known !== undefined) return known;
  const translated = finishTranslation(lookupTranslation(text, locale, 0), text, locale);
  remember(text, translated, locale);
  keepFinished(translated, locale);
  return translated;
}

/** Elements translate what they show, also what is translated already. Chinese could be taken for Japanese. */
function keepFinished(translated: string, locale: Locale): void {
  if (!isChinese(locale) || !hasJapaneseScript(translated) || hasJapanese(translated, locale)) return;
  if (lookupDirect(translated, locale) === undefined) remember(translated, translated, locale);
}

function remember(text: string, translated: string, locale: Locale): void {
  const cache = translationCache.get(locale)!;
  if (cache.size >= MAX_CACHED_TRANSLATIONS) cache.delete(cache.keys().next().value!);
  cache.set(text, translated);
}

function finishTranslation(translated: string, source: string, locale: Locale): string {
  let text = locale === 'ko' ? applyKoreanParticles(translated) : translated;
  if (locale === 'en' || locale === 'de' || locale === 'ru') {
    text = text.replaceAll('……', '…').replaceAll('——', '—');
    if (locale === 'de') text = text.replaceAll('—', '–');
  }
  if (!hasJapanese(text, locale)) text = westernPunctuation(text, locale);
  // A point follows what is shown before it. Where nothing is, the page drops the blank.
  if (!isChinese(locale) && source.startsWith('・') && text.startsWith('·')) text = ` ${text}`;
  if (locale === 'ru') return hasJapanese(text, 'ru') ? text : restoreBlanks(text, source);
  // A note in brackets follows a name, which needs no blank between them in Japanese.
  if (source.startsWith('（') && text.startsWith('(')) text = ` ${text}`;
  const joinsNextText = locale === 'en' || locale === 'de' || locale === 'ko';
  return joinsNextText && source.endsWith('：') && text.endsWith(':') ? `${text} ` : text;
}

/** Lines are put together from pieces; a Russian piece keeps the blanks that join it to its neighbours. */
function restoreBlanks(text: string, source: string): string {
  let restored = text;
  if (/^\s/.test(source) && !/^\s/.test(restored)) restored = ` ${restored}`;
  if (/\s$/.test(source) && !/\s$/.test(restored)) restored = `${restored} `;
  if (source.endsWith('：') && restored.endsWith(':')) restored = `${restored} `;
  return source.startsWith('（') && restored.startsWith('(') ? ` ${restored}` : restored;
}
