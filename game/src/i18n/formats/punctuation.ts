import { isChinese } from '../japanese-script.ts';
import type { Locale } from '../locale.ts';
import { nestQuotes } from './quotes.ts';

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

  const nested = locale === 'ru' ? nestRussianQuotes(quoted) : quoted;
  const western = nested
    .replace(/(?<=[\p{L}\d?!？！])（/gu, ' (')
    .replaceAll('（', '(')
    .replaceAll('）', ')')
    .replace(/([：。、])(?=([^\s”’»）)\]]?))/g, (_, mark, next) => WIDE_MARKS[mark] + (next ? ' ' : ''))
    .replaceAll('？', '?')
    .replaceAll('！', '!')
    .replace(/\s*・\s*/g, ' · ');
  return locale === 'ru' ? western.replace(/(?<=[\p{Script=Cyrillic}\d»“)\]]|\dG)\(/gu, ' (') : western;
}

function nestRussianQuotes(text: string): string {
  const marked = text.replaceAll('【', '[').replaceAll('】', ']').replaceAll('《', '«').replaceAll('》', '»');
  return nestQuotes([marked], 'ru')[0]!;
}
