import type { HeirRelation } from '../../../../../core/rules/people/heir-kin.ts';
import type { SceneCondition } from '../../../scene.ts';

export const FAMILY: readonly HeirRelation[] = ['child', 'grandchild', 'sibling'];

/** Heirs who come for the first time, most of them without the sword. */
export function heirs(when: SceneCondition): SceneCondition {
  return { arrival: ['Successor'], isHeir: true, hasYourSword: false, ...when };
}
