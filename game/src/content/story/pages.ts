import type { Expression } from '../conversation/scene.ts';
import type { StoryPage, StoryPortrait } from './scene.ts';

/*
 * A scene of the story is written as it is read: what is seen, and what is said.
 */

export interface StoryPerson {
  speakerKey: string;
  portrait: StoryPortrait;
}

/** Narration, with whatever changes on the stage. */
export function tell(
  textKey: string,
  setting: Pick<StoryPage, 'background' | 'bgm' | 'se' | 'fx' | 'onlyIf'> = {},
): StoryPage {
  return { textKey, ...setting };
}

export function say(
  { speakerKey, portrait }: StoryPerson,
  textKey: string,
  expression: Expression = 'normal',
): StoryPage {
  return { speakerKey, portrait, expression, textKey };
}

/** Narration while somebody stands there in silence. */
export function beside(
  { portrait }: StoryPerson,
  textKey: string,
  expression: Expression = 'normal',
): StoryPage {
  return { portrait, expression, textKey };
}
