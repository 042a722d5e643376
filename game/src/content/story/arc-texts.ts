import type { CustomerId } from '../../core/rules/ids.ts';
import { CAST } from '../people/cast.ts';
import type { ArcStageKey, CharacterArc } from '../people/customer-life.ts';

export interface CharacterArcTexts extends CharacterArc {
  /** The customer's own scene of the story. */
  storySceneId: string;
}

/** The other stages are told in chapters, or begin with the first talk. */
export const TOLD_AT_COUNTER: readonly ArcStageKey[] = ['stage2', 'stage3Ambition', 'stage3Ethics'];

export const CHARACTER_ARC_TEXTS: ReadonlyMap<CustomerId, CharacterArcTexts> = new Map(
  CAST.map(({ id, life: { meeting, arc } }) => [id, { storySceneId: meeting.id, ...arc }]),
);
