/*
 * Checks which face strangersLook picks for three numbers in a row, for men, women, peaceful
 * by-names and a look without faces.
 */
import { expect, it } from 'vitest';
import { strangersLook } from './appearances.ts';

it.each([
  ['knight', 'ガレス', undefined, ['knight', 'knight_3', 'knight_7']],
  ['knight', 'コーデリア', '旅塵の剣客', ['knight_2', 'knight_4', 'knight_5']],
  ['knight', 'コーデリア', '薬草摘みの名人', ['knight_plain_1', 'knight_plain_1', 'knight_plain_1']],
  ['lumiel', 'ガレス', '塔の書記', ['lumiel', 'lumiel', 'lumiel']],
])('a %s called %s, %s, has a face to match', (look, name, nickname, faces) => {
  // 46200 divides evenly by the 6, 5 and 1 faces that fit here, so the three numbers pick places
  // 0, 1 and 2.
  const count = 100 * 6 * 7 * 11;
  expect([0, 1, 2].map((number) => strangersLook(look, { name, nickname, number: count + number }))).toEqual(
    faces,
  );
});
