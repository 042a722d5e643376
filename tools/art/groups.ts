import { FIGURES } from './figures/index.ts';
import type { PainterGroup } from './painters.ts';
import { PORTRAITS } from './people/index.ts';
import { PLACES } from './places/index.ts';
import { SHARED_SWORDS } from './swords/index.ts';
import { WORKSHOP } from './workshop/index.ts';

export const GROUPS: readonly PainterGroup[] = [WORKSHOP, PLACES, PORTRAITS, FIGURES, SHARED_SWORDS];
