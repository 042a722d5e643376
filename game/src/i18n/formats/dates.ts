import { type TurnSpan, turnsToSpan, turnToDate } from '../../core/rules/calendar.ts';
import {
  type DateFormatter,
  ENGLISH_DATES,
  JAPANESE_DATES,
  localizeSpanNumber,
  SPAN_TEXT_PATTERNS,
} from '../../core/rules/date-text.ts';
import type { Locale } from '../locale.ts';
import { germanDative } from './german.ts';
import { countPhrase, pluralForm } from './plural.ts';

const GERMAN_MONTHS =
  'Januar Februar März April Mai Juni Juli August September Oktober November Dezember'.split(' ');
const RUSSIAN_MONTHS =
  'января февраля марта апреля мая июня июля августа сентября октября ноября декабря'.split(' ');
const RUSSIAN_MONTH_FORMS = ['месяц', 'месяца', 'месяцев'] as const;
const RUSSIAN_YEAR_FORMS = ['год', 'года', 'лет'] as const;

// From one year on, no language shows an odd half month.

export const GERMAN_DATES: DateFormatter = {
  date: ({ year, month, half }) =>
    `${half === 1 ? 'Anfang' : 'Ende'} ${GERMAN_MONTHS[month - 1]}, Jahr ${year}`,
  span({ years, months, half, turns }) {
    if (turns <= 0) return 'bald';
    if (turns === 1) return 'einen halben Monat';
    if (years === 0) return half ? `${months}½ Monate` : countPhrase(months, ['Monat', 'Monate'], 'de');
    const yearText = countPhrase(years, ['Jahr', 'Jahre'], 'de');
    return months === 0 ? yearText : `${yearText} ${countPhrase(months, ['Monat', 'Monate'], 'de')}`;
  },
  future: (spanText, { turns }) => (turns <= 0 ? spanText : `in ${germanDative(spanText)}`),
};

export const RUSSIAN_DATES: DateFormatter = {
  date: ({ year, month, half }) =>
    `${year}-й год, ${half === 1 ? 'первая половина' : 'вторая половина'} ${RUSSIAN_MONTHS[month - 1]}`,
  span({ years, months, half, turns }) {
    if (turns <= 0) return 'скоро';
    if (turns === 1) return 'полмесяца';
    if (years === 0 && half) {
      return months === 1
        ? 'полтора месяца'
        : `${months} с половиной ${pluralForm(months, RUSSIAN_MONTH_FORMS, 'ru')}`;
    }
    const parts = [];
    if (years > 0) parts.push(countPhrase(years, RUSSIAN_YEAR_FORMS, 'ru'));
    if (months > 0) parts.push(countPhrase(months, RUSSIAN_MONTH_FORMS, 'ru'));
    return parts.join(' ');
  },
  future: (spanText, { turns }) => (turns <= 0 ? spanText : `через ${spanText}`),
};

export const KOREAN_DATES: DateFormatter = {
  date: ({ year, month, half }) => `${year}년 ${month}월 ${half === 1 ? '전반' : '후반'}`,
  span({ years, months, half, turns }) {
    if (turns <= 0) return '곧';
    if (turns === 1) return '보름';
    if (years === 0) return `${months}개월${half ? ' 반' : ''}`;
    return months === 0 ? `${years}년` : `${years}년 ${months}개월`;
  },
  future: (spanText, { turns }) => (turns <= 0 ? spanText : `${spanText} 후`),
};

export const SIMPLIFIED_CHINESE_DATES = chineseDates({ soon: '即将', unit: '个', after: '后' });
export const TRADITIONAL_CHINESE_DATES = chineseDates({ soon: '即將', unit: '個', after: '後' });

function chineseDates({ soon, unit, after }: { soon: string; unit: string; after: string }): DateFormatter {
  return {
    date: ({ year, month, half }) => `第${year}年 ${month}月${half === 1 ? '上半月' : '下半月'}`,
    span({ years, months, half, turns }: TurnSpan) {
      if (turns <= 0) return soon;
      if (turns === 1) return `半${unit}月`;
      if (years === 0) return `${months}${unit}${half ? '半月' : '月'}`;
      return months === 0 ? `${years}年` : `${years}年${months}${unit}月`;
    },
    future: (spanText, { turns }) => (turns <= 0 ? spanText : `${spanText}${after}`),
  };
}

export const DATE_FORMATTERS: Readonly<Record<Locale, DateFormatter>> = {
  ja: JAPANESE_DATES,
  en: ENGLISH_DATES,
  'zh-Hans': SIMPLIFIED_CHINESE_DATES,
  'zh-Hant': TRADITIONAL_CHINESE_DATES,
  de: GERMAN_DATES,
  ko: KOREAN_DATES,
  ru: RUSSIAN_DATES,
};

/** Reads a date that the game wrote in Japanese, such as 3年 5月 後半. */
export function dateFromJapanese(text: string, locale: Locale): string | null {
  const match = /^(\d+)年\s*(1[0-2]|[1-9])月\s*(前半|後半)$/.exec(text);
  if (!match) return null;
  return DATE_FORMATTERS[locale].date({
    year: Number(match[1]),
    month: Number(match[2]),
    half: match[3] === '前半' ? 1 : 2,
  });
}

/** Reads a length of time that the game wrote in Japanese, such as 1年3ヶ月後. */
export function spanFromJapanese(text: string, locale: Locale): string | null {
  const isFuture = text.endsWith('後');
  const turns = countTurns(isFuture ? text.slice(0, -1) : text);
  if (turns === null) return null;
  const formatter = DATE_FORMATTERS[locale];
  const span = turnsToSpan(turns);
  const spanText = formatter.span(span);
  return isFuture ? formatter.future(spanText, span) : spanText;
}

function countTurns(span: string): number | null {
  if (span === 'まもなく') return 0;
  if (span === '半月') return 1;
  const match = /^(?:(\d+)年)?\s*(?:(\d+)ヶ月(半)?)?$/.exec(span);
  if (!match || (match[1] === undefined && match[2] === undefined)) return null;
  return Number(match[1] ?? 0) * 24 + Number(match[2] ?? 0) * 2 + (match[3] ? 1 : 0);
}

const DAY_NUMBER_RULE = '^(\\d+)日目$';

/** Korean and Russian write these counts of turns as lengths of time, beside those of every language. */
const MORE_SPAN_PATTERNS: ReadonlyMap<string, number> = new Map([
  ['^(\\d+)日$', 0],
  ['^([\\d,]+|\\?)日$', 0],
  ['^(.+?)日$', 0],
]);

/** A number that a rule captured, as a date or a length of time where the rule means one. */
export function localizeCapture(locale: Locale, rule: string, position: number, capture: string): string {
  if (!/^[\d,]+$/.test(capture)) return capture;
  const formatter = DATE_FORMATTERS[locale];
  const writesAllCounts = locale === 'ko' || locale === 'ru';
  if (writesAllCounts && rule === DAY_NUMBER_RULE) {
    return formatter.date(turnToDate(Number(capture.replaceAll(',', ''))));
  }
  const spanPosition =
    SPAN_TEXT_PATTERNS.get(rule) ?? (writesAllCounts ? MORE_SPAN_PATTERNS.get(rule) : undefined);
  return spanPosition === position ? localizeSpanNumber(formatter, capture) : capture;
}
