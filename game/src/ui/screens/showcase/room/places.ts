import type { DisplayMount } from '../../../../core/workshop/records.ts';
import type { MountKind } from '../../../assets/exhibition.ts';

/** The display room is seen from two sides. */
export type ExhibitionView = 'wall' | 'shop';

export interface ExhibitionPlace {
  id: number;
  view: ExhibitionView;
  /** Where the middle of a hanging or standing sword lies, in units of the stage. */
  x: number;
  y: number;
}

export const EXHIBITION_PLACES: readonly ExhibitionPlace[] = [
  { id: 1, view: 'wall', x: 160, y: 66 },
  { id: 2, view: 'shop', x: 53, y: 113 },
  { id: 3, view: 'shop', x: 267, y: 113 },
  { id: 4, view: 'wall', x: 64, y: 95 },
  { id: 5, view: 'wall', x: 256, y: 95 },
  { id: 6, view: 'shop', x: 112, y: 92 },
];

/** Leaning swords all stand on this height, whatever their place. */
export const LEAN_BASE_Y = 108;

export const placeHeight = (place: ExhibitionPlace, mount: MountKind): number =>
  mount === 'lean' ? LEAN_BASE_Y : place.y;

/** In the shop all swords stand; on the walls the smith decides. */
export const mountKind = (place: ExhibitionPlace, mount: DisplayMount): MountKind =>
  place.view === 'shop' ? 'stand' : mount === 'wall' ? 'wall' : 'lean';
