import type { FactReader } from '../../../app/game-facts.ts';
import { SCREEN_CATALOGUE } from '../../../guide/screen-catalogue.ts';
import { PLACE_IDS, type PlaceId } from './places.ts';

export interface PlaceNotes {
  /** What goes on there. */
  state: string | null;
  /** Why there is nothing to do there yet. */
  dormant: string | null;
}

export const readPlaceNotes: FactReader<Readonly<Record<PlaceId, PlaceNotes>>> = (game, facts) => {
  const summary = facts.shopStatus;
  const notes = PLACE_IDS.map((id): [PlaceId, PlaceNotes] => {
    const { place, emptyHint } = SCREEN_CATALOGUE[id];
    const idle = place?.idle ?? emptyHint;
    return [
      id,
      {
        state: place?.state?.(summary) ?? null,
        dormant: idle?.isMet(game, summary) ? null : (idle?.reason ?? null),
      },
    ];
  });
  return Object.fromEntries(notes) as Record<PlaceId, PlaceNotes>;
};
