/*
 * Gathers the painters of five modules into one group; where two share a name, the one spread
 * later replaces the earlier.
 */
import type { PainterGroup } from '../painters.ts';
import { CREST_PICTURES } from './crests.ts';
import { LARGE_ICONS } from './large-icons.ts';
import { LOOK_PICTURES } from './looks.ts';
import { MATERIAL_PICTURES } from './materials.ts';
import { SMALL_ICONS } from './small-icons.ts';

export const ICONS: PainterGroup = {
  source: 'icons/index.ts',
  painters: { ...SMALL_ICONS, ...LARGE_ICONS, ...MATERIAL_PICTURES, ...CREST_PICTURES, ...LOOK_PICTURES },
};
