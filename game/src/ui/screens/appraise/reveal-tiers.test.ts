/*
 * Pins the blade's scale at window heights below, between and beyond its limits.
 */
import { expect, it } from 'vitest';
import { appraisalBladeScale } from './reveal-tiers.ts';

it('enlarges the blade by whole factors that leave room for the text', () => {
  expect([560, 628, 720, 1100, 2160].map(appraisalBladeScale)).toEqual([1, 2, 3, 8, 8]);
});
