import { cloneJson } from './numbers.ts';

/*
 * Lists of values as short texts. Each number takes one character or a few: the lower half of the digits ends a number,
 * the upper half says that more follow. Values that repeat, or that are no whole numbers, stand beside the text once,
 * and the text holds their places.
 */

/** A number alone stands for a column that has no other, and a list without a text for any other value. */
export type PackedColumn = number | string | [values: unknown[], places?: string];

/** A text begins with how to read it: each number as it is, or as its growth since the one before. */
const PLAIN = ' ';
const GROWTH = '+';

const BASE = 46;
/** Characters that take one byte and stand in a JSON text as they are. */
const DIGITS = Array.from({ length: 94 }, (_, i) => 33 + i).filter(
  (code) => !['"', '\\'].includes(String.fromCharCode(code)),
);
const DIGIT_VALUES = new Uint8Array(128);
for (const [value, code] of DIGITS.entries()) DIGIT_VALUES[code] = value;

/** Twice the growth from one to the next is still exact. */
const LARGEST = 2 ** 51;

/** One pass finds the shortest way: a save of an old shop has millions of values. */
export function packColumn(values: readonly unknown[]): PackedColumn {
  const [first = 0] = values;
  let isSame = true;
  let hasNegative = false;
  let plainLength = 0;
  let growthLength = 0;
  let last = 0;
  for (const value of values) {
    if (!isWhole(value)) return nameValues(values);
    if (value !== first) isSame = false;
    if (value < 0) hasNegative = true;
    plainLength += lengthOf(value);
    growthLength += lengthOf(fold(value - last));
    last = value;
  }
  if (isSame) return first as number;
  const numbers = values as readonly number[];
  const grows = hasNegative || growthLength < plainLength;
  const text = grows
    ? GROWTH + writeNumbers(numbers, growthLength, true)
    : PLAIN + writeNumbers(numbers, plainLength, false);
  if (!repeatOften(numbers)) return text;
  const named = nameValues(numbers);
  return JSON.stringify(named).length < text.length ? named : text;
}

function isWhole(value: unknown): value is number {
  return Number.isInteger(value) && Math.abs(value as number) <= LARGEST;
}

function nameValues(values: readonly unknown[]): PackedColumn {
  const places = new Map<unknown, number>();
  const named: unknown[] = [];
  let length = 0;
  const column = values.map((value) => {
    const name = typeof value === 'object' ? JSON.stringify(value) : value;
    let place = places.get(name);
    if (place === undefined) {
      place = named.push(typeof value === 'object' ? cloneJson(value) : value) - 1;
      places.set(name, place);
    }
    length += lengthOf(place);
    return place;
  });
  return named.length > 1 ? [named, writeNumbers(column, length, false)] : [named];
}

/** A guess from the column's beginning: naming the values of every column would take most of the time. */
function repeatOften(values: readonly number[]): boolean {
  const sample = values.slice(0, 256);
  return new Set(sample).size * 3 < sample.length;
}

/** Gives the values one by one. Each is a copy of its own. */
export function readColumn(column: PackedColumn): () => unknown {
  if (typeof column === 'number') return () => column;
  if (typeof column === 'string') return readNumbers(column.slice(1), column[0] === GROWTH);
  const [values, places] = column;
  const nextPlace = places === undefined ? () => 0 : readNumbers(places, false);
  return () => {
    const value = values[nextPlace()];
    return typeof value === 'object' ? cloneJson(value) : value;
  };
}

/** Small numbers of either sign become small ones without a sign. */
function fold(number: number): number {
  return number >= 0 ? number * 2 : -number * 2 - 1;
}

function unfold(folded: number): number {
  return folded % 2 === 0 ? folded / 2 : -(folded + 1) / 2;
}

function lengthOf(number: number): number {
  let length = 1;
  for (let rest = number; rest >= BASE; rest = Math.floor(rest / BASE)) length++;
  return length;
}

function writeNumbers(numbers: readonly number[], length: number, grows: boolean): string {
  const codes = new Uint8Array(length);
  let next = 0;
  let last = 0;
  for (const number of numbers) {
    let rest = grows ? fold(number - last) : number;
    last = number;
    for (; rest >= BASE; rest = Math.floor(rest / BASE)) codes[next++] = DIGITS[BASE + (rest % BASE)]!;
    codes[next++] = DIGITS[rest]!;
  }
  return new TextDecoder().decode(codes);
}

function readNumbers(text: string, grows: boolean): () => number {
  let at = 0;
  let last = 0;
  return () => {
    let number = 0;
    let worth = 1;
    let digit = DIGIT_VALUES[text.charCodeAt(at++)]!;
    for (; digit >= BASE; digit = DIGIT_VALUES[text.charCodeAt(at++)]!) {
      number += (digit - BASE) * worth;
      worth *= BASE;
    }
    number += digit * worth;
    if (!grows) return number;
    last += unfold(number);
    return last;
  };
}
