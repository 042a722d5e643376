/*
 * Pins down the museum's layout, the choice of the nearest case and the grade of the hall, with
 * fixed numbers for rows, ties and limits.
 */
import { expect, it } from 'vitest';
import { MUSEUM_START } from '../../stage/museum-floor.ts';
import { layoutMuseumCases, museumHallGrade, nearestCaseIndex } from './case-layout.ts';

it('sets the cases up in pairs towards the far end', () => {
  const rows = layoutMuseumCases(6).map(({ side, tier, caseX, footY, standX, standY }) =>
    [side, tier, caseX, footY, standX, standY].join(' '),
  );
  expect(rows).toEqual([
    'L near 35 158 91 160',
    'R near 285 158 229 160',
    'L mid 54 146 102 148',
    'R mid 266 146 218 148',
    'L far 74 133 113 135',
    'R far 246 133 207 135',
  ]);
  const large = layoutMuseumCases(16);
  // Indices 12 and 14 are rows 6 and 7. Both are held at 0.9 of the floor's depth, hence 91 twice.
  expect([6, 8, 10, 12, 14].map((index) => large[index]!.footY)).toEqual([121, 109, 96, 91, 91]);
  // The least distance from the centre applies here: 160 - 30 = 130.
  expect(large[14]!.caseX).toBe(130);
  expect(layoutMuseumCases(0)).toHaveLength(1);
});

it('opens a case only from close by, and of two the later one', () => {
  const spots = layoutMuseumCases(6);
  expect(nearestCaseIndex(spots, MUSEUM_START)).toBeNull();
  // The floor ends before the stand point of the first case.
  expect(nearestCaseIndex(spots, { x: 91, y: 158 })).toBe(0);
  // Close to the case itself, but over 40 units from its stand point, which is what counts.
  expect(nearestCaseIndex(spots, { x: 50, y: 156 })).toBeNull();
  // The point (96.5, 154) lies equally far from the stand points of cases 0 and 2, about 8.1
  // units.
  const between = { x: (91 + 102) / 2, y: (160 + 148) / 2 };
  expect(nearestCaseIndex(spots, between)).toBe(2);
});

it('grades the hall by its swords', () => {
  expect([0, 1, 2, 3, 4, 5, 6, 7, 9, 20].map(museumHallGrade)).toEqual([1, 1, 1, 2, 2, 3, 3, 4, 5, 5]);
});
