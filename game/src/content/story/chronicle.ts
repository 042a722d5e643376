/*
 * Indexes the chronicles by customer id, each with its meeting scene; somebody without a chronicle
 * contributes an empty array, hence no entry.
 */
import type { CustomerId } from '../../core/rules/ids.ts';
import { CAST } from '../people/cast.ts';
import type { CharacterChronicle } from '../people/chronicle-rows.ts';

export const CHARACTER_CHRONICLES: ReadonlyMap<CustomerId, CharacterChronicle> = new Map(
  CAST.flatMap(({ id, life: { meeting, chronicle } }) =>
    chronicle ? [[id, { customerId: id, introSceneId: meeting.id, ...chronicle }]] : [],
  ),
);
