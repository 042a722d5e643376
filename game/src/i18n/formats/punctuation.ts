import { isChinese } from '../japanese-script.ts';
import type { Locale } from '../locale.ts';

const ENGLISH_QUOTES = { '「': '“', '」': '”', '『': '‘', '』': '’' };

/** What 「」『』 become where the language does not write them. */
const QUOTE_MARKS: Partial<Record<Locale, Readonly<Record<string, string>>>> = {
  en: ENGLISH_QUOTES,
  ko: ENGLISH_QUOTES,
  'zh-Hans': ENGLISH_QUOTES,
  de: { '「': '„', '」': '“', '『': '‚', '』': '‘' },
  ru: { '「': '«', '」': '»', '『': '„', '』': '“' },
};

const WIDE_MARKS: Readonly<Record<string, string>> = { '：': ':', '。': '.', '、': ',' };

/** Replaces Japanese marks by those of the language. */
export function westernPunctuation(text: string, locale: Locale): string {
  if (locale === 'ja') return text;
  const quotes = QUOTE_MARKS[locale];
  const quoted = quotes ? text.replace(/[「」『』]/g, (mark) => quotes[mark]!) : text;
  if (isChinese(locale)) return quoted.replaceAll('・', '·').replaceAll('〜', '～');

  const spaced = quoted
    .replace(/(?<=[\p{L}\d])《/gu, ' 《')
    .replace(/》(?=[\p{L}\d])(?!(?:[을를이가은는의과와에로도]|으로|에게|에서)\s)/gu, '》 ');
  const nested = locale === 'ru' || locale === 'de' ? quoteEpithets(spaced, locale) : spaced;
  const western = nested
    .replace(/(?<=[\p{L}\d?!？！])（/gu, ' (')
    .replaceAll('（', '(')
    .replaceAll('）', ')')
    .replace(/([：。、])(?=([^\s”’»）)\]]?))/g, (_, mark, next) => WIDE_MARKS[mark] + (next ? ' ' : ''))
    .replaceAll('？', '?')
    .replaceAll('！', '!')
    .replaceAll('〜', '–')
    .replace(/(?<=[“”»])×/g, ' ×')
    .replace(/\s*・\s*/g, ' · ');
  return locale === 'ru' ? western.replace(/(?<=[\p{Script=Cyrillic}\d»“)\]]|\dG)\(/gu, ' (') : western;
}

/** Epithets and titles stand in the quotation marks of the language. */
function quoteEpithets(text: string, locale: 'ru' | 'de'): string {
  const quotes = QUOTE_MARKS[locale]!;
  const marked = text.replaceAll('《', quotes['「']!).replaceAll('》', quotes['」']!);
  return locale === 'ru' ? marked.replaceAll('【', '[').replaceAll('】', ']') : marked;
}
