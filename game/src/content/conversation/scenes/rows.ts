import type { Attitude, ChoiceEffects, Expression, SceneChoice, ScenePage, SceneTurn } from '../scene.ts';

/*
 * A scene is written as it is read: what is seen, what is said, and what the smith may answer.
 */

/** Narration. */
export function tell(textKey: string): ScenePage {
  return { textKey };
}

export function say(textKey: string, expression?: Expression, speakerKey = '{name}'): ScenePage {
  return expression ? { speakerKey, textKey, expression } : { speakerKey, textKey };
}

/** An answer, what comes back, and what it does. A reply without brackets is told, not spoken; '' is none. */
export function choice(
  id: string,
  attitude: Attitude,
  labelKey: string,
  replyKey: string,
  effects: ChoiceEffects,
  rest: Pick<SceneChoice, 'require' | 'next'> = {},
): SceneChoice {
  return { id, attitude, labelKey, ...(replyKey && { replyKey }), effects, ...rest };
}

export function turn(id: string, pages: readonly ScenePage[], choices: readonly SceneChoice[]): SceneTurn {
  return { id, pages, choices };
}
