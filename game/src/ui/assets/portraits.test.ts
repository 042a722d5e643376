/*
 * Pins down which picture wins when several tables could answer, and that shared faces are picked
 * and tinted by id alone, so the same person looks the same each time.
 */
import { expect, test } from 'vitest';
import {
  ADVENTURER_PORTRAITS,
  CLASS_PORTRAITS,
  CUSTOMER_BACKS,
  GENERIC_BACKS,
  GENERIC_FACES,
} from './people.ts';
import {
  adventurerPortrait,
  characterBlinkFrame,
  customerBack,
  customerFace,
  genericPortraitFilter,
} from './portraits.ts';

test('a named customer turns their own back, everybody else a shared one', () => {
  expect(customerBack('knight', 1003)).toBe(CUSTOMER_BACKS[1003]);
  expect(customerBack(undefined, 7)).toBe(GENERIC_BACKS[1]);
  // A negative id counts by its absolute value: 8 modulo the number of faces must be 2, which
  // holds for three or six faces.
  expect(customerFace(undefined, -8)).toBe(GENERIC_FACES[2]);
  expect(characterBlinkFrame('smith')).toBeUndefined();
  expect(characterBlinkFrame('master')).toContain('master_blink');
});

test("a character's face wins over a unique adventurer's, and that over the class", () => {
  expect(adventurerPortrait('lumiel', 5, true)).toContain('lumiel_normal');
  expect(adventurerPortrait('knight', 5, true)).toBe(ADVENTURER_PORTRAITS[5]);
  expect(adventurerPortrait('knight', 30, false)).toBe(CLASS_PORTRAITS.knight);
  expect(adventurerPortrait('nobody', undefined, false)).toBe(GENERIC_FACES[0]);
});

// Traced for 25: 1175 % 19 is 16, less 9 gives 7 degrees; 775 % 7 is 5, so 0.86 + 0.25; 325 % 5 is
// 0, so 0.94.
test.each([
  [25, 'hue-rotate(7deg) saturate(1.11) brightness(0.94)'],
  [48, 'hue-rotate(5deg) saturate(1.06) brightness(1.06)'],
])('the shared face of adventurer %i has a colour of its own', (id, filter) => {
  expect(genericPortraitFilter(id, false, 'knight')).toBe(filter);
  expect(genericPortraitFilter(id, true, 'knight')).toBeUndefined();
  expect(genericPortraitFilter(id, false, 'heir')).toBeUndefined();
});
