import type { ConversationScene } from '../../../../content/conversation/scene.ts';
import type { CustomerMemory } from '../customer-memory.ts';
import { isPurpose } from '../purposes.ts';

/** An heir who has come for something else keeps the tale of the predecessor for later. */
function scenesOfPurpose(fitting: readonly ConversationScene[]): readonly ConversationScene[] {
  const ofVisit = fitting.filter(({ when }) => when.arrival?.every(isPurpose));
  return ofVisit.length > 0 ? ofVisit : fitting.filter(({ when }) => when.isHeir);
}

/** Of the scenes that fit, those among which the dice decide: the most urgent of what the visitor has not said yet. */
export function narrowScenes(
  fitting: readonly ConversationScene[],
  { seenScenes }: CustomerMemory,
): readonly ConversationScene[] {
  const isSeen = ({ id }: ConversationScene) => seenScenes.includes(id);
  const ofPurpose = scenesOfPurpose(fitting);
  const isUnsettled = ofPurpose.every(isSeen);
  const unseen = fitting.filter((scene) => !isSeen(scene) || (isUnsettled && ofPurpose.includes(scene)));
  // Friends do not introduce themselves again.
  const lasting = fitting.filter(({ isToldOnce }) => !isToldOnce);
  const scenes = [unseen, lasting].find(({ length }) => length > 0) ?? fitting;
  const highest = Math.max(...scenes.map(({ priority = 0 }) => priority));
  return scenes.filter(({ priority = 0 }) => priority === highest);
}
