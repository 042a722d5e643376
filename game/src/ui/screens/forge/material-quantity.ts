/*
 * Counts the units of a material that are good enough for a given quality.
 */
import type { MaterialStack } from '../../../core/workshop/materials/material-manager.ts';

/**
 * The floor itself counts: with a floor of 50, 3 units at quality 50 and 2 at 40 give 3. No stacks
 * give 0.
 */
export const quantityAtOrAbove = (
  stacks: readonly Pick<MaterialStack, 'Quality' | 'Quantity'>[],
  qualityFloor: number,
): number => stacks.reduce((sum, { Quality, Quantity }) => sum + (Quality >= qualityFloor ? Quantity : 0), 0);
