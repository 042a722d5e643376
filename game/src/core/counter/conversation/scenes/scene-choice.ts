import type { ArrivalKind, ConversationScene } from '../../../../content/conversation/scene.ts';
import type { CustomerMemory } from '../customer-memory.ts';

/** These visitors have come to settle something, and talk of it until it is settled. */
const PURPOSES: ReadonlySet<ArrivalKind> = new Set(['Trophy', 'Retirement', 'Reprisal', 'Successor']);

function hasPurpose({ when: { arrival, isHeir } }: ConversationScene): boolean {
  return isHeir === true || arrival?.every((kind) => PURPOSES.has(kind)) === true;
}

/** Of the scenes that fit, those among which the dice decide: the most urgent of what the visitor has not said yet. */
export function narrowScenes(
  fitting: readonly ConversationScene[],
  { seenScenes }: CustomerMemory,
): readonly ConversationScene[] {
  const isSeen = ({ id }: ConversationScene) => seenScenes.includes(id);
  const isUnsettled = fitting.filter(hasPurpose).every(isSeen);
  const unseen = fitting.filter((scene) => !isSeen(scene) || (isUnsettled && hasPurpose(scene)));
  // Friends do not introduce themselves again.
  const lasting = fitting.filter(({ isToldOnce }) => !isToldOnce);
  const scenes = [unseen, lasting].find(({ length }) => length > 0) ?? fitting;
  const highest = Math.max(...scenes.map(({ priority = 0 }) => priority));
  return scenes.filter(({ priority = 0 }) => priority === highest);
}
