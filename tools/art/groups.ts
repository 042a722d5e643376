import { FIGURES } from './figures/index.ts';
import type { PainterGroup } from './painters.ts';
import { SHARED_SWORDS } from './swords/index.ts';
import { WORKSHOP } from './workshop/index.ts';

export const GROUPS: readonly PainterGroup[] = [WORKSHOP, FIGURES, SHARED_SWORDS];
