/** The elements in the names of sword pictures. */
export const ELEMENT_KEYS = [
  'blood',
  'chaos',
  'dark',
  'dragon',
  'earth',
  'flame',
  'holy',
  'ice',
  'poison',
  'steel',
  'stellar',
  'thunder',
  'time',
  'void',
  'water',
  'wind',
] as const;
export type ElementKey = (typeof ELEMENT_KEYS)[number];
