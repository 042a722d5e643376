import type { CharacterChronicle, ChronicleMilestone } from '../../../../content/people/chronicle-rows.ts';
import { CHARACTER_CHRONICLES } from '../../../../content/story/chronicle.ts';
import type { CharacterFate } from '../../../../content/story/scene.ts';
import type { CustomerId } from '../../../rules/ids.ts';

const ENDING_MILESTONES: Readonly<Record<string, CharacterFate>> = {
  ending_hero: 'Hero',
  ending_berserk: 'Berserk',
  ending_dead: 'Dead',
};

/** The meeting, the required milestones and the fate. */
export function arcStepCount(chronicle: CharacterChronicle): number {
  return chronicle.required.length + 2;
}

export function arcMilestoneScene(
  customerId: CustomerId,
  milestoneId: string,
): { scene: ChronicleMilestone; optional: boolean } | undefined {
  const chronicle = CHARACTER_CHRONICLES.get(customerId);
  const find = (list: readonly ChronicleMilestone[] = []) =>
    list.find((milestone) => milestone.milestoneId === milestoneId);
  const required = find(chronicle?.required);
  if (required) return { scene: required, optional: false };
  const optional = find(chronicle?.optional);
  return optional && { scene: optional, optional: true };
}

/** The three fates stand in a chronicle as milestones of their own. */
export function arcEndingForMilestone(
  customerId: CustomerId,
  milestoneId: string,
): { fate: CharacterFate; sceneId: string } | undefined {
  const fate = ENDING_MILESTONES[milestoneId];
  const chronicle = CHARACTER_CHRONICLES.get(customerId);
  return fate && chronicle && { fate, sceneId: chronicle.endings[fate] };
}
