/*
 * Gathers nine painter groups into one read-only list, so that code needing them all can loop over
 * a single value; a group left out here is not reached through it.
 */
import { EFFECTS } from './effects/index.ts';
import { FIGURES } from './figures/index.ts';
import { HALLS } from './halls/index.ts';
import { ICONS } from './icons/index.ts';
import type { PainterGroup } from './painters.ts';
import { PORTRAITS } from './people/index.ts';
import { PLACES } from './places/index.ts';
import { SHARED_SWORDS } from './swords/index.ts';
import { RECIPE_SWORDS } from './swords/recipes.ts';
import { WORKSHOP } from './workshop/index.ts';

export const GROUPS: readonly PainterGroup[] = [
  WORKSHOP,
  PLACES,
  HALLS,
  PORTRAITS,
  FIGURES,
  SHARED_SWORDS,
  RECIPE_SWORDS,
  ICONS,
  EFFECTS,
];
