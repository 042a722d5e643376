/*
 * Indexes the arcs of the cast by customer id, and adds to each the id of that person's meeting
 * scene as `storySceneId`.
 */
import type { CustomerId } from '../../core/rules/ids.ts';
import { CAST } from '../people/cast.ts';
import type { CharacterArc } from '../people/customer-life.ts';

export interface CharacterArcTexts extends CharacterArc {
  /** The customer's own scene of the story. */
  storySceneId: string;
}

export const CHARACTER_ARC_TEXTS: ReadonlyMap<CustomerId, CharacterArcTexts> = new Map(
  CAST.map(({ id, life: { meeting, arc } }) => [id, { storySceneId: meeting.id, ...arc }]),
);
