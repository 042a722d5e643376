/*
 * Builds a table from picture names to functions and paints nothing itself: `paintPerson` runs
 * when an entry is called. People in `CAST` get one picture per expression, the others only
 * `normal`.
 */
import type { Painter, PainterGroup } from '../painters.ts';
import { ADVENTURERS, CLASS_FACES } from './adventurers.ts';
import { CAST } from './cast.ts';
import { EXPRESSIONS } from './face.ts';
import { paintPerson } from './person.ts';
import { PLAIN_FOLK } from './plain-folk.ts';
import { STRANGERS } from './strangers.ts';
import { TOWNSMEN } from './townsmen.ts';
import { TOWNSWOMEN } from './townswomen.ts';

const painters: Record<string, Painter> = {};
for (const [name, person] of Object.entries(CAST)) {
  for (const expression of EXPRESSIONS) {
    // Leaves the table without a `characters/smith_blink` entry.
    if (name === 'smith' && expression === 'blink') continue;
    painters[`characters/${name}_${expression}`] = () => paintPerson(person, expression);
  }
}
for (const [id, person] of Object.entries(ADVENTURERS)) {
  painters[`characters/adventurer_${id}`] = () => paintPerson(person, 'normal');
}
// On a shared key the later table wins silently, so names must differ across all five.
for (const [name, person] of Object.entries({
  ...CLASS_FACES,
  ...STRANGERS,
  ...TOWNSWOMEN,
  ...TOWNSMEN,
  ...PLAIN_FOLK,
})) {
  painters[`characters/class_${name}`] = () => paintPerson(person, 'normal');
}
export const PORTRAITS: PainterGroup = { source: 'people/index.ts', painters };
