import type { MaterialStack } from '../../../core/forge/material-manager.ts';

export const quantityAtOrAbove = (stacks: readonly MaterialStack[], qualityFloor: number): number =>
  stacks.reduce((sum, { Quality, Quantity }) => sum + (Quality >= qualityFloor ? Quantity : 0), 0);
