import type { ArrivalKind, ConversationScene } from '../../../../content/conversation/scene.ts';
import type { CustomerMemory } from '../customer-memory.ts';
import type { SceneContext } from './scene-matching.ts';
import { type Manner, suitsManner } from './scene-voices.ts';

/** These visitors have come to ask something, and talk of it until it is answered. */
const QUESTIONS: ReadonlySet<ArrivalKind> = new Set(['Trophy', 'Retirement', 'Reprisal']);
/** From this priority on a scene goes before others even when it has been seen. */
const URGENT = 3;

/** Of the scenes that fit, those among which the dice decide. */
export function narrowScenes(
  fitting: readonly ConversationScene[],
  visitor: SceneContext,
  memory: CustomerMemory,
  wasToldLately: (sceneId: string) => boolean = () => false,
): readonly ConversationScene[] {
  const purpose = fitting.filter(({ when }) => isPurpose(when, visitor));
  if (purpose.length > 0) return unseenOrAll(mostUrgent(purpose), memory);

  const unseen = fitting.filter((scene) => !isSeen(scene, memory));
  if (unseen.length > 0) {
    const urgent = mostUrgent(unseen);
    if (priorityOf(urgent[0]!) >= URGENT) return urgent;
    const others = unseen.filter(({ id }) => !wasToldLately(id));
    return others.length > 0 ? mostUrgent(others) : urgent;
  }
  // Friends do not introduce themselves again, nor bring old news.
  const lasting = fitting.filter((scene) => !scene.isToldOnce);
  const again = lasting.length > 0 ? lasting : fitting;
  const urgent = mostUrgent(again);
  const due = priorityOf(urgent[0]!) >= URGENT ? urgent : again;
  const rested = due.filter(({ id }) => !wasToldLately(id));
  return rested.length > 0 ? rested : due;
}

/** Strangers speak as they did before. What has to be talked about is talked about all the same. */
export function narrowToManner(
  fitting: readonly ConversationScene[],
  manner: Manner | undefined,
  visitor: SceneContext,
  narrow: (scenes: readonly ConversationScene[]) => readonly ConversationScene[],
): readonly ConversationScene[] {
  const inManner = manner ? fitting.filter((scene) => suitsManner(scene, manner)) : [];
  if (inManner.length === 0) return narrow(fitting);
  const isOwed = (scene: ConversationScene) =>
    isPurpose(scene.when, visitor) ||
    scene.when.hasReservation === true ||
    scene.when.hasActiveCommission === true ||
    priorityOf(scene) >= URGENT;
  const drawn = narrow(inManner);
  if (drawn.some(isOwed)) return drawn;
  const hasOwnWords = ({ titleKey }: ConversationScene) => inManner.some((one) => one.titleKey === titleKey);
  const others = narrow(fitting);
  return others.some((scene) => isOwed(scene) && !hasOwnWords(scene)) ? others : drawn;
}

function isPurpose(when: ConversationScene['when'], visitor: SceneContext): boolean {
  if (visitor.isHeir) return when.isHeir === true;
  return QUESTIONS.has(visitor.arrival) && when.arrival?.includes(visitor.arrival) === true;
}

function unseenOrAll(
  scenes: readonly ConversationScene[],
  memory: CustomerMemory,
): readonly ConversationScene[] {
  const unseen = scenes.filter((scene) => !isSeen(scene, memory));
  return unseen.length > 0 ? unseen : scenes;
}

function mostUrgent(scenes: readonly ConversationScene[]): ConversationScene[] {
  const highest = Math.max(...scenes.map(priorityOf));
  return scenes.filter((scene) => priorityOf(scene) === highest);
}

function priorityOf({ priority = 0 }: ConversationScene): number {
  return priority;
}

function isSeen({ id }: ConversationScene, memory: CustomerMemory): boolean {
  return memory.seenScenes.includes(id);
}
