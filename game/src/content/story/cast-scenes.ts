import { FIRST_MEETING_SCENES } from './cast/first-meetings.ts';
import { FIRST_MILESTONE_SCENES } from './cast/first-milestones.ts';
import { HEIR_SCENES } from './cast/heir.ts';
import { INTERLUDE_SCENES } from './cast/interludes.ts';
import type { StoryScene } from './scene.ts';

/** The scenes of the game's people, in the order in which they are told when several are due. */
export const CAST_SCENES: readonly StoryScene[] = [
  ...HEIR_SCENES,
  ...FIRST_MEETING_SCENES,
  ...FIRST_MILESTONE_SCENES,
  ...INTERLUDE_SCENES,
];
