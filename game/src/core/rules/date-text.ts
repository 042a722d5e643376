import { type DateParts, type TurnSpan, turnsToSpan, turnToDate } from './calendar.ts';

/** How one language writes dates and lengths of time. */
export interface DateFormatter {
  date(date: DateParts): string;
  span(span: TurnSpan): string;
  /** A time to come, from the text of its span. */
  future(spanText: string, span: TurnSpan): string;
}

export const HALF_MONTH_LABELS_JA = ['前半', '後半'] as const;

export const ENGLISH_MONTH_NAMES = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
] as const;

export const JAPANESE_DATES: DateFormatter = {
  date: ({ year, month, half }) => `${year}年 ${month}月 ${HALF_MONTH_LABELS_JA[half - 1]}`,
  span({ years, months, half, turns }) {
    if (turns <= 0) return 'まもなく';
    if (turns === 1) return '半月';
    if (years === 0) return half ? `${months}ヶ月半` : `${months}ヶ月`;
    return months === 0 ? `${years}年` : `${years}年${months}ヶ月`;
  },
  future: (spanText, { turns }) => (turns <= 0 ? spanText : `${spanText}後`),
};

export const ENGLISH_DATES: DateFormatter = {
  date: ({ year, month, half }) =>
    `${half === 1 ? 'Early' : 'Late'} ${ENGLISH_MONTH_NAMES[month - 1]}, Year ${year}`,
  span({ years, months, half, turns }) {
    if (turns <= 0) return 'any moment now';
    if (turns === 1) return 'half a month';
    if (years === 0) return half ? `${months}½ months` : pluralize(months, 'month');
    const yearText = pluralize(years, 'year');
    return months === 0 ? yearText : `${yearText} ${pluralize(months, 'month')}`;
  },
  future: (spanText, { turns }) => (turns <= 0 ? spanText : `in ${spanText}`),
};

/** Follows the player's language; the text runtime sets it. */
let activeDateFormatter: DateFormatter = JAPANESE_DATES;

export function setDateFormatter(formatter: DateFormatter): void {
  activeDateFormatter = formatter;
}

export function formatDateParts(year: number, month: number, half: 1 | 2): string {
  return activeDateFormatter.date({ year, month, half });
}

export function formatTurnDate(turn: number): string {
  return activeDateFormatter.date(turnToDate(turn));
}

/** For texts that are stored: they stay Japanese and are translated when shown. */
export function formatTurnDateJa(turn: number): string {
  return JAPANESE_DATES.date(turnToDate(turn));
}

export function formatSpan(turns: number): string {
  return activeDateFormatter.span(turnsToSpan(turns));
}

export function formatFutureSpan(turns: number): string {
  const span = turnsToSpan(turns);
  return activeDateFormatter.future(activeDateFormatter.span(span), span);
}

export function pluralize(count: number, unit: string): string {
  return `${count} ${unit}${count === 1 ? '' : 's'}`;
}

export function ordinalSuffix(value: number | string): 'th' | 'st' | 'nd' | 'rd' {
  const n = Number(value);
  if ([11, 12, 13].includes(n % 100)) return 'th';
  switch (n % 10) {
    case 1:
      return 'st';
    case 2:
      return 'nd';
    case 3:
      return 'rd';
    default:
      return 'th';
  }
}

/** Reads a count of turns ("1,200") and writes it as a span; any other text stays as it is. */
export function localizeSpanNumber(formatter: DateFormatter, text: string): string {
  if (!/^[\d,]+$/.test(text)) return text;
  return formatter.span(turnsToSpan(Number(text.replaceAll(',', ''))));
}

/**
 * Japanese interface lines that write a length of time as a count of days, with the capture group
 * (from 0) that holds the count. Other languages show it as months and years.
 */
export const SPAN_TEXT_PATTERNS: ReadonlyMap<string, number> = new Map([
  ['^(\\d+) 日$', 0],
  ['^(.+?) 日$', 0],
  ['^残り寿命 (\\d+) 日$', 0],
  ['^残り (\\S+) 日$', 0],
  ['^休養中 — あと (.+?) 日$', 0],
  ['^休養中.*?あと (.+?) ?日$', 0],
  ['^「(.+?)」へ出走中.*?残り (.+?) ?日$', 1],
  ['^(.+?)が「(.+?)」の行く末を相談しに来る（残り (.+?) 日）$', 2],
]);

export function localizeSpanGroup(
  formatter: DateFormatter,
  patternSource: string,
  groupIndex: number,
  captured: string,
): string {
  return SPAN_TEXT_PATTERNS.get(patternSource) === groupIndex
    ? localizeSpanNumber(formatter, captured)
    : captured;
}
