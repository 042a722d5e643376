import type { HelpId } from '../screen-catalogue.ts';
import { SCREEN_TOURS } from '../screen-catalogue.ts';
import { COUNTER_MODE_TOURS, EXHIBITION_TOURS, FORGE_TAB_TOURS } from './activity-tours.ts';
import type { TourStep } from './tour-step.ts';

const TABLES = {
  screen: SCREEN_TOURS,
  forge: FORGE_TAB_TOURS,
  counter: COUNTER_MODE_TOURS,
  showcase: EXHIBITION_TOURS,
};

/** A tour of a whole screen, or of one of the things that are done there. */
export type TourId =
  | `screen.${HelpId}`
  | `forge.${keyof typeof FORGE_TAB_TOURS}`
  | `counter.${keyof typeof COUNTER_MODE_TOURS}`
  | `showcase.${keyof typeof EXHIBITION_TOURS}`;

const UNGUIDED: readonly TourStep[] = [];

export function tourSteps(id: TourId): readonly TourStep[] {
  const [place, part] = id.split('.') as [keyof typeof TABLES, string];
  const table: Readonly<Partial<Record<string, readonly TourStep[]>>> = TABLES[place];
  return table[part] ?? UNGUIDED;
}
