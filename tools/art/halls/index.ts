/*
 * Builds the painter group of the halls: the exhibition's pictures, the museum's backdrops and
 * door, and three entries for each size of glass case, added by the loop.
 */
import { strip } from '../kit/image.ts';
import type { Painter, PainterGroup } from '../painters.ts';
import { moving, still } from '../places/backdrop.ts';
import { MUSEUM_CASES } from './cases.ts';
import { EXHIBITION } from './exhibition.ts';
import { detailBackdrop, museumCase, museumDoor, museumDoorOpening, museumHall } from './museum.ts';

const painters: Record<string, Painter> = {
  ...EXHIBITION,
  'backgrounds/museum.sheet': () => moving(museumHall, 8),
  'backgrounds/museum_detail': () => still(detailBackdrop),
  'objects/museum_door_locked': () => museumDoor(0),
  'objects/museum_door_open.sheet': museumDoorOpening,
};
for (const [name, [w, h]] of Object.entries(MUSEUM_CASES)) {
  painters[`objects/museum_case_${name}`] = () => museumCase(w, h, 'empty');
  painters[`objects/museum_case_${name}_glass`] = () => museumCase(w, h, 'glass');
  // Lays frames 0 to 7 side by side; museumCase divides the frame by 8, so this length must match
  // for the loop to close.
  painters[`objects/museum_case_${name}_lit.sheet`] = () =>
    strip(Array.from({ length: 8 }, (_, frame) => museumCase(w, h, 'lit', frame)));
}
export const HALLS: PainterGroup = { source: 'halls/index.ts', painters };
