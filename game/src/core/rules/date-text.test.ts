/*
 * Pins how turns become dates and spans, and how both languages write them. Two turns make a month
 * and 24 a year. The active formatter is module state that some tests switch to English, so a hook
 * restores it.
 */
import { afterEach, expect, test } from 'vitest';
import { turnsToSpan, turnToDate } from './calendar.ts';
import {
  ENGLISH_DATES,
  formatFutureSpan,
  formatSpan,
  formatTurnDate,
  formatTurnDateJa,
  JAPANESE_DATES,
  localizeSpanGroup,
  localizeSpanNumber,
  ordinalSuffix,
  setDateFormatter,
} from './date-text.ts';

// Runs after each table row too; otherwise the second row of spans would meet English where it
// expects Japanese.
afterEach(() => setDateFormatter(JAPANESE_DATES));

// Turns before the first count as turn 1, and fractions are cut off, not rounded.
test.each([
  [-5, 1, 1, 1],
  [1, 1, 1, 1],
  [2.9, 1, 1, 2],
  [24, 1, 12, 2],
  [25, 2, 1, 1],
  [48, 2, 12, 2],
])('turn %d is year %d, month %d, half %d', (turn, year, month, half) => {
  expect(turnToDate(turn)).toEqual({ year, month, half });
});

test('spans round half a turn up, and keep what is past', () => {
  expect(turnsToSpan(1.5)).toEqual({ years: 0, months: 1, half: false, turns: 2 });
  expect(turnsToSpan(-3)).toEqual({ years: 0, months: 0, half: false, turns: -3 });
  // toEqual tells -0 from 0, so the rounded value must be a plain 0.
  expect(turnsToSpan(-0.5)).toEqual({ years: 0, months: 0, half: false, turns: 0 });
});

// From a year upward the odd half month is dropped: 51 turns are 48 plus 3, written as 2 years 1
// month.
test.each([
  [0, 'まもなく', 'まもなく', 'any moment now', 'any moment now'],
  [1, '半月', '半月後', 'half a month', 'in half a month'],
  [2, '1ヶ月', '1ヶ月後', '1 month', 'in 1 month'],
  [5, '2ヶ月半', '2ヶ月半後', '2½ months', 'in 2½ months'],
  [25, '1年', '1年後', '1 year', 'in 1 year'],
  [51, '2年1ヶ月', '2年1ヶ月後', '2 years 1 month', 'in 2 years 1 month'],
])('%d turns in Japanese and English', (turns, span, future, englishSpan, englishFuture) => {
  expect([formatSpan(turns), formatFutureSpan(turns)]).toEqual([span, future]);
  setDateFormatter(ENGLISH_DATES);
  expect([formatSpan(turns), formatFutureSpan(turns)]).toEqual([englishSpan, englishFuture]);
});

test('stored dates stay Japanese in every language', () => {
  setDateFormatter(ENGLISH_DATES);
  expect(formatTurnDate(62)).toBe('Late July, Year 3');
  expect(formatTurnDateJa(62)).toBe('3年 7月 後半');
});

test('counts of turns in translated lines become spans', () => {
  expect(localizeSpanNumber(ENGLISH_DATES, '1,200')).toBe('50 years');
  // Without a digit to match, the text must stay; Number('') is 0 and would read as "any moment
  // now".
  expect(localizeSpanNumber(ENGLISH_DATES, '')).toBe('');
  expect(localizeSpanNumber(ENGLISH_DATES, '12 G')).toBe('12 G');
  const quest = '^「(.+?)」へ出走中.*?残り (.+?) ?日$';
  // Group 0 holds the quest's name, so even a numeric name is left alone.
  expect(localizeSpanGroup(ENGLISH_DATES, quest, 0, '2')).toBe('2');
  expect(localizeSpanGroup(ENGLISH_DATES, quest, 1, '2')).toBe('1 month');
});

test('ordinals', () => {
  const written = [1, 2, 3, 4, 11, 12, 13, 21, 111, 112, '22'].map((n) => `${n}${ordinalSuffix(n)}`);
  expect(written.join(' ')).toBe('1st 2nd 3rd 4th 11th 12th 13th 21st 111th 112th 22nd');
});
